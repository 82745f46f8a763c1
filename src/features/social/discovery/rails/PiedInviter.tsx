import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon, type IconName } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface PorteProps {
  icone: IconName;
  titre: string;
  texte: string;
  onPress: () => void;
  filetHaut?: boolean;
  testID: string;
}

function PorteInviter({ icone, titre, texte, onPress, filetHaut = false, testID }: PorteProps) {
  const { filet, texteSecondaire, texteTertiaire } = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={`${titre} ${texte}`}
      flat
      onPress={() => onPress()}
      scale="subtle"
      style={[styles.entry, filetHaut && { borderTopWidth: 1, borderTopColor: filet }]}
      testID={testID}
    >
      <Icon color={texteSecondaire} name={icone} size={20} />
      <View style={styles.texts}>
        <TexteV2 typo="corpsSerreGras">{titre}</TexteV2>
        <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
          {texte}
        </TexteV2>
      </View>
      <Icon color={texteTertiaire} name="chevron-forward" size={16} />
    </Touchable>
  );
}

export interface Invitations {
  onInviter?: () => void;
  onInviterContacts?: () => void;
}

export function PiedInviter({ onInviter, onInviterContacts }: Invitations) {
  const { t } = useTranslation();
  const { carte } = useRefonteV2();
  if (!onInviter && !onInviterContacts) return null;
  return (
    <View style={[styles.group, { backgroundColor: carte }]}>
      {onInviterContacts ? (
        <PorteInviter
          icone="contacts"
          onPress={onInviterContacts}
          testID="discover-inviter-contacts"
          texte={t('refonteV2.amis.contactsTexte')}
          titre={t('refonteV2.amis.contactsTitre')}
        />
      ) : null}
      {onInviter ? (
        <PorteInviter
          filetHaut={Boolean(onInviterContacts)}
          icone="share-outline"
          onPress={onInviter}
          testID="discover-inviter-lien"
          texte={t('refonteV2.amis.inviterTexte')}
          titre={t('refonteV2.amis.inviterTitre')}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  group: {
    marginVertical: MESURES_V2.sectionsDenses,
    marginHorizontal: MESURES_V2.marge,
    borderRadius: RAYONS_V2.groupe,
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.l,
    minHeight: HAUTEURS_V2.rangee,
    paddingVertical: ESPACES_V2.ml,
    paddingHorizontal: ESPACES_V2.l,
  },
  texts: { flex: 1 },
});
