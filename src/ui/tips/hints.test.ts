/*
 * Drives the small hints in a simulated game and judges them mainly by the texts on the screen.
 * Each test starts with a new, furnished `TestGame`, calls a hint directly, and then lets time run
 * or taps a button by its text. Some hints come from `getInstance`, so what one showing leaves
 * behind could appear in the next.
 */
import { beforeEach, expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { GameManager } from '#core/state/GameManager';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { AlertType } from '../alert/AlertType';
import { Label } from '../text/Label';
import { ArrowTips } from './ArrowTips';
import { BeautyTipsManager } from './BeautyTipsManager';
import { HeroAppendEquipTips } from './HeroAppendEquipTips';
import { MapTruceTipView } from './MapTruceTipView';
import { ReputationNotEnoughTipsView } from './ReputationNotEnoughTipsView';

let game: TestGame;

beforeEach(async () => {
  game = new TestGame();
  await furnishGame(game);
});

test('an arrow points at one place at a time, stays on the screen, and goes by itself', async () => {
  const { mainUILayer } = LayerManager;
  const arrow = ArrowTips.getInstance();
  for (const [x, edge] of [
    [630, 640],
    [10, 0],
  ]) {
    arrow.show(5117, mainUILayer, x, 500);
    // This call must replace the arrow of the line before, so only one text is expected below.
    arrow.show(2100, mainUILayer, 300, 500);
    await game.run(100);
    expect(game.texts()).toEqual(['敬请期待']);
    const label = game.find(Label)!;
    const { x: left } = label.toGlobal({ x: 0, y: 0 });
    // At x = 630 the label's right end plus 30 must be 640. At x = 10 its left end minus 30 must
    // be 0, and this 0 is falsy, so it selects the second branch.
    expect(edge ? left + label.width + 30 : left - 30).toBe(edge);
    await game.run(5500);
    expect(game.texts()).toEqual([]);
  }
});

test('an empty list has one hint', () => {
  const { mainUILayer } = LayerManager;
  BeautyTipsManager.hiddenTips(mainUILayer);
  BeautyTipsManager.showTips(mainUILayer, '没有邮件', 0, 0);
  BeautyTipsManager.showTips(mainUILayer, '没有好友', 10, 10);
  expect(game.texts()).toEqual(['没有好友']);
  BeautyTipsManager.hiddenTips(mainUILayer);
  expect(game.texts()).toEqual([]);
});

test('a truce counts down while the player decides, and he answers once', async () => {
  GameManager.getInstance().serverDate = 1000;
  const answers: AlertType[] = [];
  // The clock stands at 1000 and the truce ends at 1002, which leaves two seconds. The 28800
  // seconds of the new truce are eight hours.
  const view = new MapTruceTipView(6, '', 1002, 28800, (answer) => answers.push(answer));
  LayerManager.alertLayer.addChild(view);
  expect(game.texts()).toEqual(expect.arrayContaining(['当前免战剩余时间：00:00:02', '使用后免战时间：08:00:00']));
  // Four seconds are more than the two that are left, so the countdown has to stop at zero.
  await game.run(4000);
  expect(game.texts()).toContain('当前免战剩余时间：00:00:00');
  await game.tap('确定');
  expect([answers, game.texts()]).toEqual([[AlertType.YES], []]);
});

test('what a caller has said of a shortage is forgotten when the hint closes', async () => {
  const hint = ReputationNotEnoughTipsView.getInstance();
  const taken: number[] = [];
  hint.setBtnLabel('购买', '兑换', '缺少征收令');
  hint.setCallback2(() => taken.push(2));
  hint.show();
  await game.run(100);
  // The tap closes the hint and resets its texts and callbacks, yet the callback set above must
  // still run.
  await game.tap('兑换');
  hint.show();
  expect([taken, game.texts()]).toEqual([[2], ['声望不足，可通过以下途径获取', '前往征战', '前往任务']]);
});

test('a hero has equipment that gives him more, or a message says that there is none', async () => {
  const tips = HeroAppendEquipTips.getInstance();
  tips.showTips(1);
  await game.run(100);
  expect(game.texts()).toEqual(['该武将没有专属装备']);
  tips.showTips(2002);
  await game.run(100);
  expect(game.texts()).toEqual(expect.arrayContaining(['倚天剑', '攻击+300']));
});
