/*
 * Runs the tile windows in a simulated client with a sandbox server. The tests enter the world,
 * open windows through bus events or a map entry, let time pass, and then check the texts on
 * screen, the requests that reached the server, or the events that were intercepted. Where a test
 * needs a certain state, it sends server messages itself or replaces the answer to a request.
 */
import { expect, test } from 'vitest';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import { GameManager } from '#core/state/GameManager';
import { RoleManager } from '#player/role/RoleManager';
import { clearTile, tileAt } from '#sandbox/game/warmap/tiles';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { WarfareManager } from '../army/WarfareManager';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapVo } from '../tile/MapVo';
import { C_MAP_SEARCH, C_MAP_VIEW, M_MAP_LIST_UPDATE, M_MAP_VIEW } from '../tile/messages';
import { MapMonsterPanel } from './MapMonsterPanel';
import { MapSpecialResourcePanel } from './MapSpecialResourcePanel';

/**
 * The fields are named as in the check request, and the faked answers spread the same object, so
 * both mean one tile.
 */
const SPOT = { targetX: 121, targetY: 163 };
/**
 * The output window shows this hero as '70/90', and the weight as a load of 900.
 */
const ARMY = [
  { teamId: 1, heroList: [{ place: 2, heroId: 4009, level: 9, quality: 2, leftHp: 70, totalHp: 90, weight: 900 }] },
];

/**
 * `clientTime` can have a fraction; the messages below get whole seconds.
 */
const now = () => Math.floor(GameManager.getInstance().clientTime);
const store = () => WarfareMapManager.getInstance();

async function openFoe(game: TestGame, values: Partial<MapVo>): Promise<MapVo> {
  // The given values come last, so they can replace the type and the position. The tile is
  // returned so that a test can compare it by identity.
  const tile = Object.assign(MapVo.getSpaceVo(122, 161), { type: MapType.MONSTER, ...values });
  GameDispatcher.send(EventName.OPEN_MAP_MONSTER_PANEL, tile);
  await game.run(300);
  return tile;
}

/** Opens a window as the tile's menu does: with the details that the server has answered. */
async function openDetails(game: TestGame, event: 'OPEN_MAP_OUTPUT_PANEL' | 'OPEN_MAP_VILLAGE_DETAIL_PANEL') {
  // The listener is set before the request, so the answer can't be missed. `once` lets the first
  // answer open the window; later ones reach it as updates.
  GameDispatcher.getInstance().once(EventName.MAP_CHECK_VO_UPDATE, ({ data }) => GameDispatcher.send(event, data));
  GameDispatcher.send(EventName.MAP_CHECK_VIEW_SEND, SPOT);
  await game.run(300);
}

test('a monster can be attacked up to the next level, and beyond it only a weaker one searched', async () => {
  const game = await enterWorld();
  const sent = intercept(EventName.OPEN_MAP_EMBATTLE_PANEL, EventName.ENTER_WARFARE_MAP);
  // Each row has a level, the texts that must show and the one that must not. Level 4 is already
  // beaten, 5 is the next first kill, 6 needs 5 beaten first, and 20 needs a city of level 40.
  for (const [level, shown, hidden] of [
    [4, ['击败奖励', 'x1200', '攻击'], '搜索'],
    [5, ['首杀奖励', 'x5000', '攻击'], '搜索'],
    [20, ['主城达到40级后开启', '搜索'], '攻击'],
    [6, ['请先击败5级流寇', '搜索'], '攻击'],
  ] as const) {
    await openFoe(game, { level });
    expect(game.texts()).toEqual(expect.arrayContaining([...shown]));
    expect(game.texts()).not.toContain(hidden);
  }
  // The window of level 6 is still open from the last row, and its search goes out for level 5.
  await game.tap('搜索');
  await game.run(300);
  expect(game.server.sentOf(C_MAP_SEARCH, { levelList: [0] })).toMatchObject([{ levelList: [5] }]);

  // Empties the record, so that the length checked below counts just the attacks from here on.
  sent.length = 0;
  // A target at x 200 lies outside the city's region: the tap brings a message and no event. The
  // near one then accounts for the single event.
  await openFoe(game, { level: 1, posX: 200 });
  await game.tap('攻击');
  await game.until(() => game.texts().includes('只能攻打主城所在区域内的目标'));
  const near = await openFoe(game, { level: 1 });
  await game.tap('攻击');
  expect(sent).toHaveLength(1);
  expect(WarfareManager.getInstance().targetMapVo).toBe(near);
  expect(game.find(MapMonsterPanel)).toBeNull();
});

test('the window of a monster that somebody else has beaten closes with a word', async () => {
  const game = await enterWorld();
  const monster = tileAt(game.server, { x: 122, y: 161 });
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP, { pos: monster, showMenu: true });
  await game.until(() => game.find(MapMonsterPanel), 'the window');
  // Another tile is cleared first, to show that the window reacts to its own tile and not to any
  // change of the map.
  clearTile(game.server, tileAt(game.server, { x: 119, y: 158 }));
  await game.run(500);
  expect(game.find(MapMonsterPanel)).not.toBeNull();
  clearTile(game.server, monster);
  await game.run(500);
  expect([game.find(MapMonsterPanel), game.texts().includes('目标已消失')]).toEqual([null, true]);
});

test('the losses are a newcomer’s while he is one, and follow his talents', async () => {
  const game = await enterWorld();
  const loss = () => game.texts().find((text) => text.endsWith('%'));
  await openFoe(game, { level: 1 });
  // The buff's value is in hundredths of a percent, hence the division by 100.
  expect(loss()).toContain(`：${(SceneManager.getInstance().getNewcomerBuffVo(1)?.value ?? 0) / 100}%`);
  await openFoe(game, { type: MapType.NANBAN, level: 1 });
  // The first event lowers a base of 1500 by 250, which gives 1250, or 12.5%. The second has
  // another type and must leave the text alone.
  GameDispatcher.send(EventName.TALENT_ATTR_BY_TYPE, { type: 31, data: -250 });
  GameDispatcher.send(EventName.TALENT_ATTR_BY_TYPE, { type: 34, data: 900 });
  expect(loss()).toContain('：12.5%');
});

test('a mass against a field boss is called once, and then joined', async () => {
  const game = await enterWorld();
  const sent = intercept(EventName.OPEN_FIELD_BOSS_MASS_PANEL, EventName.REQUEST_FIELD_BOSS_WAR_DATA);
  // The three times stand for no mass yet, one that is still gathering, and one whose time is
  // over. The first opens the panel, the second asks for the war's data, and the third brings just
  // a message.
  for (const countryWarMassTime of [0, now() + 60, now() - 60]) {
    await openFoe(game, { type: MapType.FIELD_BOSS_1, level: 1, countryWarMassTime });
    await game.tap('集结');
  }
  expect(sent.map(([type]) => type)).toEqual(['OPEN_FIELD_BOSS_MASS_PANEL', 'REQUEST_FIELD_BOSS_WAR_DATA']);
  await game.until(() => game.texts().includes('该名阵的集结时间已过'));
});

test('the player’s own gathering counts up and ends; a rival’s only names him, as he is written', async () => {
  const game = await enterWorld();
  // The window takes the owner from the map's tile and the amounts from the details, so both
  // messages must name the same holder.
  const hold = (userId: string, userName: string) => {
    const farm = { type: MapType.FARM, level: 1, userId, userName };
    // A speed of 360,000 an hour is 100 a second, so '300' appears after three seconds. Gathering
    // ends after six.
    const gathering = { captureTime: now(), captureLimitTime: 6, collectSpeed: 360_000, collectCD: 4 };
    const outputAwards = [{ tid: MoneyId.FOOD, count: 5000, leftCount: 4000 }];
    game.server.send(M_MAP_LIST_UPDATE, { mapList: [{ posX: SPOT.targetX, posY: SPOT.targetY, ...farm }] });
    game.server.instead(C_MAP_VIEW, () =>
      game.server.send(M_MAP_VIEW, { detail: { ...SPOT, ...farm, ...gathering, outputAwards, defendingTeam: ARMY } }),
    );
  };
  hold(RoleManager.getInstance().selfPlayerVo.userId, '');
  await openDetails(game, 'OPEN_MAP_OUTPUT_PANEL');
  expect(game.texts()).toEqual(expect.arrayContaining(['已采集：', '70/90', '负重：900']));
  await game.until(() => game.texts().includes('300'), 'three seconds of gathering');
  await game.until(() => game.texts().includes('采集速度：无'));
  expect(game.texts()).not.toContain('70/90');
  // One request opened the window, and one followed at four seconds. The next interval would end
  // at eight, after the gathering.
  expect(game.server.sentOf(C_MAP_VIEW)).toHaveLength(2);

  hold('77', '<b>曹</b>');
  await openDetails(game, 'OPEN_MAP_OUTPUT_PANEL');
  // The name shows with its tags as characters, which proves that it was escaped.
  expect(game.texts()).toContain('采集者：<b>曹</b>');
  expect(game.texts()).not.toContain('已采集：');
});

test('a village asks for its details when a tribute falls due, and not when none is to come', async () => {
  const game = await enterWorld();
  const due = now() + 3;
  game.server.instead(C_MAP_VIEW, () => {
    // The answer changes a second before the tribute is due, because the window rounds the time
    // left and may ask up to half a second early.
    const tributes = now() < due - 1 ? { tributeLeftCount: 1, tributeTime: due } : { isPass: 1 };
    const village = { type: MapType.VILLAGE, level: 1, userId: '77', tributeTotalCount: 3, tributeTotalTime: 60 };
    game.server.send(M_MAP_VIEW, { detail: { ...SPOT, ...village, ...tributes } });
  });
  await openDetails(game, 'OPEN_MAP_VILLAGE_DETAIL_PANEL');
  expect(game.texts()).toEqual(expect.arrayContaining(['1/3', '首占奖励', '纳贡加成：0%']));
  // This runs well past the due time. The count of two below shows that the window asked once at
  // the end and then stopped ticking.
  await game.run(7000);
  expect(game.texts()).toContain('0/3');
  expect(game.texts()).not.toContain('首占奖励');
  expect(game.server.sentOf(C_MAP_VIEW)).toHaveLength(2);
});

test('finds are collected two at a time, and the window closes when one is ready', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP);
  await game.run(3000);
  // Covers 9 by 9 tiles from (116, 156) to (124, 164); index 10, for example, is (117, 157).
  const around = Array.from({ length: 81 }, (_, at) => store().getMapVo(116 + (at % 9), 156 + Math.floor(at / 9)));
  const open = async (id: number) => {
    const tile = around.find((held) => held?.specialResourceId === id) as MapVo;
    GameDispatcher.send(EventName.OPEN_MAP_SPECIAL_RESOURCE_PANEL, tile);
    await game.run(300);
  };
  // Both finds are left in collection, which uses up the limit that the third one then meets.
  for (const [id, price] of [
    [1, '500'],
    [2, '免费'],
  ] as const) {
    await open(id);
    expect(game.texts()).toContain(price);
    await game.tap('采集');
    await game.run(200);
  }
  await open(3);
  expect(game.texts()).toContain('同时采集的特殊资源已达上限');
  // A find in collection opens with its countdown, whose end brings the message and closes the
  // window.
  await open(2);
  await game.run(3000);
  await game.until(() => game.texts().includes('采集完成，可以领取了'));
  expect(game.find(MapSpecialResourcePanel)).toBeNull();
});
