/** A letter that nobody sends: it is read in the sandbox. */
export type Mail = { to: string; subject: string; text: string; link?: { text: string; path: string }; sentAt: string };

export const createMail = (): Mail[] => [];
