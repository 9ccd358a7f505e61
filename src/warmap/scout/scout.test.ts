/*
 * Plays the scouting windows through a test client and its sandbox server. Each test enters a
 * world of its own, triggers a controller call, a bus event or a server message, lets the game run
 * for a while, and then checks the texts on screen or what was sent. `openScoutsMail` and
 * `detailsOf` prepare the mail tab and the record of a place for several of them.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MailPanelTabType } from '#core/const/MailPanelTabType';
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import { owned } from '#sandbox/game/bag/items';
import { wallOf } from '#sandbox/game/cityWar/cities';
import { make } from '#sandbox/game/records';
import { tileAt } from '#sandbox/game/warmap/tiles';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { WarfareController } from '../army/WarfareController';
import { C_MAP_BATTLE_LOG_BUBBLE } from '../report/messages';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapCheckVo } from '../tile/MapCheckVo';
import { MapCheckMsgVo, MapMsgVo } from '../tile/records';
import { M_MAP_DETECT_LOG } from './messages';

const ENEMY = { x: 115, y: 157 };

async function openScoutsMail(game: TestGame): Promise<void> {
  GameDispatcher.send(EventName.SHOW_MAIL_PANEL, MailPanelTabType.INVESTIGATE);
  await game.run(600);
}

/**
 * Puts the tile into the map store as well, because the time line looks there for the holder's
 * name and not in the record. The given values come last in the merge, so they replace the empty
 * award lists.
 */
function detailsOf(values: Partial<MapCheckVo>, userName: string): MapCheckVo {
  const place = { posX: 10, posY: 10 };
  WarfareMapManager.getInstance().updateOneMapVo(make(MapMsgVo, { ...place, type: values.type, userName }));
  return Object.assign(new MapCheckVo(new MapCheckMsgVo()), { firstAwards: [], outputAwards: [] }, place, values);
}

test('a scout is paid for, and his report opens once and is marked read once', async () => {
  const game = await enterWorld();
  // Read before the scout is sent, so that the price of 500 can be checked as a difference.
  const copper = owned(game.server, MoneyId.COPPER_COIN);
  WarfareController.getInstance().sendInvestigateCMDHandler(ENEMY.x, ENEMY.y);
  await game.run(5500);
  expect(owned(game.server, MoneyId.COPPER_COIN)).toBe(copper - 500);

  await openScoutsMail(game);
  const opened = intercept(EventName.OPEN_INVESTIGATE_DETAILS_PANEL);
  for (const times of [1, 2]) {
    await game.tap('查看详情');
    await game.run(600);
    // The details open on both taps, but the command that marks the report as read goes out only
    // with the first.
    expect([opened.length, game.server.sentOf(C_MAP_BATTLE_LOG_BUBBLE, { list: [''] }).length]).toEqual([times, 1]);
  }
});

test("the report has the city's wall, and says so where there is no army", async () => {
  const game = await enterWorld();
  WarfareController.getInstance().sendInvestigateCMDHandler(ENEMY.x, ENEMY.y);
  await game.run(300);
  WarfareController.getInstance().showInvestigatePanelHandler(1);
  await game.run(400);
  const { defence, most } = wallOf(game.server, tileAt(game.server, ENEMY));
  expect(game.texts()).toEqual(expect.arrayContaining([`${defence}/${most}`, '(115,157)', '【吴】汉水孤舟']));
  // Exactly one such text is expected: a second would mean that another part of the report is
  // empty too.
  expect(game.texts().filter((text) => text === '暂无')).toHaveLength(1);
});

test('the notice leads to the reports, and makes way for them', async () => {
  const game = await enterWorld();
  WarfareController.getInstance().sendInvestigateCMDHandler(ENEMY.x, ENEMY.y);
  await game.run(1000);
  await game.tap('斥候来报');
  await game.run(600);
  expect(game.texts()).toContain('查看详情');
  expect(game.texts()).not.toContain('斥候来报');
});

test("an enemy's names are neither markup nor links, in the row and in the notice", async () => {
  const game = await enterWorld();
  // Both names contain link and tag syntax. The filter below looks for them letter by letter, so a
  // name that had been read as markup would no longer be found.
  const [atkName, atkUnionName] = ['{1$点我}<u>x</u>', '<b>{1}'];
  game.server.send(M_MAP_DETECT_LOG, {
    list: [{ id: 7, atkUserId: 9, atkName, atkUnionName, atkPosX: 3, atkPosY: 4 }],
  });
  await openScoutsMail(game);
  const lines = () => game.texts().filter((text) => text.includes(atkName) && text.includes(atkUnionName));
  expect(lines()).toEqual([expect.stringContaining('(3,4)侦察了我方城池')]);
  await game.tap('查看详情');
  await game.run(400);
  // The row is still there, and the tap has added a second text with both names.
  expect(lines()).toHaveLength(2);
});

test("a city's stores are filled up to four, and its owner is asked for by name", async () => {
  const game = await enterWorld();
  const sent = intercept(EventName.SEND_FRIEND_ADD);
  // Only wood is given, so it comes first, and copper, food and stone are added after it with 0.
  const firstAwards = [{ propId: MoneyId.WOOD, count: 77, leftCount: 77 }];
  GameDispatcher.send(EventName.OPEN_MAP_PLAYER_INFO_PANEL, detailsOf({ type: MapType.PLAYER, firstAwards }, '吕布'));
  await game.run(300);
  expect(game.texts().join(' ')).toContain('木材 77 铜钱 0 粮食 0 石料 0');
  await game.tap('添加好友');
  expect(sent).toEqual([[EventName.SEND_FRIEND_ADD, '吕布']]);
});

test('the time of a held point runs up to its limit', async () => {
  const game = await enterWorld();
  const line = () => game.texts().find((text) => /^\(.*:.*\)$/.test(text));
  // All cases begin 60 seconds after the capture. The limits are 3 seconds ahead, already past,
  // without an owner, and 3 seconds ahead as a point in time. They are functions because each case
  // runs for more than five seconds, so the server's clock has to be read when its turn comes.
  const cases = [
    [MapType.VILLAGE, '吕布', () => 63, /^\(00:01:0/],
    [MapType.VILLAGE, '吕布', () => 30, /^none$/],
    [MapType.VILLAGE, '', () => 63, /^none$/],
    [MapType.CITY_RES, '吕布', () => game.server.now() + 3, /剩余0天00:00:0[1-4]/],
  ] as const;
  for (const [type, owner, limit, shown] of cases) {
    const times = { captureTime: game.server.now() - 60, captureLimitTime: limit() };
    GameDispatcher.send(EventName.OPEN_MAP_POINT_DETAILS_PANEL, detailsOf({ type, ...times }, owner));
    await game.run(300);
    expect(line() ?? 'none').toMatch(shown);
    // Longer than the 3 seconds that are left at most, so the timer must have emptied the line by
    // then.
    await game.run(5000);
    expect(line()).toBeUndefined();
  }
  // `detailsOf` gives an empty output list, which brings up the text for a place that yields
  // nothing.
  expect(game.texts()).toContain('此地没有产出');
});
