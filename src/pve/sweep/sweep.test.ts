/*
 * Plays the sweep windows through a running game client, with a server driven by GM commands.
 * conquer() prepares the player and gives helpers that tap by label and list the sweep counts
 * sent; the tests then compare those counts, the texts on screen and the player's holdings.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import { Refused, refuse } from '#sandbox/game/refusal';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { EXPEDITION_TOKEN, SWEEP_POWER_ITEM } from '../campaign/data/constants';
import { MapManager } from '../campaign/data/MapManager';
import { CitySweepPanel } from './CitySweepPanel';
import { CitySweepPowerBuyPanel } from './CitySweepPowerBuyPanel';
import { C_CITY_SWEEP } from './messages';

const held = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);

async function conquer(...commands: string[]) {
  const game = await enterWorld({ gm: true });
  for (const command of ['pass cities 3', 'add gold 1000', ...commands]) game.server.gm(command);
  await game.run(300);
  const cityVo = MapManager.getInstance().getCityData(102)!;
  // Waits after each tap, so that the answer and the rows that appear one by one have time to
  // arrive before the next tap.
  const tap = async (...labels: (string | DisplayObject)[]) => {
    for (const label of labels) {
      await game.tap(label);
      await game.run(2200);
    }
  };
  const counts = () => game.server.sentOf(C_CITY_SWEEP).map(({ count }) => count.value);
  return { game, cityVo, tap, counts };
}

test('a player sweeps as often as his power and the city allow, and buys more sweeps up to his VIP level', async () => {
  const { game, cityVo, tap, counts } = await conquer('set sweepPower 9', 'set vip 0');
  GameDispatcher.send(EventName.OPEN_CITY_SWEEP_DETAILS_PANEL, cityVo);
  await game.run(300);
  await tap('扫荡一次');
  // The next tap comes while the rows are still appearing, so it is ignored and a single 5 is
  // sent.
  await game.tap('扫荡多次');
  await game.run(300);
  await tap('扫荡多次');
  expect([counts(), game.texts().includes('第5次扫荡')]).toEqual([[1, 5], true]);
  // Of 9 power and 10 sweeps, 3 and 4 are left after 1 + 5, so this request asks for min(5, 3, 4)
  // = 3.
  await tap('扫荡多次');
  expect(game.texts()).toEqual(expect.arrayContaining(['消耗：0/1', '剩余次数：1/10']));
  game.server.gm('set sweepPower 9');
  await game.run(300);
  // Power is 9 again but one sweep is left, so this request asks for 1, and the tap after it finds
  // none.
  await tap('扫荡多次');
  await game.tap('扫荡一次');
  expect([counts(), game.texts().includes('扫荡次数不足')]).toEqual([[1, 5, 3, 1], true]);

  const gold = RoleManager.selfPlayerVo.goldCoin;
  const heard = intercept(EventName.OPEN_VIP_PANEL);
  // Two rounds buy sweeps for 30 gold in all; the third finds no purchase left and leads to the
  // VIP window instead.
  for (let time = 0; time < 3; time++) await tap(game.find(CitySweepPanel)!.gBtnAddSweeps, '确定');
  expect([cityVo.sweepLeftCount, gold - RoleManager.selfPlayerVo.goldCoin, heard.length]).toEqual([10, 30, 1]);
});

test('the buttons work again after a refusal and after a no, and the item that he came for is counted', async () => {
  const { game, cityVo, tap, counts } = await conquer(`add prop ${EXPEDITION_TOKEN} 500`);
  GameDispatcher.send(EventName.OPEN_CITY_SWEEP_PANEL, { cityVo, requestSweepCount: 0, targetId: MoneyId.COPPER_COIN });
  await game.run(300);
  await tap('扫荡多次');
  expect(game.texts()).toContain('已获得铜钱×2000');

  game.server.instead(C_CITY_SWEEP, () => refuse(Refused.BUSY));
  // The window has already sent a request, so with tokens above the limit this tap brings up the
  // question and sends nothing yet.
  await tap('扫荡一次');
  // The limit of tokens comes from the third city.
  expect(game.texts().join()).toContain(`(${held(EXPEDITION_TOKEN)}/130)`);
  // A no sends nothing; the first yes is refused by the server, and the second goes out because
  // the refusal freed the buttons.
  await tap('取消', '扫荡一次', '确定', '扫荡一次', '确定');
  expect(counts()).toEqual([5, 1, 1]);

  // The table may have no limit for a city.
  Object.assign(MapManager.getInstance().getNewestSweepAwayCityVo()!.cityvo, { expeditionMax: 0 });
  await tap('扫荡一次');
  expect(counts()).toEqual([5, 1, 1, 1]);
});

test('without power a player is led to his item first, and then buys it for ever more gold', async () => {
  const { game, cityVo, tap } = await conquer('set sweepPower 0', `add prop ${SWEEP_POWER_ITEM} 1`);
  const player = RoleManager.selfPlayerVo;
  const [items, gold] = [held(SWEEP_POWER_ITEM), player.goldCoin];
  GameDispatcher.send(EventName.OPEN_CITY_SWEEP_DETAILS_PANEL, cityVo);
  await game.run(300);
  await tap('扫荡一次', '使用');
  expect([player.citySweepPower, held(SWEEP_POWER_ITEM), game.find(CitySweepPowerBuyPanel)]).toEqual([
    5,
    items - 1,
    null,
  ]);

  game.server.gm(`add prop ${SWEEP_POWER_ITEM} 1`);
  GameDispatcher.send(EventName.OPEN_CITY_SWEEP_POWER_BUY_PANEL);
  await game.run(300);
  // Power goes from 5 to 10 with the item and then up by 10 with each of five purchases, to 60;
  // the sixth tap finds them sold out.
  await tap('使用', ...Array(6).fill('购买'));
  expect([player.citySweepPower, gold - player.goldCoin]).toEqual([60, 300]);
  game.server.gm('skip days 1');
  await game.until(() => game.texts().includes('20元宝，还可买5次'));
});
