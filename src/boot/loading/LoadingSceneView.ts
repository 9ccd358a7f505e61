import { LayerManager } from '#core/app/LayerManager';
import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import type { Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { followStage } from '#core/util/followStage';
import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import { Container } from '#engine/display/Container';
import { lacksPictures } from '#engine/res/lacksPictures';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';

const TEXT_LOADING = 8;
/** Milliseconds that the clouds take to come together, and to part. */
const MOVE_TIME = 360;
/** By how much the second pair of clouds comes and goes later. */
const LAG = 70;
/** Who waits longer is told that something is going on. */
const PATIENCE = 800;
/** A scene that isn't there by then won't come, even on a slow line; the player may go on with what there is. */
const LONGEST_WAIT = 40_000;
/** Milliseconds for which a scene that is ready may wait for its pictures' way back to the graphics card. */
const PICTURES_WAIT = 2000;
const CLOUD_WIDTH = 460;
const CLOUD_HEIGHT = 1386;

/**
 * The clouds between two scenes. `show` draws them together; the new scene is built once `EVENT_OPEN_COMPLETE` says
 * that they cover the screen, and `setResIsLoadComplete` lets them part.
 */
export class LoadingSceneView extends Container {
  /** On the global bus: nothing of the old scene can be seen any more. */
  static readonly EVENT_OPEN_COMPLETE = 'LOADING_SCENE_OPEN_COMPLETE';
  /** On the global bus: the new scene is about to be seen. */
  static readonly EVENT_READY_TO_CLOSE = 'LOADING_SCENE_READY_TO_CLOSE';
  static readonly PICTURES = ['curtain_far_png', 'curtain_near_png'] as const;

  private readonly gShade = this.addChild(UIManager.creatBlackBg());
  /** Two pairs; those behind are lighter and come first. */
  private readonly gClouds = LoadingSceneView.PICTURES.flatMap((source) => [
    this.addChild(new Image(source)),
    this.addChild(new Image(source)),
  ]);
  private readonly gTxt = this.addChild(new Label());
  private isClosed = false;
  private ready = false;
  private timer = 0;

  constructor() {
    super();
    this.gShade.touchEnabled = true;
    this.gShade.tint = 0x101e25;
    this.gTxt.size = 26;
    this.gTxt.textColor = 0xfbeab8;
    this.gTxt.stroke = 3;
    this.gTxt.text = `${LanguageUtil.getStaticLanguage(TEXT_LOADING)}…`;
    followStage(this, () => this.fitStage());
    // Whoever logs in next must not find the change of scenes of the player before.
    GameDispatcher.getInstance().addEventListener(EnterGameEventName.CLEAR_GAME, this.end, this);
  }

  static getInstance(): LoadingSceneView {
    return single(LoadingSceneView);
  }

  /** The clouds are together. */
  private get closed(): boolean {
    return this.isClosed;
  }

  private set closed(value: boolean) {
    this.isClosed = value;
    ResourceManager.getInstance().setCovered(this, value);
  }

  /** No change of scenes is under way. */
  get isFinish(): boolean {
    return this.parent === null;
  }

  /** `atOnce` is for a screen that something else covers already: the clouds are together from the start. */
  show(atOnce = false): void {
    if (!this.isFinish) return;
    this.closed = false;
    this.ready = false;
    LayerManager.mapLoadingLayer.addChild(this);
    this.gShade.alpha = atOnce ? 1 : 0;
    if (!atOnce) tween(this.gShade).to({ alpha: 1 }, MOVE_TIME + LAG);
    this.gClouds.forEach((cloud, i) => {
      cloud.x = this.placeOf(i, atOnce);
      if (atOnce) return;
      const lag = i < 2 ? 0 : LAG;
      tween(cloud)
        .wait(lag)
        .to({ x: this.placeOf(i, true) }, MOVE_TIME, ease.cubic.out);
    });
    this.gTxt.alpha = 0;
    tween(this.gTxt).wait(PATIENCE).to({ alpha: 1 }, MOVE_TIME);
    this.timer = Clock.getInstance().setTimeout(this.covered, this, atOnce ? 0 : MOVE_TIME + LAG);
  }

  /** The new scene can be seen. */
  setResIsLoadComplete(): void {
    if (this.isFinish) return;
    this.ready = true;
    if (this.closed) this.partWhenWhole();
  }

  private covered(): void {
    this.closed = true;
    this.timer = Clock.getInstance().setTimeout(this.setResIsLoadComplete, this, LONGEST_WAIT);
    this.tell(LoadingSceneView.EVENT_OPEN_COMPLETE);
    if (this.ready && this.closed) this.partWhenWhole();
  }

  private partWhenWhole(since = Clock.getInstance().now): void {
    const clock = Clock.getInstance();
    clock.clearTimeout(this.timer);
    const isLate = clock.now - since > PICTURES_WAIT;
    if (isLate || !lacksPictures(LayerManager.sceneLayer)) this.part();
    else this.timer = clock.setTimeout(this.partWhenWhole, this, 0, since);
  }

  private part(): void {
    this.closed = false;
    const clock = Clock.getInstance();
    clock.clearTimeout(this.timer);
    this.tell(LoadingSceneView.EVENT_READY_TO_CLOSE);
    stopTweens(this.gTxt);
    this.gTxt.alpha = 0;
    tween(this.gShade).to({ alpha: 0 }, MOVE_TIME);
    this.gClouds.forEach((cloud, i) => {
      const lag = i < 2 ? LAG : 0;
      tween(cloud)
        .wait(lag)
        .to({ x: this.placeOf(i, false) }, MOVE_TIME, ease.cubic.in);
    });
    this.timer = clock.setTimeout(this.end, this, MOVE_TIME + LAG);
  }

  private end(): void {
    Clock.getInstance().clearTimeout(this.timer);
    for (const child of this.children) stopTweens(child);
    this.closed = false;
    this.removeFromParent();
  }

  private tell(event: Signal): void {
    GameDispatcher.send(event);
  }

  /** The clouds on the right are those on the left, turned over. */
  private placeOf(index: number, together: boolean): number {
    const { stageWidth } = GameUtil;
    const away = together ? 0 : CLOUD_WIDTH;
    return index % 2 ? stageWidth + away : -away;
  }

  private fitStage(): void {
    const { stageWidth, stageHeight } = GameUtil;
    UIManager.creatBlackBg(this.gShade, stageWidth, stageHeight);
    this.gTxt.position.set((stageWidth - this.gTxt.width) / 2, stageHeight / 2 - 13);
    this.gClouds.forEach((cloud, i) => {
      cloud.height = Math.max(CLOUD_HEIGHT, stageHeight);
      cloud.y = (stageHeight - cloud.height) / 2;
      cloud.scaleX = i % 2 ? -1 : 1;
    });
  }
}
