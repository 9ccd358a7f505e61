/*
 * Runs the tile menu in a test client against a test server. Most tests open the menu on a tile
 * through openMenu, tap buttons by their text or by object, and then check the texts on screen,
 * the intercepted events or the commands that the server received. Between steps the tests let
 * game time pass with run or until, so that windows, replies and updates have time to arrive. Some
 * tests send server messages or change the tile's own record, to see that the open menu follows
 * it.
 */
import { expect, test } from 'vitest';
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MapType } from '#core/const/MapType';
import { GameManager } from '#core/state/GameManager';
import { RoleManager } from '#player/role/RoleManager';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { M_MANOR_LIST } from '../army/messages';
import { WarfareManager } from '../army/WarfareManager';
import { MapLandItemView } from '../lands/MapLandItemView';
import { MapLandView } from '../lands/MapLandView';
import { WarfareMap } from '../scene/WarfareMap';
import { C_MAP_DETECT, InvestigateMsgVo } from '../scout/messages';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapCheckVo } from '../tile/MapCheckVo';
import { MapAreaType, MapConst, MapState } from '../tile/MapConst';
import { MapVo } from '../tile/MapVo';
import { C_BOOKMARK_CHANGE, M_BOOKMARK_LIST, M_MAP_VIEW } from '../tile/messages';
import { MapGridMenuView } from './MapGridMenuView';
import { OperationType as Op } from './OperationType';
import { operationsOf, sharedNameOf } from './tileOffers';

/**
 * The tests rely on what stands at these two places: here a level 1 village that can be attacked,
 * below it another player's city.
 */
const VILLAGE = { x: 122, y: 163 };
const ENEMY = { x: 115, y: 157 };

/**
 * Enters the world and opens the menu on a tile. The caller also gets reopen, for tests that need
 * the menu again after a button has led away from it.
 */
async function openMenu(pos: { x: number; y: number }) {
  const game = await enterWorld();
  const menu = MapGridMenuView.getInstance();
  const reopen = async () => {
    GameDispatcher.send(EventName.ENTER_WARFARE_MAP, { pos, showMenu: true });
    // Being shown is not enough: the menu must also be visible, and the loading view must have
    // finished.
    await game.until(() => menu.isShow && menu.visible && LoadingSceneView.getInstance().isFinish, 'the menu');
    await game.run(1000);
  };
  await reopen();
  // The record is read after the menu is open, and the cast relies on its being in the store by
  // then. Tests change this record and dispatch its update event to make the menu react.
  return { game, menu, reopen, tile: WarfareMapManager.getInstance().getMapVo(pos.x, pos.y) as MapVo };
}

test('the buttons go by what stands on the tile and who holds it', async () => {
  await openMenu(VILLAGE);
  // Each call fills a new MapVo, so nothing leaks from case to case. The details can be partial
  // because operationsOf reads just campId and mapState from them.
  const offered = (tile: Partial<MapVo>, details: Partial<MapCheckVo>) =>
    operationsOf(Object.assign(new MapVo(), tile), details as MapCheckVo);
  // Camp 1 is the player's own, and 刘备 below is the player's name. That is why the village-like
  // FARM tile loses ATTACK for camp 1, and why 关羽, of the same camp, gets CO_DEFENSE instead of
  // ENTER.
  const [ours, theirs] = [{ campId: 1 }, { campId: 2 }];
  const cases: [Partial<MapVo>, Partial<MapCheckVo>, Op[]][] = [
    [{ type: MapType.FARM }, { campId: 0 }, [Op.CHECK_INFO, Op.ATTACK]],
    [{ type: MapType.FARM }, ours, [Op.CHECK_INFO]],
    [{ type: MapType.PLAYER, userName: '刘备' }, ours, [Op.MAIN_CITY_BUFF, Op.ENTER]],
    [{ type: MapType.PLAYER, userName: '关羽' }, ours, [Op.CHECK_INFO, Op.CO_DEFENSE]],
    [{ type: MapType.CITY_RES, declareCamp: [1] }, theirs, [Op.INTRODUCE, Op.CHECK_INFO, Op.COUNTRY_WAR_JOIN]],
    [
      { type: MapType.CITY_RES },
      { ...ours, mapState: MapState.RUN_FOR },
      [Op.INTRODUCE, Op.CHECK_INFO, Op.COUNTRY_WAR_LAUNCH, Op.RUN_FOR, Op.LEVY],
    ],
  ];
  for (const [tile, details, buttons] of cases) expect(offered(tile, details)).toEqual(buttons);

  // Land can be seized on merged servers only. The switch comes after the cases above, so that it
  // can't add SEIZE to their lists.
  Object.defineProperty(GameManager.getInstance(), 'isMergeServer', { value: true });
  const royal = WarfareMapManager.getInstance().mapAreaConfig.find(({ type }) => type === MapAreaType.CITY_HUANG);
  // A new MapVo counts as empty land, hence MOVING_CITY. The royal area's corner has no seizing
  // camp here that is the player's own, so SEIZE comes first; (0, 0) lies outside that area and
  // gets no SEIZE.
  expect(offered({ posX: royal?.x1, posY: royal?.y1 }, {})).toEqual([Op.SEIZE, Op.MOVING_CITY]);
  expect(offered({ posX: 0, posY: 0 }, {})).toEqual([Op.MOVING_CITY]);
});

test('an attack on a village hands it to the formation window', async () => {
  const { game, menu, tile } = await openMenu(VILLAGE);
  const heard = intercept(EventName.OPEN_MAP_EMBATTLE_PANEL);
  // These are the details of the tile that was tapped before.
  game.server.send(M_MAP_VIEW, { detail: { targetX: ENEMY.x, targetY: ENEMY.y } });
  await game.run(1000);
  // The village's texts must stay, although details that name the enemy's tile were the last to
  // arrive.
  expect(game.texts()).toEqual(expect.arrayContaining(['1级村庄', '剩余纳贡：5']));
  await game.tap('进攻');
  // The target has to be set by the time the window is asked for, as the event itself carries no
  // tile.
  expect([heard.length, WarfareManager.getInstance().targetMapVo, menu.isShow]).toEqual([1, tile, false]);
});

test('on a slow line, the menu survives a second tap, and its buttons stay until something else stands there', async () => {
  const { game, menu, tile } = await openMenu(VILLAGE);
  const map = game.find(WarfareMap) as WarfareMap;
  // The position is worked out at each tap, so it still hits the village if the map has moved in
  // the meantime.
  const tapTile = () => game.tap(map.toGlobal(MapConst.getCentreByGridPos(VILLAGE.x, VILLAGE.y)));
  await tapTile();
  // With replies 1500 ms late, the next two taps, 600 ms apart, both fall before the first reply.
  game.delay = 1500;
  await tapTile();
  await game.run(600);
  await tapTile();
  await game.until(() => menu.visible && menu.gGroupInfo.alpha === 1, 'the menu');

  // An update that changes nothing must not take the buttons away. The loop watches for 20 times
  // 100 ms, which is longer than the delay of 1500 ms, so it covers both the wait and the moment
  // of the reply.
  tile.dispatchEventWith(MapVo.MAP_VO_UPDATE);
  for (let i = 0; i < 20; i++) {
    await game.run(100);
    expect([menu.gGroupInfo.alpha, game.texts().includes('进攻')]).toEqual([1, true]);
  }
  // Now the village is gone. Its attack button must vanish at once, long before the reply, while
  // the button of the empty land may wait for it.
  Object.assign(tile, { type: MapType.SPACE }).dispatchEventWith(MapVo.MAP_VO_UPDATE);
  await game.run(100);
  expect(game.texts()).not.toContain('进攻');
  await game.run(2000);
  expect(game.texts()).toContain('迁城');
});

test("an enemy's name is no markup; he is scouted for a price, and attacked by way of the choice of war", async () => {
  const { game, tile, reopen } = await openMenu(ENEMY);
  const heard = intercept(EventName.OPEN_MAP_EMBATTLE_PANEL, EventName.OPEN_CITY_WAR_SELECT_VIEW);
  // The names look like tags. If they were parsed as markup, the tags would be missing from the
  // shown texts.
  Object.assign(tile, { userName: '<b>孙</b>', unionName: '<u>' }).dispatchEventWith(MapVo.MAP_VO_UPDATE);
  await game.run(1000);
  expect(game.texts()).toEqual(expect.arrayContaining(['<b>孙</b>', '[<u>]<b>孙</b>']));
  expect(sharedNameOf(tile)[0]).toBe('<b>孙</b>');

  await game.tap('进攻');
  await game.run(400);
  await game.tap('确定');
  // The formation event is intercepted too, so this also proves that the attack did not go
  // straight to the formation window.
  expect(heard).toEqual([[EventName.OPEN_CITY_WAR_SELECT_VIEW, tile]]);
  // The target stays empty until a kind of war is chosen; otherwise a cancelled attack would leave
  // it behind.
  expect(WarfareManager.getInstance().targetMapVo).toBeNull();

  await reopen();
  // Power below 1 brings the refusal instead of the question.
  RoleManager.getInstance().selfPlayerVo.curPower = 0;
  await game.tap('进攻');
  await game.until(() => game.texts().includes('军令不足'), 'the refusal');

  await reopen();
  await game.tap('侦察');
  await game.run(400);
  await game.tap('确定');
  // The power is still 0 here: scouting asks for money, not for power.
  expect(game.server.sentOf(C_MAP_DETECT)).toHaveLength(1);
});

test('the star lights only for a list that has the tile; the bookmark is found and deleted under lands', async () => {
  const { game, menu } = await openMenu(VILLAGE);
  // This list lacks the village, so its arrival must neither light the star nor announce a
  // success.
  game.server.send(M_BOOKMARK_LIST, { list: [{ posX: 1, posY: 1 }] });
  await game.run(300);
  expect(game.texts()).not.toContain('收藏成功');
  expect(menu.gImgCollect.source).toContain('collectIcon_0');

  await game.tap(menu.gImgCollect);
  await game.run(400);
  await game.tap('确定');
  await game.until(() => game.texts().includes('收藏成功'), 'the bookmark');
  expect(menu.gImgCollect.source).toContain('collectIcon_1');

  await game.tap('收藏坐标');
  await game.until(() => game.texts().includes('(122,163)'), 'its row');
  await game.tap((game.find(MapLandItemView) as MapLandItemView).gBtnDelete);
  await game.run(400);
  await game.tap('确定');
  await game.run(400);
  // One change added the bookmark and the other deleted it.
  expect(game.server.sentOf(C_BOOKMARK_CHANGE)).toHaveLength(2);
  // This holds because the deleted row was the last one shown.
  expect(game.find(MapLandItemView)).toBeNull();
  expect(menu.gImgCollect.source).toContain('collectIcon_0');
});

test('lands are listed by rising level, and lead to their tiles', async () => {
  const { game } = await openMenu(VILLAGE);
  // The lands differ in x and level only, which is enough to tell the rows and groups apart.
  const land = (posX: number, level: number) => ({ posX, posY: 150, level, type: MapType.VILLAGE });
  game.server.send(M_MANOR_LIST, { list: [land(110, 3), land(111, 1), land(112, 3)] });
  await game.run(200);
  // The server's list starts with level 3, but the groups come out as level 1 with one land, then
  // level 3 with two.
  expect(game.texts().filter((text) => text.startsWith('领地Lv'))).toEqual(['领地Lv1:1', '领地Lv3:2']);
  await game.tap('领地Lv1:1');
  await game.run(200);
  // The second list arrives while the level 1 group is open. Its count and rows must follow
  // without another tap.
  game.server.send(M_MANOR_LIST, { list: [land(111, 1), land(113, 1)] });
  await game.run(200);
  expect(game.texts()).toEqual(expect.arrayContaining(['领地Lv1:2', '(111,150)', '(113,150)']));
  await game.tap((game.find(MapLandItemView) as MapLandItemView).gBtnGo);
  await game.run(200);
  // The first row is the land at x 111, so its button moves the map there and closes the window.
  expect(game.find(WarfareMap)?.centre).toEqual({ x: 111, y: 150 });
  expect(game.find(MapLandView)?.isShow).toBe(false);
});

test("scouts' notices come one after the other", async () => {
  const game = await enterWorld();
  // Both notices are sent at the same moment, so the second has to wait for the first. Its name
  // also holds a tag that must be shown as text.
  for (const atkName of ['甲', '<b>乙'])
    GameDispatcher.send(EventName.SHOW_INVESTIGATE_LOG_TIPS, Object.assign(new InvestigateMsgVo(), { atkName }));
  const notices = async (milliseconds: number) => {
    await game.run(milliseconds);
    return game.texts().filter((text) => text.endsWith('侦察了你的主城'));
  };
  // The checks fall at 4500, 6000 and 10500 ms: the first notice still stands, then the second has
  // replaced it, then both are gone.
  expect(await notices(4500)).toEqual(['甲侦察了你的主城']);
  expect(await notices(1500)).toEqual(['<b>乙侦察了你的主城']);
  expect(await notices(4500)).toEqual([]);
});
