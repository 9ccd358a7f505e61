/*
 * Plays the tower through the real client against a sandbox server: windows are opened by events,
 * buttons are tapped by their visible texts, and the outcome is read from the manager, the screen
 * and the commands sent. The cases cover winning, replays, awards, sweeps, bought attempts,
 * defeat, a refused battle, late data and names with markup. The taps and counts rely on the
 * sandbox's starting state, in which four floors are passed and three attempts are left.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { FightController } from '#fight/control/FightController';
import { FightManager } from '#fight/data/FightManager';
import { ResultPanel } from '#fight/result/show/ResultPanel';
import { ComEmbattlePanel } from '#hero/team/challenge/ComEmbattlePanel';
import { RoleManager } from '#player/role/RoleManager';
import { Refused } from '#sandbox/game/refusal';
import { Tower } from '#sandbox/game/tower/tower.answers';
import { seeFightOut, tapAll } from '#test/game/challenges';
import { enterWorld } from '#test/game/startClient';
import { ComBuyTimesPanel } from '#ui/buyTimes/ComBuyTimesPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_THOUSAND_FLOORS_TOWER_BATTLE,
  C_THOUSAND_FLOORS_TOWER_FLOOR_INFO,
  M_THOUSAND_FLOORS_TOWER_REPORT,
} from './messages';
import { ThousandFloorsTowerManager } from './ThousandFloorsTowerManager';
import { ThousandFloorsTowerPanel } from './ThousandFloorsTowerPanel';
import { ThousandFloorsTowerRecordPanel } from './ThousandFloorsTowerRecordPanel';

const tower = () => ThousandFloorsTowerManager.getInstance();

/**
 * Enters the game and opens the tower; the 600 gives the window time to appear before the first
 * tap.
 */
async function openTower() {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_THOUSAND_FLOORS_TOWER_PANEL);
  await game.run(600);
  return game;
}

test('the next floor is won without an attempt, both passes are watched, and its award is claimed once', async () => {
  const game = await openTower();
  await tapAll(game, '第6层');
  expect(game.texts()).toContain('请先通关前面的楼层');
  // Floor 6 is locked while 5 is unbeaten, and the client turns the tap down itself without asking
  // the server.
  expect(game.server.sentOf(C_THOUSAND_FLOORS_TOWER_FLOOR_INFO)).toEqual([]);

  await tapAll(game, '点击挑战', '布阵', '一键上阵', '开战');
  expect(await seeFightOut(game)).toContain('已通关千层塔第5层');
  // The floor rose from 4 to 5 while the three attempts stayed, so a first win is free. The panel
  // is open again after the fight.
  expect([tower().passFloor, tower().remainTimes, !!game.find(ThousandFloorsTowerPanel)]).toEqual([5, 3, true]);

  // After the win floor 5 is the one open to a sweep. Its record window offers the holder's fight
  // and the player's own, and neither replay may show the victory text again.
  for (const button of ['gBtnMinView', 'gBtnMyView'] as const) {
    await tapAll(game, '可扫荡', '记录');
    await tapAll(game, game.find(ThousandFloorsTowerRecordPanel)![button]);
    expect(await seeFightOut(game)).not.toContain('已通关千层塔第5层');
  }

  // Noted after the fight, so the difference below holds the claimed award alone.
  const { goldCoin } = RoleManager.selfPlayerVo;
  expect(tower().isShowBubble()).toBe(true);
  await tapAll(game, '通关奖励', '领取');
  expect([RoleManager.selfPlayerVo.goldCoin - goldCoin, tower().isShowBubble()]).toEqual([50, false]);
});

test('a victory leads on to the next floor, but not to one that costs an attempt', async () => {
  const game = await openTower();
  const view = () => game.find(ResultPanel)!;
  // Waits for the result of a fight, skipping what is left of it if no result has come by then.
  // The last 2500 lets the result window finish before its texts and buttons are used.
  const win = async () => {
    await game.run(6000);
    if (!view()) await game.tap('跳过');
    await game.until(view, 'the result');
    await game.run(2500);
  };
  await tapAll(game, '点击挑战', '布阵', '一键上阵', '开战');
  await win();
  await game.tap('下一层');
  await win();
  expect([tower().passFloor, game.texts().includes('已通关千层塔第6层')]).toEqual([6, true]);
  // Kept now, while the win on floor 6 is the latest fight, because the next fight may replace it
  // on the controller.
  const { showTeam } = FightController.getInstance();
  await tapAll(game, view().gBtnSure);

  await tapAll(game, '第5层', '挑战');
  await win();
  // Floor 5 was already passed, so fighting it again takes one of the three attempts and the
  // result offers no next floor.
  expect([tower().remainTimes, game.texts().includes('下一层')]).toEqual([2, false]);

  // If he had lost on the next floor, a button would have opened his team.
  await tapAll(game, view().gBtnSure);
  showTeam?.();
  await game.run(600);
  expect(game.find(ComEmbattlePanel)).not.toBeNull();
});

test('sweeps use the attempts up; then more are offered at rising prices, and at last none', async () => {
  const game = await openTower();
  // One attempt bought and three used leave 3 + 1 - 3 = 1, enough for a single sweep.
  game.server.state(Tower).bought = 1;
  game.server.state(Tower).used = 3;
  // Sent again so that the client takes over the state just changed on the server.
  GameDispatcher.send(EventName.GAME_START);
  await game.run(600);
  const sweep = async () => {
    PopPanelManager.closeAll();
    GameDispatcher.send(EventName.OPEN_THOUSAND_FLOORS_TOWER_PANEL);
    await game.run(600);
    await tapAll(game, '第4层', '扫荡');
  };
  await sweep();
  expect(tower().remainTimes).toBe(0);
  await game.tap({ x: 320, y: 1000 });
  // With no attempt left, this sweep opens the offer to buy some instead of starting a battle.
  await sweep();
  const { goldCoin } = RoleManager.selfPlayerVo;
  const offer = game.find(ComBuyTimesPanel)!;
  offer.gStepper.text = 4;
  await tapAll(game, offer.gBtnBuy);
  // One had been bought before, so these four cost 100, 150, 200 and 250, together 700.
  expect([goldCoin - RoleManager.selfPlayerVo.goldCoin, tower().remainTimes]).toEqual([100 + 150 + 200 + 250, 4]);

  // Sets the client's own count back to 0, so the next sweep finds neither attempts nor any left
  // to buy.
  tower().remainTimes = 0;
  await sweep();
  expect(game.texts()).toContain('挑战次数不足');
  // The first of the three sweeps is the only one that reached the server.
  expect(game.server.sentOf(C_THOUSAND_FLOORS_TOWER_BATTLE)).toHaveLength(1);
});

test('a lost fight leads back to the tower, and costs neither floor nor attempt', async () => {
  const game = await enterWorld({ gm: true });
  // Puts the player at floor 58, where the team that is set up automatically loses.
  game.server.gm('set tower 58');
  GameDispatcher.send(EventName.OPEN_THOUSAND_FLOORS_TOWER_PANEL);
  await game.run(600);
  await tapAll(game, '可扫荡', '布阵', '一键上阵', '开战');
  await seeFightOut(game);
  expect([tower().passFloor, tower().remainTimes, !!game.find(ThousandFloorsTowerPanel)]).toEqual([58, 3, true]);
});

test('a battle that is refused can be asked for again at once', async () => {
  const game = await openTower();
  // Answers the battle command with a refusal, so the client has to leave the fight it was about
  // to begin.
  game.server.instead(C_THOUSAND_FLOORS_TOWER_BATTLE, () =>
    game.server.send(M_THOUSAND_FLOORS_TOWER_REPORT, { result: Refused.BUSY }),
  );
  await tapAll(game, '点击挑战', '布阵', '一键上阵', '开战');
  expect(FightManager.getInstance().isFight).toBe(false);
  await tapAll(game, '点击挑战', '挑战');
  // The second command shows that the refusal did not leave the client waiting or blocked.
  expect(game.server.sentOf(C_THOUSAND_FLOORS_TOWER_BATTLE)).toHaveLength(2);
});

test('the next floor is in view also when the floors come after the window', async () => {
  const game = await enterWorld({ start: 'late' });
  // Empties the tower, so that the window opens with a list of no rows.
  Object.assign(tower(), { maxFloor: 0, passFloor: 0 });
  GameDispatcher.send(EventName.OPEN_THOUSAND_FLOORS_TOWER_PANEL);
  await game.run(600);
  // Brings the floors while the window is open. The panel must then scroll by itself to the row
  // that bears the challenge text.
  GameDispatcher.send(EventName.GAME_START);
  await game.run(600);
  expect(game.texts()).toContain('点击挑战');
});

test("the record holder's name is no markup", async () => {
  const game = await openTower();
  // Every rival gets the name, so it does not matter which of them holds the record.
  for (const rival of game.server.world.rivals) Object.assign(rival, { name: '<b>贼</b>' });
  await tapAll(game, '点击挑战', '记录');
  // The tags have to appear as plain characters; read as markup, they would vanish from the text.
  expect(game.texts().filter((text) => text === '最低战力通关：<b>贼</b>')).toHaveLength(2);
});
