import type { TFunction } from 'i18next';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { enPhrases } from '#/core/format/spoken';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import type { Bet } from '#/features/betting/rules/bet';
import type { Event } from '#/features/events/event';
import { binaryIssueLabel, resolveOutcome } from '#/features/events/eventOutcomes';
import { amountTexts } from '#/features/wallet/hiddenAmounts';
import { Hachures } from '#/ui/bars/Hachures';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { type EtatDePosition, etatPris, type PositionEnJeu } from './moneyInPlay';

export const RAIL_CARD = { width: 214, radius: RAYONS_V2.bouton };

const PLAIN_STATES = {
  pool: ['bets.matchStatePooled', 'refonte.portefeuille.etat.pool'],
  partiel: ['bets.matchStatePartial', 'refonte.portefeuille.etat.partiel'],
  attente: ['bets.matchStateQueued', 'refonte.portefeuille.etat.attente'],
} as const;

/** The short text is seen, the long one is heard. */
function etatsDePosition(etat: EtatDePosition, t: TFunction) {
  if (etat.genre === 'defi') {
    const names = { adversaire: etat.adversaire };
    return { short: t('refonteV2.portefeuille.defiAvec', names), long: t('refonte.portefeuille.etat.defi', names) };
  }
  if (etat.genre === 'apparie') {
    return { short: t('bets.matchStateMatched'), long: t('refonte.portefeuille.etat.apparie', { count: etat.nombre }) };
  }
  const [short, long] = PLAIN_STATES[etat.genre];
  return { short: t(short), long: t(long) };
}

const libelleIssue = ({ event, issue }: Bet) =>
  (event && resolveOutcome(event as Event, issue)?.label) || binaryIssueLabel(issue, event?.issueA, event?.issueB);

function Pills({ outcome, state, isTaken }: { outcome: string; state: string; isTaken: boolean }) {
  const p = useRefonteV2();
  const isStacked = useTexteTresGrand();
  return (
    <View style={[styles.pills, isStacked && styles.stackedPills]}>
      {outcome ? (
        <View style={[styles.pill, { backgroundColor: p.encre, maxWidth: isStacked ? '100%' : '50%' }]}>
          <TexteV2 couleur={p.surEncre} numberOfLines={1} style={styles.shrinks} typo="metaGras">
            {outcome}
          </TexteV2>
        </View>
      ) : (
        <View />
      )}
      <View style={[styles.pill, styles.state, isTaken ? { backgroundColor: p.selection } : contour(p.piste)]}>
        {isTaken ? null : <Hachures style={styles.swatch} />}
        <TexteV2
          couleur={isTaken ? p.vertTexte : p.texteSecondaire}
          numberOfLines={1}
          style={styles.shrinks}
          typo="metaFort"
        >
          {state}
        </TexteV2>
      </View>
    </View>
  );
}

interface CarteDuRailProps {
  position: PositionEnJeu;
  masque: boolean;
  onPosition: (betId: string) => void;
}

export const CarteDuRail = memo(function CarteDuRail({ position, masque, onPosition }: CarteDuRailProps) {
  const { betId, titre, imageUrl, pari, montant, etat } = position;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const isWide = useTexteTresGrand();
  const outcome = libelleIssue(pari);
  const state = etatsDePosition(etat, t);
  const amount = amountTexts(montant, masque);
  const blank = <View style={[styles.image, { backgroundColor: p.secondaire }]} />;
  return (
    <Touchable
      accessibilityLabel={enPhrases(titre, `${outcome} · ${state.long}`, amount.spoken)}
      flat
      onPress={() => onPosition(betId)}
      scale="subtle"
      style={[styles.card, isWide && styles.wide, { backgroundColor: p.carte }]}
      testID={`portefeuille-position-${betId}`}
    >
      {imageUrl ? (
        <OptimizedImage
          contentFit="cover"
          decodeWidth={RAIL_CARD.width}
          siIntrouvable={blank}
          style={styles.image}
          uri={imageUrl}
        />
      ) : (
        blank
      )}
      <TexteV2 numberOfLines={2} style={styles.title} typo="titreEvenement">
        {titre}
      </TexteV2>
      <Pills isTaken={etatPris(etat.genre)} outcome={outcome} state={state.short} />
      <View style={styles.amount}>
        <TexteV2 style={styles.figures} typo="montant">
          {amount.shown}
        </TexteV2>
        <TexteV2 couleur={p.texteTertiaire} typo="uniteSerree">
          {'ZUV'}
        </TexteV2>
      </View>
    </Touchable>
  );
});

interface CarteAutresProps {
  nombre: number;
  montant: number;
  masque: boolean;
  onMesParis: () => void;
}

export const CarteAutres = memo(function CarteAutres({ nombre, montant, masque, onMesParis }: CarteAutresProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { shown, spoken } = amountTexts(montant, masque);
  const sentence = (amount: string) => t('refonte.portefeuille.autresPositions', { count: nombre, montant: amount });
  return (
    <Touchable
      accessibilityLabel={sentence(masque ? spoken : shown)}
      flat
      onPress={() => onMesParis()}
      scale="subtle"
      style={[styles.card, styles.others, { backgroundColor: p.carte }]}
      testID="portefeuille-autres-positions"
    >
      <TexteV2 couleur={p.texteSecondaire} style={styles.shrinks} typo="corpsSerreFort">
        {sentence(shown)}
      </TexteV2>
      <Icon color={p.texteTertiaire} name="chevron-forward" size={16} />
    </Touchable>
  );
});

const styles = StyleSheet.create({
  card: { flexGrow: 1, width: RAIL_CARD.width, padding: 10, borderRadius: RAIL_CARD.radius, borderCurve: 'continuous' },
  wide: { width: 280 },
  others: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: ESPACES_V2.m },
  image: { width: '100%', height: 84, borderRadius: RAYONS_V2.pastille },
  title: { flexGrow: 1, minHeight: 36, lineHeight: 18, marginTop: ESPACES_V2.m },
  pills: { flexDirection: 'row', justifyContent: 'space-between', gap: ESPACES_V2.s, marginTop: ESPACES_V2.m },
  stackedPills: { flexDirection: 'column', alignItems: 'flex-start' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: HAUTEURS_V2.pastille,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.pastille,
  },
  state: { flexShrink: 1, maxWidth: '100%' },
  shrinks: { flexShrink: 1 },
  swatch: { width: 12, height: 8 },
  amount: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.xs, marginTop: ESPACES_V2.ml },
  figures: { fontSize: 17, lineHeight: 22, letterSpacing: -0.35 },
});
