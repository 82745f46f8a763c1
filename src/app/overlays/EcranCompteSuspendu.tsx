import { useTranslation } from 'react-i18next';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { IconeEtatCouche } from '#/ui/pages/IconeEtatCouche';
import { PageEtatCouche } from '#/ui/pages/PageEtatCouche';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  onContester: () => void;
  onLireRegles: () => void;
  /** Why the last action led nowhere. */
  message: string | null;
}

export function EcranCompteSuspendu({ onContester, onLireRegles, message }: Props) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  return (
    <PageEtatCouche
      actions={
        <>
          <BoutonV2
            libelle={t('refonteV2.couches.suspenduContester')}
            onPress={onContester}
            pleineLargeur
            taille="feuille"
            testID="etat-suspendu-contester"
            variante="principal"
          />
          <BoutonV2
            libelle={t('refonteV2.couches.suspenduRegles')}
            onPress={onLireRegles}
            pleineLargeur
            taille="grand"
            testID="etat-suspendu-regles"
          />
        </>
      }
      complement={
        message ? (
          <TexteV2
            accessibilityLiveRegion="polite"
            align="center"
            couleur={texteSecondaire}
            style={{ marginTop: ESPACES_V2.l }}
            typo="meta"
          >
            {message}
          </TexteV2>
        ) : null
      }
      phrase={t('refonteV2.couches.suspenduPhrase')}
      testID="etat-compte-suspendu"
      titre={t('refonteV2.couches.suspenduTitre')}
      visuel={<IconeEtatCouche icone="shield-outline" />}
    />
  );
}
