/*
 * The step in which a video is picked. Without a uri it offers a single row that opens the picker;
 * with one it shows the file's name and length, a refusal if there is one, and buttons to change
 * or remove the video. It keeps no state of its own: the presses go to the parent, and the next
 * props decide which of the two views is shown.
 */
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { secondes } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { RangeeSource } from '#/features/sonic-stickers/creation/kit/RangeeSource';
import { TitreEtape } from '#/features/sonic-stickers/creation/kit/TitreEtape';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { SummaryCard } from './SummaryCard';

interface Step1SelectVideoProps {
  videoUri: string | null;
  /**
   * Null or empty shows 'video.mp4' instead.
   */
  videoFileName: string | null;
  /** Seconds; 0 when it isn't known. */
  videoDuration: number;
  /**
   * Already a sentence to display. It appears under the chosen video, so a refusal without a
   * `videoUri` isn't shown.
   */
  refus: string | null;
  /** The most that a video may weigh, with its unit. */
  heaviest: string;
  /**
   * Read only by the row shown while there is no video.
   */
  isPickerAvailable: boolean;
  /**
   * Serves both the first choice and the change of a video already chosen.
   */
  onPick: () => void;
  onClear: () => void;
}

/**
 * Rendered only when there is a `videoUri`, which is why it doesn't check for one.
 */
function ChosenVideo({ videoFileName, videoDuration, refus, onPick, onClear }: Step1SelectVideoProps) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire, erreur } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  // The two buttons get equal parts of a row. With very large text they are stacked instead, and
  // neither is given a part.
  const part = tresGrand ? undefined : 1;
  return (
    <>
      <SummaryCard
        icon={<Icon color={texteSecondaire} name="videocam" size={24} />}
        side={MESURES_V2.cible}
        testID="video-choisie"
      >
        <TexteV2 numberOfLines={1} typo="titreCarte">
          {videoFileName || 'video.mp4'}
        </TexteV2>
        <TexteV2 couleur={texteTertiaire} typo="meta">
          {t('sonic.video.durationLabel', { duree: videoDuration > 0 ? secondes(videoDuration) : '—' })}
        </TexteV2>
      </SummaryCard>
      {refus ? (
        <TexteV2
          accessibilityLiveRegion="polite"
          couleur={erreur}
          style={styles.refusal}
          testID="video-refus"
          typo="meta"
        >
          {refus}
        </TexteV2>
      ) : null}
      <View style={[styles.buttons, !tresGrand && styles.row]}>
        <BoutonV2
          icone="refresh"
          libelle={t('sonic.video.change')}
          onPress={onPick}
          part={part}
          testID="video-changer"
        />
        <BoutonV2
          icone="trash"
          libelle={t('sonic.video.remove')}
          onPress={onClear}
          part={part}
          testID="video-retirer"
          variante="encre"
        />
      </View>
    </>
  );
}

/**
 * The memo compares props one by one, so it saves a render only if the parent keeps `onPick` and
 * `onClear` the same between renders.
 */
export const Step1SelectVideo = memo(function Step1SelectVideo(props: Step1SelectVideoProps) {
  const { t } = useTranslation();
  return (
    <>
      <TitreEtape phrase={t('sonic.video.pickSubtitle')} titre={t('sonic.video.pickTitle')} />
      {props.videoUri ? (
        <ChosenVideo {...props} />
      ) : (
        <View style={styles.source}>
          <RangeeSource
            desactive={!props.isPickerAvailable}
            description={t('sonic.video.pickCardDesc', { max: props.heaviest })}
            icone="videocam"
            onPress={props.onPick}
            testID="video-source"
            titre={t('sonic.video.pickCard')}
          />
        </View>
      )}
    </>
  );
});

/**
 * `buttons` alone is a column, the default direction, so its gap separates the stacked buttons as
 * well; `row` only turns it sideways.
 */
const styles = StyleSheet.create({
  source: { marginTop: ESPACES_V2.lx },
  refusal: { marginTop: ESPACES_V2.ml, marginHorizontal: ESPACES_V2.xs },
  buttons: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.l },
  row: { flexDirection: 'row' },
});
