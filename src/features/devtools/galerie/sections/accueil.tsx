import { View } from 'react-native';
import { MESURES_V2 } from '#/design/tokens/layout';
import { rien } from '#/features/devtools/catalogue/exemples';
import type { Event } from '#/features/events/event';
import { tuilesDeCategories } from '#/features/events/model/categoryTiles';
import { choisirMouvements } from '#/features/events/model/movements';
import { CaBouge } from '#/features/home/blocks/CaBouge';
import { EnTeteSection } from '#/features/home/blocks/EnTeteSection';
import { ParCategorie } from '#/features/home/blocks/ParCategorie';

const MAINTENANT = Date.parse('2026-06-01T12:00:00Z');
const parts = (a: number) => [
  { code: 'A', totalAmount: a },
  { code: 'B', totalAmount: 100 - a },
];

const mouvement = (title: string, avant: number, apres: number) => ({
  event: {
    id: title,
    title,
    status: 'OPEN',
    thematic: 'SPORT',
    issueA: 'Oui',
    issueB: 'Non',
    closesAt: '2026-06-04T12:00:00Z',
    stats: { byOutcome: parts(apres) },
  } satisfies Event,
  releves: [{ capturedAt: '2026-05-31T12:00:00Z', byOutcome: parts(avant) }],
});

const MOUVEMENTS = choisirMouvements([
  mouvement('La France gagne la finale dimanche ?', 48, 62),
  mouvement('Un record du monde tombe cette semaine ?', 71, 68),
]);
const TUILES = tuilesDeCategories([
  { key: 'SPORT', count: 24 },
  { key: 'POLITICS', count: 9 },
]);

const Exemples = () => (
  <View style={{ marginHorizontal: -MESURES_V2.marge }}>
    <CaBouge maintenant={MAINTENANT} mouvements={MOUVEMENTS} onOuvrir={rien} />
    <ParCategorie onOuvrir={rien} tuiles={TUILES} />
    <EnTeteSection lien="Tout voir" onLien={rien} titre="Ferme bientôt" />
  </View>
);

export const accueil = { titre: 'Accueil', recette: 'CaBouge, ParCategorie, EnTeteSection', Exemples };
