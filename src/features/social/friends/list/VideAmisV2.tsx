import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface EntryProps {
  icon: string;
  label: string;
  /** Looks like a field to type in, not like a row that leads on. */
  isField?: boolean;
  onPress: () => void;
  testID: string;
}

function Entry({ icon, label, isField = false, onPress, testID }: EntryProps) {
  const { carte, texte, texteTertiaire } = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={label}
      flat
      onPress={() => onPress()}
      style={[styles.entry, { backgroundColor: carte }]}
      testID={testID}
    >
      <Icon color={texteTertiaire} name={icon} size={20} />
      <TexteV2 couleur={isField ? texteTertiaire : texte} style={styles.rest}>
        {label}
      </TexteV2>
      {isField ? null : <Icon color={texteTertiaire} name="chevron-forward" size={16} />}
    </Touchable>
  );
}

interface Props {
  code: string | null;
  onInviter: () => void;
  onChercher: (() => void) | undefined;
  onContacts?: (() => void) | undefined;
  chargement?: boolean;
  /** False where the screen has another main action. */
  principal?: boolean;
}

/** For a member who has no friend yet. */
export const VideAmisV2 = memo(function VideAmisV2(props: Props) {
  const { code, onInviter, onChercher, onContacts, chargement = false, principal = true } = props;
  const { t } = useTranslation();
  const { carte, texteSecondaire, texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.block} testID="amis-vide">
      <View style={styles.close}>
        <TexteV2 accessibilityRole="header" typo="titreSection">
          {t('refonte.etatsSocial.amisVideTitre')}
        </TexteV2>
        <TexteV2 couleur={texteSecondaire}>{t('refonte.etatsSocial.amisVideTexte')}</TexteV2>
      </View>
      <View style={[styles.card, { backgroundColor: carte }]}>
        {code ? (
          <View>
            <TexteV2 couleur={texteTertiaire} typo="libelle">
              {t('refonte.etatsSocial.tonCode')}
            </TexteV2>
            <TexteV2 selectable typo="titreEcran">
              {code}
            </TexteV2>
          </View>
        ) : null}
        <BoutonV2
          chargement={chargement}
          icone="share-outline"
          libelle={t('refonte.etatsSocial.inviterUnAmi')}
          onPress={onInviter}
          pleineLargeur
          taille="grand"
          testID="amis-inviter"
          variante={principal ? 'principal' : 'neutre'}
        />
      </View>
      {onChercher || onContacts ? (
        <View style={styles.close}>
          <TexteV2 couleur={texteTertiaire} typo="libelle">
            {t('refonte.etatsSocial.dejaInscrit')}
          </TexteV2>
          {onChercher ? (
            <Entry
              icon="search"
              isField
              label={t('refonte.etatsSocial.chercherPseudo')}
              onPress={onChercher}
              testID="amis-chercher"
            />
          ) : null}
          {onContacts ? (
            <Entry
              icon="contacts"
              label={t('refonte.etatsSocial.retrouverContacts')}
              onPress={onContacts}
              testID="amis-contacts"
            />
          ) : null}
        </View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  block: { gap: ESPACES_V2.lx, paddingTop: MESURES_V2.sectionsDenses, paddingHorizontal: MESURES_V2.marge },
  close: { gap: ESPACES_V2.m },
  card: { gap: ESPACES_V2.l, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.carteListe },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: HAUTEURS_V2.champ,
    paddingHorizontal: ESPACES_V2.l,
    borderRadius: RAYONS_V2.champ,
  },
  rest: { flex: 1 },
});
