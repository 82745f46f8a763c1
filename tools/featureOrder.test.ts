import { readdirSync, readFileSync } from 'node:fs';

/**
 * A folder of `src/features` imports only from those before it, and one that isn't listed from none. A page folder may
 * stand higher than its feature.
 */
const ORDER = `
  members auth legal update events shop betting events/list
  sharing progression ceremonies predictions wallet responsible
  sonic-stickers social wall status chat leagues feed
  wall/search events/search wall/comments wall/send wall/detail
  status/canvases status/content status/composer status/viewer
  notifications event-detail discussions
  betting/myBets sharing/bet sharing/playerCard sharing/profile betting/detail
  lock deletion settings profile home onboarding calls social/hub kitR kitV2 devtools
`
  .trim()
  .split(/\s+/);

/** The longest name that fits counts. */
const folderOf = (path: string) =>
  ORDER.filter((folder) => path.startsWith(`${folder}/`)).sort((a, b) => b.length - a.length)[0] ?? path;

const IMPORT = /(?:from |import\()'(?:#\/features|(\.))\/([^']+)'/g;

test('no feature imports from one that stands after it', () => {
  const files = readdirSync('src/features', { recursive: true, encoding: 'utf8' }).filter(
    // `screens.ts` hands a feature's pages to the navigator, and tests may import anything.
    (path) => /\.tsx?$/.test(path) && !/(^|\/)(screens|test[A-Z]\w*)\.|\.test\./.test(path),
  );
  const upward = files.flatMap((file) => {
    const here = file.slice(0, file.lastIndexOf('/') + 1);
    const source = readFileSync(`src/features/${file}`, 'utf8');
    return [...source.matchAll(IMPORT)]
      .map(([, isBeside, path = '']) => (isBeside ? here + path : path))
      .filter((path) => ORDER.indexOf(folderOf(path)) > ORDER.indexOf(folderOf(file)))
      .map((path) => `${file} → ${path}`);
  });
  expect(upward).toEqual([]);
});
