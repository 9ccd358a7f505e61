import type { LumEvent } from '#core/bus/LumEvent';
import { MovieClipDataManager } from '#core/clip/MovieClipDataManager';
import { Pool } from '#core/pool/Pool';
import { UrlManager } from '#core/url/UrlManager';
import { ClipEffect } from './ClipEffect';
import { EffectConfigVo } from './EffectConfigVo';
import { EffectManager } from './EffectManager';

const { MOVIECLIP_DATA_READY, MOVIECLIP_DATA_ERROR } = MovieClipDataManager;

/**
 * An animation with an id in the effect configuration. Example: `Effect.createEffect(4115).showEffect(64, 26, button)`.
 */
export class Effect extends ClipEffect {
  static readonly CACHE_POOL = new Pool(() => new Effect());

  private readonly clips = MovieClipDataManager.getInstance();
  /** Empty if the configuration has no such effect. */
  private gUrl = '';

  /** Takes an effect from the pool, or creates one. */
  static createEffect(configId: number): Effect {
    const effect = Effect.CACHE_POOL.take();
    effect.create(configId);
    return effect;
  }

  /** Loads an effect early, so that it can be shown without a delay. */
  static preLoadEffect(configId: number): void {
    const { src } = EffectManager.getEffectConfigVo(configId) ?? {};
    if (src) MovieClipDataManager.getInstance().loadMovieClipData(UrlManager.getEffectURL(src));
  }

  create(configId: number): void {
    this.begin();
    const { src, loop, delay, scaleX, scaleY } = EffectManager.getEffectConfigVo(configId) ?? new EffectConfigVo();
    this.gUrl = src && UrlManager.getEffectURL(src);
    this.gIsLoop = loop === 1;
    this.gDelay = delay;
    this.gScaleX = scaleX;
    this.gScaleY = scaleY;
  }

  /**
   * Plays another loop with the same object. While a list scrolls, this is several times faster than to return the
   * effect to the pool and take another. 0 shows no animation for now.
   */
  turnInto(configId: number): void {
    this.forgetRequest();
    this.gMc.dispose();
    this.visible = configId > 0;
    if (!configId) return;
    this.create(configId);
    this.setUpClip();
    if (this.request()) this.setMc();
  }

  protected request(): boolean {
    const { clips, gUrl } = this;
    if (clips.hasMovieClipData(gUrl)) return true;
    // An effect that the configuration doesn't have will never be loaded, so it mustn't wait.
    if (!gUrl) this.needPlay = false;
    else {
      clips.addEventListener(MOVIECLIP_DATA_READY, this.onReady, this);
      clips.addEventListener(MOVIECLIP_DATA_ERROR, this.onError, this);
      clips.loadMovieClipData(gUrl);
    }
    return false;
  }

  protected forgetRequest(): void {
    this.clips.removeEventListener(MOVIECLIP_DATA_READY, this.onReady, this);
    this.clips.removeEventListener(MOVIECLIP_DATA_ERROR, this.onError, this);
  }

  protected fill(): void {
    this.gMc.movieClipData = this.clips.getMovieClipData(this.gUrl);
  }

  protected giveBack(): void {
    Effect.CACHE_POOL.giveBack(this);
  }

  private onReady({ data: url }: LumEvent<string>): void {
    if (url === this.gUrl) this.setMc();
  }

  private onError({ data: url }: LumEvent<string>): void {
    if (url === this.gUrl) this.failed();
  }
}
