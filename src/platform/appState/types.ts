export type AppPhase = 'active' | 'background' | 'inactive';

export interface AppStateWatch {
  current(): AppPhase;
  subscribe(listener: (phase: AppPhase) => void): () => void;
  /** The system asks the app to give memory back. */
  onMemoryWarning(listener: () => void): () => void;
}
