/*
 * Checks the offline income from two sides. Two tests send the player back to the login, move the
 * server's clock on and let him in again; the third sends the income message by hand, so that each
 * mix of rewards can be tried on its own. The expected values are compared with the manager's
 * gains, the window and the events sent on the bus.
 */
import { expect, test } from 'vitest';
import { CalendarAwardView } from '#activity/calendar/CalendarAwardView';
import { LoginContoller } from '#boot/login/LoginContoller';
import { EventName } from '#core/bus/EventName';
import { MoneyId } from '#core/money/MoneyId';
import { RoleManager } from '#player/role/RoleManager';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld, playGame } from '#test/game/startClient';
import { M_PRODUCE_RES_OFFLINE } from './messages';
import { OutLineManager } from './OutLineManager';
import { OutLinePanel } from './OutLinePanel';

const { MAINCITY_EXP, GENERALS_EXP, WOOD, FOOD, GOLD_COIN } = MoneyId;

test('after two minutes away the income shows in the city, and flies off when ten seconds are up', async () => {
  const game = await enterWorld();
  // The number is copied out before the absence, since the same field is read again afterwards for
  // the comparison.
  const { food } = RoleManager.selfPlayerVo;
  expect(game.find(OutLinePanel)).toBeNull();
  LoginContoller.getInstance().refreshWebToLogin2();
  await game.run(500);
  game.server.skip(120);
  await playGame(game);
  expect(game.texts().join(' ')).toContain('离线时长：2分');
  expect(RoleManager.selfPlayerVo.food).toBeGreaterThan(food);

  const { gains } = OutLineManager.getInstance();
  // Interception starts only once the window is up, so that just the events of its closing are
  // collected.
  const heard = intercept(EventName.SHOW_MONEY_MOTION, EventName.OUTLINE_PANEL_CHANGE_SHOW);
  await game.until(() => game.texts().includes('确定 1s'), 'the last second');
  expect(heard).toEqual([]);
  await game.run(2100);
  expect(game.find(OutLinePanel)).toBeNull();
  // One motion is expected for each gain, in the order of the list, and the panel's `false` comes
  // after them.
  expect(heard.map(([, data]) => data)).toMatchObject([...gains, false]);
});

test('the first income of a day waits below its gift until he can see it', async () => {
  const game = await enterWorld();
  LoginContoller.getInstance().refreshWebToLogin2();
  await game.run(500);
  game.server.skip(24 * 3600);
  await playGame(game);
  await game.until(() => game.find(CalendarAwardView), "the day's gift");
  // Fifteen seconds are longer than the whole countdown, so a label that still says 10s proves
  // that it has not started.
  await game.run(15_000);
  expect(game.texts()).toContain('确定 10s');
  await game.tap(game.find(CalendarAwardView)!.gBtnGet);
  await game.run(1000);
  expect(game.find(OutLinePanel)).not.toBeNull();
});

test("the gains are listed by kind, the heroes' experience once and from its own field", async () => {
  const game = await enterWorld();
  // Gold coins get no row, and wood comes before food whatever order they were sent in. In the
  // last case the reward list says 1 for the heroes' experience, but the row must show 9 from
  // `outLineHeroExp`.
  const cases = [
    { types: [], heroExp: 0, rows: [] },
    {
      types: [FOOD, GOLD_COIN, WOOD],
      heroExp: 8,
      rows: [
        [GENERALS_EXP, 8],
        [WOOD, 1],
        [FOOD, 1],
      ],
    },
    {
      types: [WOOD, GENERALS_EXP],
      heroExp: 9,
      rows: [
        [GENERALS_EXP, 9],
        [WOOD, 1],
      ],
    },
  ];
  for (const { types, heroExp, rows } of cases) {
    const rewardList = types.map((type) => ({ type, count: 1 }));
    game.server.send(M_PRODUCE_RES_OFFLINE, {
      rewardList,
      outLineTime: 60,
      outLineHeroExp: heroExp,
      outLineMainCityExp: 5,
    });
    await game.run(300);
    expect(OutLineManager.getInstance().gains.map(({ tid, count }) => [tid, count])).toEqual([
      [MAINCITY_EXP, 5],
      ...rows,
    ]);
    // The extra row is the city's experience, which leads the list in each case.
    expect(game.find(OutLinePanel)?.gGroupItems.numChildren).toBe(rows.length + 1);
  }
});
