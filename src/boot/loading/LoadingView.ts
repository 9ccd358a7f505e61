import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { FrameTimer } from '#core/time/FrameTimer';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import { Group } from '#engine/layout/Group';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { StageView } from '#ui/base/StageView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { NoConfigEffect } from '#ui/effect/NoConfigEffect';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import { GAME_APP_TYPE } from '../host/GAME_APP_TYPE';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { ConfigManager } from '../login/ConfigManager';
import { LoadingBg } from './LoadingBg';
import { LoadingType } from './LoadingType';

const TEXT_LOADING = 8;
const REPAIR_QUESTION = '确定要刷新游戏解决加载慢和卡顿问题？';
const TEXT_SIZE = 22;
const TEXT_COLOUR = 0xf4e6c4;
const PERCENT_Y = 35;
const TIP_Y = 84;
const GLOW_Y = 45;
/** The bar moves after this many frames, or later if `STEP_TIME` milliseconds haven't passed yet. */
const STEP_FRAMES = 2;
const STEP_TIME = 40;
const TIP_TIME = 1500;
/** How much the bar's goal rises by itself while no progress is reported. */
const CREEP = 0.02;

/** The screen that covers the game while it loads. Its bar follows the reported progress, and never moves back. */
export class LoadingView extends StageView {
  /** What is being loaded. For a fight, the bar fills faster. */
  loadingType: LoadingType;
  /** Whether the bar is moving. */
  isAddTime: boolean;
  private gBg: LoadingBg;
  private gBarGroup: Group;
  private gBar: Image;
  /** The light at the end of the bar. It consists of an upper and a lower half. */
  private gGlows: NoConfigEffect[];
  private gTxtPercent: Label;
  private gTxtTips: Label;
  private gTxtLoading: Label;
  private gTipsPic: Image;
  private gBtnRepair: SimpleButton;
  private gProgress: number;
  private gShowProgress: number;
  /** The text before the percentage. */
  private gLoadTips: string;
  private gTimerUpdateTime: number;
  private _updateTipsTime: number;

  static get view(): LoadingView {
    return single(LoadingView);
  }

  static get isShow(): boolean {
    return LoadingView.view.parent !== null;
  }

  /** Shows the progress, from 0 to 1. The look of the screen is that of the first `kind` since it was opened. */
  static show(progress: number, kind = LoadingType.DEFAULT, prefix = ''): void {
    if (kind === LoadingType.PRELOAD && WebInterfaceUtil.getGameAppType() === GAME_APP_TYPE.WEB_PAGE) {
      // A plain page shows a bar of its own until the first pictures are there.
      WebInterfaceUtil.setLoadingProgress(progress);
      return;
    }
    const { view } = LoadingView;
    if (kind === LoadingType.FIGHT) view.isFightLoadType = true;
    if (!view.parent) view.open(kind);
    view.gLoadTips = prefix;
    view.progress = kind === LoadingType.FIGHT ? 1 : progress + 0.01;
  }

  /** Hides the screen. With `releaseBackground`, its picture is released too. */
  static hide(releaseBackground = false): void {
    const { view } = LoadingView;
    view.removeFromParent();
    if (releaseBackground) view.gBg.reset();
    view.gTipsPic.removeFromParent();
    view.gTipsPic.reset();
    WebInterfaceUtil.hideLoading();
  }

  /** Loads the pictures for entering the game before they are needed. */
  static prepare(): void {
    const resources = ResourceManager.getInstance();
    for (const url of [UrlManager.getLoadGameBgPic(), UrlManager.getLoadingTipPic()]) resources.load(url);
  }

  static setLoadTips(text: string): void {
    LoadingView.view.gLoadTips = text;
  }

  /** Makes the host delete its stored files. Only the platforms of mini games need the question for the player. */
  static repair(): void {
    const question = ConfigManager.isQQOrWXPf() ? JSON.stringify({ content: REPAIR_QUESTION }) : '';
    WebInterfaceUtil.callNativeClearPreloadFolder(question);
  }

  protected override configUI(): void {
    this.touchArea = true;
    this.addChild(UIManager.creatBlackBg(null, -1, -1, 1)).anchors = { left: 0, right: 0, top: 0, bottom: 0 };
    this.gBg = this.addChild(new LoadingBg());
    this.gBg.setBgSource(UrlManager.getLoadGameBgPic());
    this.gTipsPic = UIManager.createImage();
    this.gTipsPic.anchors = { horizontalCenter: 0, bottom: 218 };
    this.gBarGroup = this.addChild(new Group());
    this.gBarGroup.width = 640;
    this.gBarGroup.height = 122;
    this.gBarGroup.anchors = { horizontalCenter: 0, bottom: 98 };
    this.gBarGroup.addChild(new Image('loading_json.barBg_png')).y = 20;
    this.gBar = this.gBarGroup.addChild(new Image('loading_json.bar_png'));
    this.gBar.anchors = { horizontalCenter: 0, top: 36 };
    this.gTxtPercent = this.line(this.gBarGroup, PERCENT_Y);
    this.gTxtTips = this.line(this.gBarGroup, TIP_Y);
    this.gTxtTips.width = 620;
    this.gTxtTips.textAlign = 'center';
    this.gTxtLoading = this.line(this, 0);
    this.gTxtLoading.anchors = { horizontalCenter: 0, bottom: 66 };
    this.gTxtLoading.text = '加载中...';
    this.gBtnRepair = UIManager.createButton(-1);
    this.gBtnRepair.setBtnAssetByUrl(UrlManager.getLoadingRepair());
    this.gBtnRepair.addEventListener(EngineTouchEvent.TOUCH_TAP, LoadingView.repair);
    this.gGlows = [];
    this.gLoadTips = '';
    this.isAddTime = false;
    this.forget();
  }

  override fitStage(): void {
    super.fitStage();
    this.gBtnRepair.position.set(16, 16 + GameManager.getInstance().topOffsetY);
  }

  get progress(): number {
    return this.gProgress;
  }

  set progress(value: number) {
    if (!(value > this.gProgress)) return;
    this.gProgress = Math.min(1, Math.max(0, value));
    if (!this.gBar.visible) {
      this.showProgress = this.gProgress;
      this.clearTime();
    } else if (!this.isAddTime) {
      this.isAddTime = true;
      FrameTimer.add(STEP_FRAMES, 0, this, this.step);
    }
  }

  get showProgress(): number {
    return this.gShowProgress;
  }

  set showProgress(value: number) {
    this.gShowProgress = Math.min(1, value);
    this.gBar.crop = { x: 0, y: 0, width: this.gShowProgress, height: 1 };
    for (const glow of this.gGlows) glow.x = this.gBar.x + this.gBar.width * this.gShowProgress;
    this.gTxtPercent.text = `${this.gLoadTips}${Math.floor(100 * this.gShowProgress)}%`;
  }

  set isFightLoadType(value: boolean) {
    this.loadingType = value ? LoadingType.FIGHT : LoadingType.DEFAULT;
  }

  /** Stops the bar where it is. */
  clearTime(): void {
    this.isAddTime = false;
    FrameTimer.remove(this, this.step);
  }

  override active(): void {
    super.active();
    ResourceManager.getInstance().setCovered(this, true);
    this.gGlows = [1, -1].map((scaleY) => {
      const glow = NoConfigEffect.createEffect('login_loadingPoint');
      glow.customScaleY = scaleY;
      glow.showEffect(this.gBar.x, GLOW_Y, this.gBarGroup, this.gBarGroup.getChildIndex(this.gTxtPercent));
      return glow;
    });
    this.showProgress = 0;
    this.showTip();
  }

  override deActive(): void {
    super.deActive();
    ResourceManager.getInstance().setCovered(this, false);
    for (const glow of this.gGlows) glow.reset();
    this.gGlows = [];
    this.gLoadTips = '';
    this.clearTime();
    this.forget();
  }

  private open(kind: LoadingType): void {
    const waitsForGame = kind === LoadingType.MUST || kind === LoadingType.CREATE;
    this.setBarMode(kind !== LoadingType.PRELOAD);
    if (kind === LoadingType.PRELOAD) this.gBg.setBgSource(UrlManager.getGameBgPic());
    else if (waitsForGame) this.gBg.setBgSource(UrlManager.getLoadGameBgPic());
    else this.gBg.setBgSource(UrlManager.getLoadingBgPic());
    if (waitsForGame) {
      this.addChild(this.gTipsPic);
      this.gTipsPic.loadByURL(UrlManager.getLoadingTipPic());
    }
    // This button deletes stored files that may be damaged. Only mini games have such files.
    if ((waitsForGame || kind === LoadingType.PRELOAD) && ConfigManager.isQQOrWXPf()) this.addChild(this.gBtnRepair);
    else this.gBtnRepair.removeFromParent();
    LayerManager.loadingLayer.addChild(this);
    // The picture is kept, since the next loading screen has to cover the game at once.
    if (!waitsForGame) ResourceManager.getInstance().retain(UrlManager.getLoadingBgPic(), this);
  }

  private setBarMode(on: boolean): void {
    this.gBarGroup.visible = on;
    this.gBar.visible = on;
    this.gTxtLoading.visible = !on;
    if (!on) this.gTxtLoading.text = LanguageUtil.getStaticLanguage(TEXT_LOADING);
  }

  private forget(): void {
    this.gProgress = 0;
    this.gTimerUpdateTime = 0;
    this._updateTipsTime = 0;
    this.isFightLoadType = false;
    this.showProgress = 0;
  }

  private step(): void {
    const { now } = Clock.getInstance();
    if (now - this.gTimerUpdateTime >= STEP_TIME) {
      this.gTimerUpdateTime = now;
      this.move();
    }
    if (now - this._updateTipsTime > TIP_TIME) this.showTip();
  }

  private move(): void {
    const { gProgress: aim, gShowProgress: shown } = this;
    if (shown >= 1) this.clearTime();
    if (shown >= aim) {
      this.gProgress = Math.min(1, aim + CREEP);
      return;
    }
    const quick = this.loadingType === LoadingType.FIGHT;
    this.showProgress = shown + (quick ? 0.1 : Math.min(0.02, Math.max(0.001, (aim - shown) / 20)));
  }

  private showTip(): void {
    this._updateTipsTime = Clock.getInstance().now;
    this.gTxtTips.text = WebInterfaceUtil.getProgressTipsdata() || this.gTxtTips.text;
  }

  private line(parent: Group, y: number): Label {
    const label = parent.addChild(UIManager.createLabel());
    label.size = TEXT_SIZE;
    label.textColor = TEXT_COLOUR;
    label.stroke = 2;
    label.anchors = { horizontalCenter: 0, top: y };
    return label;
  }
}
