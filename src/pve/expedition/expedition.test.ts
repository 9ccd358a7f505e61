/*
 * Plays expeditions through the real windows against a test server: dispatch, speed-up, claim,
 * refresh, box and tutorial. Most tests start with `begin`, which enters the world and opens the
 * list, then tap texts or places and check the manager, the sent commands and the texts on the
 * screen. One table test calls the party search directly, without a game.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { tutorial } from '#guide/tutorial/tutorial';
import { Refused, refuse } from '#sandbox/game/refusal';
import { answer } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { Touchable } from '#test/game/TestGame';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { EXPEDITION_TOKEN } from '../campaign/data/constants';
import { ExpeditionDispatchPanel } from './ExpeditionDispatchPanel';
import { ExpeditionManager } from './ExpeditionManager';
import { ExpeditionPanel } from './ExpeditionPanel';
import { type Candidate, ExpeditionUtil } from './ExpeditionUtil';
import { C_EXPEDITION_DISPATCH, C_EXPEDITION_RECEIVE, C_EXPEDITION_SPEED_UP } from './messages';

const manager = () => ExpeditionManager.getInstance();
/**
 * The result can be undefined in spite of the `!`; the first test relies on that to see that a
 * claimed expedition has left the list.
 */
const offer = (id: number) => manager().expeditionVoArray.find((vo) => vo.id === id)!;

async function begin() {
  const game = await enterWorld({ gm: true });
  game.server.gm('add gold 1000');
  const tap = (...places: Touchable[]) => game.tapAll(places, 500);
  // Closes all windows first, so that later taps and text searches meet a freshly opened list.
  const showList = async () => {
    PopPanelManager.closeAll();
    GameDispatcher.send(EventName.OPEN_EXPEDITION_PANEL);
    await game.run(1000);
  };
  const prepare = async (id: number) => {
    GameDispatcher.send(EventName.OPEN_EXPEDITION_DISPATCH_PANEL, offer(id));
    await game.run(500);
  };
  await showList();
  return { game, tap, showList, prepare };
}

test('one party is sent by hand and one by one key; one is sped up, one awaited, and the box fills', async () => {
  const { game, tap, showList, prepare } = await begin();
  await prepare(2);
  await tap('出发');
  // A party without heroes must not reach the server.
  expect(game.server.sentOf(C_EXPEDITION_DISPATCH)).toHaveLength(0);
  const [first, second] = manager().allHeroVoArray;
  // The hero cells are tapped by position: 118 apart from x = 84, so the second is at 202. The
  // height is measured from the top of the list window.
  const cellAt = (column: number) => ({ x: 84 + 118 * column, y: game.find(ExpeditionPanel)!.y + 610 });
  await tap(cellAt(0), cellAt(1));
  // The first hero fills the only slot, so the second tap must be turned down.
  expect([manager().isHeroSelected(first), manager().isHeroSelected(second)]).toEqual([true, false]);
  expect(game.texts()).toEqual(expect.arrayContaining(['派遣人数已满', '条件已全部满足，可以出发']));
  await tap('出发');
  expect([manager().isHeroDispatching(first), game.texts().includes('派遣成功')]).toEqual([true, true]);

  await game.run(1000);
  await tap('加速', '确定');
  // Speeding up also claims the reward: the expedition is gone, its hero is free again and the
  // score has risen to 20.
  expect([offer(2), manager().isHeroDispatching(first), manager().score]).toEqual([undefined, false, 20]);

  await showList();
  await prepare(1);
  await tap('一键选将', '出发');
  // Moves the server's clock on, so that the expedition ends by waiting and not by a speed-up.
  game.server.skip(60);
  await game.run(1000);
  await tap('一键领取');
  await showList();
  // The second expedition adds 40 to the earlier 20, which is more than the box needs.
  expect(game.texts()).toContain('60/50');
  await tap(game.find(ExpeditionPanel)!.gBtnBox, '开启宝箱');
  // Opening the box takes 50 from 60 and keeps the other 10 for the next box.
  expect([manager().boxId, manager().score]).toEqual([2, 10]);
});

test('a refused dispatch or speed-up is not called a success, and a refresh keeps what is locked or out', async () => {
  const { game, tap, prepare } = await begin();
  game.server.instead(C_EXPEDITION_DISPATCH, () => refuse(Refused.BUSY), { heroIdArray: [0], heroCardTidArr: [0] });
  game.server.instead(C_EXPEDITION_SPEED_UP, () => refuse(Refused.BUSY));
  await prepare(2);
  await tap('一键选将', '出发');
  expect(game.texts()).not.toContain('派遣成功');
  // Dispatches are refused in this test, so the expedition is put under way by a server command.
  game.server.gm('send expedition 3');
  await game.run(1000);
  await tap('加速', '确定');
  // The refusal must undo the early change of status and clear the mark, or the expedition would
  // look finished.
  expect([offer(3).isDispatching, offer(3).isTouchedSpeed]).toEqual([true, false]);
  expect(game.texts()).not.toContain('加速成功');

  GameDispatcher.send(EventName.REQUEST_EXPEDITION_LOCK, { id: 1, isLock: true });
  await tap(game.find(ExpeditionPanel)!.gBtnRefresh);
  expect(manager().expeditionVoArray).toHaveLength(6);
  // Expedition 1 stays because it is locked and expedition 3 because it is under way.
  expect([offer(1).isLock, offer(1).configId, offer(3).isDispatching]).toEqual([true, 1, true]);
});

test('rewards that are refused after a speed-up are not shown, and can be asked for again', async () => {
  const { game, tap } = await begin();
  game.server.instead(C_EXPEDITION_RECEIVE, () => refuse(Refused.BUSY));
  game.server.gm('send expedition 3');
  await game.run(1000);
  await tap('加速', '确定');
  // The speed-up itself has worked, so the reward stays claimable although the claim was refused.
  expect([offer(3).isCanReceive, game.find(GetRewardTipsPanel)]).toEqual([true, null]);
  await tap('领取');
  // One claim was sent by the speed-up and one by the tap.
  expect(game.server.sentOf(C_EXPEDITION_RECEIVE)).toHaveLength(2);
});

test('the tutorial points at an expedition that the player can fill, and ends where there is none', async () => {
  const game = await enterWorld({ start: 'new', gm: true });
  const recordGuideStageEnd = vi.fn();
  const pointAt = vi.fn<typeof tutorial.pointAt>();
  answer(tutorial, {
    checkIsInGuide: (stage, step) => `${stage} ${step}` === 'EXPEDITION 3',
    pointAt,
    recordGuideStageEnd,
  });
  const openList = () => PopPanelManager.creatPanel('expedition.ExpeditionPanel')?.open();
  game.server.gm(`add prop ${EXPEDITION_TOKEN} 5`);
  await game.run(100);
  openList();
  // Checked without running the game on, since the panel sets the guide as it opens. The player
  // has tokens but no fitting hero, so the stage ends and nothing is pointed at.
  expect([pointAt.mock.calls, recordGuideStageEnd.mock.calls]).toEqual([[], [['EXPEDITION']]]);

  PopPanelManager.closeAll();
  // This hero is an archer of Wu. The first two expeditions need other heroes.
  game.server.gm('add hero 3010');
  await game.run(100);
  openList();
  // Calls the tap handler given to the tutorial, which must open the dispatch window for the row
  // it pointed at.
  pointAt.mock.lastCall?.[0].tap();
  await game.run(500);
  await game.tap('一键选将');
  expect(game.texts()).toContain('条件已全部满足，可以出发');
});

// In the first case, hero 2 replaces hero 1, whose condition he also meets, and hero 0 adds the
// rest. In the third, hero 1 is dropped because hero 0 already meets the same condition. In the
// last, one slot cannot cover two conditions. A hero's id is his place in `sets`.
test.each([
  { sets: [[0], [1], [1, 2]], conditions: 3, slots: 2, party: [2, 0] },
  { sets: [[0], [1], [3], [0, 1, 2]], conditions: 4, slots: 3, party: [3, 2] },
  { sets: [[0], [0], [1]], conditions: 2, slots: 2, party: [2, 0] },
  { sets: [[0], [1]], conditions: 2, slots: 1, party: [] },
])('heroes who meet $sets make the party $party for $slots slots', ({ sets, conditions, slots, party }) => {
  const candidates: Candidate[] = [];
  for (const [expeHeroId, met] of sets.entries())
    ExpeditionUtil.addToHeroConditionArray({ expeHeroId, met }, candidates);
  expect(ExpeditionUtil.getMeetDispatchConditionHeroIdArray(candidates, conditions, slots)).toEqual(party);
});

test('no party is sent to an expedition that a late refresh has dealt in place of the one on the screen', async () => {
  const { game, prepare } = await begin();
  const { configId } = offer(2);
  // The answer takes 1200 ms and `prepare` runs for 500, so the window opens on the old expedition
  // and the new list arrives while it is open.
  game.delay = 1200;
  GameDispatcher.send(EventName.REQUEST_EXPEDITION_LIST_REFRESH);
  await prepare(2);
  expect(game.find(ExpeditionDispatchPanel)).not.toBeNull();
  await game.run(1200);
  // The id is the same but the config differs, so the window must have closed.
  expect([offer(2).configId === configId, game.find(ExpeditionDispatchPanel)]).toEqual([false, null]);
});
