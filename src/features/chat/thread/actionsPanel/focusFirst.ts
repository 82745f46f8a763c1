/** On a phone, a panel that opens takes no focus: the finger knows where it is. */
export const focusFirst = (_panel: unknown): (() => void) | undefined => undefined;
