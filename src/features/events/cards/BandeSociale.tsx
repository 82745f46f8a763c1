import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { SUR_IMAGE_V2 } from '#/design/tokens/colors';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { MARQUE_GRAS, TexteAvecGras } from '#/ui/text/TexteAvecGras';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { RANGEE_A_AVATARS } from './PhotoDeLaUne';
import { type JoueurAvatar, PileV2 } from './PileV2';
import { OMBRE_SUR_IMAGE, voileDeLaUne } from './voileDeLaUne';

interface BandeSocialeProps {
  /** On the home, whose cards are all of one height. */
  accueil: boolean;
  joueurs: readonly JoueurAvatar[];
  noms: string | null;
  /** In hundredths of a ZUV. */
  mise: number;
  /** Bets of the day. */
  enDirect: number | null;
  /** Leads to the outcomes that don't fit. */
  lien: string | null;
  teinte?: number | undefined;
}

const { texte } = SUR_IMAGE_V2;

/** In a narrower window the amount stands alone: with its word it would cut the names. */
const LARGEUR_DES_MOTS = 375;

/** Who has bet and how much, on the lower edge of a photo. */
export function BandeSociale({ accueil, joueurs, noms, mise, enDirect, lien, teinte }: BandeSocialeProps) {
  const { t } = useTranslation();
  const misSeul = useWindowDimensions().width < LARGEUR_DES_MOTS;
  const gras = { couleur: texte, numberOfLines: 1, typo: 'metaGras' } as const;
  // In very large letters the line holds the amount or the names, not both.
  const miseSeule = useTexteTresGrand() && mise > 0;
  const misApart = accueil && !lien && !miseSeule;
  const qui = miseSeule ? null : noms;
  const combien = !misApart && mise > 0 ? formatZuv(mise) : null;
  return (
    <View style={[styles.bande, accueil && styles.avecAvatars]} testID="carte-une-rangee">
      {accueil && joueurs.length > 0 ? <PileV2 anneau={voileDeLaUne(teinte, false).anneau} joueurs={joueurs} /> : null}
      <View style={styles.ligne}>
        <TexteV2 {...gras} style={[styles.qui, OMBRE_SUR_IMAGE]}>
          {qui || (combien ? '' : ' ')}
        </TexteV2>
        {combien ? (
          <TexteV2 {...gras} style={[styles.combien, OMBRE_SUR_IMAGE]}>
            {qui ? `\u00A0· ${combien}` : combien}
          </TexteV2>
        ) : null}
      </View>
      {misApart && mise > 0 ? (
        <TexteAvecGras
          couleur={texte}
          couleurGras={texte}
          gras={formatZuv(mise, { unite: misSeul })}
          numberOfLines={1}
          style={OMBRE_SUR_IMAGE}
          texte={misSeul ? MARQUE_GRAS : t('refonteV2.accueil.zuvMises', { montant: MARQUE_GRAS })}
        />
      ) : null}
      {enDirect ? (
        <View style={styles.enDirect}>
          <View style={styles.point} />
          <TexteV2 {...gras} style={OMBRE_SUR_IMAGE}>
            {`+${enDirect}`}
          </TexteV2>
        </View>
      ) : null}
      {lien ? (
        <View style={styles.lien}>
          <TexteV2 {...gras} style={OMBRE_SUR_IMAGE}>
            {lien}
          </TexteV2>
          <Icon color={texte} name="chevron-forward" size={14} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bande: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  avecAvatars: { minHeight: RANGEE_A_AVATARS },
  ligne: { flex: 1, flexDirection: 'row' },
  // Where there is too little room, the names are cut, not the amount.
  qui: { flexShrink: 1 },
  combien: { flexShrink: 0 },
  enDirect: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s },
  point: { width: ESPACES_V2.s, height: ESPACES_V2.s, borderRadius: ESPACES_V2.s / 2, backgroundColor: texte },
  lien: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.micro },
});
