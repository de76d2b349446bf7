/** A full-screen announcement. */
export type SpotlightMessage = {
  messageId: string;
  title?: string;
  description?: string;
  imageUrl?: string;
  /** How many start-ups may show it; once when there is none. */
  recurrence?: number;
};

/** A message as it was when it first came, with the number of start-ups that have shown it. */
export type SeenSpotlightMessage = SpotlightMessage & { viewCount: number };
