/*
 * Plays the boss screen from the first fight to a bought attempt, in one running game. The steps
 * build on each other, since each uses up an attempt that the next one counts on.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ComFightSuccessView } from '#fight/result/ComFightSuccessView';
import { seeFightOut, tapAll } from '#test/game/challenges';
import { enterWorld } from '#test/game/startClient';
import { SelfBossView } from './SelfBossView';

test('a boss is beaten, then swept until no attempt is left, and one more is bought', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_SELF_BOSS_PANEL);
  await game.run(600);
  expect(game.texts()).toContain('主城15级解锁');

  await tapAll(game, '挑战', '布阵', '一键上阵', '开战');
  expect(await seeFightOut(game)).toContain('已击败华雄 8级');

  // The fight took one of three attempts, so the sweeps start at 2/3 and then 1/3.
  for (const left of [2, 1]) {
    expect(game.texts()).toContain(`今日挑战次数：${left}/3`);
    await game.tap('扫荡');
    await game.run(3000);
    expect(game.texts()).toContain('已击败华雄 8级');
    await tapAll(game, game.find(ComFightSuccessView)!.gBtnSure);
  }
  // At zero attempts a sweep must bring no result window.
  await tapAll(game, '扫荡');
  expect(game.find(ComFightSuccessView)).toBeFalsy();

  // One purchase lifts the count from 0 to 1.
  await tapAll(game, game.find(SelfBossView)!.gBtnAddTimes, '购买');
  expect(game.texts()).toContain('今日挑战次数：1/3');
});
