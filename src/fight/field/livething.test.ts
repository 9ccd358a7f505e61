/*
 * Runs Livething units in a real test game and checks how many soldiers stand, where the unit is
 * and which callbacks came. Each test calls field for a furnished game, then muster for a unit
 * that the game's clock steps, changes the unit or its vo, and lets the game run for a stated
 * time. The numbers of soldiers are read from the display tree, so a test sees what a player would
 * see. The times passed to run are chosen against the lengths of the animations and have to change
 * with them.
 */
import { expect, test, vi } from 'vitest';
import { ResourceManager } from '#engine/res/ResourceManager';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { FightType } from '../data/enums';
import { FightManager } from '../data/FightManager';
import { LivethingVo } from '../data/LivethingVo';
import { Body } from '../model/ModelConst';
import { Livething } from './Livething';
import { Trooper } from './Trooper';

const GUAN_YU = 2002;
const CAPTAIN = 9001;

async function field() {
  const game = new TestGame();
  await furnishGame(game);
  // The figures' pictures never arrive, and nothing may wait for them.
  ResourceManager.getInstance().setFetch(() => new Promise(() => {}));
  // Makes a full unit of 100 troops on the attacking side and returns it with its probes. The unit
  // comes from the pool, so a second muster may return an object that an earlier one used.
  const muster = (tid: number, body: number = Body.FOOT) => {
    const vo = Object.assign(new LivethingVo(), { tid, body, isAttacker: true, maxHp: 100, hp: 100 });
    const unit = game.engine.stage.addChild(Livething.getLivething());
    unit.create(vo);
    game.engine.clock.addFrame(unit.step, unit);
    const dead = vi.fn();
    unit.addEventListener(Livething.DEAD, dead);
    const figures = () => unit.children.flatMap((layer) => layer.children).filter((child) => child instanceof Trooper);
    // A soldier counts only at full alpha, so one who is still fading is already left out.
    return { vo, unit, dead, seen: () => figures().filter(({ visible, alpha }) => visible && alpha === 1).length };
  };
  return { game, muster };
}

// The share of soldiers is rounded up: 30 of 100 troops with 8 horsemen is 2.4, so 3 stay, and a
// single troop still shows one soldier.
test.each([
  [Body.HORSE, 100, 8],
  [Body.HORSE, 30, 3],
  [Body.BOW, 50, 6],
  [Body.FOOT, 1, 1],
])('of body %i with %i in 100 troops, %i soldiers are left', async (body, hp, count) => {
  const { game, muster } = await field();
  const { vo, seen, dead } = muster(CAPTAIN, body);
  // Only the number in the vo changes and no event is sent, so the unit has to notice the loss by
  // itself while the clock runs.
  vo.hp = hp;
  await game.run(700);
  expect(seen()).toBe(count);
  expect(dead).not.toHaveBeenCalled();
});

test('an attack ends once and the last fall ends the unit, although their sheets are missing', async () => {
  const { game, muster } = await field();
  const { vo, unit, seen, dead } = muster(GUAN_YU);
  const attacked = vi.fn();
  unit.playAttack(attacked, true);
  // The troops are gone while the attack is still playing, so the attack's end and the unit's end
  // have to come from the same run, each exactly once.
  vo.hp = 0;
  await game.run(1000);
  expect([attacked.mock.calls.length, dead.mock.calls.length, seen()]).toEqual([1, 1, 0]);
});

test('whoever is healed while he fades stays on his feet, and the unit lives', async () => {
  const { game, muster } = await field();
  const { vo, seen, dead } = muster(GUAN_YU);
  vo.hp = 0;
  // This has to end within the fade: later the unit would be dead, and the healing would come too
  // late.
  await game.run(460);
  vo.hp = 100;
  await game.run(1000);
  expect(seen()).toBe(13);
  expect(dead).not.toHaveBeenCalled();
});

test('a walk follows the speed of the playback, and ends on its point', async () => {
  const { game, muster } = await field();
  const { unit } = muster(CAPTAIN);
  const arrived = vi.fn();
  Object.assign(FightManager.getInstance(), { fightType: FightType.FIGHT_CITY, rate: 2 });
  // 300 at a speed of 600 takes 500 ms, and 250 at rate 2. After 200 ms the unit is at about 240,
  // where the plain speed would have brought it only to 120.
  unit.moveTo({ x: 300, y: 0 }, 600, arrived);
  await game.run(200);
  expect(unit.x).toBeGreaterThan(150);
  expect(arrived).not.toHaveBeenCalled();
  await game.run(100);
  expect([unit.x, arrived.mock.calls.length]).toEqual([300, 1]);
});

test('a unit from the pool has nothing of its last life', async () => {
  const { game, muster } = await field();
  const first = muster(GUAN_YU);
  const late = vi.fn();
  first.unit.playAttack(late);
  first.unit.moveToByTime({ x: 90, y: 0 }, 200, late);
  first.vo.hp = 0;
  // The reset comes with an attack, a walk and a death all pending. None of them may reach the
  // next user of the object.
  first.unit.reset();
  const second = muster(CAPTAIN);
  await game.run(1000);
  // Without this the other checks would prove nothing, because a fresh unit has no past.
  expect(second.unit).toBe(first.unit);
  // The first life would show up here as 13 soldiers, the number of GUAN_YU's unit, or as an x of
  // up to 90.
  expect([second.seen(), second.unit.x]).toEqual([12, 0]);
  expect(late).not.toHaveBeenCalled();
  expect(second.dead).not.toHaveBeenCalled();
});
