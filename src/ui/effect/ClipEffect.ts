import { MovieClip } from '#core/clip/MovieClip';
import { resetLooks } from '#core/pool/resetLooks';
import { Container } from '#engine/display/Container';
import type { DisplayObject, Size } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';

const FRAME_TIME = 68;
/** The longest time in milliseconds that an effect waits for its files. After that it isn't shown. */
const PATIENCE = 3000;

/**
 * An animation over the interface. It comes from a pool, and returns to the pool when it has played or is reset. Don't
 * use it after that, since other code may have taken it from the pool.
 */
export abstract class ClipEffect extends Container {
  /** Sent when the animation is loaded. */
  static readonly LOAD_ASSETS_COMPLETE = 'LOAD_ASSETS_COMPLETE';
  /** Sent when the effect returns to its pool, after it has played or was reset. */
  static readonly EFFECT_PLAY_END = 'EFFECT_PLAY_END';

  /** The scale of the animation. It is used when the effect is shown. −1 mirrors the animation. */
  customScaleX = 1;
  customScaleY = 1;
  /**
   * An effect that plays only once isn't shown if its files aren't loaded yet, since it would come too late. Set this
   * to make it wait for a short time.
   */
  needPlay = false;
  randomStartFrame = false;

  protected readonly gMc = this.addChild(new MovieClip());
  protected gIsLoop = true;
  protected gDelay = FRAME_TIME;
  /** The scale from the configuration, which is multiplied with `customScaleX` and `customScaleY`. */
  protected gScaleX = 1;
  protected gScaleY = 1;
  private gHasReset = true;
  private gHasAsset = false;
  private endFunction: (() => void) | null = null;
  private endFunctionThisObject: unknown = null;
  /**
   * Counts how often the effect was started. A callback compares this number to notice that it belongs to an earlier
   * start.
   */
  private plays = 0;

  constructor() {
    super();
    this.touchChildren = false;
  }

  /** Whether the effect is in its pool. */
  get hasResset(): boolean {
    return this.gHasReset;
  }

  get hasAsset(): boolean {
    return this.gHasAsset;
  }

  /** See `MovieClip.isFrameAnimation`. */
  get isFrameAnimation(): boolean {
    return this.gMc.isFrameAnimation;
  }

  set isFrameAnimation(value: boolean) {
    this.gMc.isFrameAnimation = value;
  }

  /** Sets an object that changes the speed of the effect, until the effect returns to its pool. */
  set rateSource(source: MovieClip['gRateManager']) {
    this.gMc.gRateManager = source;
  }

  /** Like `customScaleX`, but also changes an effect that is already shown. */
  setScaleX(factor: number): void {
    this.customScaleX = factor;
    this.gMc.scale.x = factor * this.gScaleX;
  }

  setScaleY(factor: number): void {
    this.customScaleY = factor;
    this.gMc.scale.y = factor * this.gScaleY;
  }

  /** The effect has no size, so that light around a button doesn't make the button larger. */
  override get contentSize(): Size {
    return { width: 0, height: 0 };
  }

  /**
   * Touches go through the effect if its parent has a touch area of its own. Otherwise the light around a button would
   * make that area larger.
   */
  override get touchThrough(): boolean {
    const { parent } = this;
    return !!parent?.touchArea && parent.width > 0;
  }

  /**
   * Places and plays the effect. If `endFunction` is given, the effect plays only once, even if it is a loop. The
   * function is called when the effect has played, and also when it can't be shown.
   */
  showEffect(
    x: number,
    y: number,
    parent: DisplayObject,
    depth = -1,
    endFunction: (() => void) | null = null,
    endFunctionThisObject: unknown = null,
  ): void {
    this.endFunction = endFunction;
    this.endFunctionThisObject = endFunctionThisObject;
    const there = this.request();
    if (!there && !this.loops && !this.needPlay) {
      this.ended();
      return;
    }
    this.position.set(x, y);
    this.setUpClip();
    this.gMc.addEventListener(MovieClip.END, this.ended, this);
    parent.addChildAt(this, depth < 0 ? Number.POSITIVE_INFINITY : depth);
    if (there) this.setMc();
    else if (!this.loops) Clock.getInstance().setTimeout(this.loseInterest, this, PATIENCE, ++this.plays);
  }

  /** Plays the animation from this frame on. */
  playFrame(frame: number): void {
    this.plays++;
    this.gMc.gotoAndPlay(frame, this.loops);
  }

  playEffect(): void {
    this.gMc.play();
  }

  stopEffect(): void {
    this.gMc.stop();
  }

  /** Removes the effect from the stage and resets it, but doesn't return it to the pool. */
  clean(): void {
    this.removeFromParent();
    this.forgetRequest();
    this.gMc.removeEventListener(MovieClip.END, this.ended, this);
    this.gMc.dispose();
    this.gMc.isFrameAnimation = false;
    resetLooks(this.gMc);
    resetLooks(this);
    this.touchChildren = false;
    this.customScaleX = 1;
    this.customScaleY = 1;
    this.endFunction = null;
    this.endFunctionThisObject = null;
    this.gHasAsset = false;
  }

  /** Removes the effect from the stage and returns it to the pool. Does nothing if it is there already. */
  reset(): void {
    if (this.gHasReset) return;
    this.clean();
    this.gHasReset = true;
    this.needPlay = false;
    this.randomStartFrame = false;
    this.rateSource = null;
    this.dispatchEventWith(ClipEffect.EFFECT_PLAY_END);
    this.giveBack();
  }

  /**
   * Requests the animation's files. Returns true if they are loaded already. If not, the subclass has to call `setMc`
   * or `failed` later.
   */
  protected abstract request(): boolean;

  /** Stops waiting for the files. */
  protected abstract forgetRequest(): void;

  /** Passes the loaded frames to `gMc`. */
  protected abstract fill(): void;

  protected abstract giveBack(): void;

  /** The subclass calls this when an effect is taken from the pool. */
  protected begin(): void {
    this.gHasReset = false;
    this.plays++;
  }

  protected setUpClip(): void {
    this.gMc.delay = this.gDelay;
    this.gMc.scale.set(this.customScaleX * this.gScaleX, this.customScaleY * this.gScaleY);
  }

  protected setMc(): void {
    this.forgetRequest();
    this.fill();
    this.setPlayFrame();
    this.gHasAsset = true;
    this.dispatchEventWith(ClipEffect.LOAD_ASSETS_COMPLETE);
  }

  protected setPlayFrame(): void {
    this.playFrame(this.randomStartFrame ? 1 + Math.floor(Math.random() * this.gMc.totalFrames) : 1);
  }

  /**
   * Called if the files can't be loaded. A loop keeps waiting for them. An effect that plays once ends here, since
   * other code may be waiting for its end.
   */
  protected failed(): void {
    if (this.loops) return;
    this.forgetRequest();
    this.ended();
  }

  private loseInterest(play: number): void {
    if (this.plays === play && !this.gHasReset) this.failed();
  }

  private get loops(): boolean {
    return this.gIsLoop && !this.endFunction;
  }

  private ended(): void {
    const { plays, endFunction, endFunctionThisObject } = this;
    this.dispatchEventWith(MovieClip.END);
    // A listener may have started the effect again or returned it to the pool. Then it must not be reset.
    if (this.plays === plays) this.reset();
    endFunction?.call(endFunctionThisObject);
  }
}
