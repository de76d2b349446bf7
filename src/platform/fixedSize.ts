/** For texts and fields: they keep their size whatever the system's font-size setting. */
export const fixedSize = { allowFontScaling: false, maxFontSizeMultiplier: 1 };
