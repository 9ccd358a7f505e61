import { expect, test } from 'vitest';
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MapType } from '#core/const/MapType';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { GuidePoint } from '#guide/tutorial/tutorial';
import { placeOf, tutorial } from '#guide/tutorial/tutorial';
import { RoleManager } from '#player/role/RoleManager';
import { answer } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { WarfareMap } from '../scene/WarfareMap';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MiniMapBaseView } from './MiniMapBaseView';
import { MiniMapFullView } from './MiniMapFullView';
import { MiniMapGeometry } from './MiniMapGeometry';
import { MiniMapNewView } from './MiniMapNewView';
import { MiniMapSmallView } from './MiniMapSmallView';
import { MiniMapWorldItem } from './MiniMapWorldItem';
import { MiniMapWorldView } from './MiniMapWorldView';
import { miniMapQuestions } from './questions';

const shownIn = (layer: DisplayObject) => layer.children.filter(({ visible }) => visible).length;

async function enterMap() {
  const game = await enterWorld();
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP);
  await game.until(() => !LoadingSceneView.getInstance().isFinish, 'the curtain');
  await game.until(() => LoadingSceneView.getInstance().isFinish, 'the scene');
  await game.run(500);
  const small = game.find(MiniMapSmallView) as MiniMapSmallView;
  const tapTile = ({ chart }: MiniMapBaseView, x: number, y: number) =>
    game.tap(chart.toGlobal(chart.geometry.pointOf(x, y)));
  const enlarge = async () => {
    await game.tap(small.gBtnScale);
    await game.run(1000);
    return game.find(MiniMapFullView) as MiniMapFullView;
  };
  return { game, small, tapTile, enlarge, map: game.find(WarfareMap) as WarfareMap };
}

test('an area fills the diamond of its minimap, and a point leads back to its tile', () => {
  const geometry = new MiniMapGeometry({ x1: 70, y1: 140, x2: 139, y2: 209 }, 1190, 610);
  expect(geometry.tileAt({ x: 595, y: 1 })).toEqual({ x: 70, y: 140 });
  expect(geometry.tileAt({ x: 1188, y: 305 })).toEqual({ x: 139, y: 140 });
  expect(geometry.tileAt({ x: 595, y: 611 })).toEqual({ x: 140, y: 210 });
  expect(geometry.tileAt(geometry.pointOf(71, 200))).toEqual({ x: 71, y: 200 });
});

test('the small minimap follows the view into other areas, moves it, and slides away', async () => {
  const { game, small, map, tapTile } = await enterMap();
  const { radar, viewWindow, ownPoint } = small.chart;
  expect(game.texts()).toContain('弘农郡');
  expect(shownIn(radar)).toBeGreaterThan(7);
  const before = viewWindow.x;
  await tapTile(small, 80, 175);
  expect(map.centre).toEqual({ x: 80, y: 175 });
  expect(viewWindow.x).toBeLessThan(before - 70);
  await game.tap(small.gBtnShow);
  await game.run(500);
  expect(small.x).toBe(640);

  const store = WarfareMapManager.getInstance();
  const oldRadar = store.mapRadarArr;
  GameDispatcher.send(EventName.MAP_MOVE_TO_POINT, { pos: { x: 20, y: 20 } });
  await game.run(200);
  expect([small.gLabTitle.text, small.x, ownPoint.visible]).toEqual(['武威郡', 438, false]);
  expect(store.mapRadarArr).not.toBe(oldRadar);
  expect(shownIn(radar)).toBe(store.mapRadarArr.length);
});

test('the full minimap hides the players, and travels at the second tap on a place', async () => {
  const { game, small, map, tapTile, enlarge } = await enterMap();
  const full = await enlarge();
  expect(small.parent).toBeNull();
  await game.tap('隐藏玩家');
  expect(full.chart.radar.visible).toBe(false);
  await tapTile(full, 95, 165);
  await tapTile(full, 98, 165);
  await tapTile(full, 66, 160);
  expect(game.texts()).toContain('该位置不在当前区域内');
  expect(map.centre).toEqual({ x: 120, y: 160 });
  await tapTile(full, 100, 163);
  expect(map.centre).toEqual({ x: 100, y: 163 });
  await game.run(1000);
  expect([full.parent, small.alpha]).toEqual([null, 1]);

  const host = game.find(MiniMapNewView) as MiniMapNewView;
  host.changView(MiniMapNewView.VIEWTYPE_FULL);
  await game.run(200);
  host.changView(MiniMapNewView.VIEWTYPE_SMALL);
  await game.run(1000);
  expect([host.numChildren, small.parent === host, small.alpha]).toEqual([1, true, 1]);
});

test("the nations' cities colour their ground and show their wars", async () => {
  const { game, map, tapTile, enlarge } = await enterMap();
  const full = await enlarge();
  const city = { cityId: 1, cityType: MapType.CITY_RES, cityLV: 5, isRoyalType: false };
  answer(miniMapQuestions, {
    cities: () => [
      { ...city, cityName: '甲城', cityX: 105, cityY: 175, campId: 2, isInTruce: 1, attackCamps: [1, 3] },
      { ...city, cityName: '乙城', cityX: 85, cityY: 155, campId: 1, cityLV: 0 },
      { ...city, cityName: '丙城', cityX: 35, cityY: 35, campId: 3 },
    ],
  });
  GameDispatcher.send(EventName.UPDATA_COUNTRY_VIEW);
  const { markers, arrows, shields } = full.chart;
  expect([markers, arrows, shields].map(shownIn)).toEqual([1, 2, 1]);
  expect([full.gImgGroundBlock1, full.gImgGroundBlock2, full.gImgGroundBlock3].map((block) => block?.source)).toEqual([
    'miniMap_json.ground_red_png',
    'miniMap_json.ground_blue_png',
    null,
  ]);
  await game.run(200);
  await tapTile(full, 104, 174);
  await tapTile(full, 104, 174);
  expect(map.centre).toEqual({ x: 105, y: 175 });
});

test('the overview leads to an open area, refuses a locked one, and follows a move of the city', async () => {
  const { game, map, enlarge } = await enterMap();
  const full = await enlarge();
  await game.tap('天下地图');
  const world = game.find(MiniMapWorldView) as MiniMapWorldView;
  const items = world.gGroupMap.children.filter((child) => child instanceof MiniMapWorldItem);
  const homes = () => items.filter(({ gImgSelf }) => gImgSelf.visible).map(({ area }) => area.name);
  expect(homes()).toEqual(['弘农郡']);
  await game.tap(items[12]);
  await game.tap('罗马');
  await game.until(() => game.texts().includes('罗马帝国尚未开放'));
  expect(game.texts()).toContain('皇城区域尚未开放');
  await game.tap(items[6]);
  expect([map.centre, world.parent, full.gLabTitle.text]).toEqual([{ x: 105, y: 105 }, null, '雍州']);

  RoleManager.getInstance().selfPlayerVo.mapCenterPt = { x: 20, y: 20 };
  await game.tap('天下地图');
  expect(homes()).toEqual(['武威郡']);
});

test('the tutorial leads through the full minimap to the overview', async () => {
  const { game } = await enterMap();
  const points = new Map<number, GuidePoint>();
  answer(tutorial, {
    pointAt: (point) => void (point.stage === 'COUNTRYWAR' && points.set(point.step, point)),
    checkIsInGuide: (_stage, step) => step === 6,
  });
  GameDispatcher.send(EventName.DO_NEXT_GUIDE);
  points.get(5)?.tap();
  await game.run(1000);
  const point = points.get(6) as GuidePoint;
  await game.tap(point.view.toGlobal(placeOf(point)));
  expect(game.find(MiniMapWorldView)).not.toBeNull();
});

test('a link to a tile takes the full minimap out of the way', async () => {
  const { game, small, enlarge } = await enterMap();
  for (const link of [EventName.ENTER_WARFARE_MAP, EventName.MAP_MOVE_TO_POINT]) {
    const full = await enlarge();
    GameDispatcher.send(link, { pos: { x: 115, y: 157 } });
    await game.run(1000);
    expect([!!full.stage, !!small.stage]).toEqual([false, true]);
  }
});
