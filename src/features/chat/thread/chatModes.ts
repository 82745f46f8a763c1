const DIRECT = { cible: 'DM_MESSAGE', canal: 'dm' } as const;

const OTHERS = [
  { mode: 'group', cible: 'GROUP_MESSAGE', canal: 'group' },
  { mode: 'match', cible: 'MATCH_CHAT_MESSAGE', canal: 'matchChat' },
] as const;

const rulesOf = (mode: string) => OTHERS.find((one) => one.mode === mode) ?? DIRECT;

/** As what a message of this chat is reported. */
export const cibleDuMode = (mode: string) => rulesOf(mode).cible;

/** Whose length limit holds in this chat. */
export const canalDuMode = (mode: string) => rulesOf(mode).canal;
