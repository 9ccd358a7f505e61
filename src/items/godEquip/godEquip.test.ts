/*
 * Plays the god-equipment windows in a running sandbox game. A case starts a late game with
 * `playLate`, opens a window by sending its event, and taps objects, points or the texts on
 * buttons. It then checks the hero and bag models, the texts on screen or the commands that
 * reached the server. Where timing matters, `game.delay` holds the server's answers back, or
 * `instead` swaps the handler of a command.
 */
import { expect, test } from 'vitest';
import { ESSENCE, pieceId } from '#content/features/godEquip/suits';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PropType } from '#core/const/PropType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { HeroManager } from '#hero/own/HeroManager';
import { ownHero, removeHero } from '#sandbox/game/hero/owning';
import { playLate } from '#test/game/playLate';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { BagManager } from '../bag/BagManager';
import type { PropVo } from '../prop/PropVo';
import { C_GOD_EQUIP_REBUILD, C_GOD_EQUIP_UPGRADE_STAR, WearOp } from './commands';
import { GodEquipManager } from './GodEquipManager';
import { GodEquipRebuildPanel } from './GodEquipRebuildPanel';
import { GodEquipWearPanel } from './GodEquipWearPanel';

/**
 * The managers are asked anew at each call, so these helpers keep no hero or bag from an earlier
 * case.
 */
const bag = () => BagManager.getInstance();
const hero = (id: number) => HeroManager.getInstance().getOneHeroInfoMsg(id)!;
/**
 * Leaves out the index and the lock, so two lists are equal when types and values agree in the
 * same order.
 */
const valuesOf = (piece: PropVo) => piece.godEquipRandAttrList.map(({ attrData }) => [attrData.type, attrData.value]);

test('a hero completes a suit with a piece of another hero, and both bonuses count', async () => {
  // The command names the hero, the suit and the star: hero 2010 wears suit 1 at five stars.
  const { game, tap } = await playLate('wear suit 2010 1 5');
  const before = hero(2003).fight;
  GameDispatcher.send(EventName.OPEN_GOD_EQUIP_WEAR_PANEL, { type: 1, heroId: 2003 });
  const panel = game.find(GodEquipWearPanel)!;
  // A function, because the first cell must be looked up after the list has changed for the tapped
  // slot.
  const wearBest = () => panel.gList.shownCells[0].toGlobal({ x: 470, y: 90 });
  for (const slot of panel.gSlots.slice(0, 3)) {
    await tap(slot);
    await tap(wearBest());
  }
  // The two filters switch the list from unworn to worn pieces. The single hit is the one that
  // hero 2010 wears in this slot.
  await tap(panel.gSlots[3], '未穿戴', '已穿戴');
  expect(panel.gList.dataProvider).toHaveLength(1);
  await tap(wearBest());
  // Hero 2003 now has four pieces and reaches the bonuses for two and for four. Hero 2010 is down
  // to three and keeps only the bonus for two.
  expect([2003, 2010].map((id) => hero(id).godEquipSuitInfo.map(({ count }) => count))).toEqual([[2, 4], [2]]);
  // The gain must exceed the fight of the pieces alone, since the suit bonuses come on top.
  expect(hero(2003).fight).toBeGreaterThan(before + hero(2003).getHeroGodEquipFight());
  expect(game.texts()).toContain('没有符合条件的神装');
  await tap('卸下');
  expect(bag().getPropCountByTid(pieceId(1, 4, 5))).toBe(2);

  removeHero(game.server, ownHero(game.server, 2010));
  await game.run();
  // This is the piece that hero 2010 wore; removing a hero puts its equipment back into the bag.
  expect(bag().getPropCountByTid(pieceId(1, 1, 5))).toBe(1);
});

test('a rebuild keeps the locked row wherever its attribute stands, and the offer waits until it is saved', async () => {
  const { game, tap } = await playLate('wear suit 2003 1 5');
  const piece = hero(2003).getGodEquipProp(1)!;
  const [first, second] = valuesOf(piece);
  const gold = MoneyUtil.getMoneyCountByTid(MoneyId.GOLD_COIN);
  // After this the attribute of the first row stands second in the array, so a lock that went by
  // array position would keep the wrong attribute.
  piece.godEquipRandAttrList.reverse();
  GameDispatcher.send(EventName.OPEN_GOD_EQUIP_REBUILD_PANEL, piece);
  const panel = game.find(GodEquipRebuildPanel)!;
  await tap(panel.gNowRows[0].gBtnLock, panel.gBtnRebuild);
  // A rebuild only makes an offer: the piece still has both old values, while the rebuild with one
  // lock has already cost 50 gold.
  expect([valuesOf(piece), gold - MoneyUtil.getMoneyCountByTid(MoneyId.GOLD_COIN)]).toEqual([[first, second], 50]);
  // The first lock is still set, so this one would lock both attributes, and the rebuild is
  // refused.
  await tap(panel.gNowRows[1].gBtnLock, panel.gBtnRebuild);
  expect(game.texts()).toContain('不能锁定全部属性');

  // The offer is read from the piece and the window is closed and reopened, which shows that the
  // offer does not live in the window.
  const offered = piece.godEquipRebuildFight;
  panel.close();
  GameDispatcher.send(EventName.OPEN_GOD_EQUIP_REBUILD_PANEL, piece);
  await tap('保存');
  expect([valuesOf(piece)[0], piece.fight, panel.gBtnSave.visible]).toEqual([first, offered, false]);
  expect(valuesOf(piece)[1]).not.toEqual(second);
});

test('three steps make a piece of six stars, which leaves its suit', async () => {
  const { game, tap } = await playLate('wear suit 2003 1 5');
  const piece = hero(2003).getGodEquipProp(2)!;
  // Three steps cost 120 in all, so the expected rest is worked out before the first tap.
  const left = bag().getPropCountByTid(ESSENCE) - 120;
  GameDispatcher.send(EventName.OPEN_GOD_EQUIP_UPGRADE_STAR_PANEL, piece);
  await tap('升星', '升星');
  expect([piece.godEquipStarStep, valuesOf(piece).length]).toEqual([2, 3]);
  expect(game.texts()).toContain('全部重新生成');
  await tap('升星');
  // The third step swaps the template for the one with six stars and sets the step back to 0.
  expect([piece.tid, piece.godEquipStarStep, bag().getPropCountByTid(ESSENCE)]).toEqual([pieceId(1, 2, 6), 0, left]);
  // Three pieces of five stars remain, enough for the bonus for two but not for the one for four.
  expect([game.texts().includes('升星'), hero(2003).godEquipSuitInfo.length]).toEqual([false, 1]);
});

test.each([
  [EventName.OPEN_GOD_EQUIP_REBUILD_PANEL, '重铸', C_GOD_EQUIP_REBUILD],
  [EventName.OPEN_GOD_EQUIP_UPGRADE_STAR_PANEL, '升星', C_GOD_EQUIP_UPGRADE_STAR],
] as const)('a double tap pays once: %s', async (open, button, Command) => {
  const { game, tap } = await playLate();
  // A handler that does nothing leaves the first request unanswered, so the second tap falls into
  // the wait.
  game.server.instead<InstanceType<typeof Command>>(Command, () => {});
  GameDispatcher.send(open, bag().getPropByTid(pieceId(1, 1, 5))!);
  await tap(button, button);
  expect(game.server.sentOf<InstanceType<typeof Command>>(Command)).toHaveLength(1);
});

test.each([
  [EventName.OPEN_GOD_EQUIP_REBUILD_PANEL, '重铸', C_GOD_EQUIP_REBUILD],
  [EventName.OPEN_GOD_EQUIP_UPGRADE_STAR_PANEL, '升星', C_GOD_EQUIP_UPGRADE_STAR],
] as const)('a piece that is being exchanged is followed into the bag: %s', async (open, button, Command) => {
  const { game, tap } = await playLate('wear suit 2003 1 5');
  const { id } = hero(2003).getGodEquipProp(1)!;
  const other = bag().getPropsByType(PropType.GOD_EQUIP, 1)[0];
  // The wear event below does not name the hero who receives the piece; opening this window for
  // hero 2003 settles that.
  GameDispatcher.send(EventName.OPEN_GOD_EQUIP_WEAR_PANEL, { type: 1, heroId: 2003 });
  // With the answer 1200 ms away, the next window opens on a piece that hero 2003 still wears, and
  // the exchange ends behind it.
  game.delay = 1200;
  GameDispatcher.send(EventName.GOD_EQUIP_WAER, { op: WearOp.PUT_ON, id: other.id, type: 1, oldHeroId: 0 });
  GameDispatcher.send(open, hero(2003).getGodEquipProp(1)!);
  await game.run(2000);
  expect(hero(2003).getGodEquipProp(1)?.id).toBe(other.id);
  await tap(button);
  await game.run(600);
  // The request must give 0 as the hero, for the bag, and not the wearer from the time when the
  // window was opened.
  expect(game.server.sentOf<InstanceType<typeof Command>>(Command)).toMatchObject([{ heroId: 0, id }]);
});

test('a lock that is set while a rebuild is on its way stays', async () => {
  const { game, tap } = await playLate();
  GameDispatcher.send(EventName.OPEN_GOD_EQUIP_REBUILD_PANEL, bag().getPropByTid(pieceId(1, 1, 5))!);
  const panel = game.find(GodEquipRebuildPanel)!;
  game.delay = 1200;
  // The second tap falls inside the wait of 1200 ms, so the answer arrives after the lock was set
  // and must not clear it.
  await tap(panel.gBtnRebuild, panel.gNowRows[0].gBtnLock);
  await game.run(1200);
  expect([panel.gBtnSave.visible, panel.gNowRows[0].lock]).toEqual([true, true]);
});

test('pieces are sold by star and quality, and the shop sells rolled ones by suit', async () => {
  const { game, tap } = await playLate();
  const coins = MoneyUtil.getMoneyCountByTid(MoneyId.GOD_EQUIP_COIN);
  GameDispatcher.send(EventName.OPEN_GOD_EQUIP_ONE_KEY_SELL_PANEL);
  // One star is the only choice at first, so it cannot be switched off until another star is
  // chosen, as the next taps do.
  await tap('1星');
  expect(game.texts()).toContain('至少保留一种星级');
  await tap('3星', '1星', '一键出售');
  expect(game.texts()).toContain('行囊中没有符合条件的神装');
  await tap('灵品', '一键出售');
  expect(game.texts()).toContain('将出售4件神装，可获得：');
  await tap('出售');
  expect(GodEquipManager.getInstance().piecesToSell).toEqual([]);
  // The four pieces bring 360 coins, and the name of the coin appears once, so the reward is a
  // single entry.
  expect(MoneyUtil.getMoneyCountByTid(MoneyId.GOD_EQUIP_COIN) - coins).toBe(360);
  expect(game.texts().filter((text) => text === '神装币')).toHaveLength(1);

  GetRewardTipsPanel.getInstance().close();
  const count = bag().getPropListByType(PropType.GOD_EQUIP).length;
  GameDispatcher.send(EventName.OPEN_GOD_EQUIP_SHOP_PANEL);
  await tap('龙骧');
  expect(game.texts().filter((text) => text.endsWith('护腕'))).not.toContain('星陨护腕');
  GameDispatcher.send(EventName.SEND_PROPSHOP_BUY, { id: 28001, count: 1 });
  await game.run();
  const pieces = bag().getPropListByType(PropType.GOD_EQUIP);
  // The bought piece is among those checked, so it must arrive with its quality and random
  // attributes already set.
  expect([pieces.length, pieces.every((piece) => piece.godEquipQuality && valuesOf(piece).length)]).toEqual([
    count + 1,
    true,
  ]);
});
