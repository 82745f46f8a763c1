import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { Hachures } from '#/ui/bars/Hachures';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { EtatDePronostic } from './historyRules';

export function PastilleDEtat({ etat }: { etat: EtatDePronostic }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const libelle = t(`refonte.pronostics.etat.${etat}`);
  if (etat !== 'attente') return <PastilleV2 libelle={libelle} variante={etat === 'juste' ? 'forte' : 'neutre'} />;
  return (
    <View style={[styles.pastille, contour(p.piste)]}>
      <Hachures immobile style={styles.hachures} />
      <TexteV2 couleur={p.texteSecondaire} numberOfLines={1} typo="metaFort">
        {libelle}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  pastille: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.s,
    minHeight: HAUTEURS_V2.pastille,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.pastille,
  },
  hachures: { width: ESPACES_V2.l, height: ESPACES_V2.m },
});
