import { LayerManager } from '#core/app/LayerManager';
import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { EventName, type Signal } from '#core/bus/EventName';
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
/** Milliseconds that the clouds need to close, and to open again. */
const MOVE_TIME = 360;
/** How many milliseconds later the second pair of clouds moves. */
const LAG = 70;
/** After this many milliseconds, a sign of loading is shown. */
const PATIENCE = 800;
/**
 * After this many milliseconds, the clouds open even if the scene isn't complete. More time wouldn't help, not even on
 * a slow line.
 */
const LONGEST_WAIT = 40_000;
/** Milliseconds for which a finished scene waits until its pictures are on the graphics card again. */
const PICTURES_WAIT = 2000;
const CLOUD_WIDTH = 460;
const CLOUD_HEIGHT = 1386;

/**
 * The clouds that cover the screen between two scenes ("the curtain"). `show` closes them. `EVENT_OPEN_COMPLETE` says
 * that they cover the screen, and then the new scene is built. `setResIsLoadComplete` opens them again.
 */
export class LoadingSceneView extends Container {
  /** Sent on the bus when the clouds cover the old scene completely. */
  static readonly EVENT_OPEN_COMPLETE = 'LOADING_SCENE_OPEN_COMPLETE';
  /** Sent on the bus when the clouds are about to open and show the new scene. */
  static readonly EVENT_READY_TO_CLOSE = 'LOADING_SCENE_READY_TO_CLOSE';
  static readonly PICTURES = ['curtain_far_png', 'curtain_near_png'] as const;

  private readonly gShade = this.addChild(UIManager.creatBlackBg());
  /** Two pairs of clouds. The pair behind is lighter and closes first. */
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
    // A logout ends the change of scenes, so that the next player doesn't see it.
    const bus = GameDispatcher.getInstance();
    bus.addEventListener(EnterGameEventName.CLEAR_GAME, this.end, this);
    // A battle may begin while the player is on his way to a scene. The scene then lies behind the battle, where it isn't
    // completed, and the battle has a loading screen of its own.
    bus.addEventListener(EventName.ENTER_FIGHT, this.setResIsLoadComplete, this);
  }

  static getInstance(): LoadingSceneView {
    return single(LoadingSceneView);
  }

  /** Whether the clouds are closed. */
  private get closed(): boolean {
    return this.isClosed;
  }

  private set closed(value: boolean) {
    this.isClosed = value;
    ResourceManager.getInstance().setCovered(this, value);
  }

  /** Whether no change of scenes is running. */
  get isFinish(): boolean {
    return this.parent === null;
  }

  /**
   * Closes the clouds. With `atOnce` they are closed from the start, which is for a screen that is covered by something
   * else already.
   */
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

  /** Call this when the new scene is complete. The clouds then open. */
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

  /** The x of a cloud. Those on the right are the left ones mirrored. */
  private placeOf(index: number, together: boolean): number {
    const { stageWidth } = GameUtil;
    const away = together ? 0 : CLOUD_WIDTH;
    return index % 2 ? stageWidth + away : -away;
  }

  private fitStage(): void {
    const { stageWidth, stageHeight } = GameUtil;
    UIManager.creatBlackBg(this.gShade, stageWidth, stageHeight);
    // Messages stand just above the middle.
    this.gTxt.position.set((stageWidth - this.gTxt.width) / 2, stageHeight / 2 + 27);
    this.gClouds.forEach((cloud, i) => {
      cloud.height = Math.max(CLOUD_HEIGHT, stageHeight);
      cloud.y = (stageHeight - cloud.height) / 2;
      cloud.scaleX = i % 2 ? -1 : 1;
    });
  }
}
