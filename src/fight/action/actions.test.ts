/*
 * Plays single records by hand on a field with two real armies and checks what can be seen from
 * outside: the effects shown, the calls that release the next record, the actions still under way
 * and the places of the squads. `field` prepares the fight and returns helpers. `stage` sets the
 * config row that skills will find, `skill` and `record` build records, and `play` starts them,
 * while `shown` collects effects instead of drawing them. Time passes only when a test runs the
 * game, so an expectation directly after `play` checks what happens at once.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { Point } from '#engine/display/DisplayObject';
import { HeroSkillActionConfigVo, type SkillActionRow } from '#hero/config/configs';
import { HeroManager } from '#hero/own/HeroManager';
import { liveFight } from '#sandbox/game/battle/makeBattle';
import { richFight } from '#sandbox/game/battle/showFights';
import { enterWorld } from '#test/game/startClient';
import { ACTION_VOS, type BaseFightActionVo, type FightActionParams } from '../data/actionVos';
import { FightAttackTextType, FightAttrReason, type FightType, FightActionType as Type } from '../data/enums';
import { FightAttrVo } from '../data/FightAttrVo';
import { FightConst } from '../data/FightConst';
import { FightManager } from '../data/FightManager';
import type { FightUnit } from '../data/FightUnit';
import type { FightVo } from '../data/FightVo';
import { registerFightMode } from '../data/fightModes';
import { M_CITY_ATTACK } from '../data/messages';
import { FightLayerManager } from '../field/FightLayerManager';
import { playActionOf } from '../field/fightActions';
import { FightClock } from '../time/FightClock';
import { BaseFightAction } from './BaseFightAction';
import { FightActionUtil } from './FightActionUtil';
import { FightSkillAction } from './FightSkillAction';
import { FlyTextUtil } from './FlyTextUtil';
import { PRESENTATIONS } from './presentations';

const HELD = 5 as number as FightType;
// The mode must be registered before `field` sends a fight of this type.
registerFightMode(HELD, { tellStory: () => true });

const SKILL = 1;
const { Attack_Pos, Def_Pos } = FightConst;
const now = () => FightClock.getInstance().ran;
const pointOf = ({ x, y }: Point) => ({ x, y });

/**
 * Starts a fight with both armies in their places. A dialogue that never ends prevents the fight from playing its own
 * records.
 */
async function field() {
  // Registered before the first spy is set, so the mocks are also undone if the preparation fails
  // halfway.
  onTestFinished(() => void vi.restoreAllMocks());
  const game = await enterWorld();
  const manager = FightManager.getInstance();
  game.server.send(M_CITY_ATTACK, liveFight(richFight(game.server), HELD));
  await game.until(() => manager.livethingDic.size, 'the squads');
  await game.run(3200);
  const fight = manager.gfightVo as FightVo;
  const units = [...manager.livethingDic.values()];
  // Places count from 1, but the position arrays from 0: `own(1)` stands at `Attack_Pos[0]`.
  const at = (isAttacker: boolean) => (place: number) =>
    units.find(({ vo }) => vo?.isAttacker === isAttacker && vo.posIndex === place) as FightUnit;
  const record = <T extends Type>(
    type: T,
    values: Partial<InstanceType<(typeof ACTION_VOS)[T]>>,
    params?: FightActionParams,
  ) => Object.assign(new ACTION_VOS[type](fight, type, params), values);
  // For an action type without a player nothing happens, and `release` isn't called either.
  const play = (vo: BaseFightActionVo, release = () => {}) => playActionOf(vo.actionType)?.(vo, release);
  const stage = (row: Partial<SkillActionRow>) => {
    const config = new HeroSkillActionConfigVo({ soundId: 0, effectId: 1, attack_type: 1, skill_type: 0, ...row });
    // The row is returned for any skill id, so `SKILL` needs no entry in the real tables. Calling
    // `stage` again replaces the row for the lookups that follow.
    vi.spyOn(HeroManager.getInstance(), 'getHeroSkillActionConfigVoBySkillId').mockReturnValue(config);
  };
  const shown: (Point & { time: number; scaleX?: number; angle?: number })[] = [];
  // Start effects and the rage effect don't pass through `showEffect`, so they aren't counted
  // here.
  vi.spyOn(FightSkillAction.prototype, 'showEffect').mockImplementation((point, look) => {
    shown.push({ ...pointOf(point), ...look, time: now() });
  });
  const skill = (attackerId: number, ...targetIdArray: number[]) =>
    record(Type.SKILL, { attackerId, skillId: SKILL, targetIdArray });
  return { game, fight, own: at(true), enemy: at(false), record, play, stage, shown, skill };
}

const idOf = (unit: FightUnit) => unit.vo?.id ?? 0;

test('every staging shows its effects, lands one blow and leaves the caster at home', async () => {
  const { game, own, enemy, play, stage, shown, skill } = await field();
  // The number of effects expected for each skill type, with two targets in the record.
  const byHand = {
    101: 1,
    103: 2,
    1001: 12,
    1002: 6,
    1003: 6,
    1004: 6,
    2001: 5,
    2002: 1,
    2003: 10,
    3001: 2,
    3002: 1,
    3003: 2,
    3004: 2,
    3005: 2,
    4001: 1,
    4002: 2,
    4003: 1,
    4006: 1,
    4007: 1,
    4009: 1,
    4011: 1,
    4012: 1,
  };
  // Type 1 shows one effect for each of the two targets, 2 one on each of the six places, 3 and 4
  // one on each place of the column or row. Adding 10 changes the walk but not the count, and the
  // unknown type 7 shows none.
  const byRow = { 1: 2, 2: 6, 3: 2, 4: 3, 11: 2, 12: 6, 13: 2, 14: 3, 7: 0 };
  // A new entry in `PRESENTATIONS` makes this fail until its count is added above.
  expect(Object.keys(byHand)).toHaveLength(Object.keys(PRESENTATIONS).length);
  FightManager.getInstance().rate = 3;
  for (const [column, counts] of [
    ['skill_type', byHand],
    ['attack_type', byRow],
  ] as const) {
    for (const [type, count] of Object.entries(counts)) {
      const release = vi.fn();
      stage({ [column]: Number(type) });
      play(skill(idOf(enemy(4)), idOf(own(5)), idOf(own(2))), release);
      await game.run(1500);
      // `splice` empties the list as well, so the next type starts counting from zero.
      const seen = [
        shown.splice(0).length,
        release.mock.calls.length,
        BaseFightAction.underWay.size,
        pointOf(enemy(4)),
      ];
      expect(seen, `${column} ${type}`).toEqual([count, 1, 0, Def_Pos[3]]);
    }
  }
});

test('effects with a direction are turned for defenders, but for the attackers’ companions; hits repeat them', async () => {
  const { game, fight, own, enemy, play, stage, shown, skill } = await field();
  const row = { attack_type: 12, isVector: 1, rotation: 20, posX: 10 };
  // Type 12 covers all places of the other side, and the third effect is compared. A defender aims
  // at attackers, so the offset of 10 becomes -10 and the picture is mirrored. The defenders' god
  // weapon has the same offset but isn't mirrored, and the attackers' pet is.
  const cases = [
    [idOf(enemy(1)), own(1), Attack_Pos[2].x - 10, -1],
    [fight.defGodWeapon.id, own(1), Attack_Pos[2].x - 10, 1],
    [fight.attPetList[0].id, enemy(1), Def_Pos[2].x + 10, -1],
  ] as const;
  for (const [caster, target, x, scaleX] of cases) {
    stage(row);
    play(skill(caster, idOf(target)));
    await game.run(4000);
    expect(shown.splice(0)[2]).toMatchObject({ x, scaleX, angle: 20 * scaleX });
  }
  // There is a single target, so further effects can only be repeats. Hits that end at 100 give
  // none. In the second case the gap of 50 is stretched to 100, and the fourth hit is left out.
  for (const [divide_times, moments] of [
    [[0, 100], [0]],
    [
      [0, 100, 150, 400],
      [0, 100, 200],
    ],
  ]) {
    stage({ attack_type: 11, divide_times });
    play(skill(idOf(own(1)), idOf(enemy(1))));
    await game.run(3000);
    // Times are taken from the first effect and rounded to hundreds, so small shifts in the clock
    // don't matter.
    expect(shown.splice(0).map(({ time }, _, [first]) => Math.round((time - first.time) / 100) * 100)).toEqual(moments);
  }
});

test('a record about somebody who isn’t there lets the next one start at once', async () => {
  const { own, record, play, stage, skill } = await field();
  const NOBODY = 777;
  stage({});
  // The missing unit is in turn the caster, the target, the one who is helped and the subject of a
  // text, a change, a buff and a rebound.
  const records = [
    skill(NOBODY, idOf(own(1))),
    skill(idOf(own(1)), NOBODY),
    record(Type.HELP, { helperId: idOf(own(1)), beHelpedId: NOBODY }),
    ...[Type.ATTACK_TEXT, Type.ATTR, Type.BUFF_ADD, Type.REBOUND].map((type) => record(type, { heroId: NOBODY })),
  ];
  const release = vi.fn();
  for (const vo of records) play(vo, release);
  // The game hasn't run since the records were played, so each release must have come from within
  // `play` itself.
  expect([release.mock.calls.length, BaseFightAction.underWay.size]).toEqual([records.length, 0]);
});

test('a helper takes the blow in his comrade’s place, and both go home', async () => {
  const { game, fight, own, enemy, record, play, stage, shown, skill } = await field();
  const help = record(Type.HELP, { helperId: idOf(enemy(2)), beHelpedId: idOf(enemy(5)) });
  // A skill looks at the record after it to learn whether a helper will step in. The records are
  // played by hand here, so the fight has to be told which one follows.
  vi.spyOn(fight, 'nextProcessActionVo', 'get').mockReturnValue(help);
  // Type 103 is staged by its entry in `PRESENTATIONS`, type 0 by its `attack_type`.
  for (const skill_type of [103, 0]) {
    stage({ skill_type, attack_type: 11 });
    play(skill(idOf(own(4)), idOf(enemy(5))));
    play(help);
    await game.until(() => shown.length, 'the effect');
    // When the effect appears, the two have exchanged places, and it is shown where the helped
    // unit stood before.
    expect([enemy(2), enemy(5), ...shown.splice(0)].map(pointOf)).toEqual([Def_Pos[4], Def_Pos[1], Def_Pos[4]]);
    await game.run(2200);
    expect([enemy(2), enemy(5)].map(pointOf)).toEqual([Def_Pos[1], Def_Pos[4]]);
    expect(BaseFightAction.underWay.size).toBe(0);
  }
});

test('one who strikes twice isn’t called home by his first blow', async () => {
  const { game, own, enemy, play, stage, shown, skill } = await field();
  stage({ skill_type: 101 });
  // The second skill starts inside the release of the first, at a moment when the same squad may
  // already be turning back. If the first march home went on, it would spoil the second walk.
  play(skill(idOf(own(1)), idOf(enemy(1))), () => play(skill(idOf(own(1)), idOf(enemy(6)))));
  await game.run(4500);
  // The targets stand on places 1 and 6, so the effects must appear at the hit positions with
  // index 0 and 5.
  expect(shown.map(({ x }) => x)).toEqual([0, 5].map((place) => FightConst.Def_Hit_Pos[place].x));
  expect(pointOf(own(1))).toEqual(Attack_Pos[0]);
});

test('words over one unit fly half a second apart, and an abort drops those that wait', async () => {
  const { game, own, record, play } = await field();
  const flown = vi.spyOn(FlyTextUtil, 'flyAttackText');
  const say = (actionId: number, then: () => void) =>
    play(record(Type.ATTACK_TEXT, { actionId, heroId: idOf(own(1)), attackType: FightAttackTextType.BLOCK }), then);
  const goneOn = vi.fn();
  say(1, () => say(2, () => say(3, goneOn)));
  // One word has flown, yet the third record has already released the next: words that wait for
  // their turn don't hold up the fight.
  expect([flown.mock.calls.length, goneOn.mock.calls.length]).toEqual([1, 1]);
  await game.run(600);
  FightActionUtil.reset();
  // Long enough for the third word to fly if the abort had left it waiting.
  await game.run(1000);
  expect([flown.mock.calls.length, goneOn.mock.calls.length, own(1).flyTextActionCount]).toEqual([2, 1, 0]);
});

test('a loss is spread over the hits, whose numbers stand apart, and a later change doesn’t overtake them', async () => {
  const { game, own, record, play, stage } = await field();
  const flown = vi.spyOn(FlyTextUtil, 'flyHurt');
  stage({ divide_times: [0, 200, 400] });
  const change = (reason: FightAttrReason, attrOldVal: number, attrVal: number) => {
    const attrVoArray = [Object.assign(new FightAttrVo(), { reason, attrOldVal, attrVal })];
    // The skill id leads the change to the staged row, whose three hits split the loss.
    play(record(Type.ATTR, { heroId: idOf(own(1)), reason, attrVoArray }, { skillId: SKILL }));
  };
  change(FightAttrReason.XP_SKILL, 5000, 4000);
  // Played while two parts of the loss are still to come. Its number must nevertheless fly last,
  // and the troops must end at 4100.
  change(FightAttrReason.ADD_HP, 4000, 4100);
  await game.run(600);
  // All three numbers are still rising, and a digit is 30 high.
  const [first, second, third] = FightLayerManager.flyTextLayer.children.map(({ y }) => y);
  expect(Math.min(second - first, third - second)).toBeGreaterThan(30);
  await game.run(600);
  // The parts add up to exactly -1000, although 1000 can't be divided evenly by three.
  expect(flown.mock.calls.map(([, , , amount]) => amount)).toEqual([-333, -334, -333, 100]);
  expect(own(1).vo?.hp).toBe(4100);
});

test('an aborted skill neither strikes nor calls back, although its object plays again', async () => {
  const { game, own, enemy, play, stage, shown, skill } = await field();
  const [aborted, landed] = [vi.fn(), vi.fn()];
  GameDispatcher.getInstance().addEventListener(EventName.SKILL_ACTION_ATTACK_END, landed);
  stage({ attack_type: 11 });
  play(skill(idOf(own(1)), idOf(enemy(1))), aborted);
  // The abort comes before any time has passed, so the first skill has shown nothing yet.
  FightActionUtil.reset();
  play(skill(idOf(own(2)), idOf(enemy(2))));
  await game.run(3000);
  // The one effect and the one blow belong to the second skill. The abort must not send the event
  // for a blow either, or `landed` would count two.
  expect([shown.length, landed.mock.calls.length, aborted.mock.calls.length]).toEqual([1, 1, 0]);
});
