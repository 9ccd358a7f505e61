/*
 * Plays the contest's map in a client with a sandbox server and checks the orders sent, the
 * manager's state and the texts on the screen. `enter` opens the map for every test but the last
 * and returns helpers bound to that one game. The tests steer by game time: they tap or send
 * something, let the game run for a while, and then look. The lengths of these runs matter, since
 * they decide which leg a march is on or whether an answer has come.
 */
import { expect, test, vi } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Container } from '#engine/display/Container';
import { MainCitySceneController } from '#maincity/scene/MainCitySceneController';
import { mapOf } from '#sandbox/game/zhengba/ContestMap';
import { enterWorld } from '#test/game/startClient';
import { ZhengbaArmyOpType } from '../data/constants';
import { C_ZHENGBA_DISPATCH_ARMY, M_ZHENGBA_OTHERS_ARMY_MOVE } from '../data/messages';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { mapLayers } from '../map/mapLayers';
import { ZhengbaMapView } from '../map/ZhengbaMapView';
import { ZhengbaArmyMoveOpItem } from '../troop/ZhengbaArmyMoveOpItem';
import { ZhengbaTroopUnitManager } from '../troop/ZhengbaTroopUnitManager';

// The first run is slow, since the sample's tiles are painted when the camera first reaches them.
vi.setConfig({ testTimeout: 60_000 });

/**
 * The names take their ids by position, so both lists must keep the same order.
 */
const [CHENGDU, JIANGE, HANZHONG, YONGAN, CHANGAN, WANCHENG] = [20126, 20122, 20117, 20123, 20110, 20114];
const map = () => ZhengbaManager.getInstance();
/**
 * Looked up anew on each call, because an update replaces the army's record and a stored one would
 * show old values.
 */
const army = () => map().getArmyInfo(1)!;

async function enter() {
  const game = await enterWorld({ start: 'late', gm: true });
  game.server.gm('join contest');
  await game.run(1000);
  GameDispatcher.send(EventName.SHOW_ZHENGBA);
  // `screenCityIds` is empty until the map is shown, so its length tells when the map is there.
  await game.until(() => map().screenCityIds.length, 'the map');
  await game.run(1000);
  // The tap looks for the city's name, so the camera must first bring the city to the screen. The
  // runs before and after let the camera arrive and the buttons open.
  const tapCity = async (cityId: number) => {
    const { posX, posY } = map().tables.getCityPoint(cityId)!;
    MainCitySceneController.getInstance().cameraMoveTo(posX, posY, 100);
    await game.run(400);
    await game.tap(map().getCityCfgNameById(cityId));
    await game.run(400);
  };
  // Sends the first army listed among the city's buttons. If another city's buttons are still
  // open, a tap on a fixed point comes first.
  const send = async (cityId: number) => {
    if (map().opCityId) await game.tap({ x: 600, y: 330 });
    await tapCity(cityId);
    await game.tap(game.find(ZhengbaArmyMoveOpItem)!);
    await game.run(200);
  };
  // The paths of all dispatch orders since the game began, so an expected list also contains the
  // orders of earlier steps.
  const paths = () => game.server.sentOf(C_ZHENGBA_DISPATCH_ARMY, { path: [0] }).map(({ path }) => path);
  return { game, tapCity, send, paths };
}

test('an army walks leg by leg, is redirected on its way, and is recalled from the HUD', async () => {
  const { game, send, paths } = await enter();
  await send(HANZHONG);
  await game.run(4000);
  const { y } = ZhengbaTroopUnitManager.getInstance().getArmyPoint(army());
  expect([y < 5000 && y > 4500, map().opCityId, game.texts().includes('成都→剑阁')]).toEqual([true, 0, true]);

  // The recall must come on the second leg: only then does the new path begin with 剑阁 instead of
  // 成都.
  await game.until(() => army().moveInfo.nextCity === HANZHONG, 'the second leg');
  await game.run(600);
  await game.tap('剑阁→汉中');
  await game.tap('召回');
  await send(YONGAN);
  // The leg under way stays at the head of a new path. On the way from 剑阁 to 汉中, a recall gives
  // these two cities and then the way back through 剑阁 to 成都; the next order extends this to
  // YONGAN.
  expect(paths()).toEqual([
    [CHENGDU, JIANGE, HANZHONG],
    [JIANGE, HANZHONG, JIANGE, CHENGDU],
    [JIANGE, HANZHONG, JIANGE, CHENGDU, YONGAN],
  ]);
  game.server.skip(60);
  await game.run(1000);
  expect([army().cityId, army().actionState]).toEqual([YONGAN, ZhengbaArmyOpType.DEFEND]);
});

test('on a slow line armies leave one after another, and none gets a new goal before the answer', async () => {
  const { game, tapCity, paths } = await enter();
  // `number` counts from 1. The parent can have other children too, so they are filtered by class
  // before the item is picked.
  const sendNumber = async (number: number, cityId: number) => {
    await tapCity(cityId);
    const items = game.find(ZhengbaArmyMoveOpItem)!.parent!.children;
    await game.tap(items.filter((item) => item instanceof ZhengbaArmyMoveOpItem)[number - 1]);
    await game.tap({ x: 600, y: 330 });
  };
  // Set after `enter`, so that only the orders are slowed. The third order comes while the first
  // is still unanswered, and so it adds no path.
  game.delay = 5000;
  await sendNumber(1, JIANGE);
  await sendNumber(2, JIANGE);
  await sendNumber(1, YONGAN);
  await game.run(5000);
  expect(paths()).toEqual([
    [CHENGDU, JIANGE],
    [CHENGDU, JIANGE],
  ]);
});

test('a closed city, one without a route and a foreign capital are refused; an away order is cancelled first', async () => {
  const { game, tapCity, send, paths } = await enter();
  await tapCity(20101);
  expect(game.texts()).toContain('敌方都城戒备森严，无法靠近');
  await send(CHANGAN);
  expect(game.texts()).toContain('该城池每日12点至14点、20点至22点可以进攻');
  await send(WANCHENG);
  // The empty list shows that none of the three refused cities led to an order to the server.
  expect([game.texts().includes('没有通往宛城的道路，请先攻下沿途城池'), paths()]).toEqual([true, []]);

  game.server.gm(`contest away 1 ${JIANGE}`);
  await send(YONGAN);
  await game.run(400);
  // The order for an army that is away waits for this confirmation. Afterwards `isAfk` is 0 and
  // the new destination is set.
  await game.tap('确定');
  await game.run(200);
  expect([army().isAfk, army().destination]).toEqual([0, YONGAN]);
});

test('marches are merged by owner and army, and those that are over or his own get no troop', async () => {
  const { game } = await enter();
  const now = game.server.now();
  const leg = {
    id: 77,
    name: '过客',
    armyNumber: 1,
    camp: 2,
    curCity: CHENGDU,
    nextCity: JIANGE,
    startTime: now,
    endTime: now + 9,
  };
  const own = { ...leg, id: game.server.player.id, name: '自己' };
  const over = { ...leg, id: 78, name: '迟到', endTime: now - 1 };
  // The first and last entries share owner and army number, so the last replaces the first. `own`
  // is dropped by its id, and `over` has already ended.
  game.server.send(M_ZHENGBA_OTHERS_ARMY_MOVE, { list: [leg, own, over, { ...leg, nextCity: YONGAN }] });
  await game.run(300);
  const { addList, updateList, deleteList } = map().otherArmyMoveInfo;
  // The replaced march is new to the client and was also updated within the message, so YONGAN is
  // in both the first and the second list. JIANGE in the third list comes from `over`.
  expect([addList, updateList, deleteList].map((list) => list.map(({ nextCity }) => nextCity))).toEqual([
    [YONGAN],
    [YONGAN],
    [JIANGE],
  ]);
  expect(game.texts().filter((text) => ['过客', '自己', '迟到'].includes(text))).toEqual(['过客']);
});

test('the map lives on after a replay, keeps its place over a reconnection, and ends with the logout', async () => {
  const { game, tapCity } = await enter();
  const watched = () => mapOf(game.server).watched;
  await tapCity(WANCHENG);
  const replay = new Container();
  LayerManager.sceneLayerAddChild(replay);
  // With another scene on top, the map must stop watching cities, close the buttons and remove its
  // troops, but come back once the replay is gone.
  SceneManager.getInstance().sceneId = 0;
  await game.run(200);
  expect([watched(), map().opCityId, mapLayers().sceneTroopLayer.numChildren]).toEqual([[], 0, 0]);
  LayerManager.sceneLayerRemoveChild(replay);
  await game.run(200);
  expect([watched().includes(WANCHENG), SceneManager.getInstance().inZhengbaMap()]).toEqual([true, true]);

  // After a reconnection, the player is in his city.
  game.server.drop();
  await game.run(9000);
  expect([watched(), game.find(ZhengbaMapView)]).toEqual([[], null]);
  GameDispatcher.send(EventName.SHOW_ZHENGBA);
  // No city is tapped after the reconnection, so WANCHENG is watched only if the map opens at its
  // earlier place.
  await game.until(() => watched().includes(WANCHENG), 'the place that he has left');

  GameDispatcher.send(EventName.CLEAR_GAME);
  await game.run(500);
  expect([map().armies.armyInfoList, Object.values(mapLayers()).filter((layer) => layer.numChildren)]).toEqual([
    [],
    [],
  ]);
});

test("a late answer to a march leaves another city's buttons open", async () => {
  const { game, tapCity } = await enter();
  await tapCity(HANZHONG);
  // The answer is still under way when YONGAN's buttons open, and arrives during the last run.
  game.delay = 2500;
  await game.tap(game.find(ZhengbaArmyMoveOpItem)!);
  await game.run(100);
  await game.tap({ x: 600, y: 330 });
  await game.run(100);
  await tapCity(YONGAN);
  await game.run(4000);
  // The destination proves that the answer has come; the open city proves that it closed nothing.
  expect([army().destination, map().opCityId]).toEqual([HANZHONG, YONGAN]);
});

test('a competition that ends during a battle leads home after it', async () => {
  const { game } = await enter();
  const battle = new Container();
  LayerManager.sceneLayerAddChild(battle, true);
  // The stage changes while the battle covers the map, so the way home can only be checked after
  // the battle is removed.
  game.server.gm('next contest stage');
  await game.run(1000);
  LayerManager.sceneLayerRemoveChild(battle);
  await game.run(4000);
  expect([game.find(ZhengbaMapView), SceneManager.getInstance().inMainCityMap()]).toEqual([null, true]);
});

test('a competition that ends behind the clouds on the way to its map still leads home, and says why', async () => {
  // `enter` would wait until the map is shown, but here the stage has to end before that.
  const game = await enterWorld({ start: 'late', gm: true });
  game.server.gm('join contest');
  await game.run(1000);
  GameDispatcher.send(EventName.SHOW_ZHENGBA);
  await game.run(200);
  game.server.gm('next contest stage');
  await game.until(() => game.find(ZhengbaMapView), 'the map');
  await game.until(() => game.texts().includes('争鼎已休战'), 'the reason');
  await game.run(3000);
  expect([game.find(ZhengbaMapView), SceneManager.getInstance().inMainCityMap()]).toEqual([null, true]);
});
