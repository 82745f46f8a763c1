import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleEtendue, useTexteGrand } from '#/ui/text/textScale';
import { BoutonEntete } from './BoutonEntete';

interface HeaderProps {
  titre: string;
  sousTitre?: string;
  onRetour: () => void;
}

export function EnteteInfosConv({
  titre,
  sousTitre,
  onRetour,
  lines = 1,
  backTestID = 'infos-conv-retour',
}: HeaderProps & { lines?: number; backTestID?: string }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const titleLines = useTexteGrand() ? 2 : lines;
  return (
    <View style={styles.header}>
      <BoutonEntete icone="chevron-back" libelle={t('common.back')} onPress={onRetour} testID={backTestID} />
      <View style={styles.fill}>
        <TexteV2 accessibilityRole="header" numberOfLines={titleLines} typo="titreSection">
          {titre}
        </TexteV2>
        {sousTitre ? (
          <TexteV2 couleur={texteTertiaire} numberOfLines={lines} typo="meta">
            {sousTitre}
          </TexteV2>
        ) : null}
      </View>
    </View>
  );
}

export function IconeEtatInfosConv({ icone }: { icone: string }) {
  const { carte, texteSecondaire } = useRefonteV2();
  return (
    <View aria-hidden style={[styles.disc, { backgroundColor: carte }]}>
      <Icon color={texteSecondaire} name={icone} size={28} />
    </View>
  );
}

/** How many things the list below holds. */
export function CountLine({ children, testID }: { children: string; testID: string }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 accessibilityLiveRegion="polite" couleur={texteTertiaire} style={styles.count} testID={testID} typo="meta">
      {children}
    </TexteV2>
  );
}

interface FrameProps {
  children: ReactNode;
  testID: string;
}

/** The frame of the pages about a chat. What it holds keeps clear of the bottom bar by itself. */
export function InfoFrame({ children, testID }: FrameProps) {
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.fill, { backgroundColor: page, paddingTop: top }]} testID={testID}>
      <EchelleEtendue>{children}</EchelleEtendue>
    </View>
  );
}

export const InfoPage = ({ children, testID, ...header }: HeaderProps & FrameProps) => (
  <InfoFrame testID={testID}>
    <EnteteInfosConv {...header} />
    {children}
  </InfoFrame>
);

const { entete, marge } = MESURES_V2;

const styles = StyleSheet.create({
  fill: { flex: 1, minWidth: 0 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: entete,
    paddingVertical: ESPACES_V2.xs,
    paddingLeft: 2,
    paddingRight: marge,
  },
  disc: { width: 64, height: 64, borderRadius: RAYONS_V2.rond, alignItems: 'center', justifyContent: 'center' },
  count: { paddingHorizontal: marge, paddingTop: ESPACES_V2.ml, paddingBottom: ESPACES_V2.m },
});
