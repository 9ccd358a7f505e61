import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import type { RankEntry } from './RankEntry';

/** A player in a ranking; each ranking adds what it ranks by. */
export abstract class RankedPlayerMsgVo extends BaseMsg {
  /** 0: not ranked. */
  rank = new Int16();
  playerId = new Int64();
  playerName = '';
  vip = new Int16();
  level = new Int16();
  camp = new Int16();
  avatar = 0;
  headFrame = new Int16();
}

/** What the rows of all rankings take. */
export const entryOf = (row: RankedPlayerMsgVo, value: string): RankEntry => ({
  place: row.rank.value,
  playerId: row.playerId.toString(),
  name: row.playerName,
  value,
  headId: row.avatar,
  headFrameId: row.headFrame.value,
  vipLevel: row.vip.value,
  level: row.level.value,
  camp: row.camp.value,
});
