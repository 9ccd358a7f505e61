/*
 * Plays through the talent windows in a simulated game, by tapping texts as a player would. Both
 * tests start with openTalents, then compare the texts on the screen, the commands sent and the
 * state of the managers.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { addItems } from '#sandbox/game/bag/items';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { RoleManager } from '../role/RoleManager';
import { C_TALENT_LV_CFG } from './messages';
import { TalentConst } from './TalentConst';
import { TalentManager } from './TalentManager';
import { TalentPanel } from './TalentPanel';
import { TalentProgressPanel } from './TalentProgressPanel';

async function openTalents() {
  const game = await enterWorld({ gm: true });
  // Runs the game for 300 after each tap, so that windows and answers are there before the next
  // text is looked for.
  const tap = async (...texts: string[]) => {
    for (const text of texts) {
      await game.tap(text);
      await game.run(300);
    }
  };
  GameDispatcher.send(EventName.OPEN_TALENT_PANEL);
  await game.run(300);
  return { game, tap };
}

test('a talent is raised until the next unlocks, and a reset gives the points back', async () => {
  const { game, tap } = await openTalents();
  const talents = TalentManager.getInstance();
  await tap('锋芒毕露');
  expect(game.texts()).toContain('前置天赋满级后解锁');
  game.find(TalentProgressPanel)?.close();
  await tap('厉兵秣马', '升一级');
  expect(game.texts()).toContain('20 + 20');
  // Level 1 is requested when the window opens at level 0, and level 2 after the first raise.
  // Level 1 isn't requested twice, because it is kept.
  expect(game.server.sentOf(C_TALENT_LV_CFG, { lvList: [0] }).map(({ lvList }) => lvList)).toEqual([[1], [2]]);
  await tap('升满级', '厉兵秣马');
  // The window has closed with the last level. Opened again, it stays whatever else changes.
  GameDispatcher.send(EventName.TALENT_UPDATE);
  // If the update had closed the window, there would be nothing to close here and the test would
  // fail.
  game.find(TalentProgressPanel)!.close();
  await tap('锋芒毕露', '升一级');
  // Four points are spent by now. With the 2 that are left they make the 6 that the reset gives
  // back below.
  expect([talents.getRemainTalentPt(1), RoleManager.selfPlayerVo.talentFight]).toEqual([2, 480]);
  game.find(TalentProgressPanel)?.close();
  addItems(game.server, [{ tid: TalentConst.RESET_TALENT_ITEM, count: 1 }]);
  await tap('重置', '确定');
  expect([talents.getRemainTalentPt(1), talents.levelOf(1, 101), RoleManager.selfPlayerVo.talentFight]).toEqual([
    6, 0, 0,
  ]);
});

test('other features are told the bonus of the group in use alone', async () => {
  const { game, tap } = await openTalents();
  const answers = intercept(EventName.TALENT_ATTR_BY_TYPE);
  const ask = () => GameDispatcher.send(EventName.SEND_TALENT_ATTR_BY_TYPE, 21);
  await tap('方案2');
  // The switch is an image without a text, so the object itself is tapped.
  await game.tap((game.find(TalentPanel) as TalentPanel).gSwitch_1);
  await tap('劝课农桑');
  expect(game.texts()).toContain('0% + 2.5%');
  await tap('升满级');
  // Asked twice: group 2 already has its levels the first time but isn't in use, so the bonus is
  // 0. Once it is in use, the answer is 750, which is 7.5%.
  ask();
  await tap('使用');
  ask();
  expect(answers.map(([, answer]) => answer)).toEqual([
    { type: 21, data: 0 },
    { type: 21, data: 750 },
  ]);
});
