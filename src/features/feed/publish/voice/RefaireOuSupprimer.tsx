import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { MESURES_V2 } from '#/design/tokens/layout';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { Icon } from '#/ui/icon/Icon';

interface Props {
  onRedo: () => void;
  onDelete: () => void;
  disabled: boolean | undefined;
  side: number;
  inks: { redo: string; delete: string };
  testID: string;
}

/** What can be done with a recording that is held. */
export function RefaireOuSupprimer({ onRedo, onDelete, disabled, side, inks, testID }: Props) {
  const { t } = useTranslation();
  const button = {
    eteint: disabled,
    hitSlop: side < MESURES_V2.cible ? 6 : 0,
    style: { width: side, height: side, alignItems: 'center', justifyContent: 'center' },
  } as const;
  return (
    <View style={{ flexDirection: 'row', gap: 2 }}>
      <Appui {...button} libelle={t('audio.redo')} onPress={disabled ? undefined : onRedo} testID={`${testID}-refaire`}>
        <Icon color={inks.redo} name="refresh" size={18} />
      </Appui>
      <Appui
        {...button}
        libelle={t('audio.delete')}
        onPress={disabled ? undefined : onDelete}
        testID={`${testID}-supprimer`}
      >
        <Icon color={inks.delete} name="trash-outline" size={18} />
      </Appui>
    </View>
  );
}
