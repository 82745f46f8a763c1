import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { PoolMode } from '#/features/betting/preferences/poolOdds';
import { GroupeRadio } from '#/features/betting/steps/blocks/GroupeRadio';
import { RangeeRadio } from '#/features/betting/steps/blocks/RangeeRadio';
import { MODES_DE_POOL } from './modesDePool';
import { SeuilDuPot } from './SeuilDuPot';

interface ChoixPoolProps {
  pool: PoolMode;
  /** In hundredths of odds. Kept while another mode is chosen. */
  seuil: number;
  onChanger: (pool: PoolMode, seuil: number) => void;
  titre: string;
}

/** What becomes of a stake that nobody takes. */
export function ChoixPool({ pool, seuil, onChanger, titre }: ChoixPoolProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.choix}>
      <GroupeRadio accessibilityLabel={titre}>
        {MODES_DE_POOL.map(({ mode, libelle, description }, index) => (
          <RangeeRadio
            choisie={mode === pool}
            description={t(description)}
            key={mode}
            libelle={t(libelle)}
            onPress={() => onChanger(mode, seuil)}
            premiere={index === 0}
          />
        ))}
      </GroupeRadio>
      {pool === 'min_odds' ? <SeuilDuPot onChanger={(next) => onChanger('min_odds', next)} seuil={seuil} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ choix: { gap: ESPACES_V2.lx } });
