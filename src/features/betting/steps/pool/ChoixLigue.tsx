import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { GroupeRadio } from '#/features/betting/steps/blocks/GroupeRadio';
import { RangeeRadio } from '#/features/betting/steps/blocks/RangeeRadio';
import { RETRAIT } from '#/features/betting/steps/blocks/retrait';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EmojiLigue } from './EmojiLigue';

export interface LigueAChoisir {
  id: string;
  name: string;
  emoji?: string | null;
}

interface ChoixLigueProps {
  ligues: readonly LigueAChoisir[];
  choisie: string | null;
  onChoisir: (id: string | null) => void;
}

/** The league in which the bet counts, if any. */
export function ChoixLigue({ ligues, choisie, onChoisir }: ChoixLigueProps) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.choix}>
      <GroupeRadio accessibilityLabel={t('refonte.pari.ligue')}>
        <RangeeRadio
          choisie={choisie === null}
          description={t('refonteV2.parier.ligue.aucuneDescription')}
          libelle={t('refonte.pari.aucune')}
          onPress={() => onChoisir(null)}
          premiere
        />
        {ligues.map(({ id, name, emoji }) => (
          <RangeeRadio
            choisie={choisie === id}
            gauche={<EmojiLigue emoji={emoji} />}
            key={id}
            libelle={name}
            onPress={() => onChoisir(id)}
          />
        ))}
      </GroupeRadio>
      <TexteV2 couleur={texteTertiaire} style={styles.note} typo="meta">
        {t('refonte.pari.pool.ligueNote')}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  choix: { gap: ESPACES_V2.ml },
  note: { marginHorizontal: RETRAIT },
});
