import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { depuisQuand } from '#/core/format/ages';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { CarteUne } from '#/features/events/cards/CarteUne';
import { RAYON_BLOC_V2 } from '#/features/events/cards/CarteUneV2';
import { BandeauV2 } from '#/ui/bars/BandeauV2';
import type { CarteListeProps } from './CarteListe';
import type { ParametresDeListe } from './eventsListQuery';
import { LigneDeCompte } from './LigneDeCompte';
import { sousLigne } from './routeParams';
import type { TriDesEvenements } from './sorts';
import type { Evenements } from './useEvenements';

interface EnTeteDeListeProps extends Pick<CarteListeProps, 'maintenant' | 'onOuvrir' | 'onParier'> {
  evenements: Evenements;
  tendances: Evenements['tendances'];
  categorie: ParametresDeListe['categorie'];
  tri: TriDesEvenements;
  onTrier: () => void;
  onActualiser: () => void;
  enLigne: boolean;
}

/** Scrolls away with the list: how many there are, how old they are, and the one that leads a category. */
export function EnTeteDeListe({
  evenements: { total, une, erreur, aDesDonnees, misAJourA },
  tendances,
  categorie,
  tri,
  onTrier,
  onActualiser,
  enLigne,
  ...carte
}: EnTeteDeListeProps) {
  const { t } = useTranslation();
  return (
    <View>
      {total ? <LigneDeCompte compte={sousLigne(total, categorie, t)} onTrier={onTrier} tri={tri} /> : null}
      {erreur && aDesDonnees && enLigne && misAJourA ? (
        <View style={styles.bloc}>
          <BandeauV2
            action={{ libelle: t('common.retry'), onPress: onActualiser }}
            icone="alert-circle-outline"
            texte={t('eventList.outdated', { heure: depuisQuand(misAJourA) })}
          />
        </View>
      ) : null}
      {une ? (
        <View style={styles.bloc}>
          <CarteUne
            {...carte}
            editoriale={false}
            event={une}
            parisDuJour={tendances.get(une.id)?.paris}
            style={styles.une}
            variante="liste"
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bloc: { paddingHorizontal: MESURES_V2.marge, paddingBottom: ESPACES_V2.m },
  une: { borderRadius: RAYON_BLOC_V2, borderCurve: 'continuous' },
});
