/*
 * Renders the text of a help answer. blocsDeReponse parses it into blocks; a paragraph goes
 * straight to Morceaux, while a list becomes rows that each pair a marker with a Morceaux of their
 * own. Nothing is cached, so the text is parsed again on each render.
 */
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { blocsDeReponse, type morceauxEnGras } from './answerMarkup';

// biome-ignore-start lint/suspicious/noArrayIndexKey: the pieces of a fixed text have a place and nothing else.

function Morceaux({ morceaux }: { morceaux: ReturnType<typeof morceauxEnGras> }) {
  // The pieces are nested in one text element so that they flow and wrap as a single paragraph;
  // separate elements side by side would break the line at each bold word. Plain pieces stay bare
  // strings and take the outer style, while bold ones change the typo.
  const { texteSecondaire } = useRefonteV2();
  return (
    <TexteV2 couleur={texteSecondaire} style={styles.text} typo="corpsSerre">
      {morceaux.map(({ texte, gras }, place) =>
        gras ? (
          <TexteV2 key={place} typo="corpsSerreGras">
            {texte}
          </TexteV2>
        ) : (
          texte
        ),
      )}
    </TexteV2>
  );
}

/**
 * In a list row the marker has its own column, so a long item wraps under its text and not under
 * the bullet. The marker's minWidth lines up the items of a list, and its flexShrink of 0 leaves
 * the narrowing to the text. aria-hidden keeps "•" or "1." from being read out.
 */
export const ReponseFAQ = ({ reponse, testID }: { reponse: string; testID?: string }) => (
  <View style={styles.answer} testID={testID}>
    {blocsDeReponse(reponse).map((block, place) =>
      block.type === 'paragraphe' ? (
        <Morceaux key={place} morceaux={block.morceaux} />
      ) : (
        <View key={place} style={styles.list}>
          {block.items.map(({ puce, morceaux }, line) => (
            <View key={line} style={styles.item}>
              <TexteV2 aria-hidden style={styles.bullet} typo="corpsSerreGras">
                {puce}
              </TexteV2>
              <Morceaux morceaux={morceaux} />
            </View>
          ))}
        </View>
      ),
    )}
  </View>
);

// biome-ignore-end lint/suspicious/noArrayIndexKey: see above.

const styles = StyleSheet.create({
  answer: { gap: ESPACES_V2.ml },
  text: { flexShrink: 1 },
  list: { gap: ESPACES_V2.xs },
  item: { flexDirection: 'row', gap: ESPACES_V2.s },
  bullet: { minWidth: 14, flexShrink: 0 },
});
