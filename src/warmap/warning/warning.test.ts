/*
 * Checks the warnings and the badge of a fight in the running client. Messages from the sandbox
 * server feed the managers, and the tests read the outcome from the texts on the screen, the
 * events that taps send and whether the panel is still open. The last test needs no message: it
 * puts a badge straight on the stage.
 */
import { expect, test } from 'vitest';
import { C_ENTER_WORLD } from '#boot/start/messages';
import { EventName } from '#core/bus/EventName';
import { MapType } from '#core/const/MapType';
import { GameManager } from '#core/state/GameManager';
import { RoleManager } from '#player/role/RoleManager';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { M_CITY_BATTLE_WARN_DELETE, M_CITY_BATTLE_WARN_UPDATE } from '../cityWar/messages';
import { M_NANBAN_INVASION } from '../invasion/messages';
import { NanbanInvasionManager } from '../invasion/NanbanInvasionManager';
import { MapVo } from '../tile/MapVo';
import { MapCountryWarFightTime } from './MapCountryWarFightTime';
import { MapWarningPanel } from './MapWarningPanel';
import { M_QUEUE_DELETE_WARING, M_QUEUE_UPDATE_WARING } from './messages';

test('the warnings are listed with their times and ways out, and the window closes with the last', async () => {
  const game = await enterWorld();
  const now = game.server.now();
  // The name holds a tag, which has to appear as typed and not be read as markup.
  const march = { id: 5, name: '<b>孙策', enemyX: 8, enemyY: 9, targetX: 3, targetY: 4, arrivalTime: now + 50 };
  // The war is sent before the march but must be listed after it, since `allWarnings` puts the
  // marches first. Its attacker has only an x above 0, which is enough to count as a player.
  game.server.send(M_CITY_BATTLE_WARN_UPDATE, {
    warnVo: { atkId: 7, atkName: '吕布', atkPosX: 1, battleTime: now + 350 },
  });
  game.server.send(M_QUEUE_UPDATE_WARING, { list: [{ ...march, mapType: MapType.FARM }] });
  await game.run(300);
  await game.tap('敌袭');
  await game.run(2000);
  const rows = game.texts().filter((text) => /孙策|吕布|后抵达|后攻城/.test(text));
  // The times start at 50 seconds and at 350, which is 00:05:50. About 2.3 seconds pass before the
  // texts are read, so both must be in their forties.
  expect(rows.join(' ')).toMatch(/^<b>孙策 00:00:4\d 后抵达 吕布 00:05:4\d 后攻城$/);

  const led = intercept(
    EventName.OPEN_MAP_TRUCE_TOKEN_PANEL,
    EventName.OPEN_CO_DEFENSE_ARMY_PANEL,
    EventName.ENTER_WARFARE_MAP,
  );
  // The truce and the help belong to the war, whose target is the player's city. The march goes to
  // a farm, so its row has the go button, which leads to the target (3,4), while the text of its
  // origin leads to (8,9).
  for (const text of ['免战', '求援', '前往', '来自：(8,9)']) await game.tap(text);
  expect(led).toMatchObject([
    [EventName.OPEN_MAP_TRUCE_TOKEN_PANEL, undefined],
    [EventName.OPEN_CO_DEFENSE_ARMY_PANEL, RoleManager.selfPlayerVo.userId],
    [EventName.ENTER_WARFARE_MAP, { pos: { x: 3, y: 4 } }],
    [EventName.ENTER_WARFARE_MAP, { pos: { x: 8, y: 9 } }],
  ]);

  // A march is deleted by its own id, a war by that of its attacker. The panel must outlast the
  // first deletion and close with the second.
  game.server.send(M_QUEUE_DELETE_WARING, { list: [5] });
  await game.run(300);
  expect([game.texts().includes('吕布'), game.texts().includes('<b>孙策')]).toEqual([true, false]);
  game.server.send(M_CITY_BATTLE_WARN_DELETE, { atkId: 7 });
  await game.run(300);
  expect(game.find(MapWarningPanel)).toBeNull();
});

test('a wave of barbarians is listed only while it is ahead', async () => {
  const game = await enterWorld();
  const wave = { waveIndex: 3, nextAttackTime: game.server.now() + 60 };
  game.server.send(M_NANBAN_INVASION, { ...wave, stage: 2, isAttack: 1 });
  await game.run();
  await game.tap('敌袭');
  await game.run(300);
  // The row of a wave has no truce button, as no player attacks.
  expect([game.texts().includes('南蛮大军第3波'), game.texts().includes('免战')]).toEqual([true, false]);

  PopPanelManager.closePanel('warMap.MapWarningPanel');
  // Takes back the 60 seconds by which the wave was ahead. No message tells the client of it, so
  // the panel has to find an empty list when it opens, and close itself.
  NanbanInvasionManager.getInstance().nextAttackTime -= 60;
  await game.tap('敌袭');
  await game.run(300);
  expect(game.find(MapWarningPanel)).toBeNull();
});

test('an attack that has come while the connection was lost no longer warns', async () => {
  const game = await enterWorld();
  const warns = () => game.texts().includes('敌袭');
  game.server.send(M_QUEUE_UPDATE_WARING, { list: [{ id: 5, name: '孙策', arrivalTime: game.server.now() + 2 }] });
  await game.run(300);
  expect(warns()).toBe(true);
  game.server.drop();
  // The first of the two commands came from `enterWorld`, so the second is the login after the
  // lost connection.
  await game.until(() => game.server.sentOf(C_ENTER_WORLD).length === 2, 'the next login');
  await game.run(1000);
  expect(warns()).toBe(false);
});

test("a fight's badge counts on after it was off the stage, and stops at its last second", async () => {
  const game = await enterWorld();
  const { stage } = game.engine;
  // The half second keeps the checks away from the change of a second. 4.5 seconds left are shown
  // as 5.
  const end = GameManager.getInstance().clientTime + 4.5;
  const city = Object.defineProperty(new MapVo(), 'countryWarFightEndTime', { value: end });
  const badge = stage.addChild(MapCountryWarFightTime.getItem());
  badge.setData(city);
  expect(badge.gTxtTime.text).toBe('激战中 00:00:05');
  // The countdown pauses for two seconds off the stage, but the time of the fight goes on. About
  // 2.5 seconds are left when the badge returns, so it runs out within the next six and keeps its
  // last text.
  badge.removeFromParent();
  await game.run(2000);
  stage.addChild(badge);
  await game.run(6000);
  expect(badge.gTxtTime.text).toBe('激战中 00:00:01');
});
