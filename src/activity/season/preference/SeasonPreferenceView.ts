/*
 * Shows the season's packs in the order that the manager gives them, with a row for each. The list
 * is filled when the page opens, and again when the shop's or the recharge data change.
 */
import { EventName } from '#core/bus/EventName';
import { GameManager } from '#core/state/GameManager';
import { PackRow } from '#pay/pack/PackRow';
import type { Pack } from '#pay/pack/packs';
import { rechargeType } from '#pay/recharge/rechargeType';
import type { LumScroller } from '#ui/list/LumScroller';
import { SeasonPage } from '../SeasonPage';
import { SeasonPreferenceManager } from './SeasonPreferenceManager';

const TEXT_LEFT = 66212;
const NONE = '#959fbb';

const shop = () => SeasonPreferenceManager.getInstance();

class SeasonPreferenceItemView extends PackRow {
  constructor() {
    super(rechargeType.SEASON_SHOP, undefined, { textId: TEXT_LEFT, none: NONE });
  }

  /**
   * An end time of 0, from before the info has arrived, counts as not running.
   */
  protected get isRunning(): boolean {
    return shop().getEndTime() > GameManager.getInstance().serverSec;
  }
}

export class SeasonPreferenceView extends SeasonPage {
  readonly gList: LumScroller;

  constructor() {
    super();
    this.gList = this.addList(SeasonPreferenceItemView);
    // The index is the pack's position in the manager's stored list, which stays the same when the
    // pack sells out and moves to the end.
    this.gList.keepOrder(({ index }: Pack) => index);
  }

  protected get endTime(): number {
    return shop().getEndTime();
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_SEASON_PREFERENCE_VIEW, this.updateView);
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.updateView);
    this.updateView();
    this.gList.slideIn();
  }

  private updateView(): void {
    this.gList.updateData(shop().getConfigList());
  }
}
