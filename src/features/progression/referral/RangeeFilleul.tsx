import type { TFunction } from 'i18next';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { enPhrases } from '#/core/format/spoken';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour, filet } from '#/design/tokens/surfaceStyles';
import { LIST_ROW, ROW_TEXTS } from '#/features/progression/kit/listRow';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { Hachures } from '#/ui/bars/Hachures';
import { ProfileLink } from '#/ui/links/ProfileLink';
import { LigneMeta } from '#/ui/text/LigneMeta';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { aParie, dateDInscription } from './referees';
import type { Referee } from './referralApi';

interface RangeeFilleulProps {
  filleul: Referee;
  premiere: boolean;
  maintenant: number;
}

function lineOf(referee: Referee, date: string | null, t: TFunction) {
  if (!referee.signupCompleted) return t('refonteV2.monProfil.parrainage.inscriptionEnCours');
  const status = t(
    aParie(referee) ? 'refonteV2.monProfil.parrainage.aParie' : 'refonteV2.monProfil.parrainage.pasEncoreDePari',
  );
  return date ? `${t('refonteV2.monProfil.parrainage.inscritLe', { date })} · ${status}` : status;
}

function PastilleAttente({ id, haut = false }: { id: string; haut?: boolean }) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  return (
    <View style={[styles.pill, contour(texteTertiaire), haut && styles.pillBelow]} testID={`filleul-attente-${id}`}>
      <Hachures style={styles.stripes} />
      <TexteV2 couleur={texteSecondaire} numberOfLines={1} typo="metaFort">
        {t('refonteV2.monProfil.parrainage.enAttente')}
      </TexteV2>
    </View>
  );
}

export const RangeeFilleul = memo(function RangeeFilleul({ filleul, premiere, maintenant }: RangeeFilleulProps) {
  const { t, i18n } = useTranslation();
  const set = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const { id, user, createdAt } = filleul;
  const name = user?.username || t('refonte.parrainage.compteSupprime');
  const line = lineOf(filleul, dateDInscription(user?.createdAt ?? createdAt, i18n.language, maintenant), t);
  const isWaiting = !aParie(filleul);
  return (
    <ProfileLink
      accessibilityLabel={enPhrases(`${name}, ${line}`, isWaiting && t('refonteV2.monProfil.parrainage.enAttente'))}
      memberId={user?.username ? user.id : null}
      style={[LIST_ROW, !premiere && filet(set.filet, 'haut')]}
      testID={`filleul-${id}`}
    >
      <AvatarR identifiant={user?.id ?? id} photoUrl={user?.avatarUrl} pseudo={name} taille={40} />
      <View style={ROW_TEXTS} testID={`filleul-texte-${id}`}>
        <TexteV2 numberOfLines={isStacked ? 2 : 1} typo="titreCarte">
          {name}
        </TexteV2>
        <LigneMeta morceaux={[line]} />
        {isWaiting && isStacked ? <PastilleAttente haut id={id} /> : null}
      </View>
      {isWaiting && !isStacked ? <PastilleAttente id={id} /> : null}
    </ProfileLink>
  );
});

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.s,
    minHeight: 32,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.puce,
  },
  pillBelow: { alignSelf: 'flex-start', marginTop: ESPACES_V2.xs },
  stripes: { width: 14, height: 14 },
});
