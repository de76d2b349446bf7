import { it } from '@jest/globals';
import { sendMessage } from './outside';
import { see, signIn, tap } from './walk';

it('tells that an order is ready', async () => {
  await signIn();
  sendMessage({
    title: 'Your Ruvo order',
    body: 'Your order will be ready shortly.',
    data: { contentIDType: 'ORDER_PROCESSED', pushPayloadDetails: '{"orderId":7,"orderNumber":"412"}' },
  });
  await see('Order: #412');
  await tap('OK');
});
