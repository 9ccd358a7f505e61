/*
 * Plays the banquet page from the player's side: buttons and cards are tapped on the client, while
 * the sandbox server answers, has an answer replaced through `instead`, or pushes a state message
 * directly. `openPage` enters the world, opens the page and hands back helpers, so each test
 * begins with a fresh game. The expectations compare the texts on screen, the commands the server
 * has received and the manager's state.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { charge } from '#sandbox/game/bag/items';
import { FixedPrize } from '#sandbox/game/events/draws';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import type { BanquetSelectItem } from './BanquetSelectItem';
import { BanquetSelectPanel } from './BanquetSelectPanel';
import { C_AA_NEWYEAR_LOTTERY_DO, INVITATION, M_AA_NEWYEAR_LOTTERY_INFO } from './messages';
import { NewYearBanquetManager } from './NewYearBanquetManager';
import { NewYearBanquetPanel } from './NewYearBanquetPanel';

const banquet = () => NewYearBanquetManager.getInstance();

async function openPage() {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.NEW_YEAR_BANQUET);
  await game.run(500);
  const page = game.find(NewYearBanquetPanel)!;
  // Chooses the second award of the first row shown. The first tap on OK is made with nothing
  // selected, so the panel has to ask for a choice and stay open for the taps that follow.
  const choose = async () => {
    await game.tap(page.gBtnChoose);
    await game.run(400);
    const panel = game.find(BanquetSelectPanel)!;
    await game.tap(panel.gBtnOk);
    expect(game.texts()).toContain('请先选择本层大奖');
    await game.tap((panel.gList.shownCells[0] as BanquetSelectItem).gCells[1]);
    // The state that the server sends at midnight doesn't undo the choice.
    game.server.send(M_AA_NEWYEAR_LOTTERY_INFO, { floor: 1, freeNum: 1 });
    await game.run(100);
    await game.tap(panel.gBtnOk);
    await game.run(300);
    await game.tap('确定');
    await game.run(400);
  };
  // Positions count from 1 and `gCards` from 0, so a tap on `gCards[6]` is listed here as 7.
  const flips = () => game.server.sentOf(C_AA_NEWYEAR_LOTTERY_DO).map(({ pos }) => pos.value);
  return { game, page, choose, flips };
}

test('an award is chosen and looked for; once it is found the next floor opens', async () => {
  const { game, page, choose, flips } = await openPage();
  await game.tap(page.gCards[0]);
  // Without a chosen award the tap brings up the text and no command goes out.
  expect([game.texts().includes('请先选择本层大奖'), flips()]).toEqual([true, []]);
  await choose();
  await game.tap(page.gCards[6]);
  // This tap follows while the card before it is still under way, so it must send nothing: 7 stays
  // the sole position in the list below.
  await game.tap(page.gCards[7]);
  await game.run(900);
  await game.tap('点击任意处继续');
  await game.run(500);
  expect([flips(), page.gCards[6].gImgCard.visible, page.gBtnNext.visible]).toEqual([[7], false, false]);

  // Makes the next draw yield the chosen award, so that the outcome doesn't depend on chance.
  game.server.state(FixedPrize).id = banquet().getMyInfo()!.id;
  await game.tap(page.gCards[0]);
  await game.run(900);
  await game.tap('点击任意处继续');
  await game.run(500);
  await game.tap(page.gBtnNext);
  await game.run(300);
  // The new floor starts with no award chosen and no card turned, while floor 1 keeps award 11 as
  // the one found there.
  expect(banquet().getMyInfo()).toMatchObject({ floor: 2, id: 0, posList: [] });
  expect([banquet().foundOn(1), page.gTxtFloor.text, page.gBtnChoose.visible]).toEqual([11, '第2层', true]);
});

test('a refused card can be tried again, and without an invitation nothing is asked for', async () => {
  const { game, page, choose, flips } = await openPage();
  await choose();
  game.server.instead(C_AA_NEWYEAR_LOTTERY_DO, () => refuse(Refused.BUSY));
  for (const at of [0, 1]) {
    await game.tap(page.gCards[at]);
    await game.run(800);
  }
  // Both taps reached the server, so the first refusal didn't leave the page blocked.
  expect(flips()).toEqual([1, 2]);
  // An award is chosen in the state sent next, so that the missing invitations are what stops the
  // tap. The count of commands stays at 2.
  charge(game.server, [{ tid: INVITATION, count: 100 }]);
  game.server.send(M_AA_NEWYEAR_LOTTERY_INFO, { floor: 1, id: 11 });
  await game.run(200);
  await game.tap(page.gCards[2]);
  await game.run(800);
  expect([game.texts().includes('宴会请柬不足'), flips().length]).toEqual([true, 2]);
});

test('a floor without covered cards leads to the next; a free card is worth a dot as long as there is one to turn', async () => {
  const { game, page } = await openPage();
  const look = async (floor: number) => {
    // Lists every position from 1 up to the total, so no card is left covered although two free
    // ones remain.
    const posList = Array.from({ length: banquet().getTotalNum() }, (_, at) => at + 1);
    game.server.send(M_AA_NEWYEAR_LOTTERY_INFO, { floor, freeNum: 2, posList });
    await game.run(100);
    return [banquet().isHaveFree(), page.gBtnNext.visible, page.gTxtHint.visible];
  };
  // On the last floor but one the free cards can still be used further on, so the dot and the
  // button show. The last floor leads nowhere, so both are gone.
  expect(await look(banquet().getMaxFloor() - 1)).toEqual([true, true, false]);
  expect(await look(banquet().getMaxFloor())).toEqual([false, false, false]);
});
