// Finds what a single tap can't reach: lists and scenes have to be dragged, groups of icons have to be opened.
import { MainCityMapId } from '#core/const/MainCityMapId';
import { SystemIconID } from '#core/const/SystemIconID';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { Scroller } from '#engine/list/Scroller';
import { ActivityClassifyIcon } from '#maincity/iconBar/ActivityClassifyIcon';
import { BaseIcon } from '#maincity/iconBar/BaseIcon';
import { BottomIconBarView } from '#maincity/iconBar/BottomIconBarView';
import { siteMiddle as middleOfSite } from '#maincity/map/CitySites';
import { MainCityMap } from '#maincity/map/MainCityMap';
import { WarfareMap } from '#warmap/scene/WarfareMap';
import { MapConst } from '#warmap/tile/MapConst';
import { isCamera, isInSight, isReached, middleOf, objectAt, shown } from './screen';

/** What the player does with his finger. */
export interface Finger {
  tap(point: Point): Promise<void>;
  /** Drags, and rests before letting go, so that nothing glides on. */
  draw(from: Point, to: Point): Promise<void>;
  wait(milliseconds: number): Promise<void>;
}

/** Milliseconds after which a drawer has slid in. */
const SLIDING = 500;
/** The part of a list's visible length that one drag moves it by. It is less than 1, so that no row is skipped. */
const PART_OF_A_PAGE = 0.6;
const MOST_PAGES = 40;
/** If something covers the best point to begin a drag, the drag begins this many pixels beside it. */
const GRIPS = [0, 15, -15, 30, -30];
/** Pixels that the HUD takes at each edge. */
const HUD = { left: 110, right: 110, top: 190, bottom: 290 };
/** The longest drag of a scene along either axis, in pixels. */
const DRAW = 350;
const ASIDE = 60;
/** How far above the middle of its tile a pin of the world map floats. */
const PIN_HEIGHT = 66;
/** The id of a resource building is the id of its kind plus a number below this. */
const KIND = 1000;

const parse = (place: string) => /^(icon|building|plot|cell|tile|pin):(\w+)$/.exec(place);

export const isFar = (place: string): boolean => parse(place) !== null;

/** Where a finger can reach the place now. Null if it can't. */
export function farPoint(place: string): Point | null {
  const [, kind, name] = parse(place) ?? [];
  if (kind === 'cell') {
    const cell = shown().findLast((object) => 'data' in object && standsFor(object.data, Number(name)));
    return cell && isReached(cell, shown()) ? middleOf(cell) : null;
  }
  if (isInScene(kind)) {
    const point = pointInScene(kind, name);
    return point && isFree(point) ? point : null;
  }
  const picture = iconOf(numberOf(SystemIconID, name))?.gImage;
  return picture && shown().includes(picture) && isReached(picture, shown()) ? middleOf(picture) : null;
}

/** Scrolls lists, opens groups of icons or drags the scene, until a finger can reach the place. */
export async function seek(place: string, finger: Finger): Promise<void> {
  const [, kind, name] = parse(place) ?? [];
  if (kind === 'icon') await seekIcon(numberOf(SystemIconID, name), finger);
  else if (isInScene(kind)) await seekInScene(() => pointInScene(kind, name), finger);
  else await seekInLists(() => farOrNear(place), finger);
}

const farOrNear = (place: string) => (isFar(place) ? farPoint(place) : objectAt(place));

/** Whether an entry of a list has this id. Entries are ids or records, and some records have a getter for their id. */
function standsFor(data: unknown, id: number): boolean {
  return (
    data === id ||
    (Object(data) === data && ['tid', 'heroId', 'id'].some((key) => Reflect.get(Object(data), key) === id))
  );
}

function numberOf(names: object, name: string): number {
  const id = Number(Reflect.get(names, name) ?? name);
  if (Number.isNaN(id)) throw new Error(`nothing is called ${name}`);
  return id;
}

function iconOf(id: number): BaseIcon | undefined {
  return all().find((object): object is BaseIcon => object instanceof BaseIcon && object.systemId === id);
}

async function seekIcon(id: number, finger: Finger): Promise<void> {
  const icon = iconOf(id);
  if (!icon) return;
  for (let holder = icon.parent; holder; holder = holder.parent) {
    if (holder instanceof BottomIconBarView && !holder.visible) await tapPart('gBtnMoreControl', finger);
    if (!(holder instanceof ActivityClassifyIcon) || holder.isOpen) continue;
    await scrollInto(holder.gImage, finger);
    await finger.tap(middleOf(holder.gImage));
    await finger.wait(SLIDING);
    return;
  }
  await scrollInto(icon.gImage, finger);
}

const SCENE_KINDS = ['building', 'plot', 'tile', 'pin'] as const;
type SceneKind = (typeof SCENE_KINDS)[number];

const isInScene = (kind: string): kind is SceneKind => SCENE_KINDS.some((each) => each === kind);

function pointInScene(kind: SceneKind, name: string): Point | null {
  if (kind === 'tile') return pointOfTile(name);
  return kind === 'pin' ? pointOfTile(name, PIN_HEIGHT) : pointOfSite(kind, name);
}

function pointOfSite(kind: 'building' | 'plot', name: string): Point | null {
  const map = shown().find((object): object is MainCityMap => object instanceof MainCityMap);
  const id = numberOf(MainCityMapId, name);
  // A resource building is named by its kind, of which the city may have several.
  const isIt = (row: { id: number }) => row.id === id || (id >= KIND && row.id > id && row.id < id + KIND);
  const site = kind === 'plot' ? map?.sites.ofPlot(id) : map?.sites.all.find(({ row }) => isIt(row));
  return map && site ? map.toGlobal(middleOfSite(site)) : null;
}

function pointOfTile(name: string, above = 0): Point | null {
  const map = shown().find((object): object is WarfareMap => object instanceof WarfareMap);
  const [x, y] = name.split('_').map(Number);
  const middle = MapConst.getCentreByGridPos(x, y);
  return map?.toGlobal({ x: middle.x, y: middle.y - above }) ?? null;
}

/** Whether a touch there reaches the scene. Icons of events may lie over it even beyond the HUD's edges. */
function isFree({ x, y }: Point): boolean {
  const { stage, touch } = Engine.getInstance();
  const { left, right, top, bottom } = HUD;
  const isInside = x > left && x < stage.stageWidth - right && y > top && y < stage.stageHeight - bottom;
  return isInside && isOfScene(touch.findTarget(x, y));
}

/** The world map and its pins take their touches themselves. */
const isOfScene = (object: DisplayObject | null): boolean =>
  object !== null && (isCamera(object) || object instanceof WarfareMap || isOfScene(object.parent));

async function seekInScene(find: () => Point | null, finger: Finger): Promise<void> {
  const { stageWidth, stageHeight } = Engine.getInstance().stage;
  const middle = { x: stageWidth / 2, y: stageHeight / 2 };
  const within = (way: number, most: number) => Math.max(-most, Math.min(most, way));
  for (let draws = 0, at = find(); at && !isFree(at) && draws < MOST_PAGES; draws++) {
    // An icon may cover the middle of the screen, so some drags aim beside it.
    const aside = ASIDE * (draws % 3);
    const step = { x: within(middle.x - aside - at.x, DRAW), y: within(middle.y + aside - at.y, DRAW) };
    // A drag that begins on an icon doesn't move the scene.
    const starts = GRIPS.map((grip) => ({ x: middle.x - step.x / 2, y: middle.y - step.y / 2 + 4 * grip }));
    const from = starts.find(({ x, y }) => isOfScene(Engine.getInstance().touch.findTarget(x, y)));
    if (!from) return;
    await finger.draw(from, { x: from.x + step.x, y: from.y + step.y });
    at = find();
  }
}

async function tapPart(part: string, finger: Finger): Promise<void> {
  const object = objectAt(part);
  if (object) await finger.tap(middleOf(object));
  await finger.wait(SLIDING);
}

/** Scrolls the list that contains the object until the object is visible. */
async function scrollInto(object: DisplayObject, finger: Finger): Promise<void> {
  for (let holder = object.parent; holder; holder = holder.parent) {
    if (!(holder instanceof Scroller)) continue;
    for (let pages = 0; pages < MOST_PAGES && !isInSight(object, middleOf(object)); pages++) {
      const { x, y } = holder.toLocal(middleOf(object));
      if (!(await turnPage(holder, x < 0 || y < 0 ? -1 : 1, finger, object))) break;
    }
  }
}

/** Scrolls through the lists on the screen. Rows outside of the visible area may not exist yet. */
async function seekInLists(find: () => unknown, finger: Finger): Promise<void> {
  for (const list of shown()
    .filter((object): object is Scroller => object instanceof Scroller)
    .reverse()) {
    for (const way of [1, -1]) {
      for (let pages = 0; pages < MOST_PAGES; pages++) {
        if (find()) return;
        if (!(await turnPage(list, way, finger))) break;
      }
    }
  }
}

/** Drags a list on by a page. False if it was at its end. */
async function turnPage(list: Scroller, way: number, finger: Finger, beside?: DisplayObject): Promise<boolean> {
  const { scrollH, scrollV, width, height, contentSize } = list;
  const isAcross = contentSize.width - width > contentSize.height - height;
  const { x, y } = middleOf(list);
  const half = (way * PART_OF_A_PAGE * (isAcross ? width : height)) / 2;
  // The drag has to begin on a row: a list may be wider than its rows, and there may be gaps between them.
  const column = beside ? middleOf(beside).x : x;
  const starts = GRIPS.map((aside) => (isAcross ? { x: x + half, y: y + aside } : { x: column, y: y + half + aside }));
  const from = starts.find((point) => list.contains(Engine.getInstance().touch.findTarget(point.x, point.y)));
  if (!from) return false;
  await finger.draw(from, isAcross ? { x: from.x - 2 * half, y: from.y } : { x: from.x, y: from.y - 2 * half });
  return Math.abs(list.scrollH - scrollH) + Math.abs(list.scrollV - scrollV) > 1;
}

/** All objects, also hidden ones. */
function all(object: DisplayObject = Engine.getInstance().stage): DisplayObject[] {
  return [object, ...object.children.flatMap(all)];
}
