import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView } from 'react-native';
import type { DefilementProps } from './bandScroll';

const reporting = (tell: (offset: number) => void) => (event: NativeSyntheticEvent<NativeScrollEvent>) =>
  tell(event.nativeEvent.contentOffset.x);

export function DefilementBande({
  suites,
  children,
  depart,
  pas,
  nombreDePas,
  actif,
  reduit,
  testID,
}: DefilementProps) {
  const band = useRef<ComponentRef<typeof ScrollView>>(null);
  useLayoutEffect(() => {
    suites.tenir({ placer: (offset) => band.current?.scrollTo({ x: offset, animated: false }) });
    return () => suites.tenir(null);
  }, [suites]);
  return (
    <ScrollView
      contentOffset={{ x: depart, y: 0 }}
      decelerationRate={reduit ? 'fast' : 'normal'}
      disableIntervalMomentum={reduit}
      horizontal
      importantForAccessibility="no-hide-descendants"
      onMomentumScrollBegin={suites.lancer}
      onMomentumScrollEnd={reporting(suites.finDeLelan)}
      onScroll={reporting(suites.defiler)}
      onScrollBeginDrag={suites.glisser}
      onScrollEndDrag={reporting(suites.finDuGlissement)}
      ref={band}
      scrollEnabled={actif}
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
      // Android cuts an interval to whole pixels, and the error would add up from step to step.
      snapToOffsets={Array.from({ length: nombreDePas }, (_, index) => index * pas)}
      testID={testID}
    >
      {children}
    </ScrollView>
  );
}
