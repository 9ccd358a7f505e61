/*
 * Plays the god weapon features from end to end in a client joined to a sandbox server: tapping
 * buttons, letting time run, then comparing the client's records with what the server received or
 * holds. Most tests start from openSabre or add a weapon by a gm command, while the first one
 * activates a weapon through the windows. Because answers and windows take time, each action is
 * followed by a run of the game before anything is checked.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { EmbattleId } from '#core/const/EmbattleId';
import { HandlerType } from '#core/const/HandlerType';
import { MoneyId } from '#core/money/MoneyId';
import { Manager } from '#core/state/Manager';
import { M_FIGHT_DATA_LIST } from '#fight/data/messages';
import { FightGodWeaponLay } from '#fight/hud/FightGodWeaponLay';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import { seriesFight } from '#sandbox/game/battle/makeBattle';
import { SHOW_FIGHT } from '#sandbox/game/battle/showFights';
import { fightOut, sideOfTeam } from '#sandbox/game/battle/sides';
import { armyOf, tellArmy } from '#sandbox/game/warmapArmy/Armies';
import { enterWorld } from '#test/game/startClient';
import type { Page } from '#ui/window/PageTabs';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WALL_ARMY } from '#warmap/army/armyRules';
import { MapEmbattlePanel } from '#warmap/army/MapEmbattlePanel';
import { GodWeaponChangeLevelUpVo } from './configs';
import { GodWeaponChangeTaskStatus, SIGNET_ITEM } from './constants';
import { GodWeaponChangePanel } from './GodWeaponChangePanel';
import { GodWeaponMainView } from './GodWeaponMainView';
import { GodWeaponManager } from './GodWeaponManager';
import { GodWeaponPreviewView } from './GodWeaponPreviewView';
import { GodWeaponRebirthPrePanel } from './GodWeaponRebirthPrePanel';
import { GodWeaponSelectIcon } from './GodWeaponSelectIcon';
import { GodWeaponSelectListItem, GodWeaponSelectView } from './GodWeaponSelectView';
import { GodWeaponSignetPanel } from './GodWeaponSignetPanel';
import { GodWeaponListItem } from './GodWeaponTabView';
import { C_GODWEAPON_CHANGE_TASK_GET, C_GODWEAPON_SKILLUP } from './messages';
import {
  GodWeaponCastingTabView,
  GodWeaponLevelUpTabView,
  GodWeaponRefineTabView,
  GodWeaponSkillTabView,
} from './raisePages';
import { talentText } from './weaponTexts';

type Played = Awaited<ReturnType<typeof enterWorld>>;

const manager = () => GodWeaponManager.getInstance();
/**
 * The weapon with id 1, looked up afresh at each call, so no test holds on to an old record.
 */
const sabre = () => manager().getGodWeaponVoById(1)!;
const inBag = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);

/**
 * Taps the steps in order, with time after each for windows and answers. The arguments are
 * evaluated before the first tap, so a component that one step brings up can't be found within the
 * same call; it needs a new call, or a step given as text.
 */
async function tap(game: Played, ...steps: Parameters<Played['tap']>[0][]): Promise<void> {
  for (const step of steps) {
    await game.tap(step);
    await game.run(600);
  }
}

/**
 * Gives the player weapon 1 at the wanted level and opens its window on the first page. The run
 * after the gm command lets the client learn of the weapon before the window asks for it.
 */
async function openSabre(level: number): Promise<[Played, GodWeaponMainView]> {
  const game = await enterWorld({ start: 'late', gm: true });
  game.server.gm(`add weapon 1 ${level}`);
  await game.run(300);
  GameDispatcher.send(EventName.OPEN_GOD_WEAPON_MAINVIEW, { weaponId: 1, index: 0 });
  await game.run(500);
  return [game, game.find(GodWeaponMainView)!];
}

test('a weapon is activated, raised on every track, and reborn with all that it cost', async () => {
  const game = await enterWorld({ start: 'late' });
  // Counted before the first activation and again after the rebirth, where the two must be equal.
  const materials = () => [MoneyId.GOD_WEAPON_SBFS, MoneyId.GOD_WEAPON_LSS, SIGNET_ITEM].map(inBag);
  const before = materials();
  HandlerUtil.doHandler(HandlerType.OPEN_GOD_WEAPON);
  await game.run(600);
  await tap(game, game.find(GodWeaponListItem)!, '激活');
  expect(game.find(GodWeaponPreviewView)).toBeNull();
  const view = game.find(GodWeaponMainView)!;
  // A weapon fresh from activation has nothing to undo and is too low for a skill level, so
  // neither the rebirth window nor a skill command may appear.
  await tap(game, view.gBtnRebirth, '技能');
  await tap(game, game.find(GodWeaponSkillTabView)!.gBtnRaise);
  expect([game.find(GodWeaponRebirthPrePanel), game.server.sentOf(C_GODWEAPON_SKILLUP)]).toEqual([null, []]);

  // In the order of the window's tabs, so the index selects the page. The level page must come
  // first: the skill page refused the weapon at level 1 and accepts it at level 2.
  const pages = [GodWeaponLevelUpTabView, GodWeaponSkillTabView, GodWeaponRefineTabView, GodWeaponCastingTabView];
  for (const [index, Page] of pages.entries()) {
    view.setIndex(index);
    await game.run(100);
    await tap(game, game.find<InstanceType<typeof Page>>(Page)!.gBtnRaise);
  }
  await tap(game, view.gBtnSignet, '铭刻');
  // Each track has gone up one step from 1, and one signet has been added.
  expect(sabre()).toMatchObject({ level: 2, skillLevel: 2, refineLevel: 2, castingLevel: 2, hadUseSignet: 1 });
  // The manager's figure and the one in the player's record have to agree.
  expect([manager().getGodWeaponFight(1), RoleManager.selfPlayerVo.godWeaponFight]).toEqual([6400, 6400]);
  expect(talentText(sabre()).match(/#22e122/g)).toHaveLength(1);

  game.find(GodWeaponSignetPanel)!.close();
  await tap(game, view.gBtnRebirth);
  const rebirth = game.find(GodWeaponRebirthPrePanel)!;
  // The box is ticked before the button is tapped, and the last tap confirms. Rebirth resets the
  // levels and signets but leaves the weapon activated.
  await tap(game, rebirth.gTickArea, rebirth.gBtnRebirth, '确定');
  expect([sabre().isAction, sabre().isRaised, materials()]).toEqual([true, false, before]);
});

test('a selected form shows in the window below and goes into battle; a logout forgets it', async () => {
  const [game, view] = await openSabre(5);
  // The spy is in place before the form changes, so its last call shows what the window beneath
  // the form panel drew.
  const shown = vi.spyOn(view.gModel, 'show');
  await tap(game, view.gBtnChange, '激活', '升级');
  await tap(game, game.find(GodWeaponChangePanel)!.gBtnSelect);
  // Activation puts the form at level 1 and the upgrade at level 2.
  expect([sabre().changeId, manager().getChangeVo(101)?.level]).toEqual([101, 2]);
  expect(shown).toHaveBeenLastCalledWith(manager().getChangeVo(101)?.modelId, 0, 0);

  PopPanelManager.closeAll();
  GameDispatcher.send(EventName.OPEN_HERO_BATTLE_PANEL, { embattleId: EmbattleId.NORMAL_ONE });
  await game.run(600);
  await tap(game, game.find(GodWeaponSelectIcon)!);
  await tap(game, game.find(GodWeaponSelectListItem)!);
  game.find(GodWeaponSelectView)!.close();
  await game.run(300);
  PopPanelManager.closeAll();
  await game.run(300);
  const wakes = vi.spyOn(FightGodWeaponLay.getInstance(), 'playPreAtkEffect');
  const team = sideOfTeam(game.server, EmbattleId.NORMAL_ONE);
  // The enemy must survive until the weapon has its rage.
  const dummy = { ...team.fighters[0], attack: 1, troops: 1e7, maxTroops: 1e7 };
  const outcome = fightOut(game.server, team, { leader: team.leader, fight: 1, fighters: [dummy] });
  game.server.send(M_FIGHT_DATA_LIST, { list: [seriesFight(outcome, SHOW_FIGHT)] });
  // Runs in steps of 1000, at most 120 of them, and stops as soon as the effect has been played.
  for (let second = 0; second < 120 && !wakes.mock.calls.length; second++) await game.run(1000);
  await game.run(3000);
  // The first argument is 101, the form's id, which shows that the selection reached the battle.
  expect(wakes.mock.calls[0].slice(0, 2)).toEqual([101, 1]);

  // The weapon can still be found after the player is forgotten, but without its progress.
  Manager.forgetPlayer();
  expect([sabre().isAction, sabre().changeId, manager().getChangeVo(101)?.isActive]).toEqual([false, 0, false]);
});

test("a task's reward counts as taken only once the server agrees, and all of them earn the form", async () => {
  const [game, view] = await openSabre(5);
  const form = manager().getChangeVo(103)!;
  // Four raises from level 5 and one signet make progress on the tasks of form 103. The same
  // button is tapped each time.
  await tap(game, ...Array(4).fill(game.find(GodWeaponLevelUpTabView)!.gBtnRaise), view.gBtnSignet, '铭刻');
  game.find(GodWeaponSignetPanel)!.close();
  await tap(game, view.gBtnChange, '激活', '升级', '九霄雷锤');
  expect(form.taskComplete).toBe(4);

  // Lowers the city level on the server alone. The client still offers the reward, so the command
  // goes out once, and the task must stay claimable when the server refuses.
  game.server.player.mainCityLv.value = 14;
  await tap(game, '领取');
  expect(game.server.sentOf(C_GODWEAPON_CHANGE_TASK_GET)).toHaveLength(1);
  expect(form.activeTaskList[0].status).toBe(GodWeaponChangeTaskStatus.CANRECEIVE);
  game.server.player.mainCityLv.value = 50;
  // With the level back up, the refused reward is claimed along with the other three, and then the
  // form can be activated.
  await tap(game, '领取', '领取', '领取', '领取', '激活');
  expect([form.isActive, form.level]).toEqual([true, 1]);
});

test('a form without levels shows the price of its activation', async () => {
  const [game] = await openSabre(1);
  const price = { tid: MoneyId.GOD_WEAPON_SBZL, num: 1_000_000 };
  const row = new GodWeaponChangeLevelUpVo(1, { weapon_id: 101, level: 0, item_cost: [price] });
  // Only level 0 has a row, so the form has a price of activation but no level to reach
  // afterwards.
  vi.spyOn(manager(), 'getChangeLvUpConfByIdAndLv').mockImplementation((_, level) => (level ? null : row));
  GameDispatcher.send(EventName.OPEN_GODWEAPON_CHANGE_PANEL, { id: 1, index: 0 });
  await game.run(500);
  // The player has less than the million asked for, so the cost row names this item as the one
  // that is short.
  expect(game.find(GodWeaponChangePanel)!.gCosts.short?.tid).toBe(price.tid);
});

test("an army can't take another's weapon, and keeps its own whatever the server says meanwhile", async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  game.server.gm('add weapon 1 5');
  const carried = () => [1, 2].map((id) => armyOf(game.server, id).godWeaponId);
  for (const id of [1, 2]) {
    GameDispatcher.send(EventName.OPEN_MAP_EMBATTLE_PANEL, id);
    await game.run(600);
    await tap(game, game.find(GodWeaponSelectIcon)!);
    await tap(game, game.find(GodWeaponSelectListItem)!);
    // The notice says that another team already carries the weapon. It must appear for the second
    // army and not for the first.
    expect(game.texts().includes('该神兵已由其他队伍携带')).toBe(id === 2);
    game.find(GodWeaponSelectView)!.close();
    // Sends the army's old record, as when the answer to an earlier change comes late.
    tellArmy(game.server, armyOf(game.server, id));
    await game.run(300);
    PopPanelManager.closeAll();
    await game.run(300);
  }
  // Army 1 still has weapon 1 in spite of the late record, and army 2 has none.
  expect(carried()).toEqual([1, 0]);
});

test('a weapon goes with its army to the wall, however briefly it has been chosen', async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  game.server.gm('add weapon 1 5');
  GameDispatcher.send(EventName.OPEN_MAP_EMBATTLE_PANEL, 1);
  await game.run(600);
  await tap(game, game.find(GodWeaponSelectIcon)!);
  await tap(game, game.find(GodWeaponSelectListItem)!);
  game.find(GodWeaponSelectView)!.close();
  await game.run(300);
  await tap(game, game.find(MapEmbattlePanel)!.gBtnSwitch);
  // The weapon has left army 1 and is now with the wall army.
  expect([1, WALL_ARMY].map((id) => armyOf(game.server, id).godWeaponId)).toEqual([0, 1]);
});
