/** On the phone a touch stays with the view on which it began. */
export function useNoGhostClick(_shown = true) {}
