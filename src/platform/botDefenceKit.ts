import { type BotDefenceKit, botDefenceStandIn } from './botDefenceStandIn';
import { buildSettings } from './buildSettings';

const fail = () => Promise.reject(new Error('NOT_AVAILABLE'));

/** The kit needs an account with its maker; whoever has one asks it here. */
const notAvailable: BotDefenceKit = {
  DistilManager: { getDistilTokenWithTimeout: fail },
  DistilBffManager: { getBffDistilTokenWithTimeout: fail },
  getRequestToken: async () => ({ isValid: false, reason: 'NOT_AVAILABLE' }),
};

export const botDefenceKit = buildSettings.BACKEND === 'ruvo-sandbox' ? botDefenceStandIn : notAvailable;
