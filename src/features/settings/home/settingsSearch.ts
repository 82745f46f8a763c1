import { normaliserRecherche } from '#/features/events/pickers/normaliserRecherche';

export const normaliser = (text: string) => normaliserRecherche(text).replace(/\s+/g, ' ');

export function correspond(query: string, texts: readonly (string | null | undefined)[]) {
  const wanted = normaliser(query);
  return wanted === '' || texts.some((text) => normaliser(text ?? '').includes(wanted));
}
