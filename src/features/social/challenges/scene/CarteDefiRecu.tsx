import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useTeintesIssues } from '#/design/images/outcomeTints';
import { useEvenementEnCache } from '#/design/images/useEvenementEnCache';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { estimationLocale } from '#/features/betting/rules/stakes';
import type { Challenge, JoueurDefi } from '#/features/social/challenges/challenge';
import { adversaire, campLibelle, camps } from '#/features/social/challenges/challengeSides';
import { depuisLaReception } from '#/features/social/challenges/challengeSorting';
import { DuelBullesDefi } from '#/features/social/challenges/rows/DuelBullesDefi';
import { EventThumbnail } from '#/features/social/challenges/rows/EventThumbnail';
import { LigneDefi } from '#/features/social/challenges/rows/LigneDefi';
import { PastilleExpiration } from '#/features/social/challenges/rows/PastilleExpiration';
import { PlayerAvatar } from '#/features/social/challenges/rows/PlayerAvatar';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { rowStyles, TAILLES_AVATAR_DEFIS } from './rowStyles';

interface Props {
  defi: Challenge;
  moi: JoueurDefi;
  maintenant: number;
  onOuvrir: (defi: Challenge) => void;
  onAccept: (defi: Challenge) => void;
  onDecline: (challengeId: string) => void;
}

/** The challenge to answer first, with all that the answer needs. */
export const CarteDefiRecu = memo(function CarteDefiRecu(props: Props) {
  const { defi, moi, maintenant, onOuvrir, onAccept, onDecline } = props;
  const { id, event, amount } = defi;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const couleurs = useTeintesIssues(useEvenementEnCache(defi.eventId));
  const sender = adversaire(defi, true);
  const received = depuisLaReception(defi.createdAt, maintenant);
  const title = t('refonteV2.defis.teDefie', { nom: sender.pseudo });
  const answering = (action: string) => [action, sender.pseudo, event?.title].filter(Boolean).join(', ');
  return (
    <View style={[styles.card, { backgroundColor: p.carte }]} testID={`defi-carte-${id}`}>
      <Touchable
        accessibilityHint={t('bubble.event.challenge.viewChallenge')}
        flat
        noScale
        onPress={() => onOuvrir(defi)}
        style={styles.head}
        testID="defi-carte-ouvrir"
      >
        <View style={[rowStyles.line, styles.wraps]}>
          <PlayerAvatar joueur={sender} taille={TAILLES_AVATAR_DEFIS.termine} />
          <View style={styles.sender}>
            <TexteV2 numberOfLines={2} typo="titreCarte">
              {title}
            </TexteV2>
            {received ? (
              <TexteV2 couleur={p.texteTertiaire} typo="meta">
                {t(received.cle, { count: received.count ?? 0 })}
              </TexteV2>
            ) : null}
          </View>
          <PastilleExpiration finIso={defi.expiresAt} maintenant={maintenant} />
        </View>
        <View style={rowStyles.line}>
          <EventThumbnail height={32} uri={event?.imageUrl} width={44} />
          <TexteV2 numberOfLines={3} style={rowStyles.texts} typo="corpsSerreGras">
            {event?.title}
          </TexteV2>
        </View>
      </Touchable>
      <DuelBullesDefi
        adversaire={sender}
        anneau={p.carte}
        couleurs={couleurs}
        libelleA={campLibelle(event, 'A')}
        libelleB={campLibelle(event, 'B')}
        moi={moi}
        monCamp={camps(defi, true).moi}
      />
      <View>
        <LigneDefi libelle={t('bubble.event.challenge.eachStakes')} valeur={formatZuv(amount)} />
        <LigneDefi
          libelle={t('refonteV2.defis.gainSiTuGagnes')}
          valeur={formatZuv(estimationLocale(amount).net, { signe: true })}
        />
      </View>
      <View style={styles.buttons}>
        <BoutonV2
          accessibilityLabel={answering(t('bubble.event.challenge.decline'))}
          libelle={t('bubble.event.challenge.decline')}
          onPress={() => onDecline(id)}
          part={1}
          serre
          taille="grand"
          testID="defi-carte-refuser"
        />
        <BoutonV2
          accessibilityLabel={answering(t('bubble.event.challenge.acceptShort'))}
          libelle={t('bubble.event.challenge.acceptShort')}
          onPress={() => onAccept(defi)}
          part={1.4}
          serre
          taille="grand"
          testID="defi-carte-accepter"
          variante="principal"
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    gap: ESPACES_V2.m,
    marginHorizontal: MESURES_V2.marge,
    marginTop: ESPACES_V2.m,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.carteListe,
  },
  head: { gap: ESPACES_V2.l },
  wraps: { flexWrap: 'wrap', rowGap: ESPACES_V2.m },
  sender: { flexGrow: 1, flexShrink: 1, maxWidth: '80%' },
  buttons: { flexDirection: 'row', gap: ESPACES_V2.m },
});
