import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { LigneEchecV2 } from '#/features/chat/repair/LigneEchecV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  icon: string;
  label: string;
  /** Nobody knows whether it was sent. */
  isUnsure: boolean;
  onResend: () => void;
  onDiscard: () => void;
}

/** A photo or a recording that didn't go out waits above the composer. */
export function FailedUpload({ icon, label, isUnsure, onResend, onDiscard }: Props) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <View style={styles.bar} testID="chat-fichier-echec">
      <Icon color={texteSecondaire} name={icon} size={18} />
      <TexteV2 couleur={texteSecondaire} numberOfLines={1} style={styles.label} typo="meta">
        {label}
      </TexteV2>
      <LigneEchecV2 incertain={isUnsure} objet={label} onRenvoyer={onResend} onSupprimer={onDiscard} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: ESPACES_V2.s,
    paddingTop: ESPACES_V2.m,
    paddingHorizontal: MESURES_V2.marge,
  },
  label: { flexGrow: 1 },
});
