import { SoundChannel } from './SoundChannel';
import { Speaker } from './Speaker';

/** In seconds. Longer sounds are decoded again for each play, since a minute of decoded music takes 20 MB. */
const LONG = 10;

/** Creates a sound from the bytes of a file. The promise is rejected if the browser can't decode them. */
export async function decodeSound(bytes: Uint8Array): Promise<EngineSound> {
  if (!Speaker.getInstance().context) return new EngineSound(bytes, guessLength(bytes));
  const buffer = await decode(bytes);
  return new EngineSound(bytes, buffer.duration, buffer.duration < LONG ? buffer : undefined);
}

/** One sound, which can be played several times at once. */
export class EngineSound {
  constructor(
    private readonly bytes: Uint8Array,
    /** In seconds. */
    readonly length: number,
    private readonly buffer?: AudioBuffer,
  ) {}

  /**
   * Plays the sound. `start` is in seconds, and `loops` is the number of times it is played. 0 repeats it without an
   * end.
   */
  play(start = 0, loops = 1): SoundChannel {
    return new SoundChannel(this, start, loops);
  }

  /**
   * The decoded sound. Short sounds are returned at once and not as a promise, so that they are played without a delay.
   */
  getBuffer(): AudioBuffer | Promise<AudioBuffer> {
    return this.buffer ?? decode(this.bytes);
  }
}

function decode(bytes: Uint8Array): Promise<AudioBuffer> {
  const context = Speaker.getInstance().context as AudioContext;
  return new Promise((done, fail) => {
    // The browser gets a copy, since it takes the memory over. Old iPhones only use the callbacks. Newer browsers also
    // return a promise, and its failure is ignored, since `fail` already handles it.
    context.decodeAudioData(bytes.slice().buffer as ArrayBuffer, done, fail)?.catch(() => {});
  });
}

/**
 * The length of a sound if the browser can't decode sounds. It is calculated from the header of a wave file. For other
 * files, the usual 128 kbit/s are assumed.
 */
function guessLength(bytes: Uint8Array): number {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const isWave = bytes.length > 44 && view.getUint32(0) === 0x52494646;
  return isWave ? (bytes.length - 44) / view.getUint32(28, true) : bytes.length / 16_000;
}
