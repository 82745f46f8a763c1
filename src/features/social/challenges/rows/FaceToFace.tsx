import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { JoueurDefi } from '#/features/social/challenges/challenge';
import { ProfileLink } from '#/ui/links/ProfileLink';
import { TexteV2 } from '#/ui/text/TexteV2';
import { PlayerAvatar } from './PlayerAvatar';

interface JoueurProps {
  joueur: JoueurDefi;
  libelle: string;
  taille: number;
  opensProfile?: boolean;
}

function Joueur({ joueur, libelle, taille, opensProfile }: JoueurProps) {
  const face = (
    <>
      <PlayerAvatar joueur={joueur} taille={taille} />
      <TexteV2 align="center" numberOfLines={1} style={styles.name} typo="corpsSerreGras">
        {libelle}
      </TexteV2>
    </>
  );
  return opensProfile ? (
    <ProfileLink accessibilityLabel={libelle} memberId={joueur.id} style={styles.player} testID="defi-adversaire">
      {face}
    </ProfileLink>
  ) : (
    <View style={styles.player}>{face}</View>
  );
}

interface Props extends ViewProps {
  moi: JoueurDefi;
  ami: JoueurDefi;
  /** Of the avatars. */
  taille: number;
  /** A tap on the friend opens their page. */
  opensProfile?: boolean;
  /** Stands between the two. */
  children: ReactNode;
}

export function FaceToFace({ moi, ami, taille, opensProfile, children, ...view }: Props) {
  const { t } = useTranslation();
  return (
    <View {...view} style={styles.row}>
      <Joueur joueur={moi} libelle={t('challenge.you')} taille={taille} />
      <View style={[styles.between, { minHeight: taille }]}>{children}</View>
      <Joueur joueur={ami} libelle={ami.pseudo} opensProfile={opensProfile} taille={taille} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'center', gap: ESPACES_V2.ml },
  player: { flex: 1, maxWidth: 96, alignItems: 'center', gap: ESPACES_V2.m },
  name: { maxWidth: '100%' },
  between: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
});
