import type { GestureResponderEvent, StyleProp, TextStyle } from 'react-native';
import { TYPO_V2 } from '#/design/tokens/textRoles';
import { type LinkSegment, parseSegments } from '#/ui/links/linkSegments';
import { useOuvrirLien } from '#/ui/links/useOuvrirLien';
import { TexteV2 } from '#/ui/text/TexteV2';

export interface LinkHandlers {
  /** Both hear the word without its sign. */
  onHashtag?: (tag: string) => void;
  onMention?: (username: string) => void;
}

/** Answers what a tap on a piece of a text does, if anything. */
export function useLinkAction({ onHashtag, onMention }: LinkHandlers) {
  const { ouvrirLien } = useOuvrirLien();
  return ({ kind, value, href }: LinkSegment) => {
    if (href) return () => void ouvrirLien(href).catch(() => {});
    const tell = kind === 'hashtag' ? onHashtag : onMention;
    return tell && (() => tell(value.slice(1)));
  };
}

interface Props extends LinkHandlers {
  texte?: string | null;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
  /** A button can't hold links for a screen reader: it offers them as its own actions. */
  isInButton?: boolean;
}

/** What a member wrote, with its hashtags, mentions and addresses ready to be tapped. */
export function TexteRicheV2({ texte, numberOfLines, style, isInButton, onHashtag, onMention }: Props) {
  const actionOf = useLinkAction({ onHashtag, onMention });
  const pieces = parseSegments(texte).map((segment, index) => {
    if (segment.kind === 'text') return segment.value;
    const isAddress = segment.kind === 'url';
    const act = actionOf(segment);
    const press = (event?: GestureResponderEvent) => {
      event?.stopPropagation();
      act?.();
    };
    return (
      <TexteV2
        accessibilityRole={act && !isInButton ? 'link' : undefined}
        // biome-ignore lint/suspicious/noArrayIndexKey: a tag may come twice, and no piece keeps a state.
        key={index}
        onPress={act && press}
        style={isAddress ? address : named}
        suppressHighlighting={!isAddress}
      >
        {segment.value}
      </TexteV2>
    );
  });
  return (
    <TexteV2 numberOfLines={numberOfLines} style={style}>
      {pieces}
    </TexteV2>
  );
}

const named = { fontFamily: TYPO_V2.titreCarte.fontFamily };
const address = { textDecorationLine: 'underline' } as const;
