import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { contour, filet } from '#/design/tokens/colors';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { ORDRE_DES_TRIS, type TriDesEvenements } from './sorts';

interface FeuilleTriProps {
  visible: boolean;
  tri: TriDesEvenements;
  onChoisir: (tri: TriDesEvenements) => void;
  onClose: () => void;
}

export function FeuilleTri({ visible, tri, onChoisir, onClose }: FeuilleTriProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <FeuilleV2 hauteur={0.5} onClose={onClose} titre={t('refonte.evenements.trierPar')} visible={visible}>
      <View accessibilityRole="radiogroup" style={[styles.groupe, { backgroundColor: p.surFeuille }]}>
        {ORDRE_DES_TRIS.map((cle, place) => (
          <Touchable
            accessibilityLabel={t(`refonte.evenements.tri.${cle}`)}
            accessibilityRole="radio"
            accessibilityState={{ checked: cle === tri }}
            key={cle}
            noScale
            onPress={() => onChoisir(cle)}
            style={[styles.rangee, place > 0 && filet(p.filet, 'haut')]}
            testID={`events-sort-${cle}`}
          >
            <TexteV2 style={styles.libelle} typo="corpsFort">
              {t(`refonte.evenements.tri.${cle}`)}
            </TexteV2>
            <MarqueRadio choisie={cle === tri} />
          </Touchable>
        ))}
      </View>
    </FeuilleV2>
  );
}

const { taille, pleine, vide } = COMPOSANTS_V2.radio;

/** The row says whether it is chosen: this is for the eye. */
function MarqueRadio({ choisie }: { choisie: boolean }) {
  const { texte, surFeuille, piste } = useRefonteV2();
  return (
    <View aria-hidden style={[styles.anneau, choisie ? { backgroundColor: texte } : contour(piste, vide)]}>
      {choisie ? <View style={[styles.coeur, { backgroundColor: surFeuille }]} /> : null}
    </View>
  );
}

const coeur = taille - 2 * pleine;

const styles = StyleSheet.create({
  groupe: {
    marginTop: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: HAUTEURS_V2.rangee,
    paddingHorizontal: ESPACES_V2.l,
    paddingVertical: ESPACES_V2.m,
  },
  libelle: { flex: 1 },
  anneau: { width: taille, height: taille, borderRadius: taille / 2, alignItems: 'center', justifyContent: 'center' },
  coeur: { width: coeur, height: coeur, borderRadius: coeur / 2 },
});
