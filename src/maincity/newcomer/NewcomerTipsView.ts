import { SceneManager } from '#core/app/SceneManager';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { NewcomerBuffItem } from './NewcomerBuffItem';

const TITLE = 458;
const TEXT_TIME_LEFT = 1020204;

/** The window with a new player's advantages, and the time for which he still has them. */
export class NewcomerTipsView extends PopPanel {
  gTxtTime: Label;
  private gList: LumScroller;

  constructor() {
    super('skins.NewcomerTipsView', Frame.DIALOG_NO_STRIP);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    // The list's height keeps it inside the window's frame.
    this.gList = this.addChild(new LumScroller(NewcomerBuffItem, 580, 420, 0, 10));
    this.gList.position.set(4, 120);
    this.gList.scrollPolicyH = 'off';
  }

  override open(): void {
    super.open();
    // If no time is left, this closes the window. `active` can't do that, since it runs while the window is still being
    // opened.
    this.onCoolTimeHandler();
  }

  override active(): void {
    super.active();
    this.gList.updateData(SceneManager.getInstance().getNewcomerBuffList(), true);
    Timer.add(2, 0, this, this.onCoolTimeHandler);
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.onCoolTimeHandler);
    this.gList.updateData([], true);
  }

  private onCoolTimeHandler(): void {
    const left = SceneManager.getInstance().leftBuffTime;
    if (left > 0)
      this.gTxtTime.htmlText = LanguageUtil.getLanguage(TEXT_TIME_LEFT, TimeUtil.getTimeStrBySeconds5(left));
    else this.close();
  }
}
