/*
 * Shows groups of turns, folded until somebody opens them, and sets one off at a click. The turns
 * themselves are data in the files under turns, so a new one usually needs no change here; a new
 * group needs a line in the list.
 */
import { post } from './post';
import { accountTurns } from './turns/account';
import { ageOfferTurns } from './turns/ageOffers';
import { chainTurns } from './turns/chain';
import { fuelTurns } from './turns/fuel';
import { giftCardTurns } from './turns/giftCards';
import { messageTurns } from './turns/messages';
import { orderTurns } from './turns/orders';
import { rewardTurns } from './turns/rewards';
import type { Turn } from './turns/turn';

/**
 * Shown in this order; a group without turns is left out.
 */
const groups: [string, readonly Turn[]][] = [
  ['Your order …', orderTurns],
  ['At the register …', rewardTurns],
  ['At the pump …', fuelTurns],
  ['Gift cards …', giftCardTurns],
  ['Your account …', accountTurns],
  ['Your age …', ageOfferTurns],
  ['Around you …', messageTurns],
  ['What if …', chainTurns],
];

/**
 * { path: 'kitchen', body: { menu: 'none' } } is posted to /sandbox/kitchen; a turn without a body
 * sends {}.
 */
const setOff = ({ path, body }: Turn) => post(`/sandbox/${path}`, body);

/**
 * A page is a link, fetched with GET in a new tab; the other turns are posted. The label is the
 * key, so it must be unique within its group.
 */
const Turns = ({ title, turns }: { title: string; turns: readonly Turn[] }) => (
  <details className="card folded">
    <summary>
      <span>{title}</span>
    </summary>
    {turns.map(turn =>
      turn.isPage ? (
        <a key={turn.label} className="row" href={`/sandbox/${turn.path}`} target="_blank" rel="noreferrer">
          {turn.label}
        </a>
      ) : (
        <button key={turn.label} type="button" className="row" onClick={() => setOff(turn)}>
          {turn.label}
        </button>
      ),
    )}
  </details>
);

/** For trying out what customers meet on other days. */
export const WhatIf = () =>
  groups.map(([title, turns]) => turns.length > 0 && <Turns key={title} title={title} turns={turns} />);
