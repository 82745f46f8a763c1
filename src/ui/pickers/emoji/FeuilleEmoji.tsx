import { MESURES_V2 } from '#/design/tokens/layout';
import { SimpleBottomSheet } from '#/ui/sheets/SimpleBottomSheet';
import { useApparenceV2 } from '#/ui/sheets/useApparenceV2';
import { SelecteurEmoji } from './SelecteurEmoji';

interface FeuilleEmojiProps {
  visible: boolean;
  onClose: () => void;
  /** A pick leaves the sheet open: its host decides. */
  onChoisir: (glyph: string) => void;
}

export function FeuilleEmoji({ visible, onClose, onChoisir }: FeuilleEmojiProps) {
  const apparence = useApparenceV2();
  return (
    <SimpleBottomSheet apparence={apparence} height={0.6} onClose={onClose} scrollable={false} visible={visible}>
      <SelecteurEmoji onChoisir={onChoisir} paddingHorizontal={MESURES_V2.marge} rechercheVisible />
    </SimpleBottomSheet>
  );
}
