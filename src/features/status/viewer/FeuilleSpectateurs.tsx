import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { StatusViewerRow } from '#/features/status/status';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { EmojiDeStatut } from './BarreReactions';

interface FeuilleSpectateursProps {
  chargement: boolean;
  spectateurs: readonly StatusViewerRow[];
  onOuvrir: (memberId: string) => void;
}

export function FeuilleSpectateurs({ chargement, spectateurs, onOuvrir }: FeuilleSpectateursProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  if (chargement)
    return <ActivityIndicator accessibilityLabel={t('common.loading')} color={p.texte} style={styles.attente} />;
  if (spectateurs.length === 0) {
    return (
      <TexteV2 align="center" couleur={p.texteSecondaire} style={styles.attente}>
        {t('status.noViewersYet')}
      </TexteV2>
    );
  }
  return (
    <View style={[styles.groupe, { backgroundColor: p.surFeuille }]} testID="statut-spectateurs">
      {spectateurs.map(({ viewer: { id, username, avatarUrl }, emoji }, place) => (
        <Touchable
          accessibilityLabel={emoji ? t('status.spectateurAReagi', { name: username, emoji }) : username}
          accessibilityRole="button"
          flat
          key={id}
          noScale
          onPress={() => onOuvrir(id)}
          style={[styles.rangee, place > 0 && { borderTopWidth: 1, borderTopColor: p.filet }]}
          testID={`statut-spectateur-${id}`}
        >
          <AvatarR identifiant={id} photoUrl={avatarUrl} pseudo={username} taille={36} />
          <TexteV2 numberOfLines={1} style={styles.nom} typo="titreCarte">
            {username}
          </TexteV2>
          {emoji ? <EmojiDeStatut emoji={emoji} taille={20} /> : null}
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  attente: { marginVertical: ESPACES_V2.xxl },
  groupe: { marginTop: ESPACES_V2.l, borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous', overflow: 'hidden' },
  rangee: {
    minHeight: HAUTEURS_V2.rangee,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    paddingHorizontal: ESPACES_V2.l,
  },
  nom: { flex: 1 },
});
