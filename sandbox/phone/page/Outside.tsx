/*
 * Offers ready-made messages and links, as they would reach a phone from other places. The two
 * take different ways: a message is posted to the sandbox as a push, while a link is handed to the
 * phone object on this page.
 */
import type { Push } from '../../world/pushes';
import { post } from './post';
import type { Phone } from './usePhone';

/**
 * URLSearchParams encodes the values, so 'campaign&&category=Donuts' stays one $deeplink_path, as
 * campaign%26%26category%3DDonuts, instead of falling apart into several parameters.
 */
const link = (path: string, title = '') =>
  `ruvoapp://open?${new URLSearchParams({
    '+clicked_branch_link': 'true',
    $deeplink_path: path,
    $marketing_title: title,
    '~channel': 'phone page',
  })}`;

type Message = Pick<Push, 'title' | 'body'> & { type: string; details?: object };

/**
 * The title is also the button's key in the list, so two messages may share a type but not a
 * title.
 */
const messages: Message[] = [
  {
    type: 'ORDER_PROCESSED',
    title: 'Your order is on its way to the counter',
    body: 'Give your name when you come in.',
    details: { orderNumber: '412' },
  },
  {
    type: 'ORDER_DENIED',
    title: 'We can’t make your order',
    body: 'The store has run out of bread. Nothing was charged.',
  },
  {
    type: 'ORDER_PROCESSED',
    title: 'Bob’s order is ready',
    body: 'Bob had this phone before. The app keeps it to itself.',
    details: { orderId: 1, orderNumber: '77' },
  },
  { type: 'ABANDONED_CART', title: 'Still hungry?', body: 'Your bag is waiting for you.' },
  {
    type: 'FUEL_ACTIVATION_SUCCESS',
    title: 'Fueling complete',
    body: 'Drive safely!',
    details: { transactionId: '70002' },
  },
];

const links = {
  'A link to a campaign': link('campaign&&category=Donuts'),
  'A link to pickup': link('startinstore'),
  'A link to the rewards': link('rewards'),
  'A link to what 1,000 points buy': link('RewardCategory', 'RewardCategory1000'),
  'A link to your cards': link('paycards'),
  'A link to your preferences': link('preferences'),
};

/**
 * The details travel as text inside the JSON: { orderNumber: '412' } becomes the string
 * {"orderNumber":"412"}, which the receiver has to parse once more. Without details the value is
 * undefined, and post's JSON leaves the field out.
 */
const send = ({ title, body, type, details }: Message) =>
  post('/sandbox/push', {
    title,
    body,
    data: { contentIDType: type, pushPayloadDetails: details && JSON.stringify(details) },
  });

/** What reaches a phone from elsewhere, whether the app runs or not. */
export const Outside = ({ phone }: { phone: Phone }) => (
  <details className="card folded">
    <summary>
      <span>Messages and links</span>
    </summary>
    {messages.map(message => (
      <button key={message.title} type="button" className="row" onClick={() => send(message)}>
        “{message.title}”
      </button>
    ))}
    {Object.entries(links).map(([label, url]) => (
      <button key={label} type="button" className="row" onClick={() => phone.openLink(url)}>
        {label}
      </button>
    ))}
  </details>
);
