export { DisputeModal } from '#/features/betting/dispute/DisputeModal';
export { AdvancedOptions } from '#/features/betting/preferences/AdvancedOptions';
export { EstimationCard } from '#/features/betting/quote/EstimationCard';
