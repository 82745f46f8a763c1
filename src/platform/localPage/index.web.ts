import type { LocalPages } from './types';

export { LocalPage } from './browser/OverFrame';
export type { LocalPageHandle } from './types';

/** A browser has no folders: the member's file and its page both have "blob:" addresses. */
export const localPages: LocalPages = {
  canShow: (uri) => uri.startsWith('blob:'),
  bridge: 'window.parent',
  write: async (_path, html) => URL.createObjectURL(new Blob([html], { type: 'text/html' })),
  remove: (address) => URL.revokeObjectURL(address),
};
