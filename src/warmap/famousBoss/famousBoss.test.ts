/*
 * Plays the hunt with a started client against the sandbox server, and checks the manager's state
 * as well as the texts on the screen. The first test follows one hunt from the first attack to the
 * reward and on to the next start, so its steps depend on each other's order. The second removes
 * the boss while a purchase awaits its answer. The third runs without a hunt and sets the level
 * and the award bands directly.
 */
import { expect, test } from 'vitest';
import { LAIRS } from '#content/features/warmap/lairs';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MapType } from '#core/const/MapType';
import { Image } from '#core/picture/Image';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { RoleManager } from '#player/role/RoleManager';
import { Mailbox } from '#sandbox/game/mail/sendMail';
import { clearTile, tileAt } from '#sandbox/game/warmap/tiles';
import { enterWorld } from '#test/game/startClient';
import { WarAcitvityIconBar } from '../activity/WarAcitvityIconBar';
import { FamousBossAttackRecordView } from './FamousBossAttackRecordView';
import { FamousBossDetailPanel } from './FamousBossDetailPanel';
import { FamousBossManager } from './FamousBossManager';
import { M_FAMOUS_BOSS_INFO, M_FAMOUS_BOSS_RANK_AWARD } from './messages';

const hunt = () => FamousBossManager.getInstance();
/**
 * A boss's lair less than 15 tiles from (120, 160).
 */
const pos = LAIRS.find(({ x, y, type }) => type === MapType.FAMOUS_BOSS && Math.hypot(x - 120, y - 160) < 15)!;

test('attacks hurt the boss, enter the ranking and the records, run out, are bought and are rewarded', async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  // Goes to the boss's tile with its menu open, then opens the detail window from that menu.
  const openBoss = async () => {
    GameDispatcher.send(EventName.ENTER_WARFARE_MAP, { pos, showMenu: true });
    await game.run(3500);
    await game.tap('讨伐');
    await game.run(400);
  };
  game.server.gm('famous hunt');
  await game.run(300);
  // The health before any attack, from which the damage is worked out later.
  const atFirst = hunt().bosses.find(({ posX, posY }) => posX === pos.x && posY === pos.y)!.leftHp;
  const attack = async () => {
    GameDispatcher.send(EventName.MAP_START_ATTACK, { embattleId: 1, posX: pos.x, posY: pos.y });
    await game.run(3000);
  };
  await attack();
  // Skips the army's march, so that it is home again before the next attack.
  game.server.skip(90);
  await game.run(2000);
  // Closes the window with the loot that the army has brought home.
  await game.tap({ x: 320, y: 1000 });
  // After this attack none is left, which the count of 0 in the detail window confirms below.
  await attack();
  game.server.skip(10);
  await game.run(300);
  const [record] = hunt().attackBossRecordList;
  expect(record.leftHp).toBeLessThan(atFirst);

  const bar = game.find(WarAcitvityIconBar)!;
  await game.tap(bar.children.find((child) => child instanceof Image)!);
  // The icon opens the records, and following one to its boss closes them again.
  expect(game.find(FamousBossAttackRecordView)?.height).toBe(201);
  await game.tap('前往');
  expect(game.find(FamousBossAttackRecordView)).toBeNull();

  await openBoss();
  // The player is the only one who attacks, so his damage in the ranking must equal the health
  // that the boss has lost.
  expect([hunt().myRankvo?.hurt, game.texts().includes('剩余次数：0')]).toEqual([atFirst - record.leftHp, true]);
  const gold = RoleManager.selfPlayerVo.goldCoin;
  // With no attack left, this tap asks about a purchase instead of starting an attack. Confirming
  // costs 20 gold and only raises the count to 1; the attack isn't used yet.
  await game.tap('讨伐');
  await game.tap('确定');
  await game.run(300);
  expect([gold - RoleManager.selfPlayerVo.goldCoin, game.texts().includes('剩余次数：1')]).toEqual([20, true]);

  // Takes the clock past the end of the hunt, which closes the window, empties the records and
  // sends the reward by mail.
  game.server.skip(80);
  await game.run(2000);
  expect([game.find(FamousBossDetailPanel), hunt().attackBossRecordList]).toEqual([null, []]);
  expect([...game.server.state(Mailbox).letters.values()].pop()?.mailTitle).toBe('名将讨伐奖励');

  // The countdown to the next hunt ends when the hunt begins.
  const start = hunt().nextStartTime;
  const isRunning = [];
  for (const left of [5, 0]) {
    // Skips to 5 seconds before the start and then to the start itself. The short run after the
    // first skip must not reach the start, or the first value would already be true.
    game.server.skip(start - left - game.server.now());
    await game.run(1500);
    isRunning.push(hunt().isRunning);
  }
  expect(isRunning).toEqual([false, true]);
});

test('no attack is bought on a boss who fell while the question was open', async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  game.server.gm('famous hunt');
  // Nine used attacks and none bought leave 0, so that the second tap below brings up the
  // question.
  game.server.send(M_FAMOUS_BOSS_INFO, { bossInfoVo: { posX: pos.x, posY: pos.y, usedCount: 9 } });
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP, { pos, showMenu: true });
  await game.run(3500);
  await game.tapAll(['讨伐', '讨伐'], 500);
  const gold = RoleManager.selfPlayerVo.goldCoin;
  // The boss disappears before the answer, so confirming must cost no gold and must say that the
  // target is gone.
  clearTile(game.server, tileAt(game.server, pos));
  await game.run(300);
  await game.tap('确定');
  await game.run(500);
  expect([RoleManager.selfPlayerVo.goldCoin, game.texts().includes('目标已消失')]).toEqual([gold, true]);
});

test('a level at the cap may attack and one above may not; a band of ranks is a row for each', async () => {
  const game = await enterWorld();
  // The area's cap is 60, and the cap itself is still allowed.
  for (const [level, may] of [
    [60, true],
    [61, false],
  ] as const) {
    MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = level;
    expect(hunt().checkExpeditionCondition({ posX: pos.x, posY: pos.y })).toBe(may);
  }
  // The bands give rank 1, then 4, 5 and 6, and nothing for the reversed one. Ranks 2 and 3 have
  // no band and get no row.
  const rankAwaradList = [
    [1, 1],
    [4, 6],
    [9, 8],
  ].map(([maxRank, minRank]) => ({ maxRank, minRank }));
  game.server.send(M_FAMOUS_BOSS_RANK_AWARD, { rankAwaradList });
  await game.run();
  expect(hunt().bossRankAwardVoArray.map(({ rank }) => rank)).toEqual([1, 4, 5, 6]);
});
