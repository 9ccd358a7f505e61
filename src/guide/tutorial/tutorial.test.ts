/*
 * Plays the tutorial in a test game with its own server and compares what the player sees with
 * what the server has recorded. Some tests follow a new player from the start; others enter the
 * world and use `standAt` to jump to a stage. `follow` carries out the steps up to a stage or a
 * condition and returns the places it passed, such as 'HERO_PARTY 2'.
 */
import { expect, test, vi } from 'vitest';
import { LoginContoller } from '#boot/login/LoginContoller';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MoneyId } from '#core/money/MoneyId';
import { GameManager } from '#core/state/GameManager';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { FightManager } from '#fight/data/FightManager';
import { HeroManager } from '#hero/own/HeroManager';
import { BagView } from '#items/bag/BagView';
import { M_BAG_AWARD } from '#items/bag/messages';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { MainUI } from '#maincity/hud/MainUI';
import { MilitaryRankManager } from '#player/rank/MilitaryRankManager';
import { RoleManager } from '#player/role/RoleManager';
import { CityEnemyEmbattlePanel } from '#pve/campaign/attack/CityEnemyEmbattlePanel';
import { MapManager } from '#pve/campaign/data/MapManager';
import { CityMapUI } from '#pve/campaign/map/CityMapUI';
import { ExpeditionPanel } from '#pve/expedition/ExpeditionPanel';
import { countDeeds } from '#sandbox/game/deeds';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { HOUR } from '#sandbox/game/time';
import { follow, followTasks, logIn, placeOfGuide, startGuided } from '#test/game/followGuide';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { ThingTipIcon } from '#ui/redTip/ThingTipIcon';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { progress } from '../functionOpen/progress';
import { ChapterNotifyPanel } from '../task/chapter/ChapterNotifyPanel';
import { GuideArrow } from './GuideArrow';
import { GuideConst, guideIndexOf } from './GuideConst';
import { GuideManager } from './GuideManager';
import { GuidePreludePanel } from './GuidePreludePanel';
import { C_GUIDE_RECORD } from './messages';

const LAST = 'MAINCITY_UPGRADE_2';
/** The main task at which the test ends. Until then, a new player needs a day and ten levels. */
const LAST_TASK = 21;
/**
 * Keeps the name of each stage once, in the order of its first appearance: 'PRELUDE 1', 'PRELUDE
 * 2', 'HERO_PARTY 1' become PRELUDE, HERO_PARTY.
 */
const stagesOf = (path: readonly string[]) => [...new Set(path.map((place) => place.split(' ')[0]))];

async function logInAnew(game: TestGame): Promise<void> {
  LoginContoller.getInstance().refreshWebToLogin2();
  await logIn(game);
}

/**
 * Moves the record on the server and gives the client a second of game time to react.
 */
async function standAt(game: TestGame, stage: string, step = 1): Promise<void> {
  game.server.gm(`set guide ${guideIndexOf(stage, step)}`);
  await game.run(1000);
}

/**
 * Holds for a run in one go as well as for one with many logins, so it checks only results and not
 * the way to them.
 */
function expectAllTaught({ server }: TestGame): void {
  const player = RoleManager.selfPlayerVo;
  const city = MainCityManager.getInstance();
  const heroes = HeroManager.getInstance();
  // 0 would mean that no partner or camp has been chosen.
  expect([player.beautyHeroId, player.campid]).not.toContain(0);
  // The guided battles take the first five cities and stop before 202.
  expect([101, 102, 103, 104, 201, 202].map(progress.isCityPassed)).toEqual([true, true, true, true, true, false]);
  expect(countDeeds(server, 'summon')).toBe(12);
  expect(heroes.getOneHeroInfoMsg(GuideConst.FIRST_HERO_ID)?.baseEquipPropVos).toHaveLength(4);
  expect(countDeeds(server, 'strengthenEquip')).toBeGreaterThan(0);
  expect(heroes.getOneHeroInfoMsg(4013)).toBeTruthy();
  expect(MilitaryRankManager.getInstance().getcompletedTaskCount()).toBe(3);
  expect(city.getBuildLvById(MainCityMapId.PRODUCE_WOOD + 2)?.level).toBeGreaterThan(0);
  expect(city.getMainCityLv()).toBe(2);
  expect(progress.mainTask()?.id).toBe(2);
  // The finger must not lead the player to spend gold coins.
  expect(countDeeds(server, 'spend', { of: MoneyId.GOLD_COIN })).toBe(0);
}

test('the finger leads a new player through the first sixteen stages, and the task bar to the last task', async () => {
  const game = await startGuided();
  const start = game.server.now();
  const path = await follow(game, LAST);
  // The comparison covers the order too, so a skipped, repeated or swapped stage fails.
  expect(stagesOf(path)).toEqual(GuideConst.GUIDE_STAGE_ARRAY.slice(0, 16));
  expectAllTaught(game);
  expect(countDeeds(game.server, 'cityWin', { of: 102 })).toBe(1);
  expect(GameManager.getInstance().isStageGuideEnd).toBe(true);

  // The chapter's window has to appear on the way. Waiting for the last task alone wouldn't notice
  // its absence.
  await followTasks(game, () => game.find(ChapterNotifyPanel) !== null);
  await followTasks(game, () => progress.mainTask()?.id === LAST_TASK);
  // This is time on the server's clock, not the duration of the test.
  expect(game.server.now() - start).toBeLessThan(5 * HOUR);
  expect(countDeeds(game.server, 'spend', { of: MoneyId.GOLD_COIN })).toBe(0);
});

test('the lost battle and its second attempt are as hard as the window before them says', async () => {
  const game = await startGuided();
  // Read anew at each call, because a new battle is recognised by a different object.
  const fight = () => FightManager.getInstance().gfightVo;
  for (const [stage, isWon] of [
    ['BATTLE_5', false],
    ['BATTLE_6', true],
  ] as const) {
    // Stops at step 3 with the window open, before the battle begins, while the announced strength
    // can still be read.
    await follow(game, stage, () => placeOfGuide() === `${stage} 3` && game.find(CityEnemyEmbattlePanel) !== null);
    await game.run(500);
    const announced = ArrayUtls.sum(MapManager.getInstance().currentCityEnemyList, (enemy) => enemy.fight);
    const before = fight();
    // The previous battle's data may still be there, so the test waits until it is replaced.
    await follow(game, stage, () => fight() !== before);
    expect(fight()).toMatchObject({ defFight: announced, isWin: isWon });
  }
});

test('he may log in anew at every place that the server records', async () => {
  const game = await startGuided();
  const recorded = () => game.server.player.guideIndex;
  // Each round goes only as far as the next change of the record and then logs in, so every
  // recorded place up to step 6 of the last stage serves once as a starting point.
  while (recorded() <= guideIndexOf(LAST, 6)) {
    const before = recorded();
    await follow(game, LAST, () => recorded() !== before);
    await logInAnew(game);
  }
  expectAllTaught(game);
});

test('a reconnection begins the prelude anew, without a HUD and with nothing recorded', async () => {
  const game = await startGuided();
  await follow(game, 'PRELUDE', () => placeOfGuide() === 'PRELUDE 5');
  game.server.drop();
  await game.until(() => game.find(GuidePreludePanel), 'the opening');
  expect(game.find(MainUI)).toBeNull();
  // The client has sent no place during the prelude, which is why it begins anew and doesn't
  // continue at step 5.
  expect(game.server.sentOf(C_GUIDE_RECORD)).toEqual([]);

  await follow(game, 'PRELUDE', () => placeOfGuide() === 'HERO_PARTY 1');
  await game.until(() => game.find(GuideArrow), 'the finger');
  // This is the bag's button. While the finger points elsewhere, the tap must open nothing, which
  // the next checks confirm.
  await game.tap('背包');
  await game.run(500);
  expect(SceneManager.getInstance().inMainCityMap()).toBe(true);
  expect(PopPanelManager.hasOpenView()).toBe(false);
  // The first letter arrived before the HUD existed. Its red dot has to be there nevertheless.
  expect(game.find(MainUI)?.gBtnMail.children.some((part) => part instanceof ThingTipIcon)).toBe(true);
});

test('the later stages come as their functions are open, also on a slow line, and then the guide is over', async () => {
  const game = await enterWorld();
  game.delay = 1200;
  for (const stage of [
    'ARENA',
    'EXPEDITION',
    'ALTAR',
    'SCIENCE_UPGRADE',
    'THOUSAND_FLOORS_TOWER',
    'DAILY_COPY',
    'NATIONAL_CALL',
    'AFFAIR',
    'BEAUTY_HOME',
  ]) {
    // A window left over from the previous stage could keep the next one from starting.
    PopPanelManager.closeAll();
    await standAt(game, stage);
    // The path must contain this stage alone, without slipping into another.
    expect(stagesOf(await follow(game, stage))).toEqual([stage]);
  }
  await game.until(() => game.server.player.guideIndex === GuideConst.END_GUIDE_STAGE_INDEX, 'the last record');

  // The tutorial is over only for this account.
  GameDispatcher.send(EventName.CLEAR_GAME);
  // The manager is fetched after the event, so the check sees the state that a next account would
  // find.
  expect(GuideManager.getInstance().isAllGuideEnd).toBe(false);
});

test('what an army brings home waits until the stage is over', async () => {
  const game = await enterWorld();
  // The stage is running at this step, so the window for the reward has to queue.
  await standAt(game, 'BUILD_WOOD', 4);
  game.server.send(M_BAG_AWARD, { awardList: [{ tid: MoneyId.WOOD, count: 300 }] });
  await game.run(1000);
  expect(game.find(GetRewardTipsPanel)).toBeNull();
  // With the tutorial over, nothing holds the window back, and it opens once the screen has been
  // calm for a few ticks.
  game.server.gm(`set guide ${GuideConst.END_GUIDE_STAGE_INDEX}`);
  await game.until(() => game.find(GetRewardTipsPanel), 'the spoils');
});

test('a step whose control never comes ends its stage, and the next one starts', async () => {
  const game = await enterWorld();
  await standAt(game, 'BUILD_WOOD', 3);
  // Seven seconds are longer than the guide waits for a missing control.
  await game.run(7000);
  expect(placeOfGuide()).toBe('AUTO_BUILD 1');
  // The server has to know the new place too, or a login would lead back to the stage that was
  // given up.
  expect(game.server.player.guideIndex).toBe(guideIndexOf('AUTO_BUILD', 1));
});

test('who closes the window of a step is soon free to tap what he likes', async () => {
  const game = await enterWorld();
  await standAt(game, 'EXPEDITION', 2);
  await game.until(() => game.find(GuideArrow)?.visible, 'the finger');
  // The tap on the finger's target opens the window, which is then closed without doing what the
  // step asks.
  await game.tap(game.find(GuideArrow)!.gTarget);
  game.find(ExpeditionPanel)!.close();
  await game.run(2000);
  await game.tap('背包');
  await game.run(500);
  // The bag opens because the finger no longer holds the screen, and the record has moved on to
  // the stage after EXPEDITION.
  expect([game.find(BagView) !== null, game.server.player.guideIndex]).toEqual([true, guideIndexOf('ALTAR', 1)]);
});

test('who leaves the tavern while the network stands still is led on once his first hero has come', async () => {
  const game = await startGuided();
  await follow(game, 'HERO_PARTY', () => placeOfGuide() === 'HERO_PARTY 2');
  await game.until(() => game.find(GuideArrow)?.visible, 'the finger');
  await game.run(500);
  // The server hears nothing from here on, but the mock keeps each message, so the network seems
  // to stand still without losing any.
  const hear = vi.spyOn(game.server, 'hear').mockImplementation(() => {});
  await game.tap(game.find(GuideArrow)!.gTarget);
  PopPanelManager.closeAll();
  await game.run(8000);
  // The messages are taken out before the mock is restored, and then reach the real server in the
  // order in which they were sent.
  const late = hear.mock.calls.splice(0);
  hear.mockRestore();
  for (const [bytes, client] of late) game.server.hear(bytes, client);
  // The stage goes on to step 5 although its window was closed before the hero came.
  expect(await follow(game, 'HERO_PARTY', () => placeOfGuide() === 'BATTLE_4 1')).toContain('HERO_PARTY 5');
});

test('the wall is manned, and the prison shown when its city falls, also before its turn', async () => {
  const game = await enterWorld({ start: 'new' });
  for (const command of ['set level 9', 'pass cities 10', 'add hero 2002']) game.server.gm(command);
  // The commands have changed the player on the server. The new login makes the client load that
  // state.
  await logInAnew(game);
  await standAt(game, 'WALL_DEFECNCE');
  expect(await follow(game, 'WALL_DEFECNCE')).toContain('WALL_DEFECNCE 5');

  // The academy isn't open yet, so the stage has to wait.
  await standAt(game, 'SCIENCE_UPGRADE');
  PopPanelManager.closeAll();
  // The levels are raised directly on the server, so that the army can win the city.
  for (const hero of game.server.state(Heroes).owned.values()) hero.level = 120;
  GameDispatcher.send(EventName.SHOW_CITY_MAP);
  await game.run(2000);
  // Each tap opens what the next one needs: the attack, the line-up, the automatic placing of
  // heroes, and the start of the battle. The second between them lets the windows appear.
  for (const tap of [game.find(CityMapUI)!.gBtnAttack, '布阵', '一键上阵', '开战']) {
    await game.tap(tap);
    await game.run(1000);
  }
  expect(await follow(game, 'CELL_ROOM')).toContain('CELL_ROOM 4');
  // CELL_ROOM was shown before its turn, so the record must still name the stage that is waiting.
  // Otherwise that stage would be lost.
  expect(game.server.player.guideIndex).toBe(guideIndexOf('SCIENCE_UPGRADE', 1));
});
