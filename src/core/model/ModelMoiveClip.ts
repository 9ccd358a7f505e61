import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Clock } from '#engine/time/Clock';
import { type Callback, guarded } from '#engine/time/guarded';
import type { LumEvent } from '../bus/LumEvent';
import { MovieClip } from '../clip/MovieClip';
import { MovieClipDataManager } from '../clip/MovieClipDataManager';
import { resetLooks } from '../pool/resetLooks';
import { UrlManager } from '../url/UrlManager';
import { ModelManager } from './ModelManager';
import type { ZhengbaModelCfgVo } from './ZhengbaModelCfgVo';

const { MOVIECLIP_DATA_READY } = MovieClipDataManager;

/** Shows one action of a unit model in one direction. The clip is loaded when this comes onto the stage. */
export class ModelMoiveClip extends Container {
  /** Sent when the clip is loaded. */
  static readonly LOAD_ASSETS_COMPLETE = 'LOAD_ASSETS_COMPLETE';
  /** Sent when the clip was reset. */
  static readonly MODEL_PLAY_END = 'MODEL_PLAY_END';

  /** Makes the clip loop even if the model's row says that it doesn't. */
  customIsLoop = false;
  /** These scales replace the model's own. 0 means that they aren't set. */
  customScaleX = 0;
  customScaleY = 0;
  /** Makes an action that doesn't loop wait until its clip is loaded. Otherwise it is skipped. */
  needPlay = false;

  readonly gMc = this.addChild(new MovieClip());
  private gVo: ZhengbaModelCfgVo | null = null;
  private gActionName = '';
  private gAssetURL = '';
  private gStartFrame = 1;
  private gEndFrame = -1;
  private gHasReset = false;
  private gHasAsset = false;
  /** The frame that was checked last for a key frame. */
  private gFrame = 0;
  private gKeyCB: Callback | null = null;
  private gKeyCBThis: unknown = null;
  private gKeyCBParams: readonly unknown[] = [];
  private gEndFunction: (() => void) | null = null;
  private gEndFunctionThisObject: unknown = null;
  private gTimeOutIndex = 0;
  private readonly clips = MovieClipDataManager.getInstance();

  constructor() {
    super();
    this.touchChildren = false;
    this.gMc.addEventListener(MovieClip.END, this.onEnd, this);
    this.gMc.addEventListener(MovieClip.FRAME_CHANGE, this.checkKeyFrames, this);
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, this.onAddedToStage, this);
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.stopWaiting, this);
  }

  static createModel(modelId: number, actionName: string, startFrame = 1, endFrame = -1): ModelMoiveClip {
    const clip = new ModelMoiveClip();
    clip.create(modelId, actionName, startFrame, endFrame);
    return clip;
  }

  /** Loads an action's clip in advance. */
  static preLoadEffect(modelId: number, actionName: string): void {
    const config = ModelManager.getInstance().getModelCfg(modelId);
    if (config && actionName) {
      MovieClipDataManager.getInstance().loadMovieClipData(UrlManager.getModelUrl(config.resId, actionName));
    }
  }

  get vo(): ZhengbaModelCfgVo | null {
    return this.gVo;
  }

  get hasResset(): boolean {
    return this.gHasReset;
  }

  get hasAsset(): boolean {
    return this.gHasAsset;
  }

  /** Sets the next action. Without a name, the present one goes on. */
  create(modelId: number, actionName: string, startFrame = 1, endFrame = -1): void {
    const config = ModelManager.getInstance().getModelCfg(modelId);
    this.gVo = config;
    this.gActionName = actionName;
    this.gStartFrame = startFrame;
    this.gEndFrame = endFrame;
    if (!config) return;
    this.gHasReset = false;
    this.gMc.isFrameAnimation = config.isFrame;
    this.gMc.useFrameEvent(config.frameEvent.length > 0);
    this.gAssetURL = actionName && UrlManager.getModelUrl(config.resId, actionName);
    if (actionName) this.gHasAsset = false;
  }

  showEffect(
    x: number,
    y: number,
    parent: DisplayObject,
    index = -1,
    endFunction: (() => void) | null = null,
    endFunctionThisObject: unknown = null,
  ): void {
    const { gVo: config, gMc } = this;
    if (!config) {
      this.reset();
      return;
    }
    gMc.delay = config.delay;
    gMc.scale.set(
      this.customScaleX > 0 ? this.customScaleX : config.zoom,
      this.customScaleY > 0 ? this.customScaleY : config.zoom,
    );
    this.position.set(x, y);
    this.gEndFunction = endFunction;
    this.gEndFunctionThisObject = endFunctionThisObject;
    if (this.parent !== parent) parent.addChild(this);
    if (index >= 0) parent.setChildIndex(this, index);
    this.request();
    const clock = Clock.getInstance();
    clock.clearTimeout(this.gTimeOutIndex);
    if (config.isLoop) return;
    // An action that doesn't loop would come too late once its clip is loaded, so it is skipped.
    if (!this.gHasAsset && !this.customIsLoop && !this.needPlay) this.reset();
    else if (config.playTime > 0) this.gTimeOutIndex = clock.setTimeout(this.reset, this, config.playTime);
  }

  updateEffect(
    modelId: number,
    actionName: string,
    startFrame: number,
    endFrame: number,
    x: number,
    y: number,
    parent: DisplayObject,
    index = -1,
    endFunction: (() => void) | null = null,
    endFunctionThisObject: unknown = null,
  ): void {
    this.create(modelId, actionName, startFrame, endFrame);
    this.showEffect(x, y, parent, index, endFunction, endFunctionThisObject);
  }

  /** Plays from this frame on. */
  playFrame(frame: number): void {
    const loop = this.customIsLoop || (this.gVo?.isLoop ?? false);
    const { gStartFrame, gEndFrame, gEndFunction, gEndFunctionThisObject } = this;
    this.gMc.gotoAndPlay(frame, loop, gStartFrame, gEndFrame, gEndFunction, gEndFunctionThisObject);
  }

  playEffect(): void {
    this.gMc.play();
  }

  stopEffect(): void {
    this.gMc.stop();
  }

  /** Sets a callback for the key frames in the model's row. */
  setKeyCB(callback: Callback | null, owner?: unknown, ...params: unknown[]): void {
    this.gKeyCB = callback;
    this.gKeyCBThis = owner;
    this.gKeyCBParams = params;
  }

  /** Removes the clip and resets it for another use. */
  reset(): void {
    this.removeFromParent();
    if (this.gHasReset) return;
    this.gHasReset = true;
    Clock.getInstance().clearTimeout(this.gTimeOutIndex);
    this.gMc.dispose();
    this.gMc.useFrameEvent(false);
    resetLooks(this.gMc);
    resetLooks(this);
    this.touchChildren = false;
    this.gVo = null;
    this.gAssetURL = '';
    this.gHasAsset = false;
    this.gEndFunction = null;
    this.gEndFunctionThisObject = null;
    this.customIsLoop = false;
    this.needPlay = false;
    this.dispatchEventWith(ModelMoiveClip.MODEL_PLAY_END);
    this.setKeyCB(null);
  }

  private onAddedToStage(): void {
    this.gHasReset = false;
    this.request();
  }

  private request(): void {
    const { clips, gAssetURL } = this;
    if (!gAssetURL || this.gHasAsset) return;
    if (clips.hasMovieClipData(gAssetURL)) this.fill();
    else if (this.stage) {
      clips.addEventListener(MOVIECLIP_DATA_READY, this.onReady, this);
      clips.loadMovieClipData(gAssetURL);
    }
  }

  private onReady({ data: url }: LumEvent<string>): void {
    if (url === this.gAssetURL) this.fill();
  }

  private stopWaiting(): void {
    this.clips.removeEventListener(MOVIECLIP_DATA_READY, this.onReady, this);
  }

  private fill(): void {
    this.stopWaiting();
    this.gMc.movieClipData = this.clips.getMovieClipData(this.gAssetURL);
    this.gHasAsset = true;
    this.gFrame = 0;
    this.playFrame(1);
    this.dispatchEventWith(ModelMoiveClip.LOAD_ASSETS_COMPLETE);
  }

  private onEnd(): void {
    // The end function may have set another action, which is still being loaded.
    if (this.gHasAsset) this.reset();
  }

  private checkKeyFrames(): void {
    const { gVo, gActionName, gFrame, gKeyCB, gMc } = this;
    if (!gVo || !gActionName) return;
    this.gFrame = gMc.currentFrame;
    if (!gKeyCB) return;
    for (const { action, frame } of gVo.frameEvent) {
      if (!gActionName.includes(action) || gFrame >= frame || gMc.currentFrame < frame) continue;
      guarded(gKeyCB, this.gKeyCBThis, this.gKeyCBParams, 'key frame');
    }
  }
}
