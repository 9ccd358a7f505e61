import { expect, test } from 'vitest';
import { SystemIconID } from '#core/const/SystemIconID';
import { enterWorld } from '#test/game/startClient';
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
