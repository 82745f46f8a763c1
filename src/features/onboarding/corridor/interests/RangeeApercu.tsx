import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatEcheance } from '#/core/format/deadlines';
import { enPhrases } from '#/core/format/spoken';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { filet } from '#/design/tokens/colors';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { VignetteV2 } from '#/features/events/cards/VignetteV2';
import { getEventCategoryKey, libelleCategorie } from '#/features/events/categories';
import type { Event } from '#/features/events/event';
import { finDesParis } from '#/features/onboarding/corridor/publicEvents';
import { TexteV2 } from '#/ui/text/TexteV2';

interface RangeeApercuProps {
  evenement: Event;
  maintenant: number;
  premiere: boolean;
}

const VIGNETTE = 44;

export function RangeeApercu({ evenement, maintenant, premiere }: RangeeApercuProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { title, category, thematic, imageUrl } = evenement;
  const echeance = formatEcheance(finDesParis(evenement), maintenant);
  const ligne: string[] = [libelleCategorie(getEventCategoryKey(category, null, thematic), t)];
  if (echeance && !echeance.passee) {
    const { court, urgente } = echeance;
    ligne.push(urgente ? t('refonteV2.couloir.interets.fermeDans', { duree: court }) : court);
  }
  const dessous = ligne.join(' · ');
  return (
    <View
      accessibilityLabel={enPhrases(title, dessous)}
      accessible
      style={[styles.rangee, !premiere && filet(p.filet, 'haut')]}
    >
      <VignetteV2 categorie={category} hauteur={VIGNETTE} largeur={VIGNETTE} rayon={RAYONS_V2.bulle} uri={imageUrl} />
      <View style={styles.textes}>
        <TexteV2 numberOfLines={2} typo="corpsSerreGras">
          {title}
        </TexteV2>
        <TexteV2 couleur={p.texteTertiaire} numberOfLines={1} typo="meta">
          {dessous}
        </TexteV2>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, paddingVertical: ESPACES_V2.ml },
  textes: { flex: 1, gap: ESPACES_V2.micro },
});
