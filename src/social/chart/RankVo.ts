/*
 * Keeps a player's record from the server as plain values and turns it into the entry that a
 * `RankRow` draws.
 */
import { fillFrom } from '#core/wire/values';
import type { ChartMsgVo } from './messages';
import type { RankEntry } from './RankEntry';

export class RankVo {
  userid = '';
  name = '';
  touxiang = 0;
  headFrameId = 1;
  vipLvl = 0;
  playerLvl = 0;
  campId = 0;
  value_1 = 0;
  value_2 = 0;
  /** The place, from 1, which the page sets; 0 if the player isn't ranked. */
  rankIndex = 0;
  tabIndex = 0;

  setData(row: ChartMsgVo): this {
    // The record calls this field `id`, so it is set separately.
    this.userid = row.id.toString();
    fillFrom(this, row);
    return this;
  }

  /**
   * The caller supplies the place; `rankIndex` isn't read here.
   */
  toEntry(place: number, value: string, note?: string): RankEntry {
    const {
      userid: playerId,
      name,
      touxiang: headId,
      headFrameId,
      vipLvl: vipLevel,
      playerLvl: level,
      campId: camp,
    } = this;
    return { place, value, note, playerId, name, headId, headFrameId, vipLevel, level, camp };
  }
}
