/*
 * Turns the wire messages of the team battles into plain records for the views and the manager.
 * The conversions nest: a team or a side converts its members, and a member converts its heroes,
 * while sums such as the power are worked out on the way. Most record types are derived from the
 * functions that build them, so a field added there appears in the type too.
 */
import { ArrayUtls } from '#core/util/ArrayUtls';
import { PetQueuePosVo } from '#hero/pet/PetQueuePosVo';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import { type Combatant, type Face, nameWithServer } from '../shared/Combatant';
import {
  type M_TEAM_PK_BATTLE_DATA,
  NO_ID,
  type TeamPKHeroMsgVo,
  type TeamPKLogMsgVo,
  type TeamPKMemberMsgVo,
  type TeamPKTeamBattleInfoMsgVo,
  type TeamPKTeamInfoMsgVo,
} from './messages';

/**
 * Small integers arrive wrapped and are unwrapped with `value`; heroId and fight are plain numbers
 * already.
 */
const heroOf = ({ heroId, level, fight, pos, star, quality }: TeamPKHeroMsgVo) => ({
  heroId,
  fight,
  level: level.value,
  pos: pos.value,
  star: star.value,
  quality: quality.value,
});
export type TeamPKHeroVo = ReturnType<typeof heroOf>;

/** The record of a member, an applicant or a player who can be invited. */
export function memberOf(record: TeamPKMemberMsgVo) {
  const { playerName, avatar, fight, applyTime } = record;
  const heroList = record.heroList.map(heroOf);
  // Ids become strings, so that they can be compared with === and found with includes; two Int64
  // objects for the same id would not be equal. embattleFight adds up the heroes in the list and
  // is separate from fight, which is taken over from the message.
  return {
    playerId: record.playerId.toString(),
    playerName,
    avatar,
    fight,
    applyTime,
    heroList,
    embattleFight: ArrayUtls.sum(heroList, (hero) => hero.fight),
    vip: record.vip.value,
    level: record.level.value,
    headFrame: record.headFrame.value,
    militaryLv: record.militaryLv.value,
    isLeader: record.isLeader.value,
    battleSort: record.battleSort.value,
    godWeaponId: record.godWeaponId.value,
    petUnlockNum: record.petUnlockNum.value,
    petPosList: record.petPosList.map((pet) => new PetQueuePosVo().parseByQueuePosMsgVo(pet)),
  };
}
export type TeamPKMemberVo = ReturnType<typeof memberOf>;

export function teamOf(record: TeamPKTeamInfoMsgVo) {
  const { teamName, needFight, score, intviteTime } = record;
  // Read under the protocol's misspelt name and passed on as memberList.
  const memberList = record.memeberList.map(memberOf);
  // The leader is undefined if no member has isLeader 1, and the last one if several have it. The
  // team's fight is the sum of its members' embattleFight: 300, 200 and 100 give 600, and an empty
  // team gives 0.
  return {
    teamId: record.teamId.toString(),
    teamName,
    needFight,
    score,
    intviteTime,
    memberList,
    leader: memberList.filter(({ isLeader }) => isLeader === 1).pop(),
    fight: ArrayUtls.sum(memberList, (member) => member.embattleFight),
    needLv: record.needLv.value,
    needVerify: record.needVerify.value,
    rank: record.rank.value,
    status: record.status.value,
  };
}
export type TeamPKTeamInfoVo = ReturnType<typeof teamOf>;

export const battleDataOf = (message: M_TEAM_PK_BATTLE_DATA) => ({
  teamList: message.teamList.map(teamOf),
  rank: message.rank.value,
  fight: message.fight,
  energy: message.energy.value,
  nextEnergyAddTime: message.nextEnergyAddTime,
  score: message.score,
  beginTime: message.beginTime,
  attackTimes: message.attackTimes.value,
});
export type TeamPKBattleDataVo = ReturnType<typeof battleDataOf>;

/**
 * Without a member, the face falls back to zeros and head frame 1, so callers can pass the first
 * entry of an empty list.
 */
export const faceOf = (member?: TeamPKMemberVo): Face => ({
  headPic: member?.avatar ?? 0,
  vipLv: member?.vip ?? 0,
  headFrame: member?.headFrame ?? 1,
  lv: member?.level ?? 0,
});

/** The team's name with its server, which is that of its first member. */
export const shownName = (teamName: string, [first]: readonly TeamPKMemberVo[]): string =>
  nameWithServer(first?.playerId ?? NO_ID, teamName);

/** One side of a challenge. It is shown with the head of its first member. */
interface FightTeamPKTeamInfoVo extends Combatant {
  readonly teamId: string;
  readonly memberList: readonly TeamPKMemberVo[];
}

/**
 * The face comes from the first member, so the order of the list decides whose head is shown. With
 * no members, faceOf and shownName use their defaults.
 */
export function sideOf(record: TeamPKTeamBattleInfoMsgVo): FightTeamPKTeamInfoVo {
  const memberList = record.memberList.map(memberOf);
  return {
    ...faceOf(memberList[0]),
    teamId: record.teamId.toString(),
    playerName: shownName(record.teamName, memberList),
    memberList,
    score: record.score,
    oldScore: record.oldScore,
    rank: record.rank.value,
    oldRank: record.oldRank.value,
  };
}

/**
 * Both sides of a finished challenge. isReplay decides which window opens after the fight; see
 * returnTo in register.ts.
 */
export interface FightTeamPKResultVo {
  readonly attacker: FightTeamPKTeamInfoVo;
  readonly defender: FightTeamPKTeamInfoVo;
  readonly isReplay: boolean;
}

/**
 * isSuccess is seen from the attacker: state 0 gives true, whichever side the player was on.
 */
export const teamLogOf = ({ time, state, attackPlayer, defencePlayer, logId }: TeamPKLogMsgVo) => ({
  time,
  logId,
  isSuccess: state.value === 0,
  attackPlayer: sideOf(attackPlayer),
  defencePlayer: sideOf(defencePlayer),
});
export type TeamPKLogVo = ReturnType<typeof teamLogOf>;

/** The award that each member gets for a number of challenges by the team. */
export class TeamPKStageRewardVo {
  id = 0;
  pass_num = 0;
  award: readonly AmountCell[] = [];

  /**
   * The same number as pass_num under another name, so the two can't differ.
   */
  get joinNum(): number {
    return this.pass_num;
  }

  /**
   * Worked out anew on each read; keep the result if it is needed several times.
   */
  get props() {
    return amountsOf(this.award);
  }
}
