/*
 * Checks the equipment tips in a running game by the texts on screen. Each test enters the world
 * with the late start, opens a tip by an event, runs the game for a while and then compares texts
 * and button labels. The looks in the first test build on one another, since tapping a button or
 * opening the bag changes what a later tip offers.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HeroManager } from '#hero/own/HeroManager';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { BagManager } from '../bag/BagManager';
import type { PropVo } from '../prop/PropVo';
import { PropEquipSubType } from '../prop/subtypes';
import { OtherEquipTips } from './OtherEquipTips';

const BUTTONS = ['卸下', '替换', '培养', '分解', '出售', '去穿戴'];

test('the buttons and the count of a suit follow where the piece is', async () => {
  const game = await enterWorld({ start: 'late' });
  const bag = BagManager.getInstance();
  const hero = HeroManager.getInstance().getOneHeroInfoMsg(2003)!;
  const worn = hero.getEquipProp(PropEquipSubType.WEAPON)!;
  // Keeps the order of `BUTTONS`, not the order on screen, so the expected lists must follow it. A
  // label counts only if it is a whole text by itself.
  const buttons = () => BUTTONS.filter((label) => game.texts().includes(label));
  const look = async (vo: PropVo) => {
    GameDispatcher.send(EventName.TIPS_SHOW_PROP_TIPS_BY_VO, { vo });
    await game.run(400);
    return game.texts().join('|');
  };

  expect(await look(bag.getPropByTid(115106)!)).toMatch(/【强化属性】\+45.*霸王\(0\/4\)/);
  expect(buttons()).toEqual(['去穿戴']);
  await look(bag.getPropByTid(115603)!);
  expect(buttons()).toEqual(['分解', '去穿戴']);
  // Names only a tid and no piece, so the tip has no buttons at all.
  GameDispatcher.send(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, 115105);
  await game.run(400);
  expect(game.texts()).toContain('战力：2400');
  expect(buttons()).toEqual([]);

  expect(await look(worn)).toContain('霸王(2/4)');
  expect(buttons()).toEqual(['卸下', '替换', '培养']);
  await game.tap('替换');
  await look(worn);
  expect(buttons()).not.toContain('培养');

  // The same piece had no 出售 on the first look; with the bag open it has.
  PopPanelManager.closeAll();
  GameDispatcher.send(EventName.OPEN_BAG_VIEW);
  await game.run(300);
  expect(await look(bag.getPropByTid(115106)!)).toMatch(/出售后可获得\|[1-9]/);
  expect(buttons()).toEqual(['出售', '去穿戴']);
});

test("another player's piece has plain numbers and no buttons", async () => {
  const game = await enterWorld({ start: 'late' });
  const heroVo = HeroManager.getInstance().getOneHeroInfoMsg(2003)!;
  GameDispatcher.send(EventName.TIPS_OTHER_EQUIP_TIPS, { propVo: heroVo.equipPropVos[0], heroVo });
  await game.run(400);
  expect(game.find(OtherEquipTips)).not.toBeNull();
  expect(game.texts().join('|')).toMatch(/：1733\|.*【霸王】\(2\/4\)/);
  expect(game.texts()).not.toContain('培养');
});
