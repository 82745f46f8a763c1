import type { GestureResponderEvent } from 'react-native';
import { useColors } from '#/design/theme/useTheme';
import { fontFamily } from '#/design/tokens/fonts';
import { Text, type TextProps } from '#/ui/text/Text';
import { type LinkSegment, parseSegments } from './linkSegments';
import { useOuvrirLien } from './useOuvrirLien';

export interface LinkifiedTextProps extends Omit<TextProps, 'children'> {
  children?: string | null;
  linkColor?: string;
  /** Hears the member's name, without its sign. */
  onMentionPress?: (name: string) => void;
  /** Hears the tag, without its sign. */
  onHashtagPress?: (tag: string) => void;
  /** Runs before a link leads to another screen of the app. */
  onAvantLienInterne?: () => void;
}

/** In a browser a link is one: it can be reached by Tab and shows where it leads. */
const enNavigateur = (href: string | undefined, agir: () => void) => ({
  href,
  tabIndex: 0,
  onKeyDown: ({ key }: { key: string }) => {
    if (key === 'Enter' && !href) agir();
  },
});

/** What members write, with its addresses, mentions and hashtags ready to be tapped. */
export function LinkifiedText({
  children,
  linkColor,
  onMentionPress,
  onHashtagPress,
  onAvantLienInterne,
  scalable,
  ...rest
}: LinkifiedTextProps) {
  const { text } = useColors();
  const { ouvrirLien } = useOuvrirLien();

  const action = ({ kind, value, href }: LinkSegment): (() => void) | undefined => {
    if (href) return () => void ouvrirLien(href, { avantNavigationInterne: onAvantLienInterne }).catch(() => {});
    const prevenir = kind === 'mention' ? onMentionPress : onHashtagPress;
    return prevenir && (() => prevenir(value.slice(1)));
  };

  const morceaux = parseSegments(children).map((segment, index) => {
    const { kind, value, href } = segment;
    if (kind === 'text') return value;
    const agir = action(segment);
    return (
      <Text
        {...(agir && enNavigateur(href, agir))}
        accessibilityRole={agir && 'link'}
        color={linkColor ?? text.main}
        // biome-ignore lint/suspicious/noArrayIndexKey: a tag may come twice, and no piece keeps a state.
        key={index}
        onPress={
          agir &&
          ((event?: GestureResponderEvent) => {
            event?.preventDefault();
            agir();
          })
        }
        scalable={scalable}
        style={href ? styleDeLAdresse : styleDuLien}
        suppressHighlighting={kind !== 'url'}
        variant="inherit"
      >
        {value}
      </Text>
    );
  });
  return (
    <Text {...rest} scalable={scalable}>
      {morceaux}
    </Text>
  );
}

export default LinkifiedText;

// Colour alone doesn't show everybody where a link is.
const styleDuLien = { fontFamily: fontFamily.semiBold };
const styleDeLAdresse = { ...styleDuLien, textDecorationLine: 'underline' } as const;
