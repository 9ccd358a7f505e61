/*
 * Plays the board game on a simulated server and also checks the ring's arithmetic by itself.
 * `openBoard` opens the page and hands out `throwDice`, which fixes the number, throws, and waits
 * until the award window has been closed. Tests that look into the middle of a throw tap the
 * button themselves. Since the manager holds back the server's news during a walk, they can
 * compare the state before and after it.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LimitedTimeStorePanel } from '#pay/timedStore/LimitedTimeStorePanel';
import { charge, owned } from '#sandbox/game/bag/items';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { squareAfter, squarePlace } from './board';
import { MonoployManager } from './MonoployManager';
import { MonoployPanel } from './MonoployPanel';
import { C_AA_MONOPLOY_LOTTERY } from './messages';

const DICE = 110560;
const board = () => MonoployManager.getInstance();

async function openBoard() {
  const game = await enterWorld({ start: 'late', gm: true });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.MONOPLOY);
  await game.run(800);
  const page = game.find(MonoployPanel)!;
  const throwDice = async (points: number) => {
    game.server.gm(`fix award ${points}`);
    await game.tap(page.gBtnThrow);
    await game.until(() => game.texts().includes('点击任意处继续'), 'the award');
    await game.run(600);
    await game.tap('点击任意处继续');
    await game.run(600);
  };
  // Takes off the page's offsets for the figure, so that the result compares directly with
  // `squarePlace`.
  const man = () => [page.gImgMan.x - 22, page.gImgMan.y - 240];
  return { game, page, throwDice, man };
}

test('the figure walks around all corners, and the last square leads to the first', () => {
  // 16 and 6 pass the end of the ring and give 2. 14 and 6 stop exactly on its last square, which
  // must be 20 and not 0.
  expect([squareAfter(6, 6), squareAfter(16, 6), squareAfter(18, 4), squareAfter(14, 6)]).toEqual([12, 2, 2, 20]);
  const ring = Array.from({ length: 20 }, (_, at) => [squarePlace(at + 1), squarePlace(squareAfter(at + 1, 1))]);
  // Neighbours are one pitch apart, and so are squares 20 and 1, where the ring closes.
  for (const [from, to] of ring) expect(Math.abs(to.x - from.x) + Math.abs(to.y - from.y)).toBe(81);
});

test('the new state waits for the walk; a finished cycle doubles a square, and five throws open a box', async () => {
  const { game, page, throwDice, man } = await openBoard();
  game.server.gm('fix award 6');
  await game.tap(page.gBtnThrow);
  await game.until(() => board().isWalking, 'the answer');
  await game.run(200);
  // The answer is there, but the state still names square 1, because the figure is walking.
  expect([board().getMonoployInfo()?.nowPos, page.gGroupCenter.visible]).toEqual([1, false]);
  await game.until(() => game.texts().includes('点击任意处继续'), 'the award');
  // Six steps from square 1 end on square 7, at 486, 0. The button is back as soon as the award
  // appears.
  expect([man(), owned(game.server, DICE), page.gGroupCenter.visible]).toEqual([[486, 0], 100, true]);
  await game.run(600);
  await game.tap('点击任意处继续');
  await game.run(600);

  await throwDice(6);
  const { cycle, score, doublePosList } = board().getMonoployInfo()!;
  // The second six leads from square 7 to square 13, around the corner at 11.
  expect([cycle, score, doublePosList.length, man()]).toEqual([2, 20, 1, [324, 324]]);
  // Together with the two sixes, these make the five throws that the first box needs.
  for (let i = 0; i < 3; i++) await throwDice(1);
  await game.tap(page.gStages.gPoints[0]);
  await game.run(500);
  await game.tap('领取');
  await game.run(800);
  expect(board().getMonoployInfo()?.stageList).toEqual([1]);
});

test('on a slow line the dice rolls until its number is known, even if a box is opened meanwhile', async () => {
  const { game, page, throwDice } = await openBoard();
  for (let i = 0; i < 5; i++) await throwDice(1);
  await game.tap(page.gStages.gPoints[0]);
  await game.run(500);
  // From here on answers are slow, so the news about the box arrives while the dice is rolling.
  game.delay = 1000;
  await game.tap('领取');
  game.server.gm('fix award 5');
  await game.tap(page.gBtnThrow);
  // A set keeps the order of first appearance. If the roll broke off before the number was known,
  // a third value would turn up in it.
  const seen = new Set<unknown>();
  for (let i = 0; i < 18; i++) {
    await game.run(100);
    seen.add(page.gImgSpin.visible ? 'rolls' : page.gImgFace.visible && page.gImgFace.source);
  }
  expect([...seen]).toEqual(['rolls', 'monoploy_json.monoploy_5_png']);
});

test('a refused throw gives the button back, without dice there is none, and the store is at hand', async () => {
  const { game, page } = await openBoard();
  game.server.instead(C_AA_MONOPLOY_LOTTERY, () => refuse(Refused.BUSY));
  await game.tap(page.gBtnThrow);
  await game.run(1000);
  expect([page.gGroupCenter.visible, board().isWalking]).toEqual([true, false]);
  charge(game.server, [{ tid: DICE, count: 100 }]);
  // Changes the manager's own object on the client, so the page finds neither a free throw nor
  // dice at the next tap.
  Object.assign(board().getMonoployInfo()!, { freeNum: 0 });
  await game.run(500);
  await game.tap(page.gBtnThrow);
  await game.run(300);
  expect(game.texts()).toContain('骰子不足，可前往限时商店购买');
  await game.tap('限时商店');
  await game.run(800);
  expect(game.find(LimitedTimeStorePanel)).not.toBeNull();
});
