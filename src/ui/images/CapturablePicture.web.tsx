export { Picture as CapturablePicture } from './Picture';
