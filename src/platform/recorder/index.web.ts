import { interruptible } from './interruptible';
import { BIT_RATE, FILE_NAME, FILE_TYPE, type Recorder } from './types';

export type { MicrophonePermission, Recorder, Recording } from './types';

const SILENCE_DB = -160;

const openMicrophone = () => navigator.mediaDevices.getUserMedia({ audio: true });
const contentOf = async (uri: string) => (await fetch(uri)).blob();

function closeMicrophone(stream: MediaStream) {
  for (const track of stream.getTracks()) track.stop();
}

function createMeter(stream: MediaStream) {
  const audio = new AudioContext();
  // Wide enough to hold all that was said since it was last read.
  const analyser = new AnalyserNode(audio, { fftSize: 4096 });
  audio.createMediaStreamSource(stream).connect(analyser);
  const wave = new Float32Array(analyser.fftSize);
  return {
    level: () => {
      analyser.getFloatTimeDomainData(wave);
      const peak = wave.reduce((loudest, sample) => Math.max(loudest, Math.abs(sample)), 0);
      return Math.max(SILENCE_DB, 20 * Math.log10(peak));
    },
    close: () => void audio.close().catch(() => {}),
  };
}

function record(stream: MediaStream, bitRate: number, maxSeconds: number | undefined) {
  const mimeType = MediaRecorder.isTypeSupported(FILE_TYPE) ? FILE_TYPE : undefined;
  const device = new MediaRecorder(stream, { mimeType, audioBitsPerSecond: bitRate });
  const meter = createMeter(stream);
  const content = new Promise<Blob>((resolve) => {
    device.addEventListener('dataavailable', ({ data }) => resolve(data));
  });
  device.start();
  const limit = maxSeconds ? setTimeout(() => device.stop(), maxSeconds * 1000) : undefined;
  const began = performance.now();
  return {
    status: () => ({
      isRecording: device.state === 'recording',
      durationMs: performance.now() - began,
      level: meter.level(),
    }),
    stop: async () => {
      clearTimeout(limit);
      device.stop();
      closeMicrophone(stream);
      meter.close();
      const file = await content;
      return file.size > 0 ? URL.createObjectURL(file) : null;
    },
  };
}

export const recorder: Recorder = {
  requestPermission: async () => {
    const known = await navigator.permissions?.query({ name: 'microphone' }).catch(() => undefined);
    try {
      // A browser asks by opening the microphone.
      if (known?.state !== 'granted') closeMicrophone(await openMicrophone());
      return { granted: true, canAskAgain: true };
    } catch {
      // A page can't open the browser's settings, so there is no sending anybody there.
      return { granted: false, canAskAgain: true };
    }
  },
  start: interruptible(async ({ bitRate = BIT_RATE, maxSeconds } = {}) => {
    const stream = await openMicrophone();
    try {
      return record(stream, bitRate, maxSeconds);
    } catch (failure) {
      closeMicrophone(stream);
      throw failure;
    }
  }),
  fileSize: (uri) =>
    contentOf(uri).then(
      ({ size }) => size,
      () => null,
    ),
  deleteFile: (uri) => URL.revokeObjectURL(uri),
  formFile: async (uri, name = FILE_NAME, type = FILE_TYPE) => {
    const content = await contentOf(uri);
    return new File([content], name, { type: content.type || type });
  },
};
