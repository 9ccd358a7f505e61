/*
 * These tests drive `List` and `Scroller` through a stage, with touches from a `TouchHandler` and
 * with time that passes only when a test advances the clock. A test fills a list, moves it by code
 * or by finger, and lets frames pass. Then it compares positions, counts of cells or the events in
 * `heard`. The stage, the finger, `made` and `heard` are set anew before each test, so no touch or
 * count carries over. Positions follow from rows of 100 by 50 pixels and windows of 300 by 300
 * unless a test sets other sizes.
 */
import { beforeEach, expect, test } from 'vitest';
import { collectFaults } from '#test/faults';
import { forgetSingles } from '../base/single';
import { arrangeAll, arrangeFrame } from '../display/layoutPass';
import { Stage } from '../display/Stage';
import { EngineEvent } from '../events/EngineEvent';
import { Group } from '../layout/Group';
import { ColumnLayout } from '../layout/LineLayout';
import { endFrame, workBetweenFrames } from '../time/betweenFrames';
import { Clock } from '../time/Clock';
import { EngineTouchEvent } from '../touch/EngineTouchEvent';
import { TouchHandler } from '../touch/TouchHandler';
import type { Arrangement } from './Cells';
import { List } from './List';
import { Scroller } from './Scroller';

let stage: Stage;
let finger: TouchHandler;
let made: number;
let heard: string[];
beforeEach(() => {
  forgetSingles();
  stage = new Stage(640, 1136);
  finger = new TouchHandler(stage);
  made = 0;
  heard = [];
});

/**
 * The clock goes first, so that a running throw moves the content before the arrangement.
 * `Scroller.arrange` then compares the position with the last one it told and sends `CHANGE` in
 * the same turn.
 */
function frames(count = 1, elapsed = 33): void {
  for (let i = 0; i < count; i++) {
    Clock.getInstance().advance(elapsed);
    arrangeAll();
  }
}

/** Runs what the engine does between two frames. */
function rest(): void {
  endFrame();
  workBetweenFrames();
}

/** A row whose height is its data. 0 means the usual height. */
class Row extends Group {
  itemIndex: number;
  selected: boolean;

  constructor() {
    super();
    // Counts the cells built, not the items shown, so a test can tell whether cells are used
    // again.
    made++;
    this.touchEnabled = true;
    this.touchArea = true;
    this.width = 100;
    // Each row logs the touches that reach it. A missing `touchTap` or an added `touchCancel`
    // shows that the scroller has taken the touch.
    for (const type of [EngineTouchEvent.TOUCH_BEGIN, EngineTouchEvent.TOUCH_CANCEL, EngineTouchEvent.TOUCH_TAP]) {
      this.addEventListener(type, () => heard.push(type));
    }
  }

  set data(value: number) {
    this.height = value || 50;
  }
}

function sized<T extends Group>(object: T): T {
  object.width = 300;
  object.height = 300;
  return object;
}

function listOf(items: readonly number[], arrangement?: Arrangement): List {
  // The frame at the end of this function lets the list lay out its cells before the test looks at
  // them.
  const list = stage.addChild(sized(new List(Row, arrangement)));
  list.dataProvider = items;
  frames();
  return list;
}

/** The visible items with their positions. */
function seen(list: List): string {
  const found: string[] = [];
  for (const cell of list.shownCells) {
    // Cells are placed within the content, so the scroll position is subtracted to get the place
    // in the window. A row at 130 pixels of scroll that lies at 120 is thus seen at -10.
    const [x, y] = [cell.x - list.scrollH, cell.y - list.scrollV];
    // The comparisons are strict, so a cell that only touches an edge isn't seen. A row of 50 at
    // -50 or at 300 is left out.
    const inside = x < 300 && y < 300 && x + cell.width > 0 && y + cell.height > 0;
    if (inside && cell.parent?.visible) found.push(`${(cell as Row).itemIndex}@${list.arrangement.sideways ? x : y}`);
  }
  return found.join(' ');
}

/** Moves the finger by this distance in ten frames. */
function swipe(dx: number, dy: number, rest = 0): void {
  finger.touchBegin(50, 150, 1);
  for (let i = 1; i <= 10; i++) {
    // Time passes before each move, since the scroller takes the time of a drag from the clock.
    // Without it, all ten moves would happen at the same moment.
    frames(1, 16);
    finger.touchMove(50 + (dx * i) / 10, 150 + (dy * i) / 10, 1);
  }
  // A long rest lets the finger stand still before it is lifted, so that the swipe ends without a
  // throw. Without a rest, one millisecond passes.
  frames(1, rest || 1);
  finger.touchEnd(50 + dx, 150 + dy, 1);
  frames();
}

test('few cells show many items, in their order, wherever the list is', () => {
  const list = listOf(Array(1000).fill(0), { gapY: 10 });
  // 1000 rows of 50 and the 999 gaps of 10 between them make 50000 + 9990.
  expect(list.viewport?.contentHeight).toBe(59990);
  expect(seen(list)).toBe('0@0 1@60 2@120 3@180 4@240');
  // 59690 is the last position, 59990 - 300. The jumps go both ways, near and far, and may not
  // cost new cells each time.
  for (const at of [30, 2000, 59690, 1970, 0, 130]) {
    list.scrollV = at;
    frames();
  }
  expect(seen(list)).toBe('2@-10 3@50 4@110 5@170 6@230 7@290');
  expect(made).toBeLessThan(8);
});

test('the line that comes next has its items before it is seen, whichever way the list goes', () => {
  const list = listOf(Array(1000).fill(0), { perLine: 2 });
  const itemsAfter = (scrollV: number) => {
    list.scrollV = scrollV;
    frames();
    rest();
    return list.shownCells.map(({ itemIndex }) => itemIndex);
  };
  // Lines 10 to 16 are visible.
  expect(itemsAfter(510)).toEqual(expect.arrayContaining([20, 33, 34, 35]));
  // Item 34 already has a cell, as the line before shows, but it lies below the window.
  // `getItemByIndex` gives only what is in view.
  expect([list.getItemByIndex(33), list.getItemByIndex(34)]).toEqual([expect.any(Row), null]);
  expect(itemsAfter(505)).toEqual(expect.arrayContaining([18, 19, 20, 33]));
  expect(seen(list)).toMatch(/^20@-5 21@-5 22@45 .* 33@295$/);
  // The position is far beyond the end. 500 lines of 50 are 25000 long, so the list stops at
  // 24700, where the last line is in view.
  expect(itemsAfter(49_700)).toContain(999);
});

test('cells that hold much come over a few frames, and at once for whoever asks', () => {
  class Page extends Row {
    constructor() {
      super();
      for (let i = 0; i < 60; i++) this.addChild(new Group());
    }
  }
  const open = () => {
    const list = stage.addChild(sized(new List(Page)));
    list.dataProvider = Array(100).fill(0);
    made = 0;
    // `arrangeFrame` is used here instead of `arrangeAll`, because the test is about work that is
    // spread over several frames.
    arrangeFrame();
    return list;
  };
  open();
  expect(made).toBe(2);
  for (let i = 0; i < 6; i++) arrangeFrame();
  expect(made).toBe(7);
  // After a single frame only a part of the cells exists, yet asking for a cell or for
  // `shownCells` fills in the rest. Row 5 is at 5 * 50.
  expect([open().getItemByIndex(5)?.y, open().shownCells.length]).toEqual([250, 7]);
  const justFilled = stage.addChild(sized(new List(Page)));
  justFilled.dataProvider = Array(100).fill(0);
  expect(justFilled.shownCells).toHaveLength(7);
});

test('lines of differing length take their room, and none jumps out of sight when another is measured', () => {
  const heights = Array.from({ length: 300 }, (_, i) => 40 + ((i * 37) % 90));
  const list = listOf(heights);
  list.scrollToIndex(150);
  frames();
  const places = () => seen(list).split(' ');
  expect(places()[0]).toBe('150@0');
  // `at` only counts ten steps of 20 pixels upwards, over rows that may not have been measured
  // yet. The first row seen must move down by exactly 20 each time, whatever height the rows above
  // turn out to have.
  for (let at = 150; at > 140; at--) {
    const [first] = places();
    list.scrollV -= 20;
    frames();
    const [index, y] = first.split('@').map(Number);
    // The row that comes next must not be visible too early either.
    rest();
    expect(places()).toContain(`${index}@${y + 20}`);
    expect(Number(places()[0].split('@')[1])).toBeLessThanOrEqual(0);
  }
  const [index, y] = places()[0].split('@').map(Number);
  expect(y).toBeLessThanOrEqual(0);
  expect(places()[1]).toBe(`${index + 1}@${y + heights[index]}`);
  // A row above the visible area can become longer than its place. This is noticed only when the list is scrolled
  // there.
  const letters = listOf([40, 200, 200, 200]);
  // Row 0 now ends at -60. It grows from 40 to 300 out of sight, and rows 1 and 2 must stay at -60
  // and 140.
  letters.scrollV = 100;
  frames();
  letters.updateData([300, 200, 200, 200]);
  frames();
  expect(seen(letters)).toBe('1@-60 2@140');
  // The first row is the shortest. So the end of the list moves while the other rows are measured.
  list.scrollToIndex(299);
  frames();
  expect(places().at(-1)).toBe(`299@${300 - heights[299]}`);
});

test('a grid goes on to the right, and is told of changes without losing its place', () => {
  const list = listOf(Array(100).fill(0), { perLine: 3, sideways: true, gapX: 20, gapY: 5, left: 10, top: 7 });
  const cell = list.getItemByIndex(5);
  // Item 5 is the third in the second line: x is 10 + 120, and y is 7 + 2 * 55.
  expect([cell?.x, cell?.y]).toEqual([130, 117]);
  // 100 items in threes make 34 lines, so the width is 10 + 34 * 100 + 33 * 20 = 4070. The height
  // is 7 + 3 * 50 + 2 * 5.
  expect([list.viewport?.contentWidth, list.viewport?.contentHeight]).toEqual([4070, 167]);
  list.scrollH = 370;
  frames();
  expect(seen(list)).toBe('9@0 10@0 11@0 12@120 13@120 14@120 15@240 16@240 17@240');
  list.updateData(Array(14).fill(0));
  expect(list.getItemByIndex(13)?.itemIndex).toBe(13);
  frames();
  // 14 items make five lines and a width of 590, so the position goes back from 370 to 290. The
  // last three lines are in view, with 3 + 3 + 2 cells.
  expect([list.scrollH, list.shownCells.length]).toEqual([290, 8]);
  list.dataProvider = [];
  frames();
  expect([list.scrollH, list.shownCells.length]).toEqual([0, 0]);
});

test('an item that its cell cannot show leaves the others in place', () => {
  const faults = collectFaults();
  class Picky extends Row {
    override set data(value: number) {
      // The height is set before the error is thrown, so the failing row still takes its 50 pixels
      // and the next ones keep their places.
      super.data = 50;
      if (value < 0) throw new Error('no such thing');
    }
  }
  const list = stage.addChild(sized(new List(Picky)));
  list.dataProvider = [-1, 0, -1, 0];
  frames();
  expect(seen(list)).toBe('0@0 1@50 2@100 3@150');
  expect(faults).toHaveLength(2);
});

test('a tap selects; a finger that scrolls takes the touch away from the cell', () => {
  const list = listOf(Array(100).fill(0));
  list.addEventListener(List.ITEM_TAP, (event: EngineEvent) => heard.push(`item ${event.data}`));
  // 8 pixels are below the threshold of 12, so this stays a tap. The finger is on row 3, which
  // reaches from 150 to 200.
  swipe(2, 8);
  expect(heard.splice(0)).toEqual(['touchBegin', 'touchTap', 'item 3']);
  expect([list.selectedIndex, (list.getItemByIndex(3) as Row).selected]).toEqual([3, true]);
  // If the finger moves away and back to its start, this is no tap either.
  finger.touchBegin(50, 150, 1);
  for (const y of [120, 90, 150]) finger.touchMove(50, y, 1);
  finger.touchEnd(50, 150, 1);
  expect(heard.splice(0)).toEqual(['touchBegin', 'touchCancel']);
  list.scrollToIndex(0);
  list.allowMultipleSelection = true;
  // Item 3 is still selected from the first tap, so tapping it again deselects it. The result is
  // in ascending order and not in the order of the taps.
  for (const item of [5, 3, 0]) {
    finger.touchBegin(50, item * 50 + 20, 1);
    finger.touchEnd(50, item * 50 + 20, 1);
  }
  expect(list.selectedIndices).toEqual([0, 5]);
  list.dataProvider = [0, 0];
  expect(list.selectedIndex).toBe(List.NO_SELECTION);
});

test('a throw runs out, can be caught or stopped, and tells when it is over', () => {
  const list = listOf(Array(1000).fill(0));
  for (const type of [EngineEvent.CHANGE, EngineEvent.CHANGE_END]) {
    list.addEventListener(type, () => heard.push(type));
  }
  swipe(0, -100);
  const released = list.scrollV;
  expect(heard.filter((type) => type === EngineEvent.CHANGE_END)).toEqual([]);
  frames(120);
  const reached = list.scrollV;
  expect(reached - released).toBeGreaterThan(200);
  // The first `CHANGE_END` is also the last entry. So it was sent once, and no `CHANGE` came after
  // it.
  expect(heard.indexOf(EngineEvent.CHANGE_END)).toBe(heard.length - 1);
  frames(5);
  expect(list.scrollV).toBe(reached);

  swipe(0, -100);
  // The listeners read the variable `heard` when they run, so they write to the new array.
  heard = [];
  finger.touchBegin(50, 150, 1);
  finger.touchEnd(50, 150, 1);
  frames(5);
  // The touch caught moving content, so `onTap` stops the tap before the row gets it. No
  // `touchCancel` comes either, since the finger never scrolled.
  expect(heard).toEqual(['touchBegin', EngineEvent.CHANGE_END]);

  swipe(0, -100);
  list.stopAnimation();
  list.scrollV = 0;
  frames(5);
  expect(list.scrollV).toBe(0);
});

test('the ends give way and swing back, or hold, as the scroller is told', () => {
  const list = listOf(Array(10).fill(0));
  swipe(0, 100, 300);
  frames(60);
  expect(list.scrollV).toBe(0);
  finger.touchBegin(50, 150, 1);
  finger.touchMove(50, 180, 1);
  finger.touchMove(50, 250, 1);
  // The first move only starts the scrolling. The second pulls 70 pixels beyond the start, and the
  // content follows by only a part of that.
  expect(list.scrollV).toBeLessThan(-20);
  expect(list.scrollV).toBeGreaterThan(-60);
  finger.touchEnd(50, 250, 1);
  frames(60);
  list.bounces = false;
  let furthest = 0;
  list.addEventListener(EngineEvent.CHANGE, () => {
    furthest = Math.max(furthest, list.scrollV);
  });
  swipe(0, -140);
  frames(60);
  // Ten rows are 500 long, so the end is at 200. `furthest` is taken at each `CHANGE`, which also
  // shows that the throw didn't pass the end on its way.
  expect([list.scrollV, furthest]).toEqual([200, 200]);
  // If the player can't scroll a list, code can still move it beyond its ends.
  list.scrollPolicyV = 'off';
  list.scrollV = -30;
  swipe(0, -140);
  expect(list.scrollV).toBe(-30);
  list.scrollPolicyV = 'auto';
  frames();
  expect(list.scrollV).toBe(0);
});

test('content that shrinks under a throw, under a finger or at rest is never left out of the window', () => {
  const list = listOf(Array(100).fill(0));
  list.scrollV = 3000;
  swipe(0, -100);
  list.updateData(Array(30).fill(0));
  frames();
  expect(seen(list)).toContain('29@');
  frames(90);
  expect(list.scrollV).toBe(1200);
  finger.touchBegin(50, 150, 1);
  finger.touchMove(50, 180, 1);
  list.updateData(Array(20).fill(0));
  frames();
  finger.touchMove(50, 190, 1);
  frames();
  // With 20 rows the end is at 700, below the finger's old position. The finger then goes 10
  // pixels down, and the content follows from the new end, not from the old place.
  expect(list.scrollV).toBe(690);
  finger.touchEnd(50, 190, 1);
  list.updateData([0]);
  frames();
  expect([list.scrollV, seen(list)]).toEqual([0, '0@0']);
  // This group has more content than its children show, so it tells its height itself.
  class Tall extends Group {
    override get contentHeight(): number {
      return 5000;
    }
  }
  const scroller = stage.addChild(sized(new Scroller(new Tall())));
  scroller.scrollV = 99999;
  frames();
  expect(scroller.scrollV).toBe(4700);
});

test('rows that were placed by hand scroll as far as they reach now, and a fraction of a pixel nowhere', () => {
  const page = new Group();
  const rows = [0, 1, 2].map(() => page.addChild(sized(new Group())));
  rows[0].width = 300.4;
  const scroller = stage.addChild(sized(new Scroller(page)));
  frames();
  // The row moves after the last arrangement, and no event tells of it. The content is now 700
  // high, which the scroller learns when `onBegin` measures it again.
  rows[2].y = 400;
  swipe(-50, 0);
  expect(scroller.scrollH).toBe(0);
  swipe(0, -100, 300);
  expect(scroller.scrollV).toBeGreaterThan(70);
});

test('scrollers within each other share the fingers by direction, and leave the wheel to the page', () => {
  const page = new Group();
  page.layout = new ColumnLayout();
  const strips = [1, 2, 3, 4, 5].map(() => {
    const strip = page.addChild(new List(Row, { sideways: true }));
    strip.width = 300;
    strip.height = 150;
    strip.dataProvider = Array(20).fill(0);
    return strip;
  });
  const outer = stage.addChild(sized(new Scroller(page)));
  frames();
  swipe(-100, 30, 300);
  // The first 10 pixels are below the threshold. At 20 the strip takes the touch and starts from
  // there, so 80 of the 100 pixels scroll it.
  expect([strips[1].scrollH, outer.scrollV]).toEqual([80, 0]);
  swipe(30, -100, 300);
  expect([strips[1].scrollH, outer.scrollV]).toEqual([80, 80]);
  // The strip under the mouse can't scroll down and lies in a page that can, so it leaves the
  // wheel event to the page.
  finger.wheel(50, 150, 100);
  frames(60);
  expect(strips[1].scrollH).toBe(80);
  expect(outer.scrollV).toBeGreaterThan(170);
});
