/*
 * Shows the ranking of one contest, which it requests from the server every time it is opened. The
 * answer is stored in CampaignTimeRankManager, and the update event named in the constructor tells
 * the window about it. From the stored ranking it builds the rows and the player's own line.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_RANKING } from '#core/text/words';
import type { Ranking } from '#social/chart/RankBoard';
import type { RankEntry } from '#social/chart/RankEntry';
import { RankRow } from '#social/chart/RankRow';
import { RankWindow } from '#social/chart/RankWindow';
import type { CampaignHallVo } from '../hall/CampaignHallVo';
import { CampaignTimeRankController } from './CampaignTimeRankController';
import { CampaignTimeRankManager } from './CampaignTimeRankManager';
import { valueHeading, valueText } from './contest';
import type { TimeRankListItemVo } from './records';

const TITLE = 112;

class CampaignTimeRankListItemView extends RankRow {}

/** The window with a contest's ranking. */
export class CampaignTimeRankListView extends RankWindow {
  private gContest: CampaignHallVo;

  constructor() {
    super(
      TITLE,
      EventName.UPDATE_CAMPAIGN_TIME_RANk_LIST,
      CampaignTimeRankListItemView,
      'skins.CampaignTimeRankListView',
    );
  }

  /**
   * Without an argument the window opens on the contest it showed last, so the first call has to
   * pass one.
   */
  override open(contest: CampaignHallVo = this.gContest): void {
    // The contest is stored before the window opens, because ranking() depends on it.
    this.gContest = contest;
    super.open();
    CampaignTimeRankController.getInstance().sendTimeRankListCMD(contest.id);
  }

  protected ranking(): Ranking {
    // Until the first answer there is no ranking, and the rows are null rather than an empty list,
    // which keeps "not loaded" apart from "nobody ranked". A ranking from an earlier visit is
    // shown until the new one arrives.
    const ranking = CampaignTimeRankManager.getInstance().getTimeRankListById(this.gContest.id);
    return [
      ranking?.list.map((row) => this.entryOf(row)) ?? null,
      {
        heading: valueHeading(this.gContest),
        ownPlace: ranking?.selfRanking,
        ownValue: ranking && valueText(this.gContest, ranking.selfValue),
        hint: ranking && LanguageUtil.getLanguage(TEXT_NO_RANKING),
      },
    ];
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
