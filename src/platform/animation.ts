/** Whether movements can run beside the script, on the phone's own thread. */
export const hasNativeDriver: boolean = true;
