/*
 * Defines the actions that report a product group's details and record what the customer chose in
 * it. A successful reply is parsed while its action is built, so whoever handles the action gets a
 * finished group and not the raw reply.
 */
import type { ItemCustomizationFriendlyType } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { Condiment } from './condiment';
import type { ItemDetailsReply } from './itemRecord';
import { parseMenuItemProductGroup } from './productGroup';

export const GET_PRODUCT_GROUP_DETAILS_SUCCESS = 'GET_PRODUCT_GROUP_DETAILS_SUCCESS';
export const GET_PRODUCT_GROUP_DETAILS_FAILURE = 'GET_PRODUCT_GROUP_DETAILS_FAILURE';
export const SET_PRODUCT_GROUP_CUSTOMIZATION_TYPE = 'SET_PRODUCT_GROUP_CUSTOMIZATION_TYPE';
export const SET_PRODUCT_GROUP_FINAL_CONDIMENTS_SELECTION = 'SET_PRODUCT_GROUP_FINAL_CONDIMENTS_SELECTION';

/** By the set that they were chosen in. */
export type SelectedCondiments = ReadonlyMap<string, readonly Condiment[]>;

/**
 * `productGroup` is undefined when the reply has no `menuItemUUID`, though the action's type still
 * says success; handlers must allow for that.
 */
export const getProductGroupDetailsSuccessAction = (reply: ItemDetailsReply, isEditMode: boolean) =>
  ({
    type: GET_PRODUCT_GROUP_DETAILS_SUCCESS,
    productGroup: parseMenuItemProductGroup(reply),
    isEditMode,
  }) as const;
export const getProductGroupDetailsFailureAction = (error: ApiError) =>
  ({ type: GET_PRODUCT_GROUP_DETAILS_FAILURE, error }) as const;
/**
 * Takes a customization type directly, apart from the one that parsing derives from the reply.
 */
export const setProductGroupCustomizationTypeAction = (customizationType: ItemCustomizationFriendlyType) =>
  ({ type: SET_PRODUCT_GROUP_CUSTOMIZATION_TYPE, customizationType }) as const;
/** The answers that led to an item; an empty map when none did. */
export const setProductGroupFinalCondimentsSelectionAction = (selectedCondiments: SelectedCondiments) =>
  ({ type: SET_PRODUCT_GROUP_FINAL_CONDIMENTS_SELECTION, selectedCondiments }) as const;
