/*
 * Shows the growth packs that are on offer, each with its remaining time. The panel takes the
 * visible packs from the manager, turns them into the common `Pack` shape and gives them to the
 * list, whose rows draw them. The original `vo` travels along, because the common shape has no end
 * time. The list is rebuilt when the packs or the recharge goods change.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_EVENT_OVER } from '#core/text/words';
import type { LumScroller } from '#ui/list/LumScroller';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { PackRow } from '../pack/PackRow';
import { limitOf, type Pack } from '../pack/packs';
import { rechargeType } from '../recharge/rechargeType';
import { GrowSelectManager, hasExpired } from './GrowSelectManager';
import type { GrowSelectVo } from './GrowSelectVo';

const TEXT_TIME = 1000432;

const packs = () => GrowSelectManager.getInstance();

interface GrowPack extends Pack {
  readonly vo: GrowSelectVo;
}

/**
 * `maxCount` goes through `limitOf` to become the limit that pack rows understand.
 */
const asPack = (vo: GrowSelectVo): GrowPack => ({
  vo,
  index: vo.index,
  itemId: vo.itemId,
  buyLimit: limitOf(vo.maxCount),
  buyTimes: vo.count,
  rewardList: vo.awardList,
});

export class GrowSeletViewItem extends PackRow<GrowPack> {
  gTxtTime: Label;

  constructor() {
    super(rechargeType.GROW_SELECT, 'skins.growSelectItem');
  }

  protected override drawRow(pack: GrowPack): void {
    super.drawRow(pack);
    const { effecttiveTime } = pack.vo;
    // A row may be drawn again with another pack, so the old countdown has to stop before it can
    // write over the new text.
    stopCountDown(this.gTxtTime);
    this.gTxtTime.text = '';
    // A pack without an end keeps the empty text. For the others the label changes to the closing
    // text when no seconds are left.
    if (effecttiveTime > 0)
      countDown(this.gTxtTime, effecttiveTime, (left) =>
        left > 0
          ? LanguageUtil.getLanguage(TEXT_TIME, TimeUtil.getTimeStrBySeconds4(left))
          : LanguageUtil.getLanguage(TEXT_EVENT_OVER),
      );
  }

  /**
   * Checked against the server's time on each read, so it can turn false while the row is on
   * screen.
   */
  protected get isRunning(): boolean {
    return !hasExpired(this.data.vo);
  }
}

/** The page with packs that follow one another. */
export class GrowSelectPanel extends BaseHallTabView {
  private readonly gList: LumScroller;

  constructor() {
    super('', true);
    this.gList = this.addList(GrowSeletViewItem);
  }

  override active(): void {
    super.active();
    for (const event of [EventName.GROWUP_SELECT_UPDATE, EventName.UPDATE_RECHARGE_VIEW])
      this.listen(event, this.updateView);
    // Draws once at the start, since the packs may have arrived before the page was opened.
    this.updateView();
  }

  private updateView(): void {
    this.gList.updateData(packs().getAllShowList().map(asPack), true);
  }
}
