import { useMaintenantMinute } from '#/core/useMaintenantMinute';

/** One clock for a screen: all its rows measure from the same moment. */
export const useHorlogeInfosConv = () => useMaintenantMinute(true);
