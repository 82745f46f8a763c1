import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { GroupMember } from '#/features/leagues/group';
import { Rangee } from '#/ui/controls/Rangee';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { type MemberAction, roleLabel } from './memberActions';
import type { OfferedActions } from './useActionsMembre';

interface Props {
  /** The sheet is open while there is one. */
  membre: GroupMember | null;
  actions: OfferedActions;
  onClose: () => void;
  apresDescente: () => void;
}

const ROWS = {
  onVoirProfil: { cle: 'profil', icone: 'person-outline', mene: true },
  onDefier: { cle: 'message', icone: 'chatbubble-outline', mene: true },
  onPromouvoir: { cle: 'promouvoir', icone: 'shield-checkmark-outline', mene: false },
  onRetrograder: { cle: 'retrograder', icone: 'shield-off', mene: false },
  onTransferer: { cle: 'transferer', icone: 'crown', mene: false },
  onExclure: { cle: 'exclure', icone: 'person-remove-outline', mene: false },
} as const;

export function FeuilleMembre({ membre, actions, onClose, apresDescente }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  // It goes on showing the member while it slides away.
  const [shown, show] = useState<{ membre: GroupMember; offered: MemberAction[] } | null>(null);
  const offered = Object.keys(actions) as MemberAction[];
  if (membre && (membre !== shown?.membre || offered.join() !== shown.offered.join())) show({ membre, offered });
  if (!shown) return null;

  return (
    <FeuilleV2
      apresDescente={apresDescente}
      onClose={onClose}
      precision={roleLabel(shown.membre.role, t) ?? undefined}
      titre={shown.membre.username}
      visible={membre !== null}
    >
      <View style={[styles.rows, { backgroundColor: p.surFeuille }]}>
        {shown.offered.map((action, place) => {
          const { cle, icone, mene } = ROWS[action];
          return (
            <Rangee
              droite={mene ? undefined : null}
              icone={icone}
              key={cle}
              libelle={t(`refonteV2.ligue.actionMembre.${cle}`)}
              onPress={() => actions[action]?.()}
              premiere={place === 0}
              sousTexte={cle === 'promouvoir' ? t('refonteV2.ligue.roleAdminAide') : undefined}
              testID={`membre-action-${cle}`}
            />
          );
        })}
      </View>
    </FeuilleV2>
  );
}

const styles = StyleSheet.create({
  rows: { marginTop: ESPACES_V2.ml, borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous', overflow: 'hidden' },
});
