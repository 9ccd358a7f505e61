import { reportFault } from '../base/fault';
import { EngineEvent } from '../events/EngineEvent';
import { EventDispatcher } from '../events/EventDispatcher';
import { Clock } from '../time/Clock';
import type { EngineSound } from './EngineSound';
import { Speaker } from './Speaker';

/**
 * One play of a sound. It sends `SOUND_COMPLETE` at the end, but not after `stop`. If the device can't play sounds yet,
 * endless music begins as soon as it can. Other sounds aren't heard, but end at the same time as if they were.
 */
export class SoundChannel extends EventDispatcher {
  private readonly speaker = Speaker.getInstance();
  private readonly clock = Clock.getInstance();
  private over = false;
  private loudness = 1;
  private source: AudioBufferSourceNode | null = null;
  private gain: GainNode | null = null;
  /** When the play began, as a value of `time`. */
  private began = this.time;
  private timer = 0;

  constructor(
    private readonly sound: EngineSound,
    private readonly start: number,
    private readonly loops: number,
  ) {
    super();
    if (this.speaker.audible) this.sing();
    else if (loops) this.timer = this.clock.setTimeout(this.complete, this, this.duration * 1000);
    else this.speaker.whenAudible(this.sing);
  }

  /** The current position in the sound, in seconds. 0 when the play is over. */
  get position(): number {
    return this.over ? 0 : (this.start + this.time - this.began) % this.sound.length;
  }

  /** From 0 to 1. */
  get volume(): number {
    return this.loudness;
  }

  set volume(value: number) {
    this.loudness = value;
    if (this.gain) this.gain.gain.value = value;
  }

  /** Stops the sound without sending an event. */
  stop(): void {
    this.over = true;
    this.speaker.forget(this.sing);
    this.clock.clearTimeout(this.timer);
    this.source?.stop();
    this.source?.disconnect();
    if (this.gain) this.speaker.giveBack(this.gain);
    this.gain = null;
  }

  /** The length of the whole play in seconds, from the start position to the end of the last loop. */
  private get duration(): number {
    return Math.max(0, this.sound.length * this.loops - this.start);
  }

  /** The time in seconds. It is that of the audio device if the sound is heard, and otherwise that of the clock. */
  private get time(): number {
    return this.source ? this.source.context.currentTime : this.clock.ran / 1000;
  }

  private readonly sing = async (): Promise<void> => {
    const buffer = this.sound.getBuffer();
    try {
      this.connect(buffer instanceof AudioBuffer ? buffer : await buffer);
    } catch (error) {
      reportFault(error, 'sound');
      this.complete();
    }
  };

  private connect(buffer: AudioBuffer): void {
    if (this.over) return;
    const context = this.speaker.context as AudioContext;
    const gain = this.speaker.takeOutlet();
    const source = context.createBufferSource();
    gain.gain.value = this.loudness;
    source.buffer = buffer;
    source.loop = this.loops !== 1;
    source.onended = () => this.complete();
    source.connect(gain);
    source.start(0, this.start);
    if (this.loops > 1) source.stop(context.currentTime + this.duration);
    this.gain = gain;
    this.source = source;
    this.began = this.time;
  }

  private complete(): void {
    if (this.over) return;
    this.stop();
    this.dispatchEventWith(EngineEvent.SOUND_COMPLETE);
  }
}
