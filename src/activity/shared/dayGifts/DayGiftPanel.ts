/*
 * Lists the gifts of an event by day, in the order that the manager keeps. DayGiftItem translates
 * a gift into the Claim that its base class draws, and subclasses supply the command that claims
 * it.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { LumScroller } from '#ui/list/LumScroller';
import { OperateActivityBaseView } from '../../operate/OperateActivityBaseView';
import { OperateActivityManager } from '../../operate/OperateActivityManager';
import { type Claim, ClaimRow } from '../ClaimRow';
import type { DayGiftManager } from './DayGiftManager';
import type { DayGiftVo } from './DayGiftVo';

const TEXT_GOAL = 1000468;
const TEXT_TOO_EARLY = 1000469;

export abstract class DayGiftItem extends ClaimRow<DayGiftVo> {
  constructor(private readonly activityType: number) {
    super();
  }

  protected abstract claim(day: number): void;

  protected describe({ day, state, awardList }: DayGiftVo): Claim {
    // One more than the manager reports: a reported 2 is shown as day 3, so the gift of day 5
    // reads 3/5. ClaimRow caps the first number at the second.
    const today = OperateActivityManager.getInstance().getActivityCurDayByType(this.activityType) + 1;
    return {
      title: LanguageUtil.getLanguage(TEXT_GOAL, day),
      awards: awardList,
      state,
      progress: [today, day],
      lockedHint: LanguageUtil.getLanguage(TEXT_TOO_EARLY, day),
      claim: () => this.claim(day),
    };
  }
}

export abstract class DayGiftPanel extends OperateActivityBaseView {
  gList: LumScroller;

  constructor(
    private readonly manager: DayGiftManager,
    Item: new () => DayGiftItem,
  ) {
    super('operateActivityBaseView2');
    this.gList = this.addList(Item);
  }

  override active(): void {
    super.active();
    this.listen(this.manager, this.manager.viewUpdate, this.updateView);
    // The progress depends on the current day, so the rows must be redrawn at its change even if
    // no gift has changed.
    this.listen(EventName.NEW_DAY, this.updateView);
  }

  protected override updateView(): void {
    this.gList.updateData(this.manager.dataList);
  }
}
