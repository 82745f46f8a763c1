import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useSingleFlight } from '#/core/useSingleFlight';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { EmojiChoice } from '#/features/sharing/sheet/EmojiChoice';
import { SharePage, useBetPreviewWidth } from '#/features/sharing/sheet/SharePage';
import { shareCardAsImage } from '#/features/sharing/sheet/shareCard';
import { useCaption } from '#/features/sharing/sheet/useCaption';
import { useUserEquipment } from '#/features/shop/shopQueries';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { ChampV2 } from '#/ui/controls/ChampV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { CartePariPartageeV2, type PariPartage } from './CartePariPartageeV2';

interface PartagePariProps extends PariPartage {
  visible: boolean;
  onClose: () => void;
  /** Both are given the caption with its emoji. */
  onPartagerStatut?: (legende: string) => void;
  onPublierFil?: (legende: string) => void;
  partageStatutEnCours?: boolean;
  publicationFilEnCours?: boolean;
  publieSurLeFil?: boolean;
}

/** Where a member dresses the card of a bet, then sends it to another app, to their status or to the feed. */
export function PartagePariV2({
  visible,
  onClose,
  onPartagerStatut,
  onPublierFil,
  partageStatutEnCours = false,
  publicationFilEnCours = false,
  publieSurLeFil = false,
  ...pari
}: PartagePariProps) {
  const { t } = useTranslation();
  const carte = useRef<ViewInstance>(null);
  const { data: equipement } = useUserEquipment();
  const caption = useCaption();
  const { running, run } = useSingleFlight<'image'>();
  const largeur = useBetPreviewWidth();
  const titre = t('refonteV2.mesParis.partage.titreSysteme');
  const partagerImage = () =>
    run(() => shareCardAsImage(carte, titre, { type: 'bet', data: pari.data }, equipement), 'image');

  return (
    <SharePage caption={caption} onClose={onClose} visible={visible}>
      <CartePariPartageeV2 {...pari} emoji={caption.emoji} largeur={largeur} legende={caption.text} ref={carte} />
      <View style={styles.reglages}>
        <ChampV2 {...caption.field} />
        <EmojiChoice caption={caption} />
        <BoutonV2
          chargement={running !== null}
          libelle={t('share.shareImage')}
          onPress={partagerImage}
          pleineLargeur
          taille="feuille"
          testID="partage-image"
          variante="principal"
        />
        {onPartagerStatut ? (
          <BoutonV2
            chargement={partageStatutEnCours}
            libelle={t('feed.shareToStatus')}
            onPress={() => onPartagerStatut(caption.composed)}
            pleineLargeur
            taille="grand"
            testID="partage-statut"
          />
        ) : null}
        {onPublierFil && publieSurLeFil ? <Publie /> : null}
        {onPublierFil && !publieSurLeFil ? (
          <BoutonV2
            chargement={publicationFilEnCours}
            libelle={t('share.postToFeed')}
            onPress={() => onPublierFil(caption.composed)}
            pleineLargeur
            taille="grand"
            testID="partage-fil"
          />
        ) : null}
      </View>
    </SharePage>
  );
}

function Publie() {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  return (
    <View
      accessibilityLabel={t('share.postedToFeed')}
      accessible
      role="status"
      style={styles.publie}
      testID="partage-fil-publie"
    >
      <Icon color={texteSecondaire} name="checkmark" size={16} />
      <TexteV2 couleur={texteSecondaire} typo="corpsFort">
        {t('share.postedToFeed')}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  reglages: { alignSelf: 'stretch', gap: ESPACES_V2.ml, paddingHorizontal: MESURES_V2.marge },
  publie: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.s,
    minHeight: MESURES_V2.cible,
  },
});
