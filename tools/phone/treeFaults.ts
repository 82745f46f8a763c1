import type { screen } from '@testing-library/react-native';
import { StyleSheet, type TextStyle } from 'react-native';

export type Drawn = typeof screen.container;

const styleOf = ({ props }: Drawn): TextStyle => StyleSheet.flatten(props.style) ?? {};

/** What stands around a view in its own window: nothing outside a modal reaches into it. */
function around({ parent }: Drawn): Drawn[] {
  return parent && parent.type !== 'Modal' ? [parent, ...around(parent)] : [];
}

/** A text takes over what the texts around it say. */
const textStyleOf = (view: Drawn): TextStyle =>
  view.parent?.type === 'Text' ? { ...textStyleOf(view.parent), ...styleOf(view) } : styleOf(view);

const isField = ({ type, props }: Drawn) => type === 'TextInput' && props.editable !== false;
const isScrollView = ({ type }: Drawn) => type === 'RCTScrollView';
const avoidsKeyboard = ({ type }: Drawn) => /^Keyboard(Avoiding|Sticky|Scroll)View$/.test(type);
/** A chat lifts its composer by an area under it, which is as high as the keyboard. */
const ridesOnKeyboard = ({ props }: Parameters<typeof avoidsKeyboard>[0]) => props.testID === 'chat-view';
/** A search field heads its page, where no keyboard reaches. */
const isSearch = ({ props }: Drawn) => [props.returnKeyType, props.enterKeyHint, props.inputMode].includes('search');

const RULES: Record<string, (view: Drawn) => boolean> = {
  'a keyboard view that pads overrides its own paddingBottom: give the inset as marginBottom': (view) => {
    const { paddingBottom, paddingVertical, padding } = styleOf(view);
    const pads = view.type === 'KeyboardAvoidingView' && view.props.behavior === 'padding';
    return pads && Boolean(paddingBottom ?? paddingVertical ?? padding);
  },
  'rows is a maximum on Android, so this field never grows: give it to the browser alone': ({ type, props }) =>
    type === 'TextInput' && props.multiline && (props.rows ?? props.numberOfLines) !== undefined,
  'a scroll view around this field lacks keyboardShouldPersistTaps: the first tap only closes the keyboard': (view) =>
    isField(view) &&
    around(view).some((outer) => isScrollView(outer) && (outer.props.keyboardShouldPersistTaps ?? 'never') === 'never'),
  'nothing lifts this field above the keyboard': (view) =>
    isField(view) &&
    !isSearch(view) &&
    styleOf(view).opacity !== 0 &&
    !around(view).some((outer) => avoidsKeyboard(outer) || ridesOnKeyboard(outer)),
  'a window without a GestureHandlerRootView of its own: this gesture is dead in it': (view) =>
    view.props.handlerTags !== undefined && !around(view).some(({ type }) => type === 'RNGestureHandlerRootView'),
  'a named face has no bold but its own file: Android draws the system font instead': (view) => {
    const { fontFamily = '', fontWeight } = textStyleOf(view);
    return fontFamily.includes('_') && (fontWeight === 'bold' || Number(fontWeight) >= 700);
  },
  'Android knows only solid, dotted and dashed outlines': (view) => String(styleOf(view).outlineStyle) === 'none',
};

function nameOf(view: Drawn) {
  const { testID, accessibilityLabel, placeholder } = view.props;
  const own = testID ?? accessibilityLabel ?? placeholder ?? view.children.find((child) => typeof child === 'string');
  const inside = around(view).find(({ props }) => props.testID)?.props.testID;
  return `${view.type}${own ? ` "${own}"` : ''}${inside ? ` in "${inside}"` : ''}`;
}

/** What a browser draws well and Android doesn't. */
export const treeFaults = (root: Drawn) =>
  Object.entries(RULES).flatMap(([fault, isBroken]) =>
    root.queryAll(isBroken).map((view) => `${nameOf(view)}: ${fault}`),
  );
