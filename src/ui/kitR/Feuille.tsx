/*
 * Dresses SimpleBottomSheet in the theme's colours and puts a header above the content. The caller
 * owns visible, so onClose only asks for the sheet to go away. When onRetour is given, it takes
 * over the header's button and is also handed to the sheet as its hardware return.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, HAUTEURS, RAYONS } from '#/design/tokens/layout';
import { SimpleBottomSheet } from '#/ui/sheets/SimpleBottomSheet';
import { TexteR } from '#/ui/text/TexteR';
import { BoutonRond } from './BoutonRond';

export interface FeuilleProps {
  visible: boolean;
  onClose: () => void;
  titre?: string | undefined;
  /** One step back: the backdrop and a drag still close. */
  onRetour?: (() => void) | undefined;
  piedFixe?: ReactNode;
  /** The greatest share of the window. */
  hauteur?: number | undefined;
  /**
   * Removes the title together with the back or close button. The sheet still receives both
   * callbacks.
   */
  sansEntete?: boolean | undefined;
  children?: ReactNode;
}

/**
 * Draws one button, either back before the title or close after it. The title element is there
 * even without a text, because its flex of 1 is what pushes the close button to the far edge.
 */
function Entete({ titre, onRetour, onClose }: Pick<FeuilleProps, 'titre' | 'onRetour' | 'onClose'>) {
  const { t } = useTranslation();
  return (
    <View style={styles.entete}>
      {onRetour ? <BoutonRond icone="chevron-back" libelle={t('refonte.commun.retour')} onPress={onRetour} /> : null}
      <TexteR
        accessibilityRole={titre ? 'header' : undefined}
        numberOfLines={2}
        style={styles.titre}
        typo="titreFeuille"
      >
        {titre}
      </TexteR>
      {onRetour ? null : <BoutonRond icone="close" libelle={t('refonte.commun.fermer')} onPress={onClose} />}
    </View>
  );
}

/**
 * Without hauteur the limit is 0.92, which is 736 points in a window 800 high.
 */
export function Feuille({
  visible,
  onClose,
  titre,
  onRetour,
  piedFixe,
  hauteur = 0.92,
  sansEntete = false,
  children,
}: FeuilleProps) {
  const { feuille, voile, poignee } = useRefonte();
  return (
    <SimpleBottomSheet
      apparence={{ fond: feuille, voile, poignee, rayon: RAYONS.feuille, marge: ESPACES.marge }}
      height={hauteur}
      onClose={onClose}
      onRetourMateriel={onRetour}
      piedFixe={piedFixe}
      visible={visible}
    >
      {sansEntete ? null : <Entete onClose={onClose} onRetour={onRetour} titre={titre} />}
      {children}
    </SimpleBottomSheet>
  );
}

const styles = StyleSheet.create({
  entete: { flexDirection: 'row', alignItems: 'center', gap: ESPACES.l, minHeight: HAUTEURS.petitBouton },
  titre: { flex: 1, minWidth: 0 },
});
