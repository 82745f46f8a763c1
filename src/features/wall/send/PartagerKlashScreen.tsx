import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Routes } from '#/core/navigation/navigationRef';
import { useSession } from '#/core/session/SessionContext';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { useConversations } from '#/features/chat/conversations/conversationQueries';
import { RechercheV2 } from '#/features/events/pickers/RechercheV2';
import { useMyGroups } from '#/features/leagues/leagueQueries';
import { SqueletteResultats } from '#/features/wall/search/rows/SqueletteResultats';
import { BandeauFilV2 } from '#/ui/bars/BandeauFilV2';
import { DISMISS_ON_DRAG } from '#/ui/lists/dismissOnDrag';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { EnteteV2 } from '#/ui/pages/EnteteV2';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { PiedDEnvoi } from './PiedDEnvoi';
import { RangeeDestinataire } from './RangeeDestinataire';
import { cleDestinataire, type Destinataire, listerDestinataires, PLAFOND_DESTINATAIRES } from './recipients';
import { useEnvoiKlash } from './useEnvoiKlash';

type Props = NativeStackScreenProps<Routes, 'PartagerKlash'>;

interface Shared extends Pick<ReturnType<typeof useEnvoiKlash>, 'nonEnvoyes' | 'enCours' | 'basculer'> {
  choisis: ReadonlySet<string>;
}

const Row = memo(function Row({
  item,
  shared: { choisis, nonEnvoyes, enCours, basculer },
}: RowProps<Destinataire, Shared>) {
  const cle = cleDestinataire(item);
  const choisi = choisis.has(cle);
  return (
    <RangeeDestinataire
      choisi={choisi}
      destinataire={item}
      inerte={enCours || (!choisi && choisis.size >= PLAFOND_DESTINATAIRES)}
      nonEnvoye={nonEnvoyes.includes(cle)}
      onBasculer={basculer}
    />
  );
});

const typeOf = ({ genre }: Destinataire) => genre;
/** A search shows its first match, instead of following the row that was on top. */
const EN_PLACE = { disabled: true };

function Partage({ navigation, route }: Props) {
  const { t } = useTranslation();
  const { page, texteTertiaire } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const { user } = useSession();
  const listes = [useConversations(), useMyGroups()] as const;
  const [recherche, setRecherche] = useState('');
  const { selection, nonEnvoyes, enCours, basculer, envoyer } = useEnvoiKlash(route.params.wallBetId, () => {
    if (navigation.isFocused()) navigation.goBack();
  });

  const choisis = new Set(selection.map(cleDestinataire));
  // Both lists come at once: rows that came later would move under the finger.
  const enChargement = listes.some(({ isLoading, failureCount }) => isLoading && failureCount === 0);
  const enPanne = !enChargement && listes.some(({ data }) => !data);
  const destinataires = enChargement
    ? []
    : listerDestinataires(listes[0].data ?? [], listes[1].data ?? [], user?.id ?? '', recherche, choisis);
  const reessayer = { libelle: t('common.retry'), onPress: () => void Promise.all(listes.map((un) => un.refetch())) };

  function sansRangee() {
    if (enChargement) return <SqueletteResultats />;
    if (enPanne) {
      return (
        <EtatV2
          action={reessayer}
          compact
          phrase={t('wall.errorBody')}
          titre={t('social.conversationPicker.loadError')}
          type="erreur"
        />
      );
    }
    const phrase = t(recherche.trim() ? 'wall.shareNoMatch' : 'social.conversationPicker.empty');
    return <EtatV2 compact icone="chatbubbles" phrase={phrase} titre={t('social.discussionsEmptyTitle')} type="vide" />;
  }

  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="partager-klash">
      <KeyboardSafeView>
        <EnteteV2 onRetour={navigation.goBack} titre={t('wall.shareScreenTitle')} titreDetail />
        <View style={styles.recherche}>
          <RechercheV2
            onChangeText={setRecherche}
            placeholder={t('wall.shareSearch')}
            testID="partager-klash-recherche"
            value={recherche}
          />
          <TexteV2 couleur={texteTertiaire} style={styles.note} typo="meta">
            {t(choisis.size < PLAFOND_DESTINATAIRES ? 'wall.shareLimit' : 'wall.shareLimitReached', {
              max: PLAFOND_DESTINATAIRES,
            })}
          </TexteV2>
        </View>
        {enPanne && destinataires.length > 0 ? (
          <BandeauFilV2 action={reessayer} inset texte={t('wall.shareListPartial')} />
        ) : null}
        <LongList
          contentContainerStyle={styles.liste}
          data={destinataires}
          keyboardDismissMode={DISMISS_ON_DRAG}
          keyOf={cleDestinataire}
          ListEmptyComponent={sansRangee()}
          maintainVisibleContentPosition={EN_PLACE}
          Row={Row}
          shared={{ choisis, nonEnvoyes, enCours, basculer }}
          testID="partager-klash-liste"
          typeOf={typeOf}
        />
        <PiedDEnvoi
          choisis={choisis.size}
          echecs={nonEnvoyes.length}
          enCours={enCours}
          onEnvoyer={envoyer}
          wallBetId={route.params.wallBetId}
        />
      </KeyboardSafeView>
    </View>
  );
}

/** Sends a klash to some of the member's chats. Another klash starts afresh. */
export const PartagerKlashScreen = (props: Props) => (
  <EchelleEtendue>
    <Partage {...props} key={props.route.params.wallBetId} />
  </EchelleEtendue>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  recherche: { gap: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge, paddingVertical: ESPACES_V2.xs },
  note: { marginHorizontal: ESPACES_V2.xs },
  liste: { paddingHorizontal: MESURES_V2.marge, paddingBottom: ESPACES_V2.l },
});
