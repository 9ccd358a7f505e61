/*
 * Plays the equipment windows against a sandbox server, from the tap to the changed records. Most
 * tests begin with train, which enters a world, opens the window on one hero's weapon and returns
 * live records of both. They then tap, let the game's time run until the answer is in, and compare
 * the client's records, the server's stock and the messages sent. Events that lead to other
 * windows are intercepted and compared as data.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyId } from '#core/money/MoneyId';
import { HeroManager } from '#hero/own/HeroManager';
import { addItems, charge, owned } from '#sandbox/game/bag/items';
import { changePlayer } from '#sandbox/game/player';
import { Refused, refuse } from '#sandbox/game/refusal';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { Effect } from '#ui/effect/Effect';
import { BagManager } from '../bag/BagManager';
import { EquipAdvancePanel } from '../equipAdvance/EquipAdvancePanel';
import { C_EQUIP_ADVANCE, M_NEXT_EQUIP_DATA } from '../equipAdvance/messages';
import { PropManager } from '../prop/PropManager';
import { PropEquipSubType } from '../prop/subtypes';
import { SalesManager } from '../sales/SalesManager';
import { EquipJewelTabView } from './EquipJewelTabView';
import { EquipStrengthenTabView } from './EquipStrengthenTabView';
import { EquipSysPanelTabType } from './EquipSysPanelTabType';
import { EquipSystemManager } from './EquipSystemManager';
import { EquipSystemPanel } from './EquipSystemPanel';
import { JewelSelectItemView } from './JewelSelectItemView';
import { JewelSelectPanel } from './JewelSelectPanel';
import { C_EQUIP_ONEKEY_STRENGTH, C_EQUIP_STRENGTH } from './messages';

const ZHAO_YUN = 2010;
/** The finest jewel in the bag, which is therefore offered first. */
const JEWEL = 120105;
const STONE = EquipSystemManager.STRENGTH_STONE_TID;
const { EQUIP_STRENGTHEN, EQUIP_JEWEL } = EquipSysPanelTabType;

/**
 * The delay is set after entering, so it slows only what follows. Running for 900 outlasts the
 * flight of the cells, which ends at 650. `hero` and `sword` are read again after each answer, so
 * the tests depend on these records being updated in place.
 */
async function train(tab: number, delay = 0) {
  const game = await enterWorld({ start: 'middle', gm: true });
  game.delay = delay;
  changePlayer(game.server, { copperCoin: 1_000_000 });
  GameDispatcher.send(EventName.OPEN_EQUIP_SYSTEM, [tab, ZHAO_YUN, PropEquipSubType.WEAPON]);
  await game.run(900);
  const hero = HeroManager.getInstance().getOneHeroInfoMsg(ZHAO_YUN)!;
  return { game, hero, sword: hero.getEquipProp(PropEquipSubType.WEAPON)!, shown: () => game.texts().join('|') };
}

test('he strengthens once, then all up to the cap, and the power follows', async () => {
  const { game, hero, sword, shown } = await train(EQUIP_STRENGTHEN);
  const page = game.find(EquipStrengthenTabView)!;
  // Taken as plain numbers before the first tap, because the hero's record changes under the test.
  const [fight, stones] = [hero.fight, owned(game.server, STONE)];
  await game.tap(page.gBtnStrengthen);
  // The second tap comes before the answer to the first and mustn't count: one level, one stone
  // and one message are expected.
  await game.tap(page.gBtnStrengthen);
  await game.run(400);
  expect([sword.strengthenLv, owned(game.server, STONE)]).toEqual([1, stones - 1]);
  expect(shown()).toContain('青钢剑 +1');
  // The words and the light must be there at once, although their pictures were never loaded before.
  expect(page.children.filter((part) => part instanceof Effect && part.hasAsset).length).toBe(5);
  expect(hero.fight).toBeGreaterThan(fight);

  await game.tap(page.gBtnOneKey);
  await game.run(400);
  // One tap raises both worn pieces, not just the chosen one.
  expect(hero.baseEquipPropVos.map(({ strengthenLv }) => strengthenLv)).toEqual([30, 30]);
  // At the cap both buttons only show a message, which is why the count of each request stays at
  // 1.
  await game.tap(page.gBtnOneKey);
  await game.tap(page.gBtnStrengthen);
  await game.until(() => shown().includes('提升主城等级'));
  expect([C_EQUIP_STRENGTH, C_EQUIP_ONEKEY_STRENGTH].map((Class) => game.server.sentOf(Class).length)).toEqual([1, 1]);
});

test('what is short is offered, copper before stones, and nothing is sent', async () => {
  const { game } = await train(EQUIP_STRENGTHEN);
  const heard = intercept(EventName.OPEN_BUY_VIEW_BY_ID, EventName.OPEN_PROP_SHOP_USE_VIEW);
  // Stones go first, so the second round lacks both and shows that coins take precedence. In the
  // first round two worn pieces lack one stone each, hence a count of 2.
  for (const tid of [STONE, MoneyId.COPPER_COIN]) {
    charge(game.server, [{ tid, count: owned(game.server, tid) }]);
    await game.run(400);
    await game.tap('一键强化');
  }
  expect(heard).toEqual([
    [EventName.OPEN_BUY_VIEW_BY_ID, { id: STONE, type: PropShopType.PROP, needCount: 2 }],
    [EventName.OPEN_PROP_SHOP_USE_VIEW, expect.anything()],
  ]);
  expect(game.server.sentOf(C_EQUIP_ONEKEY_STRENGTH)).toEqual([]);
});

test('on a slow line the first price is waited for, and no success is celebrated above another piece', async () => {
  const { game, hero, sword, shown } = await train(EQUIP_STRENGTHEN, 1500);
  const page = game.find(EquipStrengthenTabView)!;
  await game.tap(page.gBtnStrengthen);
  await game.until(() => shown().includes('正在等待回应'), 'the request to wait');
  // Longer than the delay of 1500, so the price has arrived and the next tap can send the request.
  await game.run(2000);
  await game.tap(page.gBtnStrengthen);
  const other = hero.baseEquipPropVos.find((piece) => piece !== sword)!;
  // Chooses the other piece while the request is still on its way, so the success arrives when the
  // sword is no longer shown.
  await game.tap(game.find(EquipSystemPanel)![`gEquip_${other.subtype}`]);
  await game.until(() => sword.strengthenLv, 'the level');
  // Gives an effect time to appear, without which the empty list would prove nothing.
  await game.run(100);
  expect(page.children.filter((part) => part instanceof Effect)).toEqual([]);
});

test('only a tap on an empty slot opens the choice of a piece', async () => {
  const { game, shown } = await train(EQUIP_STRENGTHEN);
  const heard = intercept(EventName.OPEN_HERO_SELECT_EQUIP);
  // No slot is given and the hero wears nothing, so the window chooses an empty cell by itself.
  // The single entry expected in `heard` shows that only the later tap opened the choice.
  GameDispatcher.send(EventName.OPEN_EQUIP_SYSTEM, [EQUIP_STRENGTHEN, 4013]);
  await game.run(300);
  expect(shown()).toContain('尚未穿戴装备');
  await game.tap(game.find(EquipSystemPanel)!.gEquip_3);
  expect(heard).toEqual([[EventName.OPEN_HERO_SELECT_EQUIP, { equipType: 3, heroId: 4013, propVo: null }]]);
});

test('a jewel is set, replaced by an equal one and taken out, and none is lost', async () => {
  const { game, hero, sword } = await train(EQUIP_JEWEL);
  // Leaves an equal jewel in the bag for the second round, when the first one is already in the
  // hole.
  addItems(game.server, [{ tid: JEWEL, count: 1 }]);
  const row = game.find(EquipJewelTabView)!.gHole_1;
  const inBag = () => BagManager.getInstance().getPropCountByTid(JEWEL);
  const [fight, before] = [hero.fight, inBag()];
  // In the second round neither the jewel's template id nor the power changes, yet the window
  // still has to close.
  for (const _ of ['set', 'replaced']) {
    await game.tap(row.gBtnOperate);
    await game.run(400);
    await game.tap(game.find(JewelSelectItemView)!.gBtnInlay);
    await game.run(400);
    expect([sword.jewelList[1].tempId, game.find(JewelSelectPanel)]).toEqual([JEWEL, null]);
    expect(hero.fight).toBeGreaterThan(fight);
  }
  await game.tap(row.gBtnRemove);
  await game.run(400);
  // The hole is empty, the power is back at its first value, and the bag holds as many jewels as
  // before, so the replaced one was returned too.
  expect([sword.jewelList[1].tempId, hero.fight, inBag()]).toEqual([0, fight, before]);
});

test('advancing keeps the level, another hero’s preview isn’t shown, and a refusal frees the button', async () => {
  const { game, hero, sword, shown } = await train(EQUIP_STRENGTHEN);
  const page = game.find(EquipStrengthenTabView)!;
  await game.tap(page.gBtnStrengthen);
  await game.tap(page.gBtnAdvance);
  await game.run(400);
  const { gBtnAdvance, gGain_2 } = game.find(EquipAdvancePanel)!;
  // The last piece of the last hero, which isn't the one being advanced. A preview for it mustn't
  // disturb the open window.
  const { id } = HeroManager.getInstance()
    .heroListVoNotSort.flatMap(({ pieces }) => pieces)
    .at(-1)!;
  game.server.send(M_NEXT_EQUIP_DATA, { equipData: { id, tid: 115104 } });
  await game.run(100);
  expect(gGain_2.visible).toBe(true);
  const { fight } = hero;
  await game.tap(gBtnAdvance);
  await game.run(400);
  expect([sword.tid, sword.strengthenLv]).toEqual([115104, 1]);
  expect(hero.fight).toBeGreaterThan(fight);
  expect(shown()).toContain('方天画戟 +1');

  game.server.instead(C_EQUIP_ADVANCE, () => refuse(Refused.BUSY));
  // Both taps have to send a request. With the successful one before, that makes three; a button
  // still locked after the first refusal would leave it at two.
  for (let tap = 0; tap < 2; tap++) {
    await game.tap(gBtnAdvance);
    await game.run(400);
  }
  expect(game.server.sentOf(C_EQUIP_ADVANCE)).toHaveLength(3);
});

test('a sale gives back what the fuse levels cost, summed by item', async () => {
  await enterWorld();
  const config = PropManager.getInstance().getPropConfigData(115106)!;
  // For fuse level 3 the refund is read from rows 11510601 to 11510603 and comes back as one entry
  // of 60. The first two entries aren't checked here.
  const returns = SalesManager.getInstance().getMaterialsOfSales(config, 1, 3);
  expect(returns.slice(2).map(({ tid, count }) => [tid, count])).toEqual([[120003, 60]]);
});
