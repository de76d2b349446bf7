import { firstValueFrom, merge } from 'rxjs';
import { API_HOST, HTTP_SCHEME } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { FenceEntry } from '#/platform/fences';
import { post } from '#/state/services/apiClient';
import type { LaneFence } from './fenceBook';

const ENTER = 'ENTER';

const send = (path: string, body: object) =>
  post({ url: `${HTTP_SCHEME}${API_HOST}${path}`, headers: { 'Content-Type': CONTENT_TYPE }, body });

/** The chain learns from them how well its fences stand. Nobody waits for that. */
export function reportEntry(
  { id, storeId, method, name, removeOnEntry }: LaneFence,
  { latitude, longitude, at }: FenceEntry,
) {
  const event = { fenceId: id, storeId, action: ENTER, method: method.toLowerCase(), occurredAt: at };
  const upload = {
    type: 'geofence',
    action: ENTER,
    identifier: id,
    timestamp: at,
    storeId,
    method,
    name,
    removeOnEntry: String(removeOnEntry ?? ''),
  };
  const sent = merge(
    send('/authStatus', { ...event, lat: latitude, lng: longitude }),
    send('/geofence-events', { ...upload, latitude: String(latitude), longitude: String(longitude) }),
  );
  firstValueFrom(sent).catch(() => {});
}
