import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { enPhrases } from '#/core/format/spoken';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, OPACITE } from '#/design/tokens/layout';
import type { IssueAffichee } from '#/features/events/model/outcomesShown';
import { Pastille } from '#/ui/kitR/Pastille';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';
import { tete } from './leadingShares';
import { VignetteEvenement } from './VignetteEvenement';

interface CarteEvenementCompacteProps {
  titre: string;
  meta: string;
  vignette?: string | null;
  issues: readonly IssueAffichee[];
  onOuvrir: () => void;
  fermee?: boolean;
}

/** An event on one row, with how its market stands. */
export function CarteEvenementCompacte({
  titre,
  meta,
  vignette,
  issues,
  onOuvrir,
  fermee = false,
}: CarteEvenementCompacteProps) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonte();
  return (
    <Touchable
      accessibilityLabel={enPhrases(titre, fermee && t('refonte.evenements.parisFermes'))}
      noScale
      onPress={() => onOuvrir()}
      style={[styles.rangee, fermee && { opacity: OPACITE.eteinte }]}
    >
      <VignetteEvenement uri={vignette} />
      <View style={styles.textes}>
        <TexteR numberOfLines={2} typo="corpsFort">
          {titre}
        </TexteR>
        <TexteR couleur={texteSecondaire} numberOfLines={1} typo="petit">
          {meta}
        </TexteR>
      </View>
      <View style={styles.resume}>
        {fermee ? <Pastille libelle={t('refonte.evenements.clos')} variante="eteinte" /> : <Resume issues={issues} />}
      </View>
    </Touchable>
  );
}

function Resume({ issues }: Pick<CarteEvenementCompacteProps, 'issues'>) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonte();
  const premiere = tete(issues);
  const nom = premiere?.egalite ? t('refonte.issue.egalite') : premiere?.issue.libelle;
  return (
    <>
      {premiere ? <TexteR typo="corpsGras">{formatPct(premiere.part)}</TexteR> : null}
      <TexteR couleur={texteSecondaire} numberOfLines={1} typo="petit">
        {nom ?? t('refonte.issue.aucunPari')}
      </TexteR>
    </>
  );
}

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES.ml },
  textes: { flex: 1, gap: ESPACES.micro },
  resume: { alignItems: 'flex-end', maxWidth: 96 },
});
