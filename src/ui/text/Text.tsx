import { Children, createContext, isValidElement, memo, type ReactNode, use } from 'react';
import { Text as PlatformText, type TextProps as PlatformTextProps, type TextStyle } from 'react-native';
import { useTheme } from '#/design/theme/useTheme';
import { couleurDeVariante, plafondDuTexte, styleDeBase, type TexteEnglobant, type VarianteDeTexte } from './textLook';
import { useEchelleEtendue } from './textScale';

export interface TextProps extends PlatformTextProps {
  variant?: VarianteDeTexte;
  color?: string;
  align?: NonNullable<TextStyle['textAlign']>;
  /** Follows the system font size. It decides alone: `allowFontScaling` has no effect. */
  scalable?: boolean;
}

const ContexteDeTexte = createContext<TexteEnglobant | null>(null);

const holdsElement = (children: ReactNode) => Children.toArray(children).some((child) => isValidElement(child));

export const Text = memo(function Text({
  variant: asked,
  color,
  align = 'left',
  scalable: follows,
  maxFontSizeMultiplier,
  allowFontScaling: _ignored,
  style,
  children,
  ...rest
}: TextProps) {
  const { colors, isDark } = useTheme();
  const englobant = use(ContexteDeTexte);
  const etendue = useEchelleEtendue();

  const variant = asked ?? (englobant ? 'inherit' : 'body');
  const scalable = follows ?? englobant?.scalable ?? true;
  const plafond = plafondDuTexte({ variant, scalable, explicite: maxFontSizeMultiplier, englobant, etendue });
  const ink = color ?? (variant === 'inherit' ? undefined : couleurDeVariante(variant, colors));

  return (
    <PlatformText
      {...rest}
      allowFontScaling={scalable}
      maxFontSizeMultiplier={plafond}
      style={[
        variant !== 'inherit' && styleDeBase(variant, isDark),
        ink !== undefined && { color: ink },
        align !== 'left' && { textAlign: align },
        style,
      ]}
    >
      {holdsElement(children) ? <ContexteDeTexte value={{ scalable, plafond }}>{children}</ContexteDeTexte> : children}
    </PlatformText>
  );
});

Text.displayName = 'Text';
