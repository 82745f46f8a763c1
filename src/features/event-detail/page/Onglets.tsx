import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { OngletsV2 } from '#/ui/controls/OngletsV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useAgrandissement } from '#/ui/text/textScale';
import { estOnglet, type OngletDuDetail, ongletsDuDetail } from './tabs';

/** With the hairline below. */
export const HAUTEUR_ONGLETS = HAUTEURS_V2.onglet + 1;

interface OngletsProps {
  actif: OngletDuDetail;
  onChange: (onglet: OngletDuDetail) => void;
  mur: { existe: boolean; compte: number | null };
  /** How many look at the chat. */
  enLigne: number;
  /** Another copy stands in for this one. */
  masques?: boolean;
  style?: StyleProp<ViewStyle>;
  testID: string;
}

/** The parts of an event's page. A single one needs no row. */
export function Onglets({ actif, onChange, mur, enLigne, masques = false, style, testID }: OngletsProps) {
  const { t } = useTranslation();
  const { page, vertTexte, texteSecondaire } = useRefonteV2();
  const resteDeLaPlace = useAgrandissement() <= 1.1;
  const onglets = ongletsDuDetail(mur.existe).map(({ cle, libelle }) => ({
    cle,
    libelle: t(libelle),
    compte: cle === 'wall' ? (mur.compte ?? undefined) : undefined,
  }));
  if (onglets.length < 2) return null;
  return (
    <View
      aria-hidden={masques}
      importantForAccessibility={masques ? 'no-hide-descendants' : 'auto'}
      style={[{ backgroundColor: page }, style]}
      testID={testID}
    >
      <OngletsV2 actif={actif} onChange={(cle) => estOnglet(cle) && onChange(cle)} onglets={onglets} />
      {enLigne > 0 && resteDeLaPlace ? (
        <View style={styles.enLigne} testID="event-detail-en-ligne">
          <View style={[styles.point, { backgroundColor: vertTexte }]} />
          <TexteV2 couleur={texteSecondaire} typo="meta">
            {t('eventDetail.onlineCount', { n: enLigne })}
          </TexteV2>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  enLigne: {
    position: 'absolute',
    right: MESURES_V2.marge,
    height: HAUTEURS_V2.onglet,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.s,
    pointerEvents: 'none',
  },
  point: { width: 6, height: 6, borderRadius: 3 },
});
