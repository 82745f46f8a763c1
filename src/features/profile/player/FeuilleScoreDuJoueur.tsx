import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatWholeZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { CHOIX_PROFIL_JOUEUR, insigneDePalier } from '#/features/predictions/profileChoices';
import type { PredictorProgress } from '#/features/predictions/records';
import { type LectureDePalier, palierDe } from '#/features/predictions/tierReading';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';

export function BarreVersLePalierSuivant({ part }: { part: number }) {
  const { t } = useTranslation();
  const { secondaire, vert } = useRefonteV2();
  const percent = 100 * Math.min(1, Math.max(0, part || 0));
  return (
    <View
      accessibilityLabel={t('refonteV2.profilJoueur.progressionA11y')}
      accessibilityRole="progressbar"
      aria-valuemax={100}
      aria-valuemin={0}
      aria-valuenow={Math.round(percent)}
      style={[styles.track, { backgroundColor: secondaire }]}
      testID="score-progression"
    >
      <View style={[styles.fill, { width: `${percent}%`, backgroundColor: vert }]} />
    </View>
  );
}

function Tier({ niveau, nom }: LectureDePalier) {
  const { t } = useTranslation();
  const { surFeuille, texteTertiaire } = useRefonteV2();
  const insignia = insigneDePalier(niveau);
  return (
    <View style={styles.tier}>
      <View style={[styles.level, { backgroundColor: surFeuille }]}>
        <TexteV2 scalable={false} typo="montant">
          {niveau}
        </TexteV2>
      </View>
      <View style={styles.name}>
        <TexteV2 couleur={texteTertiaire} typo="meta">
          {t('predictions.tiers.tierNumber', { n: niveau })}
        </TexteV2>
        <TexteV2 numberOfLines={1} typo="titreDialogue">
          {nom}
        </TexteV2>
      </View>
      {insignia ? <ObjetIllustre objet={insignia} taille={48} /> : null}
    </View>
  );
}

function Score({ points, prochain }: LectureDePalier) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  const score = t('refonteV2.profilJoueur.score', { score: formatWholeZuv(points) });
  if (!prochain) {
    return (
      <View style={styles.score}>
        <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
          {t('predictions.details.ultimateTierReached')}
        </TexteV2>
        <TexteV2 typo="corpsSerreGras">{score}</TexteV2>
      </View>
    );
  }
  return (
    <>
      <BarreVersLePalierSuivant part={prochain.ratio} />
      <View style={styles.score}>
        <TexteV2 typo="corpsSerreGras">
          {`${score} `}
          <TexteV2 couleur={texteTertiaire} typo="corpsSerre">
            {t('refonteV2.profilJoueur.surMax', { max: formatWholeZuv(prochain.seuil) })}
          </TexteV2>
        </TexteV2>
        <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
          {t('predictions.myLevel.untilNextTier', { count: prochain.restant, tierName: prochain.nom })}
        </TexteV2>
      </View>
    </>
  );
}

interface Props {
  visible: boolean;
  onClose: () => void;
  palier: PredictorProgress | null | undefined;
  onVoirTousLesPaliers?: (() => void) | undefined;
}

/** How far another member has come as a predictor. */
export function FeuilleScoreDuJoueur({ visible, onClose, palier, onVoirTousLesPaliers }: Props) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const reading = palierDe(palier);
  if (!reading) return null;
  return (
    <FeuilleV2
      hauteur={0.75}
      hauteurAuto
      onClose={onClose}
      titre={t('predictions.details.modalTitle')}
      visible={visible}
    >
      <View style={styles.content} testID="feuille-score-joueur">
        <Tier {...reading} />
        {CHOIX_PROFIL_JOUEUR.scoreExactPublic ? <Score {...reading} /> : null}
        <TexteV2 couleur={texteTertiaire} style={styles.apart} typo="meta">
          {t('refonteV2.profilJoueur.noteScore')}
        </TexteV2>
        {onVoirTousLesPaliers ? (
          <BoutonV2
            libelle={t('predictions.details.viewAllTiersBtn')}
            onPress={() => {
              onClose();
              onVoirTousLesPaliers();
            }}
            pleineLargeur
            style={styles.apart}
            taille="feuille"
            testID="score-voir-paliers"
          />
        ) : null}
      </View>
    </FeuilleV2>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 4 },
  tier: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.l, marginTop: ESPACES_V2.l },
  level: { width: 48, height: 48, borderRadius: RAYONS_V2.groupe, alignItems: 'center', justifyContent: 'center' },
  name: { flex: 1 },
  track: { height: 10, marginTop: ESPACES_V2.xl, borderRadius: 5, overflow: 'hidden' },
  fill: { height: '100%', borderRadius: 5 },
  score: { gap: ESPACES_V2.micro, marginTop: ESPACES_V2.m },
  apart: { marginTop: ESPACES_V2.lx },
});
