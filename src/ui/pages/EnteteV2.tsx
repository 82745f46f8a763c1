import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { CompteurV2 } from '#/ui/controls/CompteurV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteGrand } from '#/ui/text/textScale';
import { BoutonEntete } from './BoutonEntete';

export interface ActionEntete {
  icone: string;
  /** Tells the actions of one header apart. */
  libelle: string;
  libelleA11y?: string;
  onPress: () => void;
  compte?: number;
  testID?: string;
}

interface EnteteV2Props {
  titre: string;
  onRetour?: (() => void) | undefined;
  actions?: readonly ActionEntete[];
  /** The smaller title of pages about one thing. */
  titreDetail?: boolean;
}

/** The row at the top of a screen. Its owner keeps it clear of the status bar. */
export function EnteteV2({ titre, onRetour, actions = [], titreDetail = false }: EnteteV2Props) {
  const { t } = useTranslation();
  const isLarge = useTexteGrand();
  return (
    <View style={[styles.rangee, onRetour && styles.avecRetour]}>
      {onRetour ? (
        <BoutonEntete icone="chevron-back" libelle={t('common.back')} onPress={onRetour} testID="entete-v2-retour" />
      ) : null}
      <TexteV2
        accessibilityRole="header"
        // Beside three actions, very large letters leave room for one word.
        maxFontSizeMultiplier={actions.length > 2 ? 1.1 : undefined}
        numberOfLines={isLarge ? 2 : 1}
        style={styles.titre}
        typo={titreDetail ? 'titreSection' : 'titreEcran'}
      >
        {titre}
      </TexteV2>
      {actions.map(({ icone, libelle, libelleA11y = libelle, onPress, compte, testID }) => (
        <View key={libelle}>
          <BoutonEntete icone={icone} libelle={libelleA11y} onPress={onPress} testID={testID} />
          {compte ? (
            <View style={styles.compteur}>
              <CompteurV2 taille={16} valeur={compte} />
            </View>
          ) : null}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: MESURES_V2.entete,
    paddingLeft: MESURES_V2.marge,
    paddingRight: 2,
  },
  avecRetour: { paddingLeft: 2 },
  titre: { flex: 1, minWidth: 0 },
  compteur: { position: 'absolute', top: 5, right: 5, pointerEvents: 'none' },
});
