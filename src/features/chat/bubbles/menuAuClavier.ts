/** A phone opens the menu of a message by a long press, and a screen reader by an action. */
export const menuAuClavier = (_open: (() => void) | undefined): object => ({});
