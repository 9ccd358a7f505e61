/*
 * Plays through the dialogs in a test game, with taps on labels or at points of the screen. The
 * callbacks write their answers to `heard` with `say`, and the tests compare that with the texts
 * still on the screen. Both the game and `heard` are new for each test, but a dialog has to be
 * given time with `run` before it is tapped. Some tests also turn on `dropStrayTaps`, and check
 * which quick taps count.
 */
import { beforeEach, expect, test } from 'vitest';
import { App } from '#core/app/App';
import { LayerManager } from '#core/app/LayerManager';
import { GameManager } from '#core/state/GameManager';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { SimpleButton } from '../button/SimpleButton';
import { CheckBox } from '../widget/CheckBox';
import { dropStrayTaps } from '../widget/dropStrayTaps';
import { UIManager } from '../widget/UIManager';
import { PopPanelManager } from '../window/PopPanelManager';
import { Alert } from './Alert';
import { AlertII } from './AlertII';
import { AlertMultiple } from './AlertMultiple';
import { AlertType } from './AlertType';

/**
 * A point below the dialogs. On a stage 1136 high, a dialog of height h is centred in 974 below a
 * bar of 48, so it ends near 535 + h / 2, which is above 1000 as long as h is less than 930.
 */
const BESIDE = { x: 320, y: 1000 };

let game: TestGame;
let heard: unknown[];
const say = (what: unknown) => heard.push(what);

beforeEach(async () => {
  heard = [];
  game = new TestGame();
  await furnishGame(game);
});

test('a question with one answer waits for it, and its text is shown however broken the markup', async () => {
  Alert.show({ text: '<font color=>前一问', yes: '好', onYes: () => say('前一问') });
  // Both calls use the same dialog, so this question replaces the first, whose callback must never
  // be heard.
  Alert.show({ text: "铁匠铺 <b 与 <font color='#ff0000'>城池", yes: '确定', onYes: () => say('确定') });
  await game.run();
  expect(game.texts()).toEqual(['铁匠铺 <b 与 城池', '确定']);
  expect(game.find(SimpleButton)?.x).toBe(Math.round((585 - 200) / 2));
  // Neither tap is an answer: the mask ignores the first because there is no No button, and the
  // second hits the dialog's background, which keeps it from the mask.
  await game.tap(BESIDE);
  await game.tap({ x: 320, y: 500 });
  expect(heard).toEqual([]);
  await game.tap('确定');
  expect([heard, game.texts()]).toEqual([['确定'], []]);
});

test('beside the dialog is No; a ticked box is heard of after either answer, but starts unticked', async () => {
  const ask = () =>
    App.showAlert(
      '?',
      '是',
      () => say('yes'),
      '否',
      () => say('no'),
      '不再提示',
      () => say('ticked'),
    );
  ask();
  await game.run();
  await game.tap('不再提示');
  await game.tap(BESIDE);
  ask();
  await game.run();
  await game.tap('是');
  // The tick is heard after the No. The second question adds only "yes", which shows that its box
  // was not ticked any more.
  expect(heard).toEqual(['no', 'ticked', 'yes']);
});

test('who taps a button three times still gets to read the question that it asks', async () => {
  const { engine } = game;
  dropStrayTaps(engine);
  const button = LayerManager.popLayer.addChild(UIManager.creatBlackBg(null, 640, 1136));
  button.touchEnabled = true;
  button.addEventListener(EngineTouchEvent.TOUCH_TAP, () =>
    Alert.show({ text: '?', yes: '是', no: '否', onNo: () => say('no') }),
  );
  await game.run();
  // In a browser, the time also passes while a touch is being handled.
  let time = 0;
  engine.clock.follow(() => (time += 0.01));
  // The taps are 150 apart. The first one opens the question and the next two land on its mask,
  // where they would mean No if they counted.
  const tapFor = async (times: number) => {
    for (let i = 0; i < times; i++) {
      engine.touch.touchBegin(BESIDE.x, BESIDE.y, 1);
      engine.touch.touchEnd(BESIDE.x, BESIDE.y, 1);
      await game.run(150);
      // The clock now follows `time`, so it has to be moved on by hand along with `run`.
      time += 150;
    }
  };
  await tapFor(3);
  expect([heard, game.texts()]).toEqual([[], ['?', '是', '否']]);
  // A player who keeps tapping really wants to close the dialog.
  await tapFor(3);
  expect(heard).toEqual(['no']);
});

test('a double tap is recognised although the first tap has kept the game busy', async () => {
  const { engine } = game;
  dropStrayTaps(engine);
  const add = (name: string) => {
    const button = LayerManager.popLayer.addChild(UIManager.creatBlackBg(null, 640, 1136));
    button.touchEnabled = true;
    button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => {
      say(name);
      button.removeFromParent();
    });
  };
  add('below');
  // This button lies on top, as it was added last. It removes itself when tapped, so the next tap
  // that counts reaches the one below.
  add('above');
  await game.run();
  const tapAfter = async (pause: number, lag: number) => {
    await game.run(pause);
    engine.touch.touchBegin(BESIDE.x, BESIDE.y, 1, lag);
    engine.touch.touchEnd(BESIDE.x, BESIDE.y, 1);
  };
  await tapAfter(0, 0);
  // The tap is handled 450 after the first, but with a lag of 300 it was really made after 150, so
  // it is the second half of a double tap and must not reach the button below.
  await tapAfter(450, 300);
  expect(heard).toEqual(['above']);
  await tapAfter(450, 0);
  expect(heard).toEqual(['above', 'below']);
});

test('a question goes with the windows below it, and what the player has to read stays', async () => {
  AlertII.ask('付钱？', () => say('paid'));
  Alert.show({ text: '付钱？', yes: '是', no: '否', onYes: () => say('paid') });
  await game.run();
  // This closes only dialogs that may be declined. Both questions have a No, while the message
  // below has a single answer and must survive the same call.
  PopPanelManager.closeAll();
  expect(game.texts()).toEqual([]);
  Alert.show({ text: '服务器维护', yes: '确定' });
  await game.run();
  PopPanelManager.closeAll();
  expect(game.texts()).toContain('服务器维护');
});

test('who taps away what is free has to rest before he pays', async () => {
  const { engine } = game;
  dropStrayTaps(engine);
  const button = LayerManager.popLayer.addChild(UIManager.createButton(-1));
  Object.assign(button, { x: BESIDE.x - 100, y: BESIDE.y - 30, width: 200, height: 60, isFree: true });
  button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => {
    say(button.isFree ? 'free' : 'paid');
    // The button stops being free after the second tap that is heard, so a third one would pay.
    button.isFree = heard.length < 2;
  });
  await game.run();
  const tapAfter = async (pause: number) => {
    await game.run(pause);
    engine.touch.touchBegin(BESIDE.x, BESIDE.y, 1);
    engine.touch.touchEnd(BESIDE.x, BESIDE.y, 1);
  };
  // Of five taps 400 apart, the first two take what is free. The other three would pay and are
  // dropped, whereas a pause of 900 is long enough for each payment.
  for (let i = 0; i < 5; i++) await tapAfter(400);
  expect(heard).toEqual(['free', 'free']);
  for (let i = 0; i < 2; i++) await tapAfter(900);
  expect(heard).toEqual(['free', 'free', 'paid', 'paid']);
});

test('several answers share the width, and one may lead to the next question', async () => {
  const ask = (labels: string[]) =>
    AlertMultiple.show(
      { text: '?' },
      labels.map((label) => ({ label, onChosen: () => (label === '甲' ? ask(['乙', '丙', '丁']) : say(label)) })),
    );
  const places = () =>
    (game.find(AlertMultiple)?.children ?? []).filter((c) => c instanceof SimpleButton).map((c) => c.x);
  ask(['甲']);
  await game.run();
  // Two buttons keep the full width of 200, and the gap is (585 - 400) / 3 = 61.67, which gives 62
  // and 323.
  expect(places()).toEqual([62, 323]);
  expect(game.texts()).toContain('取消');
  await game.tap('甲');
  // Four buttons have to shrink to floor((585 - 5 * 16) / 4) = 126, with gaps of (585 - 504) / 5 =
  // 16.2. The new question is still shown because the dialog closes before it runs the callback
  // that asks again.
  expect(places()).toEqual([16, 158, 301, 443]);
  await game.tap('丙');
  expect([heard, game.find(AlertMultiple)]).toEqual([['丙'], null]);
});

test('a question that was answered with yes can stay silent until the day is over', async () => {
  GameManager.getInstance().serverDate = Date.parse('2024-05-01T20:00+08:00') / 1000;
  const ask = () => AlertII.show('?', 5, ['否', '是'], [AlertType.NO, AlertType.YES], say);
  // The box is ticked both times, but a No is not remembered, so the question appears a second
  // time. Only the Yes silences it.
  for (const answer of ['否', '是']) {
    ask();
    await game.run();
    await game.tap(game.find(CheckBox) as CheckBox);
    await game.tap(answer);
  }
  ask();
  // The last YES comes from the third `ask`, which calls back at once without a dialog.
  expect(heard).toEqual([AlertType.NO, AlertType.YES, AlertType.YES]);
  expect([AlertII.getNoAlertIsByType(5), AlertII.getNoAlertIsByType(6)]).toEqual([true, false]);
  const pay = (price: number) => AlertII.ask(`${price}?`, () => say(price), null, 7, price);
  pay(50);
  await game.run();
  await game.tap(game.find(CheckBox) as CheckBox);
  await game.tap('确定');
  for (const price of [20, 600]) pay(price);
  await game.run();
  // The player has agreed to 50, so 20 is paid silently, while 600 is more and needs a new
  // question.
  expect([heard.slice(3), game.texts()[0]]).toEqual([[50, 20], '600?']);
  // Five hours after 20:00 it is 01:00 on the next day, and the first look at the silenced
  // questions clears them.
  game.engine.clock.now += 5 * 3600 * 1000;
  expect(AlertII.getNoAlertIsByType(5)).toBe(false);
});
