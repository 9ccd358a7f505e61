/*
 * Plays the map search in a running game with a test server: choosing a level, sweeping, and
 * answers that arrive late. The tests share one helper that enters the world and opens the drawer.
 * They then tap by text or by component, and judge by the texts on screen, the open windows or the
 * orders that the server received.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MapType } from '#core/const/MapType';
import { RoleManager } from '#player/role/RoleManager';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { C_MAP_MONSTER_SWEEP, C_MAP_SEARCH, M_MAP_SEARCH } from '../tile/messages';
import { SearchPointResPanel } from './SearchPointResPanel';

async function openSearch() {
  const game = await enterWorld();
  GameDispatcher.send(EventName.MOVE_AND_OPEN_SEARCH_POINT_RES_PANEL);
  await game.until(() => game.find(SearchPointResPanel));
  // Finding the panel only proves that it exists, so the game runs on before a test taps anything
  // in it.
  await game.run(1500);
  return { game, panel: game.find(SearchPointResPanel) as SearchPointResPanel };
}

test('the search begins at the next monster, goes no higher, and leads to one', async () => {
  const { game, panel } = await openSearch();
  // Level 4 is the highest beaten here, so the search starts at 4 + 1 = 5. Plus is refused until 5
  // is beaten, and the counter stays at 5/15.
  await game.tap(panel.gBtnPlus);
  await game.until(() => game.texts().includes('请先击败5级流寇'));
  expect(game.texts()).toContain('5/15');
  await game.tap('搜索');
  await game.until(() => game.texts().includes('首杀奖励'), 'the monster’s window');
  expect(game.texts()).toContain('Lv.5');
});

test('the thumb reaches every level of a field, and each kind keeps its level', async () => {
  const { game, panel } = await openSearch();
  await game.tap(panel.gCards.children[1]);
  await game.drag('1级', panel.gBtnPlus);
  expect(game.texts()).toContain('8/8');
  await game.tap({ x: 320, y: 300 });
  await game.run(400);
  expect(panel.stage).toBeNull();

  // Opening for a level 2 monster sets only the monsters' level. The farm card must still hold the
  // 8 it was dragged to, which the order sent below proves.
  GameDispatcher.send(EventName.OPEN_SEARCH_POINT_RES_PANEL, { type: MapType.MONSTER, lv: 2 });
  await game.run(400);
  expect(game.texts()).toContain('2/15');
  await game.tap(panel.gCards.children[1]);
  expect(game.texts()).not.toContain('扫荡一次');
  await game.tap('搜索');
  await game.run(200);
  expect(game.server.sentOf(C_MAP_SEARCH, { levelList: [0] })).toMatchObject([
    { searchType: { value: MapType.FARM }, levelList: [8] },
  ]);
});

test('only beaten monsters are swept, for a marching order each', async () => {
  const { game, panel } = await openSearch();
  const offers = intercept(EventName.OPEN_POWER_BUY_VIEW);
  await game.tap('扫荡一次');
  // Level 5 is still unbeaten, so this sweep is refused without an order. Minus then brings the
  // level down to 4, which may be swept.
  await game.until(() => game.texts().includes('只能扫荡已击败的流寇（最高4级）'));
  await game.tap(panel.gBtnMinus);
  await game.tap('扫荡5次');
  await game.until(() => game.texts().includes('扫荡4级流寇5次，共获得：'));
  await game.run(300);
  expect(game.texts()).toContain('x6000');
  await game.tap('确定');

  // Five sweeps cost five marching orders, so 4 are one too few. The tap must lead to the offer to
  // buy more, and the count of sent sweeps stays at the one from before.
  RoleManager.getInstance().selfPlayerVo.curPower = 4;
  await game.tap('扫荡5次');
  expect(offers).toHaveLength(1);
  expect(game.server.sentOf(C_MAP_MONSTER_SWEEP)).toHaveLength(1);
});

test('an answer that comes after the player has gone home leaves him there', async () => {
  const { game } = await openSearch();
  // The server keeps silent about this search, so that the test can send the answer itself once
  // the player has left the map.
  game.server.instead(C_MAP_SEARCH, () => {}, { levelList: [0] });
  await game.tap('搜索');
  await game.run(100);
  GameDispatcher.send(EventName.SHOW_MAINCITY_MAP);
  await game.run(3000);
  game.server.send(M_MAP_SEARCH, { searchType: MapType.MONSTER, levelList: [5], posList: [{ x: 121, y: 163 }] });
  await game.run(3000);
  expect(WarfareMapManager.getInstance().inMap).toBe(false);
});

test('a late answer leads only to what was searched last, and closes no window that was opened meanwhile', async () => {
  const { game } = await openSearch();
  game.delay = 1500;
  const search = (type: number) =>
    GameDispatcher.send(EventName.MAP_SEARCH_POINT_RES, { searchType: type, level: [1] });
  // Answers take 1500 and the farm search follows 600 later, so the monster's answer comes first,
  // when it is already outdated. The menu that opens must be the farm's.
  search(MapType.MONSTER);
  await game.run(600);
  search(MapType.FARM);
  await game.until(() => game.texts().includes('进攻'), 'the menu');
  expect(game.texts().join()).toContain('农田');

  search(MapType.WOOD);
  // A tap beside the drawer closes it.
  await game.tap({ x: 320, y: 300 });
  await game.run(300);
  await game.tap('武将');
  // This outlasts the delay, so the answer for the wood has arrived while the heroes' window is
  // open.
  await game.run(2500);
  expect(PopPanelManager.hasOpenView()).toBe(true);
});
