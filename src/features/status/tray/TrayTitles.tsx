import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import Animated, { type DerivedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { BARRE, type GeometrieTiroir } from './tiroirGeometrie';

interface TrayTitlesProps {
  geo: DerivedValue<GeometrieTiroir>;
  replie: boolean;
  onOpenAll: (() => void) | undefined;
  onReplier: (() => void) | undefined;
}

/** The bar of the open tray, and the small title that takes over beside the minis. */
export function TrayTitles({ geo, replie, onOpenAll, onReplier }: TrayTitlesProps) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const ouvert = useAnimatedStyle(() => {
    const { opaciteTitreOuvert, yTitreOuvert, echelleTitreOuvert } = geo.get().titres;
    return { opacity: opaciteTitreOuvert, transform: [{ translateY: yTitreOuvert }, { scale: echelleTitreOuvert }] };
  });
  const commandes = useAnimatedStyle(() => ({ opacity: geo.get().titres.opaciteTitreOuvert }));
  const petit = useAnimatedStyle(() => {
    const { opaciteTitreReplie, xTitreReplie, yCentreTitreReplie } = geo.get().titres;
    return {
      opacity: opaciteTitreReplie,
      transform: [{ translateX: xTitreReplie }, { translateY: yCentreTitreReplie - BARRE / 2 }],
    };
  });
  return (
    <>
      <Animated.View style={[styles.barre, styles.inerte, styles.gauche, ouvert]}>
        <TexteV2 accessibilityRole="header" typo="titreCarte">
          {t('social.sectionStatuts')}
        </TexteV2>
      </Animated.View>
      <Animated.View aria-hidden={replie} style={[styles.barre, styles.droite, replie && styles.inerte, commandes]}>
        {onOpenAll ? (
          <Touchable
            accessibilityLabel={t('refonteV2.statuts.toutVoir')}
            accessibilityRole="link"
            hitSlop={{ top: 8, bottom: 8, left: 8, right: onReplier ? 0 : 8 }}
            horsTabulation={replie}
            noScale
            onPress={onOpenAll}
            style={styles.lien}
            testID="tiroir-tout-voir"
          >
            <TexteV2 couleur={texteSecondaire} typo="metaFort">
              {t('refonteV2.statuts.toutVoir')}
            </TexteV2>
          </Touchable>
        ) : null}
        {onReplier ? (
          <Touchable
            accessibilityLabel={t('refonteV2.statuts.replier')}
            containerStyle={styles.auBord}
            horsTabulation={replie}
            noScale
            onPress={onReplier}
            style={styles.chevron}
            testID="tiroir-replier"
          >
            <Icon color={texteSecondaire} name="chevron-up" size={18} />
          </Touchable>
        ) : null}
      </Animated.View>
      <Animated.View aria-hidden style={[styles.barre, styles.inerte, styles.origine, petit]}>
        <TexteV2 typo="titreCarte">{t('social.sectionStatuts')}</TexteV2>
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  barre: { position: 'absolute', top: 0, height: BARRE, flexDirection: 'row', alignItems: 'center' },
  inerte: { pointerEvents: 'none' },
  origine: { left: 0 },
  gauche: { left: MESURES_V2.marge, transformOrigin: 'top left' },
  droite: { right: MESURES_V2.marge },
  lien: { minHeight: 32, justifyContent: 'center' },
  auBord: { marginRight: -13 },
  chevron: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
