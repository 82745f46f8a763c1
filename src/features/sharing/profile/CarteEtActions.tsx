import { type ComponentProps, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSingleFlight } from '#/core/useSingleFlight';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { CarteDeJoueurV2 } from '#/features/sharing/playerCard/CarteDeJoueurV2';
import { CodeEnGrand } from '#/features/sharing/playerCard/CodeEnGrand';
import { CARTE_JOUEUR_V2, echelleDeCarte } from '#/features/sharing/playerCard/cardGeometry';
import { captureViewAsImage } from '#/features/sharing/shareImage';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { useWish } from '#/ui/navigation/useWish';
import { sansMotSeul } from '#/ui/text/sansMotSeul';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { copierLien, creerAttenteDesImages, enregistrerCarte, partagerCarte } from './cardActions';

interface CarteEtActionsProps {
  carte: ComponentProps<typeof CarteDeJoueurV2>;
  /** The profile's plain address. That of the code also offers the friendship. */
  lien: string;
}

const styleCarteAppuyee = ({ pressed }: { pressed: boolean }) => pressed && styles.appuyee;

export function CarteEtActions({ carte, lien }: CarteEtActionsProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { bottom } = useSafeAreaInsets();
  const echelle = echelleDeCarte(useWindowDimensions().width);
  const empilees = useTexteTresGrand();
  const vue = useRef<ViewInstance>(null);
  const [images] = useState(creerAttenteDesImages);
  const [estAgrandi, setAgrandi] = useState(false);
  const { running, run } = useSingleFlight<'partage' | 'enregistrement'>();

  const capturer = () => images.attendre().then(() => captureViewAsImage(vue));
  const souhaiter = useWish();
  const partager = () =>
    run(async () => {
      const souhait = souhaiter();
      const image = await capturer();
      if (!souhait.aborted) await partagerCarte(image, lien);
    }, 'partage');
  const enregistrer = () => run(async () => enregistrerCarte(await capturer(), carte.pseudo), 'enregistrement');
  const agrandir = () => setAgrandi(true);
  const width = CARTE_JOUEUR_V2.largeur * echelle;
  const neutre = empilees ? { pleineLargeur: true } : { part: 1, serre: true };

  return (
    <>
      <ScrollView
        contentContainerStyle={[styles.colonne, { paddingBottom: bottom + ESPACES_V2.xxl }]}
        showsVerticalScrollIndicator={false}
      >
        <Pressable
          accessible={false}
          onPress={agrandir}
          style={styleCarteAppuyee}
          tabIndex={-1}
          testID="carte-profil-agrandir"
        >
          <View style={{ width, height: CARTE_JOUEUR_V2.hauteur * echelle }}>
            <View style={[styles.dessin, { transform: [{ scale: echelle }] }]}>
              <CarteDeJoueurV2 {...carte} onAgrandir={agrandir} onEtatImages={images.signaler} ref={vue} />
            </View>
          </View>
        </Pressable>
        <View style={[styles.actions, { width }]} testID="carte-profil-actions">
          <BoutonV2
            chargement={running === 'partage'}
            icone="export"
            libelle={t('profile.shareCard.share')}
            onPress={partager}
            pleineLargeur
            taille="feuille"
            testID="carte-profil-partager"
            variante="principal"
          />
          <View style={[styles.actions, !empilees && styles.coteACote]} testID="carte-profil-neutres">
            <BoutonV2
              {...neutre}
              chargement={running === 'enregistrement'}
              icone="download"
              libelle={t('refonteV2.monProfil.carte.telecharger')}
              onPress={enregistrer}
              taille="grand"
              testID="carte-profil-telecharger"
            />
            <BoutonV2
              {...neutre}
              icone="link-outline"
              libelle={t('feed.copyLink')}
              onPress={() => void copierLien(lien)}
              taille="grand"
              testID="carte-profil-copier"
            />
          </View>
        </View>
        <TexteV2 align="center" couleur={p.texteTertiaire} style={[styles.note, { width }]} typo="meta">
          {sansMotSeul(t(carte.autre ? 'refonteV2.monProfil.carte.noteAutre' : 'refonteV2.monProfil.carte.noteMoi'))}
        </TexteV2>
      </ScrollView>
      <CodeEnGrand lien={carte.lienQr} onFermer={() => setAgrandi(false)} pseudo={carte.pseudo} visible={estAgrandi} />
    </>
  );
}

const styles = StyleSheet.create({
  colonne: { alignItems: 'center', gap: ESPACES_V2.l, paddingTop: ESPACES_V2.xs },
  appuyee: { opacity: 0.7 },
  dessin: { position: 'absolute', left: 0, top: 0, transformOrigin: 'top left' },
  actions: { gap: ESPACES_V2.m },
  coteACote: { flexDirection: 'row' },
  note: { paddingHorizontal: ESPACES_V2.l },
});
