import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { PuceXp } from '#/features/ceremonies/kit/PuceXp';
import { topCard } from '#/features/ceremonies/kit/topCard';
import { objetDuSucces } from '#/features/shop/art/illustratedObjects';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { useAchievementCard } from './useAchievementCard';

interface Props {
  name: string;
  /** As the server names it. */
  icon?: string;
  xpReward: number;
  /** Once the card has left. */
  onDismiss: () => void;
  onPress?: () => void;
}

function Card({ name, icon, xpReward, onDismiss, onPress }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { pan, close, wasDragged, cardStyle, barStyle } = useAchievementCard(onDismiss);
  const unlocked = t('ceremony.achievement.unlocked');
  const reward = xpReward > 0 ? t('profile.succes.rewardXp', { xp: xpReward }) : '';
  const press = () => {
    if (wasDragged()) return;
    onPress?.();
    close();
  };
  return (
    <GestureDetector gesture={pan}>
      <Animated.View accessibilityLiveRegion="polite" accessibilityRole="alert" style={cardStyle}>
        <Touchable
          accessibilityHint={t('common.close')}
          accessibilityLabel={[unlocked, name, reward].filter(Boolean).join('. ')}
          activeOpacity={1}
          flat
          noScale
          onPress={press}
          style={topCard(p)}
          testID="bandeau-succes"
        >
          <ObjetIllustre objet={objetDuSucces(icon)} taille={44} />
          <View style={styles.texts}>
            <TexteV2 couleur={p.texteTertiaire} numberOfLines={1} typo="meta">
              {unlocked}
            </TexteV2>
            <TexteV2 numberOfLines={1} typo="titreCarte">
              {name}
            </TexteV2>
          </View>
          {reward ? (
            <View>
              <PuceXp libelle={reward} />
            </View>
          ) : null}
          <View style={[styles.track, { backgroundColor: p.filet }]}>
            <Animated.View style={[styles.bar, { backgroundColor: p.or }, barStyle]} testID="bandeau-succes-filet" />
          </View>
        </Touchable>
      </Animated.View>
    </GestureDetector>
  );
}

/** Each achievement needs a card of its own: another name starts neither its entrance nor its time again. */
export const AchievementToast = ({ visible, ...card }: Props & { visible: boolean }) =>
  visible ? <Card {...card} /> : null;

const styles = StyleSheet.create({
  texts: { flex: 1 },
  track: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 2 },
  bar: { flex: 1, transformOrigin: 'left' },
});
