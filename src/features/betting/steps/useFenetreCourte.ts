import { useWindowDimensions } from 'react-native';
import { useTexteTresGrand } from '#/ui/text/textScale';

/** Below it, the figures under the ruler are out of sight. */
const FENETRE_COURTE = 780;

/** Whether gain and pool choice stand over the button, where they are seen without scrolling. */
export function useFenetreCourte() {
  const { height } = useWindowDimensions();
  const tresGrand = useTexteTresGrand();
  // Very large, they would hide the ruler.
  return height < FENETRE_COURTE && !tresGrand;
}
