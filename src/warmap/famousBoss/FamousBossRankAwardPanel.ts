/*
 * Lists the hunt's awards by rank, with the one for the last hit on top. The panel asks for
 * nothing itself: it draws what the manager holds when it becomes active, and again after each
 * award message.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RankAwardRow } from '#social/chart/RankAwardList';
import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { FamousBossManager } from './FamousBossManager';

const TITLE = 7622102;
const TEXT_LAST_HIT = 7622108;

class FamousBossRankItem extends RankAwardRow {}

export class FamousBossRankAwardPanel extends PopPanel {
  private readonly gList = this.addChild(new LumScroller(FamousBossRankItem, 552, 766, 0, 4));

  constructor() {
    super('', Frame.DIALOG);
    this.setSize(588, 846);
    this.setSubImgTitle(TITLE);
    this.gList.position.set(18, 64);
  }

  override active(): void {
    super.active();
    this.listen(EventName.FAMOUS_BOSS_RANK_AWARD_UPDATE, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { lastHurtRankAwardVo, bossRankAwardVoArray } = FamousBossManager.getInstance();
    // The last hit's record also tells that an answer has come; without it the list stays empty.
    // Its rank of 0 is falsy and so becomes a text.
    const rows = (lastHurtRankAwardVo ? [lastHurtRankAwardVo, ...bossRankAwardVoArray] : []).map((row) => ({
      rank: row.rank ? `${row.rank}` : LanguageUtil.getLanguage(TEXT_LAST_HIT),
      props: row.propVoArray,
    }));
    this.gList.updateData(rows, true);
  }
}
