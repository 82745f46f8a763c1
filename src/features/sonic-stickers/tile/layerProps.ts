export interface StillLayerProps {
  uri: string;
  fit?: 'contain' | 'cover';
  onLoad?: () => void;
  onError?: () => void;
}

export interface MovingLayerProps {
  uri: string;
  held: boolean;
  onLoad: () => void;
}
