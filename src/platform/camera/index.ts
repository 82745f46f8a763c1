export { CodeCamera, deviceCamera as camera } from './overExpoCamera';
