/*
 * Plays the invasion through a simulated server and a running client: the fight for a camp, the
 * waves, the claiming of an award, the warning and the shop. Commands to the server set the stage,
 * then the tests compare the manager's state, the events sent and the texts on the screen.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PropShopType } from '#core/const/PropShopType';
import { SettingsController } from '#player/settings/SettingsController';
import { Invasion } from '#sandbox/game/invasion/invasion.answers';
import { changePlayer } from '#sandbox/game/player';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { RedBorder } from '#ui/widget/RedBorder';
import type { MapAttackVo } from '../tile/MapAttackVo';
import { NanbanInvasionManager } from './NanbanInvasionManager';

const invasion = () => NanbanInvasionManager.getInstance();

test('a beaten camp brings the waves, each with its own march; the score is claimed and spent', async () => {
  const game = await enterWorld({ gm: true });
  // Moves the server's clock ahead, then lets the client run for a little over a second, so that
  // its timers can notice the jump.
  const after = async (seconds: number) => {
    game.server.skip(seconds);
    await game.run(1100);
  };
  // Listening has to begin before the command that starts the invasion, or the first marches could
  // be missed.
  const marches = intercept(EventName.SHOW_MAP_ATTACK_PATH);
  game.server.gm('invasion 1');
  const [camp] = game.server.state(Invasion).camps;
  GameDispatcher.send(EventName.MAP_START_ATTACK, { embattleId: 1, posX: camp.x, posY: camp.y });
  await game.run(300);
  await after(70);
  // The camp is beaten and has brought 100 points, but the warning isn't due yet; ten seconds
  // later it is.
  expect([invasion().score, invasion().isShowWarning]).toEqual([100, false]);
  await after(10);
  expect([invasion().isShowWarning, game.find(RedBorder) !== null]).toEqual([true, true]);
  await after(30);
  // The set counts different arrival times, so a march announced twice counts once. Two remain:
  // one wave is beaten and the next has its own march.
  expect([invasion().myWave, new Set(marches.map(([, march]) => (march as MapAttackVo).endTime)).size]).toEqual([1, 2]);

  GameDispatcher.send(EventName.OPEN_NANBAN_INVASION_AWARD_PANEL);
  await game.run(300);
  await game.tap('领取');
  await game.run(300);
  // Sorted by `ScoreAwardStatus`: one award is taken, four are still locked and one more is ready,
  // so the tap claimed a single row.
  expect(
    invasion()
      .scoreAwardCfgList.map(({ status }) => status)
      .sort(),
  ).toEqual([0, 1, 1, 1, 1, 2]);
  expect(game.find(GetRewardTipsPanel)).not.toBeNull();
});

test('the warning follows the city and the setting, and ends with the logout', async () => {
  const game = await enterWorld({ gm: true });
  const heard = intercept(EventName.SHOW_MAP_ATTACK_PATH, EventName.REMOVE_MAP_ATTACK_PATH);
  game.server.gm('invasion 2');
  await game.run(300);
  const march = heard[0][1] as MapAttackVo;
  // Copied before the city moves, because the same march object is changed in place and read again
  // below.
  const { startX } = march;
  changePlayer(game.server, { mapCenterX: 121 });
  await game.run();
  // The path to the old place of the city is removed under its key, and both ends of the march
  // shift by one: the target from 120 to 121, the start likewise.
  expect([heard[1][1], march.endX, march.startX]).toEqual(['120_160_-1', 121, startX + 1]);

  // Off comes first, so that the border is showing again when the logout has to remove it.
  for (const isOn of [false, true]) {
    SettingsController.getInstance().change('isShowEffect', isOn);
    await game.run(300);
    expect(game.find(RedBorder) !== null).toBe(isOn);
  }
  GameDispatcher.send(EventName.CLEAR_GAME);
  await game.run(300);
  expect([game.find(RedBorder), invasion().isShowWarning, invasion().checkHasScoreAward()]).toEqual([
    null,
    false,
    false,
  ]);
});

test("the token shop sells its own goods, not those of the trader's store", async () => {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_NANBAN_SHOP_PANEL, PropShopType.NANBAN_TOKEN);
  await game.run(600);
  expect(game.texts()).toEqual(expect.arrayContaining(['迁城令', expect.stringContaining('南蛮令')]));
  // The name of the trader's store must not appear, although its page has the same number.
  expect(game.texts()).not.toContain('云游商队');
});
