import { StyleSheet, View } from 'react-native';
import { formatAmountCentimes } from '#/core/format/currency';
import { fontFamily, monoFamilyV2 } from '#/design/tokens/fonts';
import { fs } from '#/design/tokens/typeScale';
import { Icon } from '#/ui/icon/Icon';
import { ChassisPartage } from './ChassisPartage';
import { PictureText } from './PictureText';
import { blancPartage, encresPartage } from './shareFrame';

/** From this many wins in a row, the picture says so. */
const STREAK_TO_TELL = 3;

/** Its texts come translated. */
interface Props {
  username: string;
  eventTitle: string;
  issue: string;
  winAmount: number;
  currentStreak: number;
  invitation: string;
  titre: string;
  unite: string;
  serie: string;
  date: string;
}

/** The picture of a win. */
export function VictoryCard({ username, eventTitle, issue, winAmount, currentStreak, ...texts }: Props) {
  const mentionBas = (currentStreak >= STREAK_TO_TELL && texts.serie) || username;
  const won = `+${formatAmountCentimes(winAmount)}`;
  return (
    <ChassisPartage halo={0.2} invitation={texts.invitation} mentionBas={mentionBas} mentionHaut={texts.date}>
      <View style={styles.colonne}>
        <View style={styles.sceau}>
          <Icon color={encresPartage.surAccent} name="trophy" size={21} />
        </View>
        <PictureText style={styles.titre}>{texts.titre}</PictureText>
        <View style={styles.montant}>
          <PictureText style={styles.chiffres}>{won}</PictureText>
          <PictureText style={styles.unite}>{texts.unite}</PictureText>
        </View>
        <View style={styles.meta}>
          <PictureText style={styles.issue}>{issue}</PictureText>
          <View style={styles.point} />
          <PictureText style={styles.evenement}>{eventTitle}</PictureText>
        </View>
      </View>
    </ChassisPartage>
  );
}

const { accent, texte, secondaire, tertiaire } = encresPartage;

const styles = StyleSheet.create({
  colonne: { alignItems: 'center', gap: 10 },
  sceau: {
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: accent,
    alignItems: 'center',
    justifyContent: 'center',
  },
  titre: { fontFamily: fontFamily.bold, fontSize: fs(18), color: texte },
  montant: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  chiffres: { fontFamily: monoFamilyV2.semiBold, fontSize: 38, fontVariant: ['tabular-nums'], color: accent },
  unite: { fontFamily: fontFamily.semiBold, fontSize: fs(12), color: tertiaire },
  meta: { flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '100%' },
  issue: { maxWidth: '45%', fontFamily: fontFamily.semiBold, fontSize: fs(11.5), color: texte },
  point: { width: 3, height: 3, borderRadius: 1.5, backgroundColor: blancPartage(0.3) },
  evenement: { flexShrink: 1, fontFamily: fontFamily.regular, fontSize: fs(11.5), color: secondaire },
});
