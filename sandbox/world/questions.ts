/** What the chain would like to hear from its customers, and what it has heard. */
export const createQuestions = () => ({
  /** Home asks whether orders are to be rounded up from now on. */
  asksForDonation: false,
  /** A form of the feedback service that waits for the customer. */
  surveyFormId: undefined as string | undefined,
  answers: [] as { formId: string; rating?: string; words?: string }[],
});
