/*
 * Lists the rank awards and shows the player's own rank with them, reading both afresh from the
 * manager each time the window becomes active.
 */
import { rankCaption } from '#social/chart/PrivateRankAwardTab';
import { type RankAwardList, RankAwardRow } from '#social/chart/RankAwardList';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { hegemony } from './HegemonyManager';

const TITLE = 275;

class HegemonyRankRewardItem extends RankAwardRow {}

export class HegemonyRankRewardPanel extends PopPanel {
  gAwards: RankAwardList;

  constructor() {
    super('skins.hegemonyRankRewardPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  override active(): void {
    super.active();
    const { awardConfigList: rows, hegemonyVo } = hegemony();
    // Until the state has arrived the rank counts as 0, the value for a player without one.
    const rank = hegemonyVo?.myRank ?? 0;
    this.gAwards.showRows(rows, HegemonyRankRewardItem);
    this.gAwards.showOwn(rankCaption(rank), rank, rows);
  }
}
