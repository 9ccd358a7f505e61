import { SoundChannel } from './SoundChannel';
import { Speaker } from './Speaker';

/** Seconds. A minute of music takes 20 MB once it is decoded, so longer sounds are decoded for each play. */
const LONG = 10;

/** Turns the bytes of a sound file into a sound; rejects what the browser cannot decode. */
export async function decodeSound(bytes: Uint8Array): Promise<EngineSound> {
  if (!Speaker.getInstance().context) return new EngineSound(bytes, guessLength(bytes));
  const buffer = await decode(bytes);
  return new EngineSound(bytes, buffer.duration, buffer.duration < LONG ? buffer : undefined);
}

/** One sound, which can be played several times at once. */
export class EngineSound {
  constructor(
    private readonly bytes: Uint8Array,
    /** Seconds. */
    readonly length: number,
    private readonly buffer?: AudioBuffer,
  ) {}

  /** Plays from the start position in seconds, as many times as `loops` says; 0 is endless. */
  play(start = 0, loops = 1): SoundChannel {
    return new SoundChannel(this, start, loops);
  }

  /** What a channel plays; at once where that is possible, so that effects are on time. */
  getBuffer(): AudioBuffer | Promise<AudioBuffer> {
    return this.buffer ?? decode(this.bytes);
  }
}

function decode(bytes: Uint8Array): Promise<AudioBuffer> {
  const context = Speaker.getInstance().context as AudioContext;
  return new Promise((done, fail) => {
    // A copy, because the browser takes the memory away from whoever holds it. Old iPhones only call back, and newer
    // ones also return a promise, whose refusal nobody else would hear.
    context.decodeAudioData(bytes.slice().buffer as ArrayBuffer, done, fail)?.catch(() => {});
  });
}

/** Where nothing can be decoded, time is kept by what the file says of itself, or else by the usual 128 kbit/s. */
function guessLength(bytes: Uint8Array): number {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const isWave = bytes.length > 44 && view.getUint32(0) === 0x52494646;
  return isWave ? (bytes.length - 44) / view.getUint32(28, true) : bytes.length / 16_000;
}
