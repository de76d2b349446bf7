/** The phone that a browser plays has buttons. */
export const getNavigationMode = async () => 0;
/** They stand outside the page. */
export const getNavigationBarHeight = () => 0;
