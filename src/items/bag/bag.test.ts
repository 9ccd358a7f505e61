import { beforeEach, expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { PropType } from '#core/const/PropType';
import { Manager } from '#core/state/Manager';
import { GameSocket } from '#core/wire/GameSocket';
import { forgetSingles } from '#engine/base/single';
import type { EngineEvent } from '#engine/events/EngineEvent';
import type { Game } from '#sandbox/game/Game';
import { make, type Values } from '#sandbox/game/records';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { PropMsgVo } from '../prop/messages';
import { PropManager } from '../prop/PropManager';
import { PropTabType } from '../prop/PropTabType';
import type { PropVo } from '../prop/PropVo';
import { BagController } from './BagController';
import { BagManager } from './BagManager';
import { bagQuestions } from './bagQuestions';
import {
  BagPropCmdVo,
  C_BAG_COMPOSE,
  C_BAG_SALE,
  C_BAG_USE,
  M_BAG_AWARD,
  M_BAG_DELETE,
  M_BAG_INFO,
  M_BAG_UPDATE,
} from './messages';

/**
 * These are ids of templates, not of items: below, the item with id 1 is often a SWORD, whose tid
 * is 2.
 */
const [BOOK, SWORD, AXE, GREAT_AXE, SOUL, DEBRIS, CARD, ANY_CARD] = [1, 2, 3, 4, 5, 6, 142010, 140000];
const { EQUIP, HERO, COMMON, DRAGON_SOUL } = PropTabType;

/**
 * The numbers are picked for the tests below. Ten DEBRIS are enough to compose, CARD belongs to
 * hero 2010 while ANY_CARD names no hero, and GREAT_AXE has the highest baseFight but needs level
 * 30.
 */
function setTables(): void {
  const { props, equips } = PropManager.getInstance();
  const equip = { type: PropType.EQUIP, tabType: EQUIP, subtype: 1 };
  const card = { type: PropType.HERO_CARD, color: 5 };
  props.parse({
    [BOOK]: { type: PropType.GOODS, tabType: COMMON },
    [SWORD]: { ...equip, color: 3, sellType: 4, sellprice: 30, sellTid: BOOK, sellNum: 2 },
    [AXE]: { ...equip, color: 5 },
    [GREAT_AXE]: { ...equip, color: 5 },
    [SOUL]: { type: PropType.DRAGON_SOUL, tabType: DRAGON_SOUL },
    [SOUL + 100]: { type: PropType.DRAGON_SOUL, tabType: DRAGON_SOUL },
    [DEBRIS]: { type: PropType.SOUL, tabType: HERO, effectParam: [2010, 10] },
    [CARD]: { ...card, effectParam: [2010] },
    [ANY_CARD]: card,
  });
  equips.parse({ [SWORD]: { baseFight: 10 }, [AXE]: { baseFight: 20 }, [GREAT_AXE]: { baseFight: 90, limitLv: 30 } });
}

/**
 * Adds or changes items and leaves the others in the bag. The count is 1 unless the values name
 * another, since they are spread last.
 */
const put = (...props: Values<PropMsgVo>[]) => {
  BagManager.getInstance().parseBagMsgData(props.map((values) => make(PropMsgVo, { count: 1, ...values })));
};
const ids = (props: readonly PropVo[]) => props.map(({ id }) => id);

/** Starts a game whose client is connected to the stand-in. */
async function connect(): Promise<Game> {
  const game = new TestGame();
  await furnishGame(game);
  // The tables are set again here, after the game has been furnished, so that the tests find these
  // templates.
  setTables();
  BagController.getInstance().init();
  GameSocket.getInstance().connect('game');
  await game.run();
  return game.server;
}

beforeEach(() => {
  forgetSingles();
  setTables();
});

test('the bag follows the server, through a lost connection and a logout', async () => {
  const server = await connect();
  const bag = BagManager.getInstance();
  const events: string[] = [];
  for (const type of [BagManager.UPDATE, BagManager.BAG_EQUIP_CHANGE]) {
    bag.addEventListener(type, (event: EngineEvent) => events.push(event.type));
  }

  server.send(M_BAG_INFO, {
    props: [
      { id: 1, tid: BOOK, count: 5 },
      { id: 2, tid: SWORD, count: 1 },
    ],
  });
  // The sword is equipment, so the first message brings two events, with BAG_EQUIP_CHANGE ahead of
  // UPDATE.
  expect([bag.getPropCountByTid(BOOK), events]).toEqual([5, [BagManager.BAG_EQUIP_CHANGE, BagManager.UPDATE]]);
  server.send(M_BAG_UPDATE, {
    props: [
      { id: 1, tid: BOOK, count: 8 },
      { id: 3, tid: DEBRIS, count: 10 },
    ],
  });
  // A count in an update replaces the old one, so there are 8 books and not 13. No equipment has
  // changed, so just one event is added to the two.
  expect([bag.getPropCountByTid(BOOK), bag.heroDebrisComposeFlag, events.length]).toEqual([8, true, 3]);
  // No item has the id 77, and the bag has to pass over it.
  server.send(M_BAG_DELETE, { ids: [3, 77] });
  expect([bag.getPropById(3), bag.getPropListByTabType(HERO), bag.heroDebrisComposeFlag]).toEqual([null, [], false]);

  // This message holds the whole bag, so the book that it doesn't list is gone afterwards.
  server.send(M_BAG_INFO, { props: [{ id: 2, tid: SWORD, count: 1 }] });
  expect([bag.getPropByTid(BOOK), bag.getPropById(2)?.count]).toEqual([null, 1]);
  Manager.forgetPlayer();
  expect(bag.getPropListByType(PropType.EQUIP)).toEqual([]);
});

test('what players do with items reaches the server, and what they bought to use is used once', async () => {
  const server = await connect();
  const bag = BagManager.getInstance();
  const controller = BagController.getInstance();
  put({ id: 7, tid: SWORD });

  bag.setExpItemBuyData(true, BOOK, 3);
  bag.setUseItemAfterBuy(true, GREAT_AXE, 1);
  // The request waits while other items change.
  server.send(M_BAG_UPDATE, { props: [{ id: 8, tid: AXE, count: 1 }] });
  // The first message raises the books from 0 to 3 and sets off the use. The second finds the
  // request already cleared, so it sends nothing.
  for (let times = 0; times < 2; times++) server.send(M_BAG_UPDATE, { props: [{ id: 9, tid: BOOK, count: 3 }] });
  // In this event `tid` carries the id of an item: 9 and 7 come out as ids in the command.
  controller.dispatcherEvent(EventName.USE_ITEM_PATCH, [
    { tid: 9, count: 1 },
    { tid: 7, count: 1 },
  ]);
  controller.dispatcherEvent(EventName.SALE_EQUIP, { idList: [7], props: [{ id: 7, tid: SWORD, count: 1 }] });
  controller.dispatcherEvent(EventName.COMPOSE_PROP_BY_ID, { id: DEBRIS, count: 2 });
  const models = { props: [new BagPropCmdVo()] };
  const props = (...all: [id: number, count: number][]) => ({ props: all.map(([id, count]) => ({ id, count })) });
  // GREAT_AXE never arrives, so its request adds no command to these two.
  expect(server.sentOf(C_BAG_USE, models)).toMatchObject([props([9, 3]), props([9, 1], [7, 1])]);
  expect(server.sentOf(C_BAG_SALE, models)).toMatchObject([props([7, 1])]);
  expect(server.sentOf(C_BAG_COMPOSE)).toMatchObject([{ tid: DEBRIS, count: 2 }]);
});

test('a new item finds its place, a changed one keeps it, and a reborn soul its new template', () => {
  const bag = BagManager.getInstance();
  put({ id: 1, tid: SWORD, color: 3 }, { id: 2, tid: AXE, color: 5 }, { id: 3, tid: SOUL });
  // Higher colours come first: the axe has 5, the sword 3.
  expect(ids(bag.getPropListByTabType(EQUIP))).toEqual([2, 1]);
  // The sword now has a higher colour than the axe, yet the order stays until a new item arrives.
  // Item 3 keeps its id but changes its template.
  put({ id: 1, tid: SWORD, color: 6 }, { id: 3, tid: SOUL + 100 });
  expect(ids(bag.getPropListByTabType(EQUIP))).toEqual([2, 1]);
  put({ id: 4, tid: SWORD, color: 1 });
  // The new item has the list sorted again, by the colours 6, 5 and 1.
  expect(ids(bag.getPropListByTabType(EQUIP))).toEqual([1, 2, 4]);
  expect([SOUL, SOUL + 100].map((tid) => ids(bag.getPropListByTid(tid)))).toEqual([[], [3]]);
  expect(ids(bag.getPropListByType(PropType.DRAGON_SOUL))).toEqual([3]);
  // Two swords bring 2 * 30 = 60 of the money with sellType 4, listed under 100004, and 2 * 2 = 4
  // books.
  expect(bag.getReturnByPropList([...bag.getPropListByTid(SWORD)])).toEqual({ 100004: 60, [BOOK]: 4 });
});

// Each row holds a title, the tid and fight of the worn piece, the hero's level, and the id of the
// expected choice. The template's baseFight counts before the piece's own fight: the sword loses
// with 99, and GREAT_AXE wins with 1 once level 30 is reached. Equal fight is no improvement, so
// 50 against 50 gives null.
test.each([
  ['the best of all, the first of equals', null, 10, 2],
  ['nothing that the hero can’t wear yet', [AXE, 50], 10, null],
  ['a stronger one of the same kind', [AXE, 49], 10, 2],
  ['a better kind, however strong the worn one', [AXE, 999], 30, 5],
] as const)('better equipment is %s', (_, worn, level, choice) => {
  const bag = BagManager.getInstance();
  put({ id: 1, tid: SWORD, fight: 99 }, { id: 2, tid: AXE, fight: 50 }, { id: 3, tid: AXE, fight: 50 });
  put({ id: 5, tid: GREAT_AXE, fight: 1 }, { id: 6, tid: AXE, fight: worn?.[1] ?? 0 });
  const prop = worn && bag.getPropById(6);
  // A worn piece isn't in the bag, so it is taken out after it has been fetched. In the first row
  // nothing is worn, and item 6 stays as a candidate with a fight of 0.
  if (prop) bag.deleteProp([6]);
  expect(bag.getBetterEquip(1, prop, level)?.id ?? null).toBe(choice);
});

test('hero cards are found by their hero, and say when he can be won', () => {
  const { campOf, ownsHero } = bagQuestions;
  const bag = BagManager.getInstance();
  const told: boolean[] = [];
  BagController.getInstance().addEventListener(EventName.SOUL_ACTIVITY_UPDATE, (_: LumEvent) =>
    told.push(bag.soulActivityFlag),
  );
  // Only hero 2010 has a camp here, and the player owns no hero. The real answers are put back at
  // the end, since this object is shared.
  Object.assign(bagQuestions, { campOf: (id: number) => (id === 2010 ? 2 : null), ownsHero: () => false });
  put({ id: 1, tid: ANY_CARD, color: 5 });
  put({ id: 3, tid: CARD, color: 5, count: 2 }, { id: 2, tid: CARD, color: 5 }, { id: 4, tid: CARD, color: 4 });
  // ANY_CARD alone leaves the flag false; the cards of hero 2010 then raise it.
  expect(told).toEqual([false, true]);
  // Camp 0 stands for all camps. Card 4 is left out for its colour, and card 1 because it names no
  // hero.
  expect([0, 2, 3].map((camp) => ids(bag.getHeroCardListByQualityAndBelongCamp(5, camp)))).toEqual([
    [2, 3],
    [2, 3],
    [],
  ]);
  expect(ids(bag.getHeroCardListByQualityAndBelongCamp(5, 0, [2]))).toEqual([3]);
  // Adds up the counts, 1 + 2, rather than the entries.
  expect(bag.getHeroCardListCountByQualityAndBelongCamp(5, 2)).toBe(3);
  Object.assign(bagQuestions, { campOf, ownsHero });
});

test('what items have given becomes a list that can be shown, its god equipment told apart', () => {
  // The second piece has no extra values, and must still become an item.
  const pieces = [{ fight: 7, quality: 3, arrtList: [{ type: 4, value: 80 }] }, {}];
  const godEquipList = pieces.map((piece) => ({ tid: SWORD, count: 1, ...piece }));
  const award = make(M_BAG_AWARD, { awardList: [{ tid: BOOK, count: 9 }], godEquipList });
  const list = BagManager.getInstance().useItemReturn(award);
  // The ids are positions in the joined list, with the god equipment after the plain items.
  expect(list.map(({ id, tid, count }) => [id, tid, count])).toEqual([
    [0, BOOK, 9],
    [1, SWORD, 1],
    [2, SWORD, 1],
  ]);
  const godEquipRandAttrList = [{ index: 0, attrData: { type: 4, value: 80 } }];
  expect(list[1]).toMatchObject({ fight: 7, godEquipQuality: 3, godEquipRandAttrList });
});
