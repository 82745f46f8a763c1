import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleOrdinaire } from '#/ui/text/textScale';

interface Props {
  nonLues: number;
  /** How many "mark all" would mark, where that is another number. */
  aMarquer?: number;
  onRetour: () => void;
  onToutLu: () => void;
  onReglages?: () => void;
}

export function EnTeteNotifications({ nonLues, aMarquer = nonLues, onRetour, onToutLu, onReglages }: Props) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  return (
    <EchelleOrdinaire>
      <View style={styles.header}>
        <BoutonEntete
          icone="chevron-back"
          libelle={t('common.back')}
          onPress={onRetour}
          testID="notifications-retour"
        />
        <View style={styles.titles}>
          <TexteV2 accessibilityRole="header" numberOfLines={1} typo="titreSection">
            {t('refonte.notifications.titre')}
          </TexteV2>
          {nonLues > 0 ? (
            <TexteV2 couleur={texteTertiaire} numberOfLines={1} testID="notifications-non-lues" typo="meta">
              {t('refonte.notifications.nonLuesCompte', { count: nonLues })}
            </TexteV2>
          ) : null}
        </View>
        <BoutonEntete
          desactive={aMarquer === 0}
          icone="checkmark-done"
          libelle={t('notifications.markAllRead')}
          onPress={onToutLu}
          testID="notifications-tout-lu"
        />
        {onReglages ? (
          <BoutonEntete
            icone="options-outline"
            libelle={t('refonte.notifications.reglages')}
            onPress={onReglages}
            testID="notifications-reglages"
          />
        ) : null}
      </View>
    </EchelleOrdinaire>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: MESURES_V2.entete,
    paddingHorizontal: ESPACES_V2.micro,
  },
  titles: { flex: 1, marginLeft: ESPACES_V2.m, paddingVertical: ESPACES_V2.xs },
});
