import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { ponctuationFrancaise } from '#/core/format/amounts';
import { enPhrases } from '#/core/format/spoken';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { CarteEvenementV2 } from '#/features/events/cards/CarteEvenementV2';
import { RangeeEvenementV2 } from '#/features/events/cards/RangeeEvenementV2';
import { campsCourts } from '#/features/events/cards/shownOutcomes';
import type { Event } from '#/features/events/event';
import { parisOuverts } from '#/features/events/model/bettingWindow';
import { metaEvenementEnMorceaux, metaEvenementLue } from '#/features/events/model/metaLine';
import { estDeveloppee } from '#/features/events/model/openings';
import { type IssueAffichee, issuesAffichees } from '#/features/events/model/outcomesShown';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { useIssuesAOrdreFige } from './frozenOrder';
import { aUneLigneSociale, LigneSociale } from './LigneSociale';
import { issueLongueEnTete, partLue } from './leadingOutcome';
import { MetaCategorie, phraseDuVolume } from './MetaCategorie';
import { MetaEvenement } from './MetaEvenement';
import { PartEnTete } from './PartEnTete';

export interface CarteListeProps {
  event: Event;
  /** Its place among the trending events, from 0. */
  rang?: number;
  parisDuJour?: number;
  maintenant: number;
  disposition?: 'liste' | 'categorie';
  onOuvrir: (event: Event) => void;
  onParier: (event: Event, code: string) => void;
}

type Place = Omit<CarteListeProps, 'onOuvrir' | 'onParier'>;

export function formeDe({ event, rang, maintenant, disposition }: Place) {
  if (!parisOuverts(event, maintenant)) return 'fermee';
  if (disposition === 'categorie') return 'categorie';
  return estDeveloppee(event, rang, maintenant) ? 'developpee' : 'ouverte';
}

/** Cards of one type have the same views, so that a list can hand one's views to the next. */
export function typeDe(place: Place) {
  const forme = formeDe(place);
  if (forme === 'fermee' || forme === 'ouverte') return forme;
  return `${forme} ${campsCourts(issuesAffichees(place.event)) ? 'camps' : 'rangees'}`;
}

interface FormeProps extends CarteListeProps {
  titre: string;
  issues: IssueAffichee[];
  total: number;
}

const FORMES = { fermee: Fermee, categorie: Categorie, developpee: Developpee, ouverte: Ouverte };

/** One event of a list, as large as it deserves: cards at the margin, rows in line with what the cards hold. */
export const CarteListe = memo(function CarteListe(props: CarteListeProps) {
  const { event } = props;
  const outcomes = issuesAffichees(event);
  const issues = useIssuesAOrdreFige(event.id, outcomes);
  const Forme = FORMES[formeDe(props)];
  return <Forme {...props} issues={issues} titre={ponctuationFrancaise(event.title)} total={outcomes.length} />;
});

function Fermee({ event, titre, maintenant, onOuvrir }: FormeProps) {
  const { t } = useTranslation();
  return (
    <RangeeEvenementV2
      style={styles.rangee}
      testID="event-row"
      accessibilityLabel={enPhrases(event.title, t('refonte.evenements.parisFermes'))}
      categorie={event.category}
      droite={<PastilleV2 libelle={t('refonte.evenements.clos')} />}
      fermee
      meta={<MetaEvenement event={event} fermee maintenant={maintenant} />}
      onPress={() => onOuvrir(event)}
      titre={titre}
      vignetteUrl={event.imageUrl}
    />
  );
}

function Ouverte({ event, titre, maintenant, onOuvrir }: FormeProps) {
  const { t } = useTranslation();
  const issue = issueLongueEnTete(event);
  return (
    <RangeeEvenementV2
      style={styles.rangee}
      testID="event-row"
      accessibilityLabel={enPhrases(event.title, partLue(event, t), metaEvenementLue(event, t, maintenant))}
      categorie={event.category}
      droite={<PartEnTete event={event} />}
      meta={<MetaEvenement event={event} maintenant={maintenant} />}
      onPress={() => onOuvrir(event)}
      sousMeta={issue ? t('refonte.evenements.enTete', { issue }) : undefined}
      titre={titre}
      vignetteUrl={event.imageUrl}
    />
  );
}

function Categorie({ event, titre, issues, total, maintenant, onOuvrir, onParier }: FormeProps) {
  const { t } = useTranslation();
  const { echeance } = metaEvenementEnMorceaux(event, t, maintenant);
  return (
    <CarteEvenementV2
      style={styles.carte}
      testID="event-row"
      categorie={event.category}
      disposition="rangee"
      issues={issues}
      lecture={enPhrases(event.title, phraseDuVolume(event, t), echeance?.lecteur)}
      meta={<MetaCategorie event={event} maintenant={maintenant} />}
      onOuvrir={() => onOuvrir(event)}
      onParier={(code) => onParier(event, code)}
      titre={titre}
      total={total}
      vignetteUrl={event.imageUrl}
    />
  );
}

function Developpee({ event, titre, issues, total, rang, parisDuJour, maintenant, onOuvrir, onParier }: FormeProps) {
  const { t } = useTranslation();
  const social = { event, rang, parisDuJour };
  return (
    <CarteEvenementV2
      style={styles.carte}
      testID="event-row"
      categorie={event.category}
      issues={issues}
      lecture={enPhrases(event.title, metaEvenementLue(event, t, maintenant))}
      meta={<MetaEvenement event={event} maintenant={maintenant} />}
      onOuvrir={() => onOuvrir(event)}
      onParier={(code) => onParier(event, code)}
      sociale={aUneLigneSociale(social) ? <LigneSociale {...social} /> : null}
      titre={titre}
      total={total}
      vignetteUrl={event.imageUrl}
    />
  );
}

const SEPARATION = ESPACES_V2.m / 2;

const styles = StyleSheet.create({
  carte: { marginHorizontal: MESURES_V2.marge, marginVertical: SEPARATION },
  rangee: { marginHorizontal: MESURES_V2.marge + ESPACES_V2.l, marginVertical: SEPARATION },
});
