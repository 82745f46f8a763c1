import { appInfo } from '#/platform/appInfo';

const write =
  (level: 'log' | 'warn' | 'error') =>
  (...values: unknown[]) => {
    if (!appInfo.isRelease) console[level](...values);
  };

/** For developers alone: a release build formats, keeps and sends nothing. Start with a tag such as "[API]". */
export const devLog = Object.assign(write('log'), { warn: write('warn'), error: write('error') });
