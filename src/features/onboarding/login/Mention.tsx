import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { MentionConsentement } from '#/features/auth/providers/MentionConsentement';

export function Mention() {
  const { texteTertiaire } = useRefonteV2();
  return <MentionConsentement style={{ marginTop: ESPACES_V2.ml, color: texteTertiaire }} />;
}
