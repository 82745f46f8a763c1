import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { TexteV2 } from '#/ui/text/TexteV2';

/** Why the last attempt failed. */
export function Refus({ texte }: { texte: string }) {
  const { erreur } = useRefonteV2();
  return (
    <TexteV2 accessibilityLiveRegion="polite" couleur={erreur} typo="meta">
      {texte}
    </TexteV2>
  );
}
