/** Something that others do to the app: a request to the sandbox. */
export type Turn = { label: string; path: string; body?: object };
