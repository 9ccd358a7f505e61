/*
 * Tests a player who gives further orders before the server has answered the last one. The first
 * test runs the HASTE cases one after another in a single game and then compares the gold with
 * what it was before. The other tests set game.delay themselves, once the scene is ready, and
 * count with sentOf what really went to the server. The waits between taps are part of each
 * scenario: a longer or shorter one can move a tap to the other side of an answer, and the test
 * would then check something else.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { HeroManager } from '#hero/own/HeroManager';
import { C_HERO_EQUIP } from '#hero/own/messages';
import { addItems } from '#sandbox/game/bag/items';
import { cardOfHero } from '#sandbox/game/hero/owning';
import { expectOneOrder, type Overtaking } from '#test/game/expectOneOrder';
import { playLate } from '#test/game/playLate';
import type { TestGame } from '#test/game/TestGame';
import { BagManager } from './bag/BagManager';
import { C_BAG_USE } from './bag/messages';
import { CountryTreasureManager } from './countryTreasure/CountryTreasureManager';
import { CountryTreasurePanel } from './countryTreasure/CountryTreasurePanel';
import { CountryTreasureTransferPanel } from './countryTreasure/CountryTreasureTransferPanel';
import { C_COUNTRY_TREASURE_TRANSFER } from './countryTreasure/messages';
import { CountryTreasureLevelUpTabView } from './countryTreasure/raisePages';
import { DragonSoulRebuildPanel } from './dragonSoul/DragonSoulRebuildPanel';
import { C_DRAGON_SOUL_REBUILD, C_DRAGON_SOUL_REBUILD_SAVE } from './dragonSoul/messages';
import { EquipJewelTabView } from './equip/EquipJewelTabView';
import { EquipSysPanelTabType } from './equip/EquipSysPanelTabType';
import { JewelSelectItemView } from './equip/JewelSelectItemView';
import { C_UNLOAD_JEWEL } from './equip/messages';
import { C_TREASURE_COMPOUND } from './forge/messages';
import { TreasureCompoundItem } from './forge/treasure/TreasureCompoundItem';
import { TreasureCompoundPanel } from './forge/treasure/TreasureCompoundPanel';
import { C_GIFT_SELECT } from './gift/messages';
import { C_GOD_EQUIP_REBUILD, C_GOD_EQUIP_REBUILD_SAVE } from './godEquip/commands';
import { GodEquipRebuildPanel } from './godEquip/GodEquipRebuildPanel';
import { PropConst } from './prop/PropConst';
import { PropEquipSubType } from './prop/subtypes';

const CHEST = 110056;
/**
 * The first of the items that give experience is enough here, as the case needs just one kind.
 */
const [BOOK] = PropConst.expItemIdList;
/** A hero whom a late player doesn't have yet. */
const NEWCOMER = 4011;
const { send } = GameDispatcher;
/**
 * This and relic look the object up at each call, so that a check made after an answer reads the
 * manager's present state and not an object kept from before.
 */
const hero = () => HeroManager.getInstance().getOneHeroInfoMsg(2003)!;
const relic = (id: number) => CountryTreasureManager.getInstance().getCountryTreasureVo(id)!;

/** Rolls once, so that there is already an offer to save when the player rolls again. */
async function roll(game: TestGame): Promise<void> {
  // The panel needs time to open before its button can be tapped, and the wait after the tap lets
  // the first offer arrive.
  await game.run(400);
  await game.tap('重铸');
  await game.run(400);
}

/**
 * In each case, open sets the scene, tap gives the hasty input, and orders names the commands that
 * the case is about.
 */
const HASTE: readonly Overtaking[] = [
  {
    what: 'a soul is rolled anew, then saved',
    orders: [C_DRAGON_SOUL_REBUILD, C_DRAGON_SOUL_REBUILD_SAVE],
    open: (game) => {
      send(EventName.OPEN_DRAGON_SOUL_REBUILD_PANEL, hero().dragonSoulList[0]);
      return roll(game);
    },
    // Both buttons are looked up first, and the save follows the new roll without a wait. At that
    // moment the panel still holds the offer from the roll made in open.
    tap: async (game) => {
      const { gBtnRebuild, gBtnSave } = game.find(DragonSoulRebuildPanel)!;
      await game.tap(gBtnRebuild);
      await game.tap(gBtnSave);
    },
  },
  {
    what: 'a piece is rolled anew, then saved',
    orders: [C_GOD_EQUIP_REBUILD, C_GOD_EQUIP_REBUILD_SAVE],
    open: (game) => {
      send(EventName.OPEN_GOD_EQUIP_REBUILD_PANEL, hero().getGodEquipProp(1)!);
      return roll(game);
    },
    // The same haste as with the soul, but for a piece of equipment that has its own pair of
    // commands.
    tap: async (game) => {
      const { gBtnRebuild, gBtnSave } = game.find(GodEquipRebuildPanel)!;
      await game.tap(gBtnRebuild);
      await game.tap(gBtnSave);
    },
  },
  {
    what: 'a treasure is begun, then finished for gold',
    orders: [C_TREASURE_COMPOUND],
    open: async (game) => {
      send(EventName.OPEN_COMPOUND_PANEL, [0]);
      await game.run(400);
      await game.tap(game.find(TreasureCompoundItem)!.gBtnMake);
    },
    // Finishing is tapped right after starting, when the server may not have confirmed yet that
    // anything has begun.
    tap: async (game) => {
      const { gBtnStart, gBtnComplete } = game.find(TreasureCompoundPanel)!;
      await game.tap(gBtnStart);
      await game.tap(gBtnComplete);
    },
  },
  {
    what: 'one gift is chosen, then another',
    orders: [C_GIFT_SELECT],
    open: () => send(EventName.OPEN_GIFT_SELECT_PANEL, { tid: CHEST, num: 1 }),
    tap: async (game) => {
      // Picks wood and claims it, then picks food and claims again, though the panel was opened
      // for a single chest.
      for (const place of ['木材', '领取', '粮食', '领取']) await game.tap(place);
    },
  },
  {
    what: 'all books that the player has, read twice',
    orders: [C_BAG_USE],
    open: ({ server }) => addItems(server, [{ tid: BOOK, count: 1 }]),
    tap: async (game) => {
      // The count is read once, before the loop, so the second order asks again for the whole
      // stack that the first one is already using up.
      const { id, count } = BagManager.getInstance().getPropByTid(BOOK)!;
      for (let times = 0; times < 2; times++) {
        send(EventName.USE_PROP_BY_ID, { id, count });
        await game.run(300);
      }
    },
  },
  {
    what: 'a second card of the hero whom the first one brings',
    orders: [C_BAG_USE],
    // There are two cards, so the second order can't fail merely because the stack is empty.
    open: ({ server }) => addItems(server, [{ tid: cardOfHero(NEWCOMER), count: 2 }]),
    tap: async (game) => {
      const { id } = BagManager.getInstance().getPropByTid(cardOfHero(NEWCOMER))!;
      for (let times = 0; times < 2; times++) {
        send(EventName.USE_PROP_BY_ID, { id, count: 1 });
        await game.run(300);
      }
    },
  },
];

test('an order that follows before the answer costs nothing, and the server has nothing to refuse', async () => {
  // The two rebuild cases need these: they read the first soul and the suit piece in place 1 of
  // hero 2003, and would have nothing to open without them.
  const { game } = await playLate('wear soul 2003', 'wear suit 2003 1 5');
  addItems(game.server, [{ tid: CHEST, count: 5 }]);
  // Read after the preparations and before the haste, so that the comparison at the end covers
  // just the cases.
  const gold = MoneyUtil.getItemCountbytid(MoneyId.GOLD_COIN);
  await expectOneOrder(game, HASTE);
  expect(MoneyUtil.getItemCountbytid(MoneyId.GOLD_COIN)).toBe(gold);
});

test('the tips of a worn piece stay open while the order to take it off has to wait for another', async () => {
  const { game, tap } = await playLate();
  const [first, second] = hero().equipPropVos;
  // With answers held back for 1500 ms, the second piece is taken off while the first order is
  // still open.
  game.delay = 1500;
  for (const vo of [first, second]) {
    send(EventName.TIPS_SHOW_PROP_TIPS_BY_VO, { vo });
    await tap('卸下');
  }
  // One order went out, and the button to take a piece off is still on the screen, so the player
  // can try again.
  expect([game.server.sentOf(C_HERO_EQUIP).length, game.texts().includes('卸下')]).toEqual([1, true]);
});

test('a transfer is asked about anew if a level has come since it was asked about', async () => {
  const { game, tap } = await playLate('add relic 1 8', 'add relic 2 3');
  send(EventName.OPEN_COUNTRY_TREASURE_PANEL, 0);
  await game.run(600);
  const asked = () => game.server.sentOf(C_COUNTRY_TREASURE_TRANSFER).length;
  // Set after the panel has opened. The level-up is then still on its way when the transfer is
  // asked about, so the question is based on level 8.
  game.delay = 1600;
  await game.tap(game.find(CountryTreasureLevelUpTabView)!.gBtnLvUp);
  await tap(game.find(CountryTreasurePanel)!.gBtnTransfer);
  await game.tap(game.find(CountryTreasureTransferPanel)!.gBtnTransfer);
  await game.run(1600);
  await tap('确定');
  await game.run(1600);
  // The level-up has arrived, 8 + 1 = 9, and confirming the outdated question has sent no
  // transfer.
  expect([relic(1).level, asked()]).toEqual([9, 0]);
  await tap('确定');
  await game.run(1600);
  // The second confirmation answers the new question. The levels 9 and 3 change places, with one
  // order sent.
  expect([relic(1).level, relic(2).level, asked()]).toEqual([3, 9, 1]);
});

test('two jewels are taken out without a wait, and each of them once', async () => {
  const { game } = await playLate();
  send(EventName.OPEN_EQUIP_SYSTEM, [EquipSysPanelTabType.EQUIP_JEWEL, hero().heroId, PropEquipSubType.WEAPON]);
  await game.run(600);
  const { gHole_1, gHole_2 } = game.find(EquipJewelTabView)!;
  // Both holes are filled while answers are still quick, so that there are two jewels to take out.
  for (const { gBtnOperate } of [gHole_1, gHole_2]) {
    await game.tap(gBtnOperate);
    await game.run(400);
    await game.tap(game.find(JewelSelectItemView)!.gBtnInlay);
    await game.run(400);
  }
  game.delay = 1500;
  await game.tap(gHole_1.gBtnRemove);
  await game.run(700);
  await game.tap(gHole_2.gBtnRemove);
  // 700 + 1000 = 1700 ms have been run since the first removal, which is past its delay of 1500
  // ms, but only 1000 ms since the second.
  await game.run(1000);
  // Only the first jewel is out.
  await game.tap(gHole_2.gBtnRemove);
  // A repeated order for the second hole would show here as 1, 2, 2.
  expect(game.server.sentOf(C_UNLOAD_JEWEL).map(({ hole }) => hole.value)).toEqual([1, 2]);
});
