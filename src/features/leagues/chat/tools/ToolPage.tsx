import type { ReactNode } from 'react';
import { EnteteInfosConv, InfoFrame } from '#/ui/pages/InfoPage';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface HeaderProps {
  titre: string;
  sousTitre?: string;
  onRetour: () => void;
}

export function EnTeteLigueV2(header: HeaderProps) {
  return <EnteteInfosConv {...header} backTestID="ligue-page-retour" lines={useTexteTresGrand() ? 2 : 1} />;
}

export function ToolPage({ children, testID, ...header }: HeaderProps & { children: ReactNode; testID: string }) {
  return (
    <InfoFrame testID={testID}>
      <EnTeteLigueV2 {...header} />
      {children}
    </InfoFrame>
  );
}
