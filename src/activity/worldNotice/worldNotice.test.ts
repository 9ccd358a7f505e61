/*
 * Tests the notices from the rules for a single row up to the pages and icons in a running client.
 * The first test moves the server's clock and compares the state of notices built directly from
 * rows. The others use server commands to start events, let the client run so that it can react,
 * and then check the events sent, the texts or the icons.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { nativeSdkLoginSuccess } from '#boot/page/nativeLogin';
import { page } from '#boot/page/page';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { MainUIController } from '#maincity/hud/MainUIController';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { DAY, HOUR, MINUTE, midnightOf } from '#sandbox/game/time';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld, playGame } from '#test/game/startClient';
import { GamePlayNoticeConfigVo, type NoticeRow, GamePlayNoticeState as State } from './GamePlayNoticeConfigVo';
import { GamePlayNoticeManager } from './GamePlayNoticeManager';
import { NanbanNoticeTabView } from './pages';

/**
 * A valid row with two rounds a day, which the tests override field by field.
 */
const ROW: NoticeRow = {
  type: 1,
  sort: 1,
  fun_id: 0,
  name: '',
  award_list: [],
  activityID: 0,
  week_list: [0],
  foreshow_time: '11:30,19:30',
  start_time: '12:00,20:00',
  close_time: '13:00,21:00',
};
const NO_HOURS = { foreshow_time: '', start_time: '', close_time: '' };

const noticeOf = (row: Partial<NoticeRow>) => {
  const notice = new GamePlayNoticeConfigVo();
  notice.setData({ ...ROW, ...row });
  return notice;
};

test("an event follows the server's day, wherever the phone is", async () => {
  // Puts the local time zone far from the server's, so that a calculation with local hours would
  // give other results.
  vi.stubEnv('TZ', 'America/New_York');
  onTestFinished(() => void vi.unstubAllEnvs());
  const game = await enterWorld();
  const { server } = game;
  const daily = noticeOf({});
  const times = [];
  for (const hour of [11, 11.5, 12, 15, 19.5, 20, 21]) {
    // Skips the difference between the wanted hour and now, so from 12 to 15 the clock moves three
    // hours. The hours in the list ascend, as one notice is followed through the day.
    server.skip(midnightOf(server.now()) + hour * HOUR - server.now());
    await game.run();
    times.push([hour, daily.state, daily.startTime / HOUR, daily.endTime / HOUR]);
  }
  // Between two rounds the notice already gives the next one: at 15 it shows 20 to 21. After the
  // last round it keeps that round's hours and is finished.
  expect(times).toEqual([
    [11, State.NOT_START, 12, 13],
    [11.5, State.READY, 12, 13],
    [12, State.IN_PROGRESS, 12, 13],
    [15, State.NOT_START, 20, 21],
    [19.5, State.READY, 20, 21],
    [20, State.IN_PROGRESS, 20, 21],
    [21, State.FINISH, 20, 21],
  ]);
  // The test starts on a Sunday, the server's third day.
  const workdays = [1, 2, 3, 4, 5, 6];
  // Sunday counts as 7 in the week list, so a list of 1 to 6 leaves this day out.
  expect(noticeOf({ week_list: workdays }).state).toBe(State.NOT_OPEN);
  expect(noticeOf({ week_list: [...workdays, 7] }).state).toBe(State.FINISH);
  // Without hours, a row for given weekdays is still to start even on its day, whereas the list
  // [0] in the next check makes it run all the time.
  expect(noticeOf({ week_list: [7], ...NO_HOURS }).state).toBe(State.NOT_START);
  expect(noticeOf({ ...NO_HOURS }).state).toBe(State.IN_PROGRESS);
  expect(noticeOf({ ...NO_HOURS, activityID: 1 }).state).toBe(State.NOT_OPEN);
  // Five days after the third day, the row with an activityID has opened too.
  server.skip(5 * DAY);
  await game.run();
  expect(noticeOf({ ...NO_HOURS, activityID: 1 }).state).toBe(State.IN_PROGRESS);

  // The sort numbers disagree with the expected order on purpose. The closed row has the lowest
  // number but is left out, and the finished one has 1 but comes after 2 and 3.
  GamePlayNoticeManager.getInstance().parseConfig({
    1: { ...ROW, name: 'finished' },
    2: { ...ROW, ...NO_HOURS, sort: 2, name: 'running' },
    3: { ...ROW, ...NO_HOURS, sort: 3, week_list: [1, 2, 3, 4, 5, 6, 7], name: 'to come' },
    4: { ...ROW, sort: 0, week_list: [], name: 'not open' },
  });
  const names = GamePlayNoticeManager.getInstance()
    .getCurrentGamePlayTypeList()
    .map(({ name }) => name);
  expect(names).toEqual(['running', 'to come', 'finished']);
});

test('an event refuses until it runs, and its hours are those of the server', async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  const entered = intercept(EventName.OPEN_FAMOUS_BOSS_PANEL, EventName.ENTER_WARFARE_MAP);
  const goTo = async (name: string) => {
    await game.tap(name);
    await game.tap('前往');
  };
  game.server.gm('war activity 3');
  GameDispatcher.send(EventName.OPEN_GAME_PLAY_NOTICE_PANEL);
  await game.run(600);
  await goTo('名将讨伐');
  // The tap was refused with a text, and no event went out.
  expect(entered).toEqual([]);
  expect(game.texts()).toContain('名将讨伐尚未开始');
  game.server.gm('famous hunt');
  await game.run(1100);
  await goTo('名将讨伐');

  game.server.gm('invasion 1');
  await game.run(1100);
  await goTo('南蛮入侵');
  // Exactly two entries, so the refused first tap has left none, and each later tap has sent one.
  expect(entered.map(([type]) => type)).toEqual([EventName.OPEN_FAMOUS_BOSS_PANEL, EventName.ENTER_WARFARE_MAP]);
  // A function, because the texts are read once in each stage of the invasion.
  const words = () =>
    [game.find(NanbanNoticeTabView)?.gTime1, game.find(NanbanNoticeTabView)?.gTime2].map(
      (time) => time?.gTxtLabel.text,
    );
  expect(words()).toEqual(['距离蛮营撤离', '蛮营撤离后开始']);
  game.server.gm('invasion 2');
  await game.run(1600);
  expect(words()).toEqual(['蛮营已撤离', '距离攻城结束']);
});

test("the royal battle's icon calls to it, also after another login", async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  const shown = () =>
    [SystemIconID.ROYAL_BATTLE_RIGHT_TOP_1, SystemIconID.ROYAL_BATTLE_RIGHT_TOP_2].map(
      (id) => MainUIController.getInstance().getSceneIconPos(id) !== null,
    );
  // The two icons stand for the battle's states: the first is shown before it runs, the second
  // while it runs.
  expect(shown()).toEqual([true, false]);
  game.server.gm('war activity 1');
  await game.run(1100);
  expect(shown()).toEqual([false, true]);
  // The phone sleeps until the next battle, which begins a quarter of an hour after this one.
  game.server.skip(15 * MINUTE);
  await game.run(1100);
  const icon = game.find(SceneTopIconBarView)?.getSceneIcon(SystemIconID.ROYAL_BATTLE_RIGHT_TOP_2);
  expect(icon?.showCountdown).toBe(true);
  nativeSdkLoginSuccess(JSON.stringify({ uid: page.parameters?.user_name, key: '' }));
  // Checked before the client runs again, so the new login itself must have removed the icons of
  // the old session.
  expect(shown()).toEqual([false, false]);
  await playGame(game);
  await game.run(600);
  // The battle is still on, so its icon has to come back from the data of the new session.
  expect(shown()).toEqual([false, true]);
});
