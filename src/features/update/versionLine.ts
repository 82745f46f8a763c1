import { appInfo } from '#/platform/appInfo';

/** Such as "1.4.0 (27)". */
export const LIGNE_DE_VERSION = appInfo.build ? `${appInfo.version} (${appInfo.build})` : appInfo.version;
