import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import { CarteCeremonie } from '#/features/ceremonies/kit/CarteCeremonie';
import { RegistreCeremonie } from '#/features/ceremonies/kit/RegistreCeremonie';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  eventTitle?: string;
  issue?: string;
  amount?: number;
  onDismiss: () => void;
}

export function LossCard({ eventTitle, issue, amount = 0, onDismiss }: Props) {
  const { t } = useTranslation();
  return (
    <CarteCeremonie matiere={null} remontee={0} style={styles.carte}>
      <TexteV2 accessibilityRole="header" align="center" couleur={OBSIDIENNE.texte} typo="titreEtat">
        {t('ceremony.loss.title')}
      </TexteV2>
      {eventTitle ? (
        <TexteV2 align="center" couleur={OBSIDIENNE.texteSecondaire}>
          {issue ? `${eventTitle} · ${issue}` : eventTitle}
        </TexteV2>
      ) : null}
      {amount > 0 ? (
        <RegistreCeremonie lignes={[{ libelle: t('ceremony.loss.yourStake'), valeur: formatZuv(amount) }]} />
      ) : null}
      <TexteV2 align="center" couleur={OBSIDIENNE.texteSecondaire} typo="meta">
        {t('ceremony.loss.encouragement')}
      </TexteV2>
      <BoutonV2 libelle={t('ceremony.loss.close')} onPress={onDismiss} pleineLargeur taille="feuille" />
    </CarteCeremonie>
  );
}

const styles = StyleSheet.create({ carte: { gap: ESPACES_V2.l, paddingTop: ESPACES_V2.ml } });
