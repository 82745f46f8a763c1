import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { bodyItalicFont } from '#/design/tokens/fonts';
import { fs } from '#/design/tokens/typeScale';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { Text } from '#/ui/text/Text';
import type { Traduction } from './useTraductionPost';

const SEPARATEUR = ' · ';
const ZONE = { top: 8, bottom: 8, left: 2, right: 6 };

interface Props {
  traduction: Traduction;
  style?: StyleProp<ViewStyle>;
  styleTexte?: StyleProp<TextStyle>;
}

/** The link at the end of a line of small text. */
export function BoutonTraduire({ traduction, style, styleTexte }: Props) {
  const { t } = useTranslation();
  const { texteTertiaire, sombre } = useRefonte();
  if (traduction.traduit !== null) return null;
  const libelle = t(traduction.enCours ? 'feed.translating' : 'feed.translate');
  return (
    <View style={[styles.rangee, style]}>
      <Text aria-hidden color={texteTertiaire} style={styleTexte} variant="caption">
        {SEPARATEUR}
      </Text>
      <Appui hitSlop={ZONE} libelle={libelle} onPress={traduction.traduire} testID="bouton-traduire">
        <Text
          color={texteTertiaire}
          numberOfLines={1}
          style={{ fontFamily: bodyItalicFont(sombre), fontSize: fs(11.5) }}
          variant="caption"
        >
          {libelle}
        </Text>
      </Appui>
    </View>
  );
}

const styles = StyleSheet.create({ rangee: { flexDirection: 'row', alignItems: 'center' } });
