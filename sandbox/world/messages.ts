/** A full-screen announcement; `recurrence` says at how many starts it may show. */
export type Spotlight = {
  messageId: string;
  title: string;
  description: string;
  imageUrl: string;
  recurrence: number;
};

export const createSpotlights = (): Spotlight[] => [];

/** The short texts that the chain places on screens of the app, by placement. */
export const createScreenTexts = (): Record<string, Record<string, string>> => ({
  'start-order': {
    STOREPICKUP: 'Ready in about 10 minutes',
    DELIVERY: 'Brought to your door',
    CATERING: 'Trays for 10 and more',
  },
});
