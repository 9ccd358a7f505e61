/*
 * Plays the overlord pass in a test client against a sandbox server and checks what the player
 * would see. Most tests begin with `openPass`, which enters the world and opens the window through
 * the icon's event. They then tap, send GM commands or replace a server answer, and let the game
 * run until the effects have arrived. The test of the next level skips the window and feeds its
 * own levels to the manager.
 */
import { expect, test } from 'vitest';
import { ClaimState } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { C_PING } from '#core/wire/messages';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { RoleManager } from '#player/role/RoleManager';
import { Refused } from '#sandbox/game/refusal';
import { DAY, midnightOf } from '#sandbox/game/time';
import { enterWorld } from '#test/game/startClient';
import * as wire from './messages';
import { OverlordManager } from './OverlordManager';
import { OverlordItem, OverlordLevelItem, OverlordLevelPanel, OverlordPanel } from './overlordWindows';

const pass = () => OverlordManager.getInstance();
const { LOCKED, READY, TAKEN } = ClaimState;

async function openPass() {
  const game = await enterWorld({ gm: true });
  // Functions rather than values, since the answers change in the course of a test.
  const showsReward = () => game.texts().includes('点击任意处继续');
  const icon = () => game.find(SceneTopIconBarView)?.getSceneIcon(SystemIconID.OVERLORD);
  await game.run(600);
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.OVERLORD);
  await game.run(600);
  return { game, icon, showsReward };
}

test('a double tap claims once, and a refused reward is neither shown nor lost', async () => {
  const { game, icon, showsReward } = await openPass();
  const claim = async ({ gBtnGet }: OverlordItem | OverlordLevelItem) => {
    // The second tap doesn't wait for the first, so both can come before the server's answer.
    await Promise.all([game.tap(gBtnGet), game.tap(gBtnGet)]);
    await game.run(1500);
  };
  expect(icon()?.gBubble).toBeTruthy();
  await claim(game.find(OverlordItem)!);
  expect([game.server.sentOf(wire.C_OVERLORD_TASK_GET).length, pass().coins, showsReward()]).toEqual([1, 20, true]);
  // Closes the reward window; if it stayed open, `showsReward` would be true below even for a
  // refused claim.
  await game.tap('点击任意处继续');
  await game.run(1000);

  // The refusal takes the place of the normal answer, so no level update comes and level 1 has to
  // stay READY.
  game.server.instead(wire.C_OVERLORD_LEVEL_GET, () =>
    game.server.send(wire.M_OVERLORD_PROTO_RET, { errCode: Refused.BUSY }),
  );
  await game.tap(game.find(OverlordPanel)!.gBtnBox);
  await game.run(600);
  await claim(game.find(OverlordLevelItem)!);
  expect([showsReward(), pass().levels.is(1, READY)]).toEqual([false, true]);
});

test('the next level is the first that the coins are short of, and the highest when there is none', async () => {
  const game = await enterWorld();
  // Out of order on purpose, so that the result can't depend on the order in which the server
  // sends the levels.
  const levels = [600, 100, 300].map((needCount) => ({ id: needCount, needCount, desc: '', awardList: [] }));
  const show = async (coins: number, taken: number[]) => {
    RoleManager.selfPlayerVo.overlordCoin = coins;
    game.server.send(wire.M_OVERLORD_CFG, { overlordLevelCfgList: levels });
    game.server.send(wire.M_OVERLORD_INFO, {
      levelInfoList: levels.map(({ id }) => ({ id, status: taken.includes(id) ? TAKEN : LOCKED })),
    });
    await game.run(100);
    return pass().getDisplayProgressTarget();
  };
  // 300 coins already reach level 300, so 600 is next. With none, level 100 would be next but is
  // taken, which leaves 300. When all are taken, or 700 coins exceed them all, the highest
  // remains.
  expect([await show(300, []), await show(0, [100]), await show(0, [100, 300, 600]), await show(700, [])]).toEqual([
    600, 300, 600, 600,
  ]);
});

test('a tap beside its buttons leaves the pass open, one on its foot closes it', async () => {
  const { game } = await openPass();
  // The tap that closes the window has to come last, as the others need it open.
  for (const [y, stays] of [
    [200, true],
    [445, true],
    [1122, false],
  ] as const) {
    await game.tap({ x: 420, y });
    await game.run(600);
    // `y` is compared along with the result so that a failure shows which tap it was.
    expect([y, !!game.find(OverlordPanel)]).toEqual([y, stays]);
  }
});

test('a new day brings its tasks and their dot, though the server told them before it came', async () => {
  const { game, icon } = await openPass();
  const tasks = () => pass().getTaskCfgToday();
  const before = tasks();
  const { server } = game;
  // Stops 3 seconds before midnight. The server's clock is then put 2 seconds ahead, so its day
  // changes after about 1 second and the client's after 3.
  server.skip(midnightOf(server.now()) + DAY - server.now() - 3);
  const { clock } = server;
  // Leaves pings unanswered, so that they can't bring the client's clock into line with the
  // server's.
  server.instead(C_PING, () => {});
  server.clock = () => clock() + 2;
  await game.run(1500);
  // After 1.5 seconds only the server has reached the new day, so the client still shows the old
  // tasks without a dot.
  expect([tasks(), !!icon()?.gBubble]).toEqual([before, false]);
  await game.run(3000);
  expect(icon()?.gBubble).toBeTruthy();
  // The window was open all along, so its first row must have been redrawn with a new task.
  expect(game.find(OverlordItem)!.data).toBe(tasks()[0]);
});

test('a function that opens during the pass brings the icon with its dot', async () => {
  const { game, icon } = await openPass();
  // Level 7 is too low for the function, so the icon goes although the pass still runs; level 8
  // brings it back.
  game.server.gm('set level 7');
  await game.run(600);
  expect(icon()).toBeNull();
  game.server.gm('set level 8');
  await game.run(600);
  expect(icon()?.gBubble).toBeTruthy();
});

test('when the pass ends its windows close and its icon goes', async () => {
  const { game, icon } = await openPass();
  await game.tap(game.find(OverlordPanel)!.gBtnBox);
  await game.run(600);
  // Makes sure that there is something to close, or the nulls below would prove nothing.
  expect([!!icon(), !!game.find(OverlordLevelPanel)]).toEqual([true, true]);
  game.server.gm('skip days 5');
  await game.run(1500);
  expect([icon(), game.find(OverlordLevelPanel), game.find(OverlordPanel)]).toEqual([null, null, null]);
});
