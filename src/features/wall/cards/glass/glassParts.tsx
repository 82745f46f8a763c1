import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { montantServi } from '#/core/format/montantServi';
import { withAlpha } from '#/design/images/withAlpha';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { VERRE } from '#/design/tokens/surfaceColors';
import { contour } from '#/design/tokens/surfaceStyles';
import { Icon } from '#/ui/icon/Icon';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';

export const HAUTEUR_BOUTON = 36;
const DEBORD = 4;

interface BoutonProps {
  libelle: string;
  icone?: string;
  onPress: () => void;
  accessibilityLabel?: string;
  testID: string;
}

function Pilule({
  libelle,
  icone,
  accessibilityLabel = libelle,
  blanche,
  ...bouton
}: BoutonProps & { blanche: boolean }) {
  const encre = blanche ? VERRE.surPastilleForte : VERRE.texte;
  return (
    <Touchable
      {...bouton}
      accessibilityLabel={accessibilityLabel}
      hitSlop={DEBORD}
      style={[styles.bouton, styles.pilule, blanche ? styles.blanc : styles.verre]}
    >
      {icone ? <Icon color={encre} name={icone} size={16} /> : null}
      <TexteR couleur={encre} numberOfLines={1} typo="boutonPetit">
        {libelle}
      </TexteR>
    </Touchable>
  );
}

export const BoutonBlanc = (props: BoutonProps) => <Pilule {...props} blanche />;
export const BoutonVerre = (props: BoutonProps) => <Pilule {...props} blanche={false} />;

export const BoutonRond = ({ icone, libelle, ...bouton }: BoutonProps & { icone: string }) => (
  <Touchable {...bouton} accessibilityLabel={libelle} hitSlop={DEBORD} style={[styles.bouton, styles.verre]}>
    <Icon color={VERRE.texte} name={icone} size={18} />
  </Touchable>
);

export function Colonne({
  libelle,
  centimes,
  premiere = false,
}: {
  libelle: string;
  centimes: number;
  premiere?: boolean;
}) {
  const { t } = useTranslation();
  return (
    <View
      accessibilityLabel={t('refonte.pari.optionA11y', { libelle, valeur: montantServi(centimes) })}
      accessible
      style={[styles.colonne, !premiere && styles.suivante]}
    >
      <TexteR couleur={VERRE.texteSecondaire} numberOfLines={1} typo="petit">
        {libelle}
      </TexteR>
      <TexteR couleur={VERRE.texte} typo="corpsGras">
        {montantServi(centimes, { unite: false })}
        <TexteR couleur={VERRE.texteSecondaire} typo="petit">{` ${t('refonte.montant.unite')}`}</TexteR>
      </TexteR>
    </View>
  );
}

export const Losange = ({ libelle, pointille = false }: { libelle: string; pointille?: boolean }) => (
  <View aria-hidden style={styles.losange}>
    <View style={[styles.carre, pointille && styles.pointille]} />
    <TexteR couleur={VERRE.texte} typo="compteur">
      {libelle}
    </TexteR>
  </View>
);

const styles = StyleSheet.create({
  bouton: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: HAUTEUR_BOUTON,
    minWidth: HAUTEUR_BOUTON,
    borderRadius: RAYONS_V2.rond,
  },
  pilule: { gap: ESPACES_V2.s, paddingHorizontal: ESPACES_V2.l },
  blanc: { backgroundColor: VERRE.pastilleForte },
  verre: { backgroundColor: VERRE.panneau, ...contour(VERRE.contourPanneau) },
  colonne: { flex: 1, paddingHorizontal: ESPACES_V2.ml },
  suivante: { borderLeftWidth: 1, borderLeftColor: VERRE.contourPanneau },
  losange: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center' },
  carre: {
    position: 'absolute',
    width: 18,
    height: 18,
    transform: [{ rotate: '45deg' }],
    ...contour(withAlpha(VERRE.texte, 0.6)),
  },
  pointille: { borderStyle: 'dashed', borderColor: withAlpha(VERRE.texte, 0.45) },
});
