/*
 * Plays the divination page against the sandbox server, with real taps and skipped time. The first
 * test follows one ticket from the purchase of a turn to the claimed award, the second covers the
 * refusals and the gift's limit, and the third the gap between the draw time and the arrival of
 * the number. All of them start from `openPage`.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { charge } from '#sandbox/game/bag/items';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { DivineManager } from './DivineManager';
import { DivineView } from './DivineView';
import {
  C_DIVINE_LOTTERY,
  C_DIVINE_TAKE_JOIN_AWARD,
  M_DIVINE_INFO,
  M_DIVINE_TICKET_UPDATE,
  TicketState,
} from './messages';

/**
 * The red dot count that the hall holds for divination.
 */
const dots = () => CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.DIVINE);

/**
 * Enters the game, takes over payments and opens the page. The returned helpers are functions, so
 * each call reads the current state.
 */
async function openPage() {
  const game = await enterWorld({ start: 'late', gm: true });
  const orders = takePayments(game);
  /** Each morning the hall opens the page that has a red dot, so the test opens this page again. */
  const show = async () => {
    GameDispatcher.send(EventName.OPEN_CAMPAIGNHALL_VIEW, CampaignType.DIVINE);
    await game.run(1000);
  };
  await show();
  const page = game.find(DivineView) as DivineView;
  // Reads what the slots display, not what the manager holds, so a ticket still waiting for its
  // flight counts as empty.
  const slots = () => page.gTickets.map(({ data }) => data?.state ?? TicketState.EMPTY);
  const sent = () => game.server.sentOf(C_DIVINE_LOTTERY).length;
  return { game, orders, page, slots, sent, show };
}

test('tickets fly to their slots, get their numbers at the end, and the number brings an award once', async () => {
  const { game, page, slots, sent, show } = await openPage();
  // The first tap isn't awaited, so the second comes before the answer. Together they may send
  // only one command.
  void game.tap(page.gBtnDivine);
  await game.tap(page.gBtnDivine);
  await game.run(300);
  // The command is out, but the slots stay empty because the flight hasn't begun.
  expect([sent(), slots()]).toEqual([1, [0, 0, 0]]);
  void game.tap('确定');
  await game.tap('确定');
  await game.run(2500);
  expect(slots()).toEqual([TicketState.SEALED, 0, 0]);
  // Slot 1 is filled already, so the number is drawn in place without another flight.
  game.server.send(M_DIVINE_TICKET_UPDATE, { divineTicket: { index: 1, state: TicketState.OPEN, num: 31415 } });
  await game.run(100);
  expect(game.texts()).toContain('31415');

  // Now the divining is over but the draw is still to come: the caption counts towards the draw
  // and the button is disabled.
  game.server.gm('skip days 3');
  await show();
  const { num } = page.gTickets[0].data!;
  expect([page.gTickets[0].gTxtNum.text, page.gTxt3.text, page.gBtnDivine.enabled]).toEqual([
    `${num}`,
    '距天命开签',
    false,
  ]);
  expect(num).toBeGreaterThan(0);
  // The disabled button still answers a tap with the reason.
  await game.tap(page.gBtnDivine);
  expect(game.texts()).toContain('本期占卜已截止');

  // Nine hours later the number is drawn, and the award waiting to be claimed raises the red dot.
  game.server.gm('skip hours 9');
  await show();
  const { winningNum } = DivineManager.getInstance().infoVo!;
  expect([page.gTxtWinningNum.text, page.gGroup1.visible, dots()]).toEqual([`${winningNum}`, false, 1]);
  // Again a double tap, which must lead to a single claim.
  void game.tap(page.gBtnGetAward);
  await game.tap(page.gBtnGetAward);
  await game.run(1000);
  await show();
  expect(game.server.sentOf(C_DIVINE_TAKE_JOIN_AWARD)).toHaveLength(1);
  expect([page.gBtnGetAward.visible, page.gImgHasGot.visible, dots()]).toEqual([false, true, 0]);
});

test('nobody divines without a shell or a turn, and the gift sells out', async () => {
  const { game, orders, page, sent } = await openPage();
  const { infoVo } = DivineManager.getInstance();
  // Only the turns and tickets change; the player still has the fare, so the check of the turns is
  // reached.
  game.server.send(M_DIVINE_INFO, { ...infoVo!, divineTickets: [], remainNum: 0 });
  await game.run(100);
  await game.tap(page.gBtnDivine);
  expect(game.texts()).toContain('本期占卜次数已用完');
  // Takes the fare away. That check comes before the one for turns, so the message changes
  // although `remainNum` is still 0.
  charge(game.server, [{ tid: 110530, count: 100 }]);
  await game.run(200);
  await game.tap(page.gBtnDivine);
  expect(game.texts()).toContain('灵龟甲不足');
  expect(sent()).toBe(0);
  for (let bought = 1; bought <= 3; bought++) {
    await game.run(1000);
    await game.tap(page.gBtnGift);
    // The third tap meets the limit of 2, so there is no purchase to wait for.
    if (bought > 2) break;
    await game.until(() => page.gTxtLimitNum.text === `已购：${bought}/2`, 'the purchase');
    await game.run(1000);
    await game.tap('点击任意处继续');
  }
  expect(game.texts()).toContain('礼包购买次数已达上限');
  expect(orders).toHaveLength(2);
});

test('before the number is drawn the page says so', async () => {
  const { game, page } = await openPage();
  const now = game.server.now();
  // The divining ended 5 seconds ago and the draw is 2 seconds away, so the page is in `WAITING`.
  // No winning number is sent.
  game.server.send(M_DIVINE_INFO, { lotteryEndTime: now - 5, openTime: now + 2 });
  await game.run(200);
  expect(page.gTxtTime.text).toMatch(/^00:00:0\d$/);
  // The draw time has passed without a number, so the text changes but the winning number stays
  // hidden.
  await game.run(2500);
  expect([page.gTxtTime.text, page.gGroup2.visible]).toEqual(['天命即将揭晓', false]);
});
