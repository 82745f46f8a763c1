import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { matiereDuJoueur } from '#/design/color/materials';
import { withAlpha } from '#/design/images/withAlpha';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import { filet } from '#/design/tokens/surfaceStyles';
import { useAuth } from '#/features/auth/useAuth';
import { useMyProfile } from '#/features/members/ownProfile';
import { ROW_TEXTS, STACKED } from '#/features/progression/kit/listRow';
import { MatiereObsidienne } from '#/features/shop/art/MatiereObsidienne';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { ZuvLogo } from '#/ui/brand/ZuvLogo';
import { PointsDeConduite } from '#/ui/controls/PointsDeConduite';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteGrand } from '#/ui/text/textScale';
import { lienAffiche } from './referees';

interface LigneBilletProps {
  libelle: string;
  valeur: string;
  /** The label above its value. */
  pile: boolean;
  /** Shown whole: an amount without its end would be another one. */
  entiere?: boolean;
  testID: string;
}

interface InvitationTicketProps {
  code: string | null;
  link: string | null;
  /** The XP of all steps together. */
  forMe: number;
  forFriend: number;
}

const { texte, texteSecondaire } = OBSIDIENNE;
const DOTS = withAlpha(texte, 0.3);

function LigneBillet({ libelle, valeur, pile, entiere, testID }: LigneBilletProps) {
  const { t } = useTranslation();
  return (
    <View
      accessibilityLabel={t('refonte.pari.optionA11y', { libelle, valeur })}
      accessible
      style={[styles.line, pile && STACKED]}
      testID={testID}
    >
      <TexteV2 couleur={texteSecondaire} style={entiere && styles.label} typo="corpsSerre">
        {libelle}
      </TexteV2>
      {pile ? null : <PointsDeConduite couleur={DOTS} fins largeurMin={24} />}
      <TexteV2
        align={pile ? undefined : 'right'}
        couleur={texte}
        // The end of a link is what tells it from another.
        ellipsizeMode="middle"
        numberOfLines={pile ? undefined : 1}
        style={!entiere && styles.value}
        typo="corpsSerreGras"
      >
        {valeur}
      </TexteV2>
    </View>
  );
}

/** Dark in both themes, in the member's own colours. */
export function InvitationTicket({ code, link, forMe, forFriend }: InvitationTicketProps) {
  const { t } = useTranslation();
  const { user } = useAuth();
  const colour = useMyProfile().data?.avatar?.dominantColor;
  const pile = useTexteGrand();
  const upTo = (xp: number) => t('refonte.parrainage.jusqua', { n: formatNombre(xp) });
  return (
    <MatiereObsidienne
      matiere={matiereDuJoueur(user?.id ?? user?.username ?? '', colour)}
      rayon={RAYONS_V2.groupe}
      style={styles.ticket}
    >
      <View style={styles.brand}>
        <View style={styles.mark}>
          <ZuvLogo size={14} surSombre />
        </View>
        <TexteV2 couleur={texteSecondaire} typo="metaFort">
          {t('refonte.parrainage.invitation')}
        </TexteV2>
      </View>
      {user ? (
        <View style={styles.member}>
          <AvatarR identifiant={user.id} photoUrl={user.avatarUrl} pseudo={user.username} taille={48} />
          <View style={ROW_TEXTS}>
            <TexteV2 couleur={texte} numberOfLines={1} typo="nomPalier">
              {user.username}
            </TexteV2>
            <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
              {t('refonte.parrainage.tInvite')}
            </TexteV2>
          </View>
        </View>
      ) : null}
      <View style={styles.ledger}>
        <LigneBillet libelle={t('refonte.parrainage.code')} pile={pile} testID="parrainage-code" valeur={code ?? '—'} />
        <LigneBillet
          libelle={t('refonte.parrainage.lien')}
          pile={pile}
          testID="parrainage-lien"
          // Short enough for a narrow phone to show whose it is.
          valeur={lienAffiche(link).replace(/^www\./, '') || '—'}
        />
        <LigneBillet
          entiere
          libelle={t('refonte.parrainage.pourToi')}
          pile={pile}
          testID="parrainage-pour-toi"
          valeur={upTo(forMe)}
        />
        <LigneBillet
          entiere
          libelle={t('refonte.parrainage.pourTonAmi')}
          pile={pile}
          testID="parrainage-pour-filleul"
          valeur={upTo(forFriend)}
        />
      </View>
    </MatiereObsidienne>
  );
}

const styles = StyleSheet.create({
  ticket: { gap: ESPACES_V2.lx, marginHorizontal: MESURES_V2.marge, padding: ESPACES_V2.lx },
  brand: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  mark: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ESPACES_V2.s,
    backgroundColor: OBSIDIENNE.translucide,
  },
  member: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  ledger: { gap: ESPACES_V2.ml, paddingTop: ESPACES_V2.l, ...filet(OBSIDIENNE.filet, 'haut') },
  line: { flexDirection: 'row', alignItems: 'baseline', columnGap: ESPACES_V2.m },
  label: { flexShrink: 1 },
  value: { flexShrink: 1, minWidth: 0, maxWidth: '100%' },
});
