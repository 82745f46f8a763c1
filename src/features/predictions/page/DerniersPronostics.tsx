import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import type { Prediction } from '#/features/predictions/records';
import { Hachures } from '#/ui/bars/Hachures';
import { Icon } from '#/ui/icon/Icon';
import { COMPOSANTS_PRONOSTICS } from './EnTeteSection';
import { type EtatDePronostic, etatDuPronostic } from './historyRules';

const ANNEAU = 1.5;

function DisquePronostic({ etat, testID }: { etat: EtatDePronostic; testID: string }) {
  const p = useRefonteV2();
  const juste = etat === 'juste';
  return (
    <View style={[styles.disque, juste ? { backgroundColor: p.encre } : contour(p.anneauVide, ANNEAU)]} testID={testID}>
      {juste ? <Icon color={p.surEncre} name="checkmark" size={16} weight="bold" /> : null}
      {etat === 'faux' ? <Icon color={p.texteTertiaire} name="close" size={14} /> : null}
      {juste || etat === 'faux' ? null : <Hachures immobile style={StyleSheet.absoluteFill} />}
    </View>
  );
}

/** Oldest first. */
export function DerniersPronostics({ derniers }: { derniers: readonly Prediction[] }) {
  const { t } = useTranslation();
  const liste = derniers.map((pronostic) => t(`refonte.pronostics.etat.${etatDuPronostic(pronostic)}`)).join(', ');
  return (
    <View
      accessibilityLabel={t('refonte.pronostics.derniersLus', { liste })}
      accessibilityRole="image"
      accessible
      style={[styles.frise, derniers.length < COMPOSANTS_PRONOSTICS.derniers ? styles.aGauche : styles.etalee]}
      testID="pronostics-frise"
    >
      {derniers.map((pronostic, place) => (
        <DisquePronostic etat={etatDuPronostic(pronostic)} key={pronostic.id} testID={`pronostics-disque-${place}`} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  frise: { flexDirection: 'row' },
  // Seven discs and their gaps are wider than a small phone.
  aGauche: { flexWrap: 'wrap', gap: ESPACES_V2.l },
  etalee: { justifyContent: 'space-between' },
  disque: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.rond,
    overflow: 'hidden',
  },
});
