/*
 * Plays the conquer mode through its windows against a test server. Each test starts with begin,
 * which enters the world with a given progress and opens the floor. From there the tests tap, let
 * game time run and look at the windows, the manager or the commands that were sent. Some replace
 * a server answer to see what happens when it is refused or late.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { FightManager } from '#fight/data/FightManager';
import { backgroundOf } from '#fight/data/fightModes';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { Touchable } from '#test/game/TestGame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { ConquerBagPanel } from './ConquerBagPanel';
import { ConquerBattlePanel } from './ConquerBattlePanel';
import { ConquerMainPanelView } from './ConquerMainPanelView';
import { ConquerManager } from './ConquerManager';
import { ConquerSelectPanel } from './ConquerSelectPanel';
import { ConquerSuccessView } from './ConquerSuccessView';
import { C_CONQUER_BATTLE, C_CONQUER_SELECT_SOUL_WEAPON, C_CONQUER_VIEW, M_CONQUER_VIEW } from './messages';

const manager = () => ConquerManager.getInstance();

async function begin(passed: number) {
  const game = await enterWorld({ gm: true });
  game.server.gm(`pass conquer ${passed}`);
  GameDispatcher.send(EventName.OPEN_BATTLE_ALL_DIMENSIONS_PANEL);
  await game.run(1000);
  const tap = (...places: Touchable[]) => game.tapAll(places, 600);
  const confirmVictory = async () => {
    // Fights take varying time, so this looks once per 1000 ms of game time and gives up after 120
    // rounds.
    for (let waited = 0; waited < 120 && !game.find(ConquerSuccessView)?.gBtnSure.visible; waited++)
      await game.run(1000);
    await tap(game.find(ConquerSuccessView)!.gBtnSure);
  };
  const look = async (id: number) => {
    GameDispatcher.send(EventName.OPEN_CONQUER_BATTLE_VIEW, id);
    await game.run(600);
  };
  // The floor is a function because the window may be closed and opened again during a test, and a
  // stored one would then be stale.
  return { game, tap, confirmVictory, look, floor: () => game.find(ConquerMainPanelView)! };
}

test('the top of a road brings a soul weapon, and the boss brings stars and the next floor', async () => {
  const { game, tap, confirmVictory, look, floor } = await begin(133);
  // Before the boss is open, a tap on this area only brings the hint that the earlier stages come
  // first.
  await tap(floor().gGroupArea);
  expect(game.texts()).toContain('请先攻克前面的关卡');
  // Index 11 is the twelfth stage, the one at the top of a road, whose win brings the choice of a
  // weapon.
  await tap(floor().gGroupStages.children[11], '布阵', '一键上阵', '开战');
  expect(backgroundOf(FightManager.getInstance().gfightVo!)).toBe(2);
  await confirmVictory();
  await tap('选择', '确定');
  // Longer than the 1000 ms flight of the card, so the window has had time to close itself.
  await game.run(1200);
  expect([game.find(ConquerSelectPanel), manager().getSoulWeaponData(1)?.soulWeaponList.length]).toEqual([null, 1]);

  await look(142);
  expect(game.find(ConquerBattlePanel)!.gRewards.cells).toHaveLength(5);
  await tap(game.find(ConquerBattlePanel)!.gBtnAttack);
  await confirmVictory();
  // The boss was beaten at its second difficulty, which counts for two stars.
  expect(manager().getStarCount()).toBe(2);
  await tap('下一层');
  expect(game.texts()).toContain('2-1');

  // Forgetting the player clears the progress, so the stars drop to 0, but the floors come from
  // the stage records and stay at 3.
  Manager.forgetPlayer();
  expect([manager().getStarCount(), manager().maxFloor]).toEqual([0, 3]);
});

test('a team that misses a condition stays at home, and a refused pick leaves the choice open', async () => {
  const { game, tap, look, floor } = await begin(114);
  await look(121);
  await tap('布阵', '一键上阵');
  GameDispatcher.send(EventName.OPEN_CONQUER_BATTLE_VIEW, 121);
  // Puts a condition on the stage that the team just deployed doesn't meet.
  Object.assign(manager().getConquerVo(121)!, { limit: [[1, 1, 7]] });
  await game.run(600);
  await tap(game.find(ConquerBattlePanel)!.gBtnAttack);
  // The refusal has to come from the client: the hint is shown and no battle command has left.
  expect([game.server.sentOf(C_CONQUER_BATTLE), game.texts().includes('上阵武将不满足条件')]).toEqual([[], true]);

  GameDispatcher.send(EventName.OPEN_BATTLE_ALL_DIMENSIONS_PANEL);
  // The server turns the pick down, so the weapon never counts as held and the card must not fly
  // off.
  game.server.instead(C_CONQUER_SELECT_SOUL_WEAPON, () => refuse(Refused.BUSY));
  await game.run(600);
  await tap(floor().gGroupArea, '选择', '确定');
  await game.run(1200);
  expect(game.find(ConquerSelectPanel)?.gGroupCards.touchChildren).toBe(true);
  // A tap beside the cards closes the window without choosing, and the choice can still be made
  // later.
  await tap({ x: 320, y: 1100 });
  expect([game.find(ConquerSelectPanel), manager().getIsCanSelectSoulWeapon(1)]).toEqual([null, true]);
});

test('a difficulty that has just been chosen is the one that is attacked, however slow the line', async () => {
  const { game, tap, look } = await begin(114);
  await look(111);
  await tap('布阵', '一键上阵');
  await look(141);
  // From here on the server stays silent about enemies, so those of the new difficulty don't
  // arrive before the attack.
  game.server.instead(C_CONQUER_VIEW, () => {});
  await tap('×1', '×3', game.find(ConquerBattlePanel)!.gBtnAttack);
  // The command must carry 143, the difficulty just tapped, and not 141, which was opened first.
  expect(game.server.sentOf(C_CONQUER_BATTLE)).toMatchObject([{ conquerId: 143 }]);
});

test('a difficulty whose enemies come late opens no window that the player has left', async () => {
  const { game, tap, look } = await begin(114);
  await look(141);
  game.server.instead(C_CONQUER_VIEW, () => {});
  await tap('×1', '×3');
  game.find(ConquerBattlePanel)!.close();
  await game.run(600);
  // The late answer arrives by hand after the window was closed, and must not bring it back.
  game.server.send(M_CONQUER_VIEW, { conquerId: 143 });
  await game.run(600);
  expect(game.find(ConquerBattlePanel)).toBeNull();
});

test('the conditions and the bag open as they were left, however long ago that was', async () => {
  const { game, tap, floor } = await begin(142);
  const open = async (button: 'gBtnPassCondition' | 'gBtnSoulWeaponBag') => {
    // Closing and releasing the windows makes sure that what is remembered comes from outside
    // them.
    PopPanelManager.closeAll();
    // This also happens to windows that have been closed for a minute.
    PopPanelManager.getInstance().releaseAll();
    GameDispatcher.send(EventName.OPEN_BATTLE_ALL_DIMENSIONS_PANEL);
    await game.run(600);
    await tap(floor()[button]);
  };
  await open('gBtnPassCondition');
  await tap('关卡进度');
  await open('gBtnPassCondition');
  // This text belongs to the stage tab, so finding it without another tap shows that the tab was
  // kept.
  expect(game.texts()).toContain('已克关卡');
  await open('gBtnSoulWeaponBag');
  await tap(game.find(ConquerBagPanel)!.gBtnRight);
  await open('gBtnSoulWeaponBag');
  expect(game.find(ConquerBagPanel)!.gTxtFloor.text).toBe('第2层');
});
