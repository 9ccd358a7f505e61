/*
 * Plays with small widgets in a test game and compares what they show and report with fixed
 * results. Before each test, a new game is furnished and the list of heard events is emptied, so
 * nothing carries over. A test usually puts its widget on the pop-up layer, lets listeners write
 * into that list, and then taps, types or lets time pass. Since the list keeps the order, it also
 * shows which event came first and that no unwanted one arrived.
 */
import { beforeEach, expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/picture/Image';
import type { Sector } from '#engine/display/Clip';
import { FRAME_TIME } from '#engine/Engine';
import { EngineEvent } from '#engine/events/EngineEvent';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { SimpleButton } from '../button/SimpleButton';
import { CheckBox } from './CheckBox';
import { ComMaskPic } from './ComMaskPic';
import { ComRepeatIcon } from './ComRepeatIcon';
import { ExtendBtnData } from './ExtendBtnData';
import { ExtendBtnGroup } from './ExtendBtnGroup';
import { ExtendBtnType } from './ExtendBtnType';
import { HintUtil } from './HintUtil';
import { LumHSlider } from './LumHSlider';
import { NumberStepper } from './NumberStepper';
import { ProgressCircleBar } from './ProgressCircleBar';
import { RedBorder } from './RedBorder';
import { RedBorderType } from './RedBorderType';
import { TapGuard } from './TapGuard';
import { UIManager } from './UIManager';

let game: TestGame;
let heard: unknown[];

beforeEach(async () => {
  heard = [];
  game = new TestGame();
  await furnishGame(game);
});

/**
 * Looks up the layer at each call, since no game is furnished yet when this line runs. The
 * borrowed type lets callers get back the class they passed in.
 */
const show: typeof LayerManager.popLayer.addChild = (object) => LayerManager.popLayer.addChild(object);

test('a tap ticks the box unless that is switched off; settings are shown without telling', async () => {
  const box = show(new CheckBox());
  box.label = '跳过动画';
  box.addEventListener(CheckBox.CHANGE, () => heard.push(box.selected));
  await game.tap('跳过动画');
  await game.tap(box);
  // From here on, neither the assignment nor the tap may report anything, so the list keeps just
  // the two entries of the earlier taps.
  box.onlySelectShow = true;
  box.selected = true;
  box.endabled = false;
  await game.tap(box);
  expect([box.selected, heard]).toEqual([true, [true, false]]);
});

test('a bar takes the place of its groove and fills it between the margins', async () => {
  const groove = show(new Image('skin_progressbar_json.bg_9_png'));
  // With a second picture above the groove, the index 0 expected below proves that the bar took
  // the groove's place and wasn't just added on top.
  show(new Image());
  groove.x = 50;
  // If the groove still took touches inside the bar, the last tap of this test could reach the
  // bar's listener although the bar is switched off.
  groove.touchEnabled = true;
  const fill = UIManager.createProgressAsset(0);
  const bar = UIManager.createProgressBar(fill, groove, 2, 0, 6, 5);
  await game.until(() => fill.source && groove.width > 0, 'the pictures');
  const share = (current: number, total: number) => {
    bar.setValue(current, total);
    bar.arrange();
    return fill.crop?.width;
  };
  // 12 of 10 is held at 1, and 0 of 0 gives 0 instead of NaN.
  expect([share(3, 10), share(12, 10), share(0, 0)]).toEqual([0.3, 1, 0]);
  expect([LayerManager.popLayer.getChildIndex(bar), bar.x, bar.width]).toEqual([0, 50, 81]);
  // The groove measures 81 by 22, and the margins 6 and 5 are taken off on both sides. The width
  // is still full after a share of 0, because only the crop shows the progress.
  expect([fill.x, fill.width, fill.height]).toEqual([6, 81 - 12, 22 - 10]);
  bar.addEventListener(EngineTouchEvent.TOUCH_TAP, () => heard.push('tap'));
  await game.tap(bar);
  bar.touchEnabled = false;
  await game.tap(bar);
  expect(heard).toEqual(['tap']);
});

test('a held button counts faster and faster, and stops at the end of the range', async () => {
  const stepper = show(new NumberStepper(391, true));
  stepper.addEventListener(NumberStepper.CHANGE, () => heard.push(stepper.value));
  const [plus] = stepper.children.filter((child) => child.x === 271);
  const { x, y } = plus.toGlobal({ x: 10, y: 10 });
  // No touch end follows, so the button stays held through all frames below. The touch itself
  // already counts one step.
  game.engine.touch.touchBegin(x, y, 1);
  expect(stepper.value).toBe(2);
  const after: number[] = [];
  for (let second = 0; second < 3; second++) {
    for (let frame = 0; frame < 30; frame++) game.engine.frame(FRAME_TIME);
    after.push(stepper.value - 2);
  }
  // These are running totals: each 30 frames add 5, then 10, then 30 steps, which brings the value
  // to 47.
  expect(after).toEqual([5, 15, 45]);
  stepper.maximum = 50;
  for (let frame = 0; frame < 9; frame++) game.engine.frame(FRAME_TIME);
  // Reaching 50 has ended the counting, so a higher maximum doesn't resume it under the same
  // finger. The 49 events are the single steps from 1 to 50.
  stepper.maximum = 99;
  for (let frame = 0; frame < 9; frame++) game.engine.frame(FRAME_TIME);
  expect([stepper.value, heard.length]).toEqual([50, 49]);
});

test('a count stays in its range however it is entered', async () => {
  const stepper = show(new NumberStepper(391, true));
  stepper.text = '7';
  stepper.minimum = 2;
  stepper.maximum = 5;
  for (const type of [NumberStepper.CHANGE, NumberStepper.ADD_FAIL, NumberStepper.CUT_FAIL]) {
    stepper.addEventListener(type, () => heard.push(`${type} ${stepper.value}`));
  }
  expect(stepper.value).toBe(5);
  await game.type('');
  // The value is already 2 now, but the field stays empty, so that the player can go on typing.
  expect(game.texts()).not.toContain('2');
  await game.type('31');
  await game.tap('最小');
  await game.tap('最大');
  stepper.maximum = 0;
  expect(stepper.value).toBe(2);
  // An empty text counts as too low and 31 as too high; the failure is reported before the change,
  // with the corrected value. At the end the maximum 0 is below the minimum 2, and the minimum
  // wins.
  expect(heard).toEqual([
    'CUT_FAIL 2',
    'CHANGE 2',
    'ADD_FAIL 5',
    'CHANGE 5',
    'CHANGE 2',
    'CHANGE 5',
    'ADD_FAIL 2',
    'CHANGE 2',
  ]);
});

test('the buttons of a slider make whole steps or none', async () => {
  const slider = show(new LumHSlider(236, 16));
  // The minus button lies left of the slider's own origin, so the slider needs room on that side
  // for the tap.
  slider.x = 100;
  slider.setTrackStyle('skin_progressbar_json.bar_11_png', 16);
  slider.setCusRange(0, 9, 2);
  slider.addEventListener(EngineEvent.CHANGE, () => heard.push(slider.pendingValue));
  slider.setCurValue(-3);
  slider.setCurValue(6);
  await game.run();
  const [plus, minus] = slider.children.filter((child) => child instanceof SimpleButton);
  for (const button of [plus, plus, minus]) await game.tap(button);
  // -3 is raised to 0. From 8, another step of 2 would pass the end at 9, so the second tap on
  // plus changes nothing and reports nothing.
  expect([heard, slider.value]).toEqual([[0, 6, 8, 6], 0]);
  expect([plus.x, minus.x + minus.width]).toEqual([236 + 17, -20]);
});

test('a choice from a drop-down folds it', async () => {
  const group = show(new ExtendBtnGroup<string>(0, ExtendBtnType.DOWN, 997, 130, 50, 24));
  group.setBtnList([new ExtendBtnData('甲', 'a'), new ExtendBtnData('乙', 'b')]);
  group.setIndex(1);
  for (const type of [ExtendBtnGroup.EXTEND_STATE_CHANGE, ExtendBtnGroup.SELECT]) {
    group.addEventListener(type, () => heard.push([type, group.extend, group.page]));
  }
  await game.run();
  await game.tap('乙');
  await game.tap('甲');
  // The first tap only unfolds the group. On the second, the page is already the new one when the
  // folding is reported, and the selection comes last.
  expect(heard).toEqual([
    [ExtendBtnGroup.EXTEND_STATE_CHANGE, true, 'b'],
    [ExtendBtnGroup.EXTEND_STATE_CHANGE, false, 'a'],
    [ExtendBtnGroup.SELECT, false, 'a'],
  ]);
  expect(game.texts()).toEqual(['甲']);
});

test('a new flash replaces the one that runs, and leaves the other filters alone', async () => {
  const button = show(UIManager.createButton(4));
  button.filters = [Image.GRAY_FILTER];
  HintUtil.light(button, 200, 3, () => heard.push('first'));
  await game.run(100);
  expect(button.filters).toHaveLength(2);
  // The second flash has to remove the filter of the first, or the grey filter wouldn't be alone
  // at the end.
  HintUtil.light(button, 100, 2, (what: string) => heard.push(what), null, ['second']);
  await game.run(300);
  expect([heard, button.filters, HintUtil.LightDic.size]).toEqual([['second'], [Image.GRAY_FILTER], 0]);
});

test('the red border stays as long as anything warns', async () => {
  const { topLayer2 } = LayerManager;
  for (let i = 0; i < 2; i++) RedBorder.show();
  await game.run(350);
  const { alpha } = RedBorder.getInstance();
  RedBorder.show(RedBorderType.NANBAN_INVASION_WARNING);
  // A further warning must not restart the fade, so the alpha stays as it was.
  expect([alpha > 0.4, RedBorder.getInstance().alpha]).toEqual([true, alpha]);
  // One call is enough although the border was shown twice for this type: types count, not calls.
  // The other type still keeps it up.
  RedBorder.hide();
  expect(topLayer2.numChildren).toBe(1);
  RedBorder.hide(RedBorderType.NANBAN_INVASION_WARNING);
  expect(topLayer2.numChildren).toBe(0);
});

test('icons repeat, and a window is left open in what hides the rest', () => {
  const stars = show(new ComRepeatIcon());
  stars.setStyle(30);
  stars.setData(3, 5);
  stars.setData(1, 2);
  expect(stars.children.map((star) => [star.x, (star as Image).source])).toEqual([
    [0, 'skin_icon_json.skin_icon_star1_png'],
    [30, 'skin_icon_json.skin_icon_star2_png'],
  ]);
  const spot = show(new ComMaskPic());
  spot.setData(true, 100, 60, 300, 200, 640, 1136);
  // The first call leaves room on all sides of the window. Now the middle -5 is held at 0, so the
  // window reaches from -50 to 50, and the parts to the left and above must be hidden again. Below
  // it remain 1136 - 30 = 1106, to the right 640 - 50 = 590.
  spot.setData(true, 100, 60, -5, 0, 640, 1136);
  const parts = spot.children.filter((part) => part.visible).map(({ x, y, width, height }) => [x, y, width, height]);
  expect(parts).toEqual([
    [-50, -30, 100, 60],
    [-50, 30, 100, 1106],
    [50, 0, 590, 1136],
  ]);
});

test('a round bar is a sector of its picture, up to its largest angle', async () => {
  const bar = show(new ProgressCircleBar());
  const thumb = bar.addChild(new Image());
  thumb.width = 60;
  thumb.height = 40;
  bar.setPart('thumb', thumb);
  bar.value = 50;
  const angles: unknown[] = [];
  for (const angle of [400, 90, -5]) {
    bar.maxAngle = angle;
    bar.arrange();
    angles.push((thumb.mask as Sector).end);
  }
  // The value 50 gives half of the largest angle, which is itself held between 0 and 360: 400
  // counts as 360, and -5 as 0.
  expect(angles).toEqual([180, 45, 0]);
  expect(thumb.mask).toMatchObject({ x: 30, y: 20, radius: 31 });
});

test('hasty taps count once', async () => {
  const guard = new TapGuard();
  // No time passes between these two calls, so the second is refused.
  const passed = [guard.pass(), guard.pass()];
  await game.run(420);
  expect([...passed, guard.pass()]).toEqual([true, false, true]);
});
