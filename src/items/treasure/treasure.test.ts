/*
 * Plays the treasure windows against the sandbox server and checks cells, bag, heroes' power and
 * city yield. The first test follows one lamp through the windows and back to the bag, the second
 * delays the server's answers, and the third sends events directly to try what must be refused.
 * The helpers read the client's managers, so the expectations concern what the client knows after
 * the server has answered.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PropType } from '#core/const/PropType';
import { MoneyId } from '#core/money/MoneyId';
import { RoleManager } from '#player/role/RoleManager';
import { improvedYield } from '#sandbox/game/science/Academy';
import { Cells } from '#sandbox/game/treasure/Cells';
import { enterWorld } from '#test/game/startClient';
import { PropGrid } from '#ui/item/PropGrid';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { BagManager } from '../bag/BagManager';
import type { PropMsgVo } from '../prop/messages';
import { sampleOf } from '../prop/propOf';
import { RoleTreasureGrid } from './RoleTreasureGrid';
import { TreasureBagPanel } from './TreasureBagPanel';
import { TreasureManager } from './TreasureManager';
import { TreasureReplaceItem, TreasureReplacePanel } from './TreasureReplacePanel';

type Played = Awaited<ReturnType<typeof enterWorld>>;

const LAMP = 117111;
const FINEST_LAMP = 117115;
const HARVEST = 117151;
const SILVER = 118102;
/**
 * The manager is fetched on every call, not kept from the time the module was loaded.
 */
const manager = () => TreasureManager.getInstance();
/**
 * Yields the template id, or undefined for an empty cell, which is why emptiness is compared with
 * undefined below.
 */
const inCell = (cellId: number) => manager().getEquippedTreasureByCellId(cellId)?.tid;
const inBag = (tid: number) =>
  BagManager.getInstance()
    .getPropListByType(PropType.TREASURE)
    .filter((its) => its.tid === tid);

/**
 * Time runs on after each tap, so that the next step can find the window which the last one
 * opened.
 */
async function tap(game: Played, ...steps: Parameters<Played['tap']>[0][]): Promise<void> {
  for (const step of steps) {
    await game.tap(step);
    await game.run(500);
  }
}

test('a treasure goes into a cell, strengthens the heroes, moves to another suit and comes back', async () => {
  const game = await enterWorld({ start: 'late' });
  const power = () => RoleManager.selfPlayerVo.heroFightingPower;
  // Kept for the end of the test, where taking the treasure off must bring back exactly this
  // value.
  const before = power();
  // The button in these tips opens the window of the cells, which must lie above the list of rewards.
  GetRewardTipsPanel.show([sampleOf(LAMP)]);
  await game.run(1500);
  await tap(game, game.find(PropGrid)!, '装备');
  expect(manager().isCellAddBubble(1)).toBe(true);
  await tap(game, game.find(RoleTreasureGrid)!, '装备');
  expect([inCell(1), inBag(LAMP), game.find(TreasureBagPanel)]).toEqual([LAMP, [], null]);
  expect(power()).toBeGreaterThan(before);

  GameDispatcher.send(EventName.OPEN_TREASURE_WAREHOUSE_PANEL);
  await game.run(500);
  await tap(game, '续命灯·凡品', '装备');
  const rows = game.find(TreasureReplacePanel)!.children.filter((child) => child instanceof TreasureReplaceItem);
  // In this late city three suits are open, and the fourth row is locked and so has no button.
  expect(rows.map(({ gBtnReplace }) => gBtnReplace.visible)).toEqual([true, true, true, false]);
  await tap(game, rows[1].gBtnReplace);
  // The second row is the second suit, whose cell for a lamp is 7. The lamp moves there, so cell 1
  // must become empty.
  expect([inCell(1), inCell(7)]).toEqual([undefined, LAMP]);

  GameDispatcher.send(EventName.OPEN_TREASURE_BAG_PANEL, 7);
  await game.run(500);
  await tap(game, '卸下');
  expect([inCell(7), inBag(LAMP).length, power()]).toEqual([undefined, 1, before]);

  const { worn } = game.server.state(Cells);
  const food = () => improvedYield(game.server, MoneyId.FOOD, 100_000);
  const plain = food();
  // Written straight into the server's state. The cast lets a bare `tid` stand for a whole
  // message.
  worn.set(5, { tid: HARVEST } as PropMsgVo);
  // The treasure adds one per cent. `toBeCloseTo` allows a difference below 0.005 by default, so
  // an unchanged yield with ratio 1 would fail.
  expect(food() / plain).toBeCloseTo(1.01);
});

test('a treasure that is put in late closes only the window that was about its cell', async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  for (const tid of [LAMP, HARVEST]) game.server.gm(`add prop ${tid} 1`);
  await game.run(300);
  // The delay is longer than the 500 that `tap` waits, so the answer for cell 1 is still on its
  // way when the window for cell 5 opens.
  game.delay = 1500;
  GameDispatcher.send(EventName.OPEN_TREASURE_BAG_PANEL, 1);
  await tap(game, '装备');
  game.find(TreasureBagPanel)!.close();
  GameDispatcher.send(EventName.OPEN_TREASURE_BAG_PANEL, 5);
  await game.run(1500);
  // The late answer has filled cell 1, yet the window for cell 5 is still open.
  expect([inCell(1), game.find(TreasureBagPanel)?.isPop]).toEqual([LAMP, true]);
  await tap(game, '装备');
  await game.run(1500);
  expect([inCell(5), game.find(TreasureBagPanel)]).toEqual([HARVEST, null]);
});

test('a treasure above the city and a locked cell are refused, and a recipe empties the cell that it takes from', async () => {
  const game = await enterWorld({ gm: true });
  for (const tid of [LAMP, FINEST_LAMP, SILVER]) game.server.gm(`add prop ${tid} 2`);
  await game.run(300);
  // Sends the event without any window and reports what the cell then holds. At least one such
  // treasure must be in the bag, since its item id is needed.
  const wear = async (cellId: number, tid: number) => {
    GameDispatcher.send(EventName.EQUIP_TREASURE, { cellId, id: inBag(tid)[0].id });
    await game.run(300);
    return inCell(cellId);
  };
  // Refused in turn are a treasure above the city's level, a lamp for locked cell 7, and a lamp
  // for cell 2, which isn't a lamp's cell.
  expect([await wear(1, FINEST_LAMP), await wear(7, LAMP), await wear(2, LAMP)]).toEqual(Array(3).fill(undefined));
  expect([await wear(1, LAMP), inBag(LAMP).length]).toEqual([LAMP, 1]);

  GameDispatcher.send(EventName.REQUEST_TREASURE_COMPOUNDING, { tid: LAMP + 1, isEquip: 1, isFinish: 0 });
  await game.run(300);
  // Of two lamps one was worn and one in the bag. The recipe used the worn one, so the bag still
  // holds 1.
  expect([inCell(1), inBag(LAMP).length]).toEqual([undefined, 1]);
});
