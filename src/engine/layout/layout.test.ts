/*
 * Runs layouts, anchors and the arranging pass on real display objects and compares the resulting
 * numbers. Most tests build a small tree with `box` and `group`, then read it through `places`,
 * which arranges everything first. Sizes can be read without that step, since they are worked out
 * on demand. After each test the list of faults must be empty, so an error that was only reported
 * fails the test too.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { collectFaults } from '#test/faults';
import { Container } from '../display/Container';
import type { DisplayObject } from '../display/DisplayObject';
import { arrangeAll } from '../display/layoutPass';
import { Stage } from '../display/Stage';
import { Group } from './Group';
import type { Anchors, Layout } from './Layout';
import { ColumnLayout, RowLayout } from './LineLayout';
import { TileLayout } from './TileLayout';

let faults: unknown[];
beforeEach(() => {
  faults = collectFaults();
});
afterEach(() => {
  expect(faults).toEqual([]);
});

/**
 * A width or height of NaN leaves that size to the content.
 */
function box(width: number, height: number, anchors: Anchors | null = null): Container {
  const object = new Container();
  object.width = width;
  object.height = height;
  object.anchors = anchors;
  return object;
}

function group(layout: Layout | null, ...children: DisplayObject[]): Group {
  const made = new Group();
  made.layout = layout;
  for (const child of children) made.addChild(child);
  return made;
}

/** x, y, width and height of every child. */
function places(parent: DisplayObject): number[][] {
  // Positions are set only by the arranging pass, so without this call the old ones would be read.
  arrangeAll();
  return parent.children.map((c) => [c.x, c.y, c.width, c.height]);
}

test('a column knows its size at once, leaves no room for the invisible and heeds scale and pivot', () => {
  const [a, b, c] = [box(100, 20), box(60, 30), box(40, 10)];
  const column = group(
    new ColumnLayout({ gap: 5, padding: { left: 3, top: 4, bottom: 6 }, horizontal: 'center' }),
    a,
    b,
    c,
  );
  // The height is 20 + 30 + 10 for the children, 2 × 5 for the gaps and 4 + 6 for the padding. The
  // width is 100 + 3.
  expect([column.width, column.height]).toEqual([103, 80]);
  b.visible = false;
  expect(column.height).toBe(45);
  c.scaleX = -2;
  // The child now covers 80 pixels, from 40 left of its `x` to 40 right of it. Centred in 100
  // pixels after a padding of 3, it begins at 13, so its `x` is 53. The pivot also moves it up by
  // 5, so `y` is 34 for a top edge at 29.
  c.pivot.set(20, 5);
  expect(places(column)).toEqual([
    [3, 4, 100, 20],
    [0, 0, 60, 30],
    [53, 34, 40, 10],
  ]);
  b.visible = true;
  expect(places(column)[2][1]).toBe(69);
});

test('a row aligns at its end, fills its height, and shares out what is left', () => {
  const row = group(new RowLayout({ gap: 10, horizontal: 'end', vertical: 'justify' }), box(50, 20), box(30, 40));
  row.width = 200;
  expect(places(row)).toEqual([
    [110, 0, 50, 40],
    [170, 0, 30, 40],
  ]);
  // The gaps take 20 of 200 pixels and the fixed children 80. The new child wants 100 per cent of
  // 180 but gets only the 100 that are left.
  row.addChildAt(box(1, 1, { percentWidth: 100 }), 1);
  row.height = 25;
  expect(places(row)).toEqual([
    [0, 0, 50, 25],
    [60, 0, 100, 25],
    [170, 0, 30, 25],
  ]);
  // A child that was stretched must not prevent the row from getting smaller again.
  row.height = Number.NaN;
  expect(row.height).toBe(40);
  row.layout = new RowLayout();
  expect(places(row)[0]).toEqual([0, 0, 50, 20]);
  // The stretched child is now the first and gets 200 - 30 - 50 = 120 pixels, as the new layout
  // has no gap.
  row.setChildIndex(row.children[0], 2);
  expect(places(row).map(([x]) => x)).toEqual([0, 120, 150]);
});

// Five tiles of 40 × 20 with gaps of 10. A width of 140 holds exactly three, as 3 × 40 + 2 × 10 =
// 140, which is the case where a rounding error would cost a column.
test.each([
  ['a number of columns', { columns: 2 }, Number.NaN, '0,0 50,0 0,30 50,30 0,60', [90, 80]],
  ['as many as the width holds', {}, 140, '0,0 50,0 100,0 0,30 50,30', [140, 50]],
  ['column after column', { rows: 2 }, Number.NaN, '0,0 0,30 50,0 50,30 100,0', [140, 50]],
  ['one line without a width', {}, Number.NaN, '0,0 50,0 100,0 150,0 200,0', [240, 20]],
])('tiles: %s', (_name, options, width, expected, size) => {
  const tiles = group(
    new TileLayout({ ...options, gapX: 10, gapY: 10 }),
    ...Array.from({ length: 5 }, () => box(40, 20)),
  );
  tiles.width = width;
  expect([tiles.width, tiles.height]).toEqual(size);
  expect(
    places(tiles)
      .map(([x, y]) => `${x},${y}`)
      .join(' '),
  ).toBe(expected);
});

test('anchors follow a stage, and a full-stage layer, that changes its height', () => {
  const stage = new Stage(640, 1136);
  const layer = group(null, box(100, 50, { bottom: 10, horizontalCenter: 0 }));
  layer.anchors = { left: 0, right: 0, top: 0, bottom: 0 };
  stage.addChild(layer);
  const button = stage.addChild(box(80, 40, { right: 5 }));
  // This must leave the `right` distance in force: `x` is 640 - 5 - 80 = 555, and `y` is (1136 -
  // 40) / 2 - 20 = 528.
  button.verticalCenter = -20;
  expect([...places(stage), ...places(layer)]).toEqual([
    [0, 0, 640, 1136],
    [555, 528, 80, 40],
    [270, 1076, 100, 50],
  ]);
  stage.stageHeight = 1386;
  expect([...places(stage), ...places(layer)]).toEqual([
    [0, 0, 640, 1386],
    [555, 653, 80, 40],
    [270, 1326, 100, 50],
  ]);
});

test('what grows into view ends up where it belongs', () => {
  const stage = new Stage(640, 1136);
  const cells = [box(50, 50), box(50, 50)];
  const window = box(100, 100, { horizontalCenter: 0, top: 0 });
  const objects = [stage.addChild(group(new RowLayout(), ...cells)).children[1], stage.addChild(window)];
  // At scale 0 the cells take no room, so both lie at 0. The change to 1 must by itself cause a
  // new arrangement, which moves the second cell to 50 and centres the window at 270.
  for (const scale of [0, 1]) {
    for (const object of [...cells, window]) object.scaleX = scale;
    arrangeAll();
  }
  expect(objects.map((object) => object.x)).toEqual([50, 270]);
});

test('a group without a size fits its anchored children, and grows for nobody who hangs over its edge', () => {
  const back = box(10, 10, { left: 0, right: 0, top: 0, bottom: 0 });
  const text = box(Number.NaN, Number.NaN, { left: 20, right: 20, top: 10, bottom: 10 });
  const words = text.addChild(box(100, 30));
  const window = group(null, back, text, box(30, 30, { right: -8, top: -8 }));
  // The text decides: 100 + 20 + 20 and 30 + 10 + 10. The box over the corner needs only 30 - 8 =
  // 22 each way.
  expect([window.width, window.height]).toEqual([140, 50]);
  expect(places(window)).toEqual([
    [0, 0, 140, 50],
    [20, 10, 100, 30],
    [118, -8, 30, 30],
  ]);
  // A second pass must give the same result, although `back` is now as large as the window.
  expect(places(window)[0]).toEqual([0, 0, 140, 50]);
  words.height = 70;
  expect(places(window)[0]).toEqual([0, 0, 140, 90]);
});

test('groups within groups are arranged once for many changes, and not at all without one', () => {
  const inner = group(new RowLayout(), box(10, 10), box(10, 10));
  const outer = group(new ColumnLayout(), inner, box(10, 10));
  // Settles the requests made while building, so that only the later changes are counted.
  arrangeAll();
  let rounds = 0;
  for (const g of [inner, outer]) {
    const { arrange } = g;
    g.arrange = () => {
      rounds++;
      arrange.call(g);
    };
  }
  inner.children[0].height = 50;
  inner.children[1].height = 40;
  expect(outer.height).toBe(60);
  expect(places(outer)[1]).toEqual([0, 50, 10, 10]);
  expect(rounds).toBe(2);
  arrangeAll();
  expect(rounds).toBe(2);
});

// A `Group` without a layout reads the width and height of its child twice, once for each
// direction. If every level measured afresh, these reads would multiply with the depth.
test('deep nesting costs no more than its members', () => {
  let asked = 0;
  class Leaf extends Container {
    override get contentSize() {
      asked++;
      return { width: 1, height: 1 };
    }
  }
  let top: Container = new Leaf();
  for (let i = 0; i < 30; i++) {
    const outer = i % 2 ? new Container() : new Group();
    outer.addChild(top);
    top = outer;
  }
  asked = 0;
  expect(top.width).toBe(1);
  expect(asked).toBeLessThan(10);
});

// There is no `expect` here: the pass must not throw, and the check after each test makes sure
// that nothing was reported.
test('a group that is gone before its turn is left alone', () => {
  const gone = group({ measure: () => ({ width: 0, height: 0 }), arrange: (g) => void g.x++ }, box(1, 1));
  gone.destroy();
  arrangeAll();
});

test('groups that never settle are given up and reported', () => {
  const restless = group({
    measure: () => ({ width: 0, height: 0 }),
    // Each arrangement changes the size of a child, which asks for the next arrangement.
    arrange: (g) => {
      g.children[0].width++;
    },
  });
  restless.addChild(box(1, 1));
  arrangeAll();
  // `splice` also empties the list, so the check after the test passes only if the second
  // `arrangeAll` reports nothing more.
  expect(String(faults.splice(0))).toContain('never settle');
  arrangeAll();
});
