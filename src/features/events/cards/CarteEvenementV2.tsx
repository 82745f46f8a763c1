import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { IssueAffichee } from '#/features/events/model/outcomesShown';
import type { ActionDeCarte } from '#/ui/bars/BandeauV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { BullesV2 } from './BullesV2';
import { PartEnTeteV2 } from './PartEnTeteV2';
import { PiedDeCarte } from './PiedDeCarte';
import { TitreDeCarte } from './TitreDeCarte';
import { VignetteV2 } from './VignetteV2';

interface CarteEvenementProps {
  titre: string;
  /** A text, or a view. */
  meta?: ReactNode;
  vignetteUrl?: string | null;
  categorie?: string | null;
  /** In display order; perhaps a part of all outcomes. */
  issues: readonly IssueAffichee[];
  /** How many outcomes the event has. */
  total?: number;
  /** A card of its own, or a row of a list that has them all on one surface. */
  disposition?: 'carte' | 'rangee';
  onOuvrir: () => void;
  onParier: (code: string) => void;
  sociale?: ReactNode;
  voirLes?: ActionDeCarte | null;
  /** The card for the ear. */
  lecture?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** An event with its outcomes at hand. */
export const CarteEvenementV2 = memo(function CarteEvenementV2({
  disposition = 'carte',
  ...carte
}: CarteEvenementProps) {
  return disposition === 'carte' ? <Carte {...carte} /> : <Rangee {...carte} />;
});

type Props = Omit<CarteEvenementProps, 'disposition'>;

function Carte({ titre, meta, vignetteUrl, categorie, onOuvrir, lecture = titre, style, testID, ...suite }: Props) {
  const { carte } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const { issues, total } = suite;
  const vignette = <VignetteV2 categorie={categorie} uri={vignetteUrl} />;
  const part = <PartEnTeteV2 issues={issues} total={total} />;
  return (
    <View style={[styles.carte, { backgroundColor: carte }, style]} testID={testID}>
      <Touchable
        accessibilityLabel={lecture}
        flat
        noScale
        onPress={() => onOuvrir()}
        style={[styles.entete, styles.enteteDeCarte, tresGrand && styles.enPile]}
      >
        {tresGrand ? (
          <View style={styles.auxBouts}>
            {vignette}
            {part}
          </View>
        ) : (
          vignette
        )}
        <TitreDeCarte meta={meta} titre={titre} />
        {tresGrand ? null : part}
      </Touchable>
      <Suite {...suite} onOuvrir={onOuvrir} />
    </View>
  );
}

function Rangee({ titre, meta, vignetteUrl, categorie, onOuvrir, lecture = titre, style, testID, ...suite }: Props) {
  const tresGrand = useTexteTresGrand();
  const { issues, total } = suite;
  return (
    <View style={[styles.rangee, style]} testID={testID}>
      {/* The title beside it opens the same: the screen reader and the Tab key stop there alone. */}
      <View aria-hidden>
        <Touchable accessibilityLabel={titre} flat horsTabulation noScale onPress={() => onOuvrir()}>
          <VignetteV2 categorie={categorie} hauteur={42} largeur={56} uri={vignetteUrl} />
        </Touchable>
      </View>
      <View style={styles.colonne}>
        <Touchable
          accessibilityLabel={lecture}
          flat
          noScale
          onPress={() => onOuvrir()}
          style={[styles.entete, styles.enteteDeRangee, tresGrand && styles.enPile]}
        >
          <TitreDeCarte meta={meta} titre={titre} />
          <PartEnTeteV2 issues={issues} total={total} />
        </Touchable>
        <Suite {...suite} onOuvrir={onOuvrir} />
      </View>
    </View>
  );
}

const Suite = ({
  issues,
  total,
  onParier,
  onOuvrir,
  sociale,
  voirLes,
}: Pick<Props, 'issues' | 'total' | 'onParier' | 'onOuvrir' | 'sociale' | 'voirLes'>) => (
  <>
    <BullesV2 issues={issues} onParier={onParier} onPlus={onOuvrir} total={total} />
    <PiedDeCarte sociale={sociale} voirLes={voirLes} />
  </>
);

const styles = StyleSheet.create({
  carte: {
    paddingHorizontal: ESPACES_V2.l,
    paddingBottom: ESPACES_V2.l,
    borderRadius: RAYONS_V2.carteListe,
    borderCurve: 'continuous',
  },
  entete: { flexDirection: 'row', alignItems: 'flex-start', gap: ESPACES_V2.ml },
  // The whole upper part of the card takes the touch.
  enteteDeCarte: { marginHorizontal: -ESPACES_V2.l, padding: ESPACES_V2.l, paddingBottom: ESPACES_V2.ml },
  enteteDeRangee: { paddingBottom: ESPACES_V2.ml },
  enPile: { flexDirection: 'column' },
  auxBouts: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
  rangee: { flexDirection: 'row', alignItems: 'flex-start', gap: ESPACES_V2.ml, paddingVertical: ESPACES_V2.ml },
  colonne: { flex: 1 },
});
