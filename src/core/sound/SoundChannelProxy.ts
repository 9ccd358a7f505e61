import { EngineEvent } from '#engine/events/EngineEvent';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import type { SoundChannel } from '#engine/sound/SoundChannel';
import type { Sound } from './Sound';

/** One play of a sound. `SOUND_COMPLETE` follows its end, whether it was stopped or came by itself. */
export class SoundChannelProxy extends EventDispatcher {
  private gSoundChannel: SoundChannel | null;

  constructor(
    channel: SoundChannel,
    readonly sound: Sound,
  ) {
    super();
    this.gSoundChannel = channel;
    channel.once(EngineEvent.SOUND_COMPLETE, this.complete, this);
  }

  /** Seconds from the beginning of the sound. */
  get position(): number {
    return this.gSoundChannel?.position ?? 0;
  }

  /** 0 to 1. */
  get volume(): number {
    return this.gSoundChannel?.volume ?? 0;
  }

  set volume(value: number) {
    if (this.gSoundChannel) this.gSoundChannel.volume = value;
  }

  stop(): void {
    this.gSoundChannel?.stop();
    this.gSoundChannel = null;
    this.complete();
  }

  private complete(): void {
    this.dispatchEventWith(EngineEvent.SOUND_COMPLETE);
  }
}
