/*
 * Plays the trial through a client and a sandbox server, tapping buttons by their text or by their
 * member. The tests cover a won floor with its buff, reset and sweep, fallen heroes, refused
 * awards, a late offer of a buff, the team for a sweep and the state above the last floor. Server
 * state is set by GM commands or changed directly; in the latter case the client has to ask for
 * the data again before it knows.
 */
import { expect, test } from 'vitest';
import { goBack } from '#boot/host/goBack';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HeroManager } from '#hero/own/HeroManager';
import { ownHero, removeHero, tellHero } from '#sandbox/game/hero/owning';
import { Refused, refuse } from '#sandbox/game/refusal';
import { Trial } from '#sandbox/game/trial/Trial';
import { seeFightOut, tapAll } from '#test/game/challenges';
import { enterWorld } from '#test/game/startClient';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { StageAwardItem } from '../stage/StageAwardWindow';
import { HeroTrialSweepPanel, TrialBuffSelectPanel } from './dialogs';
import { HeroTrialManager } from './HeroTrialManager';
import { HeroTrialPanel } from './HeroTrialPanel';
import { C_TRIAL_RECEIVE_FLOOR_AWARD } from './messages';
import { TrialEmbattlePanel } from './TrialEmbattlePanel';

const manager = () => HeroTrialManager.getInstance();
/**
 * Read anew on each call, so that the values before and after a fight can be compared.
 */
const troops = () => manager().team.map(({ leftBingli }) => leftBingli);

async function enterTrial(...commands: string[]) {
  const game = await enterWorld({ start: 'late', gm: true });
  // The commands run before the trial is opened, so its first data already reflect them.
  for (const command of commands) game.server.gm(command);
  GameDispatcher.send(EventName.OPEN_HERO_TRIAL_PANEL);
  await game.run(1000);
  return { game, panel: game.find(HeroTrialPanel)! };
}

test('a won floor brings a buff and an award, and its losses last until the reset, after which it is swept', async () => {
  const { game, panel } = await enterTrial();
  GameDispatcher.send(EventName.SHOW_TRIAL_FLOOR_VIEW, 70);
  await game.run(600);
  await tapAll(game, '布阵', '一键上阵');
  // Taken after the team is filled and before the fight, as the measure for the losses and for the
  // reset.
  const full = troops();
  await tapAll(game, '开战');
  expect(await seeFightOut(game)).toContain('已通过武将试炼第70关');
  expect(troops()).not.toEqual(full);

  const attack = () => manager().buffAttriDataList[0].value;
  const before = attack();
  // A tap beside the window: the choice must still be open afterwards.
  await game.tap({ x: 320, y: 60 });
  expect(game.find(TrialBuffSelectPanel)).toBeTruthy();
  await tapAll(game, '攻击加成');
  expect(attack()).toBeGreaterThan(before);
  expect(manager().getHeroTrialBubbleState()).toBe(true);

  await tapAll(game, panel.gBtnReset, '确定');
  // One comparison shows the whole reset: back on floor 1, no buffs, and the same troops as before
  // the fight.
  expect([manager().trialVo?.curFloorId, manager().buffAttriDataList, troops()]).toEqual([1, [], full]);
  // On floor 1 there is nothing to reset, so the second try only brings a message.
  await tapAll(game, panel.gBtnReset, '确定');
  expect(game.texts()).toContain('试炼正从第一关开始，无需重置');
  await tapAll(game, panel.gBtnSweep);
  await tapAll(game, game.find(HeroTrialSweepPanel)!.gBtnSweep);
  // The best floor is 70, so the sweep ends with 71 as the next one.
  expect(manager().trialVo?.curFloorId).toBe(71);
  expect(game.find(GetRewardTipsPanel)).toBeTruthy();
});

test('a fallen hero stays fallen when he changes, leaves the team, and is forgotten when he goes', async () => {
  const { game, panel } = await enterTrial();
  await tapAll(game, panel.gBtnEmbattle, '一键上阵');
  game.find(TrialEmbattlePanel)!.close();
  const [{ heroId }] = manager().team;
  // Changes the server alone. The request below brings the loss to the client.
  game.server.state(Trial).troops.set(heroId, 0);
  GameDispatcher.send(EventName.REQUEST_TRIAL_DATA);
  await game.run(600);
  // Sends the same hero to the client again. This update must not give him his troops back.
  tellHero(game.server, ownHero(game.server, heroId));
  GameDispatcher.send(EventName.SHOW_TRIAL_FLOOR_VIEW, 70);
  await game.run(600);
  // With the fallen hero gone from the team, the tap leads to the team window.
  await tapAll(game, '挑战');
  expect(game.find(TrialEmbattlePanel)).toBeTruthy();
  expect(HeroManager.getInstance().getBattleHeroIds(6)).not.toContain(heroId);
  // Filling the team by one button must pass over the fallen hero as well.
  await tapAll(game, '一键上阵');
  expect(manager().team.map((hero) => hero.heroId)).not.toContain(heroId);

  // Once the real hero is gone, the manager must drop his trial copy too, and not keep it as
  // fallen.
  removeHero(game.server, ownHero(game.server, heroId));
  await game.run(600);
  expect(manager().getTrialHeroVo(heroId)).toBeNull();
});

test('an award shows only once the server has given it, and a refused one can be claimed again', async () => {
  const { game, panel } = await enterTrial('set trial 71');
  await tapAll(game, panel.gBtnAward);
  const claim = game.find(StageAwardItem)!.gBtnGet;
  let asked = 0;
  // Takes the place of the server's handler, counting the requests and refusing each one.
  game.server.instead(C_TRIAL_RECEIVE_FLOOR_AWARD, () => {
    asked++;
    refuse(Refused.BUSY);
  });
  await tapAll(game, claim);
  expect(game.find(GetRewardTipsPanel)).toBeFalsy();
  await tapAll(game, claim);
  // The second request shows that the refusal has freed the button again.
  expect(asked).toBe(2);
});

test('the choice of a buff waits until a player who has left the trial comes back', async () => {
  const { game } = await enterTrial('offer trial');
  const isOffered = () => !!game.find(TrialBuffSelectPanel);
  // Clears what entering has already opened, so that a window found later comes from the new
  // visit.
  PopPanelManager.closeAll();
  // Answers now take longer than the 500 before goBack, so the player has left when they arrive.
  // The 1500 after it give them time to come in while he is away.
  game.delay = 1000;
  GameDispatcher.send(EventName.OPEN_HERO_TRIAL_PANEL);
  await game.run(500);
  goBack();
  await game.run(1500);
  expect(isOffered()).toBe(false);
  GameDispatcher.send(EventName.OPEN_HERO_TRIAL_PANEL);
  await game.run(1500);
  expect(isOffered()).toBe(true);
});

test("the team for a sweep leads to the next floor's enemies", async () => {
  const { game, panel } = await enterTrial();
  // After the reset the next floor is 1, which the last line expects to find in the title.
  await tapAll(game, panel.gBtnReset, '确定');
  GameDispatcher.send(EventName.SHOW_TRIAL_FLOOR_VIEW, 1);
  await game.run(600);
  PopPanelManager.closeAll();
  GameDispatcher.send(EventName.OPEN_HERO_TRIAL_PANEL);
  await game.run(600);
  await tapAll(game, panel.gBtnSweep);
  await tapAll(game, game.find(HeroTrialSweepPanel)!.gBtnEmbattle);
  await tapAll(game, game.find(TrialEmbattlePanel)!.gBtnEnemyEmbattle);
  expect(game.texts()).toContain('武将试炼 第1关');
});

test('above the last floor nobody can be fought until a reset', async () => {
  const { game, panel } = await enterTrial();
  // One above the highest floor means that each floor is passed and there is no next enemy.
  game.server.state(Trial).moveTo(manager().trialVo!.maxFloorId + 1);
  GameDispatcher.send(EventName.REQUEST_TRIAL_DATA);
  await game.run(600);
  await tapAll(game, panel.gBtnEmbattle);
  expect(game.texts()).not.toContain('开战');
  game.find(TrialEmbattlePanel)!.close();
  // The same button that offered no fight before must offer one after the reset.
  await tapAll(game, panel.gBtnReset, '确定', panel.gBtnEmbattle);
  expect(game.texts()).toContain('开战');
});
