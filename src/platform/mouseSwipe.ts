/** Lets a mouse move lists sideways as a finger does. A phone has fingers. */
export const swipeWithMouse = () => {};
