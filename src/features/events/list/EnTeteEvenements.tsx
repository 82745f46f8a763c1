import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { ChampRechercheV2 } from '#/ui/controls/ChampRechercheV2';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface EnTeteEvenementsProps {
  enRecherche: boolean;
  texte: string;
  onTexte: (texte: string) => void;
  onOuvrirRecherche: () => void;
  onFermerRecherche: () => void;
  onRetour: () => void;
  /** The chosen category, in which the search looks. */
  nomCategorie?: string | null;
}

/** Not an entrance of the animation library: browsers hide the view until it starts, and the field would get no focus. */
const ARRIVEES = {
  recherche: {
    from: { opacity: 0, transform: [{ translateX: 25 }] },
    to: { opacity: 1, transform: [{ translateX: 0 }] },
  },
  fondu: { from: { opacity: 0 }, to: { opacity: 1 } },
};

/** How a header arrives, except the one with which the screen opens. */
function useArrivee(enRecherche: boolean) {
  const reduit = useMouvementReduit();
  const [depart] = useState(enRecherche);
  const [change, setChange] = useState(false);
  if (enRecherche !== depart && !change) setChange(true);
  if (!change) return null;
  return {
    animationName: enRecherche && !reduit ? ARRIVEES.recherche : ARRIVEES.fondu,
    animationDuration: reduit ? motion.duration.snappy : motion.duration.swift,
  };
}

/** Title and buttons, or the search that takes their place. */
export function EnTeteEvenements({
  enRecherche,
  texte,
  onTexte,
  onOuvrirRecherche,
  onFermerRecherche,
  onRetour,
  nomCategorie = null,
}: EnTeteEvenementsProps) {
  const arrivee = useArrivee(enRecherche);
  return (
    <Animated.View key={enRecherche ? 'recherche' : 'titre'} style={arrivee}>
      {enRecherche ? (
        <EnTeteRecherche nomCategorie={nomCategorie} onFermer={onFermerRecherche} onTexte={onTexte} texte={texte} />
      ) : (
        <EnTeteTitre onOuvrirRecherche={onOuvrirRecherche} onRetour={onRetour} />
      )}
    </Animated.View>
  );
}

function EnTeteTitre({ onRetour, onOuvrirRecherche }: Pick<EnTeteEvenementsProps, 'onRetour' | 'onOuvrirRecherche'>) {
  const { t } = useTranslation();
  return (
    <View style={[styles.rangee, styles.avecRetour]}>
      <BoutonEntete
        icone="chevron-back"
        libelle={t('refonte.evenements.retour')}
        onPress={onRetour}
        style={styles.rond}
        testID="events-back-button"
      />
      <TexteV2 accessibilityRole="header" numberOfLines={1} style={styles.titre} typo="titreEcran">
        {t('refonte.evenements.titre')}
      </TexteV2>
      <BoutonEntete
        icone="search"
        libelle={t('refonte.evenements.rechercher')}
        onPress={onOuvrirRecherche}
        style={styles.rond}
        testID="events-search-button"
      />
    </View>
  );
}

interface EnTeteRechercheProps {
  texte: string;
  onTexte: (texte: string) => void;
  onFermer: () => void;
  nomCategorie: string | null;
}

function EnTeteRecherche({ texte, onTexte, onFermer, nomCategorie }: EnTeteRechercheProps) {
  const { t } = useTranslation();
  return (
    <View style={[styles.rangee, styles.recherche]}>
      <ChampRechercheV2
        autoFocus
        indice={
          nomCategorie
            ? t('refonte.evenements.rechercherDans', { nom: nomCategorie })
            : t('refonte.evenements.rechercherIndice')
        }
        onTexte={onTexte}
        testID="events-search-input"
        testIDEffacer="events-search-clear"
        valeur={texte}
      />
      <Touchable
        accessibilityLabel={t('refonte.evenements.annulerRecherche')}
        onPress={() => onFermer()}
        style={styles.annuler}
      >
        <TexteV2 typo="corpsFort">{t('refonte.evenements.annuler')}</TexteV2>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', height: MESURES_V2.entete, paddingRight: ESPACES_V2.micro },
  avecRetour: { gap: ESPACES_V2.m, paddingLeft: ESPACES_V2.micro },
  rond: { borderRadius: RAYONS_V2.rond },
  titre: { flex: 1, minWidth: 0 },
  recherche: { gap: ESPACES_V2.xs, paddingLeft: MESURES_V2.marge, paddingRight: ESPACES_V2.m },
  annuler: { minHeight: MESURES_V2.cible, justifyContent: 'center', paddingHorizontal: ESPACES_V2.m },
});
