/** What a server sends: any field can be missing, or null. */
export type Sent<Fields> = { readonly [Name in keyof Fields]?: Fields[Name] | null };
