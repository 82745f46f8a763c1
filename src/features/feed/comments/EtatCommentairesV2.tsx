import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { GEOMETRIE_COMMENTAIRE as G } from './commentGeometry';

interface Props {
  etat: 'chargement' | 'erreur' | 'vide';
  onReessayer: () => void;
  onEcrire?: () => void;
}

function Message({ icone, encre, titre, ligne }: { icone: string; encre: string; titre: string; ligne: string }) {
  const p = useRefonteV2();
  return (
    <>
      <View style={[styles.disc, { backgroundColor: p.carte }]}>
        <Icon color={encre} name={icone} size={24} />
      </View>
      <TexteV2 style={styles.centred} typo="corpsFort">
        {titre}
      </TexteV2>
      <TexteV2 couleur={p.texteTertiaire} style={styles.centred} typo="meta">
        {ligne}
      </TexteV2>
    </>
  );
}

export function EtatCommentairesV2({ etat, onReessayer, onEcrire }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  if (etat === 'chargement') {
    return (
      <View
        accessibilityLabel={t('feed.comments')}
        accessibilityRole="progressbar"
        aria-busy
        testID="commentaires-chargement"
      >
        {[0, 1, 2].map((place) => (
          <View key={place} style={styles.skeleton}>
            <SqueletteV2 hauteur={G.avatar} largeur={G.avatar} rayon={G.avatar / 2} />
            <View style={styles.bars}>
              <SqueletteV2 hauteur={12} largeur="40%" rayon={4} />
              <SqueletteV2 hauteur={14} largeur="90%" rayon={4} />
            </View>
          </View>
        ))}
      </View>
    );
  }
  if (etat === 'erreur') {
    return (
      <Appui libelle={t('feed.tapToRetry')} onPress={onReessayer} style={styles.block} testID="commentaires-panne">
        <Message
          encre={p.erreur}
          icone="alert-circle-outline"
          ligne={t('feed.tapToRetry')}
          titre={t('feed.loadCommentsError')}
        />
      </Appui>
    );
  }
  return (
    <View style={styles.block} testID="commentaires-vide">
      <Message
        encre={p.texteSecondaire}
        icone="chatbubble-outline"
        ligne={t('feed.beFirst')}
        titre={t('feed.noComments')}
      />
      {onEcrire ? (
        <BoutonV2
          libelle={t('feed.commenter')}
          onPress={onEcrire}
          style={styles.write}
          taille="petit"
          testID="commentaires-ecrire"
        />
      ) : null}
    </View>
  );
}

export function PiedCommentairesV2({ visible }: { visible: boolean }) {
  const { texteTertiaire } = useRefonteV2();
  return visible ? <ActivityIndicator color={texteTertiaire} size="small" style={styles.footer} /> : null;
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: ESPACES_V2.s, padding: 28 },
  disc: { width: 56, height: 56, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
  centred: { textAlign: 'center' },
  write: { alignSelf: 'center', marginTop: ESPACES_V2.s },
  skeleton: { flexDirection: 'row', gap: G.ecart, paddingHorizontal: G.rembourrage, marginTop: G.ecartCommentaires },
  bars: { flex: 1, gap: ESPACES_V2.m },
  footer: { marginVertical: ESPACES_V2.xxl },
});
