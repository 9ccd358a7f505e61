/*
 * Supplies the ranking and the stage awards of the camp battles to two shared kinds of window.
 * Each panel names the event that tells it of new data and turns the manager's state into the form
 * its base class takes. Claims go out through the controller; the way to the battles goes through
 * events.
 */
import type { Claim } from '#activity/shared/ClaimRow';
import { claimStateOf } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { amountsOf } from '#items/prop/amounts';
import type { Ranking } from '#social/chart/RankBoard';
import { entryOf } from '#social/chart/RankedPlayerMsgVo';
import { RankRow } from '#social/chart/RankRow';
import { RankWindow } from '#social/chart/RankWindow';
import { STAGE_AWARD_CODES } from '../stage/awardRows';
import { StageAwardItem, StageAwardWindow } from '../stage/StageAwardWindow';
import { CampBattleController } from './CampBattleController';
import { CampBattleManager } from './CampBattleManager';

const TEXT_EMPTY = 33355;
const TEXT_PASSES = 33422;
const TEXT_GOAL = 33423;

class CampBattleRankItem extends RankRow {}

export class CampBattleRankPanel extends RankWindow {
  constructor() {
    super(316, EventName.CAMP_BATTLE_RANK_UPDATE, CampBattleRankItem);
  }

  protected ranking(): Ranking {
    const { rankList, myRank, totalPassCount } = CampBattleManager.getInstance();
    // Before the server has answered, `entries` is undefined, so the board gets null and no hint.
    // An empty ranking is still a list and does get the hint.
    const entries = rankList?.map((row) => entryOf(row, `${row.floor.value}`));
    return [
      entries ?? null,
      {
        heading: LanguageUtil.getLanguage(TEXT_PASSES),
        ownPlace: myRank,
        ownValue: `${totalPassCount}`,
        hint: entries && LanguageUtil.getLanguage(TEXT_EMPTY),
      },
    ];
  }
}

class CampBattleStageAwardItem extends StageAwardItem {}

export class CampBattleStageAwardPanel extends StageAwardWindow {
  constructor() {
    super(
      264,
      UrlManager.getCampBattleAwardBannerUrl(),
      EventName.CAMP_BATTLE_STAGE_AWARD_UPDATE,
      CampBattleStageAwardItem,
    );
  }

  /**
   * Builds the claims from the manager's present state. The progress compares the passed dungeons
   * of all camps together with the award's goal, so 3 in one camp and 2 in another count as 5.
   */
  protected claims(): Claim[] {
    const manager = CampBattleManager.getInstance();
    return manager.getStageAwardList().map(({ id, pass_num, award, receiveState }) => ({
      title: LanguageUtil.getLanguage(TEXT_GOAL, pass_num),
      progress: [manager.totalPassCount, pass_num],
      awards: amountsOf(award),
      state: claimStateOf(receiveState, STAGE_AWARD_CODES),
      claim: () => CampBattleController.getInstance().sendStageAwardGetCmd(id),
      // Closes this window before the choice of camps opens.
      go: () => {
        this.appDispatcher(EventName.CLOSE_CAMP_BATTLE_STAGE_AWARD_PANEL);
        this.appDispatcher(EventName.OPEN_CAMP_BATTLE_PANEL);
      },
    }));
  }
}
