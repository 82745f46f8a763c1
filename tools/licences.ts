// Writes the list behind the licences screen: `npx node tools/licences.ts`, after a change of the dependencies.
import { existsSync, globSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';

type Locked = { version: string; license?: string; dependencies?: Record<string, string> };
type Library = { nom: string; version: string; licence: string; text: string };

const OUT = 'assets/licences';

/** What our libraries ask for to build, serve or test an app. None of it, and nothing that it alone needs, ships. */
const BUILD_TOOLS =
  /^(@babel\/(?!runtime)|babel-|@types\/|@jest\/|jest-|metro(?!-runtime)|hermes-|@sentry\/(cli|babel|bundler|expo-upload)|@expo\/(?!metro-runtime|dom-webview)|@react-native\/(.*(cli|codegen|gradle|plugin|asset-utils))|expo-modules-autolinking|expo-server|react-devtools|(yargs|commander|chalk|glob|tinyglobby|arg|getenv|resolve-from|convert-source-map|xmlhttprequest-ssl|ws|node|node-fetch|https-proxy-agent|proxy-from-env|follow-redirects|form-data)$)/;

const read = (file: string) => readFileSync(file, 'utf8').replaceAll('\r', '');
const locked: Record<string, Locked> = JSON.parse(read('package-lock.json')).packages;

/** Where Node would find `name` from the package in `folder`. */
function locate(name: string, folder: string): string | undefined {
  const place = `${folder && `${folder}/`}node_modules/${name}`;
  if (locked[place]) return place;
  return folder ? locate(name, folder.slice(0, Math.max(0, folder.lastIndexOf('/node_modules/')))) : undefined;
}

function packageIn(nom: string, folder: string): Library {
  const { version = '', license } = locked[folder] ?? {};
  if (!license) throw new Error(`${nom} names no licence.`);
  const file = existsSync(folder) && readdirSync(folder).find((name) => /^licen[cs]e/i.test(name));
  return { nom, version, licence: license, text: file ? read(`${folder}/${file}`) : '' };
}

function shippedPackages() {
  const found = new Map<string, string>();
  const folders = [''];
  for (const folder of folders) {
    for (const name of Object.keys(locked[folder]?.dependencies ?? {})) {
      const place = BUILD_TOOLS.test(name) ? undefined : locate(name, folder);
      if (!place || folders.includes(place)) continue;
      folders.push(place);
      if (!found.has(name)) found.set(name, place);
    }
  }
  return [...found].map(([name, folder]) => packageIn(name, folder));
}

/** Icons and emoji are copied out of development packages; the fonts lie beside their licence. */
const copiedWorks = (): Library[] => [
  ...['@phosphor-icons/core', 'emojibase-data'].map((name) => packageIn(name, `node_modules/${name}`)),
  ...globSync('assets/*fonts/*OFL.txt')
    .sort()
    .map((file) => ({
      nom: basename(file).replace(/-?OFL\.txt/, '') || 'Geist',
      version: '',
      licence: 'OFL-1.1',
      text: read(file),
    })),
];

const NOTICE = /^\s*(?:Copyright\s+(?:\(c\)|©|\d{4}|[A-Z][a-z]+ [A-Z])|©).*$/gim;
/** The lines of a licence's own prose that begin like a notice. */
const PROSE = /copyright (notice|holder|owner|licen[cs]e|statement|and|law)|\[yyyy\]|\{yyyy\}/i;

const noticesIn = (text: string) => [
  ...new Set((text.match(NOTICE) ?? []).filter((line) => !PROSE.test(line)).map((line) => line.trim())),
];

/** Without its notices, and with paragraphs that wrap by themselves. */
const termsIn = (text: string) =>
  text
    .replace(NOTICE, (line) => (PROSE.test(line) ? line : ''))
    .split(/\n\s*\n/)
    .map((paragraph) => paragraph.replace(/-{5,}/g, '').replace(/\s+/g, ' ').trim())
    .filter(Boolean)
    .join('\n\n');

/** Of each licence, the wording that most of its libraries carry. */
function textsOf(libraries: Library[]) {
  const plain = libraries.filter(({ licence, text }) => text && !licence.includes(' '));
  return Object.fromEntries(
    [...Map.groupBy(plain, ({ licence }) => licence)].map(([licence, group]) => {
      const wordings = [...Map.groupBy(group, ({ text }) => termsIn(text))];
      return [licence, wordings.sort(([, a], [, b]) => b.length - a.length)[0]?.[0]];
    }),
  );
}

const all = [...shippedPackages(), ...copiedWorks()];
const libraries = all.map(({ text, ...library }) => ({ ...library, mentions: noticesIn(text) }));
mkdirSync(OUT, { recursive: true });
writeFileSync(`${OUT}/licences.json`, `${JSON.stringify({ libraries, texts: textsOf(all) })}\n`);
console.log(`${libraries.length} libraries`);
