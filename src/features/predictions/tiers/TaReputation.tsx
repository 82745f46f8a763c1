import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { categorieOrdinale } from '#/core/format/places';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { type LectureDePalier, NOMBRE_DE_PALIERS } from '#/features/predictions/tierReading';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnTeteSectionV2 } from '#/ui/text/EnTeteSectionV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useAgrandissement } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { InsignePalier } from './InsignePalier';
import { BARRE_PALIER, BarrePalierV2 } from './tierBars';

const INCONNU = '—';
const INSIGNE = 46;

/** With larger letters, three tiles side by side would cut their figures. */
const useEnPile = () => useAgrandissement() > 1.15;

export interface Reputation {
  palier: LectureDePalier | null;
  /** A rank of 0 is a member who isn't ranked. */
  rang: { rang: number; sur?: number | undefined } | null;
  niveau: { niveau: number; xp: number } | null;
  succes: { obtenus: number; sur: number } | null;
}

interface Props {
  donnees: Reputation;
  /** The tier is still loading. */
  enAttente: boolean;
  onPalier: () => void;
  onBilan: (() => void) | undefined;
}

const surN = (t: TFunction, valeur: string, total: number) =>
  t('refonteV2.monProfil.reputation.surN', { valeur, n: formatNombre(total) });

function texteDuRang(place: Reputation['rang'], t: TFunction, langue: string) {
  if (!place) return INCONNU;
  const { rang, sur } = place;
  if (rang <= 0) return t('refonte.profil.espace.nonClasse');
  const texte =
    rang === 1
      ? t('refonte.profil.reputation.premier')
      : t('refonte.profil.reputation.rang', { n: formatNombre(rang), context: categorieOrdinale(rang, langue) });
  return sur ? surN(t, texte, sur) : texte;
}

export function TaReputation({ donnees: { palier, rang, niveau, succes }, enAttente, onPalier, onBilan }: Props) {
  const { t, i18n } = useTranslation();
  const p = useRefonteV2();
  const enPile = useEnPile();
  const valeurDuNiveau = niveau ? t('refonte.profil.reputation.niveau', { n: niveau.niveau }) : INCONNU;
  const xp = niveau && t('refonteV2.monProfil.reputation.xp', { n: formatNombre(niveau.xp) });
  return (
    <View style={styles.section} testID="ta-reputation">
      <EnTeteSectionV2
        haut={MESURES_V2.sectionsDenses}
        lien={t('refonte.profil.reputation.voirBilan')}
        onLien={onBilan}
        titre={t('refonte.profil.reputation.titre')}
      />
      <View style={[styles.carte, { backgroundColor: p.carte }]}>
        {palier ? <RangeeDuPalier onPress={onPalier} palier={palier} /> : null}
        {!palier && enAttente ? <PalierEnAttente /> : null}
        <View style={[styles.tuiles, enPile && styles.pile]}>
          <Tuile
            libelle={t('refonteV2.monProfil.reputation.rangDevin')}
            testID="reputation-rang"
            valeur={texteDuRang(rang, t, i18n.language)}
          />
          <Tuile
            lecture={xp ? t('refonte.pari.optionA11y', { libelle: valeurDuNiveau, valeur: xp }) : undefined}
            libelle={xp ?? t('refonteV2.monProfil.reputation.niveauSeul')}
            testID="reputation-niveau"
            valeur={valeurDuNiveau}
          />
          <Tuile
            libelle={t('refonte.profil.onglets.succes')}
            testID="reputation-succes"
            valeur={succes ? surN(t, formatNombre(succes.obtenus), succes.sur) : INCONNU}
          />
        </View>
        <TexteV2 couleur={p.texteTertiaire} testID="reputation-argent" typo="petit">
          {t('refonte.profil.reputation.argent')}
        </TexteV2>
      </View>
    </View>
  );
}

function RangeeDuPalier({ palier, onPress }: { palier: LectureDePalier; onPress: () => void }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const lignes = useEnPile() ? undefined : 1;
  const { niveau, nom, points, prochain } = palier;
  const echelon = t('refonteV2.monProfil.reputation.palierSur', { n: niveau, total: NOMBRE_DE_PALIERS });
  const enPoints = t('refonte.profil.reputation.nPoints', { count: points, n: formatNombre(points) });
  const reste = prochain
    ? t('refonteV2.monProfil.reputation.encore', { n: formatNombre(prochain.restant) })
    : t('refonteV2.monProfil.reputation.sommet');
  return (
    <Touchable
      accessibilityHint={t('refonteV2.monProfil.reputation.ouvrirPalier')}
      accessibilityLabel={[nom, echelon, enPoints, reste, prochain?.nom].filter(Boolean).join(', ')}
      accessibilityRole="button"
      onPress={onPress}
      scale="subtle"
      style={styles.palier}
      testID="reputation-palier"
    >
      <InsignePalier niveau={niveau} taille={INSIGNE} />
      <View style={styles.colonne}>
        <TexteV2 numberOfLines={lignes} style={styles.nom} typo="titreCarte">
          {nom}
          <TexteV2 couleur={p.texteTertiaire} typo={lignes ? 'corps' : 'meta'}>{` · ${echelon}`}</TexteV2>
        </TexteV2>
        <View style={lignes ? styles.points : undefined}>
          <TexteV2 couleur={p.texteSecondaire} numberOfLines={lignes} style={styles.souple} typo="meta">
            <TexteV2 typo="metaGras">{enPoints}</TexteV2>
            {` · ${reste}`}
          </TexteV2>
          {prochain ? (
            <TexteV2 couleur={p.texteTertiaire} numberOfLines={1} typo="meta">
              {prochain.nom}
            </TexteV2>
          ) : null}
        </View>
        <BarrePalierV2 ratio={prochain?.ratio ?? 1} style={styles.barre} />
      </View>
    </Touchable>
  );
}

const PalierEnAttente = () => (
  <View style={[styles.palier, styles.attente]} testID="reputation-attente">
    <SqueletteV2 hauteur={INSIGNE} largeur={INSIGNE} rayon={RAYONS_V2.rond} />
    <View style={[styles.colonne, { gap: ESPACES_V2.ml }]}>
      <SqueletteV2 hauteur={14} largeur="60%" rayon={RAYONS_V2.pastille} />
      <SqueletteV2 hauteur={BARRE_PALIER.hauteur} rayon={RAYONS_V2.pastille} />
    </View>
  </View>
);

interface TuileProps {
  valeur: string;
  libelle: string;
  lecture?: string | undefined;
  testID?: string;
}

export function Tuile({ valeur, libelle, lecture, testID }: TuileProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const enPile = useEnPile();
  return (
    <View
      accessibilityLabel={lecture ?? t('refonte.pari.optionA11y', { libelle, valeur })}
      accessibilityRole="summary"
      accessible
      style={[styles.tuile, !enPile && styles.part, { backgroundColor: p.tuile }]}
      testID={testID}
    >
      <TexteV2 align="center" numberOfLines={1} typo="corpsSerreGras">
        {valeur}
      </TexteV2>
      <TexteV2 align="center" couleur={p.texteTertiaire} numberOfLines={1} typo="petit">
        {libelle}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: ESPACES_V2.ml },
  carte: { gap: ESPACES_V2.l, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous' },
  palier: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  attente: { minHeight: 54 },
  colonne: { flex: 1, gap: ESPACES_V2.micro },
  nom: { fontSize: 16, lineHeight: 21 },
  points: { flexDirection: 'row', justifyContent: 'space-between', gap: ESPACES_V2.m },
  souple: { flexShrink: 1 },
  barre: { marginTop: ESPACES_V2.s },
  tuiles: { flexDirection: 'row', gap: ESPACES_V2.m },
  pile: { flexDirection: 'column' },
  part: { flex: 1 },
  tuile: {
    gap: ESPACES_V2.micro,
    paddingVertical: ESPACES_V2.ml,
    paddingHorizontal: ESPACES_V2.xs,
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
  },
});
