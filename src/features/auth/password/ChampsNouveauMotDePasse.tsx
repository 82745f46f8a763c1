import { useTranslation } from 'react-i18next';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { ChampSecretV2 } from '#/features/auth/fields/ChampSecretV2';
import { TexteV2 } from '#/ui/text/TexteV2';

interface NouveauMotDePasse {
  nouveau: string;
  confirmation: string;
}

interface Props {
  valeur: NouveauMotDePasse;
  /** Tells only what changed: a password manager fills both fields at once. */
  onChange: (change: Partial<NouveauMotDePasse>) => void;
  editable: boolean;
  premier?: boolean;
  testIDs: NouveauMotDePasse;
}

/** The new password, once and once more, with what it has to hold. */
export function ChampsNouveauMotDePasse({ valeur, onChange, editable, premier, testIDs }: Props) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const champ = (nom: keyof NouveauMotDePasse) => ({
    autoComplete: 'new-password' as const,
    textContentType: 'newPassword' as const,
    editable,
    onChange: (texte: string) => onChange({ [nom]: texte }),
    testID: testIDs[nom],
    valeur: valeur[nom],
  });
  return (
    <>
      <ChampSecretV2 {...champ('nouveau')} libelle={t('settings.passwordMenu.new')} premier={premier} />
      <ChampSecretV2 {...champ('confirmation')} libelle={t('settings.passwordMenu.confirm')} />
      <TexteV2
        couleur={texteTertiaire}
        style={{ marginTop: ESPACES_V2.m, marginHorizontal: ESPACES_V2.xs }}
        typo="meta"
      >
        {t('settings.passwordMenu.rule')}
      </TexteV2>
    </>
  );
}
