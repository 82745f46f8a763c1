/** What the member asked of the whole system. `undefined` where the system has no such setting. */
export type SystemSetting = 'reduceMotion' | 'highTextContrast' | 'screenReader';

export interface Accessibility {
  read(setting: SystemSetting): Promise<boolean> | undefined;
  subscribe(setting: SystemSetting, listener: (on: boolean) => void): () => void;
  /** Has the screen reader say a text. */
  announce(text: string): void;
}
