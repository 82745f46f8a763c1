import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { decouperOccurrences, type ElementDeRecherche, extraitAutour } from '#/core/format/matching';
import { type DateLocale, ilYA } from '#/core/format/relativeDates';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { fontFamily } from '#/design/tokens/fonts';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import type { RoleV2 } from '#/design/tokens/textRoles';
import { withoutDirectionOverrides } from '#/ui/links/linkSegments';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

const SEPARATOR = ' · ';

function TexteMarque({
  texte,
  requete,
  typo,
  couleur,
}: {
  texte: string;
  requete: string;
  typo: RoleV2;
  couleur?: string;
}) {
  const { selection } = useRefonteV2();
  const marked = { fontFamily: fontFamily.bold, backgroundColor: selection };
  return decouperOccurrences(texte, requete).map((piece, place) =>
    piece.trouve ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: the row is recycled, and its pieces have only their place.
      <TexteV2 couleur={couleur} key={place} style={marked} testID="recherche-occurrence" typo={typo}>
        {piece.texte}
      </TexteV2>
    ) : (
      piece.texte
    ),
  );
}

export interface ResultProps {
  element: ElementDeRecherche;
  requete: string;
  premier: boolean;
  auteurVisible: boolean;
  maintenant: number;
  locale: DateLocale;
  onPress: (messageId: string) => void;
}

export const ResultatDeRecherche = memo(function ResultatDeRecherche(props: ResultProps) {
  const { element, requete, premier, auteurVisible, maintenant, locale, onPress } = props;
  const { id, genre, auteur, createdAt } = element;
  const { t } = useTranslation();
  const set = useRefonteV2();
  const texte = withoutDirectionOverrides(element.texte).replace(/\n+/g, ' ');
  const snippet = extraitAutour(texte, requete);
  const quand = ilYA(createdAt, maintenant, locale);
  return (
    <Touchable
      accessibilityHint={t('rechercheFil.openHint')}
      accessibilityLabel={
        genre
          ? t('rechercheFil.resultA11yGenre', { auteur, genre, texte, quand })
          : t('rechercheFil.resultA11y', { auteur, texte, quand })
      }
      flat
      noScale
      onPress={() => onPress(id)}
      style={[styles.row, !premier && filet(set.filet, 'haut')]}
      testID={`recherche-resultat-${id}`}
    >
      {snippet ? (
        <TexteV2 numberOfLines={3}>
          <TexteMarque requete={requete} texte={snippet} typo="corps" />
        </TexteV2>
      ) : null}
      <TexteV2 couleur={set.texteTertiaire} typo="meta">
        {auteurVisible && auteur ? auteur + SEPARATOR : null}
        {genre ? <TexteMarque couleur={set.texteTertiaire} requete={requete} texte={genre} typo="meta" /> : null}
        {genre ? SEPARATOR + quand : quand}
      </TexteV2>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: {
    minHeight: HAUTEURS_V2.rangee,
    justifyContent: 'center',
    gap: ESPACES_V2.micro,
    marginHorizontal: MESURES_V2.marge,
    paddingVertical: ESPACES_V2.ml,
  },
});
