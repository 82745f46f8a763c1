/*
 * Runs the status composer, from the stored draft or the shared klash to the publication. The
 * screen waits until the draft has been read, then mounts a composer that holds one composition in
 * state. The canvas, the tool menus and the media pickers write to it through the same merge
 * function, and what publishing would send is derived from it on each render. A klash takes a
 * shorter path, with a caption but no bar of forms, no tools and no draft.
 */
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type Routes, useAppNavigation } from '#/core/navigation/navigationRef';
import { takeWords } from '#/core/write/unsentWords';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { SOMBRE_V2 } from '#/design/tokens/colorSets';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useAuth } from '#/features/auth/useAuth';
import type { PoigneeDEnregistrement } from '#/features/feed/publish/voice/useEnregistrementPost';
import { useAudienceStatut } from '#/features/status/audience';
import { CRANS } from '#/features/status/clock/statusClock';
import type { Composition } from '#/features/status/draft/draftRecord';
import { auteurDuComposeur, effacerBrouillonStatut, useBrouillonStatut } from '#/features/status/draft/statusDraft';
import { BoutonRondStatut } from '#/features/status/kit/BoutonRondStatut';
import { CarteStatut } from '#/features/status/kit/CarteStatut';
import { EcranDeStatut } from '#/features/status/kit/EnSombre';
import { EnteteStatut } from '#/features/status/kit/EnteteStatut';
import { GEOMETRIE_STATUT } from '#/features/status/kit/geometry';
import { captionOf } from '#/features/status/statusMutations';
import { MenuFondsPique, MenuPolicesPique } from '#/features/status/text/MenusPique';
import { usePolicesPique } from '#/features/status/text/statusFonts';
import type { Klash } from '#/features/wall/klash';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import { BarreAction, BarreFormes } from './bars';
import { COMPOSITION_VIDE, publicationDe } from './composition';
import { BoutonChanger, type MenuPique, OutilsPique } from './controls';
import { aUnMedia, MEDIAS, useChoixDeMedia } from './media';
import { FeuilleAudience, FeuilleSortie } from './sheets';
import { ToileDuComposeur } from './ToileDuComposeur';
import { usePublication } from './usePublication';
import { useSortie } from './useSortie';

/**
 * `depart` is read only on mount. The caller keys this component by the klash id, so another klash
 * mounts a fresh composer instead of inheriting the words of the last.
 */
function Composeur({ depart, klash }: { depart: Composition; klash?: Klash }) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useAppNavigation();
  const { user } = useAuth();
  const audience = useAudienceStatut();
  // A klash starts from the empty composition plus the words kept for its caption, and ignores
  // `depart`. As an initialiser, `takeWords` runs on mount and not on each render.
  const [composition, setComposition] = useState(() =>
    klash ? { ...COMPOSITION_VIDE, legende: takeWords(captionOf(klash.id)) } : depart,
  );
  const [menu, setMenu] = useState<MenuPique | null>(null);
  const [choixAudience, setChoixAudience] = useState(false);
  const [enregistre, setEnregistre] = useState(false);
  const [publie, setPublie] = useState(false);
  // Merges into the latest state, not the one of this render, so a photo or an event that arrives
  // late doesn't undo what was typed meanwhile.
  const changer = (changement: Partial<Composition>) => setComposition((avant) => ({ ...avant, ...changement }));

  // Passed as an initialiser, so the author is read on mount and the same value serves publication
  // and exit for as long as the composer lives.
  const [composeur] = useState(auteurDuComposeur);
  const { enCours, publier } = usePublication(composeur, () => setPublie(true));
  const prise = useRef<PoigneeDEnregistrement>(null);
  // Undefined unless a recording is running. The ref is read at the call, not here, since the
  // audio canvas attaches its handle after the render.
  const terminer = enregistre ? () => prise.current?.terminer() : undefined;
  // The unsent words of a klash are kept apart from the status draft, so giving one up must leave
  // the draft alone.
  const abandonner = () => void (klash ? takeWords(captionOf(klash.id)) : effacerBrouillonStatut());
  const sortie = useSortie({
    composeur,
    composition,
    avecBrouillon: !klash,
    onAbandonner: abandonner,
    terminer,
    enCours,
    publie,
  });
  const { choisir, feuilles } = useChoixDeMedia(changer);
  usePolicesPique(menu === 'polices');

  const { forme, fond, style } = composition;
  // With a klash the form is still TEXT, from the empty composition, so it has to be excluded here
  // or its card would get the text tools.
  const pique = !klash && forme === 'TEXT';
  // Stays true after success as well, so the controls don't come back to life before the screen is
  // left.
  const occupe = enCours || publie;
  // Null switches the publish button off. A recording in progress forces null, whatever audio the
  // composition already holds.
  const publication = enregistre ? null : publicationDe(composition, audience, klash?.id);
  const fermerMenu = () => setMenu(null);
  // Runs before leaving, choosing an audience, publishing or changing form, so that neither a menu
  // nor the keyboard stays over what comes next.
  const ranger = () => {
    fermerMenu();
    Keyboard.dismiss();
  };

  // Pressing the button of the open menu closes it: `polices` while `polices` is open gives null.
  // A form with a chosen medium gets the change button once its field is filled. Audio, an empty
  // medium and a klash leave this end of the header empty.
  const outils = pique ? (
    <OutilsPique
      desactive={occupe}
      fond={fond}
      menu={menu}
      onMenu={(voulu) => setMenu(voulu === menu ? null : voulu)}
      police={style}
    />
  ) : (
    aUnMedia(forme) &&
    composition[MEDIAS[forme].champ] && (
      <BoutonChanger desactive={occupe} libelle={t(`status.create.choose.${forme}`)} onPress={() => choisir(forme)} />
    )
  );

  return (
    <View
      style={[styles.plein, { backgroundColor: page, paddingTop: top, paddingBottom: bottom }]}
      testID="statut-composeur"
    >
      {/* The keyboard lifts the action bar and covers the bar of forms. */}
      <KeyboardSafeView extraOffset={ESPACES_V2.m - (klash ? 0 : GEOMETRIE_STATUT.barreFormes)}>
        <EnteteStatut
          auteur={{ id: user?.id ?? '', pseudo: user?.username ?? '', photoUrl: user?.avatarUrl }}
          debut={
            <BoutonRondStatut
              icone="close"
              libelle={t('common.close')}
              onPress={() => {
                ranger();
                navigation.goBack();
              }}
              testID="statut-quitter"
            />
          }
          fin={outils}
          heures={CRANS}
          titreA11y={t('status.create.title')}
        />
        <View style={[styles.plein, klash && styles.sansFormes]}>
          <CarteStatut pique={pique} testID="statut-carte">
            <ToileDuComposeur
              changer={changer}
              composition={composition}
              desactive={occupe}
              klash={klash}
              onChoisir={choisir}
              onEnregistrement={setEnregistre}
              prise={prise}
            />
          </CarteStatut>
          <BarreAction
            enCours={occupe}
            libelleAudience={t(`status.create.audienceName.${audience}`)}
            onAudience={() => {
              ranger();
              setChoixAudience(true);
            }}
            onPublier={() => {
              ranger();
              // A klash passes null for the composition, as it has no draft behind it.
              if (publication) publier(publication, klash ? null : composition);
            }}
            publiable={publication !== null}
          />
          <MenuPolicesPique
            onChoisir={(choisi) => changer({ style: choisi })}
            onClose={fermerMenu}
            police={style}
            visible={menu === 'polices'}
          />
          <MenuFondsPique
            fond={fond}
            onChoisir={(choisi) => changer({ fond: choisi })}
            onClose={fermerMenu}
            visible={menu === 'fonds'}
          />
        </View>
        {!klash && (
          <BarreFormes
            desactive={occupe || enregistre}
            onChoisir={(choisie) => changer({ forme: choisie })}
            onTouche={ranger}
            type={forme}
          />
        )}
      </KeyboardSafeView>
      <FeuilleAudience onClose={() => setChoixAudience(false)} visible={choixAudience} />
      <FeuilleSortie {...sortie} />
      {feuilles}
    </View>
  );
}

/** Writes and publishes a status, beginning with the draft if there is one; or shares a klash as one. */
export function CreateStatusScreen({ route }: { route: { params: Routes['CreateStatus'] } }) {
  const klash = route.params?.klash;
  // `lu` holds back the mount: the composer takes its starting value once, so mounting it before
  // the draft is known would leave the draft out.
  const { lu, brouillon } = useBrouillonStatut();
  return (
    <EcranDeStatut>
      {lu ? (
        <Composeur depart={brouillon ?? COMPOSITION_VIDE} key={klash?.id} klash={klash} />
      ) : (
        <View style={[styles.plein, { backgroundColor: SOMBRE_V2.page }]} />
      )}
    </EcranDeStatut>
  );
}

const styles = StyleSheet.create({ plein: { flex: 1 }, sansFormes: { marginBottom: ESPACES_V2.m } });
