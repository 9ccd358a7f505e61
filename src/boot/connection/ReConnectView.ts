import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { GameUtil } from '#core/util/GameUtil';
import { Clock } from '#engine/time/Clock';
import { stopTweens, tween } from '#engine/time/tween';
import { StageView } from '#ui/base/StageView';
import { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';

const TEXT_RECONNECTING = 2;
const DIM = 0.7;
const HALF_TURN = 600;
/** Milliseconds for which the cover stays after an attempt, so that it doesn't flicker between two attempts. */
const LINGER = 500;

/** Covers the game during a reconnection, so that the player can't tap buttons whose commands would be lost. */
export class ReConnectView extends StageView {
  private gTxt: Label;
  private gSpinner: Image;
  private gHideTimer: number;

  protected override configUI(): void {
    const cover = this.addChild(UIManager.creatBlackBg(null, -1, -1, DIM));
    cover.anchors = { left: 0, right: 0, top: 0, bottom: 0 };
    cover.touchEnabled = true;
    this.gTxt = this.addChild(new Label());
    this.gTxt.size = 30;
    this.gSpinner = this.addChild(new Image('skin_icon_json.skin_icon_reconnect_png'));
    this.gSpinner.pivot.set(45, 45);
    this.gHideTimer = 0;
  }

  override fitStage(): void {
    super.fitStage();
    this.gTxt.y = this.height / 2 + 50;
    this.gSpinner.position.set(this.width / 2, this.height / 2 - 30);
  }

  /** Shows the cover with a text. The default text says that the client is connecting. */
  show(text = ''): void {
    Clock.getInstance().clearTimeout(this.gHideTimer);
    this.gTxt.text = `  ${text || `${LanguageUtil.getStaticLanguage(TEXT_RECONNECTING)}...`}`;
    this.gTxt.x = (GameUtil.stageWidth - this.gTxt.width) / 2;
    if (!this.parent) LayerManager.topLayer.addChild(this);
  }

  hide(): void {
    const clock = Clock.getInstance();
    clock.clearTimeout(this.gHideTimer);
    if (this.parent) this.gHideTimer = clock.setTimeout(this.removeFromParent, this, LINGER);
  }

  override active(): void {
    super.active();
    this.gSpinner.angle = 0;
    tween(this.gSpinner, { loop: true, replace: true }).to({ angle: 180 }, HALF_TURN).to({ angle: 360 }, HALF_TURN);
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gSpinner);
  }
}
