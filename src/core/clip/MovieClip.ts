import { Container } from '#engine/display/Container';
import type { DisplayObject, Size } from '#engine/display/DisplayObject';
import { Sprite } from '#engine/display/Sprite';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Texture } from '#engine/res/Texture';
import { Clock } from '#engine/time/Clock';
import { guarded } from '#engine/time/guarded';
import { ClipLoop } from './ClipLoop';
import type { MovieClipData } from './MovieClipData';

/**
 * Unless the clip is a frame animation, its pictures are cut from a larger canvas, whose point (190, 190) is the clip's
 * origin.
 */
const STAND = 190;

/**
 * Plays an animation in real time. A slow phone skips frames, so the animation is never late. An invisible clip goes
 * on, but draws nothing.
 */
export class MovieClip extends Container {
  /** Sent at the end of a range that doesn't loop. */
  static readonly END = 'MOVIECLIP_END';
  /** Sent at each new frame, if `useFrameEvent` was called. */
  static readonly FRAME_CHANGE = 'MOVIECLIP_FRAME_CHANGE';

  /** The present frame, from 1. */
  currentFrame = 1;
  /** Milliseconds per frame. */
  delay = 68;
  isPlaying = false;
  /** While this is set, the animation and its range can't be changed. A new animation waits until `unlock`. */
  lockAble = false;
  /** Whether the last frame is shown in place of frames that don't exist. */
  isAutoPlayEndFrame = true;
  /** Makes the clip play faster or slower. */
  gRateManager: { getRate(): number } | null = null;
  /** Free for use by the clip's owner. */
  tempData: unknown = null;
  inLoop = false;

  private readonly _bitmap = this.addChild(new Sprite());
  private _movieClipData: MovieClipData | null = null;
  private _tempMovieClipData: MovieClipData | null = null;
  private _startFrame = 1;
  /** The last frame of the range. −1 means the last one of the animation. */
  private _endFrame = -1;
  private _isLoop = true;
  private _endFunction: (() => void) | null = null;
  private _endFunctionThisObject: unknown = null;
  /** When the present frame began. */
  private _lastTime = 0;
  private _useFrameEvent = false;
  private _isFrameAnimation = false;
  private _scaleX = 1;
  private _scaleY = 1;
  /** Whether the frame has changed since the clip was last drawn. */
  private behind = false;

  constructor() {
    super();
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, this.entered, this);
  }

  get totalFrames(): number {
    return this._movieClipData?.length ?? 0;
  }

  /** The animation. Setting null changes nothing; use `dispose` to remove it. */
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

  /** Whether this is a frame animation. Its frames are placed only by their own offsets. */
  get isFrameAnimation(): boolean {
    return this._isFrameAnimation;
  }

  set isFrameAnimation(value: boolean) {
    this._isFrameAnimation = value;
    this.render();
  }

  /** The size of the present frame. */
  override get contentSize(): Size {
    const { width, height } = this._bitmap;
    return { width: width * this._scaleX, height: height * this._scaleY };
  }

  /** Does nothing. Frames differ in size, but the layout around an animation must not change with them. */
  override childSizeChanged(): void {}

  /** Scales the picture without changing the clip's own scale, which its owner may use. */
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
   * Plays a range, starting at `frame`. With 3.5 it starts in the middle of the third frame's time. The end function is
   * called once, at the end of a range that doesn't loop.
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

  /** Allows changes again, and shows the animation that has waited. */
  unlock(): void {
    this.lockAble = false;
    const waiting = this._tempMovieClipData;
    if (!waiting) return;
    this._tempMovieClipData = null;
    this.movieClipData = waiting;
    waiting.useTime--;
  }

  /** Stops the clip and releases the animation. The clip can be used again. */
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

  /**
   * Whether the clip has to be updated. A looping clip outside the stage isn't, since a forgotten one would run for
   * ever.
   */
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
    // A listener may have moved the clip to another frame.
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
    // The callback may have started another animation. Then `END` isn't sent.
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
