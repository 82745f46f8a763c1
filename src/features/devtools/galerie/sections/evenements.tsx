import { useState } from 'react';
import { View } from 'react-native';
import { SOCKET_URL } from '#/core/environment';
import { ponctuationFrancaise } from '#/core/format/amounts';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { rien } from '#/features/devtools/catalogue/exemples';
import { CarteUneV2 } from '#/features/events/cards/CarteUneV2';
import { RANGEE_A_AVATARS } from '#/features/events/cards/PhotoDeLaUne';
import type { Event } from '#/features/events/event';
import { CarteListe } from '#/features/events/list/CarteListe';
import { issuesAffichees } from '#/features/events/model/outcomesShown';
import { EventBanner } from '#/ui/images/EventBanner';
import { TexteV2 } from '#/ui/text/TexteV2';

const HEURE = 3_600_000;
const scene = (name: string) => `${SOCKET_URL}/zebrolan/image/upload/v1/scenes/${name}.png`;
const member = (username: string) => ({ id: username, username });
const outcomes = (...labels: string[]) =>
  labels.map((label, index) => ({ id: label, code: `O${index + 1}`, label, displayOrder: index }));
const staked = (codes: string[], amounts: number[]) => ({
  uniqueBettors: 215,
  byOutcome: codes.map((code, index) => ({ code, totalAmount: (amounts[index] ?? 0) * 100 })),
});

type Sample = Omit<Event, 'id' | 'bettingClosesAt'> & { hours?: number; rang?: number; parisDuJour?: number };

const AB = ['A', 'B'];
const SAMPLES: Sample[] = [
  {
    title: 'La France gagne la finale dimanche ?',
    thematic: 'SPORT',
    imageUrl: scene('football-stade'),
    issueA: 'Oui',
    issueB: 'Non',
    stats: staked(AB, [29_950, 18_350]),
    recentBettors: [member('Inès'), member('thomas_r')],
    hours: 3.2,
  },
  {
    title: 'Qui portera le maillot jaune en haut du Ventoux ?',
    thematic: 'SPORT',
    imageUrl: scene('cyclisme-montagne'),
    outcomes: outcomes('Morvan', 'Delcourt', 'Aristide de La Rochefoucauld-Montbel', 'Un autre coureur'),
    stats: staked(['O1', 'O2', 'O3', 'O4'], [13_000, 12_000, 5_000, 1_750]),
    hours: 30,
  },
  {
    title: 'Bourse de Paris : la journée finit-elle en hausse ou en baisse, malgré la grève des transporteurs ?',
    category: 'business',
    issueA: 'Elle termine au-dessus de la veille',
    issueB: 'En baisse',
    stats: staked(AB, [500, 500]),
    hours: 11,
  },
  {
    title: 'Un orage éclate sur Port-Azur dans l’heure ?',
    category: 'meteo',
    issueA: 'Oui',
    issueB: 'Non',
    hours: 0.7,
  },
  {
    title: 'La fusée décolle avant le 15 juillet ?',
    thematic: 'SCIENCE_SPACE',
    imageUrl: scene('science-fusee'),
    issueA: 'Oui',
    issueB: 'Non',
    stats: staked(AB, [9_250, 3_250]),
    hours: 150,
  },
  {
    title: 'Que fait la banque centrale de son taux directeur à la fin de la réunion de septembre ?',
    thematic: 'BUSINESS',
    imageUrl: scene('economie-tours'),
    issueA: 'Elle ne bouge pas',
    issueB: 'Elle baisse',
    stats: staked(AB, [9_250, 3_250]),
    hours: 150,
  },
  { title: 'Un duo inattendu ce soir-là ?', category: 'musique', issueA: 'Oui', issueB: 'Non', hours: 90 },
  {
    title: 'La France finit dans le top 5 ?',
    thematic: 'ENTERTAINMENT',
    imageUrl: scene('musique-scene'),
    status: 'RESOLVED',
    stats: staked(AB, [9_250, 3_250]),
  },
];

function Exemples() {
  const [maintenant] = useState(() => Date.now());
  const events = SAMPLES.map(({ hours, ...sample }, index) => ({
    id: String(index),
    status: 'OPEN' as const,
    ...sample,
    bettingClosesAt: hours ? new Date(maintenant + hours * HEURE).toISOString() : undefined,
  }));
  return (
    <View style={{ gap: ESPACES_V2.m }}>
      {events.map((event) => (
        <CarteListe event={event} key={event.id} maintenant={maintenant} onOuvrir={rien} onParier={rien} />
      ))}
      <TexteV2 typo="titreSection">Dans une catégorie</TexteV2>
      {events.slice(0, 3).map((event) => (
        <CarteListe
          disposition="categorie"
          event={event}
          key={event.id}
          maintenant={maintenant}
          onOuvrir={rien}
          onParier={rien}
        />
      ))}
      <TexteV2 typo="titreSection">À la une</TexteV2>
      {events.slice(0, 3).map((event, index) => (
        <CarteUneV2
          accessibilityLabel={event.title}
          imageUrl={event.imageUrl}
          issues={issuesAffichees(event).slice(0, 2)}
          key={event.id}
          onOuvrir={rien}
          onParier={rien}
          pastilleDroite={{ libelle: '3 h 12', urgente: true }}
          pastillesGauche={[{ libelle: 'À la une', claire: true }, { libelle: 'Sport' }]}
          perches={index ? null : { A: [member('awa'), member('karim_b')].map((one) => ({ ...one, pseudo: one.id })) }}
          sociale={
            <View style={{ minHeight: RANGEE_A_AVATARS, justifyContent: 'center' }}>
              <TexteV2 couleur="#FFFFFF" typo="metaGras">
                Inès et 214 autres · 48 300 ZUV
              </TexteV2>
            </View>
          }
          style={{ borderRadius: RAYONS_V2.bouton, marginBottom: MESURES_V2.marge }}
          titre={ponctuationFrancaise(event.title)}
          total={issuesAffichees(event).length}
          voilee
        />
      ))}
      <TexteV2 typo="titreSection">La bannière seule</TexteV2>
      <EventBanner imageUrl={events[0]?.imageUrl} style={{ aspectRatio: 2, borderRadius: RAYONS_V2.bouton }} />
    </View>
  );
}

export const evenements = {
  titre: 'Événements',
  recette: 'La carte grandit avec ce qui presse',
  Exemples,
};
