import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { colonnesDesCodes, grouperCode } from './backupCodeText';
import { annoncerCopie, copierSecret } from './copiedSecrets';
import { useMarqueCopie } from './useMarqueCopie';

interface CodesDeSecoursProps {
  codes: readonly string[];
  testID?: string;
}

/** The codes that open the account without the phone. A touch copies one. */
export function CodesDeSecours({ codes, testID = 'codes-secours' }: CodesDeSecoursProps) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const { copie, marquer } = useMarqueCopie<number | 'tout'>();
  const colonnes = tresGrand ? 1 : colonnesDesCodes(codes);

  const copier = async (texte: string, marque: number | 'tout') => {
    if (!(await copierSecret(texte))) return;
    marquer(marque);
    const quoi = t(marque === 'tout' ? 'twoFactor.allCodesCopied' : 'refonteV2.securiteAide.codeCopie');
    annoncerCopie(t('refonteV2.securiteAide.copieVidee', { quoi }));
  };

  return (
    <View style={styles.bloc} testID={testID}>
      <View style={styles.grille}>
        {codes.map((code, place) => (
          <CodeDeSecours
            code={code}
            copie={copie === place}
            key={code}
            large={colonnes === 1}
            onPress={() => copier(code, place)}
            testID={`${testID}-${place}`}
          />
        ))}
      </View>
      <BoutonV2
        icone={copie === 'tout' ? 'checkmark' : undefined}
        libelle={t(copie === 'tout' ? 'twoFactor.allCodesCopied' : 'twoFactor.copyAll')}
        onPress={() => copier(codes.join('\n'), 'tout')}
        pleineLargeur
        taille="grand"
        testID={`${testID}-tout-copier`}
      />
      <TexteV2 couleur={texteSecondaire} testID={`${testID}-une-fois`} typo="meta">
        {t('refonteV2.securiteAide.codesUneFois')}
      </TexteV2>
    </View>
  );
}

interface CodeProps {
  code: string;
  copie: boolean;
  large: boolean;
  onPress: () => void;
  testID: string;
}

function CodeDeSecours({ code, copie, large, onPress, testID }: CodeProps) {
  const { t } = useTranslation();
  const { carte, texteTertiaire, vertTexte } = useRefonteV2();
  const montre = grouperCode(code);
  const geste = t(copie ? 'refonteV2.securiteAide.codeCopie' : 'refonteV2.securiteAide.copierCeCode');
  return (
    <Touchable
      accessibilityLabel={`${geste}, ${montre}`}
      containerStyle={large ? styles.large : styles.moitie}
      onPress={onPress}
      scale="subtle"
      style={[styles.tuile, { backgroundColor: carte }]}
      testID={testID}
    >
      <TexteV2 style={styles.code} typo="titreCarte">
        {montre}
      </TexteV2>
      <Icon color={copie ? vertTexte : texteTertiaire} name={copie ? 'checkmark' : 'copy-outline'} size={16} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bloc: { gap: ESPACES_V2.ml },
  grille: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.m },
  // Two of them with the gap still fit into one line of the narrowest phone.
  moitie: { flexBasis: '48%', flexGrow: 1 },
  large: { width: '100%' },
  tuile: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: ESPACES_V2.m,
    minHeight: MESURES_V2.cible,
    paddingVertical: ESPACES_V2.m,
    paddingHorizontal: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.vignette,
    borderCurve: 'continuous',
  },
  code: { flexShrink: 1, fontVariant: ['tabular-nums'] },
});
