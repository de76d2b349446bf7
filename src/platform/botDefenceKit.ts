import { botDefenceStandIn } from './botDefenceStandIn';
import { buildSettings } from './buildSettings';

/** What the kit says of one request. */
export type RequestToken = { isValid: boolean; token?: string; reason?: string };

/** Its calls end within the given milliseconds. What they answer is checked by whoever asks. */
export type BotDefenceKit = {
  /** The token that accompanies requests to the gateways. */
  DistilManager: { getDistilTokenWithTimeout: (timeoutMs: number) => Promise<unknown> };
  /** The backend-for-frontend's. */
  DistilBffManager: { getBffDistilTokenWithTimeout: (timeoutMs: number) => Promise<unknown> };
  /** A token for one request to the backend-for-frontend. */
  getRequestToken: (url: string, method: string) => Promise<RequestToken>;
};

const fail = () => Promise.reject(new Error('NOT_AVAILABLE'));

/** The kit needs an account with its maker; whoever has one asks it here. */
const notAvailable: BotDefenceKit = {
  DistilManager: { getDistilTokenWithTimeout: fail },
  DistilBffManager: { getBffDistilTokenWithTimeout: fail },
  getRequestToken: async () => ({ isValid: false, reason: 'NOT_AVAILABLE' }),
};

export const botDefenceKit = buildSettings.BACKEND === 'ruvo-sandbox' ? botDefenceStandIn : notAvailable;
