import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { matiereDeux } from '#/design/color/materials';
import { SOMBRE_V2 } from '#/design/tokens/colorSets';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import { filet } from '#/design/tokens/surfaceStyles';
import { CarteCeremonie } from '#/features/ceremonies/kit/CarteCeremonie';
import { CouronneCrans } from '#/features/ceremonies/kit/CouronneCrans';
import { Flotte } from '#/features/ceremonies/kit/Flotte';
import { type LigneCeremonie, RegistreCeremonie } from '#/features/ceremonies/kit/RegistreCeremonie';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { TexteV2 } from '#/ui/text/TexteV2';

const MATIERE = matiereDeux(162);
const TROPHY = 124;

const Trophy = () => (
  <View style={styles.trophy}>
    <CouronneCrans rayon={70} />
    <Flotte>
      <ObjetIllustre objet="a-win" taille={TROPHY} />
    </Flotte>
  </View>
);

function Amount({ winAmount }: { winAmount: number }) {
  const { t } = useTranslation();
  const figure = formatZuv(winAmount, { signe: true, unite: false });
  // Worked out, since a browser doesn't shrink a text to fit.
  const fontSize = Math.min(44, 380 / figure.length);
  return (
    <View accessibilityLabel={formatZuv(winAmount, { signe: true })} accessible role="group" style={styles.amount}>
      <TexteV2
        couleur={SOMBRE_V2.vertTexte}
        numberOfLines={1}
        style={[styles.figure, { fontSize }]}
        testID="victoire-montant"
        typo="montantHeros"
      >
        {figure}
      </TexteV2>
      <TexteV2 couleur={OBSIDIENNE.texteSecondaire} typo="unite">
        {t('currency.zuv')}
      </TexteV2>
    </View>
  );
}

interface Props {
  winAmount: number;
  eventTitle?: string;
  issue?: string;
  lignes: LigneCeremonie[];
  /** Its buttons. */
  children: ReactNode;
}

export function WinCard({ winAmount, eventTitle, issue, lignes, children }: Props) {
  const { t } = useTranslation();
  return (
    <CarteCeremonie matiere={MATIERE} perche={<Trophy />} remontee={54} style={styles.card} testID="victoire-carte">
      <View style={styles.head}>
        <TexteV2 accessibilityRole="header" align="center" couleur={OBSIDIENNE.texteSecondaire} typo="titreCarte">
          {t('ceremony.win.shareVictory')}
        </TexteV2>
        <Amount winAmount={winAmount} />
        {eventTitle && issue ? (
          <TexteV2 align="center" couleur={OBSIDIENNE.texte} numberOfLines={3} typo="corpsSerre">
            {`${eventTitle} · ${t('refonteV2.notifsCeremonies.tuAvaisDit')} `}
            <TexteV2 couleur={OBSIDIENNE.texte} typo="titreCarte">
              {issue}
            </TexteV2>
          </TexteV2>
        ) : null}
      </View>
      {lignes.length > 0 ? (
        <View style={styles.ledger}>
          <RegistreCeremonie lignes={lignes} />
        </View>
      ) : null}
      <TexteV2 align="center" couleur={OBSIDIENNE.texteSecondaire} typo="meta">
        {t('ceremony.win.credited')}
      </TexteV2>
      <View style={styles.buttons}>{children}</View>
    </CarteCeremonie>
  );
}

const styles = StyleSheet.create({
  card: { gap: ESPACES_V2.l },
  trophy: { width: TROPHY, height: TROPHY },
  // The crown reaches below the trophy.
  head: { gap: ESPACES_V2.xs, marginTop: ESPACES_V2.l },
  amount: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'center', gap: ESPACES_V2.s },
  figure: { lineHeight: 52 },
  ledger: { ...filet(OBSIDIENNE.filetVertical, 'haut'), paddingTop: ESPACES_V2.l },
  buttons: { flexDirection: 'row', gap: ESPACES_V2.m },
});
