/*
 * Opens the same reward window in each of the three claim states and taps its button, to check
 * which taps reach `claim` and what the player is told.
 */
import { expect, test, vi } from 'vitest';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { ClaimState } from './ClaimState';
import type { RewardBoxView } from './RewardBoxView';

test('a box is claimed only when it is ready, and otherwise says why not', async () => {
  const game = await enterWorld();
  const claim = vi.fn();
  const box = PopPanelManager.creatPanel('RewardBoxView') as RewardBoxView;
  const tapAt = async (state: ClaimState) => {
    box.open({ awards: [{ tid: 110051, count: 3 }], state, claim });
    await game.run(300);
    await game.tap(box.gBtnGet);
    await game.run(300);
  };
  await tapAt(ClaimState.LOCKED);
  expect(game.texts()).toContain('尚未达到领取条件');
  await tapAt(ClaimState.TAKEN);
  expect(game.texts()).toEqual(expect.arrayContaining(['已领取', '奖励已经领取过了']));
  // Checked before the ready case, so that the single call counted below can come only from that
  // tap.
  expect(claim).not.toHaveBeenCalled();
  await tapAt(ClaimState.READY);
  // A successful claim also closes the window.
  expect([claim.mock.calls.length, box.isPop]).toEqual([1, false]);
});
