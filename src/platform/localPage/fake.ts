import { useEffect, useImperativeHandle } from 'react';
import type { LocalPageProps, LocalPages } from './types';

export type { LocalPageHandle } from './types';

export const pages = {
  /** By address, until they are removed. */
  written: new Map<string, string>(),
  /** What the app ran in its pages. */
  scripts: [] as string[],
  /** The page on screen: a test speaks for it through `onMessage`. */
  shown: undefined as Omit<LocalPageProps, 'ref'> | undefined,
};

export const localPages: LocalPages = {
  canShow: (uri) => uri.startsWith('file://'),
  bridge: 'window.bridge',
  write: async (path, html) => {
    pages.written.set(path, html);
    return path;
  },
  remove: (address) => void pages.written.delete(address),
};

export function LocalPage({ ref, ...props }: LocalPageProps) {
  useImperativeHandle(ref, () => ({ run: (script) => void pages.scripts.push(script) }), []);
  useEffect(() => {
    pages.shown = props;
    return () => {
      pages.shown = undefined;
    };
  });
  return null;
}
