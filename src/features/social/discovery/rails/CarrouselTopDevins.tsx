import { memo, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { CARTE_JOUEUR_V2 } from '#/features/social/discovery/cards/CarteJoueurDecouvrir';
import { ProfileCarousel } from '#/features/social/discovery/cards/ProfileCarousel';
import type { TopPredictorProfile } from '#/features/social/discovery/discoverProfile';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';

const PLACEHOLDERS = [1, 2, 3];
/** That of a card with both of its controls: nothing jumps when the cards come. */
const PLACEHOLDER_HEIGHT = 256;

interface Props {
  users: readonly TopPredictorProfile[];
  chargement: boolean;
  renderCarte: (user: TopPredictorProfile) => ReactElement;
}

export const CarrouselTopDevins = memo(function CarrouselTopDevins({ users, chargement, renderCarte }: Props) {
  const { largeur, rayon } = CARTE_JOUEUR_V2;
  if (!chargement)
    return <ProfileCarousel profiles={users} renderCard={renderCarte} testID="top-devins-rail" width={largeur} />;
  return (
    <EnChargement style={styles.waiting}>
      {PLACEHOLDERS.map((place) => (
        <SqueletteV2 hauteur={PLACEHOLDER_HEIGHT} key={place} largeur={largeur} rayon={rayon} />
      ))}
    </EnChargement>
  );
});

const styles = StyleSheet.create({
  waiting: { flexDirection: 'row', gap: ESPACES_V2.ml, paddingLeft: MESURES_V2.marge, overflow: 'hidden' },
});
