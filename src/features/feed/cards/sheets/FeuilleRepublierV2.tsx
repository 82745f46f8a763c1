import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { useFeuilleALaDemande } from '#/ui/sheets/useFeuilleALaDemande';
import { type ChoixDeRepublicationProps, repostChoices } from './repostChoices';

function Feuille({ apresDescente, ...props }: ChoixDeRepublicationProps & { apresDescente: () => void }) {
  const { visible, onClose } = props;
  const { t } = useTranslation();
  const { simple, citer } = repostChoices(props);
  return (
    <FeuilleV2
      apresDescente={apresDescente}
      hauteur={0.9}
      onClose={onClose}
      titre={t('feed.repostMenuTitle')}
      visible={visible}
    >
      <GroupeRangees dansFeuille style={styles.choix}>
        <Rangee
          icone="repeat"
          libelle={t('feed.repostSimple')}
          onPress={simple}
          sousTexte={t('feed.repostSimpleDesc')}
          testID="republier-simple"
        />
        {citer ? (
          <Rangee
            icone="chatbubble-outline"
            libelle={t('feed.repostWithComment')}
            onPress={citer}
            sousTexte={t('feed.repostWithCommentDesc')}
            testID="republier-citer"
          />
        ) : null}
      </GroupeRangees>
      <BoutonV2
        libelle={t('common.cancel')}
        onPress={onClose}
        pleineLargeur
        taille="feuille"
        testID="republier-annuler"
        variante="neutre"
      />
    </FeuilleV2>
  );
}

export function FeuilleRepublierV2(props: ChoixDeRepublicationProps) {
  const { montee, apresDescente } = useFeuilleALaDemande(props.visible);
  return montee ? <Feuille {...props} apresDescente={apresDescente} /> : null;
}

const styles = StyleSheet.create({ choix: { marginVertical: ESPACES_V2.l } });
