import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { SOMBRE_V2 } from '#/design/tokens/colorSets';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { LIGUE, SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import { type Group, memberCountOf } from '#/features/leagues/group';
import { cardStyles } from '#/features/leagues/page/kit/cardStyles';
import { initiales, joinParts } from '#/features/leagues/page/kit/wordings';
import { BlasonV2 } from '#/features/shop/art/BlasonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { BANNIERE_LIGUE } from './bannerMeasures';

interface Props {
  group: Group | undefined;
  nom: string;
  emoji: string;
}

export function BannerIdentity({ group, nom, emoji }: Props) {
  const { t } = useTranslation();
  const ink = group?.coverUrl ? SOMBRE_V2.texteSecondaire : LIGUE.surBanniereSecondaire;
  const isPrivate = group?.privacy === 'PRIVATE';
  const count = group && memberCountOf(group);
  const members = count !== undefined && t('refonte.ligue.membres', { count });
  return (
    <View style={[cardStyles.row, styles.identity]}>
      <BlasonV2 glyphe={emoji || initiales(nom)} initiales={!emoji} largeur={BANNIERE_LIGUE.blason} />
      <View style={cardStyles.lines}>
        {nom ? (
          <TexteV2 accessibilityRole="header" couleur={SUR_IMAGE_V2.texte} numberOfLines={2} typo="titreEtat">
            {nom}
          </TexteV2>
        ) : null}
        {group ? (
          <View style={styles.status}>
            {isPrivate ? <Icon color={ink} name="lock-closed-outline" size={14} /> : null}
            <TexteV2 couleur={ink} numberOfLines={2} style={cardStyles.free} typo="meta">
              {joinParts(' · ', t(isPrivate ? 'refonte.ligue.privee' : 'refonte.ligue.publique'), members)}
            </TexteV2>
          </View>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  identity: { pointerEvents: 'none' },
  status: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.xs },
});
