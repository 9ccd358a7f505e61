/*
 * Runs both kinds of list on the stage of a `TestGame` and checks which records their cells show,
 * where the cells are and which one is selected. One cell class, `Row`, serves both lists and
 * remembers the last value it was given, so `rows` can read the visible records straight from the
 * cells. Layout, scrolling and tweens go on only while `game.run` or a gesture is awaited, so an
 * assertion before that sees the state right after the call.
 */
import { expect, test } from 'vitest';
import { Container } from '#engine/display/Container';
import { EngineEvent } from '#engine/events/EngineEvent';
import { TestGame } from '#test/game/TestGame';
import { BaseVerticalScrollItem } from './BaseVerticalScrollItem';
import { LumScroller } from './LumScroller';
import { VerticalScroll } from './VerticalScroll';

/**
 * Every new `Row` adds itself here, whichever test creates it, so a test must empty this before it
 * counts cells.
 */
let made: Row[] = [];

class Row extends BaseVerticalScrollItem<number> {
  /**
   * NaN equals no record, so a cell that never got one can't pass for a cell that shows 0.
   */
  shown = Number.NaN;

  constructor() {
    super();
    this.width = 100;
    this.height = 50;
    this.touchArea = true;
    made.push(this);
  }

  override update(): void {
    this.shown = this.vo;
  }

  /**
   * `LumScroller` hands a record over through `data`, while `VerticalScroll` sets `vo` and calls
   * `update`. Both ways end in `shown`.
   */
  set data(value: number) {
    this.shown = value;
  }
}

/** The values that the visible rows show, from top to bottom. */
function rows(list: VerticalScroll | LumScroller): number[] {
  // The group of a `VerticalScroll` keeps its children sorted by y and then x, so their order is
  // also the order on the screen.
  const cells = list instanceof LumScroller ? list.shownCells : list.viewport!.children;
  return (cells as readonly Row[]).map(({ shown }) => shown);
}

const HUNDRED = Array.from({ length: 100 }, (_, i) => i);

test('a vertical list has cells for the rows in view, and uses them again', async () => {
  const game = new TestGame();
  made = [];
  const list = game.engine.stage.addChild(new VerticalScroll(100, 300, Row, 1, 100, 50));
  list.updateList(HUNDRED);
  await game.run();
  // Rows 0 to 5 fill the 300 pixels. Row 6 starts exactly at the lower edge, which still counts as
  // in view: floor(300 / 50) = 6.
  expect(rows(list)).toEqual([0, 1, 2, 3, 4, 5, 6]);
  for (const at of [2020, 0, 1020]) list.setScrollV(at);
  expect(rows(list)).toEqual([20, 21, 22, 23, 24, 25, 26]);
  // Cells that leave the view go to the pool before new rows are filled, so even jumps to rows 40
  // and 20 need no eighth cell.
  expect(made).toHaveLength(7);

  // While the list scrolls, it doesn't update its rows in every frame. There must be no gap all the same.
  await game.drag({ x: 50, y: 250 }, { x: 50, y: 50 });
  for (let frame = 0; frame < 60; frame++) {
    const first = Math.floor(list.scrollV / 50);
    expect(rows(list)).toEqual(expect.arrayContaining([first, first + 1, first + 2, first + 3, first + 4, first + 5]));
    await game.run();
  }
  // The shorter list also pulls the scroll position back to 0, since one row of 50 is lower than
  // the view. Otherwise record 7 would be out of view.
  list.updateList([7], true);
  expect(rows(list)).toEqual([7]);
  list.clear();
  await game.run();
  expect([list.scrollV, rows(list)]).toEqual([0, []]);
});

test('several cells stand in a row of a vertical list', async () => {
  const game = new TestGame();
  const list = game.engine.stage.addChild(new VerticalScroll(300, 300, Row, 2, 100, 50, 10, 5, 3, 4));
  list.updateList(HUNDRED.slice(0, 5));
  await game.run();
  expect(list.viewport?.children.map(({ x, y }) => [x, y])).toEqual([
    [3, 4],
    [113, 4],
    [3, 59],
    [113, 59],
    [3, 114],
  ]);
  // Five cells at two per row take three rows of 50 + 5, and the start offset of 4 is added. The
  // gap below the last row counts too.
  expect(list.viewport?.contentHeight).toBe(3 * 55 + 4);
});

test('the main list keeps its place when it is told to, and begins anew when it comes back', async () => {
  const game = new TestGame();
  const { stage } = game.engine;
  const list = new LumScroller(Row, 100, 300, 0, 10);
  const heard: string[] = [];
  list.addEventListener(LumScroller.SCROLL_CHANGE, () => heard.push('scroll'));
  list.addEventListener(LumScroller.ITEM_SELECTED, ({ data }: EngineEvent) => heard.push(`item ${data}`));
  list.dataProvider = HUNDRED;
  stage.addChild(list);
  await game.run();
  list.scrollV = 600;
  await game.run();
  // With a pitch of 60, position 600 puts row 10 at the top, and a tap at y 20 hits it.
  await game.tap({ x: 50, y: 20 });
  expect([list.itemIndex, heard]).toEqual([10, ['scroll', 'item 10']]);
  list.updateData(HUNDRED.map((i) => i + 1000));
  await game.run();
  expect([list.scrollV, rows(list)[0], list.itemIndex]).toEqual([600, 1010, 10]);

  list.isDeActiveClear = false;
  stage.removeChild(list);
  stage.addChild(list);
  await game.run();
  expect([list.scrollV, list.itemIndex]).toEqual([600, 10]);
  // Now leaving the stage sets the records again, which drops the scroll position and the
  // selection. The records themselves stay, so the first row shows 1000.
  list.isDeActiveClear = true;
  stage.removeChild(list);
  stage.addChild(list);
  await game.run();
  expect([list.scrollV, list.itemIndex, rows(list)[0]]).toEqual([0, LumScroller.NO_SELECTION, 1000]);

  list.setOrientation('columns', 2);
  await game.run();
  // With two cells in a column, index 3 is the second cell of the second column: x = 100 and y =
  // 50 + 10.
  expect([list.getItemByIndex(3)?.x, list.getItemByIndex(3)?.y]).toEqual([100, 60]);
});

test('a list that has left is filled when it comes back, and keeps what its window has chosen by then', async () => {
  const game = new TestGame();
  const { stage } = game.engine;
  const window = new Container();
  const list = window.addChild(new LumScroller(Row, 100, 300));
  list.dataProvider = HUNDRED;
  // This selects a cell while the window is being added. The choice lasts only because the list
  // was reset on leaving and not on coming back.
  window.addEventListener(EngineEvent.ADDED_TO_STAGE, () => {
    list.itemIndex = 3;
  });
  stage.addChild(window);
  await game.run();
  const cells = list.shownCells as Row[];
  stage.removeChild(window);
  // The marker shows whether a cell is updated off the stage, as any update would overwrite it.
  for (const cell of cells) cell.shown = -1;
  await game.run(100);
  expect(new Set(cells.map(({ shown }) => shown))).toEqual(new Set([-1]));
  stage.addChild(window);
  await game.run();
  expect([list.itemIndex, rows(list).slice(0, 2)]).toEqual([3, [0, 1]]);
});

test('rows slide to their places and take taps there, even if they are sent elsewhere on the way', async () => {
  const game = new TestGame();
  const list = game.engine.stage.addChild(new LumScroller(Row, 100, 300));
  const tops = () => list.shownCells.map((cell) => Math.round(cell.toGlobal({ x: 0, y: 0 }).y));
  list.idOf = (value: number) => value;
  list.updateData([1, 2, 3]);
  list.slideIn();
  await game.run(100);
  list.updateData([2, 3, 1]);
  // Right after the update each row is still at its old place. Record 2 now has index 0 but is
  // drawn at 50, and slides up from there.
  expect(tops()).toEqual([50, 100, 0]);
  await game.run(150);
  const [two, three, one] = tops();
  expect(one).toBeGreaterThan(0);
  list.updateData([3, 1, 2]);
  // The second change comes in the middle of the slide, so each row must start from where it is
  // now and not from its former target.
  expect(tops()).toEqual([three, one, two]);
  // A list that is updated all the time must not hold its rows back.
  for (let frame = 0; frame < 10; frame++) {
    await game.run();
    list.updateData([3, 1, 2]);
  }
  expect(tops()).toEqual([0, 50, 100]);
  // y 75 is within the second row, which holds record 1 by now.
  await game.tap({ x: 50, y: 75 });
  expect([list.itemIndex, rows(list)]).toEqual([1, [3, 1, 2]]);
});
