import { Pool } from '#core/pool/Pool';
import { Effect } from '#ui/effect/Effect';
import { EffectManager } from '#ui/effect/EffectManager';

/** In the animations of this folder, the first half shows a figure from the front, the second half from behind. */
const TWO_SIDED = '/walker/';

/** An animated effect in the city, such as smoke, ripples or a walking figure. */
export class MainCityEffect extends Effect {
  static override readonly CACHE_POOL = new Pool(() => new MainCityEffect());

  private twoSided = false;
  private fromBehind = false;

  static override createEffect(configId: number): MainCityEffect {
    const effect = MainCityEffect.CACHE_POOL.take();
    effect.create(configId);
    return effect;
  }

  override create(configId: number): void {
    super.create(configId);
    this.twoSided = EffectManager.getEffectConfigVo(configId)?.src.includes(TWO_SIDED) ?? false;
    this.fromBehind = false;
    // Without a random first frame, all figures would walk in step.
    this.randomStartFrame = this.gIsLoop;
  }

  /** Turns a walking figure in the direction of its movement. Other effects don't change. */
  face(dx: number, dy: number): void {
    if (!this.twoSided) return;
    if (dx) this.gMc.scaleX = Math.sign(dx) * Math.abs(this.gMc.scaleX);
    if ((!dx && !dy) || dy < 0 === this.fromBehind) return;
    this.fromBehind = dy < 0;
    if (!this.hasAsset) return;
    const { isPlaying, currentFrame } = this.gMc;
    this.playFrame(currentFrame);
    if (!isPlaying) this.stopEffect();
  }

  override playFrame(frame: number): void {
    if (!this.twoSided) {
      super.playFrame(frame);
      return;
    }
    const half = this.gMc.totalFrames >> 1;
    const first = this.fromBehind ? half + 1 : 1;
    this.gMc.gotoAndPlay(first + ((frame - 1) % half), true, first, first + half - 1);
  }

  /** The map calls this repeatedly while the effect is visible. That must not restart the animation. */
  override playEffect(): void {
    if (!this.gMc.isPlaying) super.playEffect();
  }

  protected override giveBack(): void {
    MainCityEffect.CACHE_POOL.giveBack(this);
  }
}
