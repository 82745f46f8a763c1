import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { APLAT_DE_DOMAINE } from '#/design/color/plates';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { useEventSentiment } from '#/features/predictions/predictionQueries';
import { usePronostiquer } from '#/features/predictions/usePronostiquer';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { showAlert } from '#/ui/dialogs/showAlert';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { PastilleIcone } from '#/ui/motion/PastilleIcone';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  eventId: string;
  outcomes: readonly { code: string; label: string; iconUrl?: string | null | undefined }[];
}

const ECART = 8;

const Etincelles = () => <PastilleIcone fill={APLAT_DE_DOMAINE.progression} name="sparkles" size={26} />;

const IconeRonde = ({ uri, taille }: { uri: string | null | undefined; taille: number }) =>
  uri ? <OptimizedImage borderRadius={taille / 2} size={taille} uri={uri} /> : null;

/** Only the server's answer turns the choice into the member's prediction. */
export const PredictButton = memo(function PredictButton({ eventId, outcomes }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { data, isLoading } = useEventSentiment(eventId);
  const { pronostiquer, enCours } = usePronostiquer();
  const [largeur, setLargeur] = useState<number>();
  const fond = { backgroundColor: p.carte };
  if (isLoading) return null;

  if (data?.userPrediction) {
    const choisie = outcomes.find(({ code }) => code === data.userPrediction);
    return (
      <Animated.View entering={FadeIn.duration(300)} style={[styles.carte, styles.ligne, fond]}>
        <Etincelles />
        <IconeRonde taille={18} uri={choisie?.iconUrl} />
        <TexteV2 style={styles.souple} typo="corpsSerreFort">
          {`${t('eventDetail.yourPrediction')} ${choisie?.label ?? data.userPrediction}`}
        </TexteV2>
      </Animated.View>
    );
  }

  const expliquer = () =>
    showAlert(t('eventDetail.freePredictInfoTitle'), t('eventDetail.freePredictInfoBody'), [
      { text: t('common.gotIt'), style: 'cancel' },
    ]);

  return (
    <View style={[styles.carte, fond]}>
      <View style={styles.ligne}>
        <Etincelles />
        <TexteV2 style={styles.souple} typo="titreCarte">
          {t('eventDetail.freePredictTitle')}
        </TexteV2>
        <PastilleV2 libelle={t('eventDetail.freePredictBadge')} variante="gain" />
        <Touchable
          accessibilityLabel={t('eventDetail.freePredictMore')}
          accessibilityRole="button"
          containerStyle={styles.auBout}
          hitSlop={8}
          onPress={expliquer}
        >
          <Icon color={p.texteTertiaire} name="information-circle-outline" size={18} />
        </Touchable>
      </View>
      <TexteV2 couleur={p.texteSecondaire} typo="meta">
        {t('eventDetail.freePredictSubtitle')}
      </TexteV2>
      <View
        onLayout={({ nativeEvent }) => setLargeur(Math.floor((nativeEvent.layout.width - ECART) / 2))}
        style={styles.issues}
        testID="pronostic-issues"
      >
        {outcomes.map(({ code, label, iconUrl }) => (
          <Touchable
            accessibilityLabel={t('eventDetail.freePredictOption', { option: label })}
            accessibilityRole="button"
            activeOpacity={0.8}
            disabled={enCours}
            flat
            key={code}
            onPress={() => pronostiquer(eventId, code)}
            style={[
              styles.ligne,
              styles.issue,
              largeur ? { width: largeur } : styles.avantMesure,
              { backgroundColor: p.secondaire },
            ]}
            testID={`pronostic-issue-${code}`}
          >
            {enCours ? (
              <ActivityIndicator color={p.vertTexte} size="small" />
            ) : (
              <>
                <IconeRonde taille={21} uri={iconUrl} />
                <TexteV2 align="center" numberOfLines={2} style={styles.souple} typo="issue">
                  {label}
                </TexteV2>
              </>
            )}
          </Touchable>
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  carte: { gap: ESPACES_V2.m, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.bloc, borderCurve: 'continuous' },
  ligne: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  souple: { flexShrink: 1 },
  auBout: { marginLeft: 'auto' },
  issues: { flexDirection: 'row', flexWrap: 'wrap', gap: ECART, marginTop: ESPACES_V2.xs },
  issue: {
    justifyContent: 'center',
    minHeight: HAUTEURS_V2.bulle,
    padding: ESPACES_V2.m,
    borderRadius: RAYONS_V2.bulle,
  },
  avantMesure: { flexBasis: '48%', flexGrow: 1 },
});
