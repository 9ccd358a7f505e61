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
  /** The file can't be loaded, or is no sound. */
  static readonly GET_RES_ERROR = 'GET_RES_ERROR';

  /** When it was last loaded, begun or ended, by the engine's clock. */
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

  /** Seconds; 0 while it isn't loaded. */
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

  /** Plays from the start time in seconds, so many times; 0 is endless. */
  play(startTime: number, loops: number): SoundChannel | null {
    return this.gSound?.play(startTime, loops) ?? null;
  }

  /** Gives the memory back; it can be loaded again. */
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

  /** Once: what the browser can't decode would come anew at each play. */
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
