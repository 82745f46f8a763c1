import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { type EtatDuPronostic, noteDuPronostic } from './predictionState';

const ICONE = 16;

/** What the member has said, and how right it was. */
export function Apres({ etat }: { etat: Exclude<EtatDuPronostic, { type: 'avant' }> }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { libelle, iconUrl } = etat.issue;
  const debut = t(etat.type === 'fait' ? 'refonte.detail.prono.tuAsDit' : 'refonte.detail.prono.tuAvaisDit');
  const note = noteDuPronostic(etat, t);
  return (
    <View accessibilityLabel={[debut, libelle, note].filter(Boolean).join(' ')} accessible style={styles.rangee}>
      <TexteV2 typo="corps">{debut}</TexteV2>
      <View style={[styles.issue, { backgroundColor: p.encre }]}>
        {iconUrl ? <OptimizedImage decodeWidth={ICONE} size={ICONE} uri={iconUrl} /> : null}
        <TexteV2 couleur={p.surEncre} numberOfLines={1} style={styles.note} typo="metaGras">
          {libelle}
        </TexteV2>
      </View>
      {note ? <TexteV2 style={styles.note} typo="corps">{`· ${note}`}</TexteV2> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: ESPACES_V2.s,
    rowGap: ESPACES_V2.xs,
  },
  issue: {
    minHeight: HAUTEURS_V2.pastille,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.xs,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.rond,
  },
  note: { flexShrink: 1 },
});
