/*
 * Plays the city's map through a whole client that talks to a test server. Most tests enter the
 * world, send bus events or touches as other features and the player would, let the game run, and
 * then look at the camera, the map's layers and the open menu. The helpers below read the same
 * singletons that the game uses, so they see its present state and nothing has to be passed to
 * them. Waiting matters throughout: a camera move takes up to 500 milliseconds, and a change of
 * scene isn't over until the curtain is open.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { LoginContoller } from '#boot/login/LoginContoller';
import { C_PRODUCE_HALL_PANEL } from '#city/produce/messages';
import { LayerManager } from '#core/app/LayerManager';
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { SystemIconID } from '#core/const/SystemIconID';
import { BGMEnvironment } from '#core/sound/BGMEnvironment';
import { SoundUtil } from '#core/sound/SoundUtil';
import { GameManager } from '#core/state/GameManager';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { ResourceManager } from '#engine/res/ResourceManager';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { type GuidePoint, tutorial } from '#guide/tutorial/tutorial';
import { RoleManager } from '#player/role/RoleManager';
import { VipManager } from '#player/vip/VipManager';
import { City } from '#sandbox/game/city/City';
import { fetchContent } from '#test/game/network';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld, playGame, startClient, tapOn } from '#test/game/startClient';
import { TestGame } from '#test/game/TestGame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { BuildWharfWorkItem } from '../building/BuildWharfWorkItem';
import { BuildWorkItem } from '../building/BuildWorkItem';
import { MainCityMapItem } from '../building/MainCityMapItem';
import { MainCityMapSelectItem } from '../building/MainCityMapSelectItem';
import { MainCityManager } from '../city/MainCityManager';
import { M_BUILDING_DEL, M_BUILDING_WHARF_AWARD } from '../city/messages';
import { MainCityMovieItem } from '../decor/MainCityMovieItem';
import { MainCityTalkItem } from '../decor/MainCityTalkItem';
import { MainCityPanelManager } from '../level/MainCityPanelManager';
import { MainCitySceneController } from '../scene/MainCitySceneController';
import { MainCityLandLockItem } from './MainCityLandLockItem';
import { MainCityLayerManager } from './MainCityLayerManager';
import { MainCityMap } from './MainCityMap';

/**
 * Both are farms, but FARM has the higher level. Requests that name only the kind PRODUCE_FOOD are
 * therefore expected to end at FARM.
 */
const FARM = Id.PRODUCE_FOOD + 1;
const LOW_FARM = Id.PRODUCE_FOOD + 2;
/**
 * The middle of a stage of 640 by 1136, in stage coordinates.
 */
const MIDDLE = { x: 320, y: 568 };

// The spies sit on objects that the tests share, such as `tutorial`. Without this, a mocked answer
// would still be given in the next test.
afterEach(() => void vi.restoreAllMocks());

const { send } = GameDispatcher;
const city = () => MainCityManager.getInstance();
const curtain = () => LoadingSceneView.getInstance();
const camera = () => MainCitySceneController.getInstance().camera;
/**
 * Finds objects of a class among the direct children of the layers, in drawing order: the lowest
 * layer first, and within a layer the covered objects before those that cover them. The layers
 * outlive a map, so this also works while no city is shown.
 */
const onMap = <T extends DisplayObject>(Class: abstract new (...args: never[]) => T) =>
  MainCityLayerManager.getInstance()
    .groups.flatMap((group) => group.children)
    .filter((child): child is T => child instanceof Class);
const spriteOf = (id: number) => onMap(MainCityMapItem).find(({ gVo }) => gVo.id === id)!;
/**
 * The `!` hides that the result is undefined for a plot whose land is still locked. The test of
 * the lands relies on that.
 */
const onPlot = (plot: number) => onMap(MainCityMapItem).find(({ gVo }) => gVo.resBuildPosId === plot)!;
const menuOf = (game: TestGame) => game.find(MainCityMapSelectItem)?.gVo.id;
/**
 * The row of the building whose middle is less than 5 pixels from the middle of the stage, or
 * undefined if there is none. The small tolerance allows for rounding at the end of a camera move.
 */
const inMiddle = () =>
  onMap(MainCityMapItem).find((sprite) => {
    const { x, y } = sprite.toGlobal({ x: sprite.width / 2, y: sprite.height / 2 });
    return Math.hypot(x - MIDDLE.x, y - MIDDLE.y) < 5;
  })?.gVo;
/**
 * The camera's place multiplied by its zoom and rounded, so that tiny differences don't count:
 * 400.2 at a zoom of 1.2 gives 480.
 */
const view = () => [camera().x * camera().getFov(), camera().y * camera().getFov()].map(Math.round);

/**
 * Changes the level in the client alone; the server isn't told. The map answers at once, so
 * callers needn't run a frame before they look at it.
 */
function setLevel(level: number): void {
  MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = level;
}

/**
 * Puts an empty scene in the city's place. The container and the scene's id come first, so whoever
 * hears HIDE_MAINCITY_MAP already finds the other scene there.
 */
function goElsewhere(): void {
  LayerManager.sceneLayerAddChild(new Container());
  SceneManager.getInstance().sceneId = Scene_Type.COPYCITY_MAP;
  send(EventName.HIDE_MAINCITY_MAP);
}

/**
 * Waits for the curtain and then a little longer. If the curtain is open already, only the 200
 * remain, so a test that expects it to close has to wait for that first.
 */
async function arrive(game: TestGame): Promise<void> {
  await game.until(() => curtain().isFinish, 'the open curtain');
  await game.run(200);
}

/**
 * Asks the server for an upgrade and waits until its answer has reached the client. The queue's id
 * is known only then.
 */
async function beginUpgrade(game: TestGame, id: number): Promise<number> {
  send(EventName.SEND_MAINCITY_BUILD_UPLV, { id, type: 0 });
  await game.until(() => city().getBuildLvById(id)?.isUpgrading, 'the upgrade');
  return city().getBuildLvById(id)!.queueID;
}

test('loading screen and curtain cover the stage until the buildings stand, also without the picture of the ground', async () => {
  const game = new TestGame();
  const music = vi.spyOn(SoundUtil, 'playMusicSound');
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Only the ground's picture fails to load. It is one of the CITY_NEEDS, so this also shows that
  // a missing picture doesn't keep the loading screen closed for good.
  ResourceManager.getInstance().setFetch((url) =>
    url.includes('MiniMap') ? Promise.resolve(new Response(null, { status: 404 })) : fetchContent(url),
  );
  let opensOn: unknown;
  // The state is recorded inside the event, at the moment when the curtain is about to open. A
  // look after the loop could come too late and miss a building that was still empty then. Setting
  // `opensOn` also ends the loop below.
  GameDispatcher.getInstance().addEventListener(LoadingSceneView.EVENT_READY_TO_CLOSE, () => {
    opensOn = [spriteOf(Id.MAINCITY).gLvVo?.level, !!spriteOf(Id.MAINCITY).gImgBuilder.source, onPlot(102).gVo.id];
  });
  startClient(game);
  while (!GameManager.getInstance().isGameStart) {
    await tapOn(game);
    await game.run();
  }
  // Checked after each step, so that not even a short gap between the loading screen and the
  // curtain goes unnoticed.
  while (!opensOn) {
    expect(LoadingView.isShow || curtain().children[0].alpha === 1).toBe(true);
    await game.run();
  }
  expect(opensOn).toEqual([5, true, FARM]);
  await game.run(5000);
  expect(music).toHaveBeenLastCalledWith(BGMEnvironment.MAIN_CITY);
  // The sprites come in drawing order, so rising lower edges mean that a building further down the
  // screen covers those behind it. Equal edges are allowed.
  const edges = onMap(MainCityMapItem).map(({ y, height }) => y + height);
  expect(edges).toEqual([...edges].sort((a, b) => a - b));
});

test('a new player sees the prelude before his city', async () => {
  // Only the first step of the prelude counts as active. The world is then entered without a map,
  // until START_GAME_VIEW leads on to the city.
  vi.spyOn(tutorial, 'checkIsInGuide').mockImplementation((stage, step) => stage === 'PRELUDE' && step === 1);
  const game = await enterWorld();
  expect(game.find(MainCityMap)).toBeNull();
  send(EventName.START_GAME_VIEW);
  await arrive(game);
  expect(game.find(MainCityMap)).not.toBeNull();
});

test.each([
  ['close', 1.2],
  ['widest', 0.1],
])('who comes back finds the place that he left, at the %s zoom', async (_, factor) => {
  const game = await enterWorld();
  await game.drag(MIDDLE, { x: 150, y: 300 });
  await game.run(1200);
  send(EventName.MOUSEWHEEL_SCALE, factor);
  // Taken after the drag has come to rest and the wheel has changed the zoom. The city's manager
  // must hold the same values, since it outlasts the map's stay on the stage.
  const [left, fov] = [view(), camera().getFov()];
  const { x, y, scaleX } = game.find(MainCityMap)!;
  expect(city()).toMatchObject({ mapOffsetX: x, mapOffsetY: y, mapScale: scaleX });
  goElsewhere();
  send(EventName.SHOW_MAINCITY_MAP);
  await game.until(() => game.find(MainCityMap), 'the city');
  // Compared as soon as the map is back, before the curtain opens. A camera that only travelled to
  // the old place afterwards would fail here.
  expect(view()).toEqual(left);
  await arrive(game);
  expect([view(), camera().getFov()]).toEqual([left, expect.closeTo(fov)]);
  expect(game.find(MainCityMap)).toMatchObject({ x: expect.closeTo(x), y: expect.closeTo(y) });
});

test('a reconnection brings the city up to date, and the next account gets a city of its own', async () => {
  const game = await enterWorld();
  const { buildings } = game.server.state(City);
  const map = game.find(MainCityMap);
  game.server.drop();
  // Emptied so that the request for C_PRODUCE_HALL_PANEL found below must have been sent after the
  // connection was lost.
  game.server.sent.length = 0;
  // Changed directly in the server's state while the client is cut off. No message tells of it, so
  // level 9 can only arrive with data that is fetched anew.
  buildings.get(Id.WALL)!.level = 9;
  // The curtain is still open from before. Without this wait, arrive() would return at once and
  // the old state would be examined.
  await game.until(() => !curtain().isFinish, 'the reconnection');
  await arrive(game);
  expect([game.find(MainCityMap) === map, spriteOf(Id.WALL).gLvVo?.level]).toEqual([true, 9]);
  expect(game.server.sentOf(C_PRODUCE_HALL_PANEL)).not.toEqual([]);

  // Sent right before the logout, so that the request is still under way. The next account must
  // not inherit it, which is why no menu may be open at the end.
  send(EventName.MAINCITY_MOVE_TO_BUILD, { targetID: Id.WALL });
  LoginContoller.getInstance().refreshWebToLogin2();
  await game.run(500);
  expect([game.find(MainCityMap), onMap(Container)]).toEqual([null, []]);
  // The second login needs a visible difference: plot 102 has to be empty now, with a building id
  // of 0, while plot 103 keeps its farm.
  buildings.delete(FARM);
  await playGame(game);
  expect([onPlot(102).gVo.id, onPlot(103).gVo.id, menuOf(game)]).toEqual([0, LOW_FARM, undefined]);
});

test('lands open with the level, and their plots are built on and cleared', async () => {
  const game = await enterWorld();
  // The first land above level 10 is opened below, and the others have to stay locked.
  const [next, ...later] = city()
    .getLandArr()
    .filter(({ mainCityLv }) => mainCityLv > 10);
  const plot = Object.values(city().getLandPosDic()).find(({ landId }) => landId === next.landId)!.buildPosId;
  const [lock] = onMap(MainCityLandLockItem);
  game.find(MainCityMap)!.moveToPointByPos(lock.x, lock.y);
  // Outlasts the longest camera move. The lock's place on the stage is computed for the tap next,
  // and would be wrong while the map still moves.
  await game.run(700);
  await game.tap(lock.toGlobal({ x: 0, y: 0 }));
  await game.run(200);
  expect(game.texts().filter((text) => text === `主城${next.mainCityLv}级解锁`)).toHaveLength(2);
  expect(onPlot(plot)).toBeUndefined();

  // Reaching exactly the land's level is enough. One lock disappears, so as many remain as there
  // are later lands, and the plot gets a sprite with id 0, which means empty.
  setLevel(next.mainCityLv);
  const sprite = onPlot(plot);
  expect([onMap(MainCityLandLockItem).length, sprite.gVo.id, city().openResBuildPosDic[plot]]).toEqual([
    later.length,
    0,
    true,
  ]);
  send(EventName.SEND_BUILD_ON_PLOT, { kind: Id.PRODUCE_STONE, posId: 101 });
  await game.run(100);
  expect(onPlot(101).gLvVo?.buildID).toBe(Id.PRODUCE_STONE + 2);
  // The sprite stays when its building is removed. It falls back to id 0 and loses its level data.
  game.server.send(M_BUILDING_DEL, { buildId: Id.PRODUCE_STONE + 2, posId: 101 });
  await game.run(100);
  expect([onPlot(101).gVo.id, onPlot(101).gLvVo]).toEqual([0, null]);
});

test('tasks, links and suggestions lead to their building, and open its menu', async () => {
  const game = await enterWorld();
  const { MOVE_TO_MAINCITY_ITEM, MOVE_TO_SCIENCE_BUILDING } = HandlerType;
  // Each pair holds a way to ask and the building that must then be in the middle with its menu
  // open. The order matters: the request for wood of level 2 expects the farm of the pair before
  // it, so it must follow that pair directly. The last pair starts from another scene and passes
  // the id as a string.
  const ways: [() => void, number][] = [
    [() => HandlerUtil.doHandler(MOVE_TO_MAINCITY_ITEM, [0, Id.STORE]), Id.STORE],
    [() => HandlerUtil.doHandler(MOVE_TO_SCIENCE_BUILDING), Id.SCIENCE],
    [() => send(EventName.MOVE_TO_BUILD_BY_TASK, [Id.PRODUCE_FOOD, 4]), FARM],
    [() => send(EventName.MOVE_TO_BUILD_BY_TASK, [Id.PRODUCE_FOOD, 3]), LOW_FARM],
    [() => send(EventName.MOVE_TO_BUILD_BY_TASK, [Id.PRODUCE_WOOD, 2]), LOW_FARM],
    [() => send(EventName.OPEN_MIN_WOOD_UPGRADE), Id.PRODUCE_WOOD + 1],
    [() => send(EventName.SHOW_MAINCITY_MAP, { targetID: Id.FORGE }), Id.FORGE],
    [() => [goElsewhere(), send(EventName.MOVE_TO_BUILD_BY_TASK, [String(Id.CAMP)])], Id.CAMP],
  ];
  for (const [go, id] of ways) {
    go();
    await arrive(game);
    await game.run(500);
    expect([inMiddle()?.id, menuOf(game)]).toEqual([id, id]);
  }
});

test('a resource that is suggested in another scene is not shown behind open windows', async () => {
  const game = await enterWorld();
  goElsewhere();
  send(EventName.OPEN_BAG_VIEW);
  // Makes sure that a window really is open. Otherwise the check at the end, that none is left,
  // would prove nothing.
  await game.until(() => PopPanelManager.hasOpenView(), 'the bag');
  send(EventName.OPEN_MIN_WOOD_UPGRADE);
  await arrive(game);
  await game.run(500);
  expect([PopPanelManager.hasOpenView(), inMiddle()?.id]).toEqual([false, Id.PRODUCE_WOOD + 1]);
});

test('windows close towards the last of the buildings that share their function', async () => {
  await enterWorld();
  const rows = Object.values(city().tables.getMainCityMapConfigVoDic());
  const [first, last] = [Id.STORE, Id.FORGE].sort((a, b) => a - b).map((id) => rows.find((row) => row.id === id)!);
  const jump = last.openConfigVo!.handlerType;
  // Taken before the building with the lower id shares the function. Afterwards both match, and
  // the point must still be that of the higher id.
  const point = city().getClosePointByopenId(jump);
  first.systemId = last.systemId;
  expect(city().getClosePointByopenId(jump)).toEqual(point);
});

test('the menu outlasts an unsteady finger, but not a drag or a tap on bare ground', async () => {
  const game = await enterWorld();
  // Checks that the menu is open each time, so that its absence later is the work of the drag or
  // the tap.
  const open = async () => {
    send(EventName.MAINCITY_MOVE_TO_BUILD, { targetID: Id.MAINCITY });
    await game.run(1000);
    expect(menuOf(game)).toBe(Id.MAINCITY);
  };
  await open();
  game.engine.touch.touchBegin(MIDDLE.x, MIDDLE.y, 1);
  // 6 pixels are within DRAG_START, which is 16, so the menu stays. The move to 150 pixels is
  // beyond it and closes the menu before the finger is lifted.
  game.engine.touch.touchMove(MIDDLE.x + 6, MIDDLE.y, 1);
  expect(menuOf(game)).toBe(Id.MAINCITY);
  game.engine.touch.touchMove(MIDDLE.x + 150, MIDDLE.y, 1);
  game.engine.touch.touchEnd(MIDDLE.x + 150, MIDDLE.y, 1);
  expect(menuOf(game)).toBeUndefined();
  await open();
  // The menu closes only if the ground itself is the target of the tap. With touchable sprites, a
  // building might be hit there instead.
  for (const sprite of onMap(MainCityMapItem)) sprite.touchEnabled = false;
  await game.tap({ x: MIDDLE.x, y: MIDDLE.y + 270 });
  expect(menuOf(game)).toBeUndefined();
});

test('an upgrade that is asked for opens the window that gets the player on', async () => {
  const game = await enterWorld();
  const { OPEN_BUILDVIEW, OPEN_PRODUCE_UPLEVEL_PANEL, OPEN_SPEED_UP_PANEL_NEW, OPEN_BUILD_UP_GRADE } = EventName;
  const heard = intercept(OPEN_BUILDVIEW, OPEN_PRODUCE_UPLEVEL_PANEL, OPEN_SPEED_UP_PANEL_NEW);
  goElsewhere();
  // Both requests come while the city is away. Only the later one may count, so the wall appears
  // neither on the screen nor in `heard`.
  send(OPEN_BUILD_UP_GRADE, { id: Id.WALL });
  send(OPEN_BUILD_UP_GRADE, { id: Id.STORE });
  await arrive(game);
  expect([inMiddle()?.id, menuOf(game)]).toEqual([Id.STORE, undefined]);
  // PRODUCE_FOOD is a kind and stands for FARM, its highest building, while LOW_FARM is the id of
  // one building and stands for itself.
  for (const id of [Id.PRODUCE_FOOD, LOW_FARM, Id.PRISON]) send(OPEN_BUILD_UP_GRADE, { id });
  send(EventName.OPEN_MIN_BUILDING_UPGRADE);
  // With this upgrade running, the request for food has to lead to speeding up its queue instead
  // of to another upgrade.
  const queueId = await beginUpgrade(game, Id.FORGE);
  send(EventName.OPEN_MIN_FOOD_UPGRADE);
  expect(heard).toEqual([
    [OPEN_BUILDVIEW, spriteOf(Id.STORE).gVo],
    [OPEN_PRODUCE_UPLEVEL_PANEL, { id: FARM }],
    [OPEN_PRODUCE_UPLEVEL_PANEL, { id: LOW_FARM }],
    [OPEN_BUILDVIEW, spriteOf(Id.ALTAR).gVo],
    [OPEN_SPEED_UP_PANEL_NEW, queueId],
  ]);

  // Without this mine, the request for copper goes to the empty plot 101, where a window opens.
  city().removeBuilding(Id.PRODUCE_COPPER + 1, 201);
  send(OPEN_BUILD_UP_GRADE, { id: Id.PRODUCE_COPPER });
  await game.run(700);
  expect([inMiddle()?.resBuildPosId, PopPanelManager.hasOpenView()]).toEqual([101, true]);
});

test("a tap on a queue's icon takes the cheapest way on", async () => {
  const game = await enterWorld();
  const { OPEN_BUILD_QUEUE_VIEW, OPEN_SPEED_UP_PANEL_NEW, SEND_COUNTRY_HELP, QUEUE_SPEED_UP } = EventName;
  const heard = intercept(OPEN_BUILD_QUEUE_VIEW, OPEN_SPEED_UP_PANEL_NEW, SEND_COUNTRY_HELP, QUEUE_SPEED_UP);
  const tap = (status: number, queueId: number, systemId: number = SystemIconID.BUILD_QUEUE_1) =>
    send(EventName.LEFT_TOP_ICON_CLICK, { systemId, status, queueId });
  tap(0, 0, SystemIconID.SCIENCE);
  tap(4, 0);
  tap(1, 0);
  expect(menuOf(game)).toBe(Id.ALTAR);
  const queueId = await beginUpgrade(game, Id.WALL);
  // The same tap follows three times with status 2, and each time a cheaper way is added: speeding
  // up without a camp, asking for help with one, and finishing at no cost within the free time.
  // The camp stays set for the third tap, which shows that the free way goes before help.
  RoleManager.selfPlayerVo.campid = 0;
  tap(2, queueId);
  RoleManager.selfPlayerVo.campid = 1;
  tap(2, queueId);
  vi.spyOn(VipManager.getInstance(), 'freeBuildTime', 'get').mockReturnValue(9999);
  tap(2, queueId);
  expect(heard).toEqual([
    [OPEN_BUILD_QUEUE_VIEW, undefined],
    [OPEN_SPEED_UP_PANEL_NEW, queueId],
    [SEND_COUNTRY_HELP, { helpType: 1, helpId: Id.WALL }],
    [QUEUE_SPEED_UP, { queueId, propId: 0, propCount: 0, addSpeedType: 2 }],
  ]);
});

test('the wharf rests, counts down and offers its cargo; work bars make room for an upgrade', async () => {
  const game = await enterWorld();
  const now = game.server.now();
  // Whether the wharf's bar shows its rest, and whether the cargo's icon is there. The first is
  // undefined when the wharf has no bar at all.
  const wharf = () => [onMap(BuildWharfWorkItem)[0]?.gGroupRest.visible, !!spriteOf(Id.WHARF).icons.get('wharf')];
  game.server.send(M_BUILDING_WHARF_AWARD, { startTime: 0, awardTime: 0 });
  await game.run(100);
  expect(wharf()).toEqual([true, false]);
  // The cargo is due two seconds after the server's present time, so the run of 4000 below passes
  // that moment.
  game.server.send(M_BUILDING_WHARF_AWARD, { startTime: now, awardTime: now + 2 });
  await game.run(100);
  expect(wharf()).toEqual([false, false]);
  await game.run(4000);
  expect(wharf()).toEqual([undefined, true]);

  const work = { id: Id.SCIENCE, queueId: 50, isWoorking: true, startTime: now, endTime: now + 500 };
  // The height of the bars relative to their usual place: 0 when the work bar is alone, and 50
  // when an upgrade needs the room.
  const bars = () => onMap(BuildWorkItem).map(({ y }) => y - spriteOf(Id.SCIENCE).progressItemPosY);
  send(EventName.BUILD_WORK_UPDATE, { [Id.SCIENCE]: [work] });
  expect(bars()).toEqual([0]);
  await beginUpgrade(game, Id.SCIENCE);
  expect(bars()).toEqual([50]);
  // Leaving clears the markers, so on return the shifted bar and the wharf's icon have to be built
  // again from the stored data.
  goElsewhere();
  send(EventName.SHOW_MAINCITY_MAP);
  await arrive(game);
  expect([bars(), wharf()]).toEqual([[50], [undefined, true]]);
  send(EventName.BUILD_WORK_UPDATE, { [Id.SCIENCE]: [] });
  expect(bars()).toEqual([]);
});

test('all who are near the screen are seen, whether they talk or not, and somebody talks', async () => {
  const game = await enterWorld();
  const movies = onMap(MainCityMovieItem);
  // Somebody who is outside the screen and has nothing to say. After the camera has moved there he
  // must be visible, while others elsewhere remain hidden.
  const silent = movies.find((movie) => !movie.visible && !movie.movieConfigVo.isShowChat)!;
  game.find(MainCityMap)!.moveToPointByPos(silent.x, silent.y);
  await game.run(700);
  expect([silent.visible, movies.some(({ visible }) => !visible)]).toEqual([true, true]);
  await game.until(() => onMap(MainCityTalkItem).length, 'a bubble');
});

test('the tutorial shows its building, and leaving ends its lock on dragging', async () => {
  const game = await enterWorld();
  const points: GuidePoint[] = [];
  setLevel(5);
  vi.spyOn(tutorial, 'checkIsInGuide').mockImplementation((stage, step) => stage === 'INFANTRY_RECRUIT' && step === 1);
  // Keeps the points of this stage, so that the test can tap one through its own `tap` without
  // having to find it on the screen.
  vi.spyOn(tutorial, 'pointAt').mockImplementation(
    (point) => point.stage === 'INFANTRY_RECRUIT' && void points.push(point),
  );
  send(EventName.SHOW_MAIN_CITY_GUIDE);
  await game.run(700);
  // The tutorial brings the camera to its building and locks dragging by making the drag layer's
  // children untouchable.
  expect([inMiddle()?.id, LayerManager.sceneDragLayer.touchChildren]).toEqual([Id.INFANTRY_CAMP, false]);
  points[0].tap();
  expect(menuOf(game)).toBe(Id.INFANTRY_CAMP);
  goElsewhere();
  // No frame runs in between: the lock has to end while the city is being hidden, or the next
  // scene couldn't be dragged.
  expect(LayerManager.sceneDragLayer.touchChildren).toBe(true);
});

test('the city is drawn only while something of it can be seen', async () => {
  const game = await enterWorld();
  // Searches from the stage and not through the layers, since the buildings can remain in their
  // layers while the map is invisible.
  const isSeen = async () => {
    await game.run(400);
    return game.find(MainCityMapItem) !== null;
  };
  send(EventName.OPEN_BAG_VIEW);
  expect(await isSeen()).toBe(false);
  PopPanelManager.closePanel('bag.BagView');
  expect(await isSeen()).toBe(true);
  // Unlike the bag, this window leaves part of the city in view, so the city must still be drawn.
  PopPanelManager.creatPanel('SalesView', true);
  expect(await isSeen()).toBe(true);
});
