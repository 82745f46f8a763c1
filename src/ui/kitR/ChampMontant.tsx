import { useId, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, TextInput, type TextInputInstance, View } from 'react-native';
import { useTypedDigits } from '#/core/money/typedAmount';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, RAYONS } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { styleTexte } from '#/design/tokens/textRoles';
import { showKeyboard } from '#/ui/controls/showKeyboard';
import { TexteR } from '#/ui/text/TexteR';
import { PLAFOND_ECHELLE } from '#/ui/text/textScale';
import { MontantsRapides } from './MontantsRapides';
import { type MontantRapide, montantMontre, RAPIDES_PAR_DEFAUT, rapidesAbordables } from './montantSaisi';

export { MONTANTS_RAPIDES_ZUV, type MontantRapide } from './montantSaisi';

interface ChampMontantProps {
  /** Digits, in whole ZUV. */
  valeur: string;
  onChange: (valeur: string) => void;
  message?: string | undefined;
  enErreur?: boolean | undefined;
  /** In whole ZUV: quick amounts beyond it are not offered. */
  soldeZuv?: number | null | undefined;
  rapides?: readonly MontantRapide[] | undefined;
  desactive?: boolean | undefined;
  testID?: string | undefined;
}

/** A stake to type. What is too much or too little, its owner says in `message`. */
export function ChampMontant({
  valeur,
  onChange,
  message,
  enErreur = false,
  soldeZuv,
  rapides = RAPIDES_PAR_DEFAUT,
  desactive = false,
  testID,
}: ChampMontantProps) {
  const set = useRefonte();
  const { t } = useTranslation();
  const [actif, setActif] = useState(false);
  const saisie = useRef<TextInputInstance>(null);
  const frappe = useTypedDigits(valeur, onChange);
  const idDuMessage = useId();
  const montants = rapidesAbordables(rapides, soldeZuv);
  const bordAuRepos = actif ? set.vertContour : set.contour;
  // Browsers know these two, phones read the hint.
  const etat = { 'aria-invalid': enErreur || undefined, 'aria-describedby': message ? idDuMessage : undefined };

  return (
    <View>
      <Pressable
        accessible={false}
        disabled={desactive}
        onPress={() => showKeyboard(saisie.current)}
        style={[styles.champ, contour(enErreur ? set.erreur : bordAuRepos)]}
        tabIndex={-1}
      >
        <TextInput
          {...etat}
          accessibilityHint={message}
          accessibilityLabel={t('refonte.montant.champA11y')}
          editable={!desactive}
          keyboardType="number-pad"
          maxFontSizeMultiplier={PLAFOND_ECHELLE.amountLarge}
          onBlur={() => setActif(false)}
          onChangeText={frappe.onChangeText}
          onFocus={() => setActif(true)}
          placeholder="0"
          placeholderTextColor={set.texteTertiaire}
          ref={saisie}
          style={[styleTexte('saisieMontant', set.sombre), styles.saisie, { color: set.texte }]}
          testID={testID}
          value={actif ? frappe.value : montantMontre(valeur)}
        />
        <TexteR couleur={set.texteSecondaire} typo="corpsFort">
          {t('refonte.montant.unite')}
        </TexteR>
      </Pressable>
      {message ? (
        <TexteR
          accessibilityLiveRegion={enErreur ? 'polite' : 'none'}
          couleur={enErreur ? set.erreur : set.texteSecondaire}
          nativeID={idDuMessage}
          style={styles.message}
          typo="meta"
        >
          {message}
        </TexteR>
      ) : null}
      {montants.length > 0 ? (
        <MontantsRapides
          choisi={Number.parseInt(valeur, 10)}
          desactive={desactive}
          montants={montants}
          onChoisir={(zuv) => onChange(String(zuv))}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  champ: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: ESPACES.s,
    paddingHorizontal: ESPACES.l,
    paddingVertical: ESPACES.ml,
    borderRadius: RAYONS.controle,
    borderCurve: 'continuous',
  },
  saisie: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    letterSpacing: -0.26,
    // The border of the field shows the focus.
    outlineWidth: 0,
  },
  message: { marginTop: ESPACES.xs },
});
