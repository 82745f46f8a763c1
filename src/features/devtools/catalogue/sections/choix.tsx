/*
 * Shows the controls that pick a view, an option or a setting: underlined tabs, segments and
 * switch rows. The selection is a literal prop and the handler is the shared rien, so this page
 * holds no selection state of its own.
 */
import { View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, RAYONS } from '#/design/tokens/layout';
import { rien } from '#/features/devtools/catalogue/exemples';
import { Marge } from '#/features/devtools/catalogue/Section';
import { OngletsSoulignes } from '#/ui/kitR/OngletsSoulignes';
import { RangeeInterrupteur } from '#/ui/kitR/RangeeInterrupteur';
import { Segments } from '#/ui/kitR/Segments';

/**
 * Two entries carry a count and the first has none, which puts both tab forms in one bar.
 */
const VUES = [
  { cle: 'marche', libelle: 'Marché' },
  { cle: 'mur', libelle: 'Mur', compte: 12 },
  { cle: 'discussion', libelle: 'Discussion', compte: 340 },
];
/**
 * Spreads the three views and adds two, so the same five tabs serve both the gauche and serree
 * layouts. An edit to VUES changes all three bars.
 */
const RUBRIQUES = [...VUES, { cle: 'parieurs', libelle: 'Parieurs' }, { cle: 'regles', libelle: 'Règles' }];
const PERIODES = [
  { cle: 'semaine', libelle: 'Semaine' },
  { cle: 'mois', libelle: 'Mois' },
  { cle: 'saison', libelle: 'Saison' },
];
const CAMPS = [
  { cle: 'oui', libelle: 'Oui', icone: 'checkmark' },
  { cle: 'non', libelle: 'Non', icone: 'close' },
];

function Exemples() {
  const { carte } = useRefonte();
  // Each actif value has to match a cle in the list passed beside it, such as 'mois' in PERIODES.
  return (
    <>
      <OngletsSoulignes actif="marche" onChange={rien} onglets={VUES} />
      <OngletsSoulignes actif="mur" disposition="gauche" onChange={rien} onglets={RUBRIQUES} />
      <OngletsSoulignes actif="marche" disposition="serree" onChange={rien} onglets={RUBRIQUES} />
      <Marge>
        <Segments accessibilityLabel="Période" actif="mois" onChange={rien} options={PERIODES} />
        <Segments accessibilityLabel="Ton camp" actif="oui" choix hauteur={40} onChange={rien} options={CAMPS} />
        <View style={{ backgroundColor: carte, borderRadius: RAYONS.carte, paddingVertical: ESPACES.xs }}>
          <RangeeInterrupteur actif description="Sur cet appareil" onChange={rien} titre="Masquer les montants" />
          <RangeeInterrupteur actif={false} onChange={rien} titre="Sons de l'app" />
          <RangeeInterrupteur actif desactive onChange={rien} titre="Notifications" />
        </View>
      </Marge>
    </>
  );
}

export const choix = { titre: 'Onglets, segments, réglages', planche: 'Une vue, un choix, un réglage', Exemples };
