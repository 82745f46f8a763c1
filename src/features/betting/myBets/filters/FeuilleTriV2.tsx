import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { minusculeInitiale } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { CHAMPS_DE_TRI, sensEnMots, type TriZarnel, triApresAppui } from '#/features/betting/history/betSorts';
import { RETRAIT } from '#/features/betting/steps/blocks/retrait';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { RadioDessinee } from '#/ui/controls/RadioDessinee';
import { Rangee } from '#/ui/controls/Rangee';
import { Icon } from '#/ui/icon/Icon';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';

interface FeuilleTriProps {
  visible: boolean;
  onClose: () => void;
  tri: TriZarnel;
  onAppliquer: (tri: TriZarnel) => void;
}

/** Chooses the order of the bets. */
export function FeuilleTriV2({ visible, onClose, tri, onAppliquer }: FeuilleTriProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const titre = t('zarnel.sort.title');
  const sens = sensEnMots(t, tri);
  const appliquer = (field: TriZarnel['field']) => {
    onAppliquer(triApresAppui(tri, field));
    onClose();
  };
  return (
    <FeuilleV2 hauteurAuto onClose={onClose} titre={titre} visible={visible}>
      <View accessibilityLabel={titre} accessibilityRole="radiogroup" style={styles.choix}>
        <GroupeRangees dansFeuille>
          {CHAMPS_DE_TRI.map((field) => {
            const choisie = field === tri.field;
            const libelle = t(`zarnel.sort.${field}`);
            return (
              <Rangee
                accessibilityLabel={choisie ? `${libelle}, ${minusculeInitiale(sens)}` : libelle}
                accessibilityRole="radio"
                choisie={choisie}
                droite={
                  <View style={styles.droite}>
                    {choisie ? (
                      <Icon
                        color={p.texteSecondaire}
                        name={tri.direction === 'desc' ? 'arrow-down' : 'arrow-up'}
                        size={18}
                      />
                    ) : null}
                    <RadioDessinee choisie={choisie} />
                  </View>
                }
                key={field}
                libelle={libelle}
                onPress={() => appliquer(field)}
                sousTexte={choisie ? sens : undefined}
                testID={`tri-${field}`}
              />
            );
          })}
        </GroupeRangees>
      </View>
      <TexteV2 couleur={p.texteTertiaire} style={styles.note} typo="meta">
        {t('refonteV2.mesParis.tri.note')}
      </TexteV2>
    </FeuilleV2>
  );
}

const styles = StyleSheet.create({
  choix: { marginTop: ESPACES_V2.l },
  droite: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  note: { marginTop: ESPACES_V2.ml, marginHorizontal: RETRAIT, marginBottom: ESPACES_V2.m },
});
