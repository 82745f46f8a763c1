import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import type { RoleV2 } from '#/design/tokens/textRoles';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

type VarianteDePastille = 'neutre' | 'gain' | 'urgence' | 'forte' | 'surImage';

interface PastilleV2Props {
  libelle: string;
  variante?: VarianteDePastille;
  /** Gives way in a full row, and cuts its text. */
  tronquee?: boolean;
  icone?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

interface Look {
  fond: string;
  encre: string;
  typo: RoleV2;
}

const LOOKS: Record<VarianteDePastille, (set: RefonteV2Colors) => Look> = {
  neutre: (set) => ({ fond: set.secondaire, encre: set.texteSecondaire, typo: 'metaFort' }),
  gain: (set) => ({ fond: set.selection, encre: set.vertTexte, typo: 'metaFort' }),
  urgence: (set) => ({ fond: set.urgenceFond, encre: set.urgence, typo: 'metaGras' }),
  forte: (set) => ({ fond: set.encre, encre: set.surEncre, typo: 'metaGras' }),
  surImage: () => ({ fond: SUR_IMAGE_V2.pastille, encre: SUR_IMAGE_V2.texte, typo: 'metaGras' }),
};

export function PastilleV2({ libelle, variante = 'neutre', tronquee = false, icone, style }: PastilleV2Props) {
  const { fond, encre, typo } = LOOKS[variante](useRefonteV2());
  return (
    <View style={[styles.pastille, { backgroundColor: fond }, tronquee && styles.cede, style]}>
      {icone ? <Icon color={encre} name={icone} size={14} /> : null}
      <TexteV2 couleur={encre} numberOfLines={tronquee ? 1 : undefined} style={tronquee && styles.cede} typo={typo}>
        {libelle}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  pastille: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: ESPACES_V2.s,
    minHeight: HAUTEURS_V2.pastille,
    paddingHorizontal: ESPACES_V2.m,
    paddingVertical: ESPACES_V2.micro,
    borderRadius: RAYONS_V2.pastille,
    borderCurve: 'continuous',
  },
  cede: { flexShrink: 1 },
});
