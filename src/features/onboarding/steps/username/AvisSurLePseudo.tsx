import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { DELAI_PSEUDO_JOURS } from '#/features/members/usernameRules';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { EtatDuPseudo } from './useDisponibilite';

const AVIS = {
  vide: { icone: 'information-circle-outline', texte: 'onboarding.usernameForm' },
  malForme: { icone: 'information-circle-outline', texte: 'onboarding.usernameForm' },
  interdit: { icone: 'close-circle', texte: 'onboarding.usernameForbidden' },
  verification: { icone: 'time-outline', texte: 'onboarding.usernameChecking' },
  libre: { icone: 'checkmark-circle', texte: 'onboarding.usernameFree' },
  mien: { icone: 'checkmark-circle', texte: 'onboarding.usernameMine' },
  pris: { icone: 'close-circle', texte: 'onboarding.usernameTaken' },
  refuse: { icone: 'close-circle', texte: 'onboarding.usernameRefused' },
  inconnu: { icone: 'cloud-offline', texte: 'onboarding.usernameUnchecked' },
} as const satisfies Record<EtatDuPseudo, { icone: string; texte: string }>;

const BONS: readonly EtatDuPseudo[] = ['libre', 'mien'];
export const estRefuse = (etat: EtatDuPseudo) => etat === 'pris' || etat === 'refuse' || etat === 'interdit';

/** Whether the name can be had, and for how long it will stay. */
export function AvisSurLePseudo({ etat }: { etat: EtatDuPseudo }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { icone, texte } = AVIS[etat];
  const bon = BONS.includes(etat);
  const encre = estRefuse(etat) ? p.erreur : p.texteSecondaire;
  return (
    <View style={styles.bloc}>
      <View accessibilityLiveRegion="polite" style={styles.avis} testID="username-status">
        <Icon color={bon ? p.texte : encre} name={icone} size={18} />
        <TexteV2 couleur={bon ? p.texte : encre} style={styles.texte} typo="corpsSerre">
          {t(texte)}
        </TexteV2>
      </View>
      <TexteV2 couleur={p.texteTertiaire} typo="meta">
        {t('onboarding.usernameRule', { count: DELAI_PSEUDO_JOURS })}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  bloc: { gap: ESPACES_V2.s },
  avis: { flexDirection: 'row', alignItems: 'flex-start', gap: ESPACES_V2.m },
  texte: { flex: 1 },
});
