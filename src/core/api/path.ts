// An address resolves "." and ".." even when they are percent-encoded. Encoded twice they are an unknown id instead.
const segment = (value: string | number) =>
  encodeURIComponent(value).replace(/^\.{1,2}$/, (dots) => dots.replaceAll('.', '%252E'));

/** A request path whose values can't reach another route: path`/events/${id}/odds`. */
export const path = (texts: TemplateStringsArray, ...values: (string | number)[]) =>
  texts.reduce((start, text, index) => start + segment(values[index - 1] ?? '') + text);
