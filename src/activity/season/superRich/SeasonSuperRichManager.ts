/*
 * Keeps the state of the season's payment race, filled by the four message handlers and read by
 * the page and the windows. Boxes, score and ranking go into the shared race manager's members,
 * and only the end time is held here. After a change the handlers send bus events, so that the
 * views read the state again.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { CampaignHallManager } from '../../hall/CampaignHallManager';
import { RaceManager, type Racer } from '../../shared/race/RaceManager';
import type {
  M_SEASON_SUPER_RICH_CFG,
  M_SEASON_SUPER_RICH_INFO,
  M_SEASON_SUPER_RICH_MY_INFO,
  M_SEASON_SUPER_RICH_RANK_LIST,
  SeasonSuperRichRankInfoMsgVo,
} from '../messages';

type SeasonSuperRichRankInfoVo = Racer;

const SHOWS_NAME = 1;

const racerOf = ({
  rangking,
  playId,
  playerName,
  score,
  isShowName,
}: SeasonSuperRichRankInfoMsgVo): SeasonSuperRichRankInfoVo => ({
  place: rangking.value,
  playerId: playId.toString(),
  name: playerName,
  score: score.value,
  isNameHidden: isShowName.value !== SHOWS_NAME,
});

/** A race for the highest payments during the season. */
export class SeasonSuperRichManager extends RaceManager {
  /**
   * Stays 0 until the server's info message has come.
   */
  private endTime = 0;

  onTreasureRankInfoHandler({ endTime }: M_SEASON_SUPER_RICH_INFO): void {
    this.endTime = endTime;
  }

  onTreasureRankConfigHandler({ stageList, rankList }: M_SEASON_SUPER_RICH_CFG): void {
    // The server's `index` becomes the box's `id`, and its `score` the amount that the box needs.
    this.boxes = stageList.map(({ index, score, awardList }) => ({ id: index, need: score, awards: awardList }));
    this.setPlaceAwards(rankList);
    this.changed();
  }

  onTreasureRankMyInfoHandler({ isShowName, score, drawList }: M_SEASON_SUPER_RICH_MY_INFO): void {
    this.isNameHidden = isShowName.value !== SHOWS_NAME;
    this.score = score;
    this.opened = drawList;
    this.changed();
  }

  onTreasureRankListHandler({ rankList }: M_SEASON_SUPER_RICH_RANK_LIST): void {
    // The list has an event of its own. The page asks for the list on each event sent by
    // `changed`, so calling that here would make every answer cause a new request.
    this.setRanking(rankList.map(racerOf));
    GameDispatcher.send(EventName.GET_SEASON_SUPER_RICH_RANK_ITEM);
  }

  getEndTime(): number {
    return this.endTime;
  }

  /**
   * Call this after the fields are set, since the red dot's count is read at once.
   */
  private changed(): void {
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.SEASON_SUPER_RICH, this.readyCount);
    GameDispatcher.send(EventName.UPDATE_SEASON_SUPER_RICH_RANK_AWARD_PANEL);
  }
}
