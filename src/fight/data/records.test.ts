/*
 * Builds messages from plain values, runs them through the fight's records and checks what the
 * playback reads: wire fields, order of actions, kinds of flying numbers, and statistics with the
 * wall. No server or view takes part.
 */
import { expect, test } from 'vitest';
import { fieldNames } from '#core/wire/fields';
import { make, type Values } from '#sandbox/game/records';
import { FightAttrActionVo } from './actionVos';
import { FightActionType, FightAttrReason, FightAttrType, FightHurtType } from './enums';
import { FightAttrVo } from './FightAttrVo';
import { FightVo } from './FightVo';
import { FightDataMsgVo, FightPlayBackMsgVo, M_CITY_ATTACK } from './messages';
import { FightAttrMsgVo } from './roundMessages';

const { SKILL, ATTR, HELP, REBOUND } = FightActionType;
const parsed = (values: Values<M_CITY_ATTACK>) => new FightVo().parseFightData(make(M_CITY_ATTACK, values));
/**
 * Ids are unique only among actions of one type, so a skill, a help and a rebound can all share
 * the default 1.
 */
const named = (gActionType: number, gActionId = 1) => ({ gActionType, gActionId });

test.each([M_CITY_ATTACK, FightDataMsgVo, FightPlayBackMsgVo])(
  'every field of %o has its place on the wire',
  (Class) => {
    // These classes list their wire order by hand in `initList`, so a field that is added but not
    // listed there fails here.
    const record = new Class();
    const fields = Object.keys(record);
    expect([...fieldNames(record)].sort()).toEqual(fields.sort());
  },
);

test.each([
  ['among its consequences', [named(SKILL)], [named(ATTR), named(REBOUND), named(HELP)]],
  ['behind it in the round', [named(SKILL), named(HELP)], [named(ATTR), named(REBOUND)]],
])('a skill is followed by a help %s, and then by all that it brings about', (_, inRound, inSkill) => {
  // Type 99 has no payload list. It must be passed over without using up the round's first-action
  // mark, which the skill still carries.
  const fight = parsed({
    roundVoArray: [
      {
        gRound: 3,
        allActionVoArray: [named(99), ...inRound],
        skillVoArray: [{ gActionId: 1, attackerId: 7, skillId: 2, actionVoArray: inSkill }],
        helpVoArray: [{ gActionId: 1 }],
        // The action also names itself as its consequence, which must not lead to an endless loop.
        reboundVoArray: [{ gActionId: 1, actionVoArray: [named(ATTR, 2), named(REBOUND)] }],
        attrActionVoArray: [{ gActionId: 1 }, { gActionId: 2 }],
      },
    ],
  });
  const first = fight.takeNextAction();
  expect([first?.actionType, first?.isFirstActionPerRound, first?.round]).toEqual([SKILL, true, 3]);
  expect(fight.nextProcessActionVo?.actionType).toBe(HELP);
  // Four actions are left, so the fifth call shows that the end gives undefined. The rebound's own
  // consequence, attribute action 2, comes directly after it.
  const rest = Array.from({ length: 5 }, () => fight.takeNextAction());
  expect(rest.map((action) => action?.actionType)).toEqual([HELP, ATTR, REBOUND, ATTR, undefined]);
  expect(rest.some((action) => action?.isFirstActionPerRound)).toBe(false);
  // The attribute message has no skill or attacker of its own; 7 and 2 come from the skill that
  // caused it.
  expect(rest[1] instanceof FightAttrActionVo && [rest[1].attackerId, rest[1].skillId]).toEqual([7, 2]);
});

// A miss or appended damage is decided by the reason, the other numbers by attribute and sign.
// Null means that no number flies.
test.each([
  [FightAttrReason.MISS, FightAttrType.HP, -5, FightHurtType.MISS],
  [FightAttrReason.DAMAGE_APPEND, FightAttrType.HP, -5, FightHurtType.DAMAGE_APPEND],
  [FightAttrReason.POISON, FightAttrType.HP, -5, FightHurtType.REDUCE_HP],
  [FightAttrReason.ADD_HP, FightAttrType.HP_TEMP, 5, FightHurtType.ADD_HP_TEMP],
  [FightAttrReason.ADD_HP, FightAttrType.HP_TEMP, 0, null],
  [FightAttrReason.XP_SKILL, FightAttrType.ANGER, -5, null],
])('reason %i on attribute %i by %i flies as %s', (reason, key, by, hurtType) => {
  const entry = make(FightAttrMsgVo, { key, oldValue: 10, curValue: 10 + by });
  expect(new FightAttrVo().parseData(entry, reason).hurtType).toBe(hurtType);
});

test('the wall has the troops of the last defender; the first of the best fighters is honoured, but not in a copy', () => {
  const heroStatistics = [2, 1].map((id) => ({ id, heroId: 2000 + id, kill: 50 }));
  const fight = parsed({
    defWallId: 1,
    defHeroList: [{ id: 1, maxHp: 100 }],
    defSubbedHeroList: [{ id: 2, maxHp: 70 }],
    statistics: {
      attackSide: { heroStatistics },
      defenceSide: { heroStatistics, petStatistics: [{ id: 60, kill: 80 }] },
    },
  });
  expect([fight.defWall?.id, fight.defWall?.hp]).toEqual([2, 70]);
  const { attackSide, defenceSide } = fight.statisticsVo;
  // Both heroes dealt 50, so hero 2002, listed first, is best, although sorting then puts id 1 in
  // front.
  expect([attackSide.bestDpsHeroId, attackSide.heroStatistics[0].id]).toEqual([2002, 1]);
  // The pet's 80 beats the heroes' 50, and a pet has no hero id.
  expect([defenceSide.bestDpsId, defenceSide.bestDpsHeroId]).toEqual([60, 0]);
  // Cloning clears each side's best fighter but keeps the overall maximum of 80.
  const { statisticsVo: copied, hasStatistics } = new FightVo().clone(fight);
  expect([hasStatistics, copied.attackSide.bestDpsId, copied.maxUnitDamage]).toEqual([true, 0, 80]);
  expect(new FightVo().hasStatistics).toBe(false);
});
