import { readdirSync } from 'node:fs';

test('no two files are one to macOS and Windows, or to an import without its ending', () => {
  const files = ['src', 'sandbox', 'e2e', 'tools'].flatMap((top) =>
    readdirSync(top, { recursive: true, encoding: 'utf8' }).map((path) => `${top}/${path}`),
  );
  const modules = files.filter((path) => /\.tsx?$/.test(path) && !/\.test\./.test(path));
  const byName = Map.groupBy(modules, (path) => path.replace(/\.tsx?$/, '').toLowerCase());
  expect([...byName.values()].filter((paths) => paths.length > 1)).toEqual([]);
});

test("a browser's version of a view is found before the phone's", () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' });
  // The bundler tries every `.ts` before any `.tsx`.
  const hidden = files.filter((path) => path.endsWith('.web.tsx') && files.includes(path.replace('.web.tsx', '.ts')));
  expect(hidden).toEqual([]);
});
