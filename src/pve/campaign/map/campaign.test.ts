/*
 * Plays the campaign through the real client against a sandbox server: map, attack window,
 * battles, regions, jumps and logins. Most tests enter through `onMap`, which prepares the account
 * with server commands and waits for the map. Then they tap texts or send events, and compare what
 * is on the screen with what the managers hold. Battles are cut short by `fightThrough`, so the
 * tests check what a battle leaves behind and not how it is fought. Time passes only where a test
 * runs or skips it, which is why waits stand between a step and its check.
 */
import { expect, test, vi } from 'vitest';
import { LoadingView } from '#boot/loading/LoadingView';
import { nativeSdkLoginSuccess } from '#boot/page/nativeLogin';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { MoneyId } from '#core/money/MoneyId';
import { ResourceManager } from '#engine/res/ResourceManager';
import { FightController } from '#fight/control/FightController';
import { FightManager } from '#fight/data/FightManager';
import { C_CITY_ATTACK } from '#fight/modes/city/messages';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { LevelUpType } from '#hero/own/messages';
import { BagManager } from '#items/bag/BagManager';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { RoleManager } from '#player/role/RoleManager';
import { owned } from '#sandbox/game/bag/items';
import { lineUpOf } from '#sandbox/game/hero/teams';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld, playGame } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CityEnemyEmbattlePanel } from '../attack/CityEnemyEmbattlePanel';
import { CityPassAwardConfigVo, passAwardsToShow } from '../data/awards';
import { CityState, SWEEP_POWER_ITEM } from '../data/constants';
import { MapManager } from '../data/MapManager';
import { CityBattleTips } from './CityBattleTips';
import { CityMap } from './CityMap';

type Game = Awaited<ReturnType<typeof enterWorld>>;

/**
 * A function and not a constant, so that the manager is asked for anew at each use.
 */
const campaign = () => MapManager.getInstance();
const power = () => RoleManager.selfPlayerVo.citySweepPower;

/**
 * Enters the world, applies the server commands and opens the map. The commands come first, so
 * that the map opens on the state they make, and the windows that came up on entering are closed
 * lest they cover it.
 */
async function onMap(...commands: string[]): Promise<Game> {
  const game = await enterWorld();
  for (const command of commands) game.server.gm(command);
  await game.run(100);
  PopPanelManager.closeAll();
  GameDispatcher.send(EventName.SHOW_CITY_MAP);
  // The map can be there while the loading view still covers it, so both are waited for.
  await game.until(() => game.find(CityMap) && !LoadingView.isShow, 'the map');
  await game.run(400);
  return game;
}

/** Leaves the battle as soon as it is on the screen. */
async function fightThrough(game: Game): Promise<void> {
  // Waits for the battle but doesn't start it: the caller has to have sent the attack already.
  await game.until(() => FightManager.getInstance().fightType === 0, 'the battle');
  await game.run(200);
  FightController.getInstance().fightEnd();
  await game.until(() => game.find(CityMap), 'the map');
  await game.run(400);
}

/**
 * Attacks with the first line-up and returns once the map is back. It suits only attacks that do
 * start a battle, as `fightThrough` would otherwise wait for one in vain.
 */
async function attack(game: Game, cityId: number): Promise<void> {
  GameDispatcher.send(EventName.ATTACK_CITY, { embattleId: 1, cityId });
  await fightThrough(game);
}

// Three cities are taken beforehand, which makes 104 the next one and also the last of the first
// region. The single win therefore has to move the map into chapter 2.
test('a city is looked at, attacked for one power and taken; the map then leads on into the next region', async () => {
  const game = await onMap('pass cities 3');
  await game.tap('广宗');
  await game.run(300);
  // Power is shown as stock and price: 20 in hand, 1 for the attack. Hence the 19 after the
  // battle.
  expect(game.texts()).toEqual(expect.arrayContaining(['4-广宗', '张宝', '后军右翼', '20/1']));
  await game.tap('攻打');
  await fightThrough(game);
  expect(campaign().getCityData(104)).toMatchObject({ state: CityState.PASS, star: 3 });
  expect(power()).toBe(19);
  expect(game.texts()).toEqual(expect.arrayContaining(['第2章 群雄讨董', '5-酸枣']));
  expect(game.find(CityBattleTips)).toBeNull();

  // Without a city's id, the next one is attacked.
  GameDispatcher.send(EventName.ATTACK_CITY, { embattleId: 1 });
  await game.run(200);
  // Set while the battle is on, so that the map finds it when it comes back and shows the tips.
  // They have to be gone again after the 4000 below.
  FightManager.getInstance().isShowCityBattleTip = true;
  await fightThrough(game);
  expect(game.texts()).toEqual(expect.arrayContaining(['6-阳人', '0/小时', '55/小时']));
  await game.run(4000);
  expect(game.find(CityBattleTips)).toBeNull();
});

test('the middle start gains levels on the road, is paid once for a city, and takes a strong one only with stronger heroes', async () => {
  const game = await onMap();
  const level = () => MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel;
  // Id 0 attacks whichever city is next, so the same call moves along the road. Fourteen attacks
  // end with thirteen cities taken: one of them doesn't take its city.
  for (let city = 0; city < 14; city++) await attack(game, 0);
  expect([campaign().getAllPassCityCount(), level()]).toEqual([13, 13]);
  const copperCoin = owned(game.server, MoneyId.COPPER_COIN);
  // 101 has long been taken. Winning it again must leave the copper coins as they were.
  await attack(game, 101);
  expect(owned(game.server, MoneyId.COPPER_COIN)).toEqual(copperCoin);

  // The heroes are trained with what the campaign has paid so far. That is enough for two battles in three.
  for (const { id: heroId } of lineUpOf(game.server, 1).filter((hero) => !!hero)) {
    // The places of the line-up that are empty have been filtered out, since an upgrade needs a
    // hero's id.
    GameDispatcher.send(EventName.HERO_UPGRADE_LEVEL_SEND, { heroId, type: LevelUpType.TEN });
    await game.run(300);
  }
  // Ends at the first win. At two wins in three battles, five losses in a row have a chance of 1
  // in 3^5 = 243.
  for (let tries = 0; tries < 5 && !campaign().isCityPassed(303); tries++) await attack(game, 303);
  expect(campaign().isCityPassed(303)).toBe(true);
});

test('what is out of reach says why, and power comes back by item and by time', async () => {
  const game = await onMap('pass cities 13', 'set sweepPower 0', 'add prop 100218 1');
  // Two different bars: the first city waits for the cities before it, the second for a level of
  // the main city. Neither tap may open the attack window, which is checked after the loop.
  for (const [city, reason] of [
    ['官渡', '请先攻下前面的城池'],
    ['乌巢', '主城达到11级后才能攻打'],
  ]) {
    await game.tap(city);
    await game.run(300);
    expect(game.texts()).toContain(reason);
  }
  expect(game.find(CityEnemyEmbattlePanel)).toBeNull();

  // Catches the event that offers the item, so the test can see which item is meant.
  const heard = intercept(EventName.TIPS_SHOW_GOODS_TIPS_BY_VO);
  await game.run(3000);
  await game.tap('白马');
  await game.run(300);
  await game.tap('攻打');
  expect(heard).toMatchObject([[expect.anything(), { tid: SWEEP_POWER_ITEM }]]);
  // The client itself has to stop the attack. No message may have reached the server.
  expect(game.server.sentOf(C_CITY_ATTACK)).toEqual([]);

  // Using an item takes the id of the entry in the bag, which isn't the item's `tid`.
  const id = BagManager.getInstance().getPropByTid(SWEEP_POWER_ITEM)?.id ?? 0;
  GameDispatcher.send(EventName.USE_PROP_BY_ID, { id, count: 1 });
  await game.run(100);
  game.server.skip(601);
  await game.run(100);
  // Power was set to 0 at the start, so the whole 7 comes from the one item and from the time that
  // was skipped.
  expect(power()).toBe(7);
});

test('the region map changes the region, and a jump opens the next city', async () => {
  const game = await onMap('pass cities 5');
  GameDispatcher.send(EventName.OPEN_CITY_BATTLE_MAP_VIEW);
  await game.run(300);
  // A locked region shows no text to tap, so it is hit by its place. The message names the region
  // before it.
  await game.tap({ x: 228, y: 346 });
  await game.run(300);
  expect(game.texts()).toContain('请先通关群雄讨董');
  // The first region's star tally: four cities with three stars each.
  await game.tap('12/12');
  await game.until(() => game.texts().includes('第1章 黄巾之乱'));

  HandlerUtil.doHandler(HandlerType.OPEN_CITY_MAP_AND_SELECT, [305]);
  await game.until(() => game.find(CityEnemyEmbattlePanel));
  // 305 isn't taken, so the jump leads to the next city instead. The five taken ones are 101 to
  // 104 and 201, which makes it 202. `currentCityId` holds the id of a region, not of a city.
  expect([campaign().attackId, campaign().currentCityId]).toEqual([202, 1]);
});

test('a landscape that fails holds nothing up, and one that comes late stays off the battle', async () => {
  const game = await enterWorld();
  const resources = ResourceManager.getInstance();
  // Bound before the spy replaces it, so that all keys other than landscapes still load as usual.
  const load = resources.load.bind(resources);
  // The mock reads this variable at each call, so giving it a new function later changes the
  // answer without a second spy.
  let landscape = (): Promise<unknown> => Promise.reject(new Error('gone'));
  vi.spyOn(resources, 'load').mockImplementation((key) => (key.includes('cityMap/') ? landscape() : load(key)));
  GameDispatcher.send(EventName.SHOW_CITY_MAP);
  await game.until(() => game.find(CityMap) && !LoadingView.isShow, 'the map');

  // Holds the `resolve` of each pending load. The test thereby decides when the landscapes arrive,
  // which is after the attack has gone out.
  const waiting: (() => void)[] = [];
  landscape = () => new Promise<void>((arrive) => waiting.push(arrive));
  GameDispatcher.send(EventName.SHOW_CITY_MAP, { mapId: 1, notShowLoadView: true });
  GameDispatcher.send(EventName.ATTACK_CITY, { embattleId: 1, cityId: 101 });
  await game.run(300);
  for (const arrive of waiting) arrive();
  await game.run(400);
  expect(game.find(CityMap)).toBeNull();
});

test('a logout in a battle leaves nothing of the campaign, and each account finds its own city and map', async () => {
  const game = await onMap('pass cities 5');
  GameDispatcher.send(EventName.ATTACK_CITY, { embattleId: 1 });
  // Long enough for the attack to go out, but the battle is never ended: the login below cuts it
  // off.
  await game.run(1000);
  const { world } = game.server;
  const logIn = (uid: string) => nativeSdkLoginSuccess(JSON.stringify({ uid, key: '' }));
  const first = world.account;
  logIn('second');
  world.account = 'second';
  world.choose({ start: 'new' });
  world.createRole('孙权', 1);
  // Nothing has been awaited since the login, so the old account's map and scene have to be gone
  // by the time these calls return.
  expect([game.find(CityMap), SceneManager.getInstance().sceneId]).toEqual([null, 0]);
  expect(campaign().getNewestOpenCityVo()?.cityvo).toMatchObject({ id: 101, state: CityState.LOCK, star: 0 });
  expect(campaign().getAllPassCityCount()).toBe(0);

  await playGame(game);
  expect([SceneManager.getInstance().inMainCityMap(), RoleManager.selfPlayerVo.name]).toEqual([true, '孙权']);
  GameDispatcher.send(EventName.SHOW_CITY_MAP);
  await game.until(() => game.texts().includes('1-涿郡'));

  logIn(first);
  await playGame(game);
  GameDispatcher.send(EventName.SHOW_CITY_MAP);
  // Five cities were given and the battle that the logout cut off was for the sixth. It counts as
  // taken, so the seventh is next.
  await game.until(() => game.texts().includes('7-荥阳'));
});

// The columns are the rows, the awards taken, the first index shown and the length. In these cases
// the list begins at 1 or 101 and has at most 200 entries: 250 rows with 120 taken give 101 to
// 250, and 300 with 199 taken give 101 to 300. With 150 of 200 taken it still begins at 1, which
// keeps all 200.
test.each([
  [250, 120, 101, 150],
  [300, 199, 101, 200],
  [300, 50, 1, 200],
  [200, 150, 1, 200],
])('of %i pass awards with %i taken, the list begins at %i and has %i', (rows, taken, first, length) => {
  // Indexes count from 1, so the award at place 0 has index 1.
  const all = Array.from({ length: rows }, (_, at) => Object.assign(new CityPassAwardConfigVo(), { index: at + 1 }));
  const shown = passAwardsToShow(
    all,
    all.slice(0, taken).map(({ index }) => index),
  );
  expect([shown[0].index, shown.length]).toEqual([first, length]);
});

// Each row breaks one condition and leaves the others met, so the reason on the screen can only
// come from that one.
test.each([
  ['a locked city', [], 102, 1, '请先攻下前面的城池'],
  ['an empty team', [], 101, 2, '请先上阵武将'],
  ['no power', ['set sweepPower 0'], 101, 1, '体力不足'],
])('the attack with %s is refused, and costs nothing', async (_, commands, cityId, embattleId, reason) => {
  const game = await onMap(...commands);
  // Read after the commands have run, because one of the rows starts with a power of 0.
  const before = power();
  GameDispatcher.send(EventName.ATTACK_CITY, { embattleId, cityId });
  await game.run(300);
  expect(game.texts()).toContain(reason);
  expect([power(), FightManager.getInstance().isFight]).toEqual([before, false]);
});
