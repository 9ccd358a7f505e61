/*
 * Tests the dialog against a started game world. One test takes a horse apart and compares what
 * the player owns before and after. The other two replace the server's answer to a preview
 * request, to check terms that come late and terms that don't come at all. They rest on the rule
 * that answers are matched to requests by order.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { HeroRebirthGetPropPanel } from '#hero/altar/HeroRebirthGetPropPanel';
import { enterWorld } from '#test/game/startClient';
import { BagManager } from '../bag/BagManager';
import type { PropVo } from '../prop/PropVo';
import { EquipDecomposePanel } from './EquipDecomposePanel';
import { C_EQUIP_REBIRTH, C_EQUIP_REBITTH_PRIVIEW, M_EQUIP_REBITTH_PRIVIEW_RETURN } from './messages';

const [JADE_DISC, RED_HARE, RED_HARE_DEBRIS] = [115501, 115603, 116563];

/**
 * The cast holds for pieces that the bag has at the start, so the tests keep to those.
 */
const open = (tid: number) =>
  GameDispatcher.send(EventName.OPEN_EQUIP_DECOMPSE_PANEL, BagManager.getInstance().getPropByTid(tid) as PropVo);

test('a spare horse becomes its debris, for gold', async () => {
  const game = await enterWorld();
  const owned = () => [RED_HARE, RED_HARE_DEBRIS, MoneyId.GOLD_COIN].map((tid) => MoneyUtil.getItemCountbytid(tid));
  const [horses, debris, gold] = owned();
  open(RED_HARE);
  await game.run(400);
  await game.tap('分解');
  await game.run(400);
  // Compared with the counts from before, so the test doesn't depend on how much the player starts
  // with.
  expect(owned()).toEqual([horses - 1, debris + 50, gold - 60]);
  expect([game.find(EquipDecomposePanel), game.find(HeroRebirthGetPropPanel)?.isPop]).toEqual([null, true]);
});

test("another piece's terms are neither shown nor acted on, even when they come late", async () => {
  const game = await enterWorld();
  // The server stays silent, so the test itself decides when an answer comes and what it costs.
  game.server.instead(C_EQUIP_REBITTH_PRIVIEW, () => {});
  // Gives the number of award cells on view and of decompose commands sent so far.
  const answer = async (cost: number) => {
    game.server.send(M_EQUIP_REBITTH_PRIVIEW_RETURN, { cost, awardList: [{ tid: RED_HARE_DEBRIS, count: 1 }] });
    await game.run(400);
    await game.tap('分解');
    await game.run(400);
    return [game.find(EquipDecomposePanel)?.gReturns.cells.length, game.server.sentOf(C_EQUIP_REBIRTH).length];
  };
  open(JADE_DISC);
  open(RED_HARE);
  await game.run(400);
  // The first answer belongs to the jade disc, which was asked for first, while the panel shows
  // the horse: no cell and no command. The second is the horse's and fills one cell.
  expect(await answer(1)).toEqual([0, 0]);
  // More gold than the player has.
  expect(await answer(30_000)).toEqual([1, 0]);
});

test('a piece whose terms never come keeps no other from being taken apart', async () => {
  const game = await enterWorld();
  const terms = { cost: 1, awardList: [{ tid: RED_HARE_DEBRIS, count: 1 }] };
  game.server.instead(C_EQUIP_REBITTH_PRIVIEW, () => {});
  open(JADE_DISC);
  // The request fails for want of an answer, and the panel closes itself.
  await game.until(() => !game.find(EquipDecomposePanel), 'the end of the wait');
  // If the failed request still stood in line, this answer would be taken for the disc's, and the
  // horse would show no cells.
  game.server.instead(C_EQUIP_REBITTH_PRIVIEW, () => game.server.send(M_EQUIP_REBITTH_PRIVIEW_RETURN, terms));
  open(RED_HARE);
  await game.run(400);
  expect(game.find(EquipDecomposePanel)?.gReturns.cells.length).toBe(1);
});
