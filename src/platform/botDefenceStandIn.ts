/** What the kit says of one request. */
type RequestToken = { isValid: boolean; token?: string; reason?: string };

/** Its calls end within the given milliseconds. What they answer is checked by whoever asks. */
export type BotDefenceKit = {
  /** The token that accompanies requests to the gateways. */
  DistilManager: { getDistilTokenWithTimeout: (timeoutMs: number) => Promise<unknown> };
  /** The backend-for-frontend's. */
  DistilBffManager: { getBffDistilTokenWithTimeout: (timeoutMs: number) => Promise<unknown> };
  /** A token for one request to the backend-for-frontend. */
  getRequestToken: (url: string, method: string) => Promise<RequestToken>;
};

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
