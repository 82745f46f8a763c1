import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { localeDesDates } from '#/core/format/dates';
import { enPhrases } from '#/core/format/spoken';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { estVivant } from '#/features/betting/model/betStakes';
import { dateDeCarte, libelleOrigine } from '#/features/betting/model/cardTexts';
import { peutContester } from '#/features/betting/model/dispute';
import { CLE_ETAT, deriveDuelState } from '#/features/betting/model/duel';
import type { Bet } from '#/features/betting/rules/bet';
import { aPlusDeDeuxIssues } from '#/features/events/eventOutcomes';
import { parisFermes } from '#/features/events/model/bettingWindow';
import { LigneMeta } from '#/ui/text/LigneMeta';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { ActionsDeCarte } from './ActionsDeCarte';
import { enFace } from './enFace';
import { issueDuPari } from './issueDuPari';
import { lectureDesMontants, PiedDuPari } from './PiedDuPari';
import { RangeeDuel } from './RangeeDuel';
import { VignetteDuPari } from './VignetteDuPari';

interface CartePariProps {
  bet: Bet;
  /** The event's picture. */
  thumbUri?: string | null | undefined;
  onOuvrir: (bet: Bet) => void;
  onDefier?: ((bet: Bet) => void) | undefined;
  onContester: (bet: Bet) => void;
  /** Moved on by the screen: dates pass midnight, and a result can't be questioned for ever. */
  maintenant: number;
  testID?: string | undefined;
}

/** One of the member's bets: what it is on, who stands against it, what it may bring or has brought. */
export const CartePariV2 = memo(function CartePariV2(props: CartePariProps) {
  const { bet, thumbUri, onOuvrir, onDefier, onContester, maintenant, testID } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const { kind } = deriveDuelState(bet);
  const adversaire = enFace(bet, t);
  const issue = issueDuPari(bet);
  const prendDesDefis = !aPlusDeDeuxIssues(bet.event) && !parisFermes(bet.event, maintenant);
  const titre = bet.event?.title || t('bets.event');
  const etat = t(CLE_ETAT[kind]);
  const suite = [dateDeCarte(bet, localeDesDates(), t, maintenant), libelleOrigine(bet, t)].filter(Boolean).join(' · ');

  return (
    <View style={[styles.carte, { backgroundColor: p.carte }]} testID={testID}>
      <Touchable
        accessibilityLabel={enPhrases(
          t('refonteV2.mesParis.carte.lecture', {
            titre,
            etat: `${etat}, ${suite}`,
            issue,
            adversaire: adversaire.texte,
          }),
          lectureDesMontants(bet, t),
        )}
        flat
        onPress={() => onOuvrir(bet)}
        scale="subtle"
        style={styles.corps}
      >
        <View style={styles.entete}>
          <VignetteDuPari categorie={bet.event?.category} uri={thumbUri} />
          <View style={styles.textes}>
            <TexteV2 numberOfLines={tresGrand ? undefined : 2} typo="titreCarte">
              {titre}
            </TexteV2>
            <LigneMeta
              morceaux={[{ fort: etat, typo: 'metaGras', couleur: kind === 'won' ? p.vertTexte : p.texte }, suite]}
            />
          </View>
        </View>
        <RangeeDuel adversaire={adversaire} fini={!estVivant(bet)} issue={issue} />
        <PiedDuPari bet={bet} />
      </Touchable>
      <ActionsDeCarte
        onContester={peutContester(bet, maintenant) ? () => onContester(bet) : undefined}
        onDefier={onDefier && adversaire.personne && prendDesDefis ? () => onDefier(bet) : undefined}
      />
    </View>
  );
});

const REMBOURRAGE = 12;

const styles = StyleSheet.create({
  carte: {
    marginHorizontal: MESURES_V2.marge,
    marginBottom: 10,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  corps: { gap: ESPACES_V2.ml, padding: REMBOURRAGE },
  entete: { flexDirection: 'row', alignItems: 'flex-start', gap: ESPACES_V2.ml },
  textes: { flex: 1, gap: ESPACES_V2.micro },
});
