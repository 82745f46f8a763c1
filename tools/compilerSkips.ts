// Lists the components and hooks that React Compiler left out: it does so without a word.
import { globSync, readFileSync } from 'node:fs';
import { transformSync } from '@babel/core';

type CompilerEvent = {
  kind: string;
  fnLoc?: { start: { line: number } };
  detail?: { reason?: string; options?: { reason: string } };
};

/** Folders or files named on the command line narrow it down. */
const wanted = process.argv.slice(2);
const files = globSync('src/**/*.{ts,tsx}', { exclude: ['**/*.test.*'] }).filter(
  (file) => !wanted.length || wanted.some((path) => file.startsWith(path)),
);

const skipped: string[] = [];
for (const file of files) {
  const logEvent = (_: string, { kind, fnLoc, detail }: CompilerEvent) => {
    if (!/Error|Skip/.test(kind)) return;
    skipped.push(`${file}:${fnLoc?.start.line} ${detail?.options?.reason ?? detail?.reason ?? kind}`);
  };
  transformSync(readFileSync(file, 'utf8'), {
    filename: file,
    babelrc: false,
    configFile: false,
    code: false,
    parserOpts: { plugins: ['typescript', 'jsx'] },
    plugins: [['babel-plugin-react-compiler', { panicThreshold: 'none', noEmit: true, logger: { logEvent } }]],
  });
}
console.log([...skipped, `${skipped.length} skipped`].join('\n'));
process.exitCode = skipped.length && 1;
