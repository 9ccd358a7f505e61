/*
 * Plays the beauty home through the client against a sandbox server. `visit` enters a late world
 * and opens the window, `tapThrough` presses buttons by their labels, and the tests then compare
 * visible texts and the manager's records. Game time only passes through `run` and `until`, so
 * each step needs enough of it for answers and animations before the next check.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { Beauties, freeHeldBeauties } from '#sandbox/game/beauty/Beauties';
import { changePlayer } from '#sandbox/game/player';
import { refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { LumScroller } from '#ui/list/LumScroller';
import { ThingTipIcon } from '#ui/redTip/ThingTipIcon';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { BeautyHomeCatchPanel } from './BeautyHomeCatchPanel';
import { BeautyHomeManager } from './BeautyHomeManager';
import type { BeautyHomeSkillItem } from './BeautyHomeSkillItem';
import { BeautyHomeSkillPanel } from './BeautyHomeSkillPanel';
import { BeautyHomeSuccPanel } from './BeautyHomeSuccPanel';
import { C_BEAUTY_ADD_INTIMACY } from './messages';
import { BeautyState } from './rows';

/**
 * Ids of beauties as heroes, the keys by which the manager finds them.
 */
const [XIAO_QIAO, ZHEN_JI] = [3011, 1008];
const manager = () => BeautyHomeManager.getInstance();

async function visit(): Promise<TestGame> {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_BEAUTY_HOME_PANEL);
  await game.run(300);
  return game;
}

/**
 * The pause after each tap lets the next label appear, as a later label often belongs to a window
 * that the earlier tap opens.
 */
async function tapThrough(game: TestGame, ...labels: string[]): Promise<void> {
  for (const label of labels) {
    await game.tap(label);
    await game.run(400);
  }
}

test('a summon spends energy, which returns, and shows its items after the meeting', async () => {
  const game = await visit();
  await tapThrough(game, '随机传唤');
  expect(game.find(GetRewardTipsPanel)).toBeNull();
  // A tap anywhere ends the meeting, and only then may the held window with the items appear.
  await game.tap({ x: 320, y: 500 });
  expect(game.find(GetRewardTipsPanel)).not.toBeNull();
  expect(game.texts()).toContain('精力 4/5');
  // Moves the server's clock on, so that the spent energy is restored without a long `run`.
  game.server.skip(1800);
  await game.run(200);
  expect(game.texts()).toContain('精力 5/5');
});

test('a gift is only praised once the server has taken it', async () => {
  const game = await visit();
  GameDispatcher.send(EventName.OPEN_BEAUTY_HOME_GRANT_AWARD_PANEL, manager().getBeauty(XIAO_QIAO)!);
  await game.run(300);
  await tapThrough(game, '使用', '确定');
  expect(game.texts().join()).toMatch(/亲密度\+10/);
  expect(manager().getBeauty(XIAO_QIAO)!.intimary).toBeGreaterThan(120);
  // Gives the first praise time to vanish, or the last check would find it.
  await game.run(5000);
  // From here on the server refuses the gift, so any praise would come from the client alone.
  game.server.instead(C_BEAUTY_ADD_INTIMACY, () => refuse());
  await tapThrough(game, '使用', '确定');
  expect(game.texts().join()).not.toMatch(/亲密度\+/);
});

test('the bubble stays for a skill that can be raised, and goes with it', async () => {
  const game = await visit();
  const bubble = () => MainCityManager.getInstance().getMapRedBubble(MainCityMapId.BEAUTYHOME);
  const her = manager().getBeauty(XIAO_QIAO)!;
  // The first 1 is the bubble on the city map; the others say that two skills can be raised and
  // the third cannot.
  expect([bubble(), ...her.beautySkillList.map(({ isCanUpgrade }) => isCanUpgrade)]).toEqual([1, 1, 1, 0]);
  GameDispatcher.send(EventName.OPEN_BEAUTY_HOME_SKILL_PANEL, her);
  await game.run(200);
  await tapThrough(game, '提升');
  // The tap has raised one of the two skills, and this raises the other: skill 2 if the first in
  // the list is now above level 1, else skill 1.
  GameDispatcher.send(EventName.BEAUTY_HOME_SKILL_UPGRADE, {
    beautyId: XIAO_QIAO,
    skillId: her.beautySkillList[0].lvl > 1 ? 2 : 1,
  });
  await game.run(200);
  // The bubble is gone because the 20 experience left no longer pay for a further level.
  expect([bubble(), her.beautyExp]).toEqual([0, 20]);
});

test('a skill is marked as soon as the player can pay for it', async () => {
  const game = await enterWorld();
  changePlayer(game.server, { copperCoin: 0 });
  GameDispatcher.send(EventName.OPEN_BEAUTY_HOME_SKILL_PANEL, manager().getBeauty(XIAO_QIAO)!);
  await game.run(300);
  const list = game.find(BeautyHomeSkillPanel)!.children.find((part) => part instanceof LumScroller)!;
  const marks = () =>
    (list.shownCells as BeautyHomeSkillItem[]).map(({ gBtnUpgrade }) =>
      gBtnUpgrade.children.some((part) => part instanceof ThingTipIcon),
    );
  // Without copper only the first skill is marked, so the second one lacks nothing but copper.
  expect(marks()).toEqual([true, false, false]);
  // Nothing is reopened after this: the list that is already shown has to mark the second skill by
  // itself.
  changePlayer(game.server, { copperCoin: 9000 });
  await game.run(100);
  expect(marks()).toEqual([true, true, false]);
});

test('two visits heal one beauty, and the holder of another is named', async () => {
  const game = await visit();
  // The tags have to reach the screen as part of the name and must not act as markup.
  game.server.world.rivals[12].name = '<b>乙</b>';
  // One visit does not restore her loyalty in full, so the pair of taps is needed twice before she
  // counts as at home.
  await tapThrough(game, '探望', '确定', '探望', '确定', '营救');
  expect(manager().getBeauty(ZHEN_JI)!.state).toBe(BeautyState.AT_HOME);
  expect(game.texts().join()).toContain('<b>乙</b>');
});

test('held beauties are questioned, invited and released', async () => {
  const game = await visit();
  // Has to happen before the tab with the held beauties is opened, as its texts are checked for
  // this name.
  [...game.server.state(Beauties).held][0].owner.name = '<b>丙</b>';
  await tapThrough(game, '俘获', '盘问', '确定');
  expect(game.texts()).toEqual(expect.arrayContaining(['忠诚 25%', '原主：<b>丙</b>', '传唤收益加成：+5%']));
  await tapThrough(game, '邀请');
  // Taps the button of this window itself, since the beauty's card has the same label.
  await game.tap(game.find(BeautyHomeSuccPanel)!.gBtnInvite);
  await game.until(() => game.find(GetRewardTipsPanel), 'her gift');
  game.find(GetRewardTipsPanel)!.close();
  await game.run(800);
  await tapThrough(game, '释放', '确定');
  // One beauty has left by invitation and one by release, so the count has to be down to 0.
  expect(game.find(BeautyHomeCatchPanel)!.gTxtHeld.text).toContain('0/');
  expect(game.texts()).toContain('尚未俘获其他主公的佳人');
});

test('nobody is held any more once the server has freed them', async () => {
  const game = await enterWorld();
  // Asks the function that `register.ts` puts in place, without opening any window of the beauty
  // home.
  expect(tipQuestions.hasCaptive()).toBe(true);
  freeHeldBeauties(game.server);
  await game.run(100);
  expect(tipQuestions.hasCaptive()).toBe(false);
});
