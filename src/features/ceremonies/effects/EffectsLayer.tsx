import { StyleSheet, View } from 'react-native';
import { useStore } from '#/core/createStore';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import type { RunningEffects } from '#/features/ceremonies/queue/effects';
import { CoinRain } from './CoinRain';
import { FloatingXP } from './FloatingXP';

export function EffectsLayer({ effects }: { effects: RunningEffects }) {
  const { chips, rain } = useStore(effects.state);
  const isCalm = useMouvementReduit();
  return (
    <View style={styles.layer}>
      {rain ? <CoinRain amount={isCalm ? 0 : rain.amount} onComplete={effects.endRain} /> : null}
      {chips.map(({ id, amount, position }) => (
        <FloatingXP amount={amount} key={id} onComplete={() => effects.dropChip(id)} position={position} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 99999, pointerEvents: 'none' } });
