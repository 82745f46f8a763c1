import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { MemberRowsSkeleton } from '#/features/social/discovery/cards/MemberRow';
import { DiscoverSectionHeader } from '#/features/social/discovery/rails/DiscoverSectionHeader';
import { RailFailure } from '#/features/social/discovery/rails/PiedDeRail';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { ContactsNote } from './ContactsNote';
import type { ConsentementContacts, useContactsInscrits } from './contactQueries';
import { DejaSurZebrolan, type NamedMember } from './DejaSurZebrolan';
import { CONTACT_AVATAR } from './RangeeContact';

type Comparison = ReturnType<typeof useContactsInscrits>;

function ConsentCard({ onAccept }: { onAccept: () => void }) {
  const { t } = useTranslation();
  const { carte, texteSecondaire } = useRefonteV2();
  return (
    <View style={[styles.card, { backgroundColor: carte }]}>
      <TexteV2 accessibilityRole="header" typo="titreCarte">
        {t('inviterContacts.consent.title')}
      </TexteV2>
      <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
        {t('inviterContacts.consent.text')}
      </TexteV2>
      <BoutonV2
        libelle={t('inviterContacts.consent.accept')}
        onPress={onAccept}
        pleineLargeur
        style={styles.button}
        testID="contacts-consentir"
        variante="encre"
      />
    </View>
  );
}

function ComparisonState({ comparison: { data, isLoading, isError, refetch } }: { comparison: Comparison }) {
  const { t } = useTranslation();
  if (isLoading) return <MemberRowsSkeleton avatar={CONTACT_AVATAR} rows={2} withButton />;
  if (isError) return <RailFailure onRetry={refetch} rail="contacts" text={t('inviterContacts.members.failed')} />;
  if (!data) return <ContactsNote text={t('inviterContacts.members.noAddress')} />;
  if (data.indisponible) return <ContactsNote text={t('inviterContacts.members.unavailable')} />;
  if (data.quotaAtteint) return <ContactsNote text={t('inviterContacts.members.quota')} />;
  return data.inscrits.length === 0 ? <ContactsNote text={t('inviterContacts.members.none')} /> : null;
}

interface Props {
  consent: ConsentementContacts;
  comparison: Comparison;
  members: readonly NamedMember[];
  /** A search shows people, and nothing else. */
  isSearching: boolean;
}

/** Asks whether addresses may be compared, then shows who was found. */
export function MembersSection({ consent, comparison, members, isSearching }: Props) {
  const { t } = useTranslation();
  const openProfile = useOuvrirProfil();
  if (!consent.consenti)
    return consent.consenti === null || isSearching ? null : <ConsentCard onAccept={consent.consentir} />;
  return (
    <View>
      {isSearching && members.length === 0 ? null : (
        <DiscoverSectionHeader haut={ESPACES_V2.lx} title={t('inviterContacts.members.title')} />
      )}
      <DejaSurZebrolan inscrits={members} onOuvrirProfil={openProfile} />
      {isSearching ? null : (
        <>
          <ComparisonState comparison={comparison} />
          <BoutonV2
            libelle={t('inviterContacts.consent.withdraw')}
            onPress={consent.retirer}
            style={styles.withdraw}
            taille="petit"
            testID="contacts-retirer"
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: ESPACES_V2.xs,
    marginTop: ESPACES_V2.ml,
    marginHorizontal: MESURES_V2.marge,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.groupe,
  },
  button: { marginTop: ESPACES_V2.m },
  withdraw: { alignSelf: 'flex-start', marginTop: ESPACES_V2.m, marginLeft: MESURES_V2.marge },
});
