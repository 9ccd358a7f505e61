/*
 * Plays city wars from the player's side, with the client's own windows running against a sandbox
 * server. The helpers build on each other: `open` brings up a window for a tile, `attack` taps a
 * button in it, and `march` sends the army off from the formation window. After that the tests
 * move the server's clock with `skip` and compare the server's state with what the client's
 * manager and screen show. Shortcuts such as `gm` commands and `setForceTroops` set up situations
 * that would take long to reach by play.
 */
import { expect, test } from 'vitest';
import { TRUCE_BUFF } from '#city/buff/buffIds';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { FightState } from '#core/const/FightState';
import { MoneyId } from '#core/money/MoneyId';
import { HonourType } from '#country/nation/constants';
import { charge, owned } from '#sandbox/game/bag/items';
import { setBuffEnd } from '#sandbox/game/buff/buffs';
import { Cities, garrisonOf, setForceTroops, troopsOfForces, wallOf } from '#sandbox/game/cityWar/cities';
import { WARNING_SECONDS } from '#sandbox/game/cityWar/enemies';
import { Wars } from '#sandbox/game/cityWar/Wars';
import { honourOf } from '#sandbox/game/country/honour';
import { BattleLogs } from '#sandbox/game/report/battleLogs';
import { rivalOf } from '#sandbox/game/rivals';
import { sum } from '#sandbox/game/sum';
import { homeOf, tileAt } from '#sandbox/game/warmap/tiles';
import { armyOf } from '#sandbox/game/warmapArmy/Armies';
import { enterWorld } from '#test/game/startClient';
import type { TestGame, Touchable } from '#test/game/TestGame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MapEmbattlePanel } from '../army/MapEmbattlePanel';
import { WarfareMapView } from '../scene/WarfareMapView';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { CityWarCountDownView } from './CityWarCountDownView';
import { CityWarManager } from './CityWarManager';
import { CityWarSelectView } from './CityWarSelectView';
import { C_CITY_BATTLE_READY } from './messages';
import { CITYWAR_FIGHT_TYPE, CityWarCost } from './warRules';

const TOKEN = MoneyId.ATTACK_CITY_TOKEN;
const ENEMY = { x: 116, y: 163 };
const ALLY = { x: 124, y: 163 };

const wars = () => CityWarManager.getInstance();
/**
 * Joins all texts into one string, so that a single pattern can span several labels, as the check
 * of the two prices does.
 */
const screen = (game: TestGame) => game.texts().join('|');

const tap = (game: TestGame, ...places: Touchable[]) => game.tapAll(places, 500);

/**
 * Moves the server's clock, then lets the client run so that it can take in what the server sent
 * meanwhile.
 */
async function skip(game: TestGame, seconds: number) {
  game.server.skip(seconds);
  await game.run(300);
}

async function open(game: TestGame, view: 'OPEN_CITY_WAR_SELECT_VIEW' | 'OPEN_CITY_WAR_COUNT_DOWN_VIEW', pos = ENEMY) {
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP, { pos, updatePos: true });
  // A function, because the tile may arrive only after the map has been entered; each poll looks
  // it up again.
  const city = () => WarfareMapManager.getInstance().getMapVo(pos.x, pos.y);
  // Both the scene and the tile are needed: the event below carries the tile itself, not its
  // position.
  await game.until(() => game.find(WarfareMapView) && city());
  GameDispatcher.send(view, city()!);
  await game.run(500);
}

/**
 * Returns once the army has been sent off, so the war is declared but not yet fought.
 */
async function attack(game: TestGame, button: 'gBtnRaid' | 'gBtnMass') {
  await open(game, EventName.OPEN_CITY_WAR_SELECT_VIEW);
  await tap(game, game.find(CityWarSelectView)![button]);
  await march(game);
}

/**
 * Expects the formation window to be open already.
 */
async function march(game: TestGame) {
  await tap(game, game.find(MapEmbattlePanel)!.gBtnExpedition);
}

test('a raid is paid, fought and plundered, and a minute later the enemy strikes back', async () => {
  const game = await enterWorld();
  const { server } = game;
  const [city, home] = [tileAt(server, ENEMY), tileAt(server, homeOf(server))];
  // Amounts before the raid, against which the cost, the loot and the damage are measured.
  const [tokens, wood, wall] = [owned(server, TOKEN), owned(server, MoneyId.WOOD), wallOf(server, city).defence];
  const copper = owned(server, MoneyId.COPPER_COIN);
  // One soldier in each force of the enemy's first garrison army, so that the player wins and
  // there is loot to check.
  setForceTroops(server, garrisonOf(server, city)[0], () => 1);
  await attack(game, 'gBtnRaid');
  // The token is gone as soon as the army leaves, not after the battle.
  expect(owned(server, TOKEN)).toBe(tokens - 1);
  expect(WarfareMapManager.getInstance().getMapVo(ENEMY.x, ENEMY.y)?.cityWarAtkList).toHaveLength(1);

  await skip(game, 60);
  const [won] = server.state(BattleLogs).all.slice(-1);
  // A report without wood counts as 0 and so fails the next check.
  const loot = won.awards?.find(({ tid }) => tid === MoneyId.WOOD)?.count ?? 0;
  expect(loot).toBeGreaterThan(0);
  // The prestige in the rows of the report must add up to all that the player owns, so none is
  // lost or counted twice.
  expect(sum(won.attackKDA ?? [], ({ prestige = 0 }) => Number(prestige))).toBe(honourOf(server, HonourType.PRESTIGE));
  expect(owned(server, MoneyId.WOOD)).toBe(wood + loot);
  expect(wallOf(server, city).defence).toBeLessThan(wall);
  expect(armyOf(server, 1).state).toBe(FightState.LEISURE);
  expect(wars().hasCityWarWarn()).toBe(false);

  // With the 60 seconds above, 95 have passed since the army left; the enemy's attack has been
  // declared by now but not yet fought.
  await skip(game, 35);
  expect(wars().getCityWarWarnList()).toMatchObject([{ playerId: city.owner?.id, targetX: home.x }]);
  // Counted between the warning and the battle, so that only the counter-attack can explain the
  // drop.
  const troops = troopsOfForces(server, garrisonOf(server, home));
  await skip(game, WARNING_SECONDS);
  expect(wars().hasCityWarWarn()).toBe(false);
  expect(troopsOfForces(server, garrisonOf(server, home))).toBeLessThan(troops);
  expect(server.player.plunderWood).toBeGreaterThan(0);
  // The balance must be exact: the wood at the start, plus the loot, less what the enemy
  // plundered.
  expect(owned(server, MoneyId.WOOD)).toBe(wood + loot - server.player.plunderWood);
  expect(owned(server, MoneyId.COPPER_COIN)).toBe(copper);
  // 3000 is the undamaged wall, as the test of the truce shows.
  expect(server.player.cityDefense).toBeLessThan(3000);
  expect(server.state(BattleLogs).all.slice(-1)).toMatchObject([{ attackerId: city.owner?.id, result: 0 }]);
});

test("a rally's calls bring allies until they are used up, and names in them stay plain words", async () => {
  const game = await enterWorld();
  // The name looks like markup. The windows must show it letter by letter instead of reading it as
  // a tag.
  rivalOf(game.server, tileAt(game.server, ENEMY).owner?.id)!.name = '<b>甲';
  await attack(game, 'gBtnMass');
  // The window shows the calls left before each one is sent: 3/3, then 2/3, then 1/3.
  for (const left of [3, 2, 1]) {
    await open(game, EventName.OPEN_CITY_WAR_COUNT_DOWN_VIEW);
    const before = wars().getAllCityWarList()[0].atkHp;
    await tap(game, '求援');
    expect(screen(game)).toContain(`${left}/3`);
    expect(screen(game)).toContain('<b>甲的城池(116,163)');
    await tap(game, '发往国家');
    await skip(game, 5);
    // Five seconds after the call an ally's troops have joined the attackers.
    expect(wars().getAllCityWarList()[0].atkHp).toBeGreaterThan(before);
  }
  await open(game, EventName.OPEN_CITY_WAR_COUNT_DOWN_VIEW);
  // The fourth tap meets the limit and gets a message instead.
  await tap(game, '求援');
  expect(screen(game)).toContain('求援次数已达上限');

  // This makes 3 × 5 + 30 = 45 seconds, well within the five minutes of the short rally, so the
  // army can still be called back.
  await skip(game, 30);
  expect(armyOf(game.server, 1).state).toBe(FightState.CITY_WAR_DONE);
  PopPanelManager.closeAll();
  await tap(game, '召回');
  await tap(game, '确定');
  // Recalling the army that began the rally ends the war, even though allies have joined it.
  expect(wars().getAllCityWarList()).toEqual([]);
});

test('the report of a rally names an ally whose turn never came', async () => {
  const game = await enterWorld();
  // The garrison is so weak that the player's own army beats it and the ally behind him never
  // fights.
  setForceTroops(game.server, garrisonOf(game.server, tileAt(game.server, ENEMY))[0], () => 1);
  await attack(game, 'gBtnMass');
  await open(game, EventName.OPEN_CITY_WAR_COUNT_DOWN_VIEW);
  await tap(game, '求援', '发往国家');
  await open(game, EventName.OPEN_CITY_WAR_COUNT_DOWN_VIEW);
  // This call isn't sent. It leaves the window with the channels open, to see below that it closes
  // with the battle.
  await tap(game, '求援');
  // Covers the five minutes for which the short rally gathers.
  await skip(game, 300);
  expect(game.texts()).not.toContain('发往国家');
  const [{ attackKDA = [] }] = game.server.state(BattleLogs).all.slice(-1);
  // Names may repeat across rows, so distinct ones are counted: the player and the ally.
  expect(new Set(attackKDA.map(({ playerName }) => playerName)).size).toBe(2);
});

test("an ally's rally can be joined but not called for, and its window closes with the battle", async () => {
  const game = await enterWorld();
  game.server.gm('ally rally');
  await open(game, EventName.OPEN_CITY_WAR_COUNT_DOWN_VIEW);
  expect(game.texts()).not.toContain('求援');
  await tap(game, '参战');
  await march(game);
  // The ally who began the rally and the player who joined it.
  expect(game.server.state(Wars).all[0].attackers).toHaveLength(2);
  await open(game, EventName.OPEN_CITY_WAR_COUNT_DOWN_VIEW);
  await skip(game, 300);
  expect(game.find(CityWarCountDownView)).toBeNull();
});

test('from the list of wars the player joins one whose city he has not seen yet', async () => {
  const game = await enterWorld({ start: 'late' });
  game.server.gm('ally rally');
  GameDispatcher.send(EventName.OPEN_MAP_WAR_LIST);
  await game.run(500);
  // Slow answers, so that the tile of the chosen war is still on its way when the next war breaks
  // out.
  game.delay = 800;
  await tap(game, '参战');
  game.server.gm('rival attack');
  await game.run(1500);
  // The formation window must still name the city of the war he tapped, not that of the later one.
  expect(screen(game)).toContain('(116,163)');
  await march(game);
  await game.run(1500);
  expect(game.server.state(Wars).all[0].attackers).toHaveLength(2);
});

test('each attack has its price, which an office may waive', async () => {
  const game = await enterWorld();
  // Spends all but 2 tokens: too few for the long rally at 3, enough for a raid at 1.
  charge(game.server, [{ tid: TOKEN, count: owned(game.server, TOKEN) - 2 }]);
  await open(game, EventName.OPEN_CITY_WAR_SELECT_VIEW);
  const view = game.find(CityWarSelectView)!;
  await tap(game, '10分钟', view.gBtnMass);
  expect(screen(game)).toMatch(/2\/3.*2\/1/);
  // The refused rally must not lead on to the formation window.
  expect(game.find(MapEmbattlePanel)).toBeNull();

  // The office grants one free war, and the open window has to show it without being opened again.
  game.server.gm('set office 7');
  await game.run(200);
  expect(screen(game)).toContain('剩余1次');
  // The choice stays open below the formation window, and closes when the army leaves.
  await tap(game, view.gBtnMass);
  expect(view.isPop).toBe(true);
  await march(game);
  expect(view.isPop).toBe(false);
  // `time` 2 is the long rally chosen before the office came, so the redrawing of the costs has
  // kept the choice.
  expect(game.server.sentOf(C_CITY_BATTLE_READY)).toMatchObject([{ time: 2, costType: { value: CityWarCost.OFFICE } }]);
});

test('the own camp and a city under truce cannot be attacked, and a truce calls off an attack', async () => {
  const game = await enterWorld();
  const { server } = game;
  const tokens = owned(server, TOKEN);
  // Truces are kept by the owner's id, not by tile; this one lasts 99 seconds.
  server.state(Cities).truces.set(tileAt(server, ENEMY).owner!.id, server.now() + 99);
  for (const [{ x: posX, y: posY }, reason] of [
    [ALLY, '不能攻打本国的城池'],
    [ENEMY, '对方处于免战之中'],
  ] as const) {
    const raid = { type: CITYWAR_FIGHT_TYPE.RAID, timeType: 0, constType: CityWarCost.TOKENS };
    // The request goes out by event, past the windows, so the refusal itself is tested.
    GameDispatcher.send(EventName.REQUEST_CITYWAR_READY, { posX, posY, embattleId: 1, ...raid });
    await game.until(() => screen(game).includes(reason));
  }
  // A refused attack costs nothing.
  expect(owned(server, TOKEN)).toBe(tokens);

  server.gm('rival attack');
  await game.until(() => wars().hasCityWarWarn());
  // The truce begins after the attack was declared, and must still call it off before the wall is
  // hit.
  setBuffEnd(server, TRUCE_BUFF, server.now() + 999);
  await skip(game, WARNING_SECONDS);
  expect(wars().hasCityWarWarn()).toBe(false);
  expect(server.player.cityDefense).toBe(3000);
});

test('wars and warnings end with the logout', async () => {
  const game = await enterWorld();
  game.server.gm('rival attack');
  // Waits until both lists have entries; otherwise finding them empty at the end would prove
  // nothing.
  await game.until(() => wars().hasCityWarWarn() && wars().getAllCityWarList().length);
  GameDispatcher.send(EventName.CLEAR_GAME);
  await game.run(300);
  expect([wars().getCityWarWarnList(), wars().getAllCityWarList()]).toEqual([[], []]);
});
