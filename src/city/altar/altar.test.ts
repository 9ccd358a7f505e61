/*
 * Plays offerings against the test server and checks the price, the bubble and the commands that
 * were really sent. The tests cover the course of a day with too little gold, quick taps under
 * slow answers, and what later messages and the logout do to the manager's state.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MoneyId } from '#core/money/MoneyId';
import { isAnyAwaited } from '#core/wire/Attempt';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { changePlayer } from '#sandbox/game/player';
import { enterWorld } from '#test/game/startClient';
import { AltarManager } from './AltarManager';
import { AltarPanel } from './AltarPanel';
import { C_ALTAR, M_ALTAR_INFO } from './messages';

const bubble = () => MainCityManager.getInstance().getMapRedBubble(MainCityMapId.ALTAR);

test('offerings are free, then ever dearer while the gold lasts, and free again the next day', async () => {
  const game = await enterWorld();
  const player = RoleManager.selfPlayerVo;
  const { wood } = player;
  changePlayer(game.server, { goldCoin: 14 });
  expect(bubble()).toBe(1);
  GameDispatcher.send(EventName.SHOW_ALTAR_PANEL);
  const gold: number[] = [];
  for (let i = 0; i < 7; i++) {
    await game.run(300);
    await game.tap('1800');
    await game.run(100);
    gold.push(player.goldCoin);
  }
  // Three offerings are free, the next ones cost 2, 4 and 8, and 14 - 2 - 4 - 8 leaves 0. The
  // seventh tap can't be paid and is stopped in the client, hence only 6 commands.
  expect(gold).toEqual([14, 14, 14, 12, 8, 0, 0]);
  expect(game.server.sentOf(C_ALTAR)).toHaveLength(6);
  expect(player.wood).toBe(wood + 6 * 1800);
  expect(bubble()).toBe(0);
  await game.until(() => game.texts().includes('元宝不足，无法祭祀'), 'the reason');

  game.server.gm('skip days 1');
  await game.until(() => game.texts().includes('免费'), 'free offerings');
  expect(bubble()).toBe(1);
});

test.each([350, 700])(
  'with answers after %i ms, quick taps on several rows all count, except during a wait',
  async (delay) => {
    const game = await enterWorld({ gm: true });
    game.server.gm('set freeOfferings 0');
    changePlayer(game.server, { goldCoin: 9999 });
    GameDispatcher.send(EventName.SHOW_ALTAR_PANEL);
    await game.run(600);
    game.delay = delay;
    const rows = game.find(AltarPanel)!.gGroupItems.children;
    for (let i = 0; i < 8; i++) {
      await game.tap(rows[i % rows.length]);
      await game.until(() => !isAnyAwaited(), 'the answer');
      // The pause runs through 0, 100 and 200 ms, so that the next tap comes at varying moments
      // after the wait has ended. Each of the 8 taps must still lead to a command.
      await game.run((i % 3) * 100);
    }
    expect(game.server.sentOf(C_ALTAR)).toHaveLength(8);
  },
);

test('later messages only change the known resources, and the logout ends them', async () => {
  const game = await enterWorld();
  const altar = AltarManager.getInstance();
  // Wood is among the known resources and gold isn't, so only the wood may change and the list
  // must keep its four entries.
  const awardVoArr = [MoneyId.WOOD, MoneyId.GOLD_COIN].map((propId) => ({ propId, baseNum: 7, buyTimes: 9 }));
  game.server.send(M_ALTAR_INFO, { awardVoArr });
  await game.run(100);
  expect(altar.awardList.map(({ baseNum }) => baseNum)).toEqual([7, 2100, 1200, 900]);
  // Nine purchases are made, so this is the price of the tenth. It isn't null, since the message
  // has left no free offerings.
  expect(altar.priceOf(altar.awardList[0])?.val).toBe(20);

  GameDispatcher.send(EventName.CLEAR_GAME);
  await game.run();
  expect(altar.awardList).toEqual([]);
  // The prices are `kept` and outlast the logout, unlike the list of awards.
  expect(altar.getTimesCost(9)).toBe(20);
});
