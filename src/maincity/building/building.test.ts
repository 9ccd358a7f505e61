/*
 * Drives the city's buildings through a game client that talks to a sandbox server. The helpers
 * move the map to a building, tap it and read the icons and bars over it; the tests compare these
 * with bus events, messages to the server and texts on the screen. Server state is changed
 * directly and then pushed as a message, so the client reacts as it would to an answer. Between an
 * action and its check, game.run or game.until gives animations, replies and timers their time.
 * Spies sit on shared singletons and are therefore taken off after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { C_PRODUCE_RES_DRAW } from '#city/produce/messages';
import { C_QUEUE_SPEED, M_QUEUE_UPDATE } from '#city/queue/messages';
import { ScienceInfoVo } from '#city/science/ScienceInfoVo';
import { ScienceManager } from '#city/science/ScienceManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { MoneyId } from '#core/money/MoneyId';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { M_COUNTRY_HELP_UPDATE } from '#country/nation/messages';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { type GuidePoint, tutorial } from '#guide/tutorial/tutorial';
import { WeakGuideId, WeakGuideManager } from '#guide/tutorial/WeakGuideManager';
import { CompoundManager } from '#items/forge/CompoundManager';
import { RoleManager } from '#player/role/RoleManager';
import { charge } from '#sandbox/game/bag/items';
import { City } from '#sandbox/game/city/City';
import { gainCityExp } from '#sandbox/game/city/cityLevel.answers';
import { Jobs, queueOf } from '#sandbox/game/queue/jobs';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { Effect } from '#ui/effect/Effect';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MainCityManager } from '../city/MainCityManager';
import { MainUIManager } from '../hud/MainUIManager';
import { MainCityLayerManager } from '../map/MainCityLayerManager';
import { BuildWharfWorkItem } from './BuildWharfWorkItem';
import { BuildWorkItem } from './BuildWorkItem';
import { MainCityMapItem } from './MainCityMapItem';
import { MainCityMapSelectItem } from './MainCityMapSelectItem';
import { ICONS, type IconKind } from './statusIconTable';

const FARM = Id.PRODUCE_FOOD + 1;

afterEach(() => {
  vi.restoreAllMocks();
});

const onMap = () => MainCityLayerManager.getInstance().groups.flatMap((group) => group.children);
const sprites = () => onMap().filter((child) => child instanceof MainCityMapItem);
const spriteOf = (id: number) => sprites().find(({ gVo }) => gVo.id === id)!;
/**
 * The kinds come out in the order of ICONS, so the expected lists below have to follow the table.
 * An icon that exists but isn't on the stage doesn't count.
 */
const iconsOf = (id: number) =>
  (Object.keys(ICONS) as IconKind[]).filter((kind) => spriteOf(id).icons.get(kind)?.stage);
const menu = () => MainCityMapSelectItem.getInstance();
const hasEffect = (holder: DisplayObject) => holder.children.some((child) => child instanceof Effect);

/** Replaces the windows, and records which would open with which arguments. */
function interceptWindows() {
  const open = vi.fn();
  const make = (name: string) => ({ open: (...values: unknown[]) => open(name, ...values) }) as never;
  vi.spyOn(PopPanelManager, 'creatPanel').mockImplementation(make);
  return open;
}

async function enterCity(): Promise<TestGame> {
  const game = await enterWorld();
  await game.until(() => spriteOf(FARM)?.stage, 'the city');
  await game.run(2000);
  return game;
}

async function look(game: TestGame, buildId: number): Promise<MainCityMapItem> {
  GameDispatcher.send(EventName.MOVE_TO_BUILD_BY_BUILDID, { buildId, needTween: true });
  // The map glides to the building. A caller that taps a stage position has to wait for this, or
  // the position would be out of date.
  await game.run(700);
  return spriteOf(buildId);
}

/** Taps the building next to its icon and above its bar. */
const tapBuilding = (game: TestGame, sprite: MainCityMapItem) =>
  game.tap(sprite.toGlobal({ x: sprite.width / 2 - 70, y: sprite.gVo.tipPosy }));

async function openMenu(game: TestGame, buildId: number): Promise<void> {
  await tapBuilding(game, await look(game, buildId));
  await game.run(1000);
}

/**
 * Starts an upgrade through the client and then finds its queue on the server by way of the
 * building's queueId. The returned leave function sets how many seconds remain, counted from the
 * server's present time, and can be called again to move the end.
 */
async function upgrade(game: TestGame, id: number, seconds: number) {
  GameDispatcher.send(EventName.SEND_MAINCITY_BUILD_UPLV, { id, type: 0 });
  await game.run(100);
  const queue = game.server.state(Jobs).byId.get(game.server.state(City).buildings.get(id)!.queueId)!;
  const leave = async (left: number) => {
    queue.endTime = game.server.now() + left;
    game.server.send(M_QUEUE_UPDATE, { queueVo: queueOf(queue) });
    await game.run(100);
  };
  await leave(seconds);
  return { queueId: queue.queueId, leave };
}

test('a tap on a building leads where its row says', async () => {
  const game = await enterCity();
  const jump = vi.spyOn(HandlerUtil, 'doHandler').mockImplementation(() => {});
  const choose = interceptWindows();
  const told = (text: string) => () => expect(game.texts()).toContain(text);
  MainCityManager.getInstance().setWharfTimes(0, 0);
  // Even with an upgrade possible, the tap on the market has to lead to the shop and not to the
  // menu.
  spriteOf(Id.MARKET).gVo.isCanUpLv = 1;

  for (const [id, check] of [
    [Id.ARENA, () => expect(jump).toHaveBeenLastCalledWith(HandlerType.OPEN_ARENA_ENTRANCE)],
    [Id.MARKET, () => expect(jump).toHaveBeenLastCalledWith(HandlerType.OPEN_RANDOM_SHOP, [0, Id.MARKET])],
    [Id.PET_BUILDING, told('主城达到12级后开启')],
    [Id.WHARF, told(LanguageUtil.getLanguage(994433))],
    [Id.STORE, () => expect(menu().gVo.id).toBe(Id.STORE)],
  ] as const) {
    await tapBuilding(game, await look(game, id));
    await game.run(200);
    check();
    // The store is the one building in this list whose tap opens the menu. The others must leave
    // it closed.
    expect(!!menu().stage).toBe(id === Id.STORE);
  }
  expect(jump).toHaveBeenCalledTimes(2);

  const plot = sprites().find(({ gVo }) => !gVo.name)!;
  // The touches come at 0, 150 and 250 ms, yet the window may open just twice: one touch follows
  // too soon and has to be swallowed.
  for (const pause of [150, 100, 0]) {
    plot.showTouchItemHandler();
    await game.run(pause);
  }
  const window = 'mainCity.ResBuildSelectView';
  expect(choose.mock.calls).toEqual([plot, plot].map(({ gVo }) => [window, gVo.resBuildPosId, undefined]));
  expect(menu().stage).toBeNull();

  const heard = intercept(
    EventName.OPEN_BUILDVIEW,
    EventName.OPEN_PRODUCE_UPLEVEL_PANEL,
    EventName.OPEN_SPEED_UP_PANEL_NEW,
  );
  const { queueId } = await upgrade(game, Id.STORE, 500);
  // With true as the second argument the menu is skipped. The expected events match the three
  // branches of openUpgrade: the ordinary window, the one for resource buildings, and the speed-up
  // for the store, whose upgrade is already running.
  for (const id of [Id.MAINCITY, FARM, Id.STORE]) spriteOf(id).showTouchItemHandler(null, true);
  expect(heard).toEqual([
    [EventName.OPEN_BUILDVIEW, spriteOf(Id.MAINCITY).gVo],
    [EventName.OPEN_PRODUCE_UPLEVEL_PANEL, { id: FARM }],
    [EventName.OPEN_SPEED_UP_PANEL_NEW, queueId],
  ]);
});

test("the menu has a building's buttons in their slots, and each leads on", async () => {
  const game = await enterCity();
  // Subtracting the pivot gives a button's upper left corner, whatever point it scales around.
  // Hidden buttons become empty strings, so one comparison checks both which buttons are shown and
  // where they are.
  const slots = () =>
    [menu().gBtnLevelUp, menu().gBtnEnter, menu().gBtnDetail, menu().gBtnOther].map(({ visible, x, y, pivot }) =>
      visible ? `${x - pivot.x},${y - pivot.y}` : '',
    );
  const heard = intercept(EventName.OPEN_PRODUCE_UPLEVEL_PANEL);

  WeakGuideManager.getInstance().weakGuideId = WeakGuideId.UPGRADE_BUILDING;
  await openMenu(game, FARM);
  expect(slots()).toEqual(['27,73', '', '211,73', '']);
  expect(hasEffect(menu().gBtnLevelUp)).toBe(true);
  await game.tap(menu().gBtnLevelUp);
  expect(heard).toEqual([[EventName.OPEN_PRODUCE_UPLEVEL_PANEL, { id: FARM }]]);
  expect(menu().stage).toBeNull();

  await openMenu(game, Id.MAINCITY);
  // The slots depend on which buttons are shown: the detail button was at 211,73 for the farm, but
  // here the enter button has that place and detail moves to the top.
  expect(slots()).toEqual(['27,73', '211,73', '117,-18', '117,159']);
  expect(hasEffect(menu().gBtnLevelUp)).toBe(false);
  const details = interceptWindows();
  await game.tap(menu().gBtnDetail);
  expect(details).toHaveBeenCalledWith('mainCity.MainBuildDetailView', Id.MAINCITY);
  // Brings the real creatPanel back, so that windows opened from here on are built and their texts
  // can be found on the screen.
  vi.restoreAllMocks();

  await game.run(300);
  await tapBuilding(game, spriteOf(Id.MAINCITY));
  // No game.run stands between the tap and this check, so a fade-in would still show as an alpha
  // below 1.
  expect(menu().gBtnOther.alpha, 'no animation the second time').toBe(1);
  await game.tap(menu().gBtnOther);
  await game.run(200);
  expect(game.texts()).toContain('流民来投');
});

test('who speeds an upgrade up finds no mark in the window of the next one', async () => {
  const game = await enterCity();
  await upgrade(game, Id.STORE, 300);
  await openMenu(game, Id.STORE);
  // The store's upgrade is already running, so this button leads to the speed-up. The weak guide
  // has to stay at 0, or its mark would be left over for the next window that looks for it.
  await game.tap(menu().gBtnLevelUp);
  await game.run(300);
  expect([PopPanelManager.hasOpenView(), WeakGuideManager.getInstance().weakGuideId]).toEqual([true, 0]);
});

test("the tutorial points at the menu's button only at the level that its step is meant for", async () => {
  const game = await enterCity();
  const points: GuidePoint[] = [];
  vi.spyOn(tutorial, 'checkIsInGuide').mockImplementation(
    (stage, step) => stage === 'MAIN_CITY_SPEED_UP' && step === 2,
  );
  // Records just the hints aimed at the level button; the tutorial may point elsewhere meanwhile
  // without disturbing the count.
  vi.spyOn(tutorial, 'pointAt').mockImplementation((point) => point.view === menu().gBtnLevelUp && points.push(point));
  const heard = intercept(EventName.OPEN_BUILDVIEW);
  await openMenu(game, Id.MAINCITY);
  expect(points).toEqual([]);

  // The same step is active as before. The level alone makes the difference, and DO_NEXT_GUIDE has
  // the tutorial looked at again while the menu is open.
  spriteOf(Id.MAINCITY).gLvVo!.level = 3;
  GameDispatcher.send(EventName.DO_NEXT_GUIDE);
  await game.run(800);
  points[0].tap();
  expect(heard).toHaveLength(1);
});

test('an upgrade runs as a bar, jumps when sped up, becomes free, and ends with a new level', async () => {
  const game = await enterCity();
  const camp = await look(game, Id.INFANTRY_CAMP);
  const store = spriteOf(Id.STORE);
  // In order: the camp's level, its arrow, the store's arrow, and the camp's sleep signs. The
  // store is included because one running upgrade has to put out the arrows of other buildings
  // too.
  const shown = () => [camp.plate.level, camp.plate.canUpgrade, store.plate.canUpgrade, camp.sleepMarkers.playing];
  expect(shown()).toEqual([3, true, true, true]);

  const { queueId, leave } = await upgrade(game, Id.INFANTRY_CAMP, 270);
  const bar = camp.gUpLvItem!;
  const share = () => bar.progress.value / bar.progress.maximum;
  expect(shown()).toEqual([3, false, false, false]);
  // 270 seconds are 04:30; one second less is allowed, since time has passed since the end was
  // set.
  expect(bar.gTxtTime.text).toMatch(/04:(29|30)$/);
  expect(share()).toBeLessThan(0.1);
  const heard = intercept(EventName.OPEN_SPEED_UP_PANEL_NEW);
  await game.tap(bar);
  expect(heard).toEqual([[EventName.OPEN_SPEED_UP_PANEL_NEW, queueId]]);

  // Of 270 seconds 62 are left, so about 77 percent are over, and the bar must jump there instead
  // of starting anew. It is also still slightly too long for the free finish, which is why the
  // help icon comes first.
  await leave(62);
  expect(share()).toBeGreaterThan(0.7);
  expect(iconsOf(Id.INFANTRY_CAMP)).toEqual(['help']);
  await game.until(() => camp.icons.get('free'), 'the free icon');
  // The tap goes to the building and not to its icon. It has to take the free finish all the same,
  // with a single request and without opening the menu.
  await tapBuilding(game, camp);
  await game.run(200);
  expect(game.server.sentOf(C_QUEUE_SPEED)).toHaveLength(1);
  expect(shown()).toEqual([4, true, true, true]);
  expect([bar.stage, menu().stage, iconsOf(Id.INFANTRY_CAMP)]).toEqual([null, null, []]);
  expect(hasEffect(camp.buildingEffects)).toBe(true);
  await game.until(() => !hasEffect(camp.buildingEffects), 'the end of the flourish');

  // Takes all the wood away, so the arrow has to go out although no upgrade is running.
  charge(game.server, [{ tid: MoneyId.WOOD, count: RoleManager.selfPlayerVo.wood }]);
  await game.run(100);
  expect(camp.plate.canUpgrade).toBe(false);
});

test('icons give way to more urgent ones and come back after them', async () => {
  const game = await enterCity();
  const player = RoleManager.selfPlayerVo;
  const asked = intercept(EventName.SEND_COUNTRY_HELP);
  const wall = await look(game, Id.WALL);

  // 1800 is three fifths of 3000, the defence of a wall of level 4. Below that it has to be repaired.
  player.cityDefense = 1800;
  // The comparison is strict: 1800 * 100 equals 3000 * 60 and needs no repair, while 1799 * 100 is
  // less. The icons follow the assignment at once, without game.run.
  expect([iconsOf(Id.WALL), wall.buildingEffects.burning]).toEqual([[], false]);
  player.cityDefense = 1799;
  expect([iconsOf(Id.WALL), wall.buildingEffects.burning]).toEqual([['repair'], true]);
  expect(iconsOf(Id.PRODUCE_COPPER + 1)).toEqual(['harvest']);

  const { leave } = await upgrade(game, Id.WALL, 300);
  expect(iconsOf(Id.WALL)).toEqual(['help']);
  await game.tap(wall.icons.get('help')!);
  expect(asked).toEqual([[EventName.SEND_COUNTRY_HELP, { helpType: 1, helpId: Id.WALL }]]);
  // Type 1 is the wall's upgrade, which hides the help icon and lets repair return. Type 2 is a
  // research that happens to have the wall's number; it matters further down, where the academy
  // has to pass over it.
  for (const helpType of [1, 2]) {
    game.server.send(M_COUNTRY_HELP_UPDATE, { userId: player.userId, helpType, helpId: Id.WALL, maxHelpTimes: 5 });
  }
  await game.run(100);
  expect(iconsOf(Id.WALL)).toEqual(['repair']);

  // The upgrade is short enough to finish for free, but for three seconds specialRes holds the
  // free icon back. Repair doesn't yield to specialRes, so both are shown; once free appears,
  // repair gives way.
  wall.gLvVo!.specialResSpeedUpEndTime = game.server.now() + 3;
  await leave(40);
  expect(iconsOf(Id.WALL)).toEqual(['specialRes', 'repair']);
  await game.until(() => wall.icons.get('free'), 'the free icon');
  expect(iconsOf(Id.WALL)).toEqual(['free']);
  await game.tap(wall.icons.get('free')!);
  await game.run(200);
  expect(iconsOf(Id.WALL)).toEqual(['repair']);

  // The first research has the number already marked as helped above, so the request has to name
  // 42.
  const running = [Id.WALL, 42].map((id) => Object.assign(new ScienceInfoVo(), { id }));
  vi.spyOn(ScienceManager.getInstance(), 'getScienceQueueVoList').mockReturnValue(running);
  GameDispatcher.send(EventName.BUILD_WORK_UPDATE, {});
  await game.tap((await look(game, Id.SCIENCE)).icons.get('help')!);
  expect(asked[1]).toEqual([EventName.SEND_COUNTRY_HELP, { helpType: 2, helpId: 42 }]);
  // Without a nation there is nobody to ask, and the help icon disappears.
  player.campid = 0;
  expect(iconsOf(Id.SCIENCE)).toEqual([]);
});

test('a tap on a harvest collects it once, and the gain sets out from there', async () => {
  const game = await enterCity();
  const icon = (await look(game, FARM)).icons.get('harvest')!;
  const from = icon.toGlobal({ x: icon.width / 2, y: icon.height / 2 });
  const food = RoleManager.selfPlayerVo.food;
  let start = { x: 0, y: 0 };
  // Runs while the first request is being sent. By then collect has stored the starting point, and
  // the second tap falls within the guard's pause, so it must not reach the server.
  const note = () => {
    start = MainUIManager.getInstance().moneyPoint!;
    spriteOf(FARM).icons.tap('harvest');
  };
  GameDispatcher.getInstance().once(EventName.REQUEST_GET_PRODUCT_AWARD, note);
  await game.tap(icon);
  await game.run(200);
  expect(game.server.sentOf(C_PRODUCE_RES_DRAW)).toHaveLength(1);
  // The points needn't match exactly. The icon stands on a pivot at 72 of its 76 units, which at
  // scale 1.35 shifts the middle by 5.4, and it swings by up to 15 degrees.
  expect(Math.hypot(start.x - from.x, start.y - from.y)).toBeLessThan(20);
  expect(RoleManager.selfPlayerVo.food).toBeGreaterThan(food);
  // One request collects from all the producing buildings, not just from the one tapped.
  expect(sprites().filter(({ icons }) => icons.get('harvest'))).toEqual([]);
});

test("the wharf's cargo is taken, its bar counts, and the next cargo comes", async () => {
  const game = await enterCity();
  await game.tap((await look(game, Id.WHARF)).icons.get('wharf')!);
  await game.run(200);
  expect(iconsOf(Id.WHARF)).toEqual([]);
  await game.tap(game.find(BuildWharfWorkItem)!);
  await game.run(200);
  expect(game.texts().join()).toMatch(/(09:5\d|10:00)后可领取码头奖励/);

  const now = GameManager.getInstance().clientTime;
  const bar = game.find(BuildWharfWorkItem)!;
  bar.setTime(Id.WHARF, now, now + 89.7);
  // The 89.7 seconds are shown as 90, not cut to 01:29.
  expect(bar.gTxtTime.text).toContain('01:30');

  // The next cargo is due in two seconds. The client has to notice this by its own clock, as no
  // message follows.
  MainCityManager.getInstance().setWharfTimes(game.server.now() - 10, game.server.now() + 2);
  await game.until(() => spriteOf(Id.WHARF).icons.get('wharf'), 'the cargo');
  expect(game.find(BuildWharfWorkItem)).toBeNull();
});

test("a job's bar opens its building's speed-up, and tells its end once", async () => {
  const game = await enterCity();
  const heard = intercept(
    EventName.OPEN_CAMPADDSPEED_VIEW_NEW,
    EventName.OPEN_TREASURE_COMPOUND_SPEED_UP_PANEL,
    EventName.OPEN_SPEED_UP_PANEL_NEW,
  );
  const { stage } = game.engine;
  const ended = vi.fn();
  // The id -1 belongs to no building: its tap must send nothing, hence three events for four bars.
  // This last bar isn't reset and stays on the stage for the checks below.
  for (const id of [Id.CAMP, Id.FORGE, Id.SCIENCE, -1]) {
    const bar = BuildWorkItem.getItem();
    bar.setTime(id, 7, game.server.now(), game.server.now() + 2);
    await game.tap(stage.addChild(bar));
    if (id > 0) bar.reset();
    else bar.addEventListener(BuildWorkItem.COUNT_DOWN_END, ended);
  }
  expect(heard).toEqual([
    [EventName.OPEN_CAMPADDSPEED_VIEW_NEW, { queueVo: null, buildId: Id.CAMP }],
    [EventName.OPEN_TREASURE_COMPOUND_SPEED_UP_PANEL, undefined],
    [EventName.OPEN_SPEED_UP_PANEL_NEW, 7],
  ]);
  const bar = game.find(BuildWorkItem)!;
  await game.until(() => !bar.stage, "the bar's end");
  // A bar that has run out takes itself off again as soon as it is added, and doesn't announce its
  // end a second time.
  stage.addChild(bar);
  expect([bar.parent, bar.gTxtTime.text, ended.mock.calls.length]).toEqual([null, '0', 1]);
});

test('a building whose function opens appears, with the news that has waited for it', async () => {
  const game = await enterCity();
  const pets = spriteOf(Id.PET_BUILDING);
  // The news arrives while the building is still locked. It has to be kept, as nothing sends it
  // again after level 12.
  MainCityManager.getInstance().setMapRedBubble(Id.PET_BUILDING, 1);
  const shown = () => [pets.plate.visible, !!pets.gImgBuilder.resName, iconsOf(Id.PET_BUILDING)];
  expect(shown()).toEqual([false, false, []]);
  while (game.server.world.player!.mainCityLv.value < 12) gainCityExp(game.server, 500);
  await game.run(1000);
  expect([...shown(), pets.alpha]).toEqual([true, true, ['tip'], 1]);
});

test('who leaves the city and returns finds it as it is by then', async () => {
  const game = await enterCity();
  const { leave } = await upgrade(game, Id.STORE, 300);
  GameDispatcher.send(EventName.HIDE_MAINCITY_MAP);
  await game.until(() => !spriteOf(Id.STORE).stage, 'the leaving');
  expect(sprites().some((sprite) => sprite.sleepMarkers.playing || sprite.gUpLvItem)).toBe(false);

  vi.spyOn(CompoundManager.getInstance(), 'hasTreasurCompoundFinished').mockReturnValue(true);
  // The upgrade comes within reach of the free finish while the city is hidden, so its icon must
  // be worked out on the return.
  await leave(50);
  GameDispatcher.send(EventName.SHOW_MAINCITY_MAP);
  await game.until(() => spriteOf(Id.STORE).stage, 'the return');
  expect([Id.STORE, Id.FORGE, FARM, Id.WHARF].map(iconsOf)).toEqual([
    ['free'],
    ['treasure', 'tip'],
    ['harvest'],
    ['wharf'],
  ]);
  expect(spriteOf(Id.STORE).gUpLvItem?.stage).toBeTruthy();
  expect([Id.CAMP, Id.SCIENCE].map((id) => spriteOf(id).sleepMarkers.playing)).toEqual([true, true]);
});
