import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Bloc } from '#/features/event-detail/shared/Bloc';
import { TitreDeSection } from '#/features/event-detail/shared/TitreDeSection';
import { type LigneDeRegistre, Registre } from '#/ui/controls/Registre';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

const ZONE = { top: 12, bottom: 12, left: 8, right: 8 };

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
          <Touchable
            accessibilityLabel={libelle}
            accessibilityState={{ expanded: depliee }}
            containerStyle={styles.suite}
            haptic="none"
            hitSlop={ZONE}
            onPress={() => deplier(!depliee)}
            style={styles.bascule}
          >
            <TexteV2 typo="corpsSerreFort">{libelle}</TexteV2>
            <Icon color={p.texte} name={depliee ? 'chevron-up' : 'chevron-down'} size={14} />
          </Touchable>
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
  bascule: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.xs },
  dates: { paddingVertical: ESPACES_V2.m },
  sousLeTexte: { marginTop: ESPACES_V2.l },
});
