import { readFileSync } from 'node:fs';

const json = (file: string) => JSON.parse(readFileSync(file, 'utf8'));

/** What tells one SDK's package from another's: the major version, and below 1.0 the minor one. */
const lineOf = (version: string) => /0\.\d+|\d+/.exec(version)?.[0];

/** Native packages of another SDK, or linked in twice: an open peer range brings them without a word. */
export function versionFaults() {
  const ofThisSdk: Record<string, string> = json('node_modules/expo/bundledNativeModules.json');
  const locked: Record<string, { version: string }> = json('package-lock.json').packages;
  return Object.entries(ofThisSdk).flatMap(([name, wanted]) => {
    const copies = Object.entries(locked).filter(([path]) => `/${path}`.endsWith(`/node_modules/${name}`));
    const strangers = copies.filter(([, { version }]) => lineOf(version) !== lineOf(wanted));
    return [
      ...strangers.map(([path, { version }]) => `${path} is ${version}, but this SDK has ${wanted}`),
      ...(copies.length > 1 ? [`${name} is there ${copies.length} times`] : []),
    ];
  });
}
