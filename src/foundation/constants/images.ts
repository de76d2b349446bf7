/*
 * Puts together the addresses of pictures on the static content host, and holds the width queries
 * that are added to menu images. The addresses are built once, when the module loads, so they keep
 * the host that the config gave at that moment.
 */
import { STATIC_CONTENT_URL } from '../config';

/**
 * The name goes in unescaped and without a file extension: 'hamburger_default' becomes the host
 * followed by /v1/static/hamburger_default.
 */
const staticImage = (name: string) => `${STATIC_CONTENT_URL}/v1/static/${name}`;

export const PIZZA_URL = staticImage('Mobile_Pizza_WaitTimeMessage');
export const RETAIL_MEDIA_AD_DEFAULT_BANNER_IMAGE = staticImage('hamburger_default');

export const ORDER_NEXT_STEP_IMAGES = {
  icon: {
    curbside: staticImage('next_step_curbside_image'),
    inStorePickUp: staticImage('next_step_instore_paid_image'),
    inStorePickUpUnPaid: staticImage('next_step_instore_unpaid_image'),
    gorvane: staticImage('App_Gorvane_Sign_202x170_3X'),
    walkUp: staticImage('next_step_walkup_image'),
  },
  desc: {
    curbside: staticImage('next_step_curbside_text'),
    inStorePickUp: staticImage('next_step_instore_paid_text'),
    inStorePickUpUnPaid: staticImage('next_step_instore_unpaid_text'),
    gorvane: staticImage('next_step_gorvane_text'),
    walkUp: staticImage('next_step_walkup_text'),
  },
} as const;

/** Goes behind a menu image's address as it stands, even when that has a query already. */
export const ImageSize = {
  MAIN_MENU: '?w=352',
  SUBCATEGORY: '?w=266',
  RECOMMENDED: '?w=157',
  BAG_REVIEW: '?w=160',
  HOME_RECENT_FAVORITE: '?w=250',
  MENU_RECENT_FAVORITE: '?w=160',
  MENU_DETAILS_CUSTOMIZATION: '?w=604',
  MINI_BAG_ACTION_SHEET: '?w=430',
  CONDIMENT_LIST: '?w=226',
  CHOICE_TYPE_HEADER: '?w=220',
} as const;
export type ImageSize = (typeof ImageSize)[keyof typeof ImageSize];
