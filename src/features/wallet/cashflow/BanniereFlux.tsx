import { StyleSheet, View } from 'react-native';
import { useV2Palette } from '#/design/theme/useTheme';
import { fontFamily } from '#/design/tokens/fonts';
import { fs } from '#/design/tokens/typeScale';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';
import { panel } from './kit/panel';
import { Prose } from './kit/RoleText';

interface BanniereFluxProps {
  ton: 'promo' | 'alerte';
  icone: string;
  titre: string;
  corps: string;
  lien?: { label: string; onPress: () => void };
  testID?: string;
}

export function BanniereFlux({ ton, icone, titre, corps, lien, testID }: BanniereFluxProps) {
  const { accent, semantic, text } = useV2Palette();
  const [ground, icon, title] =
    ton === 'promo' ? [accent.tint, accent.text, accent.text] : [semantic.lossTint, semantic.loss, text.primary];
  return (
    <View style={[panel.card, styles.band, { backgroundColor: ground }]} testID={testID}>
      <Icon color={icon} name={icone} size={19} />
      <View style={panel.fill}>
        <Prose color={title} style={styles.title} typo="compactTitle">
          {titre}
        </Prose>
        <Prose ink="secondary" style={styles.body} typo="photoBody">
          {corps}
        </Prose>
        {lien ? (
          <Touchable
            accessibilityRole="link"
            containerStyle={styles.link}
            hitSlop={6}
            noScale
            onPress={() => lien.onPress()}
          >
            <Prose color={accent.text} typo="secondaryStrong">
              {lien.label}
            </Prose>
          </Touchable>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { flexDirection: 'row', gap: 10, padding: 14 },
  title: { fontFamily: fontFamily.bold },
  body: { marginTop: 3, lineHeight: fs(11) * 1.45 },
  link: { alignSelf: 'flex-start', marginTop: 7 },
});
