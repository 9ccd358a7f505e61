import { Pool } from '#core/pool/Pool';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';
import { Effect } from './Effect';
import type { SuccessEffectType } from './SuccessEffectType';

const LIGHT = 5032;
/** The light comes a frame before the words. */
const TEXT_DELAY = 34;
/** Within so many milliseconds, two successes are one to the player. */
const ONE = 200;
/** The light is drawn for one quarter and mirrored into the others. */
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

/** Greets an upgrade, a new star or the like: words that burst out of light. */
export class SuccessEffect {
  static readonly CACHE_POOL = new Pool(() => new SuccessEffect());

  gType: SuccessEffectType;
  /** What the banner is registered by, or empty. */
  gKey = '';
  private readonly gBgEff: (Effect | null)[] = QUARTERS.map(() => null);
  private gEffTxt: Effect | null = null;
  private gHasReset = true;
  private timer = 0;

  /** The banners that play, by their keys. */
  static get SuccessEffectDic(): Map<string, SuccessEffect> {
    return single(Banners).byKey;
  }

  /** When each key was shown last, by the engine's clock. */
  static get SuccessEffectTimeDic(): Map<string, number> {
    return single(Banners).times;
  }

  /** Loads banners and their light, so that the first of a session comes at its moment. */
  static preLoad(...types: readonly SuccessEffectType[]): void {
    for (const id of [LIGHT, ...types]) Effect.preLoadEffect(id);
  }

  /** A banner that waits for reuse, or a new one. */
  static createByType(type: SuccessEffectType): SuccessEffect {
    const banner = SuccessEffect.CACHE_POOL.take();
    banner.gType = type;
    banner.gHasReset = false;
    return banner;
  }

  static showEffect(type: SuccessEffectType, x: number, y: number, parent: DisplayObject, depth = -1): void {
    SuccessEffect.createByType(type).show(x, y, parent, depth);
  }

  /** Shows one banner for the key; if the key comes again while it plays, it begins anew. */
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
      // From its end on it may be somebody else's.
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

  /** Ends the words and gives the banner back; the light ends by itself. */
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
