/*
 * Reads orders and changes the bag through the gateway. Each change is first written as a draft of
 * lines and ingredients, which buildOrderRequestBody turns into the body together with the
 * customer's id. Adding goes through createOrder, a POST that insists on an order id in the
 * answer; edits, new quantities and removals go through updateOrder, a PUT. Nothing is deleted
 * outright: what has to leave is sent with the status ARCHIVED. A line that changes into something
 * else is therefore sent as two, the old one archived and the new one active.
 */
import { tap } from 'rxjs';
import { API_HOST_MG } from '#/foundation/config';
import { ApiTimeout, CONTENT_TYPE } from '#/foundation/constants';
import { unreadableReply } from '#/foundation/errors';
import type {
  AddComboRequest,
  AddItemRequest,
  AdjustComboRequest,
  AdjustItemRequest,
  EditComboRequest,
  EditedCondiment,
  EditItemRequest,
} from '#/state/actions/bag/orderBag';
import {
  type OrderId,
  type OrderMenuItem,
  type OrderMenuItemDetail,
  OrderMenuItemStatusEnum,
  type OrderRecord,
  type OrderReply,
} from '#/state/actions/bag/orderRecord';
import type { ChosenCondiment, SavedComboOrder } from '#/state/actions/home/savedItemOrder';
import { getWithAuthorization, postWithAuthorization, putWithAuthorization } from '#/state/services/apiClient';
import { sendWithId } from '#/state/services/session/sendWithId';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';
import { buildOrderRequestBody, type IngredientDraft, type LineDraft, type OrderDraft } from './orderRequest';

const { ACTIVE, ARCHIVED } = OrderMenuItemStatusEnum;

const url = `${API_HOST_MG}/orders/bag`;
const headers = { 'Content-Type': CONTENT_TYPE };

// Reading

type OrderWish = { orderId: OrderId; storeNumber?: string | null; orderHelpDetails: boolean };

/**
 * The id is escaped so that it stays one segment of the path: '7/8' becomes '7%2F8'. A store
 * number of null is passed on as undefined.
 */
export const getOrderDetails = ({ orderId, storeNumber, orderHelpDetails }: OrderWish) =>
  withStoredCredentials(({ deviceId }) =>
    getWithAuthorization<OrderReply>({
      url: `${API_HOST_MG}/orders/${encodeURIComponent(orderId)}`,
      headers: {
        'VRK-storeNumber': storeNumber ?? undefined,
        'VRK-favoriteCrossCheck': 'false',
        'VRK-deviceID': deviceId,
        'VRK-orderHelpDetails': String(orderHelpDetails),
      },
    }),
  );

/**
 * Names no order: the bag is asked for with the device id from the stored credentials.
 */
export const getBagDetails = ({ includeRecommendations }: { includeRecommendations: boolean }) =>
  withStoredCredentials(({ deviceId }) =>
    getWithAuthorization<OrderReply>({
      url: `${url}?includeRecommendations=${includeRecommendations}`,
      headers: { 'VRK-favoriteCrossCheck': 'false', 'VRK-deviceID': deviceId, 'VRK-orderHelpDetails': 'false' },
    }),
  );

/** Nobody waits long for what is only a suggestion. */
export const getRecommendedMenuItems = ({ storeId, screenName }: { storeId: string; screenName: string }) =>
  getWithAuthorization<Pick<OrderReply, 'recommendations'>>({
    url: `${API_HOST_MG}/orders/recommendations`,
    headers: { 'VRK-screenName': screenName, 'VRK-storeId': storeId },
    timeout: ApiTimeout.FIVE_SECONDS,
  });

// Changing

const createOrder = (draft: OrderDraft, includeRecommendations = false) =>
  sendWithId((own, { customerId }) =>
    postWithAuthorization<OrderReply>({
      url,
      headers: own,
      body: { ...buildOrderRequestBody(draft, customerId), includeRecommendations },
    }).pipe(
      tap(({ orderId }) => {
        // An answer that names no order doesn't say that anything was added.
        if (!orderId) throw unreadableReply;
      }),
    ),
  );

/**
 * Used for all changes to an order that exists. Unlike createOrder it doesn't look into the
 * answer, so callers get it as it came.
 */
const updateOrder = (draft: OrderDraft) =>
  withStoredCredentials(({ customerId }) =>
    putWithAuthorization<OrderReply>({
      url,
      headers,
      body: buildOrderRequestBody(draft, customerId),
    }),
  );

/**
 * For an ingredient of a line that is new to the bag, so it has no orderMenuItemDetailId yet.
 */
const toNewIngredient = (condiment: ChosenCondiment): IngredientDraft => ({
  condimentId: condiment.condimentId,
  // A choice names its condiment too.
  displayName: condiment.condimentChoiceTypeDisplayName ?? condiment.displayName,
  parentCondimentId: condiment.parentCondimentId,
});

/**
 * A missing quantity means 1, but a 0 would be sent on as it is. The draft sets no status, and
 * such a line goes out as active.
 */
export const addItemToOrder = ({ storeNumber, deliveryMethod, ...item }: AddItemRequest) =>
  createOrder(
    {
      storeNumber,
      deliveryMethod,
      menuItems: [
        {
          menuItemId: item.menuItemId,
          productGroupId: item.productGroupId,
          menuItemRecommendationId: item.menuItemRecommendationId,
          menuItemQuantity: item.quantity ?? 1,
          displayName: item.displayName,
          menuItemDetails: item.selectedCondiments?.map(toNewIngredient),
        },
      ],
    },
    item.shouldRequestRecommendations,
  );

type ChosenCombo = Pick<SavedComboOrder, 'comboMenuItem' | 'comboSelection'>;

/**
 * Each part gets the quantity of the whole combo: two combos with three slots make three parts of
 * quantity 2. The keys of the selection are the slots, and each travels with its part as
 * menuItemParentCategoryId. Combos and parts carry no line ids, so they go in as new ones.
 */
const toNewCombo = ({ comboMenuItem, comboSelection }: ChosenCombo, quantity: number): LineDraft => ({
  menuItemQuantity: quantity,
  menuItemId: comboMenuItem.comboId,
  productGroupId: '',
  isCombo: true,
  comboMenuItems: [...comboSelection].map(([menuItemParentCategoryId, { menuItem, selectedCondiments }]) => ({
    menuItemQuantity: quantity,
    menuItemId: menuItem.menuItemId,
    displayName: menuItem.displayName ?? '',
    productGroupId: menuItem.productGroupId ?? '',
    menuItemParentCategoryId,
    menuItemRecommendationId: '',
    menuItemDetails: selectedCondiments.map(toNewIngredient),
  })),
});

/**
 * The rest of the request is handed on whole, as it holds both the combo with its selection and
 * the wish for recommendations.
 */
export const addComboToOrder = ({ storeNumber, deliveryMethod, quantity = 1, ...combo }: AddComboRequest) =>
  createOrder(
    { storeNumber, deliveryMethod, menuItems: [toNewCombo(combo, quantity)] },
    combo.shouldRequestRecommendations,
  );

/**
 * Takes the status first and gives back a function for map, so added and removed condiments share
 * one conversion. The orderMenuItemDetailId goes along to point at the ingredient already on the
 * line.
 */
const toEditedIngredient =
  (itemStatus: OrderMenuItemStatusEnum) =>
  (condiment: EditedCondiment): IngredientDraft => ({
    condimentId: condiment.condimentId,
    orderMenuItemDetailId: condiment.orderMenuItemDetailId,
    displayName: condiment.condimentChoiceTypeDisplayName ?? condiment.displayName,
    itemStatus,
  });

/** A product group's line may come back from its edit as another item, or as one that was chosen anew. */
const isReplaced = ({ originalMenuItemForEdit: line, menuItemId, orderMenuItemId }: EditItemRequest) =>
  Boolean(line?.productGroupId) && (line?.menuItemId !== menuItemId || line?.orderMenuItemId !== orderMenuItemId);

/**
 * Keeps the line id, which tells the gateway which line is to go. Ingredients aren't listed, as
 * the whole line leaves.
 */
const toArchived = ({ menuItemId, productGroupId, orderMenuItemId, menuItemQuantity }: OrderMenuItem): LineDraft => ({
  menuItemId,
  productGroupId,
  orderMenuItemId,
  menuItemQuantity,
  itemStatus: ARCHIVED,
});

/**
 * Changes a line in place, or swaps it for a new one if isReplaced says so. A line outside any
 * product group is changed in place even when the item id differs.
 */
export const editItemInOrder = ({ orderId, storeNumber, deliveryMethod, ...item }: EditItemRequest) => {
  // Holds the old line only when it has to leave; both the id of the edited line and the second
  // line of the draft depend on it.
  const replaced = isReplaced(item) ? item.originalMenuItemForEdit : undefined;
  const edited: LineDraft = {
    menuItemId: item.menuItemId,
    productGroupId: item.productGroupId,
    // One line can't both stay and leave.
    orderMenuItemId: replaced ? undefined : item.orderMenuItemId,
    menuItemQuantity: item.menuItemQuantity ?? 1,
    menuItemDetails: [
      ...(item.addedCondiments ?? []).map(toEditedIngredient(ACTIVE)),
      ...(item.removedCondiments ?? []).map(toEditedIngredient(ARCHIVED)),
    ],
  };
  const menuItems = replaced ? [edited, toArchived(replaced)] : [edited];
  return updateOrder({ orderId, storeNumber, deliveryMethod, menuItems });
};

/** The new combo takes the place of the old one, as often as that was in the bag. */
export const editComboInOrder = ({
  orderId,
  storeNumber,
  deliveryMethod,
  originalItem,
  ...combo
}: EditComboRequest) => {
  // Taken from the old combo because the edit doesn't carry a quantity; 1 if the old line has
  // none.
  const quantity = originalItem.menuItemQuantity ?? 1;
  const { menuItemId, comboId } = originalItem;
  // Both lines have to go in one request: archiving alone would lose the combo, and adding alone
  // would leave two of them in the bag. The comboId belongs to the old line only.
  return updateOrder({
    orderId,
    storeNumber,
    deliveryMethod,
    menuItems: [
      { menuItemId, productGroupId: '', comboId, isCombo: true, itemStatus: ARCHIVED, menuItemQuantity: quantity },
      toNewCombo(combo, quantity),
    ],
  });
};

type Adjusted = Pick<AdjustItemRequest, 'quantity' | 'isAvailable'>;

/** A line goes out of the bag when its quantity is 0 or its item can't be had. */
const toAdjusted = ({ quantity = 1, isAvailable = true }: Adjusted) => ({
  itemStatus: isAvailable && quantity !== 0 ? ACTIVE : ARCHIVED,
  menuItemQuantity: quantity || 1,
});

/**
 * Setting the quantity to 0 is how a line is removed: it goes out archived with quantity 1. With
 * neither quantity nor availability given, the line stays active with quantity 1.
 */
export const adjustItemQuantity = ({ orderId, storeNumber, deliveryMethod, ...item }: AdjustItemRequest) => {
  const { menuItemId, productGroupId, orderMenuItemId } = item;
  return updateOrder({
    orderId,
    storeNumber,
    deliveryMethod,
    menuItems: [{ menuItemId, productGroupId, orderMenuItemId, ...toAdjusted(item) }],
  });
};

/**
 * Repeats a part as it stands in the bag, with its own ids. Its productGroupId is that of the
 * combo and not of the part, and its quantity is 1 whatever the combo's is. Required ingredients
 * are left out of the list.
 */
const toKeptComponent = (component: OrderMenuItem, { productGroupId }: OrderMenuItem): LineDraft => ({
  orderMenuItemId: component.orderMenuItemId,
  comboGroupInComboId: component.comboGroupInComboId,
  menuItemId: component.menuItemId,
  productGroupId,
  menuItemQuantity: 1,
  menuItemDetails: component.menuItemDetails
    .filter(({ isRequired }) => !isRequired)
    .map(({ condimentId, orderMenuItemDetailId }) => ({ condimentId, orderMenuItemDetailId })),
});

/**
 * Quantity and status are set on the combo line alone, by the same rule as for a single item. In
 * edit mode the parts are sent as an empty list; otherwise each is repeated by toKeptComponent.
 */
export const adjustComboQuantity = ({ orderId, storeNumber, deliveryMethod, ...combo }: AdjustComboRequest) => {
  const { menuItemId, productGroupId, comboId, comboMenuItems } = combo.comboData;
  return updateOrder({
    orderId,
    storeNumber,
    deliveryMethod,
    menuItems: [
      {
        menuItemId,
        productGroupId,
        comboId,
        isCombo: true,
        ...toAdjusted(combo),
        comboMenuItems: combo.isEditMode ? [] : comboMenuItems.map(part => toKeptComponent(part, combo.comboData)),
      },
    ],
  });
};

/**
 * Serves lines, parts of combos and ingredients alike, since all of them carry isAvailable.
 */
const isMissing = ({ isAvailable }: OrderMenuItemDetail | OrderMenuItem) => !isAvailable;

/** The line with nothing but what has to leave it. */
const archiveMissing = (line: OrderMenuItem): LineDraft => ({
  ...line,
  itemStatus: isMissing(line) ? ARCHIVED : line.itemStatus,
  menuItemDetails: line.menuItemDetails.filter(isMissing).map(({ orderMenuItemDetailId, condimentId }) => ({
    orderMenuItemDetailId,
    condimentId,
    itemStatus: ARCHIVED,
  })),
  comboMenuItems: line.comboMenuItems.map(archiveMissing),
});

/**
 * Looks down into the parts, so a combo that can be had itself is still picked when its soda
 * can't.
 */
const lacksSomething = (line: OrderMenuItem): boolean =>
  isMissing(line) || line.menuItemDetails.some(isMissing) || line.comboMenuItems.some(lacksSomething);

/**
 * Lines that lack nothing are filtered out first, so they aren't mentioned in the request. Within
 * a combo that is picked, however, all parts are sent, and one that lacks nothing keeps its status
 * and has an empty list of ingredients. If nothing is missing, the update carries no lines.
 */
export const removeMissingIngredients = ({
  orderId,
  storeNumber,
  menuItems,
}: Pick<OrderRecord, 'orderId' | 'storeNumber' | 'menuItems'>) =>
  updateOrder({ orderId, storeNumber, menuItems: menuItems.filter(lacksSomething).map(archiveMissing) });
