import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TYPO_V2 } from '#/design/tokens/textRoles';
import { TexteV2 } from '#/ui/text/TexteV2';

/** Marks the member's own outcome. */
export function EtiquetteToi() {
  const { tuile, texteSecondaire } = useRefonteV2();
  const { t } = useTranslation();
  return (
    <View style={[styles.tag, { backgroundColor: tuile }]} testID="bulle-toi">
      <TexteV2 couleur={texteSecondaire} numberOfLines={1} typo="petitGras">
        {t('refonteV2.issue.toi')}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexShrink: 0,
    minHeight: TYPO_V2.petitGras.lineHeight + ESPACES_V2.micro,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ESPACES_V2.s,
    borderRadius: RAYONS_V2.pastille,
    borderCurve: 'continuous',
  },
});
