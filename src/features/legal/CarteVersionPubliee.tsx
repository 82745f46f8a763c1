import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { toast } from '#/core/toast';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { contour } from '#/design/tokens/colors';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { useOuvrirLien } from '#/ui/links/useOuvrirLien';
import { TexteV2 } from '#/ui/text/TexteV2';

interface CarteVersionPublieeProps {
  url: string;
  phrase: string;
}

/** Leads to a document on the brand's site: the app has no copy that could grow old. */
export function CarteVersionPubliee({ url, phrase }: CarteVersionPublieeProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { ouvrirDansLeNavigateur } = useOuvrirLien();
  const ouvrir = () =>
    ouvrirDansLeNavigateur(url).catch(() =>
      toast.outcome({
        type: 'error',
        message: t('legal.published.openErrorAdresse', { adresse: url.replace(/^https?:\/\//i, '') }),
      }),
    );
  return (
    <View testID="carte-version-publiee">
      <View style={[styles.encadre, contour(p.filet)]}>
        <TexteV2 couleur={p.texteSecondaire} typo="meta">
          {phrase}
        </TexteV2>
      </View>
      <TexteV2 couleur={p.texteTertiaire} style={styles.note} typo="meta">
        {t('refonteV2.securiteAide.sansCopie')}
      </TexteV2>
      <BoutonV2
        accessibilityHint={t('legal.published.hint')}
        icone="arrow-up-right"
        libelle={t('legal.published.cta')}
        onPress={ouvrir}
        pleineLargeur
        style={styles.action}
        taille="grand"
        testID="ouvrir-version-publiee"
        variante="principal"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  encadre: { padding: ESPACES_V2.l, borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous' },
  note: { marginTop: ESPACES_V2.ml, marginHorizontal: ESPACES_V2.xs },
  action: { marginTop: ESPACES_V2.xl },
});
