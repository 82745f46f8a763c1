import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { textOf } from '#/core/api/servedRows';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { blockerLists, cleTypePaiement, compterBlocages } from '#/features/deletion/deletionRules';
import { dayAndMonth } from '#/features/deletion/deletionTexts';
import type { AccountDeletion } from '#/features/deletion/useAccountDeletion';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Actions, Box, coins, ViewFrame } from './viewParts';

const titleOf = (served: unknown) => textOf(served) ?? '—';

function familiesOf(t: TFunction, language: string, blockers: AccountDeletion['blockers']) {
  const { bets, klashs, proposals, payments } = blockerLists(blockers);
  const families = [
    {
      heading: t('settings.delete.blockedBets', { count: bets.length }),
      lines: bets.map(({ eventTitle, matchedAmount = 0, amount }) =>
        t('settings.delete.blockedBetLine', {
          titre: titleOf(eventTitle),
          montant: coins(matchedAmount > 0 ? matchedAmount : amount),
        }),
      ),
    },
    {
      heading: t('settings.delete.blockedKlashs', { count: klashs.length }),
      lines: klashs.map(({ eventTitle, remaining }) =>
        t('settings.delete.blockedKlashLine', { titre: titleOf(eventTitle), montant: coins(remaining) }),
      ),
    },
    {
      heading: t('settings.delete.blockedProposals', { count: proposals.length }),
      lines: proposals.map(({ amount, expiresAt }) =>
        t('settings.delete.blockedProposalLine', { montant: coins(amount), date: dayAndMonth(expiresAt, language) }),
      ),
    },
    {
      heading: t('refonteV2.cloture.paiementsBloquants', { count: payments.length }),
      lines: payments.map(({ kind, amount, reference = '—' }) =>
        t('refonteV2.cloture.paiementBloquantLigne', {
          type: t(cleTypePaiement(kind)),
          montant: coins(amount),
          reference,
        }),
      ),
    },
  ];
  return families.filter(({ lines }) => lines.length > 0);
}

const ICON = 16;

export function BlockersView({ deletion: { blockers, eligibility, recheck, close } }: { deletion: AccountDeletion }) {
  const { t, i18n } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const { paiements: count, total } = compterBlocages(blockers);
  const onlyPayments = count === total;
  return (
    <ViewFrame
      intro={onlyPayments ? t('refonteV2.cloture.paiementsIntro', { count }) : t('settings.delete.blockedIntro')}
      testID="suppression-blocages"
      title={onlyPayments ? t('refonteV2.cloture.paiementsTitre', { count }) : t('settings.delete.blockedTitle')}
    >
      {familiesOf(t, i18n.language, blockers).map(({ heading, lines }) => (
        <Box key={heading}>
          <View style={styles.heading}>
            <Icon color={texteSecondaire} name="time-outline" size={ICON} />
            <TexteV2 style={styles.words} typo="corpsFort">
              {heading}
            </TexteV2>
          </View>
          {lines.map((line, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two lines may say the same, and none keeps a state.
            <TexteV2 couleur={texteSecondaire} key={index} style={styles.line} typo="corpsSerre">
              {line}
            </TexteV2>
          ))}
        </Box>
      ))}
      <Actions
        on={{
          libelle: t('settings.delete.blockedRecheck'),
          chargement: eligibility.isFetching,
          onPress: recheck,
          testID: 'suppression-reverifier',
        }}
        out={{ libelle: t('common.close'), onPress: close }}
      />
    </ViewFrame>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  words: { flex: 1 },
  line: { marginLeft: ICON + ESPACES_V2.m },
});
