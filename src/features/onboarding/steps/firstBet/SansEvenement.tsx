import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { LienCouloir } from '#/features/onboarding/corridor/kit/LienCouloir';
import { PiedCouloir } from '#/features/onboarding/corridor/kit/PiedCouloir';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { LoadingDots } from '#/ui/legacy/LoadingDots';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { TexteV2 } from '#/ui/text/TexteV2';

export function RechercheEnCours() {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <View accessibilityLiveRegion="polite" style={styles.attente} testID="first-bet-loading">
      <LoadingDots color={p.vertTexte} />
      <TexteV2 align="center" couleur={p.texteSecondaire}>
        {t('onboarding.firstBetLoading')}
      </TexteV2>
    </View>
  );
}

interface SansEvenementProps {
  panne: boolean;
  onReessayer: () => void;
  onPasser: () => void;
}

/** Nothing to bet on, or nobody to say what there is. */
export function SansEvenement({ panne, onReessayer, onPasser }: SansEvenementProps) {
  const { t } = useTranslation();
  return (
    <>
      <View style={styles.plein} testID={panne ? 'first-bet-error' : 'first-bet-empty'}>
        <EtatV2
          phrase={t(panne ? 'onboarding.firstBetLoadErrorBody' : 'onboarding.firstBetEmptyBody')}
          titre={t(panne ? 'onboarding.firstBetLoadErrorTitle' : 'onboarding.firstBetEmptyTitle')}
          type={panne ? 'erreur' : 'vide'}
        />
      </View>
      <PiedCouloir>
        <BoutonV2
          libelle={t(panne ? 'common.retry' : 'onboarding.firstBetEmptyCta')}
          onPress={panne ? onReessayer : onPasser}
          pleineLargeur
          taille="grand"
          testID={panne ? 'first-bet-retry' : 'first-bet-empty-cta'}
          variante="principal"
        />
        {panne ? (
          <LienCouloir libelle={t('onboarding.firstBetSkip')} onPress={onPasser} testID="first-bet-skip" />
        ) : null}
      </PiedCouloir>
    </>
  );
}

const styles = StyleSheet.create({
  plein: { flex: 1 },
  attente: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: ESPACES_V2.l },
});
