import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import type { RankEntry } from './RankEntry';

/** The base for players in a ranking. Each ranking adds the value by which it sorts. */
export abstract class RankedPlayerMsgVo extends BaseMsg {
  /** 0 if the player isn't ranked. */
  rank = new Int16();
  playerId = new Int64();
  playerName = '';
  vip = new Int16();
  level = new Int16();
  /** The nation. 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int16();
  avatar = 0;
  headFrame = new Int16();
}

/** Converts the record into the form that ranking rows show. */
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
