import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_RANKING } from '#core/text/words';
import { RankBoard } from '#social/chart/RankBoard';
import type { RankEntry } from '#social/chart/RankEntry';
import { RankRow } from '#social/chart/RankRow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { CampaignHallVo } from '../hall/CampaignHallVo';
import { CampaignTimeRankController } from './CampaignTimeRankController';
import { CampaignTimeRankManager } from './CampaignTimeRankManager';
import { valueHeading, valueText } from './contest';
import type { TimeRankListItemVo } from './records';

const TITLE = 112;
const SIZE = { width: 588, height: 849 };
const BOARD = { x: 16, y: 68, bottom: 30 };

class CampaignTimeRankListItemView extends RankRow {}

/** The window with a contest's ranking. */
export class CampaignTimeRankListView extends PopPanel {
  readonly gBoard: RankBoard;
  private gContest: CampaignHallVo;

  constructor() {
    super(undefined, Frame.DIALOG);
    this.setSize(SIZE.width, SIZE.height);
    this.setSubImgTitle(TITLE);
    this.gBoard = this.addChild(new RankBoard());
    this.gBoard.Row = CampaignTimeRankListItemView;
    this.gBoard.position.set(BOARD.x, BOARD.y);
    this.gBoard.width = SIZE.width - 2 * BOARD.x;
    this.gBoard.height = SIZE.height - BOARD.y - BOARD.bottom;
  }

  override open(contest: CampaignHallVo = this.gContest): void {
    this.gContest = contest;
    super.open();
    CampaignTimeRankController.getInstance().sendTimeRankListCMD(contest.id);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_CAMPAIGN_TIME_RANk_LIST, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const ranking = CampaignTimeRankManager.getInstance().getTimeRankListById(this.gContest.id);
    this.gBoard.show(ranking?.list.map((row) => this.entryOf(row)) ?? null, {
      heading: valueHeading(this.gContest),
      ownPlace: ranking?.selfRanking,
      ownValue: ranking && valueText(this.gContest, ranking.selfValue),
      hint: ranking && LanguageUtil.getLanguage(TEXT_NO_RANKING),
    });
  }

  private entryOf(row: TimeRankListItemVo): RankEntry {
    return {
      place: row.playerRank,
      playerId: row.playerId,
      name: row.playerName,
      value: valueText(this.gContest, row.playerValue),
      headId: row.playerHeard,
      headFrameId: row.headFrame,
      vipLevel: row.vipLvl,
      camp: row.camp,
    };
  }
}
