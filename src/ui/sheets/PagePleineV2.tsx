import type { ReactNode, Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { TexteV2 } from '#/ui/text/TexteV2';
import { FullPageFrame } from './FullPageFrame';
import { type PoigneeDePage, useOuverture } from './useOuverture';

export interface PagePleineV2Props {
  /** Left out, the page is opened and closed by its handle. */
  visible?: boolean | undefined;
  onClose: () => void;
  titre: string;
  libelleFermeture?: string;
  icone?: string;
  titreCentre?: boolean;
  defilant?: boolean;
  /** Stays at the bottom edge. */
  pied?: ReactNode;
  /** Another one for each step: the next step's button may lie where the last one's was. */
  page?: string | undefined;
  children?: ReactNode;
  ref?: Ref<PoigneeDePage>;
  testID?: string;
}

export function PagePleineV2({
  visible,
  onClose,
  defilant,
  pied,
  page,
  children,
  ref,
  testID,
  ...entete
}: PagePleineV2Props) {
  const { montree, fermer } = useOuverture(visible, onClose, ref);
  const header = <Entete {...entete} fermer={fermer} testID={testID && `${testID}-fermer`} />;
  return (
    <FullPageFrame
      defilant={defilant}
      header={header}
      onClose={fermer}
      page={page}
      pied={pied}
      testID={testID}
      visible={montree}
    >
      {children}
    </FullPageFrame>
  );
}

interface EnteteProps extends Pick<PagePleineV2Props, 'titre' | 'libelleFermeture' | 'icone' | 'titreCentre'> {
  fermer: () => void;
  testID: string | undefined;
}

function Entete({ titre, libelleFermeture, icone = 'close', titreCentre = false, fermer, testID }: EnteteProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.entete}>
      <BoutonEntete icone={icone} libelle={libelleFermeture ?? t('common.close')} onPress={fermer} testID={testID} />
      <TexteV2
        accessibilityRole="header"
        align={titreCentre ? 'center' : 'left'}
        numberOfLines={1}
        style={styles.titre}
        typo="titreSection"
      >
        {titre}
      </TexteV2>
      {titreCentre ? <View style={styles.pendant} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  entete: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    height: MESURES_V2.entete,
    paddingLeft: 2,
    paddingRight: MESURES_V2.marge,
  },
  titre: { flex: 1, minWidth: 0 },
  // As wide as the button on the other side: the title is centred on the page and not beside the button.
  pendant: { width: MESURES_V2.boutonEntete },
});
