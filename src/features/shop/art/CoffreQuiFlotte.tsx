import { useAllerRetourNatif, VueAuPiloteNatif } from '#/design/motion/clocks';
import { ObjetIllustre } from './ObjetIllustre';

const PERIOD_MS = 3800;
const RISE = { inputRange: [0, 1], outputRange: [0, -5] };
const LEAN = { inputRange: [0, 1], outputRange: ['-6deg', '-3deg'] };

export function CoffreQuiFlotte({ taille, libelle }: { taille: number; libelle?: string }) {
  const swing = useAllerRetourNatif(PERIOD_MS);
  const transform = [{ translateY: swing?.interpolate(RISE) ?? 0 }, { rotate: swing?.interpolate(LEAN) ?? '-6deg' }];
  return (
    <VueAuPiloteNatif style={{ transform }}>
      <ObjetIllustre libelle={libelle} objet="chest" taille={taille} />
    </VueAuPiloteNatif>
  );
}
