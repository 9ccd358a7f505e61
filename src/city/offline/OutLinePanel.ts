import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_OK } from '#core/text/words';
import { FrameTimer } from '#core/time/FrameTimer';
import type { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import { isInReach } from '#guide/tutorial/screen';
import { placeOf } from '#guide/tutorial/tutorial';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { OutLineItem } from './OutLineItem';
import { OutLineManager } from './OutLineManager';

const TEXT_AWAY = 6002;
/** Milliseconds after which the window closes by itself. */
const STAY = 10_000;
const FRAMES_A_STEP = 30;

/** The window that shows a returning player what his city has earned. */
export class OutLinePanel extends PopPanel {
  gTxtTime: Label;
  gGroupItems: Group;
  gBtnOk: SimpleButton;
  private rows: OutLineItem[] = [];
  private closesAt = 0;

  constructor() {
    super('skins.outLinePanel', Frame.DIALOG_RISING);
    this.setSubImgTitle(7306);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnOk, this.close);
  }

  /** If the window is already open, the new amounts replace the old ones. */
  override open(): void {
    super.open();
    const { outTime, gains } = OutLineManager.getInstance();
    const time = HtmlUtil.color(TimeUtil.getTimeStrBySeconds4(outTime), ColorUtil.GREEN_STR);
    this.gTxtTime.htmlText = LanguageUtil.getLanguage(TEXT_AWAY, time);
    this.removeRows();
    for (const { tid, count } of gains) {
      const row = this.gGroupItems.addChild(new OutLineItem());
      row.setItemIdAndCount(tid, count);
      this.rows.push(row);
    }
    this.closesAt = Clock.getInstance().ran + STAY;
    FrameTimer.getInstance().add(FRAMES_A_STEP, 0, this, this.step);
    this.step();
  }

  override close(): void {
    // If all windows close, this may be a logout. No icons fly then, since the counters to which they fly disappear.
    if (!PopPanelManager.getInstance().isClosingAll) for (const row of this.rows) row.doFlyMove();
    super.close();
  }

  override deActive(): void {
    super.deActive();
    FrameTimer.getInstance().remove(this);
    this.removeRows();
    OutLineManager.getInstance().outLinePanelIsShow = false;
  }

  private step(): void {
    const { gBtnOk } = this;
    const { ran } = Clock.getInstance();
    // The calendar's daily gift may cover this window. The countdown only starts when the button can be tapped.
    if (!isInReach(gBtnOk, gBtnOk.toGlobal(placeOf({ view: gBtnOk })))) this.closesAt = ran + STAY;
    const left = this.closesAt - ran;
    if (left <= 0) this.close();
    else gBtnOk.label = `${LanguageUtil.getLanguage(TEXT_OK)} ${Math.round(left / 1000)}s`;
  }

  private removeRows(): void {
    this.gGroupItems.removeChildren();
    this.rows = [];
  }
}
