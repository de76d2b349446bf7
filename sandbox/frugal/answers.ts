/**
 * What a route answers on a frugal day: all but its empty fields and those listed here, such as "store.timeZone" (in a list, of
 * each entry); `only` the listed ones; or a text in place of the record.
 */
export type FrugalAnswer = readonly string[] | { readonly only: readonly string[] } | string;

export type FrugalAnswers = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`, FrugalAnswer>;
