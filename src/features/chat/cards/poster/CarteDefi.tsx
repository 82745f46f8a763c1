import { memo, type ReactNode } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useV2Palette } from '#/design/theme/useTheme';
import { fontFamily, monoFamilyV2 } from '#/design/tokens/fonts';
import { fs } from '#/design/tokens/typeScale';
import { OPACITE_ETEINTE } from '#/features/chat/cards/challenge/defi';
import { LARGEUR_CARTE_DEFI } from '#/features/chat/cards/challenge/pendingStyles';
import { HeureDeCarte, type Horodatage } from '#/features/chat/cards/HeureDeCarte';
import { ZoneDeCarte } from '#/features/chat/cards/ZoneDeCarte';
import { Icon } from '#/ui/icon/Icon';
import { Text } from '#/ui/text/Text';
import { CarteKlash, cadreInterieur } from './CarteKlash';

const LARGEUR_SUR_AFFICHE = Math.min(352, Math.round(Dimensions.get('window').width * 0.9));

interface InterieurProps {
  icone: string;
  kicker: string;
  titre: string;
  eteint?: boolean;
  /** The content stands on a poster. */
  fondKlash?: boolean;
  pied?: ReactNode;
  children?: ReactNode;
}

function useEncres(fondKlash?: boolean, eteint?: boolean) {
  const { onPhoto, accent, text } = useV2Palette();
  if (fondKlash) {
    const encre = eteint ? onPhoto.textSecondary : onPhoto.text;
    return { icone: eteint ? encre : accent.text, kicker: encre, titre: encre };
  }
  const encre = eteint ? text.tertiary : accent.text;
  return { icone: encre, kicker: encre, titre: eteint ? text.secondary : text.primary };
}

function InterieurCarte({ icone, kicker, titre, eteint, fondKlash, pied, children }: InterieurProps) {
  const encres = useEncres(fondKlash, eteint);
  return (
    <>
      <View style={styles.entete}>
        <Icon color={encres.icone} name={icone} size={fondKlash ? 14 : 13} />
        <Text color={encres.kicker} style={[styles.kicker, fondKlash && styles.kickerSurAffiche]}>
          {kicker}
        </Text>
      </View>
      <Text color={encres.titre} numberOfLines={2} style={[styles.titre, fondKlash && styles.titreSurAffiche]}>
        {titre}
      </Text>
      {children}
      {pied ? <View style={styles.pied}>{pied}</View> : null}
    </>
  );
}

type CarteDefiProps = InterieurProps & Horodatage & { sortant: boolean; onPress?: () => void };

/** A bubble for any content about a challenge, plain or on a poster. */
export const CarteDefi = memo(function CarteDefi({ sortant, heure, accuse, onPress, ...interieur }: CarteDefiProps) {
  const { chatOwn, chatPeer, text } = useV2Palette();
  const { kicker, titre, eteint, fondKlash } = interieur;
  const contenu = <InterieurCarte {...interieur} />;
  const bulle = {
    width: fondKlash ? LARGEUR_SUR_AFFICHE : LARGEUR_CARTE_DEFI,
    backgroundColor: sortant ? chatOwn.fill : chatPeer.fill,
    opacity: eteint ? OPACITE_ETEINTE : 1,
  };
  return (
    <ZoneDeCarte
      accessibilityLabel={onPress && titre}
      onPress={onPress}
      opaciteAppuyee={0.8}
      style={[styles.bulle, sortant ? styles.mienne : styles.sienne, bulle]}
    >
      {fondKlash ? (
        <CarteKlash cle={`${kicker}|${titre}`}>{contenu}</CarteKlash>
      ) : (
        <View style={[cadreInterieur, { backgroundColor: chatPeer.nested }]}>{contenu}</View>
      )}
      <HeureDeCarte
        accuse={accuse}
        encre={sortant ? chatOwn.onFillMuted : text.secondary}
        heure={heure}
        style={styles.heure}
      />
    </ZoneDeCarte>
  );
});

const styles = StyleSheet.create({
  bulle: {
    maxWidth: '100%',
    padding: 5,
    paddingBottom: 6,
    borderRadius: radiusV2.groupAvatar,
    borderCurve: 'continuous',
  },
  mienne: { borderBottomRightRadius: radiusV2.queueBulle },
  sienne: { borderBottomLeftRadius: radiusV2.queueBulle },
  entete: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  kicker: { fontFamily: monoFamilyV2.semiBold, fontSize: fs(9), lineHeight: 12 },
  kickerSurAffiche: { fontSize: fs(10.5), lineHeight: 14 },
  titre: { fontSize: fs(12.5), lineHeight: Math.round(fs(12.5) * 13.2) / 10, letterSpacing: -0.23, marginTop: 7 },
  titreSurAffiche: { fontFamily: fontFamily.medium },
  pied: { marginTop: 9, paddingTop: 9 },
  heure: { marginTop: 5, marginRight: 5 },
});
