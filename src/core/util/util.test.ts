/*
 * Checks the helpers for screen size, stored data, distances, pressed pictures, lists and delayed
 * calls, mostly with results worked out by hand. The environment is imported first, so that it is
 * set up before the engine's modules are loaded. Singles are forgotten before each test and
 * stubbed globals are put back after it, so no screen size or store leaks into the next one.
 */
import '#test/environment';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { Container } from '#engine/display/Container';
import { Engine } from '#engine/Engine';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { ArrayUtls } from './ArrayUtls';
import { GameUtil } from './GameUtil';
import { StepTimeVo } from './StepTimeVo';
import { TouchUtil } from './TouchUtil';

beforeEach(forgetSingles);
afterEach(() => vi.unstubAllGlobals());

test('pictures and containers cover screens of any height', () => {
  // Each row holds the stage height, the vertical offset, then y, height and scaleY. At 1136 the
  // picture keeps its 1385 and sticks out by 124.5 at both ends. At 1500 the offset is (1500 −
  // 1136) / 2 = 182, and the picture is stretched to 1500.
  const cases = [
    [1136, 0, -124.5, 1385, 1],
    [1500, 182, 0, 1500, 1500 / 1385],
  ] as const;
  for (const [stageHeight, offset, y, height, scaleY] of cases) {
    Engine.getInstance().stage.stageHeight = stageHeight;
    GameUtil.init();
    expect([GameUtil.centreXOffset, GameUtil.centreYOffset]).toEqual([0, offset]);
    const picture = new Container();
    GameUtil.setFullImgPosAndSize(picture);
    expect(picture).toMatchObject({ x: 0, y, width: 640, height });
    const container = new Container();
    GameUtil.setFullContainerPosAndSize(container);
    expect(container).toMatchObject({ width: 640, height: 1385, scaleX: 1, scaleY, y });
  }
});

test('the device keeps objects, and a full or forbidden store is no fault', () => {
  const store = new Map<string, string>([['broken', '{']]);
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => store.get(key) ?? null,
    setItem: (key: string, text: string) => store.set(key, text),
  });
  GameUtil.saveLocalData('a', { sound: false });
  // None of these may overwrite the object stored just before.
  for (const ignored of [5, 'text', null, undefined]) GameUtil.saveLocalData('a', ignored);
  expect(['a', 'b', 'broken'].map((key) => GameUtil.getLocalData(key))).toEqual([{ sound: false }, null, null]);

  const refuse = () => {
    throw new Error('refused');
  };
  vi.stubGlobal('localStorage', { getItem: refuse, setItem: refuse });
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
  GameUtil.saveLocalData('a', []);
  // Only the failed writing warns. The failed reading just gives null.
  expect([GameUtil.getLocalData('a'), warned.mock.calls.length]).toEqual([null, 1]);
  warned.mockRestore();
});

// Beyond its ends, the line counts as ending there: from (13, 4) the nearest point is (10, 0),
// which is 5 away. In the last case A and B are the same point, which must not lead to a division
// by zero.
test.each([
  [[0, 5, -10, 0, 10, 0], 5],
  [[20, 0, -10, 0, 10, 0], 10],
  [[13, 4, -10, 0, 10, 0], 5],
  [[-10, 0, -10, 0, 10, 0], -1],
  [[3, 4, 0, 0, 0, 0], 5],
] satisfies [Parameters<typeof GameUtil.pointLineDisp>, number][])(
  'the distance of a point from a line: %j is %d',
  (points, distance) => {
    expect(GameUtil.pointLineDisp(...points)).toBeCloseTo(distance);
  },
);

test('a pressed picture grows about its middle until it is let go or taken away', () => {
  const { stage } = Engine.getInstance();
  const picture = new Container();
  Object.assign(picture, { x: 50, y: 20, width: 100, height: 60, scaleX: -1 });
  const sound = vi.spyOn(TouchUtil, 'playSound');
  TouchUtil.scaleStyle(picture);
  const touch = (type: string) => picture.dispatchEvent(new EngineTouchEvent(type, 0, 0, 0));
  const before = { x: 50, y: 20, scaleX: -1, scaleY: 1 };
  const ends = [
    () => touch(EngineTouchEvent.TOUCH_END),
    () => touch(EngineTouchEvent.TOUCH_CANCEL),
    () => touch(EngineTouchEvent.TOUCH_RELEASE_OUTSIDE),
    () => stage.removeChild(picture),
  ];
  for (const end of ends) {
    stage.addChild(picture);
    touch(EngineTouchEvent.TOUCH_BEGIN);
    // The second press must change nothing. Otherwise the grown look would be kept as the
    // original, and the release would bring that back.
    touch(EngineTouchEvent.TOUCH_BEGIN);
    // A mirrored picture grows towards −1.1, so x moves the other way: 50 + 100 × 0.1 / 2 = 55,
    // while y is 20 − 3 = 17.
    expect(picture).toMatchObject({ x: 55, y: 17, scaleX: -1.1, scaleY: 1.1 });
    end();
    expect(picture).toMatchObject(before);
  }
  expect(sound.mock.calls).toEqual(ends.map(() => [2004]));
  sound.mockRestore();
});

test('lists are changed and sorted by a test', () => {
  const list = [
    { id: 2, n: 1 },
    { id: 1, n: 1 },
  ];
  ArrayUtls.update(
    list,
    [
      { id: 1, n: 5 },
      { id: 0, n: 3 },
    ],
    (old, element) => old.id === element.id,
  );
  // A match is replaced in its place, and the element without one goes to the end.
  expect(list.map(({ id, n }) => `${id}: ${n}`)).toEqual(['2: 1', '1: 5', '0: 3']);
  ArrayUtls.sort(list, (first, second, sign) => (first.id - second.id) * sign > 0, 1);
  expect(list.map(({ id }) => id)).toEqual([0, 1, 2]);
  ArrayUtls.delete(list, ({ n }, least) => n >= least, 3);
  // The elements with n of 5 and 3 are gone, and only the one with id 2 is left.
  expect([list.length, ArrayUtls.findItem(list, ({ id }) => id === 0)]).toEqual([1, null]);
});

test('a call waits for its steps', () => {
  const call = vi.fn();
  const waiting = new StepTimeVo(1600 / 30, null, call, [7]);
  let steps = 1;
  while (!waiting.check()) steps++;
  // 1600 / 30 is about 53.3, and a call is due once the count is above that, so at the 54th check.
  expect([steps, waiting.callBack(), call.mock.calls]).toEqual([54, true, [[7]]]);
  expect([new StepTimeVo(0, null, null, []).check(), new StepTimeVo(0, null, null, []).callBack()]).toEqual([
    true,
    false,
  ]);
});
