/*
 * Plays an animation straight from a resource group, without a configuration row. `create` stores
 * the group's name and timing, `request` tells whether the group is loaded or else starts loading
 * it, and `fill` builds the clip data from the group's two resources. The proxy reports on other
 * groups too, so both handlers compare the name in the event with their own before they go on.
 */
import type { LumEvent } from '#core/bus/LumEvent';
import { type ClipFile, MovieClipData } from '#core/clip/MovieClipData';
import { Pool } from '#core/pool/Pool';
import { RESProxy } from '#core/res/RESProxy';
import type { Texture } from '#engine/res/Texture';
import { ClipEffect } from './ClipEffect';

const { LOAD_GROUP_COMPLETE, LOAD_GROUP_ERROR } = RESProxy;

/**
 * An animation that is given by the name of its resource group. It is for screens that are shown before the
 * configuration is loaded.
 */
export class NoConfigEffect extends ClipEffect {
  static readonly CACHE_POOL = new Pool(() => new NoConfigEffect());

  private readonly proxy = RESProxy.getInstance();
  private gGroup = '';

  /** Takes an effect from the pool, or creates one. `frameTime` is in milliseconds. */
  static createEffect(group: string, loop = true, frameTime = 68): NoConfigEffect {
    const effect = NoConfigEffect.CACHE_POOL.take();
    effect.create(group, loop, frameTime);
    return effect;
  }

  create(group: string, loop = true, frameTime = 68): void {
    this.begin();
    this.gGroup = group;
    this.gIsLoop = loop;
    this.gDelay = frameTime;
  }

  protected request(): boolean {
    const { proxy, gGroup } = this;
    if (proxy.isGroupLoaded(gGroup)) return true;
    // Both listeners are added before the load starts, so that an event sent during `loadGroup`
    // would still be heard.
    proxy.addEventListener(LOAD_GROUP_COMPLETE, this.onLoadGroupCompHandler, this);
    proxy.addEventListener(LOAD_GROUP_ERROR, this.onLoadGroupErrorHandler, this);
    proxy.loadGroup(gGroup);
    return false;
  }

  protected forgetRequest(): void {
    this.proxy.removeEventListener(LOAD_GROUP_COMPLETE, this.onLoadGroupCompHandler, this);
    this.proxy.removeEventListener(LOAD_GROUP_ERROR, this.onLoadGroupErrorHandler, this);
  }

  protected fill(): void {
    const { proxy, gGroup } = this;
    const data = new MovieClipData(gGroup);
    // The resource names come from the group: `login_loadingPoint` needs `login_loadingPoint_json`
    // for the frames and `login_loadingPoint_png` for the picture.
    data.setConfig(proxy.getRes<ClipFile>(`${gGroup}_json`));
    data.setTexture(proxy.getRes<Texture>(`${gGroup}_png`));
    this.gMc.movieClipData = data;
  }

  protected giveBack(): void {
    NoConfigEffect.CACHE_POOL.giveBack(this);
  }

  private onLoadGroupCompHandler({ data: group }: LumEvent<string>): void {
    if (group === this.gGroup) this.setMc();
  }

  private onLoadGroupErrorHandler({ data: group }: LumEvent<string>): void {
    if (group === this.gGroup) this.failed();
  }
}
