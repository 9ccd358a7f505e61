import { EngineEvent } from '#engine/events/EngineEvent';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import type { SoundChannel } from '#engine/sound/SoundChannel';
import type { Sound } from './Sound';

/** One playback of a sound. `SOUND_COMPLETE` is sent at its end, even if it was stopped. */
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

  /** The present position in the sound, in seconds. */
  get position(): number {
    return this.gSoundChannel?.position ?? 0;
  }

  /** The volume, from 0 to 1. */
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
