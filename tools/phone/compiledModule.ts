import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { type NodePath, parseSync, type TransformCaller, transformSync, traverse, type types } from '@babel/core';

const AS_IT_SHIPS = {
  name: 'metro',
  bundler: 'metro',
  platform: 'android',
  engine: 'hermes',
  supportsReactCompiler: true,
  supportsStaticESM: true,
} as TransformCaller;

const compiled = new Map<string, NodePath<types.Program>>();

/** A file as the phone gets it: only there can one see which functions became worklets, and what they captured. */
export function compiledModule(file: string) {
  if (!compiled.has(file)) {
    const options = { filename: file, babelrc: false, configFile: false };
    const presets = ['babel-preset-expo'];
    const code = transformSync(readFileSync(file, 'utf8'), { ...options, presets, caller: AS_IT_SHIPS })?.code;
    traverse(parseSync(code ?? '', options) as types.File, {
      Program(program) {
        compiled.set(file, program);
        program.stop();
      },
    });
  }
  return compiled.get(file) as NodePath<types.Program>;
}

/** The file of ours that an import names; nothing for a package. */
export function fileOf(source: string, importer: string) {
  if (!/^(#\/|\.)/.test(source)) return;
  const base = source.startsWith('#/') ? join('src', source.slice(2)) : join(dirname(importer), source);
  return ['.ts', '.tsx', '/index.ts'].map((ending) => base + ending).find(existsSync);
}
