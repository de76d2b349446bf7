type Measure = number | null;

export type PhonePosition = {
  coords: {
    latitude: number;
    longitude: number;
    accuracy?: Measure;
    altitude?: Measure;
    heading?: Measure;
    speed?: Measure;
    altitudeAccuracy?: Measure;
  };
  /** Milliseconds since the epoch, or a date text. */
  timestamp: number | string;
};
