import type { RefonteV2Colors } from '#/design/tokens/colors';
import { TAILLE_MIN_V2 } from '#/design/tokens/typography';

/** A drawn tree, as the test renderer gives it. */
export interface RenderedNode {
  type: string;
  props: Record<string, unknown>;
  children: readonly (RenderedNode | string)[] | null;
}
type RenderedTree = RenderedNode | readonly RenderedNode[] | null | undefined;

/** Marks the content of a green main action, so that its fill is counted once. */
export const MARQUE_ACTION_VERTE = 'v2-action-verte';

type Style = Record<string, unknown>;
const flatten = (style: unknown): Style =>
  Array.isArray(style) ? Object.assign({}, ...style.map(flatten)) : ((style as Style | null) ?? {});

const isNode = (child: RenderedNode | string) => typeof child !== 'string';
const inside = (node: RenderedNode) => (node.children ?? []).filter(isNode);
const roots = (tree: RenderedTree) => [tree ?? []].flat() as RenderedNode[];
const all = (tree: RenderedTree): RenderedNode[] => roots(tree).flatMap((node) => [node, ...all(inside(node))]);

const actionable = ({ accessibilityRole, ...props }: RenderedNode['props']) =>
  accessibilityRole === 'button' ||
  ['onClick', 'onPress', 'onResponderRelease'].some((handler) => typeof props[handler] === 'function');

/** How many green main actions a screen shows; a view around one already counted isn't another. */
export function compterAplatsVerts(tree: RenderedTree, set: RefonteV2Colors): number {
  const count = (node: RenderedNode): number => {
    const within = inside(node).reduce((sum, child) => sum + count(child), 0);
    if (node.props.nativeID === MARQUE_ACTION_VERTE) return within + 1;
    const green = node.type === 'View' && flatten(node.props.style).backgroundColor === set.vert;
    return within === 0 && green && actionable(node.props) ? 1 : within;
  };
  return roots(tree).reduce((sum, node) => sum + count(node), 0);
}

export const textesSousLeMinimum = (tree: RenderedTree) =>
  all(tree).flatMap((node) => {
    const { fontSize } = flatten(node.props.style);
    if (node.type !== 'Text' || typeof fontSize !== 'number' || fontSize >= TAILLE_MIN_V2) return [];
    return [{ fontSize, text: (node.children ?? []).filter((child) => typeof child === 'string').join('') }];
  });

/** How many views wear the error colour. */
export const compterRougesErreur = (tree: RenderedTree, set: RefonteV2Colors) =>
  all(tree).filter(({ props }) => {
    const { backgroundColor, color, borderColor } = flatten(props.style);
    return [backgroundColor, color, borderColor].includes(set.erreur);
  }).length;
