import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  enregistrement: boolean;
  peutEnregistrer: boolean;
  onAnnuler: () => void;
  onEnregistrer: () => void;
}

export function EnteteModifier({ enregistrement, peutEnregistrer, onAnnuler, onEnregistrer }: Props) {
  const { t } = useTranslation();
  const { desactive, texte } = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const title = (
    <TexteV2 accessibilityRole="header" align="center" numberOfLines={2} testID="profil-titre" typo="titreSection">
      {t('refonte.profilModifier.titre')}
    </TexteV2>
  );
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <Touchable
          accessibilityLabel={t('common.cancel')}
          accessibilityState={{ disabled: enregistrement }}
          disabled={enregistrement}
          noScale
          onPress={() => onAnnuler()}
          style={styles.cancel}
          testID="profil-annuler"
        >
          <TexteV2 couleur={enregistrement ? desactive : texte} typo="corpsFort">
            {t('common.cancel')}
          </TexteV2>
        </Touchable>
        <View style={styles.middle}>{isStacked ? null : title}</View>
        <BoutonV2
          chargement={enregistrement}
          desactive={!peutEnregistrer}
          libelle={t('profile.edit.save')}
          onPress={onEnregistrer}
          taille="petit"
          testID="profil-enregistrer"
          variante="principal"
        />
      </View>
      {isStacked ? title : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: MESURES_V2.marge },
  row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m, minHeight: MESURES_V2.entete },
  cancel: { minWidth: MESURES_V2.cible, minHeight: MESURES_V2.cible, justifyContent: 'center' },
  middle: { flex: 1 },
});
