/*
 * Draws a group of help questions as an accordion in a settings card. One piece of state, the id
 * of the open question, decides for each row which way its chevron points and whether its answer
 * is mounted; pressing a row rewrites that id. The answer's text goes to ReponseFAQ, which turns
 * its markup into paragraphs and lists.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { Icon } from '#/ui/icon/Icon';
import { SettingsCard } from '#/ui/settingsKit/groups';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import type { FAQEntry } from './faq';
import { ReponseFAQ } from './ReponseFAQ';

/** Questions in one card, of which one at a time shows its answer. */
export function GroupeQuestionsV2({ questions }: { questions: readonly FAQEntry[] }) {
  const set = useRefonteV2();
  // One id, and not a flag per row, is what keeps two answers from being open together: with bet_1
  // open, pressing bet_2 replaces the id, so one row closes and the other opens in the same
  // render. Pressing the open row puts back null, the starting state, in which nothing is open.
  const [openId, setOpenId] = useState<string | null>(null);
  return (
    <SettingsCard>
      {questions.map(({ id, question, answer }, index) => {
        // The id is the React key, the mark of the open row and part of both test ids, so it must
        // be unique within the questions: two rows with the same id would open together. The index
        // serves for the separator alone, which the first row goes without.
        const isOpen = id === openId;
        return (
          <View key={id} style={index > 0 && filet(set.filet, 'haut')}>
            <Touchable
              accessibilityLabel={question}
              accessibilityState={{ expanded: isOpen }}
              noScale
              onPress={() => setOpenId(isOpen ? null : id)}
              style={styles.question}
              testID={`aide-question-${id}`}
            >
              <TexteV2 style={styles.text} typo="corpsFort">
                {question}
              </TexteV2>
              <Icon color={set.texteTertiaire} name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} />
            </Touchable>
            {isOpen ? (
              <View style={styles.answer}>
                <ReponseFAQ reponse={answer} testID={`aide-reponse-${id}`} />
              </View>
            ) : null}
          </View>
        );
      })}
    </SettingsCard>
  );
}

/**
 * Taken out of the tokens before the style sheet, which reads them as soon as the module loads.
 * The question and its answer share the same horizontal padding, so their text starts on the same
 * edge.
 */
const { ecart, rembourrageH } = COMPOSANTS_V2.rangee;

const styles = StyleSheet.create({
  question: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ecart,
    minHeight: HAUTEURS_V2.rangee,
    paddingVertical: ESPACES_V2.ml,
    paddingHorizontal: rembourrageH,
  },
  text: { flex: 1 },
  answer: { paddingHorizontal: rembourrageH, paddingBottom: ESPACES_V2.l },
});
