import { type NavigationAction, useIsFocused } from '@react-navigation/native';
import { memo, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { formatNombre } from '#/core/format/amounts';
import { shareText } from '#/core/links/shareText';
import { allerALOnglet } from '#/core/navigation/tabRequests';
import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useScreenMountSpan } from '#/core/useScreenMountSpan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { tabBarClearance } from '#/design/tokens/spacing';
import { useAuth } from '#/features/auth/useAuth';
import type { PredictorLeaderboardRow } from '#/features/predictions/records';
import { useReferralInfo } from '#/features/progression/referral/referralQueries';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { SegmentsV2 } from '#/ui/controls/SegmentsV2';
import { Icon } from '#/ui/icon/Icon';
import { LongList, type LongListRef, type RowProps } from '#/ui/lists/LongList';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { useRegisterScrollToTop } from '#/ui/navBar/scrollToTop';
import { useNavBarAutoHide } from '#/ui/navBar/useNavBarAutoHide';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleOrdinaire } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { LigneClassement, type OnJoueur } from './LigneClassement';
import { useExposant } from './ordinals';
import { lirePeriode, PERIODES } from './rankingRules';
import { libelleDePeriode, messageDePartage, periodeCourte } from './rankingTexts';
import { TeteDuClassement } from './TeteDuClassement';
import { type Arrivee, type Classement, cleDuJoueur, useClassement } from './useClassement';

const BOUTON_PARTAGER = 40;

interface Props extends Arrivee {
  navigation: { dispatch: (action: NavigationAction) => void };
}

const Ligne = memo(({ item, shared }: RowProps<PredictorLeaderboardRow, OnJoueur>) => (
  <LigneClassement ligne={item} onJoueur={shared} />
));

function useOuvrirJoueur(navigation: Props['navigation']): OnJoueur {
  const monId = useAuth().user?.id;
  const ouvrirProfil = useOuvrirProfil();
  return ({ isMe, userId }) => (isMe || userId === monId ? allerALOnglet(navigation, 'Profile') : ouvrirProfil(userId));
}

export function ClassementScreen({ navigation, ...arrivee }: Props) {
  useScreenMountSpan('Classement');
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const visible = useIsFocused();
  const classement = useClassement(arrivee, visible);
  const maintenant = useMaintenantMinute(visible);
  const onJoueur = useOuvrirJoueur(navigation);
  const { proprietesScroll } = useNavBarAutoHide();
  const liste = useRef<LongListRef<PredictorLeaderboardRow>>(null);
  useRegisterScrollToTop('classement', () => liste.current?.scrollToOffset({ offset: 0, animated: true }));

  const changerDePeriode = (cle: string) => {
    classement.choisirPeriode(lirePeriode(cle));
    liste.current?.scrollToOffset({ offset: 0, animated: false });
  };

  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="classement">
      <View style={styles.entete}>
        <TexteV2 accessibilityRole="header" numberOfLines={1} style={styles.page} typo="titreEcran">
          {t('refonte.classement.titre')}
        </TexteV2>
        <BoutonPartager classement={classement} visible={visible} />
      </View>
      {/* Four words side by side would break in the middle at the largest sizes. */}
      <EchelleOrdinaire>
        <SegmentsV2
          actif={classement.periode}
          onChange={changerDePeriode}
          options={PERIODES.map((cle) => ({ cle, libelle: libelleDePeriode(cle, t) }))}
          role="onglets"
          serres
          style={styles.periodes}
          testID="classement-periode"
        />
      </EchelleOrdinaire>
      <LongList
        contentContainerStyle={{ paddingBottom: bottom + tabBarClearance.standard }}
        data={classement.listees}
        keyOf={cleDuJoueur}
        ListFooterComponent={classement.charge ? <Pied classement={classement} /> : null}
        ListHeaderComponent={<TeteDuClassement classement={classement} maintenant={maintenant} onJoueur={onJoueur} />}
        maintainVisibleContentPosition={{ disabled: true }}
        onEndReached={classement.suite?.onEndReached}
        onEndReachedThreshold={0.5}
        onScroll={proprietesScroll.onScroll}
        Row={Ligne}
        ref={liste}
        refreshControl={<TirerPourActualiser {...classement.actualisation} />}
        shared={onJoueur}
        testID="classement-liste"
      />
    </View>
  );
}

function BoutonPartager({ classement, visible }: { classement: Classement; visible: boolean }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const exposant = useExposant();
  const code = useReferralInfo({ enabled: visible }).data?.referralCode;
  const { moi, portee, saison } = classement;
  const periode = saison?.name ?? periodeCourte(classement.periode, t);
  return (
    <Touchable
      accessibilityLabel={t('refonte.classement.partager')}
      accessibilityRole="button"
      hitSlop={(MESURES_V2.cible - BOUTON_PARTAGER) / 2}
      onPress={() => shareText('', messageDePartage({ moi, portee, periode, code }, t, exposant))}
      style={[styles.partager, { backgroundColor: p.carte }]}
      testID="classement-partager"
    >
      <Icon color={p.texte} name="export" size={20} />
    </Touchable>
  );
}

function Pied({ classement }: { classement: Classement }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const { deplier, total, suite } = classement;
  return (
    <View style={styles.pied}>
      {deplier ? (
        <BoutonV2
          libelle={t('refonte.classement.voirLesJoueurs', { count: total, n: formatNombre(total) })}
          onPress={deplier}
          pleineLargeur
          taille="grand"
          testID="classement-voir-tout"
        />
      ) : null}
      {suite && !suite.hasFailed ? <SqueletteV2 hauteur={44} rayon={RAYONS_V2.boutonGrand} /> : null}
      {suite?.hasFailed ? (
        <BoutonV2
          libelle={t('refonte.classement.suiteEnPanne')}
          onPress={suite.retry}
          pleineLargeur
          taille="grand"
          testID="classement-suite-reessayer"
        />
      ) : null}
      <TexteV2 align="center" couleur={texteTertiaire} typo="petit">
        {t('refonte.classement.mention')}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  entete: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: MESURES_V2.entete,
    paddingHorizontal: MESURES_V2.marge,
  },
  partager: {
    width: BOUTON_PARTAGER,
    height: BOUTON_PARTAGER,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.rond,
  },
  periodes: { marginHorizontal: MESURES_V2.marge, marginBottom: ESPACES_V2.m },
  pied: { gap: ESPACES_V2.l, paddingTop: ESPACES_V2.ml, paddingHorizontal: MESURES_V2.marge },
});
