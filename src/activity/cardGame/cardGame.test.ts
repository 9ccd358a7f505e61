/*
 * Plays the card game in a started client against the sandbox server: it taps the page, then
 * checks what is shown, what the player owns and which commands went out. Each test opens its own
 * table with `openTable`. The waits between taps are part of the tests, since they either outlast
 * the page's tweens and pauses or stay within them on purpose.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { Image } from '#core/picture/Image';
import { LimitedTimeStorePanel } from '#pay/timedStore/LimitedTimeStorePanel';
import { charge, owned } from '#sandbox/game/bag/items';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { ItemNotEnoughShowPanel } from '#ui/getWay/ItemNotEnoughShowPanel';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { CardGameMainView } from './CardGameMainView';
import { CardGameManager } from './CardGameManager';
import { C_AA_CARDGAME_ADD, C_AA_CARDGAME_START, M_AA_CARDGAME_CFG, M_AA_CARDGAME_PROTO_RET } from './messages';
import { CardGameLvlNameCfgVo, cardFaceOf } from './records';

const START = 110580;
const ADD = 110581;

const cards = () => CardGameManager.getInstance();

async function openTable() {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.CARD_GAME);
  await game.run(600);
  const table = game.find(CardGameMainView)!;
  const faces = () => (table.gHand.children as Image[]).filter(({ visible }) => visible).map(({ source }) => source);
  // The wait outlasts both the deal of five cards, which takes 920, and the 1000 that the finish
  // button needs after a start.
  const deal = async () => {
    await game.tap(table.gBtnStart);
    await game.run(1600);
  };
  // The awards open a window over the table, so it has to be tapped away before the next hand can
  // start.
  const finish = async () => {
    await game.tap(table.gBtnFinish);
    await game.run(900);
    await game.tap('点击任意处继续');
    await game.run(600);
  };
  return { game, table, faces, deal, finish };
}

test('a free hand, five more cards at a price, an award; the third hand opens a box', async () => {
  const { game, table, faces, deal, finish } = await openTable();
  expect(cards().isTableReady).toBe(true);
  await deal();
  // The start items are still at 100, because the first hand was free.
  expect([cards().isTableReady, owned(game.server, START), table.gImgLevel.visible]).toEqual([false, 100, true]);
  for (let i = 0; i < 5; i++) {
    await game.tap(table.gBtnAdd);
    // Just over the 1000 that the add button wants between two taps; with a shorter wait the next
    // tap would be dropped.
    await game.run(1100);
  }
  expect(faces()).toEqual(cards().cardList.map(cardFaceOf));
  expect([faces().length, owned(game.server, ADD), table.gBtnAdd.enabled]).toEqual([10, 95, false]);
  // The full hand has disabled the button, but a tap must still tell the player why.
  await game.tap(table.gBtnAdd);
  expect(game.texts()).toContain('手牌已满十张');
  await game.run(1100);
  await finish();
  expect(faces()).toEqual([]);

  // The second and third hands are paid for, which takes the start items from 100 to 98. The third
  // also makes the first box ready, so the dot is back although no free hand is left.
  for (let i = 0; i < 2; i++) {
    await deal();
    await finish();
  }
  expect([owned(game.server, START), cards().isTableReady]).toEqual([98, true]);
  await game.tap(table.gStages.gPoints[0]);
  await game.run(500);
  await game.tap('领取');
  await game.run(600);
  // The awards are shown, and with the box emptied and the free hand used up, nothing is left to
  // claim at the table.
  expect([game.texts().includes('点击任意处继续'), cards().isTableReady]).toEqual([true, false]);
});

test('a hasty finger pays for nothing that it did not mean', async () => {
  const { game, table, faces } = await openTable();
  await game.tap(table.gBtnStart);
  // Well within the 1000 that the add button waits after a start, so the next tap must send no
  // command.
  await game.run(250);
  await game.tap(table.gBtnAdd);
  await game.run(1500);
  expect([faces().length, game.server.sentOf(C_AA_CARDGAME_ADD).length]).toEqual([5, 0]);
  await game.tap(table.gBtnAdd);
  // Too soon for another card, but not for the finish, which is measured from the start tap.
  await game.run(400);
  await game.tap(table.gBtnFinish);
  await game.run(300);
  expect(faces()).toEqual([]);
});

test('what a hand is worth is told when its cards lie open, whatever else happens meanwhile', async () => {
  const { game, table } = await openTable();
  await game.tap(table.gBtnStart);
  await game.run(200);
  // Forces a redraw while cards are in flight. It must neither start the deal over nor show the
  // level early.
  GameDispatcher.send(EventName.UPDATE_CARD_GAME_MAIN_VIEW);
  await game.run(100);
  expect(table.gImgLevel.visible).toBe(false);
  await game.run(1200);
  expect(table.gImgLevel.visible).toBe(true);
});

test('a refused hand can be asked for again; without tallies the player is told where they come from', async () => {
  const { game, table, deal } = await openTable();
  const sent = () => game.server.sentOf(C_AA_CARDGAME_START).length;
  // Both kinds of refusal have to release `isRunning`: first a general one, then the game's own
  // message. If the first did not, the second tap would send nothing and the count would stay at
  // 1.
  game.server.instead(C_AA_CARDGAME_START, () => refuse(Refused.BUSY));
  await deal();
  game.server.instead(C_AA_CARDGAME_START, () => game.server.send(M_AA_CARDGAME_PROTO_RET, { errCode: 996481 }));
  await deal();
  expect([sent(), cards().isRunning]).toEqual([2, false]);

  cards().freeNum = 0;
  // Takes all 100 start items, and the line above took the free hand. The tap must now open the
  // panel about missing items and leave the count of sent commands at 2.
  charge(game.server, [{ tid: START, count: 100 }]);
  await game.run(300);
  await game.tap(table.gBtnStart);
  await game.run(400);
  expect([sent(), !!game.find(ItemNotEnoughShowPanel)]).toEqual([2, true]);
  game.find(ItemNotEnoughShowPanel)?.close();
  await game.run(400);
  await game.tap(table.gTxtShop);
  await game.run(600);
  expect(game.find(LimitedTimeStorePanel)).toBeTruthy();
});

test('an example is read from its commas, and what the server has not configured is passed over', async () => {
  const example = (desc1: string) =>
    new CardGameLvlNameCfgVo(Object.assign(new M_AA_CARDGAME_CFG().lvlNameList[0], { desc1, desc2: '1,2,3' })).example;
  // A gap between two commas reads as 0 and a comma at the end adds no card, so '3,,14,' gives 3,
  // 0 and 14.
  expect(['3,,14,', ''].map((text) => example(text).map(({ value }) => value))).toEqual([[3, 0, 14], []]);
  const { game } = await openTable();
  // A configuration with no values given replaces the one in use. The open page has to redraw from
  // it, and no dot may stay on.
  game.server.send(M_AA_CARDGAME_CFG);
  GameDispatcher.send(EventName.UPDATE_CARD_GAME_MAIN_VIEW);
  await game.run(300);
  expect(cards().isShowBubble()).toBe(false);
});
