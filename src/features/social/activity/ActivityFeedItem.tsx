import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatIlYa } from '#/core/format/ages';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { actionDActivite, type FriendActivity, objetDActivite } from './friendActivity';

const AVATAR = 36;

interface Props {
  activity: FriendActivity;
  maintenant: number;
  onBetAgainst?: () => void;
  onOpenEvent?: () => void;
  onUserPress: (userId: string) => void;
}

/** Who did what, and under it what it was about. */
export function ActivityFeedItem({ activity, maintenant, onBetAgainst, onOpenEvent, onUserPress }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { id, type, user, amount, timestamp } = activity;
  const object = objetDActivite(activity);
  const link = object && type.startsWith('challenge') ? ` ${t('social.activityOnEvent')}` : '';
  const title = (
    <TexteV2 numberOfLines={3} typo="titreCarte">
      {object}
    </TexteV2>
  );
  return (
    <View style={styles.row} testID={`activite-${id}`}>
      <Touchable
        accessibilityHint={t('social.activityVoirProfil', { pseudo: user.username })}
        flat
        noScale
        onPress={() => onUserPress(user.id)}
        style={styles.line}
      >
        <View aria-hidden>
          <AvatarR identifiant={user.id} photoUrl={user.avatar} pseudo={user.username} taille={AVATAR} />
        </View>
        <View style={styles.sentence}>
          <TexteV2 couleur={p.texteSecondaire} style={styles.deed} typo="corpsSerre">
            <TexteV2 typo="corpsSerreGras">{user.username}</TexteV2> {actionDActivite(activity, t) + link}
          </TexteV2>
          <TexteV2 couleur={p.texteTertiaire} typo="meta">
            {formatIlYa(timestamp, maintenant)}
          </TexteV2>
        </View>
      </Touchable>
      {object ? (
        <View style={[styles.indented, styles.card, { backgroundColor: p.carte }]}>
          {onOpenEvent ? (
            <Touchable flat hitSlop={ESPACES_V2.ml} noScale onPress={() => onOpenEvent()} testID="activite-evenement">
              {title}
            </Touchable>
          ) : (
            title
          )}
          {onBetAgainst ? (
            <View style={styles.foot}>
              <TexteV2 couleur={p.texteSecondaire} typo="meta">
                {typeof amount === 'number' ? formatZuv(amount) : ''}
              </TexteV2>
              <BoutonV2
                accessibilityLabel={`${t('social.activityBetAgainst')} ${user.username}, ${object}`}
                libelle={t('social.activityBetAgainst')}
                onPress={onBetAgainst}
                taille="petit"
              />
            </View>
          ) : null}
        </View>
      ) : null}
    </View>
  );
}

export const SqueletteActivite = () => (
  <EnChargement testID="activite-squelette">
    {[1, 2, 3].map((place) => (
      <View key={place} style={styles.row}>
        <View style={styles.line}>
          <SqueletteV2 hauteur={AVATAR} largeur={AVATAR} />
          <SqueletteV2 hauteur={14} largeur="50%" />
        </View>
        <View style={styles.indented}>
          <SqueletteV2 hauteur={64} />
        </View>
      </View>
    ))}
  </EnChargement>
);

const styles = StyleSheet.create({
  row: { paddingHorizontal: MESURES_V2.marge, paddingBottom: ESPACES_V2.ml },
  line: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, minHeight: MESURES_V2.cible },
  sentence: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.m,
    paddingVertical: ESPACES_V2.xs,
  },
  deed: { flexShrink: 1 },
  indented: { marginLeft: AVATAR + ESPACES_V2.ml },
  card: { gap: ESPACES_V2.ml, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.carteListe },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: ESPACES_V2.m,
  },
});
