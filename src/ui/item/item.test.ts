/*
 * Checks item cells and rows through what a player would see: texts, picture sources and positions
 * on the stage. Each test starts with a new furnished game, fills the bag by a message if it needs
 * items, and adds its widgets to the pop layer. Cells from a pool and rows with swapped items are
 * compared with new ones, so that leftovers of an earlier use come to light. The last tests
 * measure rows in global coordinates, also after dragging.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { MoneyId } from '#core/money/MoneyId';
import { Image } from '#core/picture/Image';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Group } from '#engine/layout/Group';
import { Scroller } from '#engine/list/Scroller';
import { TextField } from '#engine/text/TextField';
import { BagManager } from '#items/bag/BagManager';
import { PropMsgVo } from '#items/prop/messages';
import type { PropVo } from '#items/prop/PropVo';
import { RoleManager } from '#player/role/RoleManager';
import { make, type Values } from '#sandbox/game/records';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { ThingTipIcon } from '../redTip/ThingTipIcon';
import { BagPropGrid } from './BagPropGrid';
import { itemQuestions } from './itemQuestions';
import { PropGrid } from './PropGrid';
import { PropRow } from './PropRow';

const SWORD = 115103;
const BOOK = 110031;
const LAMP = 117001;
const DEBRIS = 110061;
const GOD_RING = 126012;

let game: TestGame;

afterEach(() => vi.restoreAllMocks());

beforeEach(async () => {
  game = new TestGame();
  await furnishGame(game);
});

/** Puts items into the bag and returns the first. */
function own(...items: Values<PropMsgVo>[]): PropVo {
  // The items take the same way as a message for the bag. The id in the message finds the first
  // one again, so callers that use the result must give an `id`.
  BagManager.getInstance().parseBagMsgData(items.map((item) => make(PropMsgVo, item)));
  return BagManager.getInstance().getPropById(items[0].id ?? 0) as PropVo;
}

function shown(grid: PropGrid): PropGrid {
  return LayerManager.popLayer.addChild(grid);
}

/** The frames and addresses of all pictures that a cell shows. */
function pictures(object: DisplayObject): unknown[] {
  // A hidden parent hides its whole branch, so its children aren't searched even if their own
  // flags say visible.
  if (!object.visible) return [];
  const own = object instanceof Image && object.source ? [object.source] : [];
  return [...own, ...object.children.flatMap(pictures)];
}

test('the corner says how many there are, or whether the player can pay', async () => {
  own({ id: 1, tid: BOOK, count: 30 }, { id: 2, tid: LAMP, count: 1 });
  Object.assign(RoleManager.selfPlayerVo, { food: 500 });
  // This adds one worn piece to what `ownedOf` counts for a treasure. With one lamp in the bag,
  // the cost of 2 below reads 2/2.
  vi.spyOn(itemQuestions, 'wearsTreasure').mockReturnValue(true);
  const grid = shown(new PropGrid());
  const corner = (tid: number, count: number) => {
    grid.setData(tid, count);
    return game.texts().join();
  };
  // The units begin above their limit, not at it: 10,000 stays in digits, and 100,000,000 still
  // counts in ten thousands. Decimals are cut, not rounded: 12,345 / 1,000 gives 12 after the cut,
  // hence 1.2.
  expect([0, 10_000, 10_001, 12_345, 100_000_000, 250_000_000].map((count) => corner(BOOK, count))).toEqual([
    '',
    'x10000',
    'x1万',
    'x1.2万',
    'x10000万',
    'x2.5亿',
  ]);
  // A single sword needs no number, and the ring shows none even for 5.
  expect([corner(SWORD, 1), corner(SWORD, 2), corner(GOD_RING, 5)]).toEqual(['', 'x2', '']);
  grid.showCost = true;
  // Money shows just the price: the 500 food he has don't appear beside the 600.
  expect([corner(BOOK, 40), corner(LAMP, 2), corner(MoneyId.FOOD, 600)]).toEqual(['30/40', '2/2', 'x600']);
});

test('a count can be read in the smallest cell too, and a cost that is too long for it leaves out what he has', () => {
  own({ id: 1, tid: BOOK, count: 120 });
  // Both cells get the same cost, so only their scale can make the texts differ.
  const [large, small] = (['large', 'small'] as const).map((cellSize) => {
    const grid = Object.assign(shown(new PropGrid()), { cellSize, showCost: true });
    grid.setData(BOOK, 1200);
    return grid.showRBTxt();
  });
  expect([large.text, small.text]).toEqual(['120/1200', 'x1200']);
  // The size is set before scaling, so it is multiplied by the small cell's 0.76. A size of 24
  // gives 18.24 and passes, while 23 would give 17.48.
  expect(small.size * 0.76).toBeGreaterThanOrEqual(18);
});

test('a cell from the pool shows nothing of its last user', async () => {
  const grid = shown(PropGrid.getPropGrid());
  const callBack = vi.fn();
  const item = own({ id: 1, tid: SWORD, count: 1, strengthenLv: 9, color: 5 });
  // Turns on as many extras as possible, so that a setting which isn't reset on the way through
  // the pool has a chance to show.
  const wear = (cell: PropGrid) => {
    cell.showCount = true;
    cell.showBubble = true;
    cell.setDataByPropVo(item);
    cell.showNameLabel();
    cell.showGouMark2();
    cell.showCanGetIcon();
    cell.showLockIcon();
    cell.addCornerIcon('skin_icon_json.skin_icon_drop_png');
    cell.isShowAdvanceIcon = true;
    cell.awardLightBg = true;
    cell.addBubble();
    cell.setCallBack(callBack, null, [7]);
    cell.alpha = 0.5;
    cell.selectId = 3;
  };
  wear(grid);
  await game.tap(grid);
  // The callback gets the cell first and then the arguments from the array.
  expect(callBack.mock.calls).toEqual([[grid, 7]]);
  grid.removeFromParent();
  grid.dispose();

  const again = shown(PropGrid.getPropGrid());
  expect(again).toBe(grid);
  // Checked before new data is set, because that could cover up what the last user left behind.
  expect([game.texts(), pictures(again), again.alpha, again.selectId]).toEqual([[], [], 1, 0]);
  again.setData(BOOK, 3);
  // A new cell with the same item is the measure. Some leftovers, such as the light background,
  // might appear only once the cell has data again.
  const fresh = new PropGrid();
  fresh.setData(BOOK, 3);
  expect(pictures(again)).toEqual(pictures(fresh));

  const tips = vi.fn();
  GameDispatcher.getInstance().addEventListener(EventName.TIPS_SHOW_PROP_TIPS_BY_VO, ({ data }: LumEvent) => {
    tips(data);
  });
  await game.tap(again);
  // Without a callback, a tap asks for the item's tip. The old callback must stay at its one call
  // from before.
  expect(tips.mock.calls).toEqual([[{ vo: again.propVo, showCost: false }]]);
  expect(callBack).toHaveBeenCalledTimes(1);
});

test('the bag’s cells tell what can be made of an item, and come back as they were', async () => {
  const cell = LayerManager.popLayer.addChild(BagPropGrid.getBagPropGrid());
  const hasDot = () => game.find(ThingTipIcon) !== null;
  cell.data = own({ id: 1, tid: DEBRIS, count: 4 });
  expect([game.texts(), hasDot()]).toEqual([['4/10', '魂石碎片'], false]);
  // The same id comes again with a new count. 12 reaches the 10 that are needed, so the dot
  // appears, which 4 did not bring.
  cell.data = own({ id: 1, tid: DEBRIS, count: 12 });
  expect([game.texts(), hasDot()]).toEqual([['12/10', '魂石碎片'], true]);
  // Leaving the stage must not lose the item, since a cell may be taken off and added again
  // without new data.
  cell.removeFromParent();
  LayerManager.popLayer.addChild(cell);
  expect(game.texts()).toEqual(['12/10', '魂石碎片']);
  cell.data = own({ id: 2, tid: BOOK, count: 2 });
  expect(game.texts()).toEqual(['x2', '兵法残卷']);
});

test('a row whose items are swapped keeps nothing of those before', async () => {
  const texts = (object: DisplayObject): string[] => {
    if (!object.visible) return [];
    return object instanceof TextField ? [`${object.text} ${object.textColor}`] : object.children.flatMap(texts);
  };
  // Sets leave out the order and repetitions of pictures and texts. Only what is shown counts, as
  // reused cells may hold their children in another order.
  const looks = ({ cells }: PropRow) => cells.map((cell) => [new Set(pictures(cell)), new Set(texts(cell))]);
  const [swapped, fresh] = [0, 1].map(() =>
    Object.assign(LayerManager.popLayer.addChild(new PropRow()), { named: true }),
  );
  // Each cell gets a different item in every round, and the fourth one is without an item in the
  // second round, so leftovers of any of these kinds would show.
  for (const tids of [
    [SWORD, GOD_RING, BOOK, DEBRIS],
    [BOOK, SWORD, GOD_RING],
    [GOD_RING, DEBRIS, SWORD, LAMP],
  ]) {
    const items = tids.map((tid, i) => ({ tid, count: i + 1 }));
    swapped.swap(items);
    fresh.show(items);
    await game.run(100);
    // `swap` has to end with the same looks as `show`.
    expect(looks(swapped)).toEqual(looks(fresh));
  }
});

test('a row stands in the middle by its cells, however far the names reach', async () => {
  const window = LayerManager.popLayer.addChild(new Group());
  window.width = 640;
  const row = window.addChild(Object.assign(new PropRow(), { named: true, pitchX: 130, horizontalCenter: 0 }));
  row.show([SWORD, BOOK, LAMP].map((tid) => ({ tid, count: 1 })));
  await game.run(100);
  const [first, , last] = row.cells;
  // The gap before the first cell equals the gap after the last. If the cells are 112 wide, they
  // span 2 × 130 + 112 = 372 and leave 134 on either side.
  expect(row.x + first.x).toBe(640 - (row.x + last.x + row.cellWidth));
});

test('many items and their long names stay in the room of their row, or can be scrolled', async () => {
  const name = '千锤百炼名将自选箱';
  const row = LayerManager.popLayer.addChild(Object.assign(new PropRow(), { named: true, pitchX: 140, room: 552 }));
  // The left and right ends on the stage, so that parts with different parents and scales can be
  // compared.
  const endsOf = (part: DisplayObject) => [0, part.width].map((x) => part.toGlobal({ x, y: 0 }).x);
  // At a pitch of 140 and a full width of 112, four cells need 532 and fit into 552. Six would
  // need 812, so the row has to make them closer or smaller.
  for (const count of [1, 4, 6]) {
    row.show(
      Array.from({ length: count }, () => ({ tid: BOOK, count: 1 })),
      (cell) => cell.updateName(name),
    );
    expect(endsOf(row.cells[count - 1])[1]).toBeLessThan(552.1);
    const names = row.cells.flatMap(({ children }) =>
      children.filter((part) => part instanceof TextField && part.text === name).map(endsOf),
    );
    // `slice(1)` shifts the index, so `names[i]` is the name to the left of the current one. With
    // one cell there is nothing to compare.
    for (const [i, [left]] of names.slice(1).entries()) expect(left).toBeGreaterThan(names[i][1]);
  }
  row.show(Array.from({ length: 9 }, () => ({ tid: BOOK, count: 1 })));
  await game.run();
  const last = row.cells[8];
  expect(endsOf(last)[0]).toBeGreaterThan(500);
  // Nine cells go beyond the room. Dragging the fifth to the place of the first must bring the
  // last one fully into view.
  await game.drag(row.cells[4], row.cells[0]);
  expect(endsOf(last)[1]).toBeLessThan(552.1);
});

test('a row in a list begins at its first item when it shows another record, and stays when the same comes again', async () => {
  const shelf = LayerManager.popLayer.addChild(new Scroller(new Group()));
  const [alone, shelved] = [LayerManager.popLayer, shelf.viewport!].map((parent) => parent.addChild(new PropRow()));
  Object.assign(shelf, { y: 200, width: 300, height: 112 });
  // The other row stands in a scroller that is 300 wide. This one has no such parent and gets the
  // same room directly.
  alone.room = 300;
  for (const row of [alone, shelved]) {
    const scrolledAfter = async (count: number) => {
      row.swap(Array.from({ length: 9 }, () => ({ tid: BOOK, count })));
      await game.run(500);
      // The first cell lies left of the stage only while the row is scrolled.
      return row.cells[0].toGlobal({ x: 0, y: 0 }).x < 0;
    };
    await scrolledAfter(1);
    await game.drag(row.cells[2], row.cells[0]);
    // The calls run in order: the same record keeps the scrolled position, then a changed count
    // makes it another record and the row returns to its start.
    expect([await scrolledAfter(1), await scrolledAfter(2)]).toEqual([true, false]);
  }
});
