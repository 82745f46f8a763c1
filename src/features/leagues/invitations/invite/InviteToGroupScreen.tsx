import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { Routes } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { normaliserRecherche } from '#/features/events/pickers/normaliserRecherche';
import { usePartagerLienLigue } from '#/features/leagues/invitations/usePartagerLienLigue';
import { useGroupDetail } from '#/features/leagues/leagueQueries';
import { cardPiece } from '#/features/leagues/page/kit/cardStyles';
import { Placeholders } from '#/features/leagues/page/kit/Placeholders';
import { isUnread, SectionFailure } from '#/features/leagues/page/kit/SectionFailure';
import { droitsLus, peutInviter } from '#/features/leagues/rights';
import { ManagementPage } from '#/features/leagues/settings/ManagementPage';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { ChampRechercheV2 } from '#/ui/controls/ChampRechercheV2';
import { Rangee } from '#/ui/controls/Rangee';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { ActionCollee } from '#/ui/sheets/ActionCollee';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import type { FriendToInvite } from './friendsToInvite';
import { RangeeAmi } from './RangeeAmi';
import { useInviteFriends } from './useInviteFriends';

type Props = NativeStackScreenProps<Routes, 'InviteToGroupScreen'>;

interface Shared {
  firstId: string | undefined;
  selection: readonly string[];
  toggle: (friendId: string) => void;
}

const FriendRow = memo(function FriendRow({ item, shared }: RowProps<FriendToInvite, Shared>) {
  const { id } = item.ami;
  return (
    <RangeeAmi
      {...item}
      coche={shared.selection.includes(id)}
      onBasculer={shared.toggle}
      premiere={id === shared.firstId}
    />
  );
});

const keyOf = ({ ami }: FriendToInvite) => ami.id;
const typeOf = ({ etat }: FriendToInvite) => etat;

export function InviteToGroupScreen({ navigation, route: { params } }: Props) {
  const { t } = useTranslation();
  const { data: group } = useGroupDetail(params.groupId);
  const isBarred = group && !peutInviter(group.invitePolicy, group.myRole);
  return (
    <ManagementPage testID="ligue-inviter-amis" titre={t('refonteV2.gestionLigue.inviterTitre')}>
      {isBarred ? (
        <EtatV2
          icone="lock-closed-outline"
          phrase={t(`ligueReglages.refus.invitation.${droitsLus(group).invitePolicy}`)}
          titre={t('refonteV2.gestionLigue.invitationsReservees')}
          type="vide"
        />
      ) : (
        <FriendPicker groupId={params.groupId} key={params.groupId} name={group?.name} onDone={navigation.goBack} />
      )}
    </ManagementPage>
  );
}

function FriendPicker({ groupId, name, onDone }: { groupId: string; name: string | undefined; onDone: () => void }) {
  const { t } = useTranslation();
  const { carte } = useRefonteV2();
  const [search, setSearch] = useState('');
  const { friends, isLoading, rows, selection, isSending, toggle, send } = useInviteFriends(groupId, onDone);
  const shareLink = usePartagerLienLigue(groupId, name);
  const sought = normaliserRecherche(search);
  const listed = isLoading ? [] : rows.filter(({ ami }) => normaliserRecherche(ami.username).includes(sought));
  const count = selection.length;

  const nobody = () => {
    if (isUnread(friends)) return <SectionFailure query={friends} titre={t('states.errorTitle')} />;
    if (isLoading) return <Placeholders count={5} hauteur={52} />;
    if (rows.length > 0) return <EtatV2 compact titre={t('refonteV2.gestionLigue.aucunAmiTrouve')} type="vide" />;
    return (
      <EtatV2
        compact
        icone="people-outline"
        phrase={t('refonteV2.gestionLigue.aucunAmiPhrase')}
        titre={t('refonteV2.gestionLigue.aucunAmiTitre')}
        type="vide"
      />
    );
  };

  return (
    <KeyboardSafeView>
      <View style={styles.search}>
        <ChampRechercheV2
          indice={t('refonteV2.gestionLigue.chercherUnAmi')}
          onTexte={setSearch}
          testID="inviter-recherche"
          valeur={search}
        />
      </View>
      <LongList
        data={listed}
        keyOf={keyOf}
        ListEmptyComponent={nobody()}
        ListHeaderComponent={
          sought ? null : (
            <View style={[cardPiece(carte, true, true), styles.link]}>
              <Rangee
                icone="link"
                libelle={t('refonteV2.gestionLigue.partagerLeLien')}
                onPress={shareLink}
                premiere
                sousTexte={t('refonteV2.gestionLigue.partagerLeLienAide')}
                testID="inviter-lien"
              />
            </View>
          )
        }
        maintainVisibleContentPosition={{ disabled: true }}
        Row={FriendRow}
        shared={{ firstId: listed[0]?.ami.id, selection, toggle }}
        testID="inviter-liste"
        typeOf={typeOf}
      />
      <ActionCollee>
        <BoutonV2
          chargement={isSending}
          desactive={count === 0}
          libelle={
            count === 0
              ? t('refonteV2.gestionLigue.choisirDesAmis')
              : t('refonteV2.gestionLigue.inviterNombre', { count })
          }
          onPress={send}
          part={1}
          taille="feuille"
          testID="inviter-envoyer"
          variante="principal"
        />
      </ActionCollee>
    </KeyboardSafeView>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row', marginHorizontal: MESURES_V2.marge, marginBottom: ESPACES_V2.ml },
  link: { marginBottom: ESPACES_V2.m },
});
