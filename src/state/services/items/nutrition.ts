import { catchError, map, type Observable, throwError } from 'rxjs';
import { API_HOST_BFF, APP_VERSION } from '#/foundation/config';
import { API_REQUEST_SHORT_TIMEOUT, CONTENT_TYPE, INVALID_CALORIES_COUNT } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import { entriesOf, type Sent } from '#/foundation/sent';
import type { Condiment } from '#/state/actions/items/condiment';
import { post } from '#/state/services/apiClient';
import { withBffToken } from '#/state/services/app/botDefence';

type SentNutrition = Sent<{ calories: Sent<{ quantity: number }> }>;
type NutritionReply = Sent<{
  menuItem: Sent<{
    menuItemUUID: string;
    nutrition: SentNutrition;
    condiments: readonly (Sent<{ condimentUUID: string; nutrition: SentNutrition }> | null)[];
  }>;
}>;

type Entries = readonly Condiment[];

/** Of an item as it is chosen, and of everything in it, by their ids; -1 where nobody knows. */
export type CaloriesById = ReadonlyMap<string, number>;

const readQuantity = (sent: SentNutrition | null | undefined) => sent?.calories?.quantity ?? INVALID_CALORIES_COUNT;

/** One condiment can come in several records; the same one twice would count twice. */
function removeExactDuplicates<Entry>(list: readonly Entry[]): Entry[] {
  const seen = new Set<string>();
  return list.filter(entry => {
    const text = JSON.stringify(entry);
    const isNew = !seen.has(text);
    seen.add(text);
    return isNew;
  });
}

type Wish = { storeNumber: string; menuItemId: string; condiments: Entries };

const postCondiments = (wish: Wish, token: string, isSelected: (condiment: Condiment) => boolean) =>
  post<NutritionReply>({
    url: `${API_HOST_BFF}/store/${encodeURIComponent(wish.storeNumber)}/nutrition`,
    headers: { 'Content-Type': CONTENT_TYPE, 'X-D-Token': token, ruvoAppVersion: APP_VERSION },
    body: {
      menuItem: {
        menuItemUUID: wish.menuItemId,
        condiments: removeExactDuplicates(wish.condiments).map(condiment => ({
          isSelected: isSelected(condiment),
          condimentUUID: condiment.condimentId,
          displayName: condiment.displayName ?? '',
        })),
      },
    },
    timeout: API_REQUEST_SHORT_TIMEOUT,
  });

const buildUrl = ({ storeNumber, menuItemId }: Wish, name: string) =>
  `${API_HOST_BFF}/store/${encodeURIComponent(storeNumber)}/menu/menu-item/${encodeURIComponent(menuItemId)}/${name}`;

function requireItem({ menuItem }: NutritionReply) {
  if (!menuItem?.menuItemUUID) throw new Error('No item in the reply');
  return { ...menuItem, menuItemUUID: menuItem.menuItemUUID };
}

/** Nothing where the count isn't known. */
export const getMenuItemTotalCaloriesCount = (wish: Wish): Observable<number | undefined> =>
  withBffToken('getMenuItemTotalCaloriesCount', buildUrl(wish, 'nutrition'), token =>
    postCondiments(wish, token, () => true).pipe(
      map(reply => {
        const count = readQuantity(requireItem(reply).nutrition);
        return count > 0 ? count : undefined;
      }),
      catchError(() => throwError(() => 'Error loading total calories count')),
    ),
  );

const loadingError: ApiError = {
  error: 'Error-loading-calories-details',
  description: 'Error-loading-calories-details',
};

function readCalories(reply: NutritionReply): CaloriesById {
  const { menuItemUUID, nutrition, condiments } = requireItem(reply);
  const total = readQuantity(nutrition);
  if (total < 0) throw new Error('No count in the reply');
  return new Map([
    [menuItemUUID, total],
    ...entriesOf(condiments).map((condiment): [string, number] => [
      condiment.condimentUUID ?? '',
      Math.max(readQuantity(condiment.nutrition), INVALID_CALORIES_COUNT),
    ]),
  ]);
}

/** What `selected` makes of the item, and what each of `condiments` would add. */
export const getMenuItemCaloriesDetails = ({ selected, ...wish }: Wish & { selected: Entries }) => {
  const ids = new Set(selected.map(({ condimentId }) => condimentId));
  return withBffToken('getMenuItemCaloriesDetails', buildUrl(wish, 'nutrition-details'), token =>
    postCondiments(wish, token, ({ condimentId, isRequired }) => isRequired || ids.has(condimentId)).pipe(
      map(readCalories),
      catchError(() => throwError(() => loadingError)),
    ),
  );
};
