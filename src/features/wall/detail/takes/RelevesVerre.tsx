import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatIlYa } from '#/core/format/ages';
import { minusculeInitiale } from '#/core/format/amounts';
import { montantServi } from '#/core/format/montantServi';
import { sum } from '#/core/sum';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { AVATARS_V2, ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { TYPO_V2 } from '#/design/tokens/textRoles';
import type { KlashTake } from '#/features/wall/klash';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import {
  type LigneDeReleve,
  lignesDesReleves,
  MONTANTS_RELEVES_MASQUES_APRES_REGLEMENT,
  type PortesDeReleve,
  porteDuReleve,
} from './lignesDesReleves';

const PLUS_PETITE_LETTRE = Math.min(...Object.values(TYPO_V2).map(({ fontSize }) => fontSize));

interface Commun extends PortesDeReleve {
  campDesReleveurs: string | null;
  maintenantMs: number;
}

interface RelevesVerreProps extends Commun {
  releves: readonly KlashTake[];
  estPosteur: boolean;
  montantsMasques: boolean;
}

/** Who took a klash, when, and for how much. */
export const RelevesVerre = memo(function RelevesVerre({
  releves,
  estPosteur,
  montantsMasques,
  ...commun
}: RelevesVerreProps) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const lignes = lignesDesReleves(releves, estPosteur);
  if (lignes.length === 0) return null;
  const masques = MONTANTS_RELEVES_MASQUES_APRES_REGLEMENT && montantsMasques;
  const compte = t('refonte.klash.nReleves', { count: lignes.length });
  return (
    <View style={styles.section} testID="klash-releves">
      <View style={styles.entete}>
        <TexteV2 accessibilityRole="header" typo="titreSection">
          {t('refonte.klash.releves')}
        </TexteV2>
        <TexteV2 couleur={texteTertiaire} typo="meta">
          {masques ? compte : `${compte} · ${montantServi(sum(releves.map(({ amount }) => amount)))}`}
        </TexteV2>
      </View>
      <View>
        {lignes.map((ligne) => (
          <RangeeDeReleve {...commun} key={ligne.cle} ligne={ligne} montantMasque={masques} />
        ))}
      </View>
      {MONTANTS_RELEVES_MASQUES_APRES_REGLEMENT ? (
        <TexteV2 couleur={texteTertiaire} testID="klash-releves-note" typo="meta">
          {t('refonteV2.detailKlash.montantsApresReglement')}
        </TexteV2>
      ) : null}
    </View>
  );
});

interface RangeeDeReleveProps extends Commun {
  ligne: LigneDeReleve;
  montantMasque: boolean;
}

const RangeeDeReleve = memo(function RangeeDeReleve(props: RangeeDeReleveProps) {
  const { ligne, campDesReleveurs: camp, maintenantMs, montantMasque } = props;
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const nom = ligne.estMoi ? t('refonte.klash.toi') : (ligne.nom ?? t('refonte.klash.unParieur'));
  const quand = minusculeInitiale(formatIlYa(ligne.quand, maintenantMs));
  const phrase = camp ? t('refonte.klash.aReleveSur', { camp, quand }) : t('refonte.klash.aReleve', { quand });
  const somme = montantMasque ? null : montantServi(ligne.montant);
  const montant = somme && <TexteV2 typo="titreCarte">{somme}</TexteV2>;
  const ouvrir = porteDuReleve(ligne, props);
  const lecture = [nom, phrase, somme].filter(Boolean).join(', ');
  const contenu = (
    <>
      <AvatarR
        identifiant={ligne.userId ?? ligne.cle}
        initialeMin={PLUS_PETITE_LETTRE}
        photoUrl={ligne.avatarUrl}
        pseudo={ligne.nom ?? '?'}
        taille={AVATARS_V2[2]}
      />
      <View style={styles.textes}>
        <TexteV2 numberOfLines={tresGrand ? undefined : 1} typo="titreCarte">
          {nom}
        </TexteV2>
        <TexteV2 couleur={texteTertiaire} numberOfLines={tresGrand ? undefined : 1} typo="meta">
          {phrase}
        </TexteV2>
        {tresGrand ? montant : null}
      </View>
      {tresGrand ? null : montant}
    </>
  );
  return ouvrir ? (
    <Touchable accessibilityLabel={lecture} onPress={ouvrir} scale="subtle" style={styles.rangee}>
      {contenu}
    </Touchable>
  ) : (
    <View accessibilityLabel={lecture} accessible style={styles.rangee}>
      {contenu}
    </View>
  );
});

const styles = StyleSheet.create({
  section: { gap: ESPACES_V2.m },
  entete: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.ml,
  },
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: HAUTEURS_V2.rangee,
    paddingVertical: ESPACES_V2.s,
  },
  textes: { flex: 1 },
});
