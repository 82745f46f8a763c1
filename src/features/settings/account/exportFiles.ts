import { files } from '#/platform/files';

/** How the files with a member's data are called on this phone. */
export const EXPORT_NAME = 'zebrolan-mes-donnees-';

/** They stay after they have been shared. Never fails. */
export const eraseExports = () => files.removeFromCache(EXPORT_NAME).catch(() => {});
