import { EventDispatcher } from '#engine/events/EventDispatcher';
import { Urgency } from '#engine/res/Downloads';
import { ResourceManager } from '#engine/res/ResourceManager';
import { decodeSound, type EngineSound } from '#engine/sound/EngineSound';
import type { SoundChannel } from '#engine/sound/SoundChannel';
import type { LumEvent } from '../bus/LumEvent';
import { type LoadedFile, RESProxy } from '../res/RESProxy';

/** One sound file, which may be loaded or not. */
export class Sound extends EventDispatcher {
  static readonly HAS_RES = 'HAS_RES';
  /** Sent when the file can't be loaded or isn't a sound. */
  static readonly GET_RES_ERROR = 'GET_RES_ERROR';

  /** When the sound was last loaded, started or stopped, on the engine's clock. */
  lastUseTime = 0;
  private gSound: EngineSound | null = null;
  private loading = false;
  private replaced = false;
  private readonly proxy = RESProxy.getInstance();

  constructor(readonly url: string) {
    super();
  }

  get hasRes(): boolean {
    return this.gSound !== null;
  }

  /** The length in seconds; 0 if the sound isn't loaded. */
  get length(): number {
    return this.gSound?.length ?? 0;
  }

  load(): void {
    if (this.loading) return;
    this.loading = true;
    this.proxy.addEventListener(RESProxy.GET_RES_BY_URL_COMPLETE, this.loaded, this);
    this.proxy.addEventListener(RESProxy.GET_RES_BY_URL_ERROR, this.failed, this);
    this.proxy.getResByUrl(this.url, Urgency.LIVELY);
  }

  /** Plays the sound `loops` times, or without end for 0. `startTime` is in seconds. */
  play(startTime: number, loops: number): SoundChannel | null {
    return this.gSound?.play(startTime, loops) ?? null;
  }

  /** Releases the memory. The sound can be loaded again. */
  unload(): void {
    this.gSound = null;
    this.proxy.destroyRes(this.url);
  }

  private async loaded({ data: file }: LumEvent<LoadedFile>): Promise<void> {
    if (file.url !== this.url) return;
    this.forgetRequest();
    this.gSound = await decodeSound(file.data as Uint8Array).catch(() => null);
    if (!this.gSound) this.replace();
    this.loading = false;
    this.dispatchEventWith(this.gSound ? Sound.HAS_RES : Sound.GET_RES_ERROR);
  }

  /**
   * Makes the next request load the file again, since this copy may be damaged. This is done only once: a file that the
   * browser can't decode would be loaded at every play otherwise.
   */
  private replace(): void {
    if (!this.replaced) ResourceManager.getInstance().discard(this.url);
    this.replaced = true;
  }

  private failed({ data: url }: LumEvent<string>): void {
    if (url !== this.url) return;
    this.forgetRequest();
    this.loading = false;
    this.dispatchEventWith(Sound.GET_RES_ERROR);
  }

  private forgetRequest(): void {
    this.proxy.removeEventListener(RESProxy.GET_RES_BY_URL_COMPLETE, this.loaded, this);
    this.proxy.removeEventListener(RESProxy.GET_RES_BY_URL_ERROR, this.failed, this);
  }
}
