/**
 * Only the name counts: ?gallery and ?gallery=0 both give true.
 */
export const wantsGallery: boolean = new URLSearchParams(globalThis.location?.search).has('gallery');
