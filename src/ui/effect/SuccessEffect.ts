import { Pool } from '#core/pool/Pool';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';
import { Effect } from './Effect';
import type { SuccessEffectType } from './SuccessEffectType';

const LIGHT = 5032;
/** The words appear this many milliseconds after the light. */
const TEXT_DELAY = 34;
/** If the same success is reported again within this many milliseconds, the second report is ignored. */
const ONE = 200;
/** The picture of the light has only one quarter of it. The other quarters are mirrored. */
const QUARTERS = [
  [1, 1],
  [-1, 1],
  [-1, -1],
  [1, -1],
] as const;

class Banners {
  readonly byKey = new Map<string, SuccessEffect>();
  readonly times = new Map<string, number>();
}

/** A banner for a success, such as an upgrade or a new star: animated words with light behind them. */
export class SuccessEffect {
  static readonly CACHE_POOL = new Pool(() => new SuccessEffect());

  gType: SuccessEffectType;
  /** The key in `SuccessEffectDic`, or empty. */
  gKey = '';
  private readonly gBgEff: (Effect | null)[] = QUARTERS.map(() => null);
  private gEffTxt: Effect | null = null;
  private gHasReset = true;
  private timer = 0;

  /** The banners that are shown now, by their keys. */
  static get SuccessEffectDic(): Map<string, SuccessEffect> {
    return single(Banners).byKey;
  }

  /** When the banner of each key was last shown, on the engine's clock. */
  static get SuccessEffectTimeDic(): Map<string, number> {
    return single(Banners).times;
  }

  /** Loads banners and their light early, so that the first one appears without a delay. */
  static preLoad(...types: readonly SuccessEffectType[]): void {
    for (const id of [LIGHT, ...types]) Effect.preLoadEffect(id);
  }

  /** Takes a banner from the pool, or creates one. */
  static createByType(type: SuccessEffectType): SuccessEffect {
    const banner = SuccessEffect.CACHE_POOL.take();
    banner.gType = type;
    banner.gHasReset = false;
    return banner;
  }

  static showEffect(type: SuccessEffectType, x: number, y: number, parent: DisplayObject, depth = -1): void {
    SuccessEffect.createByType(type).show(x, y, parent, depth);
  }

  /** Shows the only banner for this key. If it is already shown, it starts again. */
  static showEffectOnlyOne(
    key: string,
    type: SuccessEffectType,
    x: number,
    y: number,
    parent: DisplayObject,
    depth = -1,
  ): void {
    const { SuccessEffectDic: banners, SuccessEffectTimeDic: times } = SuccessEffect;
    const { now } = Clock.getInstance();
    if (now - (times.get(key) ?? Number.NEGATIVE_INFINITY) < ONE) return;
    times.set(key, now);
    let banner = banners.get(key);
    if (!banner) {
      banner = SuccessEffect.createByType(type);
      banner.gKey = key;
      banners.set(key, banner);
    }
    banner.show(x, y, parent, depth);
  }

  /** Ends the banner of a key. */
  static clearByKey(key: string): void {
    SuccessEffect.SuccessEffectDic.get(key)?.reset();
  }

  show(x: number, y: number, parent: DisplayObject, depth = -1): void {
    QUARTERS.forEach(([scaleX, scaleY], i) => {
      const running = this.gBgEff[i];
      if (running) {
        running.playFrame(1);
        return;
      }
      const light = Effect.createEffect(LIGHT);
      light.customScaleX = scaleX;
      light.customScaleY = scaleY;
      light.needPlay = true;
      this.gBgEff[i] = light;
      // After its end, the light is in the pool again, so it mustn't be kept here.
      light.showEffect(x, y, parent, depth, () => {
        if (this.gBgEff[i] === light) this.gBgEff[i] = null;
      });
    });
    if (this.gEffTxt) this.gEffTxt.visible = false;
    const clock = Clock.getInstance();
    clock.clearTimeout(this.timer);
    this.timer = clock.setTimeout(this.showTxt, this, TEXT_DELAY, x, y, parent, depth);
  }

  showTxt(x: number, y: number, parent: DisplayObject, depth = -1): void {
    this.gHasReset = false;
    if (this.gEffTxt) {
      this.gEffTxt.visible = true;
      this.gEffTxt.playFrame(1);
      return;
    }
    const text = Effect.createEffect(this.gType);
    this.gEffTxt = text;
    text.needPlay = true;
    text.addEventListener(Effect.EFFECT_PLAY_END, this.onShowEffEndHandler, this);
    text.showEffect(x, y, parent, depth);
  }

  /** Removes the words and returns the banner to the pool. The light ends by itself. */
  reset(): void {
    if (this.gHasReset) return;
    this.gHasReset = true;
    Clock.getInstance().clearTimeout(this.timer);
    if (this.gKey) SuccessEffect.SuccessEffectDic.delete(this.gKey);
    this.gKey = '';
    this.gBgEff.fill(null);
    const text = this.gEffTxt;
    this.gEffTxt = null;
    text?.removeEventListener(Effect.EFFECT_PLAY_END, this.onShowEffEndHandler, this);
    text?.reset();
    SuccessEffect.CACHE_POOL.giveBack(this);
  }

  private onShowEffEndHandler(): void {
    this.reset();
  }
}
