import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatAmountCentimes } from '#/core/format/currency';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { coinsBulle } from '#/features/chat/bubbles/bubbleTokens';
import { largeurCarteDefiV2 } from '#/features/chat/cards/cardWidths';
import { HeureDeCarte, type Horodatage } from '#/features/chat/cards/HeureDeCarte';
import { ZoneDeCarte } from '#/features/chat/cards/ZoneDeCarte';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { CarteKlash } from './CarteKlash';

interface Commun {
  titre: string;
  /** Of an event that is no longer open. */
  mention?: string;
  onParier?: () => void;
  onOuvrir?: () => void;
}

interface PlaqueProps extends Commun {
  kicker: string;
  montantTexte: string;
  libelleA11y: string;
}

function PlaqueDefiLigue({ kicker, titre, montantTexte, libelleA11y, mention, onParier, onOuvrir }: PlaqueProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const parier = t('bubble.event.challenge.bet');
  return (
    <>
      <ZoneDeCarte
        accessibilityHint={onOuvrir && t('bubble.event.challenge.ouvrirA11y')}
        accessibilityLabel={libelleA11y}
        onPress={onOuvrir}
        testID={onOuvrir && 'defi-ligue-ouvrir'}
      >
        <View style={styles.kicker}>
          <Icon color={p.texte} name="flash" size={14} weight="fill" />
          <TexteV2 numberOfLines={2} style={styles.libre} typo="metaGras">
            {kicker}
          </TexteV2>
        </View>
        <TexteV2 numberOfLines={3} style={styles.titre} typo="titreCarte">
          {titre}
        </TexteV2>
        <TexteV2 style={styles.mise} typo="corpsSerreGras">
          {montantTexte}
        </TexteV2>
      </ZoneDeCarte>
      {onParier ? (
        <BoutonV2
          accessibilityLabel={`${parier}, ${titre}`}
          libelle={parier}
          onPress={onParier}
          pleineLargeur
          style={styles.suite}
          taille="grand"
          testID="cta-group-bet"
          variante="principal"
        />
      ) : null}
      {mention ? (
        <TexteV2 couleur={p.texteSecondaire} style={styles.suite} testID="defi-ligue-mention" typo="metaGras">
          {mention}
        </TexteV2>
      ) : null}
    </>
  );
}

interface CarteDefiLigueProps extends Commun, Horodatage {
  sortant: boolean;
  nomAuteur: string;
  /** The label of the challenger's side. */
  camp: string;
  montant: number;
  ouvert: boolean;
}

/** A challenge thrown at a whole league. */
export const CarteDefiLigueV2 = memo(function CarteDefiLigueV2({
  sortant,
  titre,
  nomAuteur,
  camp,
  montant: centimes,
  ouvert,
  mention,
  onParier,
  onOuvrir,
  heure,
  accuse,
}: CarteDefiLigueProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const width = largeurCarteDefiV2(useWindowDimensions().width);
  const montant = formatAmountCentimes(centimes);
  const kicker = sortant
    ? t('bubble.event.challenge.groupChallengeKickerMoi')
    : t('bubble.event.challenge.groupChallengeKicker', { name: nomAuteur });
  const lu = sortant
    ? t('bubble.event.challenge.groupA11yMoi', { titre, montant, camp })
    : t('bubble.event.challenge.groupA11y', { qui: nomAuteur, titre, montant, camp });

  return (
    <View
      style={[styles.coque, coinsBulle(sortant), { width, backgroundColor: p.carteConversation }]}
      testID="defi-ligue-v2"
    >
      <CarteKlash cle={`${kicker}|${titre}`}>
        <PlaqueDefiLigue
          kicker={kicker}
          libelleA11y={lu}
          mention={ouvert ? undefined : mention}
          montantTexte={t('bubble.event.challenge.amountOnSide', { amount: montant, side: camp })}
          onOuvrir={onOuvrir}
          onParier={ouvert && !sortant ? onParier : undefined}
          titre={titre}
        />
      </CarteKlash>
      <HeureDeCarte accuse={accuse} encre={p.texteTertiaire} heure={heure} style={styles.heure} />
    </View>
  );
});

const styles = StyleSheet.create({
  coque: { maxWidth: '100%', padding: ESPACES_V2.s },
  kicker: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s },
  libre: { flex: 1 },
  titre: { marginTop: ESPACES_V2.s },
  mise: { marginTop: ESPACES_V2.xs, fontVariant: ['tabular-nums'] },
  suite: { marginTop: ESPACES_V2.ml },
  heure: { marginTop: ESPACES_V2.xs, paddingHorizontal: ESPACES_V2.xs },
});
