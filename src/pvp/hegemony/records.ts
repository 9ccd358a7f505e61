/*
 * Turns the wire messages of the feature into plain records for the windows: wrapped integers
 * become numbers and player ids become strings. `stateOf` converts every listed player by
 * `hegemonyPlayerOf`, which converts his teams by `teamOf` and through it their heroes and pets.
 * The exported types are derived from these functions, so a field added to a converter appears in
 * its type as well.
 */
import { PLACES } from '#hero/own/HeroBattleInfoVo';
import { PetQueuePosVo } from '#hero/pet/PetQueuePosVo';
import { FightArenaPlayerInfoVo, nameWithServer } from '../shared/Combatant';
import { duelsOf } from '../shared/duels';
import type * as wire from './messages';

/** The style of flags for players of other servers, whose nations aren't those of the player's own server. */
export const MERGED_FLAGS = 2;

class FightHegemonyPlayerInfoVo extends FightArenaPlayerInfoVo {}

/**
 * A copy of the record for display: the name contains the player's server, and the flag has the style `MERGED_FLAGS`.
 */
export const shown = <Player extends { playerId: string; playerName: string }>(player: Player) => ({
  ...player,
  playerName: nameWithServer(player.playerId, player.playerName),
  campStyle: MERGED_FLAGS,
});

/**
 * `duelsOf` is given the way to read a fighter and returns the converters for log entries and
 * results that use it.
 */
export const { logOf: hegemonyLogOf, resultOf: hegemonyResultOf } = duelsOf((player: wire.HegemonyPlayerInfoMsgVo) =>
  new FightHegemonyPlayerInfoVo().parseData(player),
);

const heroOf = (record?: wire.HegemonyEmbattleHeroMsgVo) => ({
  /** The hero's id; 0 for an empty place. */
  id: record?.id ?? 0,
  level: record?.level.value ?? 0,
  quality: record?.quality.value ?? 0,
  star: record?.star.value ?? 0,
  pos: record?.pos.value ?? 0,
});

function petOf(record: wire.HegemonyEmbattleMsgVo['petPosList'][number]): PetQueuePosVo {
  const pet = new PetQueuePosVo();
  pet.parseByQueuePosMsgVo(record);
  return pet;
}

/**
 * `heroList` gets one entry for each of `PLACES`, in that order, however the message sorts its
 * heroes. If only place 3 is taken, its hero stands at the position of 3 and the other entries are
 * all zeros, including their `pos`.
 */
const teamOf = ({ embattleId, godWeaponId, heroList, petPosList }: wire.HegemonyEmbattleMsgVo) => ({
  embattleId,
  godWeaponId: godWeaponId.value,
  heroList: PLACES.map((place) => heroOf(heroList.find(({ pos }) => pos.value === place))),
  petPosList: petPosList.map(petOf),
});

/**
 * The teams are sorted by id, so that an index into `embattleList` names the same team for every
 * player. `HegemonyBattleListPanel` relies on this to find the team facing its own.
 */
export const hegemonyPlayerOf = (record: wire.HegemonyPlayerMsgVo) => ({
  playerId: record.playerId.toString(),
  rank: record.rank.value,
  fight: record.fight,
  playerName: record.playerName,
  headPic: record.headPic,
  score: record.score,
  vipLv: record.vipLv.value,
  lv: record.lv.value,
  camp: record.camp.value,
  embattleList: record.embattleList.map(teamOf).sort((a, b) => a.embattleId - b.embattleId),
  headFrame: record.headFrame.value,
  militaryLv: record.militaryLv.value,
  petUnlockNum: record.petUnlockNum.value,
});

export const stateOf = (message: wire.M_HEGEMONY_DATA) => ({
  /** The player's rank; 0 if he has none. */
  myRank: message.rank.value,
  fight: message.fight,
  leftCount: message.leftCount.value,
  myScore: message.myScore,
  startTime: message.startTime,
  playerList: message.playerList.map(hegemonyPlayerOf),
  topPlayerList: message.topPlayerList.map(hegemonyPlayerOf),
});

export type HegemonyEmbattleHeroVo = ReturnType<typeof heroOf>;
export type HegemonyEmbattleVo = ReturnType<typeof teamOf>;
export type HegemonyPlayerVo = ReturnType<typeof hegemonyPlayerOf>;
export type HegemonyVo = ReturnType<typeof stateOf>;
export type HegemonyBattleLogVo = ReturnType<typeof hegemonyLogOf>;
export type FightHegemonyResultVo = ReturnType<typeof hegemonyResultOf>;
