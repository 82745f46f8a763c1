import SectionErrorBoundary from '#/ui/boundary/SectionErrorBoundary';
import { MyBetsScreen } from './MyBetsScreen';

/** The screen as the stack opens it. */
export const MesParisEmpile = () => (
  <SectionErrorBoundary section="MesParis">
    <MyBetsScreen />
  </SectionErrorBoundary>
);
