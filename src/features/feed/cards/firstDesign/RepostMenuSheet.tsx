import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES, HAUTEURS, RAYONS } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { type ChoixDeRepublicationProps, repostChoices } from '#/features/feed/cards/sheets/repostChoices';
import { Icon, type IconName } from '#/ui/icon/Icon';
import { SimpleBottomSheet } from '#/ui/sheets/SimpleBottomSheet';
import { useFeuilleALaDemande } from '#/ui/sheets/useFeuilleALaDemande';
import { TexteR } from '#/ui/text/TexteR';

interface ChoiceProps {
  icon: IconName;
  text: 'feed.repostSimple' | 'feed.repostWithComment';
  onPress: () => void;
}

function Choice({ icon, text, onPress }: ChoiceProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <Appui libelle={t(text)} onPress={onPress} style={[styles.choice, filet(p.filet)]}>
      <View style={[styles.disc, { backgroundColor: p.selection }]}>
        <Icon color={p.vertTexte} name={icon} size={20} />
      </View>
      <View style={styles.texts}>
        <TexteR typo="titreCarte">{t(text)}</TexteR>
        <TexteR couleur={p.texteTertiaire} typo="petit">
          {t(`${text}Desc`)}
        </TexteR>
      </View>
    </Appui>
  );
}

export function RepostMenuSheet(props: ChoixDeRepublicationProps) {
  const { visible, onClose } = props;
  const { t } = useTranslation();
  const { secondaire, texteTertiaire } = useRefonteV2();
  const { montee, apresDescente } = useFeuilleALaDemande(visible);
  if (!montee) return null;
  const { simple, citer } = repostChoices(props);
  return (
    <SimpleBottomSheet apresDescente={apresDescente} height={0.4} onClose={onClose} visible={visible}>
      <TexteR accessibilityRole="header" typo="titreFeuille">
        {t('feed.repostMenuTitle')}
      </TexteR>
      <Choice icon="repeat" onPress={simple} text="feed.repostSimple" />
      {citer ? <Choice icon="chatbubble-ellipses" onPress={citer} text="feed.repostWithComment" /> : null}
      <Appui libelle={t('common.cancel')} onPress={onClose} style={[styles.cancel, { backgroundColor: secondaire }]}>
        <TexteR couleur={texteTertiaire} typo="titreCarte">
          {t('common.cancel')}
        </TexteR>
      </Appui>
    </SimpleBottomSheet>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center', gap: ESPACES.ml, paddingVertical: ESPACES.ml },
  disc: { ...centred, width: 40, height: 40, borderRadius: RAYONS.rond },
  texts: { flex: 1 },
  cancel: { ...centred, minHeight: HAUTEURS.cible, marginTop: ESPACES.l, borderRadius: RAYONS.controle },
});
