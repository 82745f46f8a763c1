import { ScrollView, StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon, type IconName } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

interface PickerNoticeProps {
  icon: IconName;
  title: string;
  hint?: string;
  action?: { libelle: string; onPress: () => void } | undefined;
}

/** In the middle of a picker that has nothing to offer. It fits a panel no higher than a keyboard. */
export function PickerNotice({ icon, title, hint, action }: PickerNoticeProps) {
  const p = useRefonteV2();
  return (
    <ScrollView contentContainerStyle={styles.notice} keyboardShouldPersistTaps="handled">
      <View style={[styles.tile, { backgroundColor: p.surFeuille }]}>
        <Icon color={p.texteTertiaire} name={icon} size={27} />
      </View>
      <TexteV2 align="center" typo="titreCarte">
        {title}
      </TexteV2>
      {hint ? (
        <TexteV2 align="center" couleur={p.texteTertiaire} typo="meta">
          {hint}
        </TexteV2>
      ) : null}
      {action ? <BoutonV2 {...action} style={styles.action} taille="petit" /> : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: ESPACES_V2.xs, padding: ESPACES_V2.l },
  tile: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: ESPACES_V2.m,
    borderRadius: RAYONS_V2.bloc,
    borderCurve: 'continuous',
  },
  action: { marginTop: ESPACES_V2.m },
});
