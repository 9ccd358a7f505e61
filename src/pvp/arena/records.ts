/*
 * Turns the arena's wire messages into plain records that the windows can read. Wrapped integers
 * are opened with `value`, and the 64-bit player id becomes a string. `arenaOf` converts its two
 * player lists through `playerOf`, which converts each team through `heroOf`. The exported types
 * are taken from what these functions return, so a field added to a converter is in its type at
 * once.
 */
import { FightArenaPlayerInfoVo } from '../shared/Combatant';
import { duelsOf } from '../shared/duels';
import type { ArenaPlayerInfoMsgVo } from '../shared/messages';
import type * as wire from './messages';

export const AreaPanelTabType = { ARENA: 0, REACH_REWARD: 1, RANK_REWARD: 2, FIGHT_LOG: 3 } as const;

/** Why a player's record is asked for. */
export const InfoPurpose = { LOOK: 0, CHALLENGE: 1 } as const;

/**
 * Both converters are built around the same function for a combatant, so the log and the result of
 * a fight describe players alike.
 */
export const { logOf, resultOf } = duelsOf((player: ArenaPlayerInfoMsgVo) =>
  new FightArenaPlayerInfoVo().parseData(player),
);

const heroOf = ({ id, level, fight, pos, star, quality }: wire.ArenaPlayerHeroListMsgVo) => ({
  id,
  level: level.value,
  fight,
  pos: pos.value,
  star: star.value,
  quality: quality.value,
});

/**
 * `petUnlockNum` and `petPosList` aren't carried over; a window that needs them has to have them
 * added here. The id is a string, so two ids can be compared with `===`, which would fail for two
 * `Int64` objects.
 */
export const playerOf = (record: wire.ArenaPlayerMsgVo) => ({
  playerId: record.playerId.toString(),
  rank: record.rank.value,
  fight: record.fight,
  playerName: record.playerName,
  headPic: record.headPic,
  score: record.score,
  vipLv: record.vipLv.value,
  lv: record.lv.value,
  camp: record.camp.value,
  godWeaponId: record.godWeaponId.value,
  heroList: record.heroList.map(heroOf),
  headFrame: record.headFrame.value,
});

/**
 * `higherRank` stays behind in the message.
 */
export const arenaOf = (message: wire.M_ARENA_DATA) => ({
  /** The player's rank; 0 if he has none. */
  myRank: message.rank.value,
  fight: message.fight,
  leftCount: message.leftCount.value,
  seasonEndTime: message.seasonEndTime,
  myScore: message.myScore,
  attackCount: message.attackCount,
  playerList: message.playerList.map(playerOf),
  topPlayerList: message.topPlayerList.map(playerOf),
});

export const rankOf = ({ rank, fight, headPic, level, name, vipLvl }: wire.ArenaRankMsgVo) => ({
  rank: rank.value,
  fight,
  headPic,
  level: level.value,
  name,
  vipLvl: vipLvl.value,
});

export type ArenaPlayerHeroListVo = ReturnType<typeof heroOf>;
export type ArenaPlayerVo = ReturnType<typeof playerOf>;
export type ArenaVo = ReturnType<typeof arenaOf>;
export type ArenaBattleLogVo = ReturnType<typeof logOf>;
export type ArenaRankVo = ReturnType<typeof rankOf>;
export type FightArenaResultVo = ReturnType<typeof resultOf>;

/** A player whose details are shown. If `battle` is set, he is about to be challenged. */
export interface Opponent {
  readonly playerInfo: ArenaPlayerVo;
  readonly battle?: boolean;
  /** For a revenge, the id of the opponent's attack. */
  readonly logId?: number;
}
