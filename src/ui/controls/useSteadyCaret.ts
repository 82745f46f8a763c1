/** Phones leave the caret where it is. */
export function useSteadyCaret() {}
