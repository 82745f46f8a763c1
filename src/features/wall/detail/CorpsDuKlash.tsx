import type { ReactElement } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { ActionCollee } from '#/ui/sheets/ActionCollee';

interface CorpsDuKlashProps {
  contenu: ReactElement;
  /** The take button, for a member who may take the klash. */
  action: ReactElement | null;
  actualise: boolean;
  onActualiser: () => void;
}

/** How the page of a loaded klash scrolls, and where its button stands. */
export function CorpsDuKlash({ contenu, action, actualise, onActualiser }: CorpsDuKlashProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      <ScrollView
        contentContainerStyle={{ paddingBottom: action ? 0 : bottom }}
        refreshControl={<TirerPourActualiser onRefresh={onActualiser} refreshing={actualise} />}
        showsVerticalScrollIndicator={false}
      >
        {contenu}
      </ScrollView>
      {action ? <ActionCollee>{action}</ActionCollee> : null}
    </>
  );
}
