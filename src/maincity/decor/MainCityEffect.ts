import { Pool } from '#core/pool/Pool';
import { Effect } from '#ui/effect/Effect';
import { EffectManager } from '#ui/effect/EffectManager';

/** The clips of this folder show somebody from the front in their first half, and from behind in the second. */
const TWO_SIDED = '/walker/';

/** What moves in the city: smoke over a roof, ripples, somebody in the street. */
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
    // Or all townsfolk would march in step.
    this.randomStartFrame = this.gIsLoop;
  }

  /** Turns a walker the way it goes; anything else stays as it is drawn. */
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

  /** The map says so again and again while it is in sight, which mustn't hold it up. */
  override playEffect(): void {
    if (!this.gMc.isPlaying) super.playEffect();
  }

  protected override giveBack(): void {
    MainCityEffect.CACHE_POOL.giveBack(this);
  }
}
