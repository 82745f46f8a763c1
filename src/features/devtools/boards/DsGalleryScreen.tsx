import { useTheme } from '#/design/theme/useTheme';
import { Caption, DevPage } from '#/features/devtools/DevPage';
import { Buttons, CategoryGlyphs, Colours, MenuGlyphs, Radii, TabBar } from './foundationBoards';
import { Badge, Planche, Row } from './Planche';
import { Duel, Empty, Money, Outcome, People } from './sampleBoards';

const BOARDS = [
  { titre: 'Couleurs', note: 'Les surfaces se distinguent par leur lumière, pas par des traits.', Samples: Colours },
  { titre: 'Barre d’onglets', Samples: TabBar },
  { titre: 'Boutons', Samples: Buttons },
  { titre: 'Glyphes des catégories', Samples: CategoryGlyphs },
  { titre: 'Glyphes du profil', Samples: MenuGlyphs },
  { titre: 'Rayons', note: 'Le rayon grandit avec l’objet.', Samples: Radii },
  { titre: 'Issue et pari', Samples: Outcome },
  { titre: 'Montants', note: 'Seul un gain porte le vert.', Samples: Money },
  { titre: 'Statuts et discussions', Samples: People },
  { titre: 'Duel', note: 'Apparié, en cascade, en attente.', Samples: Duel },
  { titre: 'Liste vide', Samples: Empty },
];

export default function DsGalleryScreen() {
  const { isDark, contrasteAccru } = useTheme();
  return (
    <DevPage
      caption="Le langage de la refonte, planche par planche, sur des données d’exemple."
      testID="ds-gallery-screen"
      title="Galerie Obsidienne"
    >
      <Row>
        <Badge text={isDark ? 'sombre' : 'clair'} />
        <Badge text={contrasteAccru ? 'contraste accru' : 'contraste normal'} />
      </Row>
      {BOARDS.map(({ titre, note, Samples }, index) => (
        <Planche key={titre} n={index + 1} note={note} titre={titre}>
          <Samples />
        </Planche>
      ))}
      <Caption text="Aucun bouton de cette page n’agit." />
    </DevPage>
  );
}
