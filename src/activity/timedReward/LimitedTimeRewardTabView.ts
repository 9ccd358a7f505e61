import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { stopTweens } from '#engine/time/tween';
import { PopTabView } from '#ui/base/PopTabView';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { ClaimState } from '../shared/ClaimState';
import { LimitedTimeRewardItem } from './LimitedTimeRewardItem';
import { LimitedTimeRewardManager } from './LimitedTimeRewardManager';
import type { LimitedTimeRewardEntryMsgVo } from './messages';

const TEXT_TIME_LEFT = 1000450;
const PITCH = 152;

const manager = () => LimitedTimeRewardManager.getInstance();

/** The page with the goals of one type. */
export class LimitedTimeRewardTabView extends PopTabView {
  gImgBanner: Image;
  gTxtTime: Label;
  gGroupItemList: Group;
  private gType: number;
  private gRows: LimitedTimeRewardItem[];

  constructor() {
    super('skins.limitedTimeReward');
    this.gRows = [];
  }

  get rows(): readonly LimitedTimeRewardItem[] {
    return this.gRows;
  }

  /** `data` is a list whose first entry is the type. */
  override show(data: unknown): void {
    [this.gType] = data as [number];
  }

  override active(): void {
    super.active();
    this.listen(manager(), EventName.INIT_LIMITED_TIME_REWARD_DATA, this.refresh);
    this.listen(manager(), EventName.UPDATE_LIMITED_TIME_REWARD_DATA, this.onEntryChanged);
    this.refresh();
    this.gGroupItemList.scrollV = 0;
    for (const [at, row] of this.gRows.entries()) MoveMotionUtil.moveOutInItem(row, 0, at);
  }

  override deActive(): void {
    super.deActive();
    this.keepRows(0);
  }

  /** Also runs at midnight, so the list stays where the player has scrolled it. */
  private refresh(): void {
    const entries = manager().getRewardEntryArray(this.gType);
    const end = GameManager.getInstance().clientTime + manager().getActivityLeftTime();
    const write = (left: number) => LanguageUtil.getLanguage(TEXT_TIME_LEFT, TimeUtil.getTimeStrBySeconds10(left));
    this.gImgBanner.loadByURL(UrlManager.getLimitedTimeRewardBannerURL(entries[0]?.bannerId.value ?? 0));
    countDown(this.gTxtTime, end, write, () => this.appDispatcher(EventName.CLOSE_LIMITED_TIME_REWARD_PANEL));
    this.keepRows(entries.length);
    entries.forEach((entry, at) => {
      this.gRows[at] ??= this.gGroupItemList.addChild(new LimitedTimeRewardItem());
      const row = this.gRows[at];
      stopTweens(row);
      row.position.set(0, at * PITCH);
      row.alpha = 1;
      row.data = entry;
    });
  }

  private keepRows(count: number): void {
    for (const row of this.gRows.splice(count)) {
      stopTweens(row);
      row.removeFromParent();
    }
  }

  /**
   * A claimed row moves to the end. The others stay in place until the page is opened again, so that none moves under a
   * finger.
   */
  private onEntryChanged({ data: entry }: LumEvent<LimitedTimeRewardEntryMsgVo>): void {
    const at = this.gRows.findIndex(({ data }) => data.entryId === entry.entryId);
    const row = this.gRows[at];
    if (!row) return;
    const isNowClaimed = entry.claimState === ClaimState.TAKEN && !row.gImgTaken.visible;
    if (isNowClaimed) MoveMotionUtil.moveToBag(row.gAwards.cells);
    row.data = entry;
    if (!isNowClaimed) return;
    for (const other of this.gRows) {
      // `doUpDownMovie` stops the slide with which the rows appear. So each row is first put where that slide would
      // end.
      other.x = 0;
      other.alpha = 1;
    }
    MoveMotionUtil.doUpDownMovie(this.gRows, at, this.gRows.length - 1, PITCH);
  }
}
