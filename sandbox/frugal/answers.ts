/**
 * What a route answers at its shortest: all but the fields that are listed, such as "store.timeZone" (in a list, of each
 * entry), `only` those that somebody needs, or a text in place of a record that nobody reads. What there is none of is left
 * out everywhere.
 */
export type FrugalAnswer = readonly string[] | { readonly only: readonly string[] } | string;

export type FrugalAnswers = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`, FrugalAnswer>;
