import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatJourCourt } from '#/core/format/dates';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { nommerIssue } from '#/features/events/eventOutcomes';
import type { Prediction } from '#/features/predictions/records';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { etatDuPronostic } from './historyRules';
import { PastilleDEtat } from './PastilleDEtat';

interface Props {
  pronostic: Prediction;
  onOuvrir: (pronostic: Prediction) => void;
}

export const LigneHistorique = memo(function LigneHistorique({ pronostic, onOuvrir }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const enPile = useTexteTresGrand();
  const { id, event, issue, createdAt } = pronostic;
  const jour = formatJourCourt(createdAt);
  return (
    <Touchable
      accessibilityRole="button"
      flat
      noScale
      onPress={() => onOuvrir(pronostic)}
      style={[styles.ligne, enPile ? styles.pile : styles.rangee]}
      testID={`pronostics-historique-${id}`}
    >
      <View style={[styles.textes, !enPile && styles.large]}>
        <TexteV2 numberOfLines={enPile ? undefined : 1} typo="titreEvenement">
          {event?.title ?? ''}
        </TexteV2>
        <TexteV2 couleur={p.texteTertiaire} typo="meta">
          {t('refonte.pronostics.tonPronostic')}
          <TexteV2 couleur={p.texteSecondaire} typo="metaGras">
            {nommerIssue(event, issue, (camp) => event?.[`issue${camp}`] || camp)}
          </TexteV2>
          {jour && ` · ${jour}`}
        </TexteV2>
      </View>
      <View>
        <PastilleDEtat etat={etatDuPronostic(pronostic)} />
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  ligne: { minHeight: HAUTEURS_V2.rangee, paddingVertical: ESPACES_V2.ml, paddingHorizontal: MESURES_V2.marge },
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  pile: { alignItems: 'flex-start', gap: ESPACES_V2.s },
  textes: { gap: ESPACES_V2.micro },
  large: { flex: 1 },
});
