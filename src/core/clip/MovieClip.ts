import { Container } from '#engine/display/Container';
import type { DisplayObject, Size } from '#engine/display/DisplayObject';
import { Sprite } from '#engine/display/Sprite';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Texture } from '#engine/res/Texture';
import { Clock } from '#engine/time/Clock';
import { guarded } from '#engine/time/guarded';
import { ClipLoop } from './ClipLoop';
import type { MovieClipData } from './MovieClipData';

/** Pictures that are no frame animation lie on a canvas whose point (190, 190) is where the clip stands. */
const STAND = 190;

/**
 * Plays an animation by the time that passes: a slow phone leaves out frames and is never late. A clip that can't be
 * seen keeps time and draws nothing.
 */
export class MovieClip extends Container {
  /** A range that doesn't loop has come to its end. */
  static readonly END = 'MOVIECLIP_END';
  /** The clip has moved on; for clips that were asked to tell. */
  static readonly FRAME_CHANGE = 'MOVIECLIP_FRAME_CHANGE';

  /** Counted from 1. */
  currentFrame = 1;
  /** Milliseconds that a frame is shown. */
  delay = 68;
  isPlaying = false;
  /** While it is set, the animation and its range stay; a new animation waits for `unlock`. */
  lockAble = false;
  /** Shows the last frame in place of frames that the animation doesn't have. */
  isAutoPlayEndFrame = true;
  /** Makes the time pass faster or slower. */
  gRateManager: { getRate(): number } | null = null;
  /** For whoever uses the clip. */
  tempData: unknown = null;
  inLoop = false;

  private readonly _bitmap = this.addChild(new Sprite());
  private _movieClipData: MovieClipData | null = null;
  private _tempMovieClipData: MovieClipData | null = null;
  private _startFrame = 1;
  /** −1 is the animation's last frame. */
  private _endFrame = -1;
  private _isLoop = true;
  private _endFunction: (() => void) | null = null;
  private _endFunctionThisObject: unknown = null;
  /** When the frame that is shown began. */
  private _lastTime = 0;
  private _useFrameEvent = false;
  private _isFrameAnimation = false;
  private _scaleX = 1;
  private _scaleY = 1;
  /** The frame has changed since it was last drawn. */
  private behind = false;

  constructor() {
    super();
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, this.entered, this);
  }

  get totalFrames(): number {
    return this._movieClipData?.length ?? 0;
  }

  /** Null is ignored; `dispose` takes the animation away. */
  get movieClipData(): MovieClipData | null {
    return this._movieClipData;
  }

  set movieClipData(value: MovieClipData | null) {
    if (!value || value === this._movieClipData) return;
    value.useTime++;
    if (this.lockAble) {
      if (this._tempMovieClipData) this._tempMovieClipData.useTime--;
      this._tempMovieClipData = value;
      return;
    }
    if (this._movieClipData) this._movieClipData.useTime--;
    this._movieClipData = value;
    this._bitmap.texture = Texture.EMPTY;
    if (this.isPlaying) {
      this.render();
      return;
    }
    this._startFrame = 1;
    this._endFrame = -1;
    this.gotoAndStop(1);
  }

  /** Frames of a frame animation are placed by their own offsets alone. */
  get isFrameAnimation(): boolean {
    return this._isFrameAnimation;
  }

  set isFrameAnimation(value: boolean) {
    this._isFrameAnimation = value;
    this.render();
  }

  /** The size of the frame that is shown. */
  override get contentSize(): Size {
    const { width, height } = this._bitmap;
    return { width: width * this._scaleX, height: height * this._scaleY };
  }

  /** Frames differ in size, and what lies around an animation doesn't move with them. */
  override childSizeChanged(): void {}

  /** Scales the picture and leaves the clip's own scale to others. */
  setScale(scale: number): void {
    this._scaleX = scale;
    this._scaleY = scale;
    this.render();
  }

  /** Whether `FRAME_CHANGE` is dispatched. */
  useFrameEvent(flag: boolean): void {
    this._useFrameEvent = flag;
  }

  /**
   * Plays from a frame on, within a range; 3.5 is the third, which then stays for half its time longer. The end function
   * is called once, at the end of a range that doesn't loop.
   */
  gotoAndPlay(
    frame: number,
    loop = true,
    startFrame = 1,
    endFrame = -1,
    endFunction: (() => void) | null = null,
    endFunctionThisObject: unknown = null,
  ): void {
    if (this.lockAble || !this._movieClipData) return;
    this._isLoop = loop;
    this._startFrame = startFrame;
    this._endFrame = endFrame;
    this._endFunction = endFunction;
    this._endFunctionThisObject = endFunctionThisObject;
    this.currentFrame = Math.floor(frame);
    this.render();
    this.play();
    this._lastTime += (frame - this.currentFrame) * this.delay;
  }

  gotoAndStop(frame: number): void {
    this.currentFrame = frame;
    this.stop();
    this.render();
  }

  play(): void {
    this.isPlaying = true;
    this._lastTime = Clock.getInstance().ran;
    ClipLoop.getInstance().add(this);
  }

  stop(): void {
    this.isPlaying = false;
    if (this.behind) this.render();
  }

  /** Lets the animation in that has waited. */
  unlock(): void {
    this.lockAble = false;
    const waiting = this._tempMovieClipData;
    if (!waiting) return;
    this._tempMovieClipData = null;
    this.movieClipData = waiting;
    waiting.useTime--;
  }

  /** Stops and lets go of the animation; the clip can be used again. */
  dispose(): void {
    this.isPlaying = false;
    for (const data of [this._movieClipData, this._tempMovieClipData]) if (data) data.useTime--;
    this._movieClipData = null;
    this._tempMovieClipData = null;
    this._endFunction = null;
    this._endFunctionThisObject = null;
    this.lockAble = false;
    this.isAutoPlayEndFrame = true;
    this._bitmap.texture = Texture.EMPTY;
    this.behind = false;
    this._scaleX = 1;
    this._scaleY = 1;
    this.scale.set(1);
  }

  /** A loop that isn't on the stage rests, or one that was forgotten would run for ever. */
  get runs(): boolean {
    return this.isPlaying && !this.destroyed && (!this._isLoop || this.stage !== null);
  }

  /** Called by the loop in every frame. */
  step(now: number): void {
    if (this.behind && this.seen) this.render();
    const last = this._endFrame > 0 ? this._endFrame : this.totalFrames;
    if (this.currentFrame >= last) {
      if (this._isLoop) this.moveTo(this._startFrame, now);
      else this.finish();
      return;
    }
    const rate = this.gRateManager?.getRate() ?? 1;
    const frames = Math.floor(((now - this._lastTime) * rate) / this.delay + 0.5);
    if (frames <= 0) return;
    this.currentFrame += frames;
    if (this._useFrameEvent) this.dispatchEventWith(MovieClip.FRAME_CHANGE);
    // Whoever heard of it may have sent the clip elsewhere.
    if (this.isPlaying) this.moveTo(Math.min(this.currentFrame, last), now);
  }

  private moveTo(frame: number, now: number): void {
    this.currentFrame = frame;
    this._lastTime = now;
    if (this.seen) this.render();
    else this.behind = true;
  }

  private finish(): void {
    const { _endFunction: callback, _endFunctionThisObject: owner, _movieClipData: data } = this;
    this.stop();
    this._endFunction = null;
    this._endFunctionThisObject = null;
    if (callback) guarded(callback, owner, [], 'end of a clip');
    // The callback may have begun something new, which this end is none of.
    if (!this.isPlaying && this._movieClipData === data) this.dispatchEventWith(MovieClip.END);
  }

  private render(): void {
    this.behind = false;
    const { _movieClipData: data, _bitmap: bitmap, _scaleX: scaleX, _scaleY: scaleY } = this;
    if (!data?.length) return;
    const frame = data.getFrameData(
      this.isAutoPlayEndFrame ? Math.min(this.currentFrame, data.length) : this.currentFrame,
    );
    frame?.create();
    bitmap.texture = frame?.texture ?? Texture.EMPTY;
    if (!frame?.texture) return;
    const origin = this._isFrameAnimation ? 0 : STAND;
    bitmap.scale.set(scaleX, scaleY);
    bitmap.position.set((frame.offX - origin) * scaleX, (frame.offY - origin) * scaleY);
  }

  private entered(): void {
    if (this.behind) this.render();
    if (this.isPlaying) ClipLoop.getInstance().add(this);
  }

  private get seen(): boolean {
    if (!this.stage) return false;
    for (let at: DisplayObject | null = this; at; at = at.parent) if (!at.visible) return false;
    return true;
  }
}
