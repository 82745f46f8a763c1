import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDoor } from '#/core/navigation/doors';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, OPACITE } from '#/design/tokens/layout';
import type { Event } from '#/features/events/event';
import { EnTeteDeListe } from './EnTeteDeListe';
import { EnTeteEvenements } from './EnTeteEvenements';
import { memesParametres } from './eventsListQuery';
import { FeuilleTri } from './FeuilleTri';
import { ListeDEvenements } from './ListeDEvenements';
import { ListeIndisponible } from './ListeIndisponible';
import { ListeVide } from './ListeVide';
import { PucesCategories } from './PucesCategories';
import { libelleDeCategorie } from './routeParams';
import { SqueletteEvenements } from './SqueletteEvenements';
import { type DepartDeListe, useChoixDEvenements } from './useChoixDEvenements';
import { useDefilement } from './useDefilement';
import { useEvenements } from './useEvenements';
import { useEvenementsTempsReel } from './useEvenementsTempsReel';
import { usePariDeLaCarte } from './usePariDeLaCarte';
import { useTendancesPosees } from './useTendancesPosees';

interface PageEvenementsProps extends DepartDeListe {
  onRetour: () => void;
}

/** All open events: by subject, in four orders, or by a word. */
export function PageEvenements({ onRetour, ...depart }: PageEvenementsProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const enLigne = useIsOnline();
  const actif = useAuPremierPlan();
  const maintenant = useMaintenantMinute(actif);
  const { onDefiler, styleFilet } = useDefilement();
  const ouvrirLEvenement = useDoor('EventDetail');
  const { parier, feuille } = usePariDeLaCarte();
  const { params, ...choix } = useChoixDEvenements(depart);
  const evenements = useEvenements(params, actif, maintenant);
  useEvenementsTempsReel(actif);

  const [actualise, setActualise] = useState(false);
  const [trie, setTrie] = useState(false);
  // Until the new list is there, the one on screen keeps its own look.
  const [montres, setMontres] = useState(params);
  if (!evenements.transition && !memesParametres(montres, params)) setMontres(params);
  const { attente, tendances } = useTendancesPosees(evenements, actualise);

  const ouvrir = ({ id }: Event) => ouvrirLEvenement({ eventId: id });
  const actualiser = () => {
    setActualise(true);
    void evenements.rafraichir().then(() => setActualise(false));
  };
  // Without a connection, what was chosen last isn't coming.
  const indisponible = !attente && (!evenements.aDesDonnees || (evenements.transition && !enLigne));
  const commun = { evenements, tendances, maintenant, onOuvrir: ouvrir, onParier: parier };

  return (
    <View style={[styles.page, { backgroundColor: p.page, paddingTop: top }]} testID="events-screen">
      <EnTeteEvenements
        enRecherche={choix.enRecherche}
        nomCategorie={params.categorie === 'tout' ? null : libelleDeCategorie(params.categorie, t)}
        onFermerRecherche={choix.fermerRecherche}
        onOuvrirRecherche={choix.ouvrirRecherche}
        onRetour={onRetour}
        onTexte={choix.setTexte}
        texte={choix.texte}
      />
      <View style={styles.puces}>
        <PucesCategories actif={actif} categorie={params.categorie} onChoisir={choix.setCategorie} />
      </View>
      <Animated.View style={[styles.filet, { backgroundColor: p.filet }, styleFilet]} />
      {attente ? <SqueletteEvenements /> : null}
      {indisponible ? <ListeIndisponible enLigne={enLigne} onReessayer={actualiser} /> : null}
      {attente || indisponible ? null : (
        <Animated.View style={[styles.page, evenements.transition ? EN_TRANSITION : POSEE]}>
          <ListeDEvenements
            {...commun}
            actualise={actualise}
            enBas={bottom + ESPACES_V2.l}
            entete={
              <EnTeteDeListe
                {...commun}
                categorie={montres.categorie}
                enLigne={enLigne}
                onActualiser={actualiser}
                onTrier={() => setTrie(true)}
                tri={params.tri}
              />
            }
            onActualiser={actualiser}
            onDefiler={onDefiler}
            params={montres}
            vide={
              evenements.une ? null : (
                <ListeVide evenements={evenements} onTout={() => choix.setCategorie('tout')} params={montres} />
              )
            }
          />
        </Animated.View>
      )}
      <FeuilleTri
        onChoisir={(tri) => {
          choix.setTri(tri);
          setTrie(false);
        }}
        onClose={() => setTrie(false)}
        tri={params.tri}
        visible={trie}
      />
      {feuille}
    </View>
  );
}

const FONDU = { transitionProperty: 'opacity', transitionDuration: 150 } as const;
const POSEE = { ...FONDU, opacity: 1 };
/** An answer that comes at once dims nothing. */
const EN_TRANSITION = { ...FONDU, opacity: OPACITE.eteinte, transitionDelay: 200 };

const styles = StyleSheet.create({
  page: { flex: 1 },
  puces: { paddingTop: ESPACES_V2.xs, paddingBottom: ESPACES_V2.xs },
  filet: { height: 1 },
});
