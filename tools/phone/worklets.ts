// In a browser everything runs on one thread, so a worklet that reaches for the script thread works there and crashes
// the phone. Lists those. Folders or files as arguments narrow it down.
import { globSync, readFileSync } from 'node:fs';
import type { NodePath, types } from '@babel/core';
import { isWorkletFactory, kindOfName, originOf } from './capturedValue.ts';
import { compiledModule } from './compiledModule.ts';

const MAY_HOLD_WORKLETS = /'worklet'|from 'react-native-(reanimated|worklets|gesture-handler|keyboard-controller)'/;
const HANDS_OVER = /^(scheduleOnRN|runOnJS)$/;
const CALL_BACK = "make it a 'worklet' (one that is handed in is named …Worklet), or go through scheduleOnRN";

/** `box.size.width` for `box`. */
function wholeChain(path: NodePath): NodePath {
  return path.key === 'object' && path.parentPath ? wholeChain(path.parentPath) : path;
}

function faultOfUse(use: NodePath, name: string, outside: NodePath, file: string) {
  const chain = wholeChain(use);
  const member = use.key === 'object' ? String(use.parentPath?.get('property')) : undefined;
  const parent = chain.parentPath;
  const isWritten = (chain.key === 'left' && parent?.isAssignmentExpression()) || parent?.isUpdateExpression();
  if (member === 'current') return `reads ${name}.current, of which it has only a copy: use a shared value`;
  if (isWritten && !String(chain).endsWith('.value')) return `writes to ${chain}, a copy: use a shared value`;
  if (chain.key === 'callee') {
    const kind = kindOfName(name, outside, file, member);
    // Methods of unknown values are those of lists, texts and shared values.
    if (member ? kind === 'plain' && use.parentPath === chain : kind !== 'worklet')
      return `calls ${chain}: ${CALL_BACK}`;
  }
  const isCallback = use.listKey === 'arguments' && !HANDS_OVER.test(String(parent?.get('callee')));
  if (isCallback && kindOfName(name, outside, file) === 'plain') return `has ${name} called: ${CALL_BACK}`;
}

function isDeclaredBelow(name: string, outside: NodePath) {
  const { path } = outside.scope.getBinding(name) ?? {};
  if (!path?.isVariableDeclarator() || path.getFunctionParent() !== outside.getFunctionParent()) return false;
  return Number(path.node.start) > Number(outside.node.start);
}

function faultsOf(factory: NodePath<types.FunctionExpression>, file: string) {
  const outside = factory.parentPath;
  const captured = Object.entries(factory.scope.bindings).filter(([, { kind }]) => kind === 'param');
  return captured.flatMap(([name, { referencePaths, constantViolations }]) => [
    isDeclaredBelow(name, outside) && `captures ${name} before it is declared: move it up`,
    constantViolations.length > 0 && `writes to ${name}, a copy: use a shared value`,
    ...referencePaths.map((use) => faultOfUse(use, name, outside, file)),
  ]);
}

/** The callbacks of a gesture are compiled as worklets even where it says that they run on the script thread. */
function callbacksOfScriptThread(program: NodePath) {
  const callbacks = new Set<unknown>();
  program.traverse({
    ObjectExpression(settings) {
      const all = settings.get('properties').filter((one) => one.isObjectProperty());
      const isTrue = (one: (typeof all)[number]) => one.get('value').isBooleanLiteral({ value: true });
      if (!all.some((one) => isTrue(one) && /^(runOnJS|disableReanimated)$/.test(String(one.get('key'))))) return;
      for (const one of all) callbacks.add(originOf(one.get('value'))?.node);
    },
  });
  return callbacks;
}

/** The function or constant at the top of the file that holds a worklet. */
function placeOf(path: NodePath) {
  const top = path.findParent(({ parentPath }) => Boolean(parentPath?.isProgram()));
  return Object.keys(top?.getOuterBindingIdentifiers() ?? {}).join();
}

const wanted = process.argv.slice(2);
const files = globSync('src/**/*.{ts,tsx}', { exclude: ['**/*.test.*', '**/*.web.*'] })
  .filter((file) => wanted.length === 0 || wanted.some((path) => file.startsWith(path)))
  .filter((file) => MAY_HOLD_WORKLETS.test(readFileSync(file, 'utf8')));

const faults = new Set<string>();
let count = 0;
for (const file of files) {
  const program = compiledModule(file);
  const onScriptThread = callbacksOfScriptThread(program);
  program.traverse({
    FunctionExpression(path) {
      if (!isWorkletFactory(path) || onScriptThread.has(path.parent)) return;
      count += 1;
      for (const fault of faultsOf(path, file))
        if (fault) faults.add(`${file}: a worklet in ${placeOf(path)} ${fault}`);
      // One inside it is made on the UI thread, from what this one captured.
      path.skip();
    },
  });
}
console.log([...faults, `${count} worklets, ${faults.size} faults`].join('\n'));
// Finding none in the whole app means that the compiler's output has changed its shape.
process.exitCode = faults.size > 0 || (count === 0 && wanted.length === 0) ? 1 : 0;
