import { type Ref, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import {
  LIGUE_DESCRIPTION_MAX,
  LIGUE_NOM_MAX,
  LIGUE_NOM_MIN,
  LIGUE_TAILLES,
  tailleAccessible,
} from '#/features/leagues/leagueRules';
import { ChampV2 } from '#/ui/controls/ChampV2';
import { SegmentsV2 } from '#/ui/controls/SegmentsV2';
import { useFocusALArrivee } from '#/ui/controls/useFocusALArrivee';
import { TexteV2 } from '#/ui/text/TexteV2';
import { isValidName } from './identityRules';

interface TextField {
  valeur: string;
  onChange: (text: string) => void;
}

export function LibelleChamp({ libelle, droite }: { libelle: string; droite?: string }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.label}>
      <TexteV2 accessibilityRole="header" couleur={texteTertiaire} style={styles.labelText} typo="libelle">
        {libelle}
      </TexteV2>
      {droite ? (
        <TexteV2 aria-hidden couleur={texteTertiaire} testID="ligue-compteur" typo="meta">
          {droite}
        </TexteV2>
      ) : null}
    </View>
  );
}

export function FieldNote({ children, testID }: { children: string; testID?: string }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 couleur={texteTertiaire} style={styles.note} testID={testID} typo="meta">
      {children}
    </TexteV2>
  );
}

interface ChampNomProps extends TextField {
  autoFocus?: boolean;
  onSuivant?: () => void;
}

export function ChampNom({ valeur, onChange, autoFocus = false, onSuivant }: ChampNomProps) {
  const { t } = useTranslation();
  const field = useRef<TextInputInstance>(null);
  useFocusALArrivee(field, autoFocus);
  const lengths = { n: valeur.length, max: LIGUE_NOM_MAX };
  const counter = isValidName(valeur)
    ? t('refonteV2.gestionLigue.compteur', lengths)
    : t('refonteV2.gestionLigue.compteurMin', { ...lengths, min: LIGUE_NOM_MIN });
  return (
    <View>
      <LibelleChamp droite={counter} libelle={t('groups.nameLabel')} />
      <ChampV2
        accessibilityHint={t('refonteV2.gestionLigue.compteurLu', { count: valeur.length, max: LIGUE_NOM_MAX })}
        accessibilityLabel={t('groups.nameLabel')}
        maxLength={LIGUE_NOM_MAX}
        onChangeText={onChange}
        onSubmitEditing={onSuivant}
        placeholder={t('groups.namePlaceholder')}
        ref={field}
        returnKeyType={onSuivant ? 'next' : 'done'}
        submitBehavior={onSuivant ? 'submit' : 'blurAndSubmit'}
        testID="ligue-nom"
        value={valeur}
      />
    </View>
  );
}

interface ChampDescriptionProps extends TextField {
  champRef?: Ref<TextInputInstance>;
}

export function ChampDescription({ valeur, onChange, champRef }: ChampDescriptionProps) {
  const { t } = useTranslation();
  const max = LIGUE_DESCRIPTION_MAX;
  return (
    <View>
      <LibelleChamp
        droite={t('refonteV2.gestionLigue.compteur', { n: valeur.length, max })}
        libelle={t('groups.descriptionLabel')}
      />
      <ChampV2
        accessibilityHint={t('refonteV2.gestionLigue.compteurLu', { count: valeur.length, max })}
        accessibilityLabel={t('groups.descriptionLabel')}
        maxLength={max}
        multiline
        onChangeText={onChange}
        placeholder={t('groups.descriptionPlaceholder')}
        ref={champRef}
        testID="ligue-description"
        value={valeur}
      />
    </View>
  );
}

interface ChoixTailleProps {
  valeur: number | undefined;
  onChange: (cap: number) => void;
  /** How many the league has already. */
  membres?: number | undefined;
}

export function ChoixTaille({ valeur, onChange, membres }: ChoixTailleProps) {
  const { t } = useTranslation();
  const options = LIGUE_TAILLES.map((cap) => ({
    cle: String(cap),
    libelle: String(cap),
    libelleLu: t('refonte.ligue.membres', { count: cap }),
    desactive: !tailleAccessible(cap, membres),
  }));
  return (
    <View>
      <LibelleChamp libelle={t('groups.maxMembersLabel')} />
      <SegmentsV2
        accessibilityLabel={t('groups.maxMembersLabel')}
        actif={String(valeur)}
        onChange={(cap) => onChange(Number(cap))}
        options={options}
        role="choix"
        testID="ligue-taille"
      />
      {membres !== undefined && options.some(({ desactive }) => desactive) ? (
        <FieldNote testID="ligue-taille-note">
          {t('refonteV2.gestionLigue.tailleSousMembres', { count: membres })}
        </FieldNote>
      ) : null}
    </View>
  );
}

const INDENT = MESURES_V2.retraitTexte - MESURES_V2.marge;

const styles = StyleSheet.create({
  label: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: ESPACES_V2.m,
    marginTop: ESPACES_V2.lx,
    marginBottom: ESPACES_V2.m,
    marginHorizontal: INDENT,
  },
  labelText: { flex: 1 },
  note: { marginTop: ESPACES_V2.m, marginHorizontal: INDENT },
});
