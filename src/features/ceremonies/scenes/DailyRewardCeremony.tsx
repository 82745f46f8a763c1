import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { formatNombre } from '#/core/format/amounts';
import { arriveeEnFondu, arriveeParLeBas } from '#/design/motion/arrivees';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { SOMBRE_V2 } from '#/design/tokens/colorSets';
import { fontFamily } from '#/design/tokens/fonts';
import { COMPOSANTS_V2, ESPACES_V2, MOUVEMENT_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { Flotte } from '#/features/ceremonies/kit/Flotte';
import { VoileCeremonie } from '#/features/ceremonies/kit/VoileCeremonie';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

const WEEK = [1, 2, 3, 4, 5, 6, 7];
const { feuille, encre, surEncre, or, piste, texteSecondaire } = SOMBRE_V2;

function CaseDuRail({ jour, faite }: { jour: number; faite: boolean }) {
  if (faite) {
    return (
      <View style={[styles.case, styles.faite]} testID="quotidien-jour-fait">
        <Icon color={surEncre} name="checkmark" size={16} weight="bold" />
      </View>
    );
  }
  const isChest = jour === WEEK.length;
  return (
    <View style={[styles.case, contour(isChest ? or : piste, 1.5)]}>
      {isChest ? (
        <Icon color={or} name="trophy-outline" size={18} />
      ) : (
        <TexteV2 couleur={texteSecondaire} typo="metaFort">
          {jour}
        </TexteV2>
      )}
    </View>
  );
}

interface Props {
  visible: boolean;
  dayStreak: number;
  rewards: readonly { xp?: number; bonus?: number }[];
  onDismiss: () => void;
}

export function DailyRewardCeremony({ visible, dayStreak, rewards, onDismiss }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const isCalm = useMouvementReduit();
  if (!visible) return null;

  const xp = rewards.reduce((sum, reward) => sum + (reward.xp ?? 0), 0);
  const bonus = rewards.reduce((sum, reward) => sum + (reward.bonus ?? 0), 0);
  const day = Math.max(1, dayStreak);
  const railDay = ((day - 1) % WEEK.length) + 1;
  const arrival = isCalm ? arriveeEnFondu(MOUVEMENT_V2.fonduReduit, 0) : arriveeParLeBas(300, 0);

  return (
    <VoileCeremonie onFermer={onDismiss} testID="ceremonie-quotidienne" visible>
      <Animated.View style={[styles.feuille, { paddingBottom: bottom + COMPOSANTS_V2.feuille.bas }, arrival]}>
        <View style={styles.poignee} />
        <Flotte>
          <ObjetIllustre objet="chest" taille={104} />
        </Flotte>
        <View style={styles.textes}>
          <TexteV2 accessibilityRole="header" align="center" couleur={texteSecondaire} typo="titreCarte">
            {t('refonteV2.notifsCeremonies.jourEtRecompense', { jour: day })}
          </TexteV2>
          {xp > 0 ? (
            <TexteV2 align="center" couleur={or} style={styles.xp} typo="montantHeros">
              {t('profile.succes.rewardXp', { xp: formatNombre(xp) })}
            </TexteV2>
          ) : null}
          {bonus > 0 ? (
            <TexteV2 align="center" couleur={or} typo="corpsSerreFort">
              {t('refonteV2.notifsCeremonies.bonusSemaine', { xp: formatNombre(bonus) })}
            </TexteV2>
          ) : null}
        </View>
        <View
          accessibilityLabel={t('refonteV2.notifsCeremonies.railLecteur', { jour: railDay, total: WEEK.length })}
          accessibilityRole="image"
          accessible
          style={styles.rail}
        >
          {WEEK.map((jour) => (
            <CaseDuRail faite={jour <= railDay} jour={jour} key={jour} />
          ))}
        </View>
        <TexteV2 align="center" couleur={texteSecondaire} typo="corpsSerre">
          {`${t('ceremony.daily.comeBack', { nextDay: day + 1 })} ${t('ceremony.daily.streakWarning')}`}
        </TexteV2>
        <BoutonV2
          libelle={t('common.continue')}
          onPress={onDismiss}
          pleineLargeur
          taille="feuille"
          testID="quotidien-continuer"
          variante="principal"
        />
      </Animated.View>
    </VoileCeremonie>
  );
}

const { haut, cotes, poignee } = COMPOSANTS_V2.feuille;

const styles = StyleSheet.create({
  feuille: {
    marginTop: 'auto',
    alignItems: 'center',
    gap: ESPACES_V2.lx,
    paddingTop: haut,
    paddingHorizontal: cotes,
    borderTopLeftRadius: RAYONS_V2.feuille,
    borderTopRightRadius: RAYONS_V2.feuille,
    backgroundColor: feuille,
  },
  poignee: { width: poignee.largeur, height: poignee.hauteur, borderRadius: RAYONS_V2.rond, backgroundColor: piste },
  textes: { gap: ESPACES_V2.xs },
  xp: { fontFamily: fontFamily.bold, fontSize: 34, lineHeight: 40, letterSpacing: -1 },
  rail: { flexDirection: 'row', alignSelf: 'stretch', gap: ESPACES_V2.s },
  case: { flex: 1, height: 40, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  faite: { ...contour(encre, 1.5), backgroundColor: encre },
});
