import type { TFunction } from 'i18next';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { libellePresence } from '#/core/format/timeLabels';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { AvatarWithPresence } from '#/features/members/AvatarPersonne';
import { useUserTier } from '#/features/predictions/tierQueries';
import { nomDePalier } from '#/features/predictions/tierReading';
import { PointsBilanV2 as PointsDuBilan } from '#/features/social/friends/BandeauBilanDefis';
import type { Friend } from '#/features/social/friends/friend';
import { type FriendBalance, lectureBilan } from '#/features/social/friends/friendBalance';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { LigneMeta } from '#/ui/text/LigneMeta';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { groupFrame, ROW_AVATAR, rowStyles } from './groupFrame';
import type { PlaceInGroup } from './listItems';

export interface FriendActions {
  onPress: (ami: Friend) => void;
  onLongPress: (ami: Friend) => void;
  /** Absent where no challenge can be offered. */
  onDefier?: (ami: Friend) => void;
  onRetirer: (ami: Friend) => void;
}

interface Props extends FriendActions, PlaceInGroup {
  ami: Friend;
  bilan: FriendBalance;
  bilanConnu: boolean;
  maintenant: number;
  /** The section's title says already that the friend is offline. */
  presenceTitree?: boolean;
}

const LONG_PRESS_MS = 250;

function spokenBalance(bilan: FriendBalance, t: TFunction) {
  if (bilan.aAccepter > 0) return t('refonte.amis.aAccepter', { count: bilan.aAccepter });
  return bilan.gagnes + bilan.perdus > 0 ? lectureBilan(t, bilan) : t('refonte.amis.aucunDefi');
}

function Balance({ bilan: { aAccepter, gagnes, perdus, suite } }: { bilan: FriendBalance }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  if (aAccepter > 0) return <PastilleV2 libelle={t('refonte.amis.aAccepter', { count: aAccepter })} variante="forte" />;
  if (gagnes + perdus === 0) {
    return (
      <TexteV2 couleur={texteTertiaire} typo="meta">
        {t('refonteV2.amis.aucunDefi')}
      </TexteV2>
    );
  }
  return (
    <>
      <PointsDuBilan suite={suite} />
      <TexteV2 typo="titreCarte">{`${gagnes} – ${perdus}`}</TexteV2>
    </>
  );
}

export const RangeeAmi = memo(function RangeeAmi(props: Props) {
  const { ami, bilan, bilanConnu, maintenant, presenceTitree, onPress, onLongPress, onDefier, onRetirer } = props;
  const { t, i18n } = useTranslation();
  const colours = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const { id, username, avatar, isOnline, lastSeen } = ami;
  const servedTier = useUserTier(id).data?.currentTier?.name;
  const tier = servedTier && nomDePalier(servedTier);
  const presence = libellePresence(isOnline, lastSeen ?? null, maintenant, t, i18n.language);
  const meta = [presenceTitree && !lastSeen ? null : presence, tier].filter(Boolean).join(' · ');
  const balance = bilanConnu ? (
    <View style={[styles.balance, isStacked && styles.below]}>
      <Balance bilan={bilan} />
    </View>
  ) : null;
  return (
    <View style={groupFrame(props, colours)}>
      <Touchable
        accessibilityActions={[
          ...(onDefier ? [{ name: 'defier', label: t('refonte.conversation.defierA11y', { nom: username }) }] : []),
          { name: 'retirer', label: t('social.removeFriend') },
        ]}
        accessibilityLabel={[username, tier, presence, bilanConnu && spokenBalance(bilan, t)]
          .filter(Boolean)
          .join(', ')}
        delayLongPress={LONG_PRESS_MS}
        flat
        onAccessibilityAction={({ nativeEvent: { actionName } }) => {
          if (actionName === 'defier') onDefier?.(ami);
          if (actionName === 'retirer') onRetirer(ami);
        }}
        onLongPress={() => onLongPress(ami)}
        onPress={() => onPress(ami)}
        scale="subtle"
        style={[rowStyles.line, rowStyles.padded]}
        testID={`ami-${id}`}
      >
        <AvatarWithPresence
          fond={colours.carte}
          identifiant={id}
          isOnline={isOnline}
          photoUrl={avatar}
          pseudo={username}
          taille={ROW_AVATAR}
        />
        <View style={rowStyles.rest}>
          <TexteV2 numberOfLines={isStacked ? 2 : 1} typo="titreCarte">
            {username}
          </TexteV2>
          {meta && isStacked ? <LigneMeta morceaux={[meta]} /> : null}
          {meta && !isStacked ? (
            <TexteV2 couleur={colours.texteTertiaire} numberOfLines={1} typo="meta">
              {meta}
            </TexteV2>
          ) : null}
          {isStacked ? balance : null}
        </View>
        {isStacked ? null : balance}
      </Touchable>
    </View>
  );
});

const styles = StyleSheet.create({
  balance: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  below: { marginTop: ESPACES_V2.xs },
});
