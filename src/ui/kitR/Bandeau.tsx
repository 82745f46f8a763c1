import { StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import type { RefonteColors } from '#/design/tokens/colorSets';
import { ESPACES, HAUTEURS, RAYONS } from '#/design/tokens/layout';
import { ombreFlottante } from '#/design/tokens/surfaceStyles';
import { Icon } from '#/ui/icon/Icon';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';

interface BandeauProps {
  texte: string;
  icone?: string | undefined;
  action?: { libelle: string; onPress: () => void } | undefined;
  /** In the flow of a page instead of floating over it. */
  enLigne?: boolean | undefined;
}

const FORMES = {
  flottant: (set: RefonteColors) => ({
    couleurs: [{ backgroundColor: set.bandeau }, ombreFlottante(set)],
    encre: set.surBandeau,
    icone: 17,
    bouton: set.boutonBandeau,
    typoDuBouton: 'boutonPetit' as const,
  }),
  enLigne: (set: RefonteColors) => ({
    couleurs: [{ backgroundColor: set.secondaire }],
    encre: set.texte,
    icone: 16,
    bouton: set.tuile,
    typoDuBouton: 'metaGras' as const,
  }),
};

/** Tells the member about a condition of the page; offline, unless another icon says otherwise. */
export function Bandeau({ texte, icone = 'cloud-offline', action, enLigne = false }: BandeauProps) {
  const set = useRefonte();
  const nom = enLigne ? 'enLigne' : 'flottant';
  const forme = FORMES[nom](set);
  return (
    <View
      accessibilityLiveRegion="polite"
      accessibilityRole="alert"
      style={[styles.bandeau, styles[nom], forme.couleurs]}
    >
      <Icon color={forme.encre} name={icone} size={forme.icone} />
      <TexteR couleur={forme.encre} style={styles.texte} typo="metaFort">
        {texte}
      </TexteR>
      {action ? (
        <Touchable
          accessibilityLabel={action.libelle}
          hitSlop={MARGE}
          onPress={() => action.onPress()}
          style={[
            styles.bouton,
            { backgroundColor: forme.bouton, borderRadius: enLigne ? RAYONS.pastille : RAYONS.controle },
          ]}
        >
          <TexteR couleur={forme.encre} numberOfLines={1} typo={forme.typoDuBouton}>
            {action.libelle}
          </TexteR>
        </Touchable>
      ) : null}
    </View>
  );
}

const MARGE = { top: 6, bottom: 6 };

const styles = StyleSheet.create({
  bandeau: { flexDirection: 'row', alignItems: 'center', borderCurve: 'continuous' },
  flottant: {
    gap: ESPACES.ml,
    minHeight: HAUTEURS.cible + ESPACES.m,
    paddingVertical: ESPACES.ml,
    paddingLeft: ESPACES.lx,
    paddingRight: ESPACES.ml,
    borderRadius: RAYONS.carte,
  },
  enLigne: {
    gap: ESPACES.m,
    minHeight: HAUTEURS.cible,
    paddingVertical: ESPACES.s,
    paddingLeft: ESPACES.l,
    paddingRight: ESPACES.s,
    borderRadius: RAYONS.controle,
  },
  texte: { flex: 1, minWidth: 0 },
  bouton: {
    height: HAUTEURS.petitBouton,
    paddingHorizontal: ESPACES.l,
    alignItems: 'center',
    justifyContent: 'center',
    borderCurve: 'continuous',
  },
});
