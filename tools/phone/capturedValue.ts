import type { NodePath } from '@babel/core';
import { compiledModule, fileOf } from './compiledModule.ts';

/** What the UI thread may do with a captured value: call a worklet, and never a plain function. */
type Kind = 'worklet' | 'plain' | 'unknown';

const MADE_FOR_WORKLETS = /^react-native-(reanimated|worklets|gesture-handler|keyboard-controller)$/;

/** The compiler turns a worklet into a factory that is called at once with what it captures. */
export const isWorkletFactory = (path: NodePath) =>
  path.isFunctionExpression() && path.key === 'callee' && Boolean(path.node.id?.name.endsWith('Factory'));

/** Follows a name through its file to where its value is made, imported or handed in. */
function originOfName(name: string, from: NodePath): NodePath | undefined {
  const { path, constantViolations = [] } = from.scope.getBinding(name) ?? {};
  if (!path?.isVariableDeclarator() || !path.get('id').isIdentifier()) return path;
  // React Compiler declares what it remembers first, and gives it its value further down.
  const value = (path.node.init ? path.get('init') : constantViolations[0]?.get('right')) as NodePath | undefined;
  return value && originOf(value);
}

export const originOf = (value: NodePath) =>
  value.isIdentifier() && value.isReferencedIdentifier() ? originOfName(value.node.name, value) : value;

function kindOfImport(specifier: NodePath, source: string, importer: string, member?: string): Kind {
  const file = fileOf(source, importer);
  if (!file) return MADE_FOR_WORKLETS.test(source) ? 'worklet' : 'plain';
  if (source.startsWith('#/platform/')) return 'plain';
  const name = String(specifier.get(specifier.isImportSpecifier() ? 'imported' : 'local'));
  return kindOfName(name, compiledModule(file), file, member);
}

function kindOf(origin: NodePath | undefined, file: string, member?: string): Kind {
  if (!origin) return 'unknown';
  const { parentPath } = origin;
  if (parentPath?.isImportDeclaration()) return kindOfImport(origin, parentPath.node.source.value, file, member);
  if (member) {
    const properties = origin.isObjectExpression() ? origin.get('properties') : [];
    const property = properties.find((one) => (one.get('key') as NodePath).isIdentifier({ name: member }));
    return kindOf(property?.isObjectProperty() ? originOf(property.get('value')) : property, file);
  }
  if (origin.isFunction()) return 'plain';
  return origin.isCallExpression() && isWorkletFactory(origin.get('callee')) ? 'worklet' : 'unknown';
}

/** What a name is, or one member of it. */
export function kindOfName(name: string, from: NodePath, file: string, member?: string): Kind {
  const kind = kindOf(originOfName(name, from), file, member);
  // What is handed in can't be followed: its name answers for it.
  return kind === 'unknown' && name.endsWith('Worklet') ? 'worklet' : kind;
}
