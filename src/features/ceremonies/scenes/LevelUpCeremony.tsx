import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { matiereDeux } from '#/design/color/materials';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import { BadgeNiveau } from '#/features/ceremonies/kit/BadgeNiveau';
import { CarteCeremonie, SceneCeremonie } from '#/features/ceremonies/kit/CarteCeremonie';
import { Flotte } from '#/features/ceremonies/kit/Flotte';
import { type LigneCeremonie, RegistreCeremonie } from '#/features/ceremonies/kit/RegistreCeremonie';
import { VoileCeremonie } from '#/features/ceremonies/kit/VoileCeremonie';
import type { LevelUp } from '#/features/ceremonies/queue/records';
import { useTimer } from '#/features/ceremonies/useTimer';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';

export const FERMETURE_NIVEAU_MS = 7500;

const MATIERE = matiereDeux(42, 18);

interface Props extends LevelUp {
  visible: boolean;
  rewards?: { bonusAmount?: number; badgeName?: string };
  /** Another function starts the time until it closes itself over. */
  onDismiss: () => void;
}

export function LevelUpCeremony({ visible, newLevel, totalXp, rewards = {}, onDismiss }: Props) {
  const { t } = useTranslation();
  useTimer(visible ? onDismiss : undefined, FERMETURE_NIVEAU_MS);
  if (!visible) return null;

  const { bonusAmount = 0, badgeName } = rewards;
  const lignes: LigneCeremonie[] = [];
  if (bonusAmount > 0) {
    const valeur = t('profile.succes.rewardXp', { xp: formatNombre(bonusAmount) });
    lignes.push({ libelle: t('ceremony.levelUp.bonus'), valeur, or: true });
  }
  if (badgeName) lignes.push({ libelle: t('ceremony.levelUp.badge'), valeur: badgeName });
  const badge = (
    <Flotte>
      <BadgeNiveau niveau={newLevel} />
    </Flotte>
  );

  return (
    <VoileCeremonie onFermer={onDismiss} testID="ceremonie-niveau" visible>
      <SceneCeremonie roomBelow={160}>
        <CarteCeremonie matiere={MATIERE} perche={badge} remontee={52} style={styles.carte}>
          <View style={styles.textes}>
            <TexteV2 align="center" couleur={OBSIDIENNE.texteSecondaire} typo="titreCarte">
              {t('refonteV2.notifsCeremonies.tuPassesUnNiveau')}
            </TexteV2>
            <TexteV2
              accessibilityRole="header"
              align="center"
              couleur={OBSIDIENNE.texte}
              style={styles.titre}
              typo="titreEtat"
            >
              {t('ceremony.levelUp.label', { level: newLevel })}
            </TexteV2>
            {totalXp > 0 ? (
              <TexteV2 align="center" couleur={OBSIDIENNE.texteSecondaire}>
                {t('ceremony.levelUp.totalXp', { xp: formatNombre(totalXp) })}
              </TexteV2>
            ) : null}
          </View>
          {lignes.length > 0 ? <RegistreCeremonie lignes={lignes} /> : null}
          <BoutonV2
            libelle={t('ceremony.levelUp.continue')}
            onPress={onDismiss}
            pleineLargeur
            taille="feuille"
            testID="niveau-continuer"
            variante="principal"
          />
        </CarteCeremonie>
      </SceneCeremonie>
    </VoileCeremonie>
  );
}

const styles = StyleSheet.create({
  carte: { gap: ESPACES_V2.lx },
  textes: { gap: ESPACES_V2.xs },
  titre: { fontSize: 32, lineHeight: 38, letterSpacing: -0.96 },
});
