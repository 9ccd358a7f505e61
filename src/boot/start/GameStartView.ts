import { Image } from '#core/picture/Image';
import { RESProxy } from '#core/res/RESProxy';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { GameUtil } from '#core/util/GameUtil';
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { StageView } from '#ui/base/StageView';
import { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { ConfigManager } from '../login/ConfigManager';

const TEXT_START = 71;
const TEXT_PREPARING = 50;
const TEXT_WIDTH = 600;
const BACKGROUND = 'resource/assets/ui/login/login/pregamebg.jpg';
const STEP_TIME = 200;
const PERCENT_A_STEP = 2;
/** Milliseconds until the picture is released. Until then the login view fades in over it. */
const RELEASE_TIME = 500;

declare global {
  /** The beginning of the addresses of the game's files, set by pages that have them on another server. */
  var gameCdnUrl: string | undefined;
}

/** The screen before the login. It shows a text to tap, or the progress of the preparations. */
export class GameStartView extends StageView {
  private gTxt: Label;
  private gBg: Image;
  private gSteps: number;
  private gTimer: number;

  protected override configUI(): void {
    const cover = this.addChild(UIManager.creatBlackBg(null, -1, -1, 1));
    cover.anchors = { left: 0, right: 0, top: 0, bottom: 0 };
    cover.touchEnabled = true;
    cover.addEventListener(EngineTouchEvent.TOUCH_TAP, this.login, this);
    this.gBg = this.addChild(new Image());
    this.gTxt = this.addChild(new Label());
    this.gTxt.width = TEXT_WIDTH;
    this.gTxt.size = 18;
    this.gTxt.lineSpacing = 12;
    this.gTxt.textAlign = 'center';
    this.gTxt.text = WebInterfaceUtil.isShowClickLogin()
      ? `${'\n'.repeat(6)}      点击登录   `
      : LanguageUtil.getStaticLanguage(TEXT_START);
  }

  override fitStage(): void {
    super.fitStage();
    GameUtil.setFullImgPosAndSize(this.gBg);
    // The progress is shown at the bottom, below the picture's middle.
    const y = this.gSteps === undefined ? (this.height - this.gTxt.height) / 2 : this.height - 50;
    this.gTxt.position.set((this.width - TEXT_WIDTH) / 2, y);
  }

  override active(): void {
    super.active();
    if (globalThis.gameCdnUrl === undefined) return;
    this.gBg.addEventListener(Image.RES_READY, this.showSteps, this);
    this.gBg.loadByURL(globalThis.gameCdnUrl + BACKGROUND);
  }

  override deActive(): void {
    super.deActive();
    const clock = Clock.getInstance();
    clock.clearTimeout(this.gTimer);
    this.gBg.dispose();
    const release = () => RESProxy.getInstance().destroyRes(globalThis.gameCdnUrl + BACKGROUND);
    if (globalThis.gameCdnUrl !== undefined) clock.setTimeout(release, null, RELEASE_TIME);
  }

  private login(): void {
    if (!ConfigManager.isQQOrWXPf()) WebInterfaceUtil.callNativeSdkLogin('appLoginBtnClickHandler');
  }

  private showSteps(): void {
    this.gSteps = 0;
    this.fitStage();
    this.gTimer = Clock.getInstance().setInterval(this.nextStep, this, STEP_TIME);
  }

  private nextStep(): void {
    const percent = ++this.gSteps * PERCENT_A_STEP;
    this.gTxt.text =
      percent <= 100
        ? `${LanguageUtil.getStaticLanguage(TEXT_PREPARING)}${percent}%`
        : '资源解析中，首次解析时间长，请耐心等候';
  }
}
