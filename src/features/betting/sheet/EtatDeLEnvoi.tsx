import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TYPO_V2 } from '#/design/tokens/textRoles';
import { FonduDuPied } from '#/ui/sheets/FonduDuPied';
import { TexteV2 } from '#/ui/text/TexteV2';

/** After this long, a member wonders whether anything happens. */
const LENT_MS = 3000;

function EnChemin() {
  const { t } = useTranslation();
  const [lent, setLent] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLent(true), LENT_MS);
    return () => clearTimeout(timer);
  }, []);
  return t(lent ? 'refonteV2.parier.envoiLent' : 'refonteV2.parier.envoi');
}

/**
 * What happens to the stake: before the bet leaves, and for as long as the answer takes. It lies over the end of the
 * page, so that it is seen however long the page is.
 */
export function EtatDeLEnvoi({ enCours, estDefi }: { enCours: boolean; estDefi: boolean }) {
  const { t } = useTranslation();
  const { feuille, texteSecondaire } = useRefonteV2();
  return (
    <View style={[styles.bande, { backgroundColor: feuille }]}>
      <FonduDuPied fond={feuille} />
      <TexteV2
        accessibilityLiveRegion="polite"
        couleur={texteSecondaire}
        style={styles.texte}
        testID="pari-envoi"
        typo="meta"
      >
        {enCours ? <EnChemin /> : t(estDefi ? 'refonteV2.parier.noteDefi' : 'refonte.pari.noteBlocage')}
      </TexteV2>
    </View>
  );
}

/** Ends a page over which that lies. */
export const PlaceDeLEtat = () => <View style={styles.place} />;

const MARGE = ESPACES_V2.m;

const styles = StyleSheet.create({
  bande: { position: 'absolute', left: 0, right: 0, bottom: '100%', paddingVertical: MARGE },
  place: { height: TYPO_V2.meta.lineHeight + 2 * MARGE },
  texte: { textAlign: 'center' },
});
