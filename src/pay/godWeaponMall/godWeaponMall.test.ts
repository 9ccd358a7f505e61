/*
 * Buys the same pack twice through the game client and checks the goods, the order of the packs
 * and the buy button. Payment is held back until both orders exist.
 */
import { expect, test } from 'vitest';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { GodWeaponMallManager } from './GodWeaponMallManager';
import { GodWeaponMallItem } from './GodWeaponMallView';

test('a pack sells out and moves down; money for one too many becomes gold', async () => {
  const game = await enterWorld();
  const asked = takePayments(game, { cancel: true });
  const stones = () => BagManager.getInstance().getPropCountByTid(110017);
  const before = [stones(), RoleManager.selfPlayerVo.goldCoin];
  await game.run(200);
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.GOD_WEAPON_MALL);
  for (let i = 0; i < 2; i++) {
    await game.run(800);
    await game.tap('6元');
  }
  await game.until(() => asked.length === 2, 'both orders');
  // Both orders were placed while the pack was still on sale, so the second is paid only after the
  // first has used up the limit.
  for (const { orderId } of asked) game.server.world.till?.pay(orderId);
  await game.run(1500);
  // One payment brings 10 stones; the other comes back as 60 gold.
  expect([stones() - before[0], RoleManager.selfPlayerVo.goldCoin - before[1]]).toEqual([10, 60]);
  const packs = GodWeaponMallManager.getInstance().StoreItemList;
  expect(packs.map(({ index }) => index)).toEqual([2, 3, 4, 1, 5]);

  const row = game.find(GodWeaponMallItem)!;
  const isOffered = (pack: (typeof packs)[number]) => {
    // One row is reused for all packs, which also checks that a sold-out pack doesn't leave the
    // button disabled for the next.
    row.data = pack;
    return row.gBtnBuy.enabled;
  };
  expect(packs.map(isOffered)).toEqual([true, true, true, false, true]);
});
