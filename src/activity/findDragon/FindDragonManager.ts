/*
 * Turns the server's messages about the race into the state that TimedRaceManager keeps, and
 * announces each change on GameDispatcher. The configuration gives the boxes and the awards of the
 * places, the player's own info gives the score and the opened boxes, and both end in
 * `stagesChanged`. The ranking arrives separately, at the request of this class or of the panel.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { CampaignType } from '#core/const/CampaignType';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { TimedRaceManager } from '../shared/race/TimedRaceManager';
import type { M_ACT_TREASURE_RANK_CFG, M_ACT_TREASURE_RANK_LIST, M_ACT_TREASURE_RANK_MY_INFO } from './messages';

const PARAM_LEAST = 842;

/** A race for the most turns of the wheel of heaven. The hall of the kingdom's celebration is open while it runs. */
export class FindDragonManager extends TimedRaceManager {
  override get leastScore(): number {
    return param(PARAM_LEAST);
  }

  /**
   * The board knows the points of a box as `need`, so `gradeNum` is renamed here.
   */
  getTreasureRankConfig({ stageList, rankList }: M_ACT_TREASURE_RANK_CFG): void {
    this.boxes = stageList.map(({ id, gradeNum, awardList }) => ({ id, need: gradeNum, awards: awardList }));
    this.setPlaceAwards(rankList);
    this.stagesChanged();
  }

  getTreasureRankMyInfo({ accGrade, idList }: M_ACT_TREASURE_RANK_MY_INFO): void {
    this.score = accGrade;
    this.opened = idList;
    this.stagesChanged();
    // A new score can move the places, so the ranking is asked for again, but not after the race
    // has ended.
    if (!this.isOver) GameDispatcher.send(EventName.REQUEST_FIND_DRAGON_RANK_LIST, { rankId: this.getRankId() });
  }

  getTreasureRankList({ list }: M_ACT_TREASURE_RANK_LIST): void {
    this.setRanking(
      list.map(({ id, name, num, rank }) => ({
        playerId: id.toString(),
        name,
        isNameHidden: false,
        score: num,
        place: rank.value,
      })),
    );
    GameDispatcher.send(EventName.GET_FIND_DRAGON_RANK_ITEM);
  }

  private stagesChanged(): void {
    // This is the number of boxes ready to be claimed, not a flag.
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.FIND_DRAGON, this.readyCount);
    GameDispatcher.send(EventName.UPDATE_FIND_DRAGON_RANK_AWARD_PANEL);
  }
}
