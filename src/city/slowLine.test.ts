/*
 * Checks what happens when a player acts again before the server has answered. The first test runs
 * a table of such pairs of actions through a shared helper. The others raise `game.delay`
 * themselves, tap in quick succession and then compare the orders sent, the gold or the items with
 * what was there before. They usually set the delay after the windows are open, so that just the
 * actions in question are slowed.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { C_COUNTRY_BUILD, C_COUNTRY_DONATE } from '#country/nation/messages';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { C_BAG_USE } from '#items/bag/messages';
import { BuildVipQueueItem } from '#maincity/buildQueue/BuildVipQueueItem';
import { C_BUILD_QUEUE_BUY, UpgradeType } from '#maincity/city/messages';
import { addItems, owned } from '#sandbox/game/bag/items';
import { freeHeldBeauties } from '#sandbox/game/beauty/Beauties';
import { expectOneOrder, noteRefusals, type Overtaking } from '#test/game/expectOneOrder';
import { playLate } from '#test/game/playLate';
import { enterWorld } from '#test/game/startClient';
import type { AffairItem } from './affair/AffairItem';
import { AffairPanel } from './affair/AffairPanel';
import { C_AFFAIR_OPTION } from './affair/messages';
import { AltarPanel } from './altar/AltarPanel';
import { C_ALTAR } from './altar/messages';
import { BeautyHomeGrantAwardPanel } from './beauty/BeautyHomeGrantAwardPanel';
import { BeautyHomeManager } from './beauty/BeautyHomeManager';
import { BeautyHomeSkillItem } from './beauty/BeautyHomeSkillItem';
import { C_BEAUTY_ADD_INTIMACY, C_BEAUTY_SKILL_UPGRADE } from './beauty/messages';
import { MainCityBuffSubItem } from './buff/MainCityBuffSubItem';
import { C_QUEUE_SPEED } from './queue/messages';
import type { QueueSpeedUpItemViewNew } from './queue/QueueSpeedUpItemViewNew';
import { QueueSpeedUpPanelNew } from './queue/QueueSpeedUpPanelNew';
import { C_SCIENCE_UPGRADE } from './science/messages';
import { ScienceDetailsView } from './science/ScienceDetailsView';
import { ScienceManager } from './science/ScienceManager';

/**
 * Taken off its class and called without it, so `send` must not rely on `this`.
 */
const { send } = GameDispatcher;
const XIAO_QIAO = 3011;
const TRUCES = [110204, 110205];
const FIVE_MINUTES = 111101;
const gold = () => MoneyUtil.getItemCountbytid(MoneyId.GOLD_COIN);
/** The row below another one. */
const next = <Row extends DisplayObject>(row: Row): Row =>
  row.parent!.children[row.parent!.children.indexOf(row) + 1] as Row;

/**
 * In each case `open` brings up the window, and `tap` makes two attempts in quick succession.
 * `orders` names the messages that those attempts could send, and just one may go out. Where the
 * two actions send different messages, both classes are listed, so that the second can't slip by
 * uncounted.
 */
const HASTE: readonly Overtaking[] = [
  {
    what: 'an offering, then another',
    orders: [C_ALTAR],
    open: () => send(EventName.SHOW_ALTAR_PANEL),
    tap: (game) => game.tapAll(game.find(AltarPanel)!.gGroupItems.children.slice(0, 2), 100),
  },
  {
    what: 'a choice in an affair, then another',
    orders: [C_AFFAIR_OPTION],
    open: () => send(EventName.OPEN_AFFAIR_PANEL),
    tap: (game) => {
      const options = game.find(AffairPanel)!.gGroupItems.children as AffairItem[];
      return game.tapAll(
        options.slice(0, 2).map(({ gBtnHandle }) => gBtnHandle),
        100,
      );
    },
  },
  {
    what: 'a build for the nation, then a donation',
    orders: [C_COUNTRY_BUILD, C_COUNTRY_DONATE],
    open: () => send(EventName.OPEN_COUNTRY_BUILD_VIEW),
    tap: (game) => game.tapAll(['建设', '捐献'], 100),
  },
  {
    what: 'a gift for a beauty, then a skill',
    orders: [C_BEAUTY_ADD_INTIMACY, C_BEAUTY_SKILL_UPGRADE],
    open: () =>
      send(EventName.OPEN_BEAUTY_HOME_GRANT_AWARD_PANEL, BeautyHomeManager.getInstance().getBeauty(XIAO_QIAO)!),
    // The two actions belong to different windows, and the first window is closed in between. So
    // the second has to be held back even though the panel that sent the first is gone.
    tap: async (game) => {
      await game.tapAll(['使用', '确定'], 100);
      game.find(BeautyHomeGrantAwardPanel)!.close();
      send(EventName.OPEN_BEAUTY_HOME_SKILL_PANEL, BeautyHomeManager.getInstance().getBeauty(XIAO_QIAO)!);
      await game.run(100);
      await game.tap(game.find(BeautyHomeSkillItem)!.gBtnUpgrade);
    },
  },
  {
    what: 'a truce, then a longer one',
    orders: [C_BAG_USE],
    open: async (game) => {
      send(EventName.OPEN_MAIN_CITY_BUFF_PANEL);
      await game.run(300);
      await game.tap('免战');
    },
    tap: async (game) => {
      const truce = game.find(MainCityBuffSubItem)!;
      await game.tapAll([truce.gBtnUse, next(truce).gBtnUse], 100);
    },
  },
  {
    what: 'a level of a science for gold, then the next',
    orders: [C_SCIENCE_UPGRADE],
    open: () => {
      // A running science is sorted first and can't be bought like the others, so it is skipped by
      // its queue id. Unlocked sciences come before locked ones, which makes the first match one
      // that can be ordered.
      const science = ScienceManager.getInstance()
        .getScieceInfoArrByPar(1, true)
        .find(({ isAtTop, queueID }) => !isAtTop && !queueID);
      send(EventName.OPEN_SCIENCE_DETAILS_VIEW, science!.id);
    },
    tap: async (game) => {
      // Both buttons send `C_SCIENCE_UPGRADE` and differ just in its `type`, so a count of that
      // one class covers the pair.
      const { gBtnComplete, gBtnStudy } = game.find(ScienceDetailsView)!;
      await game.tapAll([gBtnComplete, gBtnStudy], 100);
    },
  },
];

test('an order that follows before the answer costs nothing, and the server has nothing to refuse', async () => {
  const { game } = await playLate('set freeOfferings 1');
  freeHeldBeauties(game.server);
  // One of each truce, so that both rows have something to use and the second isn't held back for
  // lack of the item.
  addItems(
    game.server,
    TRUCES.map((tid) => ({ tid, count: 1 })),
  );
  await expectOneOrder(game, HASTE);
});

test('who agrees to builders after others have come pays nothing, and reads that the offer has changed', async () => {
  const game = await enterWorld();
  await game.run(2000);
  send(EventName.OPEN_BUILD_QUEUE_VIEW);
  await game.run(300);
  const before = gold();
  const trial = game.find(BuildVipQueueItem)!;
  // Set after the window has opened. The second row is tapped while the answer to the trial is
  // still 800 milliseconds away, so its question rests on the offer before the trial.
  game.delay = 800;
  await game.tapAll([trial.gBtnUse, next(trial).gBtnUse], 100);
  await game.run(1200);
  await game.tap('确定');
  await game.run(1200);
  // The one order is the trial. Agreeing to the outdated question sent nothing, so the gold is
  // unchanged.
  expect([game.server.sentOf(C_BUILD_QUEUE_BUY).length, gold()]).toEqual([1, before]);
});

test('who agrees to build for his nation after another build has come is asked anew, with the next price', async () => {
  const { game } = await playLate();
  send(EventName.OPEN_COUNTRY_BUILD_VIEW);
  await game.run(300);
  const question = () => game.texts().find((text) => text.includes('国家建设一次'));
  // Builds until the game asks about a price. The gold is read after this loop, so whatever
  // happened in it doesn't count towards the sum below.
  while (!question()) await game.tapAll(['建设'], 400);
  const [before, first] = [gold(), question()];
  game.delay = 800;
  await game.tapAll(['确定', '建设'], 200);
  // The answer to the first build is still on its way, so the second question can't know the new
  // price yet and repeats the old text.
  expect(question()).toBe(first);
  await game.run(1000);
  // Agrees to that old question after the answer has come. Instead of an order at a changed price,
  // a new question must follow, which becomes `second`.
  await game.tap('确定');
  await game.run(1000);
  const second = question();
  expect([second === first, game.texts().join()]).toEqual([false, expect.stringContaining('建设一次')]);
  await game.tap('确定');
  await game.run(1000);
  // Takes the first number in each question, which is its price. If they asked for 20 and then 40,
  // the gold must have fallen by 60: two builds are paid for, and the outdated agreement costs
  // nothing.
  const named = [first, second].map((text) => Number(/\d+/.exec(text!)));
  expect(before - gold()).toBe(named[0] + named[1]);
});

test('a brisk player buys one resource after the other, but none at a price that he has not seen', async () => {
  const { game } = await playLate('set freeOfferings 0');
  send(EventName.SHOW_ALTAR_PANEL);
  await game.run(800);
  const rows = game.find(AltarPanel)!.gGroupItems.children.slice(0, 4);
  game.delay = 400;
  // Answers take 400 and the taps are 450 apart, so each answer is in before the next row is
  // tapped, and all four orders go out.
  await game.tapAll(rows, 450);
  expect(game.server.sentOf(C_ALTAR)).toHaveLength(4);
  // The price of this row has changed with the purchase just made, so another tap must not send an
  // order straight away.
  await game.tap(rows[3]);
  expect(game.server.sentOf(C_ALTAR)).toHaveLength(4);
});

test('items shorten an upgrade in quick succession, but never more of them than there are or than it takes', async () => {
  const game = await enterWorld();
  await game.run(2000);
  send(EventName.SEND_MAINCITY_BUILD_UPLV, { id: MainCityMapId.MAINCITY, type: UpgradeType.IN_QUEUE });
  await game.run(100);
  // The panel takes the id of a queue, here that of the upgrade started above.
  send(EventName.OPEN_SPEED_UP_PANEL_NEW, 1);
  await game.run(300);
  // Has to be set up before the taps, as it collects refusals from then on; the list is compared
  // at the end.
  const refused = noteRefusals();
  const before = owned(game.server, FIVE_MINUTES);
  const rows = game.find(QueueSpeedUpPanelNew)!.gRows.children as QueueSpeedUpItemViewNew[];
  const { gBtnUse } = rows.find(({ gPropName }) => gPropName.text === '营造令·五分')!;
  game.delay = 800;
  // The taps outrun the answers, so neither the stock nor the remaining time shown by the server
  // is up to date. The client has to count the items already on their way: of six taps, three
  // become orders, and three items are used.
  for (let taps = 0; taps < 6; taps++) await game.tap(gBtnUse);
  await game.run(2500);
  expect([refused, before - owned(game.server, FIVE_MINUTES)]).toEqual([[], 3]);
  expect(game.server.sentOf(C_QUEUE_SPEED)).toHaveLength(3);
});
