import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { VersionPubliee } from '#/features/update/package/publishedVersion';
import { enAttente, libelleBouton, type Telechargement } from '#/features/update/package/useInstallation';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';

export interface OfferProps {
  publiee: VersionPubliee;
  telechargement: Telechargement;
  lancer: () => void;
}

const MOST_NOTES = 8;

export function ReleaseNotes({ notes, centred = false }: { notes: string[]; centred?: boolean }) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  if (notes.length === 0) return null;
  const style = centred && styles.centred;
  return (
    <View style={styles.notes}>
      <TexteV2 couleur={texteTertiaire} style={style} typo="libelle">
        {t('miseAJour.nouveautes')}
      </TexteV2>
      {notes.slice(0, MOST_NOTES).map((note, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two notes may say the same, and none keeps a state.
        <TexteV2 couleur={texteSecondaire} key={index} style={style} typo="corpsSerre">
          {`· ${note}`}
        </TexteV2>
      ))}
    </View>
  );
}

export function UpdateButton({ telechargement, lancer }: Omit<OfferProps, 'publiee'>) {
  const { t } = useTranslation();
  return (
    <BoutonV2
      chargement={enAttente(telechargement)}
      libelle={t(libelleBouton(telechargement))}
      onPress={lancer}
      pleineLargeur
      taille="feuille"
      testID="mise-a-jour-installer"
      variante="principal"
    />
  );
}

const styles = StyleSheet.create({ notes: { gap: ESPACES_V2.xs }, centred: { textAlign: 'center' } });
