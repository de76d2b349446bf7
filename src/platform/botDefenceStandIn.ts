import type { BotDefenceKit } from './botDefenceKit';

let count = 0;

/** Fresh each time, as the kit's are. */
async function createToken() {
  count += 1;
  return `ruvo-stand-in-${Date.now().toString(36)}-${count}`;
}

/** What a sandbox takes for the kit: it always has a token. */
export const botDefenceStandIn: BotDefenceKit = {
  DistilManager: { getDistilTokenWithTimeout: createToken },
  DistilBffManager: { getBffDistilTokenWithTimeout: createToken },
  getRequestToken: async () => ({ isValid: true, token: await createToken() }),
};
