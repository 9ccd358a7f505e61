/*
 * Shows the list of past winners in a bare pop-up window. Opening it only starts the listening;
 * each `DIVINE_WINNERS_UPDATE` then reads the whole list from `DivineManager` and redraws it. The
 * window itself requests nothing, so its rows appear once that event has come.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { DivineManager } from './DivineManager';
import type { DivineWinnerVo } from './records';

const TEXT_NONE = 996422;
const LIST = { top: 112, width: 444, height: 600 };
const HINT = { x: 62, y: 300 };

class DivineWinnerItem extends BaseItemRenderer<DivineWinnerVo> {
  gTxtName: Label;
  gTxtServer: Label;
  gTxtTime: Label;

  constructor() {
    super('skins.divineWinnerItem');
  }

  protected override drawRow(winner: DivineWinnerVo): void {
    this.gTxtName.text = winner.playerName;
    // Server 12 appears as `S12`.
    this.gTxtServer.text = `S${winner.serverId}`;
    this.gTxtTime.text = TimeUtil.getDate(winner.time);
  }
}

/** The winners of past draws. A tap outside closes the window. */
export class DivineWinnersView extends PopPanel {
  readonly gList: LumScroller;

  constructor() {
    super('skins.divineWinnersView', Frame.BARE);
    this.gList = this.addChild(new LumScroller(DivineWinnerItem, LIST.width, LIST.height));
    this.gList.y = LIST.top;
    // The mask has to accept touches, or the tap that closes the window would never reach it.
    this.gBgMask.touchEnabled = true;
    this.onTap(this.gBgMask, this.onMaskTouchHandlder);
  }

  override active(): void {
    super.active();
    this.listen(EventName.DIVINE_WINNERS_UPDATE, this.updateView);
  }

  private updateView(): void {
    // A list that hasn't arrived counts as empty, so the hint below is shown for it too.
    const winners = DivineManager.getInstance().winnerList ?? [];
    this.gList.updateData(winners, true);
    BeautyTipsManager.showIfNone(this, winners.length, TEXT_NONE, HINT.x, HINT.y);
  }
}
