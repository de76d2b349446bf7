/** Something that others do to the app: a request to the sandbox, or a page of it to look at. */
export type Turn = { label: string; path: string; body?: object; isPage?: boolean };
