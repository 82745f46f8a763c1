import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { coinsBulle } from '#/features/chat/bubbles/bubbleTokens';
import { ZoneDeCarte } from '#/features/chat/cards/ZoneDeCarte';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

/** Stands for a card whose event is gone, so that its message can still be seen and held. */
export function CarteIndisponible({ texte, isOwn }: { texte: string; isOwn: boolean }) {
  const p = useRefonteV2();
  return (
    <ZoneDeCarte
      style={[styles.carte, coinsBulle(isOwn), { backgroundColor: p.carteConversation }]}
      testID="carte-indisponible"
    >
      <Icon color={p.texteTertiaire} name="calendar" size={16} />
      <TexteV2 couleur={p.texteSecondaire} typo="corpsSerre">
        {texte}
      </TexteV2>
    </ZoneDeCarte>
  );
}

const styles = StyleSheet.create({
  carte: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m, padding: ESPACES_V2.ml },
});
