/*
 * Serves a web page that shows how far a delivery has come. The route finds the order, describeWay
 * turns its status into a list of steps, and the page asks for itself again every five seconds, so
 * that a new status appears without any script.
 */
import type { FastifyInstance } from 'fastify';
import { html } from '../../pages/html';
import { sendPage } from '../../pages/page';
import type { Order } from '../../world/orderRecord';

/**
 * The order is the way of a delivery: describeWay compares places in this list, so a new step must
 * go in where it happens.
 */
const STEPS = [
  ['CREATED', 'Your order is being made'],
  ['ASSIGNED', 'A driver is at the store'],
  ['PICKED_UP', 'Your order is on its way'],
  ['DELIVERED', 'Delivered. Enjoy!'],
] as const;

/**
 * The class done and aria-current are set in describeWay, and the names must match there.
 */
const style = `
ol { list-style: none; padding: 0; margin-top: 16px; display: grid; gap: 20px; }
li { display: flex; gap: 12px; align-items: center; opacity: .45; }
li::before { content: ""; width: 14px; height: 14px; border-radius: 7px; border: 2px solid currentColor; }
li.done { opacity: 1; }
li.done::before { background: #1f7a45; border-color: #1f7a45; }
li[aria-current] { font-weight: 700; }
`;

function describeWay({ deliveryStatus, number }: Order) {
  // This status is not among the steps, so it needs an answer before the search.
  if (deliveryStatus === 'DELIVERY_FAILED') {
    return html`<h1>No driver could come</h1><p>We’re sorry. You don’t pay for order #${number}.</p>`;
  }
  const reached = STEPS.findIndex(([status]) => status === deliveryStatus);
  // PICKED_UP has index 2: the first three steps are done and the third is the current one. A
  // status that is not in the list gives -1, and no step is marked.
  const items = STEPS.map(([, text], index) => {
    const current = index === reached && html`aria-current="step"`;
    return html`<li class="${index <= reached && 'done'}" ${current}>${text}</li>`;
  });
  return html`<h1>Order #${number}</h1><ol>${items}</ol>`;
}

/** The delivery partner's page, which a customer watches inside the app. */
export function trackingPage(app: FastifyInstance) {
  app.get<{ Params: { orderId: string } }>('/deliveries/:orderId', ({ world, params }, reply) => {
    // An order without a delivery status counts as not found. The id in the path is text, so the
    // order's id is made text too.
    const order = world.orderBook.orders.find(
      ({ orderId, deliveryStatus }) => deliveryStatus && String(orderId) === params.orderId,
    );
    const way = order ? describeWay(order) : html`<h1>Nothing on its way</h1><p>We don’t know this delivery.</p>`;
    // The page looks again by itself.
    reply.header('refresh', '5');
    return sendPage(reply, { title: 'Your delivery', style, body: html`<main><div class="card">${way}</div></main>` });
  });
}
