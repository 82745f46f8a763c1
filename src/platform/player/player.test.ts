import { player } from './index';

const mockPhone = {
  isInPhoneCall: false,
  isLoaded: true,
  opened: 0,
  tell: (_status: object) => {},
  interrupt: () => {},
};
jest.mock('expo-audio', () => ({
  setAudioModeAsync: async () => {},
  createAudioPlayer: () => {
    mockPhone.opened += 1;
    let isPlaying = false;
    const status = () => ({
      isLoaded: mockPhone.isLoaded,
      playing: isPlaying,
      timeControlStatus: isPlaying ? 'playing' : 'paused',
    });
    const change = (next: boolean) => {
      isPlaying = next;
      mockPhone.tell({ ...status(), currentTime: 1, duration: 9 });
    };
    mockPhone.interrupt = () => change(false);
    return {
      addListener: (_name: string, tell: typeof mockPhone.tell) => {
        mockPhone.tell = tell;
        return { remove: () => {} };
      },
      get currentStatus() {
        return status();
      },
      play: () => change(mockPhone.isLoaded && !mockPhone.isInPhoneCall),
      pause: () => isPlaying && change(false),
      setPlaybackRate: () => {},
      remove: () => {},
      release: () => {},
    };
  },
}));

test.each([
  ['that is ignored during a phone call has failed at once', true, 'failed'],
  ['that the phone interrupts is paused', false, 'paused'],
])('a voice message %s', async (_what, isInPhoneCall, phase) => {
  mockPhone.isInPhoneCall = isInPhoneCall;
  const track = player.open('a');
  track.play();
  await new Promise((done) => setTimeout(done));
  if (!isInPhoneCall) mockPhone.interrupt();
  expect(track.status().phase).toBe(phase);
});

test('a voice message that was paused while it loaded is not fetched once more', async () => {
  mockPhone.isLoaded = false;
  mockPhone.opened = 0;
  const track = player.open('a');
  track.play();
  await new Promise((done) => setTimeout(done));
  track.pause();
  mockPhone.isLoaded = true;
  mockPhone.interrupt();
  track.play();
  expect(mockPhone.opened).toBe(1);
});
