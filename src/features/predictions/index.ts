export { PredictButton } from './cards/PredictButton';
export { PredictionCard } from './cards/PredictionCard';
export { PredictionTierBadge } from './PredictionTierBadge';
export { PredictionTierList } from './tiers/PredictionTierList';
export { PredictionTierProgress } from './tiers/PredictionTierProgress';
