import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { Event } from '#/features/events/event';
import { useRegisterScrollToTop } from '#/ui/navBar/scrollToTop';
import { type CarteListeProps, type FormeDeCarte, formeDe } from './CarteListe';
import type { ParametresDeListe } from './eventsListQuery';
import { LigneDEvenement } from './LigneDEvenement';
import { RangeeSquelette } from './SqueletteEvenements';
import { SuiteEnEchec } from './SuiteEnEchec';
import { TirerPourActualiser } from './TirerPourActualiser';
import type { Evenements } from './useEvenements';

interface ListeDEvenementsProps extends Pick<CarteListeProps, 'maintenant' | 'onOuvrir' | 'onParier'> {
  evenements: Evenements;
  tendances: Evenements['tendances'];
  /** What the list on screen was asked for. */
  params: ParametresDeListe;
  entete: ReactElement;
  vide: ReactElement | null;
  actualise: boolean;
  onActualiser: () => void;
  onDefiler: (y: number) => void;
  enBas: number;
}

const cleDe = ({ id }: Event) => id;

/** The list asks for the form of each event again and again. */
function formesDe(propsDe: (event: Event) => Parameters<typeof formeDe>[0]) {
  const connues = new WeakMap<Event, FormeDeCarte>();
  return (event: Event) => {
    const forme = connues.get(event) ?? formeDe(propsDe(event));
    connues.set(event, forme);
    return forme;
  };
}

/** Within half a screen of the end the next page is asked for. */
const AVANT_LA_FIN = 0.5;

export function ListeDEvenements({
  evenements,
  tendances,
  params,
  entete,
  vide,
  actualise,
  onActualiser,
  onDefiler,
  enBas,
  ...ligne
}: ListeDEvenementsProps) {
  const defilante = useRef<FlashListRef<Event>>(null);
  useRegisterScrollToTop('home', () => defilante.current?.scrollToOffset({ offset: 0, animated: true }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another list starts at its top.
  useEffect(() => defilante.current?.scrollToOffset({ offset: 0, animated: false }), [params]);

  const disposition = params.categorie === 'tout' ? 'liste' : 'categorie';
  const commun = { ...ligne, disposition } as const;
  const propsDe = (event: Event) => {
    const tendance = tendances.get(event.id);
    return { ...commun, event, rang: tendance?.rang, parisDuJour: tendance?.paris };
  };
  return (
    <FlashList
      contentContainerStyle={{ paddingBottom: enBas }}
      data={evenements.liste}
      extraData={propsDe}
      getItemType={formesDe(propsDe)}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      keyExtractor={cleDe}
      ListEmptyComponent={vide}
      ListFooterComponent={evenements.liste.length > 0 && evenements.encoreDesPages ? <Suite {...evenements} /> : null}
      ListHeaderComponent={entete}
      onEndReached={evenements.suiteEnEchec ? undefined : evenements.pageSuivante}
      onEndReachedThreshold={AVANT_LA_FIN}
      onScroll={({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => onDefiler(nativeEvent.contentOffset.y)}
      ref={defilante}
      refreshControl={<TirerPourActualiser onRefresh={onActualiser} refreshing={actualise} />}
      renderItem={({ item }) => <LigneDEvenement {...propsDe(item)} />}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      testID="events-list"
    />
  );
}

/** The end of what is loaded keeps one height, whatever becomes of the next page. */
const Suite = ({ suiteEnEchec, reessayerSuite }: Pick<Evenements, 'suiteEnEchec' | 'reessayerSuite'>) =>
  suiteEnEchec ? <SuiteEnEchec onReessayer={reessayerSuite} /> : <RangeeSquelette />;
