/*
 * Plays through the reports as a player would: each test enters a fresh game, gets logs from the
 * sandbox server, taps through the mail and checks the texts, windows and commands that result.
 * The helpers wait after each action, since the client needs game time to react. Buttons are found
 * by their Chinese labels.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MailPanelTabType as Tab } from '#core/const/MailPanelTabType';
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { FightType } from '#fight/data/enums';
import { FightManager } from '#fight/data/FightManager';
import { RoleManager } from '#player/role/RoleManager';
import type { Values } from '#sandbox/game/records';
import { BattleLogs } from '#sandbox/game/report/battleLogs';
import { MailManager } from '#social/mail/MailManager';
import { MailPanel } from '#social/mail/MailPanel';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import type { LumScroller } from '#ui/list/LumScroller';
import { WarfareManager } from '../army/WarfareManager';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapBattleLogType } from '../tile/MapConst';
import { FightKDAItemView } from './kda/FightKDAItemView';
import { MapFieldBossReportPanel } from './MapFieldBossReportPanel';
import { MapFightDetailsPanel } from './MapFightDetailsPanel';
import { C_BATTLE_LOG_SHARE, M_GET_MAP_BATTLE_LOG, M_MAP_BATTLE_LOG, type MapReportMsgVo } from './messages';

const FIRST_ROW = { x: 420, y: 250 };
const warfare = () => WarfareManager.getInstance();
const player = () => RoleManager.getInstance().selfPlayerVo;
const screen = (game: TestGame) => game.texts().join('|');

/**
 * Without a tab, the panel itself chooses where to open.
 */
async function openMail(game: TestGame, tab?: number) {
  GameDispatcher.send(EventName.SHOW_MAIL_PANEL, tab);
  await game.run(400);
}

/**
 * Taps one step after another, each a label or a point, with time between them for windows to
 * open.
 */
async function tap(game: TestGame, ...steps: Parameters<TestGame['tap']>[0][]) {
  for (const step of steps) {
    await game.tap(step);
    await game.run(300);
  }
}

async function receive(game: TestGame, ...logs: Values<MapReportMsgVo>[]) {
  // Logs are numbered 900, 901 and so on in the order given. `...log` comes last, so a test can
  // replace the id or the time.
  game.server.send(M_MAP_BATTLE_LOG, { logs: logs.map((log, at) => ({ fightId: `${900 + at}`, time: 2e9, ...log })) });
  await game.run(100);
}

test('a fight is read, shared until it costs gold, deleted; the others are marked and cleared', async () => {
  const game = await enterWorld({ gm: true });
  game.server.gm('add reports');
  await game.run(100);
  await openMail(game, Tab.FIGHT);
  // Asks to delete the read logs while none has been read, so only a notice appears.
  await tap(game, '删除已读');
  expect(screen(game)).toContain('没有可以删除');
  await tap(game, FIRST_ROW);
  expect(game.texts()).toEqual(expect.arrayContaining(['+12400', '820/1000']));

  const gold = MoneyUtil.getMoneyCountByTid(MoneyId.GOLD_COIN);
  for (const channel of ['世界', '地区', '国家']) {
    // The server refuses a share that comes too soon after another, so the test waits before each.
    await game.run(3000);
    await tap(game, '分享', channel);
  }
  await game.run(3000);
  // The three shares above were free. This fourth one has a price, so it needs a confirmation and
  // takes 10 gold.
  await tap(game, '分享', '世界', '确定');
  // World, area, nation and world again, as the numbers of their channels.
  expect(game.server.sentOf(C_BATTLE_LOG_SHARE).map(({ channel }) => channel.value)).toEqual([1, 5, 3, 1]);
  expect(MoneyUtil.getMoneyCountByTid(MoneyId.GOLD_COIN)).toBe(gold - 10);

  await tap(game, '删除', '确定');
  // Only the opened report is gone; the other log of this tab stays.
  expect(warfare().getFightLogs(Tab.FIGHT)).toMatchObject([{ type: MapType.CITY_RES }]);
  await tap(game, '全部已读', '删除已读', '确定');
  expect(screen(game)).toContain('暂时没有战报');
  // The other two tabs are only marked as read. With the fight tab already empty, nothing unread
  // is left and the state falls to 0.
  await tap(game, '讨伐', '全部已读', '采集', '全部已读');
  expect(warfare().getFightLogBubbleState()).toBe(0);
});

test('the mail opens at its news, and a report leads to its replay and to its tile', async () => {
  const game = await enterWorld();
  // With no letters left, the reports are the only news that the mail can open at.
  MailManager.getInstance().gMailList.clear();
  await openMail(game);
  await tap(game, FIRST_ROW);
  expect(game.find(MapFieldBossReportPanel)).not.toBeNull();
  // A point just inside the link, turned into coordinates of the whole screen for the tap.
  await tap(game, game.find(MapFieldBossReportPanel)!.gDefender.gLink.toGlobal({ x: 30, y: 10 }));
  await game.until(() => WarfareMapManager.getInstance().inMap);
  // Following the link has closed the report and also the mail below it.
  expect([game.find(MailPanel), game.find(MapFieldBossReportPanel)]).toEqual([null, null]);

  await openMail(game);
  await tap(game, FIRST_ROW, '回放');
  await game.until(() => FightManager.getInstance().isFight);
  expect(FightManager.getInstance().fightType).toBe(FightType.FIGHT_WARFARE_MAP_COUNTRY);
});

test('what has no details is read at sight, and opens nothing', async () => {
  const game = await enterWorld();
  // Of these three, the first two are listed in the fight tab and the famous boss in another. A
  // result above 1 means that there was no fight.
  await receive(
    game,
    { type: MapType.SEIZE },
    { type: MapType.PLAYER, result: 3 },
    { type: MapType.FAMOUS_BOSS, result: 2 },
  );
  await openMail(game, Tab.FIGHT);
  await tap(game, FIRST_ROW, '讨伐', FIRST_ROW);
  const marks = [...game.server.state(BattleLogs).readMarks.get(MapBattleLogType.WAR_SITUATION)!];
  // A mark is a tab and an id. Log 901 is marked although only the first row was tapped, since
  // seeing such a row is enough. Sorting makes the order of marking irrelevant.
  expect(marks.sort()).toEqual(['1|902', '3|900', '3|901']);
  expect(screen(game)).toContain('名将已经离去');
});

test('a defender reads his losses, names stay inert, and only the players in sight are made', async () => {
  const game = await enterWorld();
  // Holds both kinds of markup that a label might read, and has to appear on the screen letter by
  // letter.
  const attackName = '<b>甲</b>{1$乙}';
  // `n >> 3` gives eight heroes in a row the same player: 0 to 7 belong to 1000, and 312 to 319 to
  // 1039, so there are 40 players.
  const attackKDA = Array.from({ length: 320 }, (_, n) => ({ type: 1, tid: 4009, playerId: `${1000 + (n >> 3)}` }));
  await receive(game, {
    type: MapType.PLAYER,
    attackName,
    attackKDA,
    campId: player().campid,
    defendKDA: [{ playerId: player().userId }],
    lossAwards: [{ tid: MoneyId.FOOD, count: 70 }],
  });
  await openMail(game, Tab.FIGHT);
  expect(screen(game)).toMatch(/<b>甲<\/b>\{1\$乙\} 来犯.* 防守失败/);
  await tap(game, FIRST_ROW);
  expect(game.find(MapFightDetailsPanel)?.gAttacker.gTxtName.text).toContain(attackName);
  // The player is the defender, so he sees `lossAwards`, with the count of 70 turned negative.
  expect(game.texts()).toContain('-70');
  // Making every unit's view would give at least 320 texts of kills; the limit shows that the
  // columns make only what is in sight.
  expect(game.texts().filter((text) => text.startsWith('歼敌')).length).toBeLessThan(40);

  const first = game.find(FightKDAItemView)!;
  // Rows start open, so this tap closes the first one.
  await tap(game, first.gBg);
  const [, second] = (game.find(MapFightDetailsPanel)!.gColumns.children[0] as LumScroller).shownCells;
  // A closed row is 100 high, and the next one starts after a gap of 4. This proves that the
  // column moves up when a row shrinks.
  expect([first.height, second!.y - first.y]).toEqual([100, 104]);
});

test("a shared report is the sharer's: his defeat, his replay, and nothing to delete", async () => {
  const game = await enterWorld();
  // The attacker is the sharer, not the player of this client, and result 1 means that the
  // attacker lost.
  const log = { fightId: '7', type: MapType.FIELD_BOSS_2, result: 1, attackerId: '55' };
  game.server.send(M_GET_MAP_BATTLE_LOG, { playerId: '55', campId: 2, logs: [log] });
  await game.run(300);
  expect(screen(game)).toContain('未能破阵');
  // The buttons to delete and share, and the one to fetch an award, must be missing.
  expect(screen(game)).not.toMatch(/删除|分享|前往领取/);
  // Has to be set up before the tap, or the request would go unrecorded.
  const heard = intercept(EventName.REQUEST_FIGHT_REPLAY);
  await tap(game, '回放');
  // The replay is asked for from the sharer's side: his id, and as an attack.
  expect(heard).toMatchObject([[EventName.REQUEST_FIGHT_REPLAY, { fightId: '7', playerId: '55', isDefence: false }]]);
});
