/*
 * Shows one award and tells a tap from a hold. A tap passes the award to the callback given by the
 * owner, which decides what it means; a touch that lasts HOLD_TIME asks for the award's tips
 * instead. The pending timer is dropped when the finger lifts, the list moves or the cell becomes
 * inactive.
 */
import { EventName } from '#core/bus/EventName';
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SIZE } from '#ui/item/cellSizes';
import { PropGrid } from '#ui/item/PropGrid';
import type { DiyGridVo } from './DiyWeekCardVo';

const HOLD_TIME = 500;

/** An award that can be chosen by a tap. Its tips appear when the finger holds it. */
export class PickCell extends BaseContainer {
  readonly grid = this.addChild(new PropGrid());
  pick: DiyGridVo | null = null;
  private hold = 0;

  constructor(onPick: (pick: DiyGridVo) => void) {
    super();
    this.width = this.height = SIZE;
    // Touches land on the cell itself, not on the grid inside it.
    this.touchChildren = false;
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.beginHold, this);
    this.addEventListener(EngineTouchEvent.TOUCH_END, this.endHold, this);
    this.addEventListener(EngineTouchEvent.TOUCH_RELEASE_OUTSIDE, this.endHold, this);
    // An empty cell has no pick and ignores the tap.
    this.onTap(this, () => this.pick && onPick(this.pick));
  }

  show(pick: DiyGridVo | null): void {
    this.pick = pick;
    this.visible = !!pick;
    // The reset comes before the new data, so an owner must add its lock or choice marks after
    // show, as drawRow does.
    this.grid.reset();
    if (pick) this.grid.setData(pick.award.tid, pick.award.count);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_DIY_WEEK_SELECT_AWARD, this.endHold);
  }

  override deActive(): void {
    super.deActive();
    // Otherwise the tips could open for a cell that has already left the page.
    this.endHold();
  }

  private beginHold(): void {
    // The cell remembers one timer. If a second touch overwrote its handle, the first timer could
    // no longer be cancelled.
    this.endHold();
    this.hold = Clock.getInstance().setTimeout(this.showTips, this, HOLD_TIME);
  }

  private endHold(): void {
    Clock.getInstance().clearTimeout(this.hold);
  }

  private showTips(): void {
    const vo = this.grid.propVo;
    if (vo)
      this.appDispatcher(EventName.TIPS_SHOW_PROP_TIPS_BY_VO, {
        vo,
        showCost: false,
        showEquipBtn: false,
        isHeroCardTips: false,
        isShowGodEquipBtn: true,
      });
  }
}
