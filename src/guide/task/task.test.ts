/*
 * Plays the task features as a player would, with the client running against a sandbox server.
 * Each test enters the world, brings the server or the client into a certain state, and taps or
 * sends events. It then checks the texts on the screen, the parts that are displayed, or the data
 * of the managers and the server. `run` lets game time pass for messages and animations, and
 * `until` waits for a condition where the time isn't fixed.
 */
import { expect, test } from 'vitest';
import { LoadingView } from '#boot/loading/LoadingView';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { SystemIconID } from '#core/const/SystemIconID';
import { Engine } from '#engine/Engine';
import { MainCityMapSelectItem } from '#maincity/building/MainCityMapSelectItem';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { City } from '#sandbox/game/city/City';
import { reportDeed } from '#sandbox/game/deeds';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld, tapOn } from '#test/game/startClient';
import { pointOf, shown } from '#test/tour/screen';
import { TaskTargetEntryView } from '#ui/target/TaskTargetEntryView';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { AchievementManager } from '../achievement/AchievementManager';
import { OpenConditionType } from '../functionOpen/OpenConditionType';
import { SystemOpenManager } from '../functionOpen/SystemOpenManager';
import { FunctionNoticeManager } from '../notice/FunctionNoticeManager';
import { TaskTargetManager } from '../target/TaskTargetManager';
import { GuideArrow } from '../tutorial/GuideArrow';
import { MainTaskView } from './bar/MainTaskView';
import { SecondMainTaskView } from './bar/SecondMainTaskView';
import { DailyTaskItem } from './daily/DailyTaskItem';
import { DailyTaskProgressPoint } from './daily/DailyTaskProgressPoint';
import { goToTask } from './goToTask';
import { C_SIDE_TASK_COMPLETE_REWARD, M_TASK_UPDATE } from './messages';
import { TaskManager } from './TaskManager';
import { TaskPanel } from './TaskPanel';
import { TaskTab } from './TaskTab';
import { TaskTabPanel } from './TaskTabPanel';

// Follows one main task through its whole life: unfinished, finished, handed in, and replaced by
// the first task of a new chapter.
test('the bar leads to the task, hands it in once, shows a new chapter, and gives way to the icon', async () => {
  const game = await enterWorld({ gm: true });
  game.server.gm('set task 18');
  await game.run(100);
  await game.tap('将官府升至6级(5/6)');
  await game.until(() => game.find(MainCityMapSelectItem), 'the menu of the main building');

  // The level is set on the server, and the task is then set again, so that the client gets it in
  // its finished state.
  game.server.state(City).build(MainCityMapId.MAINCITY, 6);
  game.server.gm('set task 18');
  await game.run(600);
  const stones = Number(game.server.player.stones);
  await game.tap('将官府升至6级（已完成）');
  // A second request right after the tap. The award of 10,500 may come once; if both counted, the
  // difference would be 21,000.
  GameDispatcher.send(EventName.GET_MAIN_TASK_RAWARD);
  await game.run(500);
  expect(Number(game.server.player.stones) - stones).toBe(10_500);
  // The card of the new chapter lies over the screen, and a tap on its name closes it. The next
  // task must be on the bar by then.
  await game.tap('逐鹿中原');
  await game.run(300);
  expect(game.texts()).toContain('在世界采集1次(0/1)');
  expect(game.texts()).not.toContain('逐鹿中原');

  game.server.gm('set level 20');
  await game.run(300);
  // At this level the large bar is gone and the smaller one has taken its place.
  expect([!!game.find(MainTaskView), !!game.find(SecondMainTaskView)]).toEqual([false, true]);
});

test('the reminding finger may come while the player presses the bar', async () => {
  const game = await enterWorld({ start: 'new' });
  await game.until(() => game.find(GuideArrow)?.visible, 'the finger');
  // The finger has to come and go once, so that the next one appears during the press and not
  // before it.
  await game.until(() => !game.find(GuideArrow), 'its end');
  const { x, y } = pointOf('将官府升至2级')!;
  const { touch } = Engine.getInstance();
  // The press is held without a release until the finger is back. The release at the same point
  // must still count as a tap on the bar, although something new has been displayed in between.
  touch.touchBegin(x, y, 1);
  await game.until(() => game.find(GuideArrow)?.visible, 'the finger again');
  touch.touchEnd(x, y, 1);
  await game.until(() => game.find(MainCityMapSelectItem), 'the menu of the main building');
  // Following the task also takes the finger away.
  expect(game.find(GuideArrow)).toBeNull();
});

test('the bar comes when a task or the main building opens its function', async () => {
  const game = await enterWorld({ gm: true });
  const vo = SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.MAIN_TASK)!;
  const building = MainCityManager.getInstance().getBuildLvById(MainCityMapId.MAINCITY)!;
  const { MAIN_TASK, MAINCITY_LV } = OpenConditionType;
  // Each entry has a condition and the step that just meets it: task 18 is over once 19 is the
  // current one, and `level + 1` is worked out before the step raises the level.
  for (const [conditionType, conditionValue, open] of [
    [MAIN_TASK, 18, () => game.server.gm('set task 19')],
    [MAINCITY_LV, building.level + 1, () => building.level++],
  ] as const) {
    // Overwrites the condition in the client's own configuration, so that both kinds can be tried
    // on the same icon.
    Object.assign(vo, { conditionType, conditionValue });
    // Makes the client judge the changed condition anew. The bar has to be absent here, or its
    // presence after the step would prove nothing.
    SceneManager.getInstance().dispatchEventWith(SceneManager.SCENE_CHANGE);
    expect(game.find(MainTaskView)).toBeNull();
    open();
    await game.run(200);
    expect(game.find(MainTaskView)).toBeTruthy();
  }
});

// The condition names the current main task, so the icon has to be absent until that task is done.
test('an icon comes when the task that opens its function is done, and not only when it is handed in', async () => {
  const game = await enterWorld();
  const { mainTaskVo } = TaskManager.getInstance();
  const { DAILY_TASK_ICON } = SystemIconID;
  const icon = () => game.find(SceneTopIconBarView)?.getSceneIcon(DAILY_TASK_ICON);
  const opening = { conditionType: OpenConditionType.MAIN_TASK, conditionValue: mainTaskVo.id };
  Object.assign(SystemOpenManager.getInstance().getSystempOpenConfigVo(DAILY_TASK_ICON)!, opening);
  SystemOpenManager.getInstance().updateSystemIcon();
  await game.run(100);
  expect(icon()).toBeFalsy();
  // Reports the task as complete without any submission, so the icon can only come from the
  // completion itself.
  game.server.send(M_TASK_UPDATE, { count: mainTaskVo.maxCount, isComplete: 1 });
  await game.run(100);
  expect(icon()).toBeTruthy();
});

// Builds the field through the windows that the bar leads to, instead of setting it on the server.
// The last wait shows that the building ends the task.
test('the task to build the first field offers a plot for it, and ends when it stands', async () => {
  const game = await enterWorld({ start: 'new', gm: true });
  game.server.gm('set task 6');
  await game.run(100);
  await game.tap('建造1座农田(0/1)');
  await game.until(() => game.texts().includes('农田：出产粮食'), 'the choice of fields');
  await game.tap('建造');
  await game.until(() => game.texts().includes('建造1座农田（已完成）'), 'the field');
});

test('a side task pays only when the server agrees, and turns over to the next', async () => {
  const game = await enterWorld();
  // Matches the flying reward by its name and amount. It is on the screen for a short time, so the
  // test waits for it instead of looking once after a fixed delay.
  const hasFlown = () => game.texts().some((text) => /石料.*3000/.test(text));
  GameDispatcher.send(EventName.OPEN_TASK_PANEL, TaskTab.TASK);
  await game.run(300);
  await game.tap('领取');
  await game.until(hasFlown, 'the reward');
  await game.run(4000);
  // The card has turned over and shows the next task of the same sub class.
  expect(game.texts()).toContain('将城墙升至5级(4/5)');

  // The new task also counts what the player did before he got it.
  reportDeed(game.server, 'research', { count: 5 });
  game.server.gm('set task 15');
  await game.run(100);
  await game.tap('领取');
  await game.run(4000);
  expect(game.texts()).toContain('研究科技5次（已完成）');
  // From here the server refuses the claim. The card must keep the finished task, and no reward
  // may fly.
  game.server.instead(C_SIDE_TASK_COMPLETE_REWARD, () => refuse(Refused.BUSY));
  await game.tap('领取');
  // Longer than the 600 milliseconds of a whole turn, so a card that turned by mistake would
  // already show another task.
  await game.run(800);
  expect(game.texts()).toContain('研究科技5次（已完成）');
  expect(game.texts().filter((text) => /木材.*6000/.test(text))).toEqual([]);
});

test('daily tasks fill the boxes, stop counting at their target, and begin anew in the morning', async () => {
  const game = await enterWorld({ gm: true });
  const tasks = TaskManager.getInstance();
  GameDispatcher.send(EventName.OPEN_DAILY_TASK_VIEW);
  await game.run(300);
  // Opens the box for 100 while the liveness is still too low. The claim is answered with a
  // message.
  await game.tap('100');
  await game.run(300);
  await game.tap('领取');
  expect(game.texts()).toContain('活跃度不足');
  PopPanelManager.closePanel('task.DailyTaskGetRewardView');

  // The window and the rows use the same word on their buttons. With the window closed, the tap
  // reaches a row.
  await game.tap('领取');
  // Leaves time for the answer and for the bar, which takes one second to fill.
  await game.run(1500);
  await game.tap(game.find(DailyTaskProgressPoint)!);
  await game.run(300);
  await game.tap('领取');
  await game.run(300);
  // The first task gave 10 points, the box for 10 is taken, and nothing is left to claim, so there
  // is no bubble.
  expect([tasks.dailyTaskRewardValue, tasks.dailyTaskRewardHasGet(10), tasks.checkDayilyBubble()]).toEqual([
    10,
    true,
    false,
  ]);

  // Nine wins for a task that needs two: the count must stop at 2, and the task can be claimed.
  reportDeed(game.server, 'cityWin', { count: 9 });
  game.server.gm('set task 15');
  await game.run(100);
  expect(tasks.getDailyTaskList()[0]).toMatchObject({ count: 2, canClaim: true });
  // The icon is taken away and put back, and must have its bubble again without a new message
  // about the tasks.
  for (const event of [EventName.REMOVE_RIGHT_TOP_ICON, EventName.ADD_RIGHT_TOP_ICON])
    GameDispatcher.send(event, SystemIconID.DAILY_TASK_ICON);
  expect(game.find(SceneTopIconBarView)?.getSceneIcon(SystemIconID.DAILY_TASK_ICON)?.gBubble).toBeTruthy();
  // The next day clears the liveness, the boxes taken and the counts of the tasks.
  game.server.gm('skip days 1');
  await game.run(300);
  expect([tasks.dailyTaskRewardValue, tasks.dailyTaskRewardHasGet(10), tasks.getDailyTaskData(2)?.count]).toEqual([
    0,
    false,
    0,
  ]);
});

test('the window that a daily task leads to lies over the tasks', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_DAILY_TASK_VIEW);
  await game.run(300);
  // Finds the row by where it leads, so the test doesn't depend on its position in the list.
  const isTavern = (row: DailyTaskItem) => row.data.jumpId === HandlerType.OPEN_HERO_PARTY;
  const rows = shown().filter((part): part is DailyTaskItem => part instanceof DailyTaskItem);
  await game.tap(rows.find(isTavern)!.gBtnGo);
  await game.run(500);
  expect(game.texts()).toContain('招募一次');
  PopPanelManager.closePanel('heroParty.HeroPartyPanel');
  await game.run(500);
  // Closing the upper window must bring the tasks back into view, which shows that `go` left their
  // window open.
  expect(game.texts()).toContain('今日活跃度');
  expect(game.texts()).not.toContain('招募一次');
});

test('the second half of a double tap presses nothing that the first has brought there', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_DAILY_TASK_VIEW);
  await game.run(800);
  // The first tap claims and the second follows at once. The row gives both of its buttons to
  // `stayWhileClaiming` for this case.
  await game.doubleTap(game.find(DailyTaskItem)!.gBtnGet);
  await game.run(1000);
  // The button of the next task is now in the same place. The second tap would have led to the campaign.
  expect(game.find(DailyTaskItem)?.gBtnGo.visible).toBe(true);
});

test('who is still tapping after his last claim is not led away by the next task, until he taps calmly', async () => {
  const game = await enterWorld();
  const { touch } = game.engine;
  // The side tasks come last, because the calm taps at the end leave the window and no further tab
  // could be tried after that.
  for (const tab of [TaskTab.DAILY, TaskTab.ACHIEVEMENT, TaskTab.TASK]) {
    GameDispatcher.send(EventName.OPEN_TASK_PANEL, tab);
    await game.run(800);
    // The point is taken once. All taps go there, whatever button the claims bring to that place.
    const { x, y } = pointOf('领取')!;
    const tapEvery = async (time: number, taps: number) => {
      for (let tap = 0; tap < taps; tap++) {
        touch.touchBegin(x, y, 1);
        touch.touchEnd(x, y, 1);
        await game.run(time);
      }
    };
    // Fifteen taps in three seconds are more than there is to claim, so the later ones land on a
    // go button or on nothing. The window must still be open.
    await tapEvery(200, 15);
    expect(game.find(TaskTabPanel)).toBeTruthy();
    // Taps half a second apart count as calm again. The go button then works, and `act` closes the
    // window, which the last check looks for.
    if (tab === TaskTab.TASK) await tapEvery(500, 2);
  }
  expect(game.find(TaskTabPanel)).toBeNull();
});

test('an achievement, a target and a notice are claimed, and all of it ends with the logout', async () => {
  const game = await enterWorld({ gm: true });
  // Claims what the open window offers and compares the gold on the server before and after, so
  // earlier awards don't matter.
  const claim = async (gold: number) => {
    const before = Number(game.server.player.goldCoin);
    await game.run(400);
    await game.tap('领取');
    await game.run(100);
    expect(Number(game.server.player.goldCoin) - before).toBe(gold);
    await tapOn(game);
  };
  // Kept to check later that the logout empties this very object instead of replacing it.
  const { mainTaskVo } = TaskManager.getInstance();
  GameDispatcher.send(EventName.OPEN_TASK_PANEL, TaskTab.ACHIEVEMENT);
  await claim(50);
  // After the claim the next achievement has taken the place of the first.
  expect(game.texts()).toContain('主城达到20级');
  PopPanelManager.closeAll();

  GameDispatcher.send(EventName.OPEN_FUNCTION_NOTICE_PANEL);
  await claim(30);
  // The next notice asks for level 4 of the main building, and the player already has level 10.
  expect(game.texts()).toContain('主城等级：10/4');
  PopPanelManager.closeAll();

  // One passed city completes the target. After its claim the next target counts the same city,
  // and so starts at 1/3.
  game.server.gm('pass cities 1');
  await game.run(300);
  await game.tap('1/1');
  await claim(20);
  expect(game.texts()).toContain('1/3');

  GameDispatcher.send(EventName.CLEAR_GAME);
  await game.run(300);
  // The same object with an id of 0, so code that holds a reference to it sees the logout too.
  expect(TaskManager.getInstance().mainTaskVo).toBe(mainTaskVo);
  expect([mainTaskVo.id, TaskManager.getInstance().getSideTaskShowListNew().size]).toEqual([0, 0]);
  expect(AchievementManager.getInstance().getAchievementListByTab()).toEqual([]);
  expect([TaskTargetManager.getInstance().num, FunctionNoticeManager.getInstance().hasAward()]).toEqual([0, false]);
});

test('the way to a building closes the window that lies over the city', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_TASK_PANEL, TaskTab.ACHIEVEMENT);
  await game.run(300);
  // Calls the jump directly, without a button. The window has to go because this jump leads to a
  // scene, for which `goToTask` closes all windows.
  goToTask({ funId: HandlerType.MOVE_TO_MAINCITY_ITEM, params: [0, MainCityMapId.ALTAR] });
  await game.run(300);
  expect(game.find(TaskPanel)).toBeNull();
});

test('who has just begun sees his target on the campaign too', async () => {
  const game = await enterWorld();
  // Waits for the scene and for the end of its loading picture, since the entry couldn't be judged
  // before that.
  const seesTarget = async () => {
    GameDispatcher.send(EventName.SHOW_CITY_MAP);
    await game.until(() => SceneManager.getInstance().inCopyCityMap() && !LoadingView.isShow, 'the campaign');
    await game.run(400);
    return game.find(TaskTargetEntryView) !== null;
  };
  expect(await seesTarget()).toBe(true);
  // Leaves the campaign first, so that the second look enters it anew with 13 cities passed.
  GameDispatcher.send(EventName.HIDE_CITY_MAP);
  game.server.gm('pass cities 13');
  await game.run(1000);
  expect(await seesTarget()).toBe(false);
});

test('a main task that ends without a new count can be handed in, on the bar and in the window', async () => {
  const game = await enterWorld();
  const { count, des } = TaskManager.getInstance().mainTaskVo;
  GameDispatcher.send(EventName.OPEN_TASK_PANEL, TaskTab.TASK);
  await game.run(400);
  // The count stays as it was and only the completion is new. A client that compared counts alone
  // would miss it.
  game.server.send(M_TASK_UPDATE, { count, isComplete: 1 });
  await game.run(100);
  const done = `${des}（已完成）`;
  // Collects all texts that begin with the task's description, so one that still showed a count
  // would make this fail. The two expected are on the bar and in the window.
  expect(game.texts().filter((text) => text.startsWith(des))).toEqual([done, done]);
});
