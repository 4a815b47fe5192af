import type { SoundPort } from '../ports';

/** What an mp3 has before its first and after its last tone. */
const silence = 0.01;

/** Sound through the page's mixer, which sleeps until the first touch and while nobody looks at the page. */
export function browserSound(): SoundPort | undefined {
  if (typeof AudioContext === 'undefined') return undefined;
  const context = new AudioContext();
  let touched = false;
  let watched = true;

  const look = (there = !document.hidden) => {
    watched = there;
    void (touched && watched ? context.resume() : context.suspend());
  };
  const wake = () => {
    touched = true;
    look();
  };
  // In the browser's own event, before our handlers: what a tap plays is heard at once.
  for (const type of ['pointerdown', 'pointerup', 'keydown']) addEventListener(type, wake, { capture: true });
  document.addEventListener('visibilitychange', () => look());
  addEventListener('focus', () => look());
  addEventListener('blur', () => look(false));

  return {
    // A mixer that sleeps would play all it was given meanwhile at once when it wakes.
    get awake() {
      return touched && watched;
    },

    decode: file => context.decodeAudioData(file),

    play(sound, { volume, rate, endless }, ended) {
      const buffer = sound as AudioBuffer;
      const source = new AudioBufferSourceNode(context, { buffer, playbackRate: rate });
      const gain = new GainNode(context, { gain: volume });
      source.connect(gain).connect(context.destination);
      if (endless) {
        [source.loopStart, source.loopEnd] = heardPart(buffer);
        source.loop = true;
      }
      source.onended = ended;
      source.start(0, source.loopStart);
      return {
        get volume() {
          return gain.gain.value;
        },
        set volume(value) {
          gain.gain.value = value;
        },
        stop() {
          source.onended = null;
          source.stop();
          source.disconnect();
        },
      };
    },
  };
}

/** In seconds. */
function heardPart(buffer: AudioBuffer): [from: number, to: number] {
  const samples = buffer.getChannelData(0);
  const loud = (value: number) => Math.abs(value) > silence;
  return [Math.max(0, samples.findIndex(loud)) / buffer.sampleRate, (samples.findLastIndex(loud) + 1) / buffer.sampleRate];
}
