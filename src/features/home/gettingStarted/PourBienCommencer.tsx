import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { MembreAffiche } from '#/features/home/blocks/ParieAvecTesAmis';
import { Groupe, Section, useFiletDuHaut } from '#/features/home/blocks/Section';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { FilEtapes } from '#/ui/controls/FilEtapes';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

export interface EtapeDeDepart {
  cle: 'pari' | 'ami' | 'photo';
  faite: boolean;
  onPress: () => void;
}

function RangeeEtape({ etape: { cle, faite, onPress }, rang }: { etape: EtapeDeDepart; rang: number }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const filet = useFiletDuHaut();
  const titre = t(`refonte.accueil.etape.${cle}.titre`);
  const sous = t(`refonte.accueil.etape.${cle}.sous`);
  return (
    <Touchable
      accessibilityLabel={`${titre}. ${sous}`}
      accessibilityState={{ checked: faite }}
      flat
      noScale
      onPress={() => onPress()}
      style={[styles.etape, filet]}
      testID={`accueil-etape-${cle}`}
    >
      <View style={[styles.disque, { backgroundColor: faite ? p.encre : p.secondaire }]}>
        {faite ? (
          <Icon color={p.surEncre} name="checkmark" size={14} />
        ) : (
          <TexteV2 couleur={p.texteSecondaire} scalable={false} typo="petitGras">
            {rang + 1}
          </TexteV2>
        )}
      </View>
      <View style={styles.textes}>
        <TexteV2 couleur={faite ? p.texteTertiaire : p.texte} typo="corpsFort">
          {titre}
        </TexteV2>
        <TexteV2 couleur={p.texteTertiaire} typo="meta">
          {sous}
        </TexteV2>
      </View>
    </Touchable>
  );
}

interface PourBienCommencerProps extends MembreAffiche {
  etapes: readonly EtapeDeDepart[];
  onMasquer: () => void;
}

export function PourBienCommencer({ etapes, onMasquer, ...membre }: PourBienCommencerProps) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const total = etapes.length;
  const faites = etapes.filter(({ faite }) => faite).length;
  if (faites === total) return null;
  return (
    <Section testID="accueil-bien-commencer" titre={t('refonte.accueil.bienCommencer')}>
      <Groupe>
        <View style={styles.bienvenue}>
          <AvatarR {...membre} taille={44} />
          <View style={styles.textes}>
            <TexteV2 numberOfLines={1} typo="titreCarte">
              {t('refonte.accueil.bienvenue', { pseudo: membre.pseudo })}
            </TexteV2>
            <TexteV2 couleur={texteTertiaire} typo="meta">
              {t('refonte.accueil.etapesFaites', { faites, total })}
            </TexteV2>
          </View>
          <Touchable
            accessibilityLabel={t('refonte.accueil.masquer')}
            flat
            onPress={() => onMasquer()}
            style={styles.masquer}
          >
            <Icon color={texteTertiaire} name="close" size={18} />
          </Touchable>
        </View>
        <View style={styles.fil}>
          <FilEtapes faites={faites} total={total} />
        </View>
        {etapes.map((etape, rang) => (
          <RangeeEtape etape={etape} key={etape.cle} rang={rang} />
        ))}
      </Groupe>
    </Section>
  );
}

const styles = StyleSheet.create({
  bienvenue: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    padding: ESPACES_V2.l,
    paddingRight: ESPACES_V2.xs,
  },
  textes: { flex: 1, gap: ESPACES_V2.micro },
  masquer: { width: MESURES_V2.cible, height: MESURES_V2.cible, alignItems: 'center', justifyContent: 'center' },
  fil: { paddingHorizontal: ESPACES_V2.l, paddingBottom: ESPACES_V2.l },
  etape: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: HAUTEURS_V2.rangee,
    paddingVertical: ESPACES_V2.ml,
    paddingHorizontal: ESPACES_V2.l,
  },
  disque: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center', borderRadius: RAYONS_V2.rond },
});
