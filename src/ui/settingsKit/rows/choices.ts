import type { PlainKey } from '#/i18n/plainKey';

export interface Choice<Value extends string> {
  valeur: Value;
  /** The text keys of its label and of its line of help. */
  cle: PlainKey;
  cleAide?: PlainKey;
}

export const cleDuChoix = (choices: readonly Choice<string>[], value: string | null | undefined) =>
  choices.find(({ valeur }) => valeur === value)?.cle ?? null;
