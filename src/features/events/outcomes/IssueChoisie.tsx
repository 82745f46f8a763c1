import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { HAUTEURS } from '#/design/tokens/layout';
import type { IssueAffichee } from '#/features/events/model/outcomesShown';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';
import { barre, styleIssueChoisie } from './outcomeStyles';

interface IssueChoisieProps {
  issue: Pick<IssueAffichee, 'libelle'> & { part?: number | null };
  onChanger: () => void;
}

const ZONE = { top: 8, bottom: 8 };

/** The outcome that was chosen, and the way back to the choice. */
export function IssueChoisie({ issue: { libelle, part }, onChanger }: IssueChoisieProps) {
  const { t } = useTranslation();
  const set = useRefonte();
  return (
    <View style={[styles.barre, styleIssueChoisie(set)]}>
      <TexteR couleur={set.vertTexte} numberOfLines={1} style={styles.libelle} typo="corpsFort">
        {libelle}
      </TexteR>
      {part == null ? null : (
        <TexteR couleur={set.vertTexte} typo="corpsGras">
          {formatPct(part)}
        </TexteR>
      )}
      <Touchable
        accessibilityLabel={t('refonte.issue.changerA11y', { issue: libelle })}
        hitSlop={ZONE}
        onPress={() => onChanger()}
        style={styles.changer}
      >
        <TexteR typo="metaFort">{t('refonte.commun.changer')}</TexteR>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  barre: { ...barre, height: HAUTEURS.issue },
  libelle: { flex: 1 },
  changer: { height: HAUTEURS.petitBouton, justifyContent: 'center' },
});
