import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatEcheance } from '#/core/format/deadlines';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { libelleCategorie } from '#/features/events/categories';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { PastilleEcheanceMur } from '#/ui/controls/PastilleEcheanceMur';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Camp, namesOf } from './Camp';
import { type Desaccord, enumerer } from './desaccords';

const THUMBNAIL = 44;

interface Props {
  desaccord: Desaccord;
  maintenant: number;
  largeur: number;
  onVoir: (() => void) | undefined;
}

export const CarteDesaccord = memo(function CarteDesaccord({ desaccord, maintenant, largeur, onVoir }: Props) {
  const { t } = useTranslation();
  const { carte, filet, piste, texteSecondaire } = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const { evenement, campA, campB, defis } = desaccord;
  const { id, titre, categorie, fin, imageUrl, issueA, issueB } = evenement;
  const deadline = formatEcheance(fin, maintenant);
  const echeance = deadline && !deadline.passee ? deadline : null;
  const names = enumerer([...new Set(namesOf([...campA, ...campB]))], t('refonte.amis.et'));
  const half = !isStacked && styles.rest;
  return (
    <View style={[styles.card, { width: largeur, backgroundColor: carte }]} testID={`desaccord-${id}`}>
      {categorie || echeance ? (
        <View style={styles.pills}>
          {categorie ? <PastilleV2 libelle={libelleCategorie(categorie, t)} /> : null}
          {echeance ? <PastilleEcheanceMur echeance={echeance} /> : null}
        </View>
      ) : null}
      <View style={[styles.row, styles.event]}>
        {imageUrl ? (
          <OptimizedImage borderRadius={RAYONS_V2.vignette} decodeWidth={THUMBNAIL} size={THUMBNAIL} uri={imageUrl} />
        ) : null}
        <TexteV2 numberOfLines={3} style={styles.rest} typo="titreEvenement">
          {titre}
        </TexteV2>
      </View>
      <View style={[styles.duel, !isStacked && styles.row, { borderColor: filet }]}>
        <View style={half}>
          <Camp issue={issueA} joueurs={campA} />
        </View>
        {isStacked ? null : <View aria-hidden style={[styles.divider, { backgroundColor: piste }]} />}
        <View style={half}>
          <Camp droite={!isStacked} issue={issueB} joueurs={campB} />
        </View>
      </View>
      {names ? (
        <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
          <TexteV2 typo="corpsSerreGras">{names}</TexteV2> {t('refonteV2.amis.ontDefieSuite')}
        </TexteV2>
      ) : null}
      {onVoir ? (
        <BoutonV2
          libelle={t('refonte.amis.voirLesDefis', { count: defis })}
          onPress={onVoir}
          pleineLargeur
          taille="grand"
          testID="desaccord-voir"
          variante="principal"
        />
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { gap: ESPACES_V2.ml, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.carteListe },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.s },
  row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  // Cards side by side are equally high: their camps stay on one line.
  event: { flexGrow: 1 },
  rest: { flex: 1 },
  duel: { gap: ESPACES_V2.ml, paddingVertical: ESPACES_V2.ml, borderTopWidth: 1, borderBottomWidth: 1 },
  divider: { width: 1, height: 24 },
});
