import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { formatZuv } from '#/core/format/amounts';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { styleTexteV2 } from '#/design/tokens/textRoles';
import { PLAFOND_ECHELLE } from '#/ui/text/textScale';
import { grandsCrans } from './graduation';

const { petitTrait, grandTrait, hauteurGrandTrait, hauteurPetitTrait } = COMPOSANTS_V2.reglette;

/** All ticks as one path: the long ones, the last among them, and the short ones centred on them. */
function traits(count: number, isLong: (index: number) => boolean) {
  let path = '';
  for (let i = 0; i < count; i += 1) {
    const long = isLong(i) || i === count - 1;
    const height = long ? hauteurGrandTrait : hauteurPetitTrait;
    path += `M${i * petitTrait + 0.5} ${(hauteurGrandTrait - height) / 2 + 4}v${height}`;
  }
  return path;
}

const largeurDesTraits = (count: number) => (count - 1) * petitTrait + 1;

interface Props {
  crans: readonly number[];
  /** What stands before the first tick and after the last, so that each can come under the cursor. */
  marge: number;
  couleurs: RefonteV2Colors;
}

/** The graduated band. It is drawn anew only when the amounts, the width or the colours change. */
export const Bande = memo(function Bande({ crans, marge, couleurs }: Props) {
  const width = largeurDesTraits(crans.length);
  const isLong = grandsCrans(crans);
  const ink = [styleTexteV2('petit', couleurs.sombre), styles.label, { color: couleurs.texteTertiaire }];
  return (
    <View style={{ width: width + 2 * marge }}>
      <Svg height={hauteurGrandTrait + 8} style={{ marginLeft: marge }} width={width}>
        <Path d={traits(crans.length, isLong)} stroke={couleurs.piste} strokeWidth={1} />
      </Svg>
      {crans.map((amount, index) =>
        isLong(index) ? (
          <Text
            key={amount}
            maxFontSizeMultiplier={PLAFOND_ECHELLE.caption}
            numberOfLines={1}
            style={[ink, { left: marge + index * petitTrait + 0.5 - grandTrait / 2 }]}
          >
            {formatZuv(amount * 100, { unite: false })}
          </Text>
        ) : null,
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    top: hauteurGrandTrait + 10,
    width: grandTrait,
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
});
