import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { useAuth } from '#/features/auth/useAuth';
import { BullesParier } from '#/features/betting/outcomes/BullesParier';
import { getEventDisplayMeta } from '#/features/events/categories';
import type { Event } from '#/features/events/event';
import type { Side } from '#/features/events/eventOutcomes';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { CampDuPari } from './camps';

interface CartePremierPariProps {
  event: Event;
  camps: readonly CampDuPari[];
  choisi: Side | null;
  /** The only side that may still be chosen. */
  verrou: Side | null;
  onChoisir: (side: Side) => void;
}

/** The question, and the two answers of which one is the newcomer's. */
export function CartePremierPari({ event, camps, choisi, verrou, onChoisir }: CartePremierPariProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { user } = useAuth();
  const estBas = useWindowDimensions().height < FENETRE_BASSE;
  const bulles = camps.map(({ issue, nom, pct }) => ({
    code: issue,
    libelle: nom,
    droite: pct === null ? null : formatPct(pct),
    fermee: verrou !== null && issue !== choisi,
  }));
  return (
    <View style={[styles.carte, { backgroundColor: p.carte }]}>
      <View aria-hidden style={[styles.photo, estBas && styles.photoBasse, { backgroundColor: p.secondaire }]}>
        {event.imageUrl ? (
          <OptimizedImage
            blurhash={SANS_FLOU}
            decodeWidth={LARGEUR_DECODEE}
            height="100%"
            uri={event.imageUrl}
            width="100%"
          />
        ) : (
          <Icon color={p.texteTertiaire} name={getEventDisplayMeta(event, t).icone} size={28} />
        )}
      </View>
      <View style={styles.question}>
        <TexteV2 numberOfLines={3} testID="first-bet-question" typo="titreEvenement">
          {event.title}
        </TexteV2>
        <View testID="first-bet-camp">
          <BullesParier
            accessibilityLabel={t('refonteV2.couloir.zarnel.campsA11y')}
            anneauPerche={p.carte}
            bulles={bulles}
            choisie={choisi}
            moi={user && { id: user.id, pseudo: user.username || '', photoUrl: user.avatarUrl ?? null }}
            onChoisir={(code) => onChoisir(code === 'B' ? 'B' : 'A')}
          />
        </View>
      </View>
    </View>
  );
}

const LARGEUR_DECODEE = 360;
/** Under it a whole photo would push what the bet may bring below the button. */
const FENETRE_BASSE = 720;

const styles = StyleSheet.create({
  carte: { borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous', overflow: 'hidden' },
  photo: { height: 132, alignItems: 'center', justifyContent: 'center' },
  photoBasse: { height: 56 },
  question: { gap: ESPACES_V2.l, padding: ESPACES_V2.l },
});
