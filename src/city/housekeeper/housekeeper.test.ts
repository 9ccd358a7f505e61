/*
 * Plays the housekeeper's features in a simulated game, partly through taps and partly through the
 * controller and commands. Commands need time to reach the server and come back, so the tests let
 * the game run before they check the result. Some tests prepare the server directly, through its
 * state or its `gm` commands, and then read the client's managers and the texts on the screen.
 */
import { expect, test } from 'vitest';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MoneyId } from '#core/money/MoneyId';
import { Manager } from '#core/state/Manager';
import { attempt } from '#core/wire/Attempt';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { City } from '#sandbox/game/city/City';
import { Housekeeper } from '#sandbox/game/housekeeper/housekeeper.answers';
import { enterWorld } from '#test/game/startClient';
import { CampManager } from '../camp/CampManager';
import { ScienceManager } from '../science/ScienceManager';
import { HousekeeperBtn } from './HousekeeperBtn';
import { HousekeeperController } from './HousekeeperController';
import { HousekeeperMainPanel } from './HousekeeperMainPanel';
import { HousekeeperManager } from './HousekeeperManager';
import { HousekeeperBuildView, HousekeeperRecruitView, HousekeeperResearchView } from './HousekeeperSettingsView';
import { HOUSEKEEPER_KINDS, HousekeeperStates, HousekeeperType, Manner } from './HousekeeperType';
import type { HousekeeperTypeItem } from './HousekeeperTypeItem';
import { C_AUTO_CHAMBERLAIN_STATES_CHANG } from './messages';

/**
 * Fetches the manager at each call, so that a test also gets the right one after
 * `Manager.forgetPlayer`.
 */
const keeper = () => HousekeeperManager.getInstance();
const upgrading = () =>
  MainCityManager.getInstance()
    .getBulidListInQueue()
    .map(({ buildID }) => buildID);

test('the player chooses projects of each kind, buys actions and switches on: work begins and uses them', async () => {
  const game = await enterWorld();
  await game.run(2000);
  const tap = async (what: Parameters<typeof game.tap>[0]) => {
    await game.tap(what);
    await game.run(300);
  };
  await tap(game.find(HousekeeperBtn)!);
  const rows = game.find(HousekeeperMainPanel)!.gGroupRows.children as HousekeeperTypeItem[];
  // No project is chosen yet, so the switch only brings up the request to choose projects in the
  // settings.
  await tap(rows[0].gBtnSwitch);
  expect(game.texts()).toContain('请先在设置中选择项目');

  const gold = RoleManager.selfPlayerVo.goldCoin;
  await tap(rows[0].gBtnBuy);
  // Two purchases cost 40 gold, so one costs 20. The row then shows 15 actions.
  await game.type('2');
  await tap('购买');
  expect([RoleManager.selfPlayerVo.goldCoin, rows[0].gTxtTimes.text]).toEqual([gold - 40, '15']);

  for (const [i, View] of [HousekeeperBuildView, HousekeeperResearchView, HousekeeperRecruitView].entries()) {
    await tap(rows[i].gBtnSetting);
    await tap('全部选择');
    // The button's text changes from "select all" to "cancel all" once everything is chosen.
    expect(game.texts()).toContain('全部取消');
    game.find(View)?.close();
    await game.run(300);
    // The switch comes after the choice, since work without projects can't be started, as the
    // first tap showed.
    await tap(rows[i].gBtnSwitch);
  }
  await game.run(1500);
  // Building has used one of its 15 actions and research one of 5. For recruiting the test only
  // demands that at least one was used.
  expect(rows.map(({ gTxtTimes }) => Number(gTxtTimes.text))).toEqual([14, 4, expect.toSatisfy((left) => left < 5)]);
  expect(upgrading()).toHaveLength(1);
  expect(ScienceManager.getInstance().hasScienceStudying).toBe(true);
  expect(CampManager.getInstance().getCampInfoVoByBuildId(MainCityMapId.INFANTRY_CAMP)?.isRecruiting).toBeTruthy();

  // Once the player is forgotten, the manager has to report the values of a fresh start: paused,
  // with no actions.
  Manager.forgetPlayer();
  expect(keeper().getAutoPauseInfoAndTimes()).toEqual({ isPause: true, times: 0 });
});

// The project is the kind, `PRODUCE_FOOD`, while the upgrade concerns a single farm of that kind.
// `ONE` takes the farm with the highest level, here the first; `ALL` begins with the second.
test.each([
  [Manner.ONE, MainCityMapId.PRODUCE_FOOD + 1],
  [Manner.ALL, MainCityMapId.PRODUCE_FOOD + 2],
])('in manner %i he begins with farm %i, and pauses after his last action', async (manner, farm) => {
  const game = await enterWorld();
  await game.run(2000);
  const controller = HousekeeperController.getInstance();
  // With a single action left, the first upgrade uses it up, so the pause can be checked right
  // after it.
  game.server.state(Housekeeper).chores[0].remianTimes = 1;
  controller.sendHousekeeperSettingCMD(HousekeeperType.BUILD, [{ id: MainCityMapId.PRODUCE_FOOD, manner }]);
  attempt(C_AUTO_CHAMBERLAIN_STATES_CHANG, { type: HousekeeperType.BUILD, states: HousekeeperStates.RUNNING });
  await game.run(2000);
  expect([upgrading(), keeper().getAutoPauseInfoAndTimes().isPause]).toEqual([[farm], true]);
  const chosen = keeper()
    .getSelectVoList(HousekeeperType.BUILD)
    .filter(({ isSelect }) => isSelect);
  // The first farm represents the project in both cases, even when work began with the second.
  expect(chosen).toMatchObject([{ buildId: MainCityMapId.PRODUCE_FOOD + 1, manner }]);
});

test('a building that cannot rise yet says what it lacks, and so does the work that waits for it', async () => {
  const game = await enterWorld({ start: 'new', gm: true });
  game.server.gm('set level 8');
  game.server.state(City).build(MainCityMapId.PRODUCE_WOOD + 1, 1, 104);
  await game.run(2000);
  const controller = HousekeeperController.getInstance();
  const list = [{ id: MainCityMapId.PRODUCE_WOOD, manner: Manner.ONE }];
  controller.sendHousekeeperSettingCMD(HousekeeperType.BUILD, list);
  attempt(C_AUTO_CHAMBERLAIN_STATES_CHANG, { type: HousekeeperType.BUILD, states: HousekeeperStates.RUNNING });
  // Counts exact matches of the text that asks for level 2 of the main building.
  const complaints = () => game.texts().filter((text) => text === '需官府2级');
  controller.showHousekeeperMainPanel();
  await game.run(500);
  expect(complaints()).toHaveLength(1);
  controller.showHousekeeperBuildView();
  await game.run(500);
  // The settings view has to add the complaint to its own project too, so one match is no longer
  // enough.
  expect(complaints().length).toBeGreaterThan(1);
});

test('he is locked for a new player, and opens with the level', async () => {
  const game = await enterWorld({ start: 'new', gm: true });
  await game.run(2000);
  const button = game.find(HousekeeperBtn)!;
  await game.tap(button);
  expect(game.texts()).toContain('主城达到8级后开启');
  // The lock has to disappear while the game runs, without entering the world again.
  game.server.gm('set level 8');
  await game.run(300);
  expect([button.gImgLock.visible, keeper().getHousekeeperTypeVo(HousekeeperType.RECRUIT).isOpen]).toEqual([
    false,
    true,
  ]);
});

test('orders that the player is given become actions of their kind', async () => {
  const game = await enterWorld({ gm: true });
  game.server.gm(`add prop ${MoneyId.HOUSEKEEPER_RESERACH} 3`);
  await game.run(500);
  // Only research gains the three orders: 5 + 3 = 8. The other two kinds stay at 5.
  expect(HOUSEKEEPER_KINDS.map((kind) => keeper().getHousekeeperTypeVo(kind).remianTimes)).toEqual([5, 8, 5]);
});

test('projects that were chosen stay chosen when the player looks again before the server has them', async () => {
  const game = await enterWorld();
  await game.run(2000);
  // The delay of 1200 is longer than the 300 that pass before the view opens again, so the second
  // look comes before the server's answer. The later run of 2000 leaves time for that answer.
  game.delay = 1200;
  HousekeeperController.getInstance().showHousekeeperBuildView();
  await game.tap('全部选择');
  game.find(HousekeeperBuildView)?.close();
  await game.run(300);
  HousekeeperController.getInstance().showHousekeeperBuildView();
  await game.run(300);
  expect(game.texts()).toContain('全部取消');
  game.find(HousekeeperBuildView)?.close();
  await game.run(2000);
  expect(
    keeper()
      .getSelectVoList(HousekeeperType.BUILD)
      .every(({ isSelect }) => isSelect),
  ).toBe(true);
});
