import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { DeepLinks } from '#/core/links/shareLinks';
import { shareText } from '#/core/links/shareText';
import { useDoor } from '#/core/navigation/doors';
import { toast } from '#/core/toast';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { Klash } from '#/features/wall/klash';
import { clipboard } from '#/platform/clipboard';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { Icon } from '#/ui/icon/Icon';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { useUneAction } from '#/ui/sheets/useUneAction';
import { TexteV2 } from '#/ui/text/TexteV2';

interface FeuillePartageKlashProps {
  bet: Klash;
  visible: boolean;
  onClose: () => void;
}

export function FeuillePartageKlash({ bet, visible, onClose }: FeuillePartageKlashProps) {
  const { t } = useTranslation();
  const versUnStatut = useDoor('CreateStatus');
  const versDesDiscussions = useDoor('PartagerKlash');
  const tour = useUneAction(visible, onClose);
  const titre = t('wall.shareSheetTitle');
  const lien = DeepLinks.wall(bet.id);

  const copier = () => {
    if (!tour.prendre()) return;
    clipboard.write(lien).then(
      () => tour.fermerPuis(() => toast.success(t('wall.shareLinkCopied'))),
      () => {
        tour.rendre();
        toast.error(t('wall.shareLinkCopyFailed'));
      },
    );
  };

  return (
    <FeuilleV2 apresDescente={tour.apresDescente} hauteurAuto onClose={onClose} titre={titre} visible={visible}>
      <View style={styles.contenu} testID="feuille-partage-klash">
        {bet.isOwn && bet.isAnonymous ? <AvertissementAnonyme /> : null}
        <GroupeRangees dansFeuille>
          <Rangee
            icone="repeat-ds"
            libelle={t('wall.shareToStatus')}
            onPress={() => tour.choisir(() => versUnStatut({ klash: bet }))}
            testID="partage-klash-statut"
          />
          <Rangee
            icone="send-outline"
            libelle={t('wall.shareToChat')}
            onPress={() => tour.choisir(() => versDesDiscussions({ wallBetId: bet.id }))}
            testID="partage-klash-discussion"
          />
          <Rangee
            droite={null}
            icone="copy-outline"
            libelle={t('wall.shareCopyLink')}
            onPress={copier}
            testID="partage-klash-lien"
          />
          <Rangee
            droite={null}
            icone="export"
            libelle={t('wall.shareVia')}
            onPress={() => tour.choisir(() => shareText(titre, bet.eventTitle ?? t('wall.shareExternalMessage'), lien))}
            testID="partage-klash-ailleurs"
          />
        </GroupeRangees>
      </View>
    </FeuilleV2>
  );
}

function AvertissementAnonyme() {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const texte = t('wall.shareOwnAnonymousWarning');
  return (
    <View
      accessibilityLabel={texte}
      accessible
      style={styles.avertissement}
      testID="partage-klash-avertissement-anonyme"
    >
      <Icon color={texteSecondaire} name="eye-off-outline" size={18} />
      <TexteV2 couleur={texteSecondaire} style={styles.texte} typo="meta">
        {texte}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  contenu: { gap: ESPACES_V2.l, marginTop: ESPACES_V2.l },
  avertissement: { flexDirection: 'row', gap: ESPACES_V2.m, marginHorizontal: ESPACES_V2.xs },
  texte: { flex: 1 },
});
