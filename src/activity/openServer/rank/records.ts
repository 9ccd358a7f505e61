/*
 * Converts ranking messages into plain read-only records. The wrapped numbers are unwrapped once
 * here, so managers, rows and popups work with ordinary values.
 */
import type { AwardMsgVo, LevelAwardMsgVo } from '../target/messages';
import type { HallRankMsgVo, PlaceAwardMsgVo, PlaceRangeMsgVo } from './messages';

export class CampaignHallRankVo {
  readonly playerId: string;
  readonly playerRank: number;
  readonly playerName: string;
  readonly playerValue: number;

  constructor({ playerId, playerRank, playerName, playerValue }: HallRankMsgVo) {
    // Kept as a string because a 64-bit id can exceed what a JavaScript number holds exactly. The
    // page compares it with the player's own id by `===`.
    this.playerId = playerId.toString();
    this.playerRank = playerRank.value;
    this.playerName = playerName;
    this.playerValue = playerValue;
  }
}

/** The prize of one row of the power ranking. */
export class CampaignHallRankAwardVo {
  readonly award: readonly AwardMsgVo[];

  constructor({ award }: PlaceAwardMsgVo) {
    this.award = award;
  }
}

/** The prize of the places from `lv_1` to `lv_2`. */
export class HeroNumRankCfgVo {
  readonly lv_1: number;
  readonly lv_2: number;
  readonly opActLevelAward: readonly LevelAwardMsgVo[];

  constructor({ lv_1, lv_2, opActLevelAward }: PlaceRangeMsgVo) {
    this.lv_1 = lv_1.value;
    // Included in the range, as the loop in `setPrizes` runs up to this place.
    this.lv_2 = lv_2.value;
    this.opActLevelAward = opActLevelAward;
  }
}
