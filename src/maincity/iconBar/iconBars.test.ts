/*
 * Plays the icon bars in a test game, mostly by sending bus events and tapping icons, and checks
 * positions, dots, times and the events that come back. `begin` puts a top and a bottom bar on the
 * stage and returns helpers that look an icon up in either of them, while `hear` collects the data
 * of one event type in a live array. Features behind the icons are steered by overwriting fields
 * and methods of their shared managers. Within a test the steps build on each other, so moving one
 * changes what the later expectations see.
 */
import { expect, test } from 'vitest';
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { KingsComeManager } from '#activity/kingsCome/KingsComeManager';
import { StrongestArmyManager } from '#activity/strongestArmy/StrongestArmyManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import { SystemIconID as Id } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { AchievementManager } from '#guide/achievement/AchievementManager';
import { type GuidePoint, placeOf, tutorial } from '#guide/tutorial/tutorial';
import { FirstPayManager } from '#pay/firstPay/FirstPayManager';
import { OnlineShareManager } from '#social/share/timed/OnlineShareManager';
import { countHeld } from '#test/game/countHeld';
import { furnishGame } from '#test/game/furnish';
import { answer } from '#test/game/otherFeatures';
import { TestGame } from '#test/game/TestGame';
import { MainCityPanelManager } from '../level/MainCityPanelManager';
import { ActivityBaseIcon } from './ActivityBaseIcon';
import { ActivityClassifyIcon } from './ActivityClassifyIcon';
import { BottomIconBarView } from './BottomIconBarView';
import { RightBottomIconBarView } from './RightBottomIconBarView';
import { SceneTopIconBarView } from './SceneTopIconBarView';

const { send } = GameDispatcher;
/**
 * The column puts these two in its topmost slots, and they stay visible when it is folded.
 */
const HALLS = [Id.ACTIVITY_ICON, Id.WELFARE_ICON];
/** These icons belong to one group. */
const FESTIVALS = [Id.HAPPY_NEW_YEAR, Id.SPRING_BLOOM, Id.FAMILY, Id.DRAGON_BOAT_FESTIVAL, Id.SUMMER_WIND];
/**
 * Each of these takes a slot of its own in the column. The tests rely on their order here, which
 * is also their order from top to bottom.
 */
const PLAIN = [Id.VIP_ICON, Id.SUPER_VIP, Id.DAILY_TASK_ICON, Id.RANK_ICON, Id.SHARE_ICON, Id.WECHAT_RED_PACKET_VIEW];

const now = () => GameManager.getInstance().serverSec;
/**
 * Object.assign writes through the setter of `mainCityLevel`, so a changed level is also announced
 * on the bus, as in the game.
 */
const setLevel = (mainCityLevel: number) =>
  Object.assign(MainCityPanelManager.getInstance().mainCityInfoVo, { mainCityLevel });

/**
 * The returned array keeps growing after the call. Tests empty it with `splice(0)` when they want
 * to see only what comes next.
 */
function hear(type: string): unknown[] {
  const heard: unknown[] = [];
  GameDispatcher.getInstance().addEventListener(type, ({ data }: LumEvent) => heard.push(data));
  return heard;
}

async function begin() {
  const game = new TestGame();
  await furnishGame(game);
  setLevel(10);
  GameManager.getInstance().serverDate = 1_700_000_000;
  const top = game.engine.stage.addChild(new SceneTopIconBarView());
  top.position.set(500, 100);
  const bottom = game.engine.stage.addChild(new BottomIconBarView());
  bottom.y = 900;
  const add = async (...ids: number[]) => {
    for (const id of ids) send(Id.isSceneTopIcon(id) ? EventName.ADD_RIGHT_TOP_ICON : EventName.ADD_BOTTOM_ICON, id);
    // Waits until the images have a size, since taps need something to hit. An icon that no bar
    // has gives undefined, which isn't 0, so it doesn't hold up the wait.
    await game.until(() => ids.every((id) => (top.getSceneIcon(id) ?? bottom.getSceneIcon(id))?.gImage.width !== 0));
    await game.run();
  };
  const icon = (id: number) => (top.getSceneIcon(id) ?? bottom.getSceneIcon(id))!;
  // Turns a stage position into a place in the column, counted from 0. The bar stands at y 100 and
  // slots are 73 apart, so an icon at y 246 is in slot 2.
  const slotOf = (id: number) => (top.getSceneIconPos(id)!.y - 100) / 73;
  return { game, top, bottom, add, icon, slotOf };
}

test('the bottom bar has five to a row from the right, and a background only behind icons', async () => {
  const { game, bottom, add } = await begin();
  const { gImgBg: bg } = bottom;
  bottom.goTween(true);
  await game.run(500);
  expect(bg.visible).toBe(false);
  // MALL_ICON comes twice but counts once, so these six ids give five icons, exactly one full row.
  await add(Id.MALL_ICON, Id.MILITARY_RANK, Id.FRIEND_ICON, Id.MAIN_TASK, Id.HELP_CENTER, Id.MALL_ICON);
  expect([bottom.iconCount, bg.x, bg.y, bg.width, bg.height]).toEqual([5, -315, 0, 395, 85]);
  // The sixth icon starts a second row above the first. The background grows upwards by 75, so its
  // y falls from 0 to -75 while its height rises from 85 to 160.
  await add(Id.STRONGER);
  expect([bg.y, bg.height]).toEqual([-75, 160]);
  // Columns are 75 apart: the rightmost is at 540 and the fifth at 540 - 4 * 75 = 240. An icon
  // that the bar doesn't have gives null instead of a position.
  expect(
    [Id.MILITARY_RANK, Id.HELP_CENTER, Id.STRONGER, Id.DRAGON_ARTERY].map((id) => bottom.getSceneIconPos(id)),
  ).toEqual([{ x: 540, y: 905 }, { x: 240, y: 905 }, { x: 540, y: 830 }, null]);

  // The first slide was interrupted, and must not hide the bar at its end.
  bottom.goTween(false);
  await game.run(300);
  bottom.goTween(true);
  await game.run(500);
  expect([bottom.x, bottom.visible]).toEqual([540, true]);
  bottom.goTween(false);
  await game.run(500);
  expect(bottom.visible).toBe(false);
});

test('the bottom bar sums the dots of the icons that it has, and asks for some itself', async () => {
  const { bottom, add, icon } = await begin();
  const sums = hear(EventName.BOTTOM_ICON_BUBBLE_CHANGE);
  // A dot for an icon that isn't there yet is dropped, not kept for later: the icon comes without
  // one, and no sum is sent.
  send(EventName.ADD_BOTTOM_ICON_BUBBLE, { id: Id.FRIEND_ICON });
  await add(Id.FRIEND_ICON, Id.MALL_ICON, Id.MAIN_TASK);
  expect(icon(Id.FRIEND_ICON).gBubble).toBeNull();
  send(EventName.ADD_BOTTOM_ICON_BUBBLE, { id: Id.FRIEND_ICON, count: 2 });
  send(EventName.ADD_BOTTOM_ICON_BUBBLE, { id: Id.MALL_ICON });
  send(EventName.REMOVE_BOTTOM_ICON_BUBBLE_ARR, Id.MALL_ICON);
  send(EventName.REMOVE_BOTTOM_ICON, Id.FRIEND_ICON);
  // Two dots on the friend icon give 2, and a bubble without a count adds 1, which makes 3. Taking
  // the mall's dot away leaves 2, and removing the friend icon takes its dots along, down to 0.
  expect(sums.splice(0)).toEqual([2, 3, 2, 0]);

  const achievements = AchievementManager.getInstance();
  achievements.checkAchievementBubble = () => true;
  // Opening the bar makes it ask for the dot of the main task. The second opening finds the same
  // answer, so the sum of 1 is sent just once.
  bottom.goTween(true);
  bottom.goTween(true);
  achievements.checkAchievementBubble = () => false;
  // Level 20 keeps the dot although no achievement waits any more, so the sum stays 1 and nothing
  // is sent. At level 19 neither reason holds, and the dot goes.
  setLevel(20);
  send(EventName.DAILY_TASK_BUBBLE_UPDATE);
  expect(sums).toEqual([1]);
  setLevel(19);
  send(EventName.DAILY_TASK_BUBBLE_UPDATE);
  expect([sums, icon(Id.MAIN_TASK).gBubble]).toEqual([[1, 0], null]);
});

test('a tap opens a function, or says what would', async () => {
  const { game, bottom, add, icon } = await begin();
  const row = game.engine.stage.addChild(new RightBottomIconBarView());
  row.position.set(200, 500);
  // Calls the handler directly, with the icon's id as the data of the event.
  for (const id of [Id.MAIL_ICON, Id.FRIEND_ICON]) row.onAddIconHandler(new LumEvent('', id));
  expect(row.getSceneIconPos(Id.MAIL_ICON)).toEqual({ x: 114, y: 500 });
  const { BOTTOM_ICON_CLICK, RIGHT_BOTTOM_ICON_CLICK, RIGHT_TOP_ICON_CLICK, OPEN_CAMPAIGN_TIME_RANk_PANEL } = EventName;
  const heard = [BOTTOM_ICON_CLICK, RIGHT_BOTTOM_ICON_CLICK, RIGHT_TOP_ICON_CLICK, OPEN_CAMPAIGN_TIME_RANk_PANEL].map(
    hear,
  );
  // One icon for each outcome of a tap: a click event of the bottom bar, one of the top bar, an
  // event of its own without data, and a function that is still locked at level 10.
  const ids = [Id.MALL_ICON, Id.WELFARE_ICON, Id.LIMITED_TIME_RANK_ICON, Id.COUNTRYWAR];
  await add(...ids);
  bottom.goTween(true);
  await game.run(500);
  for (const each of [...ids.map(icon), row.getSceneIcon(Id.FRIEND_ICON)!]) await game.tap(each);
  // COUNTRYWAR is missing from all four lists, since its tap only shows the text that it opens
  // from level 11.
  expect(heard).toEqual([[Id.MALL_ICON], [Id.FRIEND_ICON], [Id.WELFARE_ICON], [undefined]]);
  await game.until(() => game.texts().includes('主城达到11级后开启'), 'the condition');
});

test('icons of a class share a slot and its dot from the second on, and the last stands alone again', async () => {
  const { game, top, add, icon, slotOf } = await begin();
  const clicks = hear(EventName.RIGHT_TOP_ICON_CLICK);
  // A single member of the class gets no group. It is sent again below with the other four, which
  // must not add it twice.
  await add(FESTIVALS[4], ...HALLS);
  expect(game.find(ActivityClassifyIcon)).toBeNull();
  await add(...FESTIVALS);
  const group = game.find(ActivityClassifyIcon)!;
  expect([Id.WELFARE_ICON, Id.ACTIVITY_ICON, ...FESTIVALS].map(slotOf)).toEqual([0, 1, 2, 2, 2, 2, 2]);
  // The dot belongs to one member, but the group shows it too, since that member can't be seen
  // while the panel is closed.
  send(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, { id: FESTIVALS[0] });
  send(EventName.ADD_RIGHT_TOP_ICON_COUNTDOWN, { systemId: FESTIVALS[1], endTime: now() + 60, state: 2 });
  expect(group.gBubble).not.toBeNull();
  const last = icon(FESTIVALS[4]);
  expect([group.gImgBg.width, group.gImgBg.height, last.x, last.y]).toEqual([320, 95 + 78 + 14, 38, 110]);

  await game.tap(group.gImage);
  await game.tap(last);
  // Tapping the group only opens its panel and reports no click. Tapping a member reports that
  // member and closes the panel.
  expect([clicks, group.isOpen]).toEqual([[FESTIVALS[4]], false]);
  await game.tap(group.gImage);
  expect(group.isOpen).toBe(true);
  // A tap anywhere else on the stage closes the panel as well.
  await game.tap({ x: 20, y: 800 });
  expect(group.isOpen).toBe(false);

  // This member had the only dot, so the group loses its dot together with it.
  send(EventName.REMOVE_RIGHT_TOP_ICON, FESTIVALS[0]);
  expect(group.gBubble).toBeNull();
  for (const id of FESTIVALS.slice(1, 4)) send(EventName.REMOVE_RIGHT_TOP_ICON, id);
  await game.tap(last);
  // With one member left the group is gone, and the member stands in slot 2 itself. Its tap is
  // reported without opening anything first, as the second click.
  expect([game.find(ActivityClassifyIcon), slotOf(FESTIVALS[4]), clicks.length]).toEqual([null, 2, 2]);
  for (const id of [FESTIVALS[4], ...HALLS]) send(EventName.REMOVE_RIGHT_TOP_ICON, id);
  expect([top.iconCount, top.gIconBg.visible]).toEqual([0, false]);
});

test('the panel of a group opens below the icons that stand beside the column', async () => {
  const { game, add, icon } = await begin();
  const members = FESTIVALS.slice(0, 4);
  const clicks = hear(EventName.RIGHT_TOP_ICON_CLICK);
  await add(...members, Id.FIRST_PAY_ICON, Id.OVER_BALANCE_GIFT);
  const group = game.find(ActivityClassifyIcon)!;
  // The group has to be opened again for each member, because a tap on a member closes the panel.
  // The tap lands only 15 below the member's `stagePos`, so an icon lying over the top of the
  // panel would catch it and be reported instead.
  for (const id of members) {
    await game.tap(group.gImage);
    const { x, y } = icon(id).stagePos;
    await game.tap({ x: x + 35, y: y + 15 });
  }
  expect(clicks).toEqual(members);
});

test('in a long column, the panel of a group ends above the edge at which the icons are cut off', async () => {
  const { game, top, add, icon } = await begin();
  // Ten slots, as the five festivals share one. That is more than the column can show, so it has
  // to scroll.
  await add(...HALLS, ...PLAIN, ...FESTIVALS, Id.OVERLORD);
  send(EventName.ADD_RIGHT_TOP_ICON_COUNTDOWN, { systemId: PLAIN[0], endTime: now() + 60, state: 2 });
  await game.drag(icon(PLAIN[3]), icon(PLAIN[0]));
  await game.run(1500);
  const group = game.find(ActivityClassifyIcon)!;
  await game.tap(group.gImage);
  const { gContainer, gImgBg } = group;
  // Measured on the stage, because the panel moves with the scrolled column while the edge of the
  // scroller stays where it is.
  const end = gContainer.toGlobal({ x: 0, y: gImgBg.y + gImgBg.height }).y;
  expect(end).toBeLessThanOrEqual(top.y + top.gIconLayerScroller.height);
});

test('the column folds down to the halls, hides what comes meanwhile, and scrolls when it is long', async () => {
  const { game, top, add, icon, slotOf } = await begin();
  const ids = [...HALLS, Id.FIRST_PAY_ICON, Id.OVER_BALANCE_GIFT, Id.OVERLORD];
  await add(...ids);
  // Only three of the five icons stand in the column, 3 * 73 = 219. FIRST_PAY_ICON and
  // OVER_BALANCE_GIFT stand beside it.
  expect(top.gIconBg.height).toBe(219);
  top.goTween(false);
  await game.run(100);
  await add(...PLAIN);
  // Folded, the halls and the two icons beside the column remain. OVERLORD is hidden, and so are
  // the icons that were added after the folding.
  expect([...ids, ...PLAIN].filter((id) => icon(id).visible)).toEqual(ids.slice(0, 4));
  expect(top.gIconBg.height).toBe(156);

  top.goTween(true);
  await game.run(100);
  // A hidden icon gives false here instead of its slot, so this checks both that it is shown and
  // where.
  expect([...PLAIN, Id.OVERLORD].map((id) => icon(id).visible && slotOf(id))).toEqual([2, 3, 4, 5, 6, 7, 8]);
  expect(top.gIconBg.y + top.gIconBg.height).toBe(620.5);
  await game.drag(icon(PLAIN[3]), icon(PLAIN[0]));
  await game.run(1500);
  // Nine slots are 9 * 73 = 657 high, about 36 more than the 620.5 that fit. The drag goes over
  // three slots, so it reaches the end, and the column must settle there.
  expect(top.gIconLayerScroller.scrollV).toBe(36);

  const behind = game.engine.stage.addChildAt(new ActivityBaseIcon(Id.MALL_ICON), 1);
  behind.move(300, 400);
  await game.run();
  let taps = 0;
  behind.addEventListener('touchTap', () => taps++);
  // The top bar must let a tap through where it has no icon, so that what lies to the left of the
  // column can still be reached.
  await game.tap(behind);
  expect(taps).toBe(1);
});

test('icons tell how long their features last', async () => {
  const { game, top, add, icon } = await begin();
  const text = (id: number) => icon(id).gStateTxt.text;
  const end = now() + 3;
  // One second more than a day, to see the text change from days to hours: a full day already
  // reads 24:00:00.
  let kings = TimeUtil.DAY_SECOND + 1;
  Object.assign(KingsComeManager.getInstance(), { getRemainningTime: () => kings });
  StrongestArmyManager.getInstance().endTime = end;
  OnlineShareManager.getInstance().awardTime = end;
  await add(Id.KINGS_COME, Id.STRONGEST_ARMY, Id.WECHAT_ONLINE_AWARD, Id.VIP_ICON);
  const share = icon(Id.WECHAT_ONLINE_AWARD);
  icon(Id.VIP_ICON).update(end);
  icon(Id.VIP_ICON).addCountDown(end, '还有{0}');
  // Loading the images may have used up part of the first second, so both 2 and 3 are right.
  expect(game.texts().join()).toMatch(/还有00:00:0[23]/);
  expect(text(Id.KINGS_COME)).toBe('1天');
  kings--;
  await game.run(1000);
  expect(text(Id.KINGS_COME)).toBe('24:00:00');
  for (const id of [Id.STRONGEST_ARMY, Id.WECHAT_ONLINE_AWARD, Id.VIP_ICON]) expect(text(id)).toMatch(/^00:00:0[12]$/);
  expect(share.gBubble).toBeNull();

  await game.run(3000);
  // All times but that of the kings have run out. That one stands still, since its answer comes
  // from `kings`, and the online award now says that it can be claimed.
  expect(game.texts().sort()).toEqual(['24:00:00', '可领取']);
  expect([share.bubbleState2, !!share.gBubble, !!share.gEffect]).toEqual([1, true, true]);
  OnlineShareManager.getInstance().awardTime = now() + 30;
  send(EventName.REFRESH_ONLINE_AWARD_TIME);
  // The clock stopped when the time ran out, so the refresh has to start it again. The new time
  // must be there at once, without waiting for the next second.
  expect([text(share.systemId), share.gBubble, share.gEffect]).toEqual(['00:00:30', null, null]);

  send(EventName.REMOVE_RIGHT_TOP_ICON, Id.KINGS_COME);
  expect(game.texts()).not.toContain('24:00:00');

  // Players may change their nation during the first seven days.
  const opened = (daysAgo: number) => now() - daysAgo * TimeUtil.DAY_SECOND;
  // Six days after the opening is the seventh and last day, so the time left runs to the coming
  // midnight. A day later the icon removes itself at the next tick.
  CampaignHallManager.getInstance().openServerTime = opened(6);
  send(EventName.ADD_RIGHT_TOP_ICON, Id.CHANGE_COUNTRY);
  const toMidnight = TimeUtil.getZeroTimeToday() + TimeUtil.DAY_SECOND - now();
  expect(text(Id.CHANGE_COUNTRY)).toBe(TimeUtil.getTimeStrBySeconds(toMidnight));
  CampaignHallManager.getInstance().openServerTime = opened(7);
  await game.run(1000);
  const added = hear(EventName.ADD_RIGHT_TOP_ICON_COMPLETE);
  expect(top.getSceneIcon(Id.CHANGE_COUNTRY)).toBeNull();
  for (const id of [Id.CHANGE_COUNTRY, Id.RANK_ICON, Id.RANK_ICON]) send(EventName.ADD_RIGHT_TOP_ICON, id);
  // An icon whose time is already over is never announced as added, and one that is there already
  // isn't announced again.
  expect(added).toEqual([Id.RANK_ICON]);
});

test('the icon of the first payment swells while its prize waits, and then goes', async () => {
  const { game, top, add, icon } = await begin();
  // Object.assign returns the manager itself, so setting `state.hasPrize` below changes what the
  // icon sees.
  const state = Object.assign(FirstPayManager.getInstance(), { hasPrize: true, hasCharge: true });
  await add(Id.FIRST_PAY_ICON);
  await game.until(() => icon(Id.FIRST_PAY_ICON).scaleX > 1.09, 'the swelling');
  state.hasPrize = false;
  send(EventName.FIRST_PAY_STATE_CHANGE);
  expect(top.iconCount).toBe(0);
});

test('the tutorial points at the login reward where it can be seen', async () => {
  const { game, top, add } = await begin();
  const points: GuidePoint[] = [];
  await add(...HALLS, ...PLAIN, Id.LOGINREWARD_ICON);
  top.goTween(false);
  await game.run(1500);
  answer(tutorial, {
    checkIsInGuide: (stage, step) => stage === 'LOGIN_GIFT' && step === 2,
    pointAt: (point) => void points.push(point),
  });
  // Plays the part of the one who unfolds the column on request. The bar has to ask for that,
  // since the reward is hidden while the column is folded.
  GameDispatcher.getInstance().addEventListener(EventName.RIGHT_TOP_ICON_VISIBLE, () => top.goTween(true));
  const clicks = hear(EventName.RIGHT_TOP_ICON_CLICK);
  send(EventName.DO_NEXT_GUIDE);
  await game.run(200);
  // The place is relative to the bar, so it is converted to the stage. A real tap there and the
  // point's own `tap` must both lead to the same click.
  await game.tap(top.toGlobal(placeOf(points[0])));
  points[0].tap();
  expect(clicks).toEqual([Id.LOGINREWARD_ICON, Id.LOGINREWARD_ICON]);
});

test('bars that are disposed hear nothing and leave nothing running', async () => {
  const game = new TestGame();
  await furnishGame(game);
  const asked: string[] = [];
  // `push` returns the new length, which is above 0, so the clock of this icon never runs out and
  // would go on asking if it were left behind.
  Object.assign(KingsComeManager.getInstance(), { getRemainningTime: () => asked.push('kings') });
  OnlineShareManager.getInstance().awardTime = 1;
  FirstPayManager.getInstance().hasPrize = true;
  const play = async () => {
    const [top, bottom] = [new SceneTopIconBarView(), new BottomIconBarView()];
    for (const bar of [top, bottom]) game.engine.stage.addChild(bar);
    const ids = [Id.KINGS_COME, Id.STRONGEST_KING, Id.FIRST_PAY_ICON, Id.WECHAT_ONLINE_AWARD];
    for (const id of ids) send(EventName.ADD_RIGHT_TOP_ICON, id);
    send(EventName.ADD_RIGHT_TOP_ICON_COUNTDOWN, { systemId: Id.STRONGEST_KING, endTime: now() + 60, state: 1 });
    await game.run(500);
    // Both slides start right before the bars are disposed, so they are cut off in the middle.
    top.goTween(false);
    bottom.goTween(true);
    for (const bar of [top, bottom]) {
      bar.removeFromParent();
      bar.dispose();
    }
    return top;
  };
  // The first run creates clocks that are shared and stay, so counting starts after it.
  await play();
  const held = countHeld(game);
  const { waiting } = held();
  const top = await play();
  expect(held().waiting).toBe(waiting);
  asked.length = 0;
  send(EventName.ADD_RIGHT_TOP_ICON, Id.KINGS_COME);
  // Longer than the one second between two ticks, so a clock that was left running would have
  // asked by now.
  await game.run(1500);
  expect([top.iconCount, asked]).toEqual([0, []]);
});
