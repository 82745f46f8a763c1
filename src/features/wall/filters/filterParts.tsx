import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { contour, filet } from '#/design/tokens/surfaceStyles';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

export const HAUTEUR_PUCE_CATEGORIE = HAUTEURS_V2.puce;
export const HAUTEUR_CASE_ECHEANCE = HAUTEURS_V2.puceGrande;

interface EnteteFiltresProps {
  titre: string;
  onFermer: () => void;
  onToutEffacer?: (() => void) | undefined;
}

export function EnteteFiltres({ titre, onFermer, onToutEffacer }: EnteteFiltresProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.entete}>
      <BoutonEntete icone="close" libelle={t('common.close')} onPress={onFermer} testID="filtres-mur-fermer-x" />
      <TexteV2 accessibilityRole="header" numberOfLines={1} style={styles.place} typo="titreSection">
        {titre}
      </TexteV2>
      {onToutEffacer ? (
        <BoutonV2
          libelle={t('wall.filterReset')}
          onPress={() => onToutEffacer()}
          taille="petit"
          testID="filtres-mur-tout-effacer"
          variante="neutre"
        />
      ) : null}
    </View>
  );
}

export function PiedFiltres({ onFermer }: { onFermer: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.pied}>
      <BoutonV2
        libelle={t('common.close')}
        onPress={() => onFermer()}
        pleineLargeur
        taille="feuille"
        testID="filtres-mur-fermer"
        variante="neutre"
      />
    </View>
  );
}

export function LibelleFiltre({ children, haut = MESURES_V2.sectionsDenses }: { children: string; haut?: number }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2
      accessibilityRole="header"
      couleur={texteTertiaire}
      style={[styles.libelle, { marginTop: haut }]}
      typo="libelle"
    >
      {children}
    </TexteV2>
  );
}

interface PuceMurProps {
  libelle: string;
  choisie: boolean;
  onPress: () => void;
  hauteur: number;
  etiree?: boolean;
  testID?: string;
}

export const PuceMur = ({ hauteur, ...puce }: PuceMurProps) => (
  <PuceV2 {...puce} taille={hauteur > HAUTEURS_V2.puce ? 'grande' : 'normale'} />
);

interface RangeeChoixProps {
  libelle: string;
  choisi: boolean;
  onPress: () => void;
  premiere?: boolean;
}

const { taille, pleine, vide } = COMPOSANTS_V2.radio;

export function RangeeChoix({ libelle, choisi, onPress, premiere = false }: RangeeChoixProps) {
  const p = useRefonteV2();
  const marque = choisi ? [contour(p.texte, pleine), { backgroundColor: p.carte }] : contour(p.piste, vide);
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityRole="radio"
      accessibilityState={{ selected: choisi, checked: choisi }}
      containerStyle={!premiere && filet(p.filet, 'haut')}
      onPress={() => onPress()}
      scale="subtle"
      style={styles.choix}
    >
      <TexteV2 numberOfLines={2} style={styles.place} typo="corpsFort">
        {libelle}
      </TexteV2>
      <View style={[styles.marque, marque]} />
    </Touchable>
  );
}

const { ecart, rembourrageH, rembourrageV } = COMPOSANTS_V2.rangee;

const styles = StyleSheet.create({
  entete: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.xs, marginLeft: -ESPACES_V2.ml },
  place: { flex: 1 },
  pied: { marginTop: MESURES_V2.sectionsDenses },
  libelle: { marginBottom: ESPACES_V2.m, marginHorizontal: ESPACES_V2.xs },
  choix: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ecart,
    minHeight: HAUTEURS_V2.rangee,
    paddingHorizontal: rembourrageH,
    paddingVertical: rembourrageV,
  },
  marque: { width: taille, height: taille, borderRadius: taille / 2 },
});
