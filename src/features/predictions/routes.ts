declare global {
  namespace ReactNavigation {
    interface RootParamList {
      PredictionHistory: undefined;
      PredictionTiers: undefined;
    }
  }
}

export {};
