import { LoadingIndicator } from './LoadingIndicator';

/** Stands in for a screen whose script hasn't come yet. */
export const ScreenOnItsWay = () => <LoadingIndicator isLoading />;
