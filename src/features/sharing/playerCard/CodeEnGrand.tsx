import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ModeRefonte, useRefonteV2 } from '#/design/theme/ModeRefonte';
import { CLAIR_V2, SUR_IMAGE_V2 } from '#/design/tokens/colors';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { QrCode } from '#/ui/qr/QrCode';
import { coteDuCodeEnGrand, zoneCalmeDuCode } from '#/ui/qr/qrDots';
import { qrMatrix } from '#/ui/qr/qrMatrix';
import { PageGlissee } from '#/ui/sheets/PageGlissee';
import { ZonePage } from '#/ui/sheets/ZonePage';
import { TexteV2 } from '#/ui/text/TexteV2';

interface ContenuProps {
  pseudo: string;
  lien: string;
  onFermer: () => void;
}

/** A member's code, large and on a light page whatever the theme, for another phone to read. */
export const CodeEnGrand = ({ visible, ...contenu }: ContenuProps & { visible: boolean }) => (
  <PageGlissee fondClair onRequestClose={contenu.onFermer} visible={visible}>
    <ModeRefonte mode="clair">
      <GestureHandlerRootView style={styles.plein}>
        <Contenu {...contenu} />
      </GestureHandlerRootView>
    </ModeRefonte>
  </PageGlissee>
);

function Contenu({ pseudo, lien, onFermer }: ContenuProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const cote = coteDuCodeEnGrand(useWindowDimensions().width);
  const zoneCalme = zoneCalmeDuCode(cote, qrMatrix(lien, 'M')?.length ?? 0);
  return (
    <ZonePage style={[styles.page, { backgroundColor: p.page }]}>
      <View style={styles.colonne}>
        <TexteV2 accessibilityRole="header" align="center" numberOfLines={2} typo="titreFeuille">
          {pseudo}
        </TexteV2>
        <View
          accessibilityLabel={t('refonteV2.monProfil.carte.codeEnGrandLu', { pseudo })}
          accessibilityRole="image"
          accessible
          testID="code-en-grand"
        >
          <QrCode
            dark={CLAIR_V2.texte}
            level="M"
            light={SUR_IMAGE_V2.texte}
            quietZone={zoneCalme}
            size={cote}
            value={lien}
          />
        </View>
      </View>
      <BoutonV2
        libelle={t('common.close')}
        onPress={onFermer}
        pleineLargeur
        taille="feuille"
        testID="code-en-grand-fermer"
        variante="neutre"
      />
    </ZonePage>
  );
}

const styles = StyleSheet.create({
  plein: { flex: 1 },
  page: { flex: 1, paddingHorizontal: 24, paddingBottom: ESPACES_V2.l },
  colonne: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: ESPACES_V2.lx },
});
