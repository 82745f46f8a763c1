import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { rowLayout } from '#/features/discussions/rows/RowFrame';
import { AvatarWithPresence } from '#/features/members/AvatarPersonne';
import { DIAMETRE_AVATAR_DISCUSSION } from '#/features/members/metrics';
import type { Friend } from '#/features/social/friends/friend';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { EtatV2, type EtatV2Props } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';

export function EmptyState({
  testID,
  ...etat
}: Pick<EtatV2Props, 'icone' | 'titre' | 'phrase' | 'action'> & { testID: string }) {
  return (
    <View testID={testID}>
      <EtatV2 {...etat} compact type="vide" />
    </View>
  );
}

const PLACES = [1, 2, 3, 4, 5, 6, 7];

export function SqueletteDiscussionsV2() {
  const { t } = useTranslation();
  return (
    <EnChargement accessibilityLabel={t('refonte.etatsSocial.chargementDiscussions')} testID="discussions-squelette">
      {PLACES.map((place) => (
        <View key={place} style={rowLayout.row}>
          <SqueletteV2
            hauteur={DIAMETRE_AVATAR_DISCUSSION}
            largeur={DIAMETRE_AVATAR_DISCUSSION}
            rayon={RAYONS_V2.rond}
          />
          <View style={rowLayout.column}>
            <SqueletteV2 hauteur={12} largeur="55%" />
            <SqueletteV2 hauteur={10} largeur="80%" />
          </View>
          <SqueletteV2 hauteur={10} largeur={28} />
        </View>
      ))}
    </EnChargement>
  );
}

interface Props {
  enLigne: Friend[];
  onEcrire: (friend: Friend) => void;
  onVoirAmis: (() => void) | undefined;
}

/** For a member without any chat: the friends who could answer at once. */
export function VideDiscussionsV2({ enLigne, onEcrire, onVoirAmis }: Props) {
  const { t } = useTranslation();
  const { carte, filet, texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.page} testID="discussions-vide">
      <EtatV2
        compact
        icone="chatbubble"
        phrase={t('refonte.etatsSocial.discussionsVideTexte')}
        titre={t('refonte.etatsSocial.discussionsVideTitre')}
        type="vide"
      />
      {enLigne.length > 0 ? (
        <View style={styles.inset}>
          <TexteV2 accessibilityRole="header" couleur={texteTertiaire} typo="libelle">
            {t('refonte.etatsSocial.enLigneMaintenant', { count: enLigne.length })}
          </TexteV2>
          <View style={[styles.card, { backgroundColor: carte }]}>
            {enLigne.map((friend, place) => (
              <View key={friend.id} style={[styles.friend, place > 0 && styles.ruled, { borderColor: filet }]}>
                <AvatarWithPresence
                  blurhash={friend.avatarBlurhash}
                  fond={carte}
                  identifiant={friend.id}
                  isOnline
                  photoUrl={friend.avatar}
                  pseudo={friend.username}
                  taille={40}
                />
                <TexteV2 numberOfLines={1} style={styles.name} typo="titreCarte">
                  {friend.username}
                  <TexteV2 couleur={texteTertiaire} typo="meta">{` · ${t('refonte.conversation.enLigne')}`}</TexteV2>
                </TexteV2>
                <BoutonV2
                  accessibilityLabel={t('refonte.etatsSocial.ecrireA11y', { nom: friend.username })}
                  libelle={t('refonte.etatsSocial.ecrire')}
                  onPress={() => onEcrire(friend)}
                  taille="petit"
                  testID={`ecrire-${friend.id}`}
                  variante="neutre"
                />
              </View>
            ))}
          </View>
        </View>
      ) : null}
      {onVoirAmis ? (
        <View style={styles.inset}>
          <BoutonV2
            libelle={t('refonte.etatsSocial.voirMesAmis')}
            onPress={onVoirAmis}
            pleineLargeur
            taille="grand"
            variante="neutre"
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: ESPACES_V2.xl },
  inset: { paddingHorizontal: MESURES_V2.marge, gap: ESPACES_V2.m },
  card: { borderRadius: RAYONS_V2.groupe, paddingHorizontal: ESPACES_V2.l },
  friend: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, paddingVertical: ESPACES_V2.ml },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
  name: { flex: 1 },
});
