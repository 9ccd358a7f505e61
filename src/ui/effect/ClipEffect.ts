import { MovieClip } from '#core/clip/MovieClip';
import { resetLooks } from '#core/pool/resetLooks';
import { Container } from '#engine/display/Container';
import type { DisplayObject, Size } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';

const FRAME_TIME = 68;
/** Milliseconds that an effect may wait for its files before it is left out. */
const PATIENCE = 3000;

/**
 * An animation that is laid over the interface. It comes from a pool and goes back by itself when it has played, or
 * when it is reset; from then on it belongs to somebody else.
 */
export abstract class ClipEffect extends Container {
  /** The effect has its frames. */
  static readonly LOAD_ASSETS_COMPLETE = 'LOAD_ASSETS_COMPLETE';
  /** The effect goes back to its pool, whether it has played or was reset. */
  static readonly EFFECT_PLAY_END = 'EFFECT_PLAY_END';

  /** Scale the animation from the moment that it is shown; −1 mirrors it. */
  customScaleX = 1;
  customScaleY = 1;
  /** Lets an effect that plays once wait a while for its files. Without that it is left out, as its moment has passed. */
  needPlay = false;
  randomStartFrame = false;

  protected readonly gMc = this.addChild(new MovieClip());
  protected gIsLoop = true;
  protected gDelay = FRAME_TIME;
  /** What the animation is always scaled by. */
  protected gScaleX = 1;
  protected gScaleY = 1;
  private gHasReset = true;
  private gHasAsset = false;
  private endFunction: (() => void) | null = null;
  private endFunctionThisObject: unknown = null;
  /** Counts the plays, so that the end of one isn't taken for that of the next. */
  private plays = 0;

  constructor() {
    super();
    this.touchChildren = false;
  }

  /** The effect waits in its pool. */
  get hasResset(): boolean {
    return this.gHasReset;
  }

  get hasAsset(): boolean {
    return this.gHasAsset;
  }

  /** How the frames are placed; see the clip. */
  get isFrameAnimation(): boolean {
    return this.gMc.isFrameAnimation;
  }

  set isFrameAnimation(value: boolean) {
    this.gMc.isFrameAnimation = value;
  }

  /** Makes the effect play faster or slower, until it goes back to its pool. */
  set rateSource(source: MovieClip['gRateManager']) {
    this.gMc.gRateManager = source;
  }

  /** As `customScaleX`, but also for an effect that is shown already. */
  setScaleX(factor: number): void {
    this.customScaleX = factor;
    this.gMc.scale.x = factor * this.gScaleX;
  }

  setScaleY(factor: number): void {
    this.customScaleY = factor;
    this.gMc.scale.y = factor * this.gScaleY;
  }

  /** Light around a button doesn't make the button larger. */
  override get contentSize(): Size {
    return { width: 0, height: 0 };
  }

  /** Neither does it where the button takes touches. What has no area of its own is touched by its light. */
  override get touchThrough(): boolean {
    const { parent } = this;
    return !!parent?.touchArea && parent.width > 0;
  }

  /**
   * Places and plays the effect. With an end function it plays once, whatever is usual for it, and calls that when it
   * has played or has to be left out.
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

  /** Plays from that frame on. */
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

  /** Takes the effect off and makes it as new, but leaves it to its owner. */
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

  /** Takes the effect off and gives it back; nothing happens when that has been done. */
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

  /** Asks for the animation's files; true when they are there. Otherwise `setMc` or `failed` has to follow. */
  protected abstract request(): boolean;

  /** Nobody waits for the files any more. */
  protected abstract forgetRequest(): void;

  /** Gives the clip its frames. */
  protected abstract fill(): void;

  protected abstract giveBack(): void;

  /** To be called when the effect is taken from its pool. */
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

  /** The files can't be had for now: a loop goes on waiting, but whoever waits for the end mustn't wait for ever. */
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
    // A listener may have started the effect anew, or given it back, and somebody else has it now.
    if (this.plays === plays) this.reset();
    endFunction?.call(endFunctionThisObject);
  }
}
