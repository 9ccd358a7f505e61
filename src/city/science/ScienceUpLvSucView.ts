import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import type { Label } from '#ui/text/Label';
import { Arrow } from '#ui/widget/Arrow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { levelText } from './scienceTexts';

const SHOWN_FOR = 5000;

/** Announces a science's new level. It closes at a tap anywhere, or after a few seconds. */
export class ScienceUpLvSucView extends PopPanel {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtCurLv: Label;
  gGroupArrow: Group;
  gTxtNextLv: Label;
  private timer: number;

  constructor() {
    super('skins.scienceUpLvFinish', Frame.BARE);
    this.gBgMask.touchEnabled = true;
    this.onTap(this, this.close);
  }

  protected override configUI(): void {
    this.gGroupArrow.addChild(Arrow.getArrow());
  }

  showUpLvSuc(iconUrl: string, name: string, curLv: number, nextLv: number): void {
    this.gImgIcon.source = iconUrl;
    this.gTxtName.text = name;
    this.gTxtCurLv.text = levelText(curLv);
    this.gTxtNextLv.text = `${nextLv}`;
    this.startTimer();
  }

  /**
   * This window opens by itself, so it doesn't darken the screen. The mask still takes the taps. Otherwise a tap beside
   * the notice would also close the window below it.
   */
  override dreawMask(): void {
    super.dreawMask();
    if (this.gBgMask) this.gBgMask.alpha = 0;
  }

  override active(): void {
    super.active();
    this.startTimer();
  }

  override deActive(): void {
    super.deActive();
    Clock.getInstance().clearTimeout(this.timer);
  }

  private startTimer(): void {
    const clock = Clock.getInstance();
    clock.clearTimeout(this.timer);
    this.timer = clock.setTimeout(this.close, this, SHOWN_FOR);
  }
}
