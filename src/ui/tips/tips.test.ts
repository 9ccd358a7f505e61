/*
 * Plays through the tips of items as a player would: items are put into the bag, their tips are
 * opened, and buttons are tapped by their text. What a tap causes is gathered in `heard`, which
 * takes both bus events and jumps to other windows, while `game.texts()` shows what is on the
 * screen. The answers of other features come from `tipQuestions`, whose functions single tests
 * replace.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { GameManager } from '#core/state/GameManager';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { BagManager } from '#items/bag/BagManager';
import { bagQuestions } from '#items/bag/bagQuestions';
import { PropMsgVo } from '#items/prop/messages';
import type { PropVo } from '#items/prop/PropVo';
import { make } from '#sandbox/game/records';
import { countHeld } from '#test/game/countHeld';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { LumHSlider } from '../widget/LumHSlider';
import { GlobalTips } from './GlobalTips';
import { GoodsTips } from './GoodsTips';
import { tipQuestions } from './tipQuestions';

const [CHEST, GIFT, BOOK, SEAL, HERO_DEBRIS, STONE_DEBRIS, HORSE_DEBRIS, TICKET] = [
  110053, 110056, 110032, 110041, 132007, 110061, 116563, 110511,
];
const BESIDE = { x: 5, y: 1100 };
const { USE_PROP_BY_ID, COMPOSE_PROP_BY_ID, OPEN_GIFT_SELECT_PANEL, SHOW_HERODETAILS_PANEL2 } = EventName;

let game: TestGame;
/**
 * Holds entries of two shapes in the order in which they happen: a bus event as its type and data,
 * and a jump as the list of its arguments.
 */
let heard: unknown[];

// The spies sit on objects that all tests share, such as `tipQuestions`. Without this, an answer
// set in one test would still hold in the next.
afterEach(() => vi.restoreAllMocks());

beforeEach(async () => {
  game = new TestGame();
  await furnishGame(game);
  heard = [];
  for (const type of [USE_PROP_BY_ID, COMPOSE_PROP_BY_ID, OPEN_GIFT_SELECT_PANEL, SHOW_HERODETAILS_PANEL2]) {
    GameDispatcher.getInstance().addEventListener(type, ({ data }: LumEvent) => heard.push([type, data]));
  }
  // Jumps are only recorded, so no other window opens and changes the texts that a test compares.
  vi.spyOn(HandlerUtil, 'doHandler').mockImplementation((...jump) => heard.push(jump));
  GlobalTips.getInstance().init();
});

/** Puts a number of items into the bag and opens their tips. */
async function open(tid: number, count: number): Promise<void> {
  GlobalTips.getInstance().showGoodsTipsByVo(put(tid, count));
  await game.run(400);
}

/**
 * The tid also serves as the id, so a second call for the same tid changes the count of the same
 * item: after `put(CHEST, 10)`, `put(CHEST, 3)` leaves 3 and not 13.
 */
function put(tid: number, count: number): PropVo {
  const bag = BagManager.getInstance();
  bag.parseBagMsgData([make(PropMsgVo, { id: tid, tid, count, color: 4 })]);
  bag.dispatchEventWith(BagManager.UPDATE);
  return bag.getPropById(tid)!;
}

/**
 * If no slider is shown, this does nothing and reports no error. Only a later expectation can
 * reveal it.
 */
const choose = (count: number) => game.find(LumHSlider)?.setCurValue(count);
const has = (text: string) => game.texts().includes(text);

test('a player uses some of his chests, then as many again, and the tip goes with the last', async () => {
  await open(CHEST, 10);
  expect(game.texts()).toEqual(expect.arrayContaining(['白银宝箱', '道具', 'x10', '使用数量：10/10']));
  choose(6);
  await game.tap('使用');
  // Six of ten are used, so the slider offers the other four. The total stays at 10 because the
  // bag has not received a new count yet.
  expect(has('使用数量：4/10')).toBe(true);
  put(CHEST, 3);
  expect(game.texts()).toEqual(expect.arrayContaining(['x3', '使用数量：3/3']));
  await game.tap('使用');
  // While the tip fades away, it takes no more taps.
  await game.tap('使用');
  await game.run(300);
  expect(heard).toEqual([
    [USE_PROP_BY_ID, { id: CHEST, count: 6 }],
    [USE_PROP_BY_ID, { id: CHEST, count: 3 }],
  ]);
  expect(game.texts()).toEqual([]);
});

test('a touch on a text keeps the tip, one beside it closes it, and a tip that is asked for again stays', async () => {
  await open(CHEST, 1);
  await game.tap('打开后随机获得兵书、宝石或装备');
  await game.run(400);
  expect(has('使用数量：1/1')).toBe(true);
  // There is no wait after this tap, so the next tip is asked for while this one is still closing.
  // The alpha of 1 shows that the closing no longer affects it.
  await game.tap(BESIDE);
  await open(BOOK, 1);
  expect([has('兵法简册'), GoodsTips.getInstance().alpha]).toEqual([true, 1]);
  await game.tap('使用');
  await game.run(400);
  expect([heard.length, game.texts()]).toEqual([1, []]);
});

test('debris is composed by the piece, here or in the forge', async () => {
  vi.spyOn(tipQuestions, 'heroOf').mockReturnValue({ id: 2007 });
  // 45 pieces are enough for two heroes, and the slider starts at the largest number. The 5 pieces
  // further down are too few for one, yet the slider shows 1/1 and the tap gives only a message.
  await open(HERO_DEBRIS, 45);
  expect(has('合成数量：2/2')).toBe(true);
  await game.tap('合成');
  await open(HERO_DEBRIS, 5);
  await game.tap('合成');
  expect(game.texts()).toEqual(expect.arrayContaining(['合成数量：1/1', '数量不足']));
  GoodsTips.getInstance().close();

  await open(STONE_DEBRIS, 25);
  choose(1);
  await game.tap('合成');
  put(STONE_DEBRIS, 5);
  await game.tap('合成');
  expect(has('碎片数量不足，无法合成')).toBe(true);
  // The page depends on the table, so the 6 in the expected jump proves that table 1, the one for
  // war horses, was asked for.
  vi.spyOn(tipQuestions, 'forgePageOf').mockImplementation((table) => table + 5);
  await open(HORSE_DEBRIS, 5);
  expect(game.texts()).toEqual(expect.arrayContaining(['集齐50个碎片可合成赤兔', '战力：5700']));
  await game.tap('前往合成');
  expect(heard).toEqual([
    [COMPOSE_PROP_BY_ID, { id: HERO_DEBRIS, count: 2 }],
    [COMPOSE_PROP_BY_ID, { id: STONE_DEBRIS, count: 1 }],
    [13, [2, 6, 115603]],
  ]);
});

test('items of which nobody owns this one, and those that can’t be used, only tell where to get them', async () => {
  // Opened by its id and not from the bag, the tip has no count and no buttons, unlike the one for
  // the same chest in the first test.
  GlobalTips.getInstance().showGoodsTipsById(CHEST);
  await game.run(400);
  expect(game.texts()).toEqual(['白银宝箱', '道具', '打开后随机获得兵书、宝石或装备']);
  await open(SEAL, 3);
  expect(has('使用')).toBe(false);
  await game.tap('获取');
  await game.run(500);
  await game.tap('道具商城');
  await game.run(400);
  expect([heard, game.texts()]).toEqual([[[21, ['1'], SEAL]], []]);
});

test('several gifts are chosen after a question, which keeps the tip', async () => {
  await open(GIFT, 5);
  // Gifts start at 1, whereas the chests above start at the full number.
  expect(has('使用数量：1/5')).toBe(true);
  choose(3);
  await game.tap('使用');
  await game.tap('取消');
  await game.run(400);
  // The slider is not set again after the refusal. The 3 in the expected event shows that the tip
  // kept the choice.
  await game.tap('使用');
  await game.tap('确定');
  await game.run(400);
  expect([heard, game.texts()]).toEqual([[[OPEN_GIFT_SELECT_PANEL, { tid: GIFT, num: 3 }]], []]);
});

test('a buff that runs is only replaced if the player wants it, and captives are not forgotten', async () => {
  GameManager.getInstance().serverDate = 1000;
  const buff = vi.spyOn(tipQuestions, 'buffOf').mockReturnValue({ id: 1, endTime: 1100 });
  const use = async (answer?: string) => {
    await open(BOOK, 5);
    await game.tap('使用');
    await game.run(400);
    if (answer) await game.tap(answer);
    // `splice(0)` empties the list as it is counted, so each use is counted by itself.
    return heard.splice(0).length;
  };
  expect([await use('取消'), await use('确定')]).toEqual([0, 1]);
  // The server's time is 1000, so a buff that ends at 900 is over and no question is asked. The
  // one above, which ends at 1100, still ran.
  buff.mockReturnValue({ id: 1, endTime: 900 });
  expect(await use()).toBe(1);
  // The buff is still the one that is over, so the question can only come from the captive.
  vi.spyOn(tipQuestions, 'hasCaptive').mockReturnValue(true);
  expect([await use('取消'), await use('确定')]).toEqual([0, 1]);
});

test('a ticket for an event that doesn’t run is kept', async () => {
  await open(TICKET, 1);
  await game.tap('使用');
  expect([has('活动尚未开启'), heard]).toEqual([true, []]);
});

test('tips that were opened and closed leave nothing behind', async () => {
  // The badge of a camp is left out here. It is thrown away together with its listeners, but the count below would
  // include them.
  vi.spyOn(bagQuestions, 'campOf').mockReturnValue(null);
  const round = async () => {
    for (const tid of [CHEST, HERO_DEBRIS, HORSE_DEBRIS]) {
      await open(tid, 50);
      await game.tap(BESIDE);
      await game.run(400);
    }
  };
  // The first round creates the objects that are kept. In the second, pools return them in another order.
  await round();
  await round();
  // The count starts only now, so that objects kept on purpose belong to the starting value. One
  // more round must then add nothing.
  const held = countHeld(game);
  const before = held();
  await round();
  expect(held()).toEqual(before);
});
