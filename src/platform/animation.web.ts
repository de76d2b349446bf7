/** A browser moves everything from the script, and complains when asked for more. */
export const hasNativeDriver: boolean = false;
