/*
 * Checks the ways from the hub into the plays, and the details of a stage when their answer is
 * slow. Both tests walk through several plays in one game, so they close all windows between the
 * rounds.
 */
import { expect, test } from 'vitest';
import { SystemIconID } from '#core/const/SystemIconID';
import { BattleBossDetailsView } from '#hero/team/challenge/BattleBossDetailsView';
import { enterWorld } from '#test/game/startClient';
import type { Touchable } from '#test/game/TestGame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { enterPlay } from '../playHub/GamePlayItem';

test("the hub's rows lead to their plays", async () => {
  const game = await enterWorld();
  for (const [play, words] of [
    [SystemIconID.THOUSAND_FLOORS_TOWER, '点击挑战'],
    [SystemIconID.DAILY_DUP, '校场演武'],
    [SystemIconID.CAMP_BATTLE, '阵营商店'],
    [SystemIconID.CONQUER, '1-1'],
  ] as const) {
    PopPanelManager.closeAll();
    enterPlay(play);
    await game.run(600);
    expect(game.texts()).toContain(words);
  }
});

test('the details of a stage open late, unless the player has left by then', async () => {
  const game = await enterWorld({ start: 'late' });
  // A stage is tapped by its words or, in the trial, by a point on the screen.
  const plays: readonly [number, Touchable][] = [
    [SystemIconID.THOUSAND_FLOORS_TOWER, '点击挑战'],
    [SystemIconID.DAILY_DUP, '挑战'],
    [SystemIconID.SELF_BOSS, '挑战'],
    [SystemIconID.HERO_TRIAL, { x: 320, y: 700 }],
  ];
  for (const [play, stage] of plays) {
    const opened = [];
    for (const leaves of [false, true]) {
      enterPlay(play);
      await game.run(1200);
      // Set after the play has opened, so only the answer about the stage is late.
      game.delay = 1000;
      await game.tap(stage);
      await game.run(300);
      // Only 300 of the 1000 have passed, so the player leaves before the answer.
      if (leaves) PopPanelManager.closeAll();
      await game.run(1500);
      opened.push(!!game.find(BattleBossDetailsView));
      game.delay = 0;
      PopPanelManager.closeAll();
    }
    // The play's id is compared as well, so that a failure tells which play it was.
    expect([play, ...opened]).toEqual([play, true, false]);
  }
});
