// Pictures that ship with the app are known by their names here; what draws them looks the names up.

/** Shown while the next-step pictures of `ORDER_NEXT_STEP_IMAGES` have no address to load from. */
export const ORDER_NEXT_STEP_FALLBACK_IMAGES = {
  icon: {
    curbside: 'nextStepCurbsideImage',
    inStorePickUp: 'nextStepInStoreImage',
    inStorePickUpUnPaid: 'nextStepInstoreUnpaidImage',
    gorvane: 'nextStepGorvaneImage',
    walkUp: 'nextStepWalkupImage',
  },
  desc: {
    curbside: 'nextStepCurbsideDesc',
    inStorePickUp: 'nextStepInStoreDesc',
    inStorePickUpUnPaid: 'nextStepInStoreUnPaidDesc',
    gorvane: 'nextStepGorvaneDesc',
    walkUp: 'nextStepWalkupDesc',
  },
} as const;

type NextStepPictures = typeof ORDER_NEXT_STEP_FALLBACK_IMAGES;

export type PickupPicture = 'inStorePickupNoColor' | 'Curbside' | 'Gorvane' | 'WalkUpWindow';
export type NextStepPicture = {
  [Kind in keyof NextStepPictures]: NextStepPictures[Kind][keyof NextStepPictures[Kind]];
}[keyof NextStepPictures];
