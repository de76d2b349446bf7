import { expect, it } from '@jest/globals';
import { screen, waitFor } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';
import { pageScripts } from './outside';
import { beginGiftCard, see, seeNoMore, tap, type } from './walk';

/** A hotel's network, which answers everything with its own page until somebody has logged in there. */
const setCaptive = (isCaptive: boolean) =>
  fetch(`http://${process.env.RUVO_SANDBOX_HOST}/sandbox/faults`, {
    method: isCaptive ? 'POST' : 'DELETE',
    body: isCaptive ? JSON.stringify({ path: '/generate_204', status: 200, times: 1000 }) : undefined,
  });

it('comes back to a page as it was left when the network was gone', async () => {
  await beginGiftCard();
  await tap('Select');
  // The keyboard goes along with the page, which must not go on making room for it.
  await type('Amount, in dollars', '20');
  await setCaptive(true);
  await see(/^Oops, no internet/);
  expect(screen.queryByLabelText('Amount, in dollars')).toBeNull();

  await setCaptive(false);
  await tap('Try Again');
  await seeNoMore(/^Oops, no internet/);
  await tap('Continue');
  await see('Your funds have been added to your card.');
  await tap('OK');
  await see('$20.00');
});

it('leaves a web page where it was when the network was gone', async () => {
  await tap('HOME');
  await tap('Menu');
  await tap('FAQs');
  const findPage = () => JSON.stringify(screen.toJSON()).match(/"uri":"[^"]*faqs?"/i);
  await waitFor(() => expect(findPage()).not.toBeNull());
  await setCaptive(true);
  await see(/^Oops, no internet/);
  // Its keyboard would stay above the cover.
  expect(pageScripts).toEqual([expect.stringContaining('blur()')]);
  // Android keeps the views of a hidden page by itself.
  if (Platform.OS === 'ios') expect(findPage()).not.toBeNull();
  await setCaptive(false);
  await tap('Try Again');
  await seeNoMore(/^Oops, no internet/);
  expect(findPage()).not.toBeNull();
});
