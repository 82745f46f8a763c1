import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { CompteurV2 } from '#/ui/controls/CompteurV2';
import { Icon } from '#/ui/icon/Icon';
import { EnTeteSectionV2 } from '#/ui/text/EnTeteSectionV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import type { LigneEspace, SpaceKey } from './yourSpace';

interface Props {
  lignes: readonly LigneEspace[];
  onLigne: (cle: SpaceKey) => void;
}

function TuileEspace({ cle, icone, titre, valeur, compte, onLigne }: LigneEspace & Pick<Props, 'onLigne'>) {
  const { carte, texteSecondaire, texteTertiaire } = useRefonteV2();
  // Half a row would cut very large words.
  const flexBasis = useTexteTresGrand() ? '100%' : '45%';
  return (
    <Touchable
      accessibilityLabel={valeur ? `${titre}, ${valeur}` : titre}
      flat
      onPress={() => onLigne(cle)}
      scale="subtle"
      style={[styles.tile, { flexBasis, backgroundColor: carte }]}
      testID={`espace-${cle}`}
    >
      <View style={styles.top}>
        <Icon color={texteSecondaire} name={icone} size={20} />
        {compte ? <CompteurV2 valeur={compte} /> : null}
      </View>
      <TexteV2 numberOfLines={1} typo="titreCarte">
        {titre}
      </TexteV2>
      <TexteV2 couleur={texteTertiaire} numberOfLines={1} typo="meta">
        {valeur ?? ' '}
      </TexteV2>
    </Touchable>
  );
}

export function ListeTonEspace({ lignes, onLigne }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.section} testID="ton-espace">
      <EnTeteSectionV2 haut={MESURES_V2.sectionsDenses} titre={t('refonte.profil.espace.titre')} />
      <View style={styles.grid}>
        {lignes.map((line) => (
          <TuileEspace {...line} key={line.cle} onLigne={onLigne} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: ESPACES_V2.ml, paddingHorizontal: MESURES_V2.marge },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.m },
  tile: {
    flexGrow: 1,
    minWidth: 0,
    padding: ESPACES_V2.l,
    paddingRight: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.carteListe,
    borderCurve: 'continuous',
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: ESPACES_V2.ml },
});
