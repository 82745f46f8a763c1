/*
 * Draws the two bars at the foot of the composer: audience and publish, then the choice of form.
 * Both are controlled, so the selected form, the audience and the busy state come in as props and
 * presses go out as callbacks. At very large text sizes the actions stack and the forms scroll
 * sideways. The bar of forms stays mounted under the keyboard, but can't be reached there.
 */
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { FormeStatut } from '#/features/status/draft/draftRecord';
import { GEOMETRIE_STATUT } from '#/features/status/kit/geometry';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface BarreActionProps {
  libelleAudience: string;
  onAudience: () => void;
  /**
   * Separate from `enCours`: the content can be fit to publish while it is being sent, and the
   * button then shows its loading state.
   */
  publiable: boolean;
  enCours: boolean;
  onPublier: () => void;
}

export function BarreAction({ libelleAudience, onAudience, publiable, enCours, onPublier }: BarreActionProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  // Stacked, each button takes the full width. Otherwise they share a row that may wrap, and the
  // publish button grows into what is left.
  const empilee = useTexteTresGrand();
  // Serves as the visible label and, followed by the audience, as the spoken one, so a screen
  // reader tells who will see the status before it is sent.
  const publier = t('refonteV2.statuts.publier24h');
  return (
    <View style={[styles.action, !empilee && styles.ligne, { backgroundColor: p.page }]}>
      <BoutonV2
        accessibilityLabel={`${t('status.create.audience')}, ${libelleAudience}`}
        desactive={enCours}
        icone="people-outline"
        libelle={libelleAudience}
        onPress={onAudience}
        pleineLargeur={empilee}
        suffixe={<Icon color={p.texteSecondaire} name="chevron-down" size={12} weight="bold" />}
        taille="feuille"
        testID="statut-audience"
        variante="neutre"
      />
      <BoutonV2
        accessibilityLabel={`${publier}, ${libelleAudience}`}
        chargement={enCours}
        desactive={!publiable}
        libelle={publier}
        onPress={onPublier}
        pleineLargeur={empilee}
        serre
        style={styles.reste}
        taille="feuille"
        testID="statut-publier"
        variante="encre"
      />
    </View>
  );
}

/**
 * The order is that of the tabs on screen. `label` is a translation key, and `as const` keeps the
 * values literal so that `key` fits `FormeStatut`.
 */
const FORMES_STATUT = [
  { key: 'TEXT', label: 'refonteV2.statuts.typePique' },
  { key: 'IMAGE', label: 'status.create.typeImage' },
  { key: 'AUDIO', label: 'status.create.typeAudio' },
  { key: 'SONIC_STICKER', label: 'status.create.typeSonic' },
  { key: 'POLL', label: 'status.create.typePoll' },
] as const;

interface BarreFormesProps {
  type: FormeStatut;
  onChoisir: (forme: FormeStatut) => void;
  /** Comes before the choice. */
  onTouche: () => void;
  desactive: boolean;
}

/** The keyboard covers it while it is shown. */
export function BarreFormes({ type, onChoisir, onTouche, desactive }: BarreFormesProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  // While the keyboard is up the bar keeps its place in the layout, but is hidden from screen
  // readers and ignores touches, so a covered tab can't be chosen.
  const couverte = useKeyboardState((clavier) => clavier.isVisible);
  // With very large text the row scrolls instead of squeezing its labels; `flexGrow` still spreads
  // them when there is room.
  const defile = useTexteTresGrand();
  const onglets = (
    <View
      accessibilityLabel={t('refonteV2.statuts.formesA11y')}
      accessibilityRole="radiogroup"
      style={styles.formes}
      testID="statut-formes"
    >
      {FORMES_STATUT.map(({ key, label }) => {
        const choisie = key === type;
        return (
          <Touchable
            accessibilityRole="radio"
            accessibilityState={{ selected: choisie, checked: choisie, disabled: desactive }}
            disabled={desactive}
            flat
            key={key}
            noScale
            onPress={() => {
              // The order matters: menus and keyboard close before the form changes under them.
              onTouche();
              onChoisir(key);
            }}
            style={styles.onglet}
            testID={`statut-forme-${key}`}
          >
            <TexteV2
              couleur={choisie ? p.texte : p.texteSecondaire}
              numberOfLines={1}
              typo={choisie ? 'ongletActif' : 'onglet'}
            >
              {t(label)}
            </TexteV2>
            <View
              style={[styles.trait, choisie && { backgroundColor: p.texte }]}
              testID={choisie ? 'statut-forme-trait' : undefined}
            />
          </Touchable>
        );
      })}
    </View>
  );
  return (
    <View aria-hidden={couverte} style={couverte && styles.inerte}>
      {defile ? (
        <ScrollView contentContainerStyle={styles.defilement} horizontal showsHorizontalScrollIndicator={false}>
          {onglets}
        </ScrollView>
      ) : (
        onglets
      )}
    </View>
  );
}

/**
 * The screen subtracts the same `barreFormes` from its keyboard offset, so the height of the bar
 * and the lift of the content change together.
 */
const { barreAction, barreFormes } = GEOMETRIE_STATUT;

/**
 * `trait` has a size but no colour until its tab is chosen, so the room for the underline is kept
 * in each tab.
 */
const styles = StyleSheet.create({
  action: { minHeight: barreAction, gap: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge },
  // On a narrow phone with larger text the two don't fit beside each other.
  ligne: { flexDirection: 'row', flexWrap: 'wrap' },
  reste: { flexGrow: 1 },
  formes: { flexGrow: 1, flexDirection: 'row', justifyContent: 'space-around' },
  defilement: { flexGrow: 1, paddingHorizontal: ESPACES_V2.m },
  onglet: {
    minWidth: MESURES_V2.cible,
    minHeight: barreFormes,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.xs,
    paddingTop: ESPACES_V2.s,
    paddingHorizontal: ESPACES_V2.s,
  },
  trait: { width: 22, height: COMPOSANTS_V2.onglets.trait, borderRadius: RAYONS_V2.rond },
  inerte: { pointerEvents: 'none' },
});
