import { hostOf, RELEASE_REPOSITORY, SITE_DE_LA_MARQUE } from '#/core/environment';

const literal = (text: string) => text.replace(/[^\w/-]/g, '\\$&');

const NAME = '[\\w.-]+';
const BRAND_HOST = (hostOf(SITE_DE_LA_MARQUE) ?? '').replace(/^www\./, '');
const RELEASE_ASSET = `${literal(RELEASE_REPOSITORY)}/releases/(latest/download|download/${NAME})/${NAME}`;
const ON_BRAND_SITE = `(www\\.)?${literal(BRAND_HOST)}(/${NAME})+`;
const ALLOWED = new RegExp(`^https://(${RELEASE_ASSET}|${ON_BRAND_SITE})\\.apk$`);
/** Whatever could lead out of the folder that a link seems to name. */
const DETOUR = /[\\%]|\/\.\.?(\/|$)/;

/** Only our own releases and our own site may serve a package, whatever the server says. */
export const lienApkAutorise = (link: string) => !DETOUR.test(link) && ALLOWED.test(link);
