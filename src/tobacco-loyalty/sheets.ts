/** The bottom sheets of this feature, by the names that open them. */
export const tobaccoSheets = {};
