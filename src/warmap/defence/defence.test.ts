/*
 * Plays the defence of a city and the help between allies with a running client and the sandbox's
 * server. The tests tap, let time pass, and then check the texts on the screen, the commands sent
 * or the state of the managers. Two kinds of time are used: `game.run` lets the client work for
 * some milliseconds, while `pass` also moves the server on by seconds. Each test enters a world of
 * its own, so none needs what another has done.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { RoleManager } from '#player/role/RoleManager';
import { barracksOf, campAt } from '#sandbox/game/camp/soldiers';
import { forceOfArmy, troopsOfForces } from '#sandbox/game/cityWar/cities';
import { WARNING_SECONDS } from '#sandbox/game/cityWar/enemies';
import { changePlayer } from '#sandbox/game/player';
import { armyOf, heroesOf } from '#sandbox/game/warmapArmy/Armies';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { playStep } from '#test/tour/playStep';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { MapBattleTeamItemType, WALL_ARMY } from '../army/armyRules';
import { WarfareManager } from '../army/WarfareManager';
import { MapAttackEffect } from '../march/MapAttackEffect';
import { C_CITY_WALL_AUTO_SUP } from '../tile/messages';
import { CoDefenseArmyItemView } from './allies/CoDefenseArmyItemView';
import { CoDefenseArmyPanel } from './allies/CoDefenseArmyPanel';
import { DeployDetailPanel } from './allies/DeployDetailPanel';
import { MapAttackedCompensateView } from './allies/MapAttackedCompensateView';
import { MapBattleTeamItemView } from './choice/MapBattleTeamItemView';
import { C_CO_DEFENSE_CHAT, C_CO_DEFENSE_GO } from './messages';

const ALLY = { x: 121, y: 156 };
/**
 * The wall of this ally takes no more help, while `ALLY` has one of two places free.
 */
const FULL_ALLY = { x: 124, y: 163 };
/**
 * Seconds to skip so that a march between the two cities is over, in either direction.
 */
const MARCH = 40;

const firstArmy = () => WarfareManager.getInstance().getEmbattleVoById(1)!;

/**
 * A place is a text on the screen or the name of a part. The wait after each step lets windows
 * open and answers come in before the next place is looked for.
 */
async function press(game: TestGame, ...places: string[]): Promise<void> {
  for (const place of places) {
    await playStep(place, (time) => game.run(time));
    await game.run(400);
  }
}

/**
 * The server's clock jumps, but the client has to run on for a moment to learn what has changed.
 */
async function pass(game: TestGame, seconds: number): Promise<void> {
  game.server.skip(seconds);
  await game.run(1200);
}

async function openWall(game: TestGame): Promise<void> {
  GameDispatcher.send(EventName.OPEN_CITY_WALL_DEFENSE_PANEL);
  await game.run(400);
}

/**
 * Goes to the ally's city with its menu open and taps through to the list of his helpers. The long
 * wait is for the map, since the button can't be tapped before the menu is there.
 */
async function visitAlly(game: TestGame, pos: typeof ALLY): Promise<void> {
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP, { pos, showMenu: true, updatePos: true });
  await game.run(3500);
  await press(game, '驻防');
}

test('the wall shows its bonuses and garrison, stores the supply only when it is tapped, and grows back', async () => {
  const game = await enterWorld();
  await openWall(game);
  expect(game.texts()).toEqual(expect.arrayContaining(['4级', '攻击力：+40', '防御力：+60', '布阵']));
  await press(game, '自动补兵');
  expect(game.server.sentOf(C_CITY_WALL_AUTO_SUP)).toHaveLength(1);
  expect(game.server.player.cityWallIsAutoSup.value).toBe(1);

  // Six zeros take the heroes off the wall, after which the window offers to send some instead of
  // rearranging them.
  GameDispatcher.send(EventName.SEND_MAP_EMBATTLE, { embattleId: 101, heroIds: [0, 0, 0, 0, 0, 0] });
  await game.run(400);
  expect(game.texts()).not.toContain('布阵');
  await press(game, '派将驻防');
  expect(game.texts().join()).toContain('一键');

  // The wall starts at 1000, and 600 seconds bring it to 1600. At that pace another 6000 would
  // make 7600, but it stops at 3000.
  changePlayer(game.server, { cityDefense: 1000 });
  await game.run(1200);
  await pass(game, 600);
  expect(RoleManager.selfPlayerVo.cityDefense).toBe(1600);
  await pass(game, 6000);
  expect(RoleManager.selfPlayerVo.cityDefense).toBe(3000);
});

test('the supply refills a beaten garrison a minute after the battle, or as soon as it is ticked', async () => {
  const game = await enterWorld();
  const troops = () => troopsOfForces(game.server, [forceOfArmy(game.server, WALL_ARMY)]);
  // One whole defeat: the attack is called up, the warning runs out and the garrison falls. The
  // windows that follow are closed, so that they don't cover the wall's, and then the minute
  // passes after which a refill is due.
  const beBeaten = async () => {
    game.server.gm('rival attack');
    await pass(game, WARNING_SECONDS);
    expect(troops()).toBe(0);
    await game.tap(game.find(MapAttackedCompensateView)!.gBtnGet);
    await game.run(1000);
    game.find(GetRewardTipsPanel)?.close();
    await pass(game, 60);
  };
  await openWall(game);
  await press(game, '自动补兵');
  await beBeaten();
  // After the first tap the supply is off, so the minute has brought nobody. The next tap refills
  // the wall without a wait.
  expect(troops()).toBe(0);
  await press(game, '自动补兵');
  expect(troops()).toBeGreaterThan(0);

  const [defender] = heroesOf(game.server, armyOf(game.server, WALL_ARMY));
  // With 500 soldiers in the barracks, the refill after the second defeat brings exactly 500,
  // which shows that it draws on this stock.
  campAt(game.server, barracksOf(defender)!).stock = 500;
  await beBeaten();
  expect(troops()).toBe(500);
});

test('an ally answers the call, shows his heroes, and is sent home', async () => {
  const game = await enterWorld();
  await openWall(game);
  await press(game, 'gBtnCoDefense', '请求协防');
  expect(game.texts()).toEqual(expect.arrayContaining(['协防部队：0/1', '已向盟友请求协防']));
  // The call alone leaves the count at 0/1. The ally counts when his march is over.
  await pass(game, MARCH);
  expect(game.texts()).toContain('协防部队：1/1');

  await press(game, 'gBtnInfo');
  // The expected text is made from the manager's data, so the test doesn't depend on the strength
  // of the ally's heroes.
  const { heroList } = WarfareManager.getInstance().deployDetailVo!;
  expect(game.texts()).toContain(`${heroList[0].blood}/${heroList[0].totalBlood}`);
  await press(game, 'gBtnClose', '遣返');
  expect(game.texts()).toEqual(expect.arrayContaining(['协防部队：0/1', '尚无盟友前来协防']));
});

test('on a slow line two taps call the allies once, and heroes are shown only over the list of their armies', async () => {
  const game = await enterWorld();
  await visitAlly(game, FULL_ALLY);
  const list = game.find(CoDefenseArmyPanel)!;
  // Answers are slow from here on. The list is closed 200 ms after the tap, so the heroes arrive
  // when it is gone and their window must not open.
  game.delay = 1500;
  await game.tap(game.find(CoDefenseArmyItemView)!.gBtnInfo);
  await game.run(200);
  list.close();
  await game.run(2500);
  expect(game.find(DeployDetailPanel)).toBeNull();

  GameDispatcher.send(EventName.OPEN_CO_DEFENSE_ARMY_PANEL, RoleManager.selfPlayerVo.userId);
  await game.run(2000);
  // The second tap follows after 700 ms, before the answer to the first can be back, so it must
  // not send the command again.
  for (let taps = 0; taps < 2; taps++) {
    await game.tap(list.gBtnAsk);
    await game.run(700);
  }
  await game.run(3000);
  expect(game.server.sentOf(C_CO_DEFENSE_CHAT)).toHaveLength(1);
});

test('an army reinforces an ally, is found in his list and is called back', async () => {
  const game = await enterWorld();
  await visitAlly(game, ALLY);
  expect(game.texts()).toContain('协防部队：1/2');
  // The one army in the city isn't the player's, so there is nothing to call back.
  expect(game.texts()).not.toContain('撤回');
  await press(game, '前往协防', 'gBtnExpedition');
  expect(firstArmy().isCoDefenseGo).toBe(true);
  expect(game.texts()).not.toContain('部队一');

  await pass(game, MARCH);
  await visitAlly(game, ALLY);
  expect(game.texts()).toContain('协防部队：2/2');
  await press(game, '撤回');
  // The army leaves the list as soon as it is called back, but it is idle only after the march
  // home.
  expect(game.texts()).toContain('协防部队：1/2');
  expect(firstArmy().isCoDefensingBack).toBe(true);
  await pass(game, MARCH);
  expect(firstArmy().isLeisure).toBe(true);
});

test('a reinforcement is seen on its way, and is turned back from its ring', async () => {
  const game = await enterWorld();
  await visitAlly(game, ALLY);
  await press(game, '前往协防', 'gBtnExpedition');
  // The client runs for five seconds instead of skipping `MARCH`, so the army is still on its way
  // and can be tapped on the map.
  await game.run(5000);
  expect(game.find(MapAttackEffect)?.march?.isMine).toBe(true);
  await press(game, 'gImgState', 'gBtnOperation3');
  expect(firstArmy().isCoDefensingBack).toBe(true);
  await pass(game, MARCH);
  expect(firstArmy().isLeisure).toBe(true);
  // The army was turned back before it arrived, so the ally must still have just the one helper.
  await visitAlly(game, ALLY);
  expect(game.texts()).toContain('协防部队：1/2');
});

test('a full wall refuses, and the city that was looked at is no target afterwards', async () => {
  const game = await enterWorld();
  await visitAlly(game, FULL_ALLY);
  await press(game, '前往协防', 'gBtnExpedition');
  expect(game.texts().join()).toContain('的城墙已驻满协防部队');
  // A refused army must stay at home and free for other orders.
  expect(firstArmy().isLeisure).toBe(true);

  await visitAlly(game, ALLY);
  await press(game, 'gBtnClose');
  // Closing the list has to clear the target, or the ally's city would still be set when armies
  // are next chosen.
  expect(WarfareManager.getInstance().targetMapVo).toBeNull();
});

test('the cards send an army only where there is a target, and close when the server has agreed', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_SELECT_BATTLE_TEAM_PANEL);
  await game.run(400);
  // Opened without a target, the cards must not offer to send an army out.
  expect(game.texts()).not.toContain('出征');

  const playerId = game.server.world.rivals[24].id;
  GameDispatcher.send(EventName.OPEN_SELECT_BATTLE_TEAM_PANEL, { type: MapBattleTeamItemType.CO_DEFENSE, playerId });
  await game.run(400);
  await game.tap(game.find(MapBattleTeamItemView)!.gBtnFight);
  await game.run(400);
  expect(game.server.sentOf(C_CO_DEFENSE_GO)).toHaveLength(1);
  // The text of the cards' formation button is gone, which shows that the window has closed.
  expect(game.texts()).not.toContain('布阵');
});
