import type { ComponentProps } from 'react';
import { ZuvLogo } from '#/ui/brand/ZuvLogo';

const SIDES = { small: 20, medium: 28, large: 40 };

interface BrandMarkProps extends Omit<ComponentProps<typeof ZuvLogo>, 'size'> {
  size?: keyof typeof SIDES | number;
}

export const BrandMark = ({ size = 'medium', ...logo }: BrandMarkProps) => (
  <ZuvLogo {...logo} size={typeof size === 'number' ? size : SIDES[size]} />
);

export default BrandMark;
