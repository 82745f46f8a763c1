/*
 * Third step of the video path: it sums up the chosen extract and asks for the name. The video's
 * address and times go into a card with a still picture and the range, while the remaining props
 * pass untouched to the name fields. It keeps no state of its own apart from the still held by its
 * hook.
 */
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { secondes } from '#/core/format/amounts';
import { INSECABLE } from '#/core/format/dates';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { NameFields, type NameFieldsProps } from '#/features/sonic-stickers/creation/kit/NameFields';
import { TitreEtape } from '#/features/sonic-stickers/creation/kit/TitreEtape';
import { useImageFixe } from '#/features/sonic-stickers/video/thumbnails';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { SummaryCard } from './SummaryCard';

/** Times are seconds. */
interface Step3NameProps extends NameFieldsProps {
  videoUri: string;
  parsedStart: number;
  parsedEnd: number;
  segmentDuration: number;
}

/** The unit never goes to the next line alone. */
const length = (seconds: number) => secondes(seconds).replace(' ', INSECABLE);

export const Step3Name = memo(function Step3Name(props: Step3NameProps) {
  // What is left in `fields` is handed to NameFields as it stands, so a prop added for this step
  // must be taken out here or it ends up there.
  const { videoUri, parsedStart, parsedEnd, segmentDuration, ...fields } = props;
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  // The hook counts in milliseconds and the props in seconds: a start of 12.5 is asked for as
  // 12500.
  const still = useImageFixe(videoUri, parsedStart * 1000, true);
  return (
    <>
      <TitreEtape phrase={t('sonic.video.nameSubtitle')} titre={t('sonic.video.nameTitle')} />
      <SummaryCard
        icon={<Icon color={texteSecondaire} name="videocam" size={28} />}
        picture={still}
        side={72}
        testID="video-recapitulatif"
      >
        <TexteV2 couleur={texteTertiaire} typo="meta">
          {t('sonic.video.extractChosen')}
        </TexteV2>
        <TexteV2 typo="titreCarte">
          {t('sonic.video.extractRange', {
            debut: length(parsedStart),
            fin: length(parsedEnd),
            duree: length(segmentDuration),
          })}
        </TexteV2>
      </SummaryCard>
      <NameFields {...fields} />
    </>
  );
});
