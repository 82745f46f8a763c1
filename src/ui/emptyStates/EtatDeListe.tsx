/*
 * Tells why a list has no rows, with an emoji or an icon on a disc, a title, a phrase and at most
 * one button. `illustrationDe` chooses between emoji and disc from the icon, the tone and the
 * caller's wish. The button is a component of its own, which turns the name of an accent into
 * colours of the current theme.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '#/design/palette/palette';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useTheme } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { bodyFont, fontFamily, fs } from '#/design/tokens/typography';
import { Icon } from '#/ui/icon/Icon';
import { Text } from '#/ui/text/Text';
import { TouchableOpacity } from '#/ui/touch/TouchableOpacity';
import { EmojiAnime } from './EmojiAnime';
import { type DemandeDEmoji, illustrationDe, type TonDEtat } from './emojisDAttente';

/**
 * Functions of the palette instead of fixed colours: one is called on each render of a button, so
 * the button follows the theme. The keys are also the accents a caller may name, so an entry added
 * here is at once allowed in `action`.
 */
const ACCENTS = {
  mint: ({ role }: Palette) => ({ fond: role.accentFill, encre: role.onAccentFill }),
  neutre: ({ surfaces, text }: Palette) => ({ fond: surfaces.inset, encre: text.main }),
};

interface EtatDeListeProps {
  /**
   * Chooses the emoji too when `emoji` is left out: in the tone `vide`, `calendar` brings `dodo`,
   * and a name that no table knows brings `somnolent`.
   */
  icone: string;
  titre: string;
  phrase?: string | undefined;
  /**
   * `panne` rules out an emoji and gives the icon the error colour. With `wifi-off` in the tone
   * `vide` and no `emoji` asked for, the icon is drawn as well, but in the disabled colour.
   */
  ton?: TonDEtat | undefined;
  /**
   * One object, so that a button can't be asked for without its label, its handler or its accent.
   */
  action?: { libelle: string; onPress: () => void; accent: keyof typeof ACCENTS } | undefined;
  /** `null` for none; left out, the icon chooses it. */
  emoji?: DemandeDEmoji;
  testID?: string | undefined;
}

/**
 * `NonNullable`, because it is mounted only when there is an action.
 */
function Action({ libelle, onPress, accent }: NonNullable<EtatDeListeProps['action']>) {
  const { fond, encre } = ACCENTS[accent](useTheme().colors);
  return (
    <TouchableOpacity
      accessibilityLabel={libelle}
      accessibilityRole="button"
      onPress={() => onPress()}
      style={[styles.action, { backgroundColor: fond }]}
    >
      <Text color={encre} style={styles.libelle}>
        {libelle}
      </Text>
    </TouchableOpacity>
  );
}

/** Inside a list that is empty or couldn't be loaded. */
export function EtatDeListe({ icone, titre, phrase, ton = 'vide', action, emoji, testID }: EtatDeListeProps) {
  const { colors, isDark } = useTheme();
  const anime = illustrationDe(icone, ton, emoji);
  return (
    <View style={styles.bloc} testID={testID}>
      {anime ? (
        <EmojiAnime emoji={anime} testID="etat-de-liste-emoji" />
      ) : (
        <View style={[styles.disque, { backgroundColor: colors.surfaces.inset }]}>
          <Icon color={ton === 'panne' ? colors.status.error : colors.text.disabled} name={icone} size={26} />
        </View>
      )}
      <Text align="center" color={colors.text.main} style={styles.titre}>
        {titre}
      </Text>
      <Text align="center" color={colors.text.tertiary} style={[styles.phrase, { fontFamily: bodyFont(isDark) }]}>
        {phrase}
      </Text>
      {action ? <Action {...action} /> : null}
    </View>
  );
}

export default EtatDeListe;

/**
 * Must stand above `styles`, which reads it while the module loads.
 */
const DISQUE = 52;

const styles = StyleSheet.create({
  bloc: { alignItems: 'center', paddingVertical: spacing['2xl'], paddingHorizontal: 42 },
  disque: {
    width: DISQUE,
    height: DISQUE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  titre: { marginTop: 16, fontFamily: fontFamily.bold, fontSize: fs(17), letterSpacing: -0.42 },
  phrase: { marginTop: 8, fontSize: fs(13.5), lineHeight: 21 },
  action: {
    marginTop: 18,
    height: 44,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radiusV2.inner,
    borderCurve: 'continuous',
  },
  libelle: { fontFamily: fontFamily.semiBold, fontSize: fs(13.5) },
});
