import { useRetourMateriel } from '#/ui/navigation/useRetourMateriel';

/** The phone's back button closes an open panel before it leaves the screen. */
export const useRetourFermePanneau = useRetourMateriel;
