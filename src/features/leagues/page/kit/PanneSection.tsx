import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { cardStyles } from './cardStyles';

interface Props {
  titre: string;
  texte: string;
  onReessayer: () => void;
  /** A retry is running. */
  enCours?: boolean;
  detail?: ReactNode;
}

export function PanneSection({ titre, texte, onReessayer, enCours = false, detail }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <View accessibilityRole="alert" style={[cardStyles.card, { backgroundColor: p.carte }]} testID="ligue-panne">
      <View style={styles.head}>
        <Icon color={p.erreur} name="alert-circle-outline" size={18} />
        <TexteV2 style={cardStyles.free} typo="corpsSerreGras">
          {titre}
        </TexteV2>
      </View>
      <TexteV2 couleur={p.texteSecondaire} typo="meta">
        {texte}
      </TexteV2>
      {detail}
      <BoutonV2 desactive={enCours} libelle={t('common.retry')} onPress={onReessayer} pleineLargeur taille="grand" />
    </View>
  );
}

const styles = StyleSheet.create({ head: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m } });
