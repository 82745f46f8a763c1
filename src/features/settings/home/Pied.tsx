import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { toast } from '#/core/toast';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { URL_CGU, URL_CONFIDENTIALITE } from '#/features/auth/legalVersions';
import { useOuvrirLien } from '#/ui/links/useOuvrirLien';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable, type TouchableProps } from '#/ui/touch/Touchable';

const { xs, s, lx } = ESPACES_V2;
// The two lines share the gap between them.
const UPPER_REACH = { top: lx, bottom: s / 2, left: xs, right: xs };
const LOWER_REACH = { top: s / 2, bottom: lx, left: xs, right: xs };

function LienPied({ libelle, ...touchable }: TouchableProps & { libelle: string }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <Touchable accessibilityLabel={libelle} accessibilityRole="link" hitSlop={LOWER_REACH} noScale {...touchable}>
      <TexteV2 align="center" couleur={texteSecondaire} style={styles.text} typo="meta">
        {libelle}
      </TexteV2>
    </Touchable>
  );
}

function Point() {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 aria-hidden couleur={texteTertiaire} typo="meta">
      {' · '}
    </TexteV2>
  );
}

interface PiedProps {
  ligneVersion: string;
  avecLiens: boolean;
  onVersion: () => void;
  onLicences: () => void;
}

export function Pied({ ligneVersion, avecLiens, onVersion, onLicences }: PiedProps) {
  const { t } = useTranslation();
  const { ouvrirLien } = useOuvrirLien();
  const open = (address: string) =>
    ouvrirLien(address).catch(() => toast.outcome({ type: 'error', message: t('legal.published.openError') }));
  return (
    <View style={styles.foot}>
      <LienPied
        accessibilityHint={t('update.sectionTitle')}
        accessibilityRole="button"
        hitSlop={UPPER_REACH}
        libelle={ligneVersion}
        onPress={() => onVersion()}
        testID="parametres-version"
      />
      {avecLiens ? (
        <View style={styles.links}>
          <LienPied libelle={t('refonte.parametres.conditions')} onPress={() => open(URL_CGU)} />
          <Point />
          <LienPied libelle={t('refonte.parametres.politique')} onPress={() => open(URL_CONFIDENTIALITE)} />
          <Point />
          <LienPied
            libelle={t('refonte.parametres.licences')}
            onPress={() => onLicences()}
            testID="parametres-licences"
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { alignItems: 'center', gap: s, marginTop: ESPACES_V2.xl, paddingHorizontal: lx },
  links: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  text: { paddingVertical: xs },
});
