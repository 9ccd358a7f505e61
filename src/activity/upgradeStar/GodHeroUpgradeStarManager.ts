/*
 * Keeps the state of the star race by turning server messages into the form that RaceManager works
 * with. The config brings the hero, the boxes and the place awards, the info message brings the
 * score and the opened boxes, and a third message brings the ranking. Each of the three handlers
 * reports its change through the same event.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityManager } from '../operate/OperateActivityManager';
import { RaceManager } from '../shared/race/RaceManager';
import type { M_AA_GODHERO_STAR_CFG, M_AA_GODHERO_STAR_INFO, M_AA_GODHERO_STAR_RANK_LIST } from './messages';

/** A race for the most stars on one god hero. */
export class GodHeroUpgradeStarManager extends RaceManager {
  heroId = 0;

  isCanGet(): boolean {
    return this.readyCount > 0;
  }

  onGodHeroStarCfgHandler({ heroId, stageList, rankList }: M_AA_GODHERO_STAR_CFG): void {
    this.heroId = heroId;
    this.boxes = stageList.map(({ id, needNum, awardList }) => ({ id, need: needNum, awards: awardList }));
    this.setPlaceAwards(rankList);
    this.changed();
  }

  onGodHeroStarInfoHandler({ maxStars, idList }: M_AA_GODHERO_STAR_INFO): void {
    this.score = maxStars;
    this.opened = idList;
    this.changed();
    // The ranking isn't part of this message, so it is requested anew, though only while the
    // activity can be shown.
    if (OperateActivityManager.getInstance().isCanShowActivityByType(OPERATE_ACTIVITY_TYPE.GOD_HER0_UPGRADE_STAR))
      GameDispatcher.send(EventName.REQUEST_GOD_HERO_STAR_UPGRADE_RANK_LIST);
  }

  /**
   * The wire wrappers are unpacked here: the 64-bit player id becomes a string, and the place a
   * plain number.
   */
  onGodHeroStarRankHandler({ list }: M_AA_GODHERO_STAR_RANK_LIST): void {
    this.setRanking(
      list.map(({ playerId, name, maxStars, rank }) => ({
        playerId: playerId.toString(),
        name,
        isNameHidden: false,
        score: maxStars,
        place: rank.value,
      })),
    );
    this.changed();
  }

  private changed(): void {
    GameDispatcher.send(EventName.UPDATE_GOD_HERO_STAR_UPGRADE_BUBBLE);
  }
}
