import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { composerLegende } from '#/features/sharing/captions';

const LONGEST_CAPTION = 80;

/** What the member adds to a card. It lasts as long as the sheet stays mounted, hidden or not. */
export function useCaption() {
  const { t } = useTranslation();
  const [text, setText] = useState('');
  const [emoji, setEmoji] = useState<string | null>(null);
  const [isPicking, setPicking] = useState(false);
  const hint = t('share.card.captionPlaceholder');
  return {
    text,
    emoji,
    isPicking,
    composed: composerLegende(emoji, text),
    field: {
      value: text,
      onChangeText: setText,
      maxLength: LONGEST_CAPTION,
      placeholder: hint,
      accessibilityLabel: hint,
      returnKeyType: 'done',
      testID: 'partage-legende',
    } as const,
    toggleEmoji: (tapped: string) => setEmoji(tapped === emoji ? null : tapped),
    openPicker: () => setPicking(true),
    closePicker: () => setPicking(false),
    pickEmoji: (picked: string) => {
      setEmoji(picked);
      setPicking(false);
    },
  };
}

export type Caption = ReturnType<typeof useCaption>;
