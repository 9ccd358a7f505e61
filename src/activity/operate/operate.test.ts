/*
 * Plays operator-made activities through a started client: the test server sends records, and the
 * tests check the window, its page, the icon and the data in the manager. The page types are
 * registered once for the whole module, so the tests share them. Time moves on through `game.run`,
 * which also lets the client's own timer end an activity.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { enterWorld } from '#test/game/startClient';
import { RulesPanel } from '#ui/intro/RulesPanel';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { LIMITED_TIMEEXCHANGE_FORMWORK } from './formworks';
import { M_ADMIN_ACTIVITY_INFO, M_ADMIN_ACTIVITY_STATE_UPDATE } from './messages';
import { OperateActivityBaseView } from './OperateActivityBaseView';
import { OperateActivityManager } from './OperateActivityManager';
import { OperateActivityPanel } from './OperateActivityPanel';
import type { ViewParames } from './OperateActivityVo';
import { registerOperatePage } from './operatePages';

/**
 * Each number serves as both id and type. The last gets no page below, so the window must leave it
 * out.
 */
const [FIRST, SECOND, THIRD, PAGELESS] = [9001, 9002, 9003, 9004];
const formwork = LIMITED_TIMEEXCHANGE_FORMWORK.HALLOWEEN;

class Page extends OperateActivityBaseView {
  get type(): number {
    return this.gPageVo.activityType;
  }
}

// Only the first type has a dot, and it is always lit.
registerOperatePage(FIRST, Page, { hasDot: () => true, on: EventName.OPERATE_ACTIVITY_RED_BUBBLE });
for (const type of [SECOND, THIRD]) registerOperatePage(type, Page);

function activity(id: number, now: number, seconds: number, parames: ViewParames | string) {
  // Every activity began nine seconds ago. With `seconds` at -1 the end lies at now - 1, so the
  // activity is already over.
  const times = { startTime: now - 9, showStartTime: now - 9, endTime: now + seconds, showEndTime: now + seconds };
  // A string is sent unchanged, which allows empty or broken JSON.
  const viewParames = typeof parames === 'string' ? parames : JSON.stringify(parames);
  return { id, activityType: id, name: `活动${id}`, viewParames, ...times };
}

test('when the shown activity ends its dialogs close and the window moves on, and with the last one all but a reward goes', async () => {
  const game = await enterWorld();
  const now = game.server.now();
  const icon = () => game.find(SceneTopIconBarView)?.getSceneIcon(SystemIconID.HALLOWEEN);
  // The second activity is sent before the first to show that the list is sorted by id, and its
  // formwork arrives as the string "10". The third asks for city level 11 and stays hidden.
  game.server.send(M_ADMIN_ACTIVITY_INFO, {
    adminActivityList: [
      activity(SECOND, now, 10, { formwork: `${formwork}` }),
      activity(FIRST, now, 600, { formwork, helpDes: '其一<br>其二' }),
      activity(THIRD, now, 600, { formwork, showLevel: 11 }),
      activity(PAGELESS, now, 600, { formwork }),
    ],
  });
  await game.run(100);
  expect(icon()).toBeTruthy();
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.HALLOWEEN);
  await game.run(300);
  expect(game.texts().filter((text) => text.startsWith('活动9'))).toEqual([`活动${FIRST}`, `活动${SECOND}`]);
  await game.tap((game.find(Page) as Page).gBtnRule as never);
  await game.run(300);
  expect(game.texts()).toContain('其一\n其二');
  PopPanelManager.getInstance().closeAll();

  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, FIRST);
  await game.run(300);
  await game.tap((game.find(Page) as Page).gBtnRule as never);
  // A reward belongs to the player and not to the window, so it must survive when the rules dialog
  // is closed and when the window goes.
  GetRewardTipsPanel.show([{ tid: 110001, count: 1 }]);
  await game.run(300);
  expect(game.find(RulesPanel)).not.toBeNull();
  // The empty text isn't valid JSON, so the activity keeps its earlier parameters and only its
  // times change.
  game.server.send(M_ADMIN_ACTIVITY_STATE_UPDATE, { id: FIRST, adminActivity: activity(FIRST, now, -1, '') });
  await game.run(100);
  expect([game.find(Page)?.type, game.find(RulesPanel)]).toEqual([SECOND, null]);
  // Passes the end of the second activity, ten seconds after `now`, without a message from the
  // server. The activity without a page is still running then, but it keeps neither the window nor
  // the icon.
  await game.run(11_000);
  expect(game.find(GetRewardTipsPanel)).not.toBeNull();
  expect([game.find(OperateActivityPanel), icon()]).toEqual([null, null]);
});

test('broken view parameters count as none, and the activities end with the logout', async () => {
  const game = await enterWorld();
  const manager = OperateActivityManager.getInstance();
  const now = game.server.now();
  // The first record is broken from the start, so its formwork is 0 and it is listed in every
  // group. The second arrives intact; the broken update after it leaves its formwork at 10.
  const adminActivityList = [activity(FIRST, now, 60, '{"formwork":'), activity(SECOND, now, 60, { formwork })];
  game.server.send(M_ADMIN_ACTIVITY_INFO, { adminActivityList });
  game.server.send(M_ADMIN_ACTIVITY_STATE_UPDATE, { id: SECOND, adminActivity: activity(SECOND, now, 60, '{') });
  await game.run(100);
  expect(manager.getAllOpenData(formwork).map((vo) => [vo.id, vo.formwork])).toEqual([
    [FIRST, 0],
    [SECOND, formwork],
  ]);
  // An activity without a formwork lights the icons of all formworks.
  expect(game.find(SceneTopIconBarView)?.getSceneIcon(SystemIconID.HALLOWEEN)?.gBubble).toBeTruthy();
  GameDispatcher.send(EventName.CLEAR_GAME);
  await game.run();
  // `manager` is the instance from before the logout, so its own list has to be empty.
  expect(manager.getNotFinishActivity()).toEqual([]);
});

// An icon needs a running activity in its group and the open function of just one group, not
// necessarily its own. Here the tap answers with the required city level 10 instead of the window.
test('the icon of a running activity comes before its own function, and says when that opens', async () => {
  const game = await enterWorld({ start: 'new' });
  const parames = { formwork: LIMITED_TIMEEXCHANGE_FORMWORK.GOD_HERO_COMING };
  game.server.send(M_ADMIN_ACTIVITY_INFO, { adminActivityList: [activity(FIRST, game.server.now(), 60, parames)] });
  await game.run(100);
  const icon = game.find(SceneTopIconBarView)?.getSceneIcon(SystemIconID.GOD_HERO_COMING);
  await game.tap(icon?.gImage as never);
  await game.run(300);
  expect([game.texts().includes('主城达到10级后开启'), game.find(OperateActivityPanel)]).toEqual([true, null]);
});

test.each(['middle', 'late'] as const)('the page of every activity on %s opens', async (start) => {
  const game = await enterWorld({ start });
  const manager = OperateActivityManager.getInstance();
  for (const { activityType, name } of manager.getNotFinishActivity()) {
    // Notices have a window of their own, and `getAllOpenData` leaves them out of this one.
    if (manager.isMergeCountryNoticeType(activityType)) continue;
    GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, activityType);
    await game.run(300);
    // The holder is emptied before a page is added, so the first child is the chosen page. The
    // activity's name labels a failure.
    expect(game.find(OperateActivityPanel)?.gPageHolder.children[0], name).toBeInstanceOf(
      manager.getClassByType(activityType),
    );
  }
});
