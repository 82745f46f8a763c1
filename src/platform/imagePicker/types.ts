/** A picture of the member's own: `uri` can be shown at once. */
export interface PickedImage {
  uri: string;
  width: number;
  height: number;
  /** The file's size, where the device tells it. */
  bytes?: number;
}

/** A picture as a multipart form takes it here. */
export type FormFile = Blob;

export interface ImagePicker {
  /** Whether this build can open the photos at all. */
  isAvailable: boolean;
  /** Opens the photos; null when the member closes them again. A square picture is cut by the member or in its middle. */
  pick(options?: { square?: boolean }): Promise<PickedImage | null>;
  formFile(file: { uri: string; name: string; type: string }): Promise<FormFile>;
}
