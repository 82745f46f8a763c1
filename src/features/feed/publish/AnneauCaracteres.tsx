import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { LONGEST_POST } from './draft';

const RING = { cx: 12, cy: 12, r: 9, strokeWidth: 2.5, fill: 'none' };
const ROUND = 2 * Math.PI * RING.r;

export function AnneauCaracteres({ utilises, restants }: { utilises: number; restants: number }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const arc = Math.min(1, utilises / LONGEST_POST) * ROUND;
  return (
    <View
      accessibilityLabel={t('refonteV2.fil.caracteresRestants', { count: restants })}
      accessibilityRole="image"
      accessible
      style={styles.row}
      testID="composeur-anneau"
    >
      <Svg height={22} viewBox="0 0 24 24" width={22}>
        <Circle {...RING} stroke={p.piste} />
        {utilises > 0 ? (
          <Circle
            {...RING}
            stroke={p.texte}
            strokeDasharray={[arc, ROUND]}
            strokeLinecap="round"
            transform="rotate(-90 12 12)"
          />
        ) : null}
      </Svg>
      <TexteV2 couleur={restants < 0 ? p.erreur : p.texteSecondaire} typo="meta">
        {restants}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s } });
