/*
 * Last step of the video path: it shows how the conversion stands and what can be done next. The
 * status picks one section from a table, and that section gets the same props as the step and
 * reads the parts it needs. Nothing is started or stored here; progress, result and error come
 * from `conversion`, and the buttons only call back to the parent.
 */
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { actionDEchec, CLES_D_ECHEC } from '#/features/sonic-stickers/video/conversion/failureReasons';
import type { VideoToStickerConversion } from '#/features/sonic-stickers/video/conversion/useVideoToSticker';
import { borner } from '#/features/sonic-stickers/video/extrait';
import { Hachures } from '#/ui/bars/Hachures';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { LienV2 } from '#/ui/controls/LienV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { ConversionSection } from './ConversionSection';
import { SummaryCard } from './SummaryCard';

interface Step4ConversionProps {
  /**
   * Narrowed to the fields the sections read, so whoever renders this step need not supply the
   * whole conversion.
   */
  conversion: Pick<VideoToStickerConversion, 'status' | 'uploadProgress' | 'result' | 'error' | 'surTelephone'>;
  /**
   * When absent or empty, the finished card shows the general done title in its place.
   */
  nom?: string;
  onViewSticker: () => void;
  /**
   * A failure offers either this or `onAutreVideo` on its main button, according to the reason.
   */
  onRetry: () => void;
  onAutreVideo: () => void;
  /**
   * Offered beside a retry, and left out when another video is needed.
   */
  onModifierExtrait: () => void;
}

/**
 * With `surTelephone` the title changes and the line announcing the conversion to come is left
 * out.
 */
function Uploading({ conversion: { uploadProgress, surTelephone } }: Step4ConversionProps) {
  const { t } = useTranslation();
  const { secondaire, encre, texteTertiaire } = useRefonteV2();
  // One rounded figure feeds the bar's width, the spoken value and the caption, so the three
  // agree: 41.6 gives 42 in each. The limits keep the width a valid share of the bar.
  const percent = borner(Math.round(uploadProgress), 0, 100);
  return (
    <ConversionSection
      icon="arrow-up"
      phrase={t('sonic.video.uploadingWait')}
      testID="conversion-envoi"
      title={t(surTelephone ? 'sonic.video.uploadingLocal' : 'sonic.video.uploading')}
    >
      <View
        accessibilityLabel={t('sonic.video.uploading')}
        accessibilityRole="progressbar"
        accessible
        aria-valuemax={100}
        aria-valuemin={0}
        aria-valuenow={percent}
        style={[styles.bar, { backgroundColor: secondaire }]}
      >
        <View
          style={[styles.sent, { width: `${percent}%`, backgroundColor: encre }]}
          testID="conversion-part-envoyee"
        />
      </View>
      <TexteV2 style={styles.caption} typo="metaGras">{`${percent}\u202F%`}</TexteV2>
      {surTelephone ? null : (
        <TexteV2 couleur={texteTertiaire} style={styles.caption} typo="meta">
          {t('refonteV2.stickers.ensuiteConversion')}
        </TexteV2>
      )}
    </ConversionSection>
  );
}

/**
 * There is no measured progress in this phase, so the bar is hatched over its full width and
 * marked busy, with no value for a screen reader to announce.
 */
function Processing({ conversion: { surTelephone } }: Step4ConversionProps) {
  const { t } = useTranslation();
  const { secondaire, texteTertiaire } = useRefonteV2();
  return (
    <ConversionSection
      icon="sync"
      phrase={t(surTelephone ? 'sonic.video.processingPhraseLocal' : 'sonic.video.processingPhrase')}
      testID="conversion-en-cours"
      title={t('sonic.video.processing')}
    >
      <View
        accessibilityLabel={t('sonic.video.processing')}
        accessibilityRole="progressbar"
        accessible
        aria-busy
        style={[styles.bar, { backgroundColor: secondaire }]}
      >
        <Hachures style={StyleSheet.absoluteFill} testID="conversion-hachures" />
      </View>
      <TexteV2 couleur={texteTertiaire} style={styles.caption} typo="meta">
        {t('sonic.video.processingWait')}
      </TexteV2>
    </ConversionSection>
  );
}

function Completed({ conversion: { result }, nom, onViewSticker }: Step4ConversionProps) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  // The result may be missing by its type. Without it there is no picture to show, so the section
  // stays blank rather than reading a field of nothing.
  if (!result) return null;
  return (
    <ConversionSection
      icon="checkmark"
      outcome="success"
      phrase={t('sonic.video.doneSubtitle')}
      testID="conversion-reussie"
      title={t('sonic.video.doneTitle')}
    >
      <SummaryCard
        icon={<Icon color={texteTertiaire} name="musical-notes-outline" size={24} />}
        picture={result.visualUrl}
        side={72}
        testID="conversion-apercu"
      >
        <TexteV2 numberOfLines={1} typo="titreCarte">
          {nom || t('sonic.video.doneTitle')}
        </TexteV2>
        <TexteV2 couleur={texteTertiaire} typo="meta">
          {t('sonic.video.doneReady')}
        </TexteV2>
      </SummaryCard>
      <BoutonV2
        libelle={t('sonic.video.done')}
        onPress={onViewSticker}
        pleineLargeur
        style={styles.action}
        taille="grand"
        testID="conversion-termine"
        variante="principal"
      />
    </ConversionSection>
  );
}

function Failed({ conversion: { error }, onRetry, onAutreVideo, onModifierExtrait }: Step4ConversionProps) {
  const { t } = useTranslation();
  // A failure that carries no reason is treated as 'conversion', so there is always a key to look
  // up for both the sentence and the action.
  const reason = error ?? 'conversion';
  // This one flag chooses the button's label, its handler and whether the edit link appears. Keep
  // them tied to it, or the label could promise something other than what the press does.
  const mayRetry = actionDEchec(reason) === 'relancer';
  return (
    <ConversionSection
      icon="close-circle"
      outcome="failure"
      phrase={t(CLES_D_ECHEC[reason])}
      testID="conversion-echec"
      title={t('sonic.video.failedTitle')}
    >
      <BoutonV2
        libelle={t(mayRetry ? 'sonic.video.retry' : 'sonic.video.chooseOtherVideo')}
        onPress={mayRetry ? onRetry : onAutreVideo}
        pleineLargeur
        style={styles.action}
        taille="grand"
        testID="conversion-reessayer"
      />
      {mayRetry ? (
        <LienV2
          containerStyle={styles.action}
          libelle={t('sonic.video.editExtract')}
          noScale
          onPress={onModifierExtrait}
          testID="conversion-modifier-extrait"
        />
      ) : null}
    </ConversionSection>
  );
}

/**
 * Waiting to start looks the same as sending, so both statuses share a section. A new status needs
 * an entry here: without one the lookup gives undefined, which React refuses to render.
 */
const SECTIONS = {
  idle: Uploading,
  uploading: Uploading,
  processing: Processing,
  completed: Completed,
  failed: Failed,
};

export const Step4Conversion = memo(function Step4Conversion(props: Step4ConversionProps) {
  // Going from idle to uploading keeps the same component mounted, because the table gives the
  // same function. Other changes of section unmount the old one, so a section must not hold state
  // that has to outlive its status.
  const Section = SECTIONS[props.conversion.status];
  return <Section {...props} />;
});

/**
 * The bar clips its content, which gives the sent part and the hatching its rounded ends. Figures
 * of equal width keep the caption from shifting as the percentage climbs.
 */
const styles = StyleSheet.create({
  bar: {
    alignSelf: 'stretch',
    height: COMPOSANTS_V2.repartition.hauteur,
    marginTop: ESPACES_V2.xl,
    marginHorizontal: ESPACES_V2.l,
    borderRadius: RAYONS_V2.rond,
    overflow: 'hidden',
  },
  sent: { height: '100%', borderRadius: RAYONS_V2.rond },
  caption: { marginTop: ESPACES_V2.ml, textAlign: 'center', fontVariant: ['tabular-nums'] },
  action: { marginTop: ESPACES_V2.xl },
});
