/*
 * Plays the handbook through the real panel against the sandbox server: claiming and following a
 * goal, disturbing a slide, and unlocking by time.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { WorldGoals } from '#sandbox/game/warmapGoal/goal.answers';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { OverlordManualManager } from './OverlordManualManager';
import { OverlordManualPanel } from './OverlordManualPanel';

const manual = () => OverlordManualManager.getInstance();

/**
 * Enters the world, moves the world goal on if asked, and opens the handbook. `current` and
 * `pages` are functions because cards are replaced as pages turn.
 */
async function openManual(goal: number) {
  const game = await enterWorld({ gm: true });
  expect(manual().checkOverlordManualBubble()).toBe(false);
  if (goal > 1) game.server.gm(`world goal ${goal}`);
  await game.run(300);
  GameDispatcher.send(EventName.OPEN_OVERLORD_MANUAL_VIEW);
  await game.run(800);
  const panel = game.find(OverlordManualPanel)!;
  const current = () => panel.gCards.get(panel.gTabs.index)!;
  // The default sort compares as text, which is right for indexes below 10.
  const pages = () => [...panel.gCards.keys()].sort();
  return { game, panel, current, pages };
}

test('a finished goal opens a chapter, whose award is claimed and whose goal can be followed', async () => {
  const { game, panel, current } = await openManual(2);
  expect([panel.gTabs.index, manual().checkOverlordManualBubble()]).toEqual([0, true]);
  await game.tap(current().gBtnGet);
  await game.run(800);
  await game.tap('点击任意处继续');
  await game.run(600);
  // The claimed chapter is no longer ready, so the panel has moved on to the first locked one.
  expect([panel.gTabs.index, manual().checkOverlordManualBubble()]).toEqual([1, false]);

  await game.tap(current().gAreaLeft);
  await game.run(500);
  const led = intercept(EventName.OPEN_SEARCH_POINT_RES_PANEL);
  await game.tap(current().gBtnGo);
  await game.run(500);
  expect([led.length, game.find(OverlordManualPanel)]).toEqual([1, null]);
});

test('whatever comes during a slide finds the book in order', async () => {
  const { game, panel, current, pages } = await openManual(1);
  await game.tap(current().gAreaRight);
  // 60 of the slide's 200 milliseconds, so the next step hits a running slide.
  await game.run(60);
  panel.gTabs.index = 3;
  await game.run(600);
  // The jump wins over the slide: card 3 and its two neighbours remain, with the strip exactly in
  // place.
  expect([panel.gTabs.index, pages(), panel.gStrip.x]).toEqual([3, [2, 3, 4], -3 * 437]);

  await game.tap(current().gAreaRight);
  await game.run(60);
  game.server.gm(`world goal ${game.server.state(WorldGoals).id + 1}`);
  await game.run(600);
  // The finished goal makes chapter 0 ready, which pulls the panel back to it. Adding 0 turns the
  // -0 from `-SPACING * 0` into 0, as `toEqual` tells them apart.
  expect([panel.gTabs.index, pages(), panel.gStrip.x + 0]).toEqual([0, [0, 1], 0]);
});

test('a timed chapter opens at its hour', async () => {
  const { game } = await openManual(1);
  game.server.gm('skip days 3');
  await game.run(600);
  // Only the fourth chapter is timed, so it alone becomes ready while the goals stand still.
  expect(manual().overlordManualConfigVoList.map(({ state }) => state)).toEqual([1, 1, 1, 2, 1]);
});
