/*
 * Sets out the headers and page frames side by side: fixed headers, a header tied to a scroll
 * position, large titles, loading and empty states. Two samples scroll for real inside boxes 240
 * high, and the list header gets a fixed scroll value instead. That header also needs the height
 * of the large title drawn below it, which is measured at layout and handed back through a hook.
 */
import { View } from 'react-native';
import Animated, { useSharedValue } from 'react-native-reanimated';
import { ModeRefonte } from '#/design/theme/ModeRefonte';
import { useColors } from '#/design/theme/useTheme';
import { MESURES_V2 } from '#/design/tokens/layout';
import { rien } from '#/features/devtools/catalogue/exemples';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { useScrollHeaderHide } from '#/ui/navBar/useScrollHeaderHide';
import { ContenuEtatCouche } from '#/ui/pages/ContenuEtatCouche';
import { EnTeteListeV2 } from '#/ui/pages/EnTeteListeV2';
import { EnteteV2 } from '#/ui/pages/EnteteV2';
import { FiletPublications } from '#/ui/pages/FiletPublications';
import { GrandTitreV2 } from '#/ui/pages/GrandTitreV2';
import { IconeEtatCouche } from '#/ui/pages/IconeEtatCouche';
import { PageGrandTitre } from '#/ui/pages/PageGrandTitre';
import { SquelettePublicationsV2 } from '#/ui/pages/SquelettePublicationsV2';
import { useHauteurDuGrandTitre } from '#/ui/pages/useHauteurDuGrandTitre';
import { Text } from '#/ui/text/Text';

/**
 * Only the second action carries a count, so the header shows both forms.
 */
const ACTIONS = [
  { icone: 'search', libelle: 'Chercher', onPress: rien },
  { icone: 'options-outline', libelle: 'Filtrer', onPress: rien, compte: 2 },
];
/**
 * Eight lines with 24 of vertical padding take 192 before any text, enough to overflow the
 * 240-high boxes once the text is added. The names are also the keys, so they must differ.
 */
const LIGNES = ['Hier', 'Lundi', 'Dimanche', 'Samedi', 'Vendredi', 'Jeudi', 'Mercredi', 'Mardi'];

const Lignes = () =>
  LIGNES.map((ligne) => (
    <Text key={ligne} style={{ padding: 12 }}>
      {ligne}
    </Text>
  ));

/**
 * The header floats over the list, so the list starts with padding of the header's height or its
 * first line would be covered. The clipped box hides the header once it slides out, and fond is
 * painted behind it so that passing lines don't show through.
 */
function EnteteQuiPart({ fond }: { fond: string }) {
  // headerHeight must stay equal to the list's top padding. The handler goes to the scroll view
  // and the style to the header; Reanimated needs its own Animated components for both.
  const { scrollHandler, headerStyle } = useScrollHeaderHide({ headerHeight: MESURES_V2.entete, drivesNavBar: false });
  return (
    <View style={{ height: 240, overflow: 'hidden', backgroundColor: fond }}>
      <Animated.ScrollView
        contentContainerStyle={{ paddingTop: MESURES_V2.entete }}
        nestedScrollEnabled
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        tabIndex={0}
      >
        <Lignes />
      </Animated.ScrollView>
      <Animated.View style={[{ position: 'absolute', left: 0, right: 0, backgroundColor: fond }, headerStyle]}>
        <EnteteV2 titre="Part avec la liste" />
      </Animated.View>
    </View>
  );
}

/**
 * The first group cancels the gallery's side margin with a negative one, so its headers span the
 * full width as they would on a page.
 */
function Exemples() {
  // Its titles follow the theme, whatever mode the gallery is in.
  const { brand } = useColors();
  // Nothing here writes to it: the list header is shown as if its page had already scrolled by
  // 100.
  const defile = useSharedValue(100);
  // surMesure is the onLayout of the view around the large title, and hauteurTitre goes to the
  // list header above it. The header therefore renders first with the hook's starting value, then
  // again if the measure changes it.
  const { hauteurTitre, surMesure } = useHauteurDuGrandTitre();
  return (
    <>
      <View style={{ marginHorizontal: -MESURES_V2.marge }}>
        <EnteteV2 actions={ACTIONS} titre="Mes paris" />
        <EnteteV2 onRetour={rien} titre="Un titre de détail qui ne tient pas sur sa ligne" titreDetail />
        <EnTeteListeV2 defilement={defile} hauteurTitre={hauteurTitre} onRetour={rien} titre="Activité des amis" />
        <View onLayout={surMesure}>
          <GrandTitreV2 titre="Activité des amis" />
        </View>
      </View>
      <View style={{ height: 240, backgroundColor: brand.canvasMain }}>
        <PageGrandTitre decalageHaut={0} fond={brand.canvasMain} onBack={rien} titre="Portefeuille">
          <Lignes />
        </PageGrandTitre>
      </View>
      <ModeRefonte mode={null}>
        <EnteteQuiPart fond={brand.canvasMain} />
      </ModeRefonte>
      <FiletPublications />
      <SquelettePublicationsV2 />
      <ContenuEtatCouche
        actions={<BoutonV2 libelle="Se reconnecter" taille="grand" variante="encre" />}
        mention="Tes paris continuent sans toi."
        phrase="Ta connexion a expiré. Reconnecte-toi pour retrouver tes paris."
        titre="À tout de suite"
        visuel={<IconeEtatCouche icone="lock-closed-outline" />}
      />
    </>
  );
}

export const pages = {
  titre: 'En-têtes et pages',
  recette: 'Un grand titre cède la place au petit',
  Exemples,
};
