import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Bloc } from '#/features/event-detail/shared/Bloc';
import { TitreDeSection } from '#/features/event-detail/shared/TitreDeSection';
import { LienV2 } from '#/ui/controls/LienV2';
import { type LigneDeRegistre, Registre } from '#/ui/controls/Registre';
import { TexteV2 } from '#/ui/text/TexteV2';

interface AProposProps {
  description?: string | null;
  dates: readonly LigneDeRegistre[];
}

/** What is bet on, what decides it, and when. */
export function APropos({ description, dates }: AProposProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const [depliee, deplier] = useState(false);
  if (!description && dates.length === 0) return null;
  const libelle = t(depliee ? 'refonte.detail.reduire' : 'refonte.detail.lireLaSuite');
  return (
    <View testID="detail-a-propos">
      <TitreDeSection texte={t('refonte.detail.aPropos')} />
      {description ? (
        <View style={styles.texte}>
          <TexteV2 couleur={p.texteTertiaire} testID="detail-a-propos-chapeau" typo="meta">
            {t('refonte.detail.aProposResolution')}
          </TexteV2>
          <TexteV2 couleur={p.texteSecondaire} numberOfLines={depliee ? undefined : 3} typo="corps">
            {description}
          </TexteV2>
          <LienV2
            accessibilityState={{ expanded: depliee }}
            containerStyle={styles.suite}
            icone={depliee ? 'chevron-up' : 'chevron-down'}
            libelle={libelle}
            onPress={() => deplier(!depliee)}
          />
        </View>
      ) : null}
      {dates.length > 0 ? (
        <Bloc style={[styles.dates, description ? styles.sousLeTexte : null]} testID="detail-a-propos-dates">
          <Registre aLaLigneEnTresGrand lignes={dates} />
        </Bloc>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  texte: { marginHorizontal: MESURES_V2.marge, gap: ESPACES_V2.xs },
  suite: { alignSelf: 'flex-start', marginTop: ESPACES_V2.xs },
  dates: { paddingVertical: ESPACES_V2.m },
  sousLeTexte: { marginTop: ESPACES_V2.l },
});
