export { TitreGroupeV2 as TitreSection } from '#/ui/settingsKit/groups';
