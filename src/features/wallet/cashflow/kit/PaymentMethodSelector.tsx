import { StyleSheet, View } from 'react-native';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useV2Palette } from '#/design/theme/useTheme';
import type { ResolvedPaymentMethod } from '#/features/wallet/cashflow/settings';
import { Icon } from '#/ui/icon/Icon';
import { ChoiceGroup, ChoiceRow } from './frame';
import { panel } from './panel';
import { Figure, Prose } from './RoleText';

interface PaymentMethodSelectorProps {
  methods: readonly ResolvedPaymentMethod[];
  selectedId: string | undefined;
  onSelect: (id: string) => void;
  title: string;
}

export function PaymentMethodSelector({ methods, selectedId, onSelect, title }: PaymentMethodSelectorProps) {
  const { surfaceElevated, text } = useV2Palette();
  return (
    <ChoiceGroup title={title}>
      {methods.map(({ id, label, initiales, icone, delai, delaiIcone, disabled }, place) => (
        <ChoiceRow
          disabled={disabled}
          isChosen={id === selectedId}
          isFirst={place === 0}
          key={id}
          label={label}
          onPress={() => onSelect(id)}
          testID={`flux-moyen-${id}`}
        >
          <View style={[styles.tile, panel.centred, { backgroundColor: surfaceElevated }]}>
            {initiales ? <Figure typo="badge">{initiales}</Figure> : <Icon name={icone ?? 'card'} size={19} />}
          </View>
          <View style={panel.fill}>
            <Prose numberOfLines={1} typo="rowTitle">
              {label}
            </Prose>
            {delai ? (
              <View style={panel.row}>
                <Icon color={text.tertiary} name={delaiIcone ?? 'time'} size={12} />
                <Prose ink="tertiary" numberOfLines={1} style={panel.shrinks} typo="meta">
                  {delai}
                </Prose>
              </View>
            ) : null}
          </View>
        </ChoiceRow>
      ))}
    </ChoiceGroup>
  );
}

const styles = StyleSheet.create({ tile: { width: 38, height: 38, borderRadius: radiusV2.chip } });
