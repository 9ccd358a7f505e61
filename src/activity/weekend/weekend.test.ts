/*
 * Moves the server's day about and checks which box opens and whether the hall lists the event.
 * The second test sets the two clocks apart, to cover a midnight that the server reaches before
 * the client.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { C_PING } from '#core/wire/messages';
import { RoleManager } from '#player/role/RoleManager';
import { DAY, midnightOf } from '#sandbox/game/time';
import { enterWorld } from '#test/game/startClient';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { BoxState, WeekendWelfareManager } from './WeekendWelfareManager';

const { COMING, READY, DRAWN, PASSED } = BoxState;

test("the weekend is listed on its days, and only the day's box opens", async () => {
  const game = await enterWorld({ gm: true });
  const states = () => WeekendWelfareManager.getInstance().itemList.map(({ state }) => state);
  const isListed = () =>
    CampaignHallManager.getInstance()
      .getCampaignHallVoArr(HallType.WELFARE)
      .some(({ id }) => id === CampaignType.WEEKEND_WELFARE);
  const goTo = async (weekday: number) => {
    game.server.gm(`next weekday ${weekday}`);
    await game.run(600);
  };
  await goTo(4);
  expect(isListed()).toBe(false);
  await goTo(6);
  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, CampaignType.WEEKEND_WELFARE);
  await game.run(800);
  expect(states()).toEqual([PASSED, READY, COMING]);
  const gold = RoleManager.selfPlayerVo.goldCoin;
  // Taps the middle box, the only one that is READY.
  await game.tap({ x: 320, y: 636 });
  await game.run(600);
  expect([states(), RoleManager.selfPlayerVo.goldCoin - gold]).toEqual([[PASSED, DRAWN, COMING], 80]);
  // This is the Friday of the next week, so the draw made on Saturday no longer counts.
  await goTo(5);
  expect([isListed(), states()]).toEqual([true, [READY, COMING, COMING]]);
});

test('a day that begins while the player looks on has its box, though the server told of it a moment before', async () => {
  const game = await enterWorld({ gm: true });
  const { server } = game;
  server.gm('next weekday 4');
  await game.run(600);
  // Leaves 3 seconds until the server's midnight.
  server.skip(midnightOf(server.now()) + DAY - server.now() - 3);
  const { clock } = server;
  // With pings unanswered, the client keeps its own time while the server's clock goes 2 seconds
  // ahead. The server's day then begins after about 1 second and the client's after about 3, both
  // within the 4.5 seconds run below.
  server.instead(C_PING, () => {});
  server.clock = () => clock() + 2;
  await game.run(4500);
  const [friday] = WeekendWelfareManager.getInstance().itemList;
  expect([friday.state, CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.WEEKEND_WELFARE)]).toEqual([
    READY,
    1,
  ]);
});
