/*
 * Reports events to Branch, each with the key, a description of the phone and the item concerned.
 * With no key they go to `collectEvent` instead.
 */
import { buildSettings } from './buildSettings';
import { collectEvent } from './eventCollector';
import { phone } from './phone';
import { postEvents } from './postEvents';

type Fields = Readonly<Record<string, unknown>>;

/** What an event is about. */
type ContentItem = Fields & { $canonical_identifier: string };

/** The service's own name for a purchase; any other is a name of the app's. */
export const PURCHASE_EVENT = 'PURCHASE';

const { BRANCH_IO_TEST_MODE, BRANCH_IO_LIVE_KEY, BRANCH_IO_TEST_KEY } = buildSettings;
/**
 * Only the exact text "false" selects the live key; anything else, also a missing setting, means
 * the test key.
 */
const KEY = BRANCH_IO_TEST_MODE === 'false' ? BRANCH_IO_LIVE_KEY : BRANCH_IO_TEST_KEY;
const ADDRESS = 'https://api2.branch.io/v2/event/';

/**
 * The identifier comes last, so a property of the same name can't replace it.
 */
export const createContentItem = async (identifier: string, properties: Fields = {}): Promise<ContentItem> => ({
  ...properties,
  $canonical_identifier: identifier,
});

/**
 * The same id travels as `idfv` from an iPhone and as `android_id` from any other system.
 */
async function describePhone() {
  const { os, systemVersion, brand, model } = phone;
  const id = await phone.getUniqueId();
  const device = { os_version: systemVersion, brand, model };
  return os === 'ios' ? { ...device, os: 'iOS', idfv: id } : { ...device, os: 'Android', android_id: id };
}

/** Without a key there is no account to send to. */
export async function logAttributionEvent(name: string, item: ContentItem, { customData, ...fields }: Fields) {
  if (!KEY)
    return collectEvent('attribution', name, { ...fields, customData, contentItem: item.$canonical_identifier });
  const event = {
    name,
    branch_key: KEY,
    user_data: await describePhone(),
    event_data: fields,
    custom_data: customData,
    content_items: [item],
  };
  // "PURCHASE" goes to the `standard` address, "signin" to `custom`. A refusal throws, so callers
  // must expect a rejection.
  const response = await postEvents(ADDRESS + (name === PURCHASE_EVENT ? 'standard' : 'custom'), JSON.stringify(event));
  if (!response.ok) throw new Error(`The attribution service answered ${response.status}`);
}
