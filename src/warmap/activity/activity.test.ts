/*
 * Checks the icon bar in a running game, from the server's message to the icon and its tap. The
 * first test follows one hunt through its states by skipping server time. The second sends a list
 * of its own and changes the player's level.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID as Id } from '#core/const/SystemIconID';
import { WarActivityId } from '#core/const/WarActivityId';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { M_WAR_ACTIVITY_LIST } from './messages';
import { WarAcitvityIconBar } from './WarAcitvityIconBar';
import { WarActivityManager } from './WarActivityManager';
import { ActivtiyState, WarActivityVo } from './WarActivityVo';

const barOf = (game: TestGame) => game.find(WarAcitvityIconBar) as WarAcitvityIconBar;

test('an icon counts down to its activity, stays when that starts and goes when it ends', async () => {
  const game = await enterWorld();
  const taps = intercept(EventName.OPEN_COM_FUNINTRODUCT_PANEL, EventName.OPEN_FAMOUS_BOSS_PANEL);
  // Moves the server's clock and gives the client a second to react. The result is null if there
  // is no bar or no icon.
  const after = async (seconds: number) => {
    game.server.skip(seconds);
    await game.run(1000);
    return barOf(game)?.getSceneIcon(Id.FAMOUS_BOSS) ?? null;
  };
  expect(await after(0)).toBeNull();

  const icon = await after(310);
  if (!icon) throw new Error('the hunt was not announced');
  // The last digit is left open, since the exact second depends on how long the steps take.
  expect(game.texts().some((text) => /^00:00:4\d$/.test(text))).toBe(true);
  await game.tap(icon.gImage);
  // The same icon object must live on when the hunt starts. Only its countdown changes, now
  // running to the end of the hunt.
  expect(await after(60)).toBe(icon);
  expect(game.texts().some((text) => /^00:02:4\d$/.test(text))).toBe(true);
  await game.tap(icon.gImage);
  expect(taps.map(([type]) => type)).toEqual([EventName.OPEN_COM_FUNINTRODUCT_PANEL, EventName.OPEN_FAMOUS_BOSS_PANEL]);
  expect(await after(180)).toBeNull();
});

test('an activity has no icon while it is closed to the player or overdue, and is forgotten at the logout', async () => {
  const game = await enterWorld();
  const activities = WarActivityManager.getInstance();
  const heard = vi.fn();
  activities.getActivityVoById(WarActivityId.ROYAL_BATTLE)?.addEventListener(WarActivityVo.ACITIVTY_UPDATE, heard);
  const running = (activityId: number, left: number) => ({
    activityId,
    state: ActivtiyState.START,
    endTime: game.server.now() + left,
  });
  const list = [
    running(WarActivityId.ROYAL_BATTLE, 99),
    running(WarActivityId.NANBAN_INVASION, -1),
    running(WarActivityId.FAMOUS_BOSS2, 99),
  ];
  game.server.send(M_WAR_ACTIVITY_LIST, { list });
  await game.run();
  const shown = () =>
    [Id.ROYAL_BATTLE, Id.NANBAN_INVASION, Id.FAMOUS_BOSS2].filter((id) => barOf(game).getSceneIcon(id));
  // The royal battle isn't open to the player yet, and the invasion ended a second ago. The one
  // call of `heard` proves that the record from the login was refilled, not replaced.
  expect([shown(), heard.mock.calls.length]).toEqual([[Id.FAMOUS_BOSS2], 1]);

  // The new level opens the royal battle. Its icon appears without a new list from the server.
  game.server.gm('set level 20');
  await game.run(300);
  expect(shown()).toEqual([Id.ROYAL_BATTLE, Id.FAMOUS_BOSS2]);

  GameDispatcher.send(EventName.CLEAR_GAME);
  await game.run();
  expect(activities.activityList.size).toBe(0);
});
