/*
 * Plays the lantern activity through a started game client, by tapping its page and reading the
 * manager, the bag and the sent commands. The first test follows one board from its first draw to
 * the reset after the last box. The second checks that a running draw survives a lost connection
 * and a closed page. Both lean on `openPage` and `closeAward`, and the latter must follow each
 * award, as its panel has to be gone before the next tap.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameSocket } from '#core/wire/GameSocket';
import { BagManager } from '#items/bag/BagManager';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { ClaimState } from '../shared/ClaimState';
import { C_AA_NATIONAL_DAY_LINE_DRAW, C_AA_NATIONAL_DAY_LOTTERY } from './messages';
import { NationalDayMainView } from './NationalDayMainView';
import { NationalDayManager } from './NationalDayManager';
import { NationalDaySelectAwardPanel } from './NationalDaySelectAwardPanel';

const CANDLE = 110525;
const lottery = () => NationalDayManager.getInstance();
const owned = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);
const litCount = () =>
  lottery()
    .getGridList()
    .filter(({ isLit }) => isLit).length;

async function openPage(game: TestGame): Promise<NationalDayMainView> {
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.NATIONAL_DAY);
  await game.run(500);
  return game.find(NationalDayMainView)!;
}

/**
 * Waits for the award panel to appear, gives it time to settle, taps the text that continues, and
 * gives it time to go away.
 */
async function closeAward(game: TestGame): Promise<void> {
  await game.until(() => game.find(GetRewardTipsPanel) !== null, 'the award');
  await game.run(500);
  await game.tap('点击任意处继续');
  await game.run(600);
}

test('a board is lit, its lines and boxes are emptied once each, and a dark one follows', async () => {
  const game = await enterWorld({ start: 'late' });
  const page = await openPage(game);
  const candles = owned(CANDLE);
  await game.tap(page.gBtnOne);
  await closeAward(game);
  // The candle count is unchanged although a lantern is lit, so the first draw has to be free.
  expect([owned(CANDLE), litCount()]).toEqual([candles, 1]);
  for (let i = 0; i < 3; i++) {
    await game.tap(page.gBtnTen);
    await closeAward(game);
  }
  // Three rounds of ten cost 30 candles. All 25 lanterns are then lit, which makes 12 lines: 5
  // rows, 5 columns and 2 diagonals.
  expect([candles - owned(CANDLE), litCount(), page.gTxtLines.text]).toEqual([30, 25, '已连成12线']);

  for (const [at, { id, award }] of lottery().getAwardList().entries()) {
    const before = owned(award.tid);
    // This tap isn't awaited, so that the second one comes while the first is still under way.
    // Only one command per line may go out, which the last check of the loop counts.
    void game.tap(page.gRewards.cells[at]);
    await game.tap(page.gRewards.cells[at]);
    await closeAward(game);
    expect(owned(award.tid) - before).toBe(award.count);
    expect(game.server.sentOf(C_AA_NATIONAL_DAY_LINE_DRAW).filter((sent) => sent.id === id)).toHaveLength(1);
  }
  for (const [at, { awards }] of lottery().getLineStageList().entries()) {
    const { gProp, gBtnBox } = page.gStages[at];
    // A visible `gProp` stands for a stage with one award, at index 0. Otherwise the box opens the
    // panel, where the second choice is tapped below, so the award at index 1 is expected.
    const award = awards[gProp.visible ? 0 : 1];
    const before = owned(award.tid);
    await game.tap(gProp.visible ? gProp : gBtnBox);
    await game.run(400);
    const panel = game.find(NationalDaySelectAwardPanel);
    if (panel) {
      await game.tap(panel.gChoices.children[1]);
      await game.tap(panel.gBtnTake);
    }
    await closeAward(game);
    expect(owned(award.tid) - before).toBe(award.count);
  }
  // Claiming the last box resets the board: no lantern is lit, no line counts, and the stages are
  // locked again.
  expect([litCount(), page.gTxtLines.text]).toEqual([0, '已连成0线']);
  expect(
    lottery()
      .getLineStageList()
      .every(({ state }) => state === ClaimState.LOCKED),
  ).toBe(true);
});

test('a draw is told even if the connection drops or the page is closed, and only then another begins', async () => {
  const game = await enterWorld({ start: 'late' });
  const page = await openPage(game);
  const sent = () => game.server.sentOf(C_AA_NATIONAL_DAY_LOTTERY).length;
  void game.tap(page.gBtnTen);
  // Long enough for the draw to have been sent, but too short for it to end, so the second tap
  // must be answered with a text and not with a second command.
  await game.run(600);
  await game.tap(page.gBtnTen);
  expect([sent(), game.texts().includes('正在抽取中，请稍候')]).toEqual([1, true]);
  game.server.drop();
  await game.until(() => GameSocket.getInstance().connected, 'a new connection');
  await game.run(3000);
  await closeAward(game);

  await openPage(game);
  // The draw is requested directly and the page closed right after it, so the award has to appear
  // without the page, and `isRunning` has to fall back to false.
  page.appDispatcher(EventName.REQUEST_NATIONAL_DAY_LOTTERY, { type: 1 });
  GameDispatcher.send(EventName.CLOSE_OPERATE_ACTIVITY_PANEL);
  await game.run(2000);
  expect([lottery().isRunning, game.find(GetRewardTipsPanel) !== null]).toEqual([false, true]);
});
