/** Text that is markup already: a style or a script of our own, never what came from outside. */
export class Markup {
  constructor(readonly text: string) {}
}

type Value = Markup | string | number | false | undefined | readonly Value[];

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
const escapeText = (text: string) => text.replace(/[&<>"']/g, character => entities[character] ?? character);

function write(value: Value): string {
  if (value === undefined || value === false) return '';
  if (value instanceof Markup) return value.text;
  if (typeof value === 'object') return value.map(write).join('');
  return escapeText(String(value));
}

/** Markup whose inserted texts are escaped; inserted markup stays as it is. */
export const html = (parts: TemplateStringsArray, ...values: Value[]) =>
  new Markup(parts.reduce((text, part, index) => text + write(values[index - 1]) + part));
