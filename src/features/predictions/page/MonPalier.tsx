import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { useNetwork } from '#/core/network/NetworkProvider';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { useMyTier, useTiers } from '#/features/predictions/tierQueries';
import { palierDe } from '#/features/predictions/tierReading';
import { HerosPalier } from '#/features/predictions/tiers/HerosPalier';
import { InsignePalier } from '#/features/predictions/tiers/InsignePalier';
import { BandeauV2 } from '#/ui/bars/BandeauV2';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement as Chargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

const HAUTEUR_DU_HEROS = 430;

/** The head of the predictions page: the member's tier, or why there is none to show. */
export function MonPalier({ onDouVient }: { onDouVient: () => void }) {
  const { t } = useTranslation();
  const { enLigne } = useNetwork();
  const { data, isError, isPaused, refetch } = useMyTier();
  const paliers = useTiers().data?.tiers;
  const ouvrirEvenements = useDoor('PopularEvents');
  const onPronostiquer = () => ouvrirEvenements();
  const palier = palierDe(data);

  if (palier) {
    return <HerosPalier onDouVient={onDouVient} onPronostiquer={onPronostiquer} palier={palier} paliers={paliers} />;
  }
  if (data !== undefined) return <SansPalier onPronostiquer={onPronostiquer} />;
  if (isError || isPaused) {
    return (
      <BandeauV2
        action={enLigne ? { libelle: t('common.retry'), onPress: () => refetch() } : null}
        icone={enLigne ? 'refresh' : 'cloud-offline'}
        testID="pronostics-palier-panne"
        texte={t(enLigne ? 'refonte.pronostics.palierEnPanne' : 'refonte.pronostics.horsLigne')}
      />
    );
  }
  return (
    <Chargement testID="pronostics-chargement">
      <SqueletteV2 hauteur={HAUTEUR_DU_HEROS} />
    </Chargement>
  );
}

function SansPalier({ onPronostiquer }: { onPronostiquer: () => void }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const enPile = useTexteTresGrand();
  return (
    <View style={[styles.carte, { backgroundColor: p.carte }]} testID="pronostics-sans-palier">
      <View style={[styles.tete, !enPile && styles.rangee]}>
        <InsignePalier niveau={1} taille={52} verrouille />
        <View style={!enPile && styles.textes}>
          <TexteV2 typo="titreCarte">{t('refonte.palier.aucunTitre')}</TexteV2>
          <TexteV2 couleur={p.texteTertiaire} typo="meta">
            {t('refonte.palier.aucunTexte')}
          </TexteV2>
        </View>
      </View>
      <BoutonV2
        libelle={t('refonte.pronostics.pronostiquer')}
        onPress={onPronostiquer}
        pleineLargeur
        taille="grand"
        testID="pronostics-pronostiquer"
        variante="principal"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  carte: { gap: ESPACES_V2.l, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.bloc, borderCurve: 'continuous' },
  tete: { gap: ESPACES_V2.ml },
  rangee: { flexDirection: 'row', alignItems: 'center' },
  textes: { flex: 1 },
});
