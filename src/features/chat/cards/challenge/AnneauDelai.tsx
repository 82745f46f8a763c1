import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { formatEcheance } from '#/core/format/deadlines';
import { CONVERSATION, VERRE } from '#/design/tokens/surfaceColors';
import { useMaintenantEcheance } from '#/ui/kitR/useMaintenantEcheance';
import { TexteR } from '#/ui/text/TexteR';
import { partRestante } from './challengeFigures';

const COTE = 44;
const CERCLE = { cx: COTE / 2, cy: COTE / 2, r: 19.5, fill: 'none', strokeWidth: 3 };
const TOUR = 2 * Math.PI * CERCLE.r;

/** A ring that empties while a challenge waits for its answer. */
export function AnneauDelai({ debutIso, expiresAt }: { debutIso?: string; expiresAt: string }) {
  const maintenant = useMaintenantEcheance(expiresAt);
  const echeance = formatEcheance(expiresAt, maintenant, 'expire');
  if (!echeance || echeance.passee) return null;
  const part = partRestante(debutIso, expiresAt, maintenant);
  return (
    <View accessibilityLabel={echeance.lecteur} accessibilityRole="image" accessible style={styles.anneau}>
      <Svg height={COTE} style={styles.trace} width={COTE}>
        <Circle {...CERCLE} stroke={CONVERSATION.pisteAnneau} />
        {part ? (
          <Circle
            {...CERCLE}
            stroke={CONVERSATION.arcAnneau}
            strokeDasharray={[part * TOUR, TOUR]}
            strokeLinecap="round"
          />
        ) : null}
      </Svg>
      <TexteR
        couleur={VERRE.texte}
        numberOfLines={1}
        scalable={false}
        style={styles.reste}
        testID="defi-bulle-echeance"
        typo="palierJoueur"
      >
        {echeance.court}
      </TexteR>
    </View>
  );
}

const styles = StyleSheet.create({
  anneau: { width: COTE, height: COTE, alignItems: 'center', justifyContent: 'center' },
  reste: { fontSize: 9.5, letterSpacing: -0.3 },
  trace: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
});
