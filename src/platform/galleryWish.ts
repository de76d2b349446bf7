/** Whether the developers' gallery is to be shown in place of the app. A phone has no address to ask for it. */
export const wantsGallery: boolean = false;
