/*
 * Runs the reward window against the sandbox server, from the icon click to the claim and the end
 * of the activity. The tests bring goals to completion with deeds and GM commands, then check the
 * row order, the dot, the gold and the commands sent. Time has to be run after each step, since
 * answers and movements need it.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { owned } from '#sandbox/game/bag/items';
import { reportDeed } from '#sandbox/game/deeds';
import { refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { ClaimState } from '../shared/ClaimState';
import { LimitedTimeRewardManager } from './LimitedTimeRewardManager';
import { LimitedTimeRewardPanel } from './LimitedTimeRewardPanel';
import { LimitedTimeRewardTabView } from './LimitedTimeRewardTabView';
import { C_LIMITED_TIME_REWARD_RECEIVE } from './messages';

const ICON = SystemIconID.LIMITED_TIME_REWARD_ICON;
const TRAINING = 2;

/**
 * Enters the world without opening the window, so that a test can prepare goals first. `page`,
 * `goals` and `hasDot` look the views up at each call, and so follow a window that is opened
 * later.
 */
async function openRewards() {
  const game = await enterWorld({ start: 'late', gm: true });
  const open = async () => {
    // Sends the event that the controller listens to, so the check of the time left is part of the
    // test.
    GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, ICON);
    await game.run(800);
  };
  const page = () => game.find(LimitedTimeRewardTabView)!;
  const goals = () => page().rows.map(({ data }) => data.entryId);
  const hasDot = () => !!game.find(SceneTopIconBarView)?.getSceneIcon(ICON)?.gBubble;
  return { game, open, page, goals, hasDot };
}

test('the window opens where something is ready; what is claimed goes to the end, and so does the next', async () => {
  const { game, open, page, goals, hasDot } = await openRewards();
  expect(hasDot()).toBe(false);
  reportDeed(game.server, 'summon', { count: 20 });
  game.server.gm('set level 50');
  await game.run(100);
  expect(hasDot()).toBe(true);
  await open();
  const gold = owned(game.server, MoneyId.GOLD_COIN);
  expect(goals()).toEqual([201, 202, 203, 204, 205]);
  // Row 0 is tapped both times. After the first claim 201 slides to the end and 202 becomes row 0;
  // after the second the order is 203, 204, 205, 201, 202.
  for (let i = 0; i < 2; i++) {
    await game.tap(page().rows[0].gBtnGet);
    await game.run(500);
  }
  expect([goals(), hasDot()]).toEqual([[203, 204, 205, 201, 202], false]);
  expect(page().rows.map(({ gImgTaken }) => gImgTaken.visible)).toEqual([false, false, false, true, true]);
  // The two claimed rewards together.
  expect(owned(game.server, MoneyId.GOLD_COIN) - gold).toBe(120);
});

test('a refused claim flies nothing and can be made again', async () => {
  const { game, open, page } = await openRewards();
  reportDeed(game.server, 'summon');
  game.server.gm('set level 50');
  await open();
  game.server.instead(C_LIMITED_TIME_REWARD_RECEIVE, () => refuse());
  const flying = vi.spyOn(MoveMotionUtil, 'moveToBag');
  for (let i = 0; i < 2; i++) {
    await game.tap(page().rows[0].gBtnGet);
    await game.run(600);
  }
  // Two commands show that the button works again after a refusal, and no flight means that
  // nothing was shown as won.
  expect([game.server.sentOf(C_LIMITED_TIME_REWARD_RECEIVE).length, flying.mock.calls.length]).toEqual([2, 0]);
});

test('other types of goals bring other tabs, and after the end there is no window', async () => {
  const { game, open } = await openRewards();
  await open();
  const manager = LimitedTimeRewardManager.getInstance();
  const list = game.find(LimitedTimeRewardTabView)!.gGroupItemList;
  list.scrollV = 60;
  game.server.gm('skip days 1');
  await game.run(500);
  // The new day refreshes the page, which must not move the list the player has scrolled.
  expect(list.scrollV).toBe(60);
  const [goal] = manager.getRewardEntryArray(TRAINING);
  // Made claimable by hand, so that the rebuilt list has a lit type to report.
  goal.state.value = ClaimState.READY;
  // Leaves a single type with one goal, so the set of types differs and the window must rebuild
  // its tabs.
  manager.initRewardDataMap([goal]);
  await game.run(300);
  expect([game.texts().includes('沙场建功'), manager.getFirstBubbleEntryType()]).toEqual([false, TRAINING]);
  expect(game.find(LimitedTimeRewardTabView)?.rows).toHaveLength(1);
  game.find(LimitedTimeRewardPanel)?.close();
  // Past the activity's end, where opening gives the message in place of the window.
  game.server.gm('skip days 7');
  await game.run(1000);
  await open();
  expect([game.find(LimitedTimeRewardPanel), game.texts().includes('活动已结束')]).toEqual([null, true]);
});
