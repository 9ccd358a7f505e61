/*
 * Checks made battles from the client's end: an outcome is encoded, parsed by the client's own
 * classes and played action by action. `overTheWire` gives the parsed fight and `playOut` uses up
 * its actions, so each parsed fight can be played through once. The tests then compare the units
 * left on the client's side with the maker's outcome, and check the staged battles and the rules
 * for winning.
 */
import { expect, test } from 'vitest';
import { ROSTER } from '#content/features/hero/roster';
import { EmbattleId } from '#core/const/EmbattleId';
import { WireBytes } from '#core/wire/WireBytes';
import {
  type BaseFightActionVo,
  FightAttrActionVo,
  FightSkillActionVo,
  FightSubbedHeroActionVo,
} from '#fight/data/actionVos';
import { FightActionType, FightType } from '#fight/data/enums';
import { FightVo } from '#fight/data/FightVo';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { enterWorld } from '#test/game/startClient';
import { encode, make } from '../records';
import { liveFight, makeBattle, type Outcome, ROUND_LIMIT } from './makeBattle';
import { crowdedFight, richFight } from './showFights';
import { sideOfRival, sideOfRows, sideOfTeam } from './sides';

/**
 * Also picks the rivals, at index `seed * 6`, so the world must hold at least 37 of them for seed
 * 6.
 */
const SEEDS = [1, 2, 3, 4, 5, 6];

function overTheWire(outcome: Outcome): FightVo {
  const bytes = encode(make(M_CITY_ATTACK, liveFight(outcome, FightType.FIGHT_CITY))).toBytes();
  return new FightVo().parseFightData(new M_CITY_ATTACK().parseData(new WireBytes(bytes)));
}

/** Applies the actions as the screen would, and fails where one doesn't follow from those before. */
function playOut(fight: FightVo): BaseFightActionVo[] {
  const played: BaseFightActionVo[] = [];
  // Only those on the field at the start. Substitutes join when their action is played, so a skill
  // that names one too early fails the test.
  const entered = new Set([...fight.attFightHeroList, ...fight.defFightHeroList].map(({ id }) => id));
  const stands = (id: number) => entered.has(id) && !fight.getLivethingVo(id)?.isdead;
  for (let action = fight.takeNextAction(); action; action = fight.takeNextAction()) {
    played.push(action);
    if (action instanceof FightSubbedHeroActionVo) entered.add(action.heroId);
    if (action instanceof FightSkillActionVo) {
      // A caster for whom the fight finds no unit is left out of the check, while the targets are
      // checked regardless.
      const caster = fight.getLivethingVo(action.attackerId) ? [action.attackerId] : [];
      expect([...caster, ...action.targetIdArray].every(stands)).toBe(true);
    }
    if (!(action instanceof FightAttrActionVo)) continue;
    const unit = fight.getLivethingVo(action.heroId);
    if (!unit) continue;
    for (const attr of action.attrVoArray) {
      // Must run before `applyTo`, which changes the unit. A hit from 100 to 70 must carry 100 as
      // its old value, and the next one 70.
      expect(attr.attrOldVal).toBe(attr.isHpType ? unit.hp : attr.isHpTempType ? unit.hpTemp : unit.angerValue);
      attr.applyTo(unit);
    }
  }
  return played;
}

// For each of six seeds there is one rich fight and one of the player's team against a rival, so
// twelve outcomes are played, each twice.
test("a battle that is played, and its copy, end with the maker's troops", async () => {
  const { server } = await enterWorld();
  const team = sideOfTeam(server, EmbattleId.NORMAL_ONE);
  const rivals = server.world.rivals.map((rival) => sideOfRival(server, rival));
  const outcomes = SEEDS.flatMap((seed) => [richFight(server, seed), makeBattle(team, rivals[seed * 6], seed)]);
  for (const outcome of outcomes) {
    const fight = overTheWire(outcome);
    // The copy is made while the list is built, before the first `playOut` has taken any action
    // from the original.
    for (const each of [fight, new FightVo().clone(fight)]) {
      playOut(each);
      const left = [...outcome.attackers.fighters, ...outcome.defenders.fighters];
      expect(left.map(({ id }) => each.getLivethingVo(id)?.hp)).toEqual(left.map(({ troops }) => troops));
      // A win needs both halves: all defenders dead and an attacker with troops left. If both
      // sides fell, the attacker would not have won.
      expect(each.isWin).toBe(each.defHeroList.every(({ isdead }) => isdead) && each.attHeroList.some(({ hp }) => hp));
    }
  }
});

test('the battles for looking at show what they promise', async () => {
  const { server } = await enterWorld();
  const fight = overTheWire(richFight(server));
  const rich = playOut(fight);
  const types = new Set(rich.map(({ actionType }) => FightActionType[actionType]));
  // A numeric enum's values hold its numbers as well as its names, so the filter keeps the names.
  // A new action type fails here until `richFight` brings it about.
  expect(types).toEqual(new Set(Object.values(FightActionType).filter((name) => typeof name === 'string')));
  const casters = rich.flatMap((action) => (action instanceof FightSkillActionVo ? action.attackerId : []));
  const companions = [fight.attGodWeapon, fight.defGodWeapon, ...fight.attPetList, ...fight.defPetList];
  expect(casters).toEqual(expect.arrayContaining(companions.map(({ id }) => id)));

  const crowded = crowdedFight(server);
  const casts = playOut(overTheWire(crowded)).filter((action) => action instanceof FightSkillActionVo);
  // Twelve fighters start with full rage, but the battle is over after eleven casts, as the six
  // defenders are dead by then. Every cast must hit a full squad of six.
  expect(casts.map(({ targetIdArray }) => targetIdArray.length)).toEqual(Array(11).fill(6));
  expect(crowded.defenders.deadCount).toBe(6);
});

// Both line-ups have the same heroes and differ only in strength, and the sides are swapped, so
// that attacking first can't explain the result.
test('the stronger side wins, and the attacker loses at the round limit', async () => {
  const { server } = await enterWorld();
  const side = (strength: number) =>
    sideOfRows(
      server,
      ROSTER.slice(0, 6).map(({ id }) => ({ heroId: id, level: 20, strength })),
    );
  for (const seed of SEEDS) {
    expect([makeBattle(side(1.25), side(1), seed).isWin, makeBattle(side(1), side(1.25), seed).isWin]).toEqual([
      true,
      false,
    ]);
  }
  // With an attack of 1 neither side can wear the other down in time, so the battle runs through
  // all its rounds and counts as lost for the attacker.
  const harmless = { ...side(1), fighters: side(1).fighters.map((fighter) => ({ ...fighter, attack: 1 })) };
  const { isWin, body } = makeBattle(harmless, harmless, 1);
  expect([isWin, body.roundVoArray?.length]).toEqual([false, ROUND_LIMIT]);
});
