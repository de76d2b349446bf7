/*
 * Checks past orders and calls for help through the real routes, without a network, by injecting
 * requests into a sandbox. Each test gets its own sandbox and signs in anew, and send carries the
 * headers of that sign-in.
 */
import type { FastifyInstance } from 'fastify';
import { beforeEach, expect, it } from 'vitest';
import { createSandbox } from '../../server';
import { signIn } from '../../signIn.testing';

let app: FastifyInstance;
let ann: Record<string, string>;
beforeEach(async () => {
  app = await createSandbox();
  ann = await signIn(app);
});

const send = async (method: 'GET' | 'POST', url: string, payload?: object) => {
  const reply = await app.inject({ method, url, payload, headers: ann });
  // An empty body isn't parsed. Fields of the body are spread last, so an order's own status
  // replaces the HTTP one.
  return { status: reply.statusCode, ...(reply.body && reply.json()) };
};

it('tells the same of a past order, wherever one asks', async () => {
  const { orders } = await send('GET', '/v6/orders');
  const [latest] = orders;
  expect(await send('GET', `/v6/orders/${latest.orderId}`)).toEqual({ status: 200, ...latest });
  // Pickup orders have no fee fields, hence the zeros.
  for (const { subTotal, tax, deliveryFee = 0, ruvoDeliveryFee = 0, orderCharge, totalPrice } of orders) {
    const charges = orderCharge.reduce(
      (sum: number, one: { orderChargeValue: number }) => sum + one.orderChargeValue,
      0,
    );
    expect(subTotal + tax + deliveryFee + ruvoDeliveryFee + charges).toBeCloseTo(totalPrice, 2);
  }
});

it('takes a call for help once, and pays back in the end', async () => {
  const { availableForRefund } = await send('GET', '/v6/help/orders');
  const [{ orderId, orderHelp }] = availableForRefund;
  const ask = (requestTypeId: number) => send('POST', '/v6/help/order/request', { orderId, requestTypeId });
  // An unknown type must be refused without leaving a request behind, or the valid one after it
  // would fail.
  expect((await ask(999)).status).toBe(409);
  expect((await ask(orderHelp.allowedHelpRequestType[0].refundRequestTypes[0].requestTypeId)).status).toBe(200);
  // The second call is refused for being second: that is tested before the type is.
  expect(await ask(41)).toMatchObject({ status: 409, error: 'VE416' });
  expect((await send('GET', '/v6/help/orders')).processingRequest).toMatchObject([{ orderId }]);
  // Settles the request at once instead of waiting for its time to pass.
  await send('POST', '/sandbox/orders/help');
  const { totalPrice, orderHelp: settled } = await send('GET', `/v6/orders/${orderId}`);
  expect(settled).toEqual({ helpStatus: 'refunded', refundAmount: totalPrice });
});
