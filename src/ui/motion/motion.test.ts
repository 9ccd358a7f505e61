/*
 * Checks where moved objects end up, when their callbacks run and that no copies or lights are
 * left over. The callbacks write to `heard`, so its order shows which animation ended first.
 */
import { beforeEach, expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { MoveMotionUtil } from './MoveMotionUtil';

let game: TestGame;
let heard: unknown[];

beforeEach(async () => {
  heard = [];
  game = new TestGame();
  await furnishGame(game);
});

test('a row changes its place, those between make room, and the list follows', async () => {
  const rows = ['a', 'b', 'c', 'd'].map((label, i) => {
    return Object.assign(LayerManager.popLayer.addChild(new Container()), { label, y: i * 50 });
  });
  // This makes the order b, c, a, d. The next call takes d from index 3 to the front.
  MoveMotionUtil.doUpDownMovie(rows, 0, 2, 50, () => heard.push('done'));
  await game.run(100);
  // The second change begins before the first has ended.
  MoveMotionUtil.doUpDownMovie(rows, 3, 0, 50, () => heard.push('done'));
  await game.run(500);
  expect(rows.map(({ label, y }) => [label, y])).toEqual([
    ['d', 0],
    ['b', 50],
    ['c', 100],
    ['a', 150],
  ]);
  // The callback hangs on the tween of the moved row. The second change replaced the tween of a,
  // so the first callback never runs.
  expect(heard).toEqual(['done']);
});

test('rows slide in one after the other', async () => {
  const rows = [0, 1, 2].map(() => LayerManager.popLayer.addChild(new Container()));
  // A delay of 0 counts as none, so the index decides: the rows wait 0, 200 and 400 ms.
  for (const [i, row] of rows.entries()) MoveMotionUtil.moveOutInItem(row, 10, i * 5, 0);
  await game.run(320);
  // The first row arrived at 300 ms, the second is on its way, and the third still waits at its
  // start.
  expect(rows.map(({ x }) => Math.round(x))).toEqual([10, expect.any(Number), 650]);
  await game.run(600);
  expect(rows.map(({ x, alpha }) => [x, alpha])).toEqual([10, 10, 10].map((x) => [x, 1]));
});

test('what flies is a copy that looks the same, and nothing stays behind', async () => {
  const { popLayer, msgLayer } = LayerManager;
  const cell = popLayer.addChild(new Container());
  const picture = cell.addChild(new Image('skin_icon_json.skin_icon_27_png'));
  picture.x = 5;
  cell.x = 100;
  await game.until(() => picture.width > 0, 'the picture');
  // The same cell is given twice, which makes two separate copies.
  MoveMotionUtil.moveToBag([cell, cell]);
  const copy = msgLayer.children[0].children[0] as Image;
  expect([copy.texture, copy.x, copy.width]).toEqual([picture.texture, 5, 95]);
  // The copy's pivot and its starting point are both the middle of the cell, so its origin lies
  // exactly on that of the cell.
  expect(msgLayer.children[0].toGlobal({ x: 0, y: 0 }).x).toBe(100);
  MoveMotionUtil.moveToMoney(picture, 3, { x: 0, y: 0 }, { x: 9, y: 9 }, (what: string) => heard.push(what), ['coins']);
  MoveMotionUtil.trailingMotion({ x: 0, y: 0 }, { x: 9, y: 9 }, cell, () => heard.push('trail'));
  MoveMotionUtil.moveToBezier(cell, { x: 30, y: 40 }, { x: 500, y: 500 }, () => heard.push([cell.x, cell.y]));
  await game.run(1500);
  // The first light arrives after 300 ms, the last coin after about 620 ms, and the curve ends
  // after 1000 ms.
  expect(heard).toEqual(['trail', 'coins', [30, 40]]);
  // Only the picture is left in the cell, since the lights were added to it as well.
  expect([msgLayer.numChildren, cell.numChildren]).toEqual([0, 1]);
});
