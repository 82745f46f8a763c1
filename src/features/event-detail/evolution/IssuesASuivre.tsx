import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import type { IssueDuMarche } from './readings';

interface IssuesASuivreProps {
  issues: readonly IssueDuMarche[];
  suivie: string | null;
  onSuivre: (code: string) => void;
}

/** Among many lines, the one to bring to the front. */
export function IssuesASuivre({ issues, suivie, onSuivre }: IssuesASuivreProps) {
  const { t } = useTranslation();
  // The followed one opens the row, and the row keeps its order from then on.
  const [premiere, retenir] = useState(suivie);
  if (premiere === null && suivie !== null) retenir(suivie);
  const ordre = [...issues].sort((a, b) => Number(b.code === premiere) - Number(a.code === premiere));
  return (
    <View accessibilityLabel={t('eventDetail.followedLine')} style={{ marginHorizontal: -ESPACES_V2.l }}>
      <RangeePucesV2>
        {ordre.map(({ code, libelle }) => (
          <PuceV2 choisie={code === suivie} key={code} libelle={libelle} onPress={() => onSuivre(code)} />
        ))}
      </RangeePucesV2>
    </View>
  );
}
