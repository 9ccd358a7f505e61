/*
 * Supplies the ranking window and the stage award window of the tower. The shared base windows do
 * the work; each class here hands over its title, update event and row class, and turns the
 * manager's state into the form its base expects. Nothing is stored: ranking() and claims() read
 * the manager anew at each call. Claiming goes out through the controller.
 */
import type { Claim } from '#activity/shared/ClaimRow';
import { claimStateOf } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_RANKING } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { amountsOf } from '#items/prop/amounts';
import type { Ranking } from '#social/chart/RankBoard';
import { RankRow } from '#social/chart/RankRow';
import { RankWindow } from '#social/chart/RankWindow';
import { STAGE_AWARD_CODES } from '../stage/awardRows';
import { StageAwardItem, StageAwardWindow } from '../stage/StageAwardWindow';
import { ThousandFloorsTowerController } from './ThousandFloorsTowerController';
import { ThousandFloorsTowerManager } from './ThousandFloorsTowerManager';
import { TEXT_FLOOR } from './texts';

const TEXT_GOAL = 14108;
const TEXT_FLOORS = 14110;

class ThousandFloorsTowerRankItem extends RankRow {}

export class ThousandFloorsTowerRankPanel extends RankWindow {
  constructor() {
    super(267, EventName.THOUSAND_FLOORS_TOWER_RANK_UPDATE, ThousandFloorsTowerRankItem);
  }

  /**
   * Returns the rows and the player's own line as a pair. The 64-bit id becomes a string and the
   * wire numbers are unwrapped here, so the base window needs no knowledge of the message.
   */
  protected ranking(): Ranking {
    const { rankList, myRank, myRankPassFloor } = ThousandFloorsTowerManager.getInstance();
    // Stays undefined while the server has sent no list, which is kept apart from an empty list.
    // Only with a list, even an empty one, is the hint below a text, so that "no ranking" is not
    // claimed while the answer is awaited.
    const entries = rankList?.map((row) => ({
      place: row.rank.value,
      name: row.playerName,
      value: LanguageUtil.getLanguage(TEXT_FLOOR, row.floor.value),
      playerId: row.playerId.toString(),
      headId: row.headId,
      headFrameId: row.headFrameId.value,
      vipLevel: row.vipLv.value,
      level: row.playerLv.value,
      camp: row.camp.value,
    }));
    return [
      entries ?? null,
      {
        heading: LanguageUtil.getLanguage(TEXT_FLOORS),
        ownPlace: myRank,
        ownValue: LanguageUtil.getLanguage(TEXT_FLOOR, myRankPassFloor),
        hint: entries && LanguageUtil.getLanguage(TEXT_NO_RANKING),
      },
    ];
  }
}

class ThousandFloorsTowerAwardItem extends StageAwardItem {}

export class ThousandFloorsTowerAwardPanel extends StageAwardWindow {
  constructor() {
    super(
      264,
      UrlManager.getThousandFloorsTowerBanner(),
      EventName.THOUSAND_FLOORS_TOWER_AWARD_UPDATE,
      ThousandFloorsTowerAwardItem,
    );
  }

  protected claims(): Claim[] {
    const { stageAwards, passFloor } = ThousandFloorsTowerManager.getInstance();
    // Taking `state` out of the row runs its getter, so each claim reflects passFloor and the
    // server's states at this moment. For pass_num 10 with 4 floors passed, the title receives 10,
    // 4 and 10.
    return stageAwards.all().map(({ stage, pass_num, award, state }) => ({
      title: LanguageUtil.getLanguage(TEXT_GOAL, pass_num, passFloor, pass_num),
      awards: amountsOf(award),
      state: claimStateOf(state, STAGE_AWARD_CODES),
      // Sends the key of the stage, not its place in the list.
      claim: () => ThousandFloorsTowerController.getInstance().sendGetStageAward(stage),
      // The player is sent on to the tower simply by closing this window.
      go: () => this.appDispatcher(EventName.CLOSE_THOUSAND_FLOORS_TOWER_AWARD_PANEL),
    }));
  }
}
