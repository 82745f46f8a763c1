/** What was asked of the launch screen, in order. */
export const asked: ('hold' | 'hide')[] = [];

export const launchScreen = {
  hold: async () => void asked.push('hold'),
  hide: async () => void asked.push('hide'),
};
