import { FightBelong, FightResult, type FightType } from '#fight/data/enums';
import type { FightBodyMsgVo, FightDataMsgVo, FightPlayBackMsgVo, M_CITY_ATTACK } from '#fight/data/messages';
import { Chance } from '../Chance';
import type { Values } from '../records';
import { sum } from '../sum';
import { Army, FULL_RAGE } from './Army';
import { Battle } from './Battle';
import type { Fighter, Side } from './Side';

/** The number of rounds. If the attacker hasn't won by then, he has lost. */
export const ROUND_LIMIT = 15;

export interface Remains {
  readonly side: Side;
  /** All who went into battle, substitutes too, with their fighting ids and the troops that they have left. */
  readonly fighters: readonly (Fighter & { readonly id: number })[];
  readonly deadCount: number;
  /** The share of its troops that the side has lost, 0 to 1. */
  readonly losses: number;
  readonly dealt: number;
}

export interface Outcome {
  /** The attacker has won. */
  readonly isWin: boolean;
  readonly attackers: Remains;
  readonly defenders: Remains;
  /** Units, rounds and statistics, as all three forms of a fight carry them. */
  readonly body: Values<FightBodyMsgVo>;
}

export const resultOf = ({ isWin }: Pick<Outcome, 'isWin'>): number => (isWin ? FightResult.WON : FightResult.LOST);

/** The same sides and seed give the same battle. */
export function makeBattle(attacker: Side, defender: Side, seed: number): Outcome {
  const attackers = new Army(attacker, FightBelong.ATTACK);
  const defenders = new Army(defender, FightBelong.DEFENCE);
  const lineUps = { ...recordsOf(attackers, 'att'), ...recordsOf(defenders, 'def') };
  const battle = new Battle(attackers, defenders, new Chance(seed));
  while (!battle.isOver && battle.log.round < ROUND_LIMIT) battle.playRound();
  const isWin = !defenders.standing.length && attackers.standing.length > 0;
  const { name, level, headPic } = defender.leader;
  const body = {
    ...lineUps,
    defName: name,
    defLv: level,
    defHeadPic: headPic,
    result: resultOf({ isWin }),
    roundVoArray: battle.log.rounds,
    statistics: { attackSide: attackers.statistics, defenceSide: defenders.statistics },
  };
  return { isWin, attackers: remainsOf(attackers), defenders: remainsOf(defenders), body };
}

/** The fight for `M_CITY_ATTACK`, by which every mode shows a single live fight. */
export function liveFight(outcome: Outcome, type: FightType, sceneId = 0): Values<M_CITY_ATTACK> {
  return { ...outcome.body, ...countsOf(outcome), ...wallOf(outcome), type, sceneId };
}

/** The fight for the list of `M_FIGHT_DATA_LIST`. */
export function seriesFight(outcome: Outcome, type: FightType): Values<FightDataMsgVo> {
  const { name, level, headPic } = outcome.attackers.side.leader;
  return { ...outcome.body, ...countsOf(outcome), type, atkName: name, atkLv: level, atkHeadPic: headPic };
}

/** The fight for the list of any replay message. */
export function replayFight(outcome: Outcome): Values<FightPlayBackMsgVo> {
  const { id = '0', name, level, headPic } = outcome.attackers.side.leader;
  const players = { attackerId: id, defenderId: outcome.defenders.side.leader.id ?? '0' };
  return { ...outcome.body, ...wallOf(outcome), ...players, attName: name, attLv: level, attHeadPic: headPic };
}

function countsOf({ attackers, defenders }: Outcome) {
  return {
    attDeadNum: attackers.deadCount,
    attTotalNum: attackers.fighters.length,
    defDeadNum: defenders.deadCount,
    defTotalNum: defenders.fighters.length,
  };
}

function wallOf({ defenders: { side } }: Outcome) {
  return { defWallId: side.wall?.id ?? 0, defWallHp: side.wall?.hp ?? 0 };
}

function recordsOf({ side, field, waiting, godWeapon, pets }: Army, prefix: 'att' | 'def'): Values<FightBodyMsgVo> {
  return {
    [`${prefix}HeroList`]: field.map(({ record }) => record),
    [`${prefix}SubbedHeroList`]: waiting.map(({ record }) => record),
    [`${prefix}Fight`]: side.fight,
    [`${prefix}GodWeapon`]: godWeapon ? { ...side.godWeapon, id: godWeapon.id, anger: 0, maxAnger: FULL_RAGE } : {},
    [`${prefix}TiredId`]: side.tiredId ?? 0,
    [`${prefix}PetList`]: pets.map(({ id }, at) => ({ pos: at + 1, ...side.pets?.[at], id })),
    [`${prefix}PetUnlockNum`]: pets.length,
  };
}

function remainsOf({ side, all, deadCount, statistics }: Army): Remains {
  const before = sum(all, ({ fighter }) => fighter.troops);
  return {
    side,
    fighters: all.map(({ fighter, id, troops }) => ({ ...fighter, id, troops })),
    deadCount,
    losses: before ? Math.max(0, 1 - sum(all, ({ troops }) => troops) / before) : 1,
    dealt: Number(statistics.damage),
  };
}
