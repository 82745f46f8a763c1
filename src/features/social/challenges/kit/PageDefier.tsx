import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { FullPageFrame, type FullPageFrameProps } from '#/ui/sheets/FullPageFrame';
import { TexteV2 } from '#/ui/text/TexteV2';

const ICONS = { fermer: 'close', retour: 'chevron-back' };

interface EnteteProps {
  bouton: keyof typeof ICONS;
  onBouton: () => void;
  libelleBouton: string;
  titre: string;
  surTitre?: string;
  /** At the other end of the row. */
  precision?: string;
  grandTitre?: boolean;
  testID?: string;
}

function Entete({ bouton, onBouton, libelleBouton, titre, surTitre, precision, grandTitre, testID }: EnteteProps) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.header}>
      <BoutonEntete
        icone={ICONS[bouton]}
        libelle={libelleBouton}
        onPress={onBouton}
        testID={testID && `${testID}-${bouton}`}
      />
      <View style={styles.titles}>
        {surTitre ? (
          <TexteV2 couleur={texteTertiaire} numberOfLines={1} typo="meta">
            {surTitre}
          </TexteV2>
        ) : null}
        <TexteV2 accessibilityRole="header" numberOfLines={1} typo={grandTitre ? 'titreFeuille' : 'titreSection'}>
          {titre}
        </TexteV2>
      </View>
      {precision ? (
        <TexteV2 couleur={texteTertiaire} typo="meta">
          {precision}
        </TexteV2>
      ) : null}
    </View>
  );
}

interface Props extends Omit<FullPageFrameProps, 'header'> {
  entete: Omit<EnteteProps, 'testID'>;
}

/** The page on which a challenge is made. */
export const PageDefier = ({ entete, ...page }: Props) => (
  <FullPageFrame
    page={entete.precision ?? entete.surTitre}
    {...page}
    header={<Entete {...entete} testID={page.testID} />}
  />
);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: MESURES_V2.entete,
    paddingLeft: ESPACES_V2.micro,
    paddingRight: MESURES_V2.marge,
  },
  titles: { flex: 1, minWidth: 0, paddingVertical: ESPACES_V2.xs },
});
