import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { READING_FONT_SCALE_CAP, useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface EnteteCreationProps {
  titre: string;
  onRetour?: (() => void) | undefined;
  retourDesactive?: boolean;
  onAnnuler?: (() => void) | undefined;
}

export function EnteteCreation({ titre, onRetour, retourDesactive = false, onAnnuler }: EnteteCreationProps) {
  const { t } = useTranslation();
  const { texte, desactive } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  return (
    <View style={[styles.header, { paddingLeft: onRetour ? ESPACES_V2.micro : MESURES_V2.marge }]}>
      {onRetour ? (
        <Touchable
          accessibilityLabel={t('common.back')}
          accessibilityState={{ disabled: retourDesactive }}
          disabled={retourDesactive}
          noScale
          onPress={retourDesactive ? undefined : () => onRetour()}
          style={styles.back}
          testID="creation-retour"
        >
          <Icon color={retourDesactive ? desactive : texte} name="chevron-back" size={22} />
        </Touchable>
      ) : null}
      <TexteV2 accessibilityRole="header" numberOfLines={tresGrand ? 2 : 1} style={styles.title} typo="titreSection">
        {titre}
      </TexteV2>
      {onAnnuler ? (
        <Touchable
          accessibilityLabel={t('common.cancel')}
          noScale
          onPress={() => onAnnuler()}
          style={styles.cancel}
          testID="creation-annuler"
        >
          <TexteV2 maxFontSizeMultiplier={READING_FONT_SCALE_CAP} typo="corpsFort">
            {t('common.cancel')}
          </TexteV2>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: MESURES_V2.entete,
    paddingRight: MESURES_V2.marge,
  },
  back: {
    width: MESURES_V2.boutonEntete,
    height: MESURES_V2.boutonEntete,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { flex: 1, paddingVertical: ESPACES_V2.xs },
  cancel: { height: MESURES_V2.cible, justifyContent: 'center', paddingHorizontal: ESPACES_V2.s },
});
