/** What goes wrong on the way to a service, because somebody asked for it. */
export type Fault = {
  /** The path asked for, without its query; "*" in it stands for anything. */
  path: string;
  status?: number;
  body?: unknown;
  delayMs?: number;
  /** The connection breaks off. */
  drop?: boolean;
  /** The connection breaks off at once, and the service still does its work, after the delay. */
  breakOff?: boolean;
  /** The service does its work, and nobody hears of it. */
  loseAnswer?: boolean;
  /** How many requests it still meets. */
  times: number;
};

export const createFaults = (): Fault[] => [];
