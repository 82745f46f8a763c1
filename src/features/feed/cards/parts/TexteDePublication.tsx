import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { styleTexteV2 } from '#/design/tokens/textRoles';
import type { PliDuTexte } from '#/features/feed/cards/cardProps';
import { LIGNES_DU_TEXTE } from '#/features/feed/cards/model/cardRules';
import { TexteTraduit } from '#/features/feed/cards/translation/TexteTraduit';
import type { Traduction } from '#/features/feed/cards/translation/useTraductionPost';
import { LinkifiedText } from '#/ui/links/LinkifiedText';
import { LienDeCarte } from './LienDeCarte';
import { useLignesDuTexte } from './useLignesDuTexte';
import { useOuvrirMention } from './useOuvrirMention';

const ACTIVER = [{ name: 'activate' }];

interface Props extends PliDuTexte {
  contenu: string;
  onPostPress?: () => void;
  traduction?: Traduction;
}

export function TexteDePublication(props: Props) {
  const { contenu, onPostPress, traduction, expanded, contentExpanded, contentTruncated, setContentExpanded } = props;
  const { t } = useTranslation();
  const { texte, sombre } = useRefonteV2();
  const ouvrirMention = useOuvrirMention();
  const ouvrirHashtag = useDoor('Hashtag');
  const mesure = useLignesDuTexte(contenu, props.onContentLayout);
  const entier = expanded || contentExpanded;
  const ouvrir = onPostPress && (() => onPostPress());

  return (
    <>
      <LinkifiedText
        {...mesure}
        accessibilityActions={ouvrir && ACTIVER}
        accessibilityRole="text"
        color={texte}
        linkColor={texte}
        numberOfLines={entier ? undefined : LIGNES_DU_TEXTE}
        onAccessibilityAction={ouvrir}
        onHashtagPress={(tag) => ouvrirHashtag({ tag })}
        onMentionPress={ouvrirMention}
        onPress={ouvrir}
        style={[styleTexteV2('corps', sombre), styles.texte]}
        suppressHighlighting
        testID="publication-texte"
        variant="body"
      >
        {contenu}
      </LinkifiedText>
      {contentTruncated && !entier ? (
        <LienDeCarte
          libelle={t('feed.seeMore')}
          onPress={() => setContentExpanded(true)}
          testID="publication-voir-plus"
        />
      ) : null}
      {traduction ? <TexteTraduit traduction={traduction} /> : null}
    </>
  );
}

const styles = StyleSheet.create({ texte: { marginTop: ESPACES_V2.m } });
