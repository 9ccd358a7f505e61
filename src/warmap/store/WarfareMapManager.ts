import { TRUCE_BUFF } from '#city/buff/buffIds';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { MapType } from '#core/const/MapType';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { betweenFrames } from '#engine/time/betweenFrames';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import type { PointResVo } from '../search/PointResVo';
import { MapCollectVo } from '../tile/MapCollectVo';
import { keyOf, type MapPoint, tileIdOf } from '../tile/MapConst';
import { MapVo } from '../tile/MapVo';
import type { M_MAP_LIST, M_MAP_LIST_UPDATE, M_MAP_SEARCH, M_UNLOCK_AREA } from '../tile/messages';
import type { MapCollectMsgVo, MapMsgVo, MapRadarVo, MapSeizeMsgVo, SpecialResourceMsgVo } from '../tile/records';
import { SpecialResourceVo } from '../tile/SpecialResourceVo';
import type { MapAreaRow } from './configs';
import { MapLand } from './MapLand';
import { PointSearch } from './PointSearch';

/** The server's answer contains all tiles up to this distance from the one that was asked for. */
export const SERVER_REACH = 15;
/**
 * How many tiles of an answer are taken in per frame. If the view has moved further than `distance` since the last
 * answer, it needs them `now`.
 */
const TILES_A_FRAME = { soon: 200, now: 300, distance: 6 };
const PARAM_SPECIAL_SIDE = 174;
const PARAM_SPECIAL_COLLECTS = 175;

/** Tiles by their `tileIdOf`. */
type Tiles = Map<number, MapVo>;

/**
 * The changes that an answer makes to the window, which is the area of tiles that the server reports. Deleted tiles lie
 * outside it now.
 */
export class MapChange {
  readonly newMapVoDic: Tiles = new Map();
  readonly attackDic: Tiles = new Map();
  /** The nations' cities in the answer. */
  readonly cities: MapVo[] = [];

  constructor(readonly deleteMapVoDic: Tiles = new Map()) {}
}

/** An answer whose tiles are processed over several frames, and the new window of tiles that it fills meanwhile. */
interface Incoming {
  readonly answer: M_MAP_LIST;
  /** How many of the answer's tiles are taken in per frame. */
  readonly share: number;
  taken: number;
  readonly tiles: Tiles;
  readonly change: MapChange;
}

export interface MapSeizeVo {
  readonly posX: number;
  readonly posY: number;
  readonly seizeCamp: number;
}

const player = () => RoleManager.getInstance().selfPlayerVo;
const idOf = ({ posX, posY }: MapVo) => tileIdOf(posX, posY);

/**
 * The client's data about the world map: the tiles around the view, the player's bookmarks, and the results of his
 * searches.
 */
export class WarfareMapManager extends Manager {
  readonly land = this.kept(new MapLand());
  /** Whether the player is in the map's scene. */
  inMap = false;
  /** The area that the view is in. */
  mapAreaId = 0;
  /** The middle of the server's window. */
  currentPosition: MapPoint | null = null;
  /** The highest level of monster that the player has beaten. */
  monsterMaxLv = 0;
  mapRadarArr: readonly MapRadarVo[] = [];

  private readonly tiles: Tiles = new Map();
  private window: Tiles = new Map();
  private incoming: Incoming | null = null;
  private seizes = new Map<string, MapSeizeVo>();
  private bookmarks = new Map<string, MapCollectVo>();
  private readonly search = new PointSearch();
  private unlockedAreas = new Set<number>();
  private moveAreas = new Set<number>();
  private readonly specialResources = new Map<number, SpecialResourceVo>();
  /** The tiles of the placed special resources, by the resources' ids. */
  private readonly placed = new Map<number, MapVo>();

  /**
   * Takes in an answer. It may have a thousand tiles, so this is spread over several frames if the view doesn't need
   * them at once.
   */
  updateMapListAfterRequest(answer: M_MAP_LIST): void {
    this.finishAnswer();
    const { posX, posY, mapList, mapSeizeList } = answer;
    if (!mapList.length && !mapSeizeList.length) return;
    const { x, y } = this.currentPosition ?? { x: 0, y: 0 };
    const distance = Math.max(Math.abs(posX.value - x), Math.abs(posY.value - y));
    const share = distance > TILES_A_FRAME.distance ? TILES_A_FRAME.now : TILES_A_FRAME.soon;
    // The change begins with all tiles as deleted. Those in the answer are removed from that list one by one.
    this.incoming = { answer, share, taken: 0, tiles: new Map(), change: new MapChange(new Map(this.window)) };
    const isUrgent = !this.checkIsInServerDataScope(posX.value, posY.value);
    if (isUrgent || mapList.length <= share) this.finishAnswer();
    else betweenFrames(this.takeSome);
  }

  activeUpdateMapList({ mapList, mapSeizeList }: Pick<M_MAP_LIST_UPDATE, 'mapList' | 'mapSeizeList'>): void {
    this.finishAnswer();
    const change = new MapChange();
    for (const message of mapList) {
      const held = this.getScopeMapVo(message.posX.value, message.posY.value);
      const isNew = !held || (held.isSpaceType && message.type.value !== MapType.SPACE);
      const tile = this.take(message, this.window, change);
      if (isNew) change.newMapVoDic.set(idOf(tile), tile);
    }
    if (mapList.length) this.announce(change);
    this.takeSeizes(mapSeizeList, new Map());
  }

  /** Takes in a single tile that was asked for. */
  updateOneMapVo(message: MapMsgVo): void {
    this.finishAnswer();
    this.dispatchEventWith(EventName.WARFARE_MAP_DATA_UPDATE, false, this.take(message, this.window, new MapChange()));
  }

  getMapVo(x: number, y: number): MapVo | null {
    return this.tiles.get(tileIdOf(x, y)) ?? null;
  }

  getScopeMapVo(x: number, y: number): MapVo | null {
    return this.window.get(tileIdOf(x, y)) ?? null;
  }

  getMapSeizeVo(x: number, y: number): MapSeizeVo | null {
    return this.seizes.get(keyOf(x, y)) ?? null;
  }

  /** The tiles to which marches go, among those that the server reports. */
  getMapAttackDic(): Tiles {
    return new Map([...this.window].filter(([, tile]) => tile.hasAttack));
  }

  checkIsInServerDataScope(x: number, y: number): boolean {
    const middle = this.currentPosition;
    return middle !== null && Math.max(Math.abs(x - middle.x), Math.abs(y - middle.y)) <= SERVER_REACH;
  }

  checkIsInMyAreaScope(x: number, y: number): boolean {
    const home = player().mapCenterPt;
    const area = this.land.getMapAreaIdByGridPos(x, y);
    return area > 0 && area === this.land.getMapAreaIdByGridPos(home.x, home.y);
  }

  checkIsInTheSameArea(x: number, y: number): boolean {
    return this.checkIsInMyAreaScope(x, y);
  }

  updateUnlockAreas({ areaIds, moveAreaIds }: M_UNLOCK_AREA): void {
    this.unlockedAreas = new Set(areaIds.map(({ value }) => value));
    this.moveAreas = new Set(moveAreaIds.map(({ value }) => value));
  }

  getHasUnlockArea(): ReadonlySet<number> {
    return this.unlockedAreas;
  }

  getHasUnlockAreaById(id: number): boolean {
    return this.unlockedAreas.has(id);
  }

  getMoveCityHasUnlockAreaById(id: number): boolean {
    return this.moveAreas.has(id);
  }

  checkIsInTruce(): boolean {
    const endTime = MainCityManager.getInstance().getMainCityBuffVo(TRUCE_BUFF)?.endTime ?? 0;
    return endTime > GameManager.getInstance().clientTime;
  }

  /** Attacks on players and on what they hold end a truce. */
  whetherCanFightWhileInTruce(target: MapVo): boolean {
    const isAgainstPlayers = target.isHeld || target.isCountryWarType || target.isRoyalBattleType;
    return !(isAgainstPlayers && target.isHostile);
  }

  updateCollects(list: readonly MapCollectMsgVo[]): void {
    const bookmarks = list.map((bookmark) => new MapCollectVo().setData(bookmark));
    this.bookmarks = new Map(bookmarks.map((bookmark) => [bookmark.posKey, bookmark]));
    this.dispatchEventWith(EventName.MAP_COLLECTS_UPDATE);
  }

  getCollectKeys(): string[] {
    return [...this.bookmarks.keys()];
  }

  getSortCollects(): MapCollectVo[] {
    return [...this.bookmarks.values()].sort((a, b) => a.type - b.type || b.level - a.level);
  }

  updateRadar(list: readonly MapRadarVo[]): void {
    this.mapRadarArr = list;
    this.dispatchEventWith(EventName.MAP_RADAR_ARR_UPDATE);
  }

  /** Another player's city from the radar, if possible one of another camp. */
  getOtherPlayerCityPos(): MapPoint | null {
    const others = this.mapRadarArr.filter(({ playerId }) => playerId.toString() !== player().userId);
    const city = others.find(({ campid }) => campid.value !== player().campid) ?? others[0];
    return city ? { x: city.posX.value, y: city.posY.value } : null;
  }

  /** The answer for several levels is kept under the first of them. */
  updatePointResPositionArray({ searchType: type, levelList: [level = 0], posList }: M_MAP_SEARCH): void {
    const points = posList.map(({ x, y }) => ({ x: x.value, y: y.value }));
    this.search.store(type.value, level, points, player().mapCenterPt);
    this.dispatchEventWith(EventName.MAP_POINT_RES_POS_UPDATE, false, { searchType: type.value, level });
  }

  getPointResPosition(type: number, levels: readonly number[]): ReturnType<PointSearch['next']> {
    return this.search.next(type, levels);
  }

  clearPointResPositionArray(): void {
    this.search.clear();
  }

  /** Takes in the list of all special resources. Those that the player had before stay on their tiles. */
  updateSpecialResourceList(list: readonly SpecialResourceMsgVo[]): void {
    for (const id of [...this.specialResources.keys()]) {
      if (!list.some(({ resourceId }) => resourceId === id)) this.removeSpecialResourceData(id);
    }
    for (const resource of list) this.updateSpecialResource(resource);
  }

  /** Takes in one special resource that is new or has changed. */
  updateSpecialResource(message: SpecialResourceMsgVo): SpecialResourceVo {
    this.finishAnswer();
    const resource = this.specialResources.get(message.resourceId) ?? new SpecialResourceVo();
    resource.setData(message, this.land.getSpecialResourceConfig(message.resourceTId.value));
    this.specialResources.set(resource.resourceId, resource);
    this.placed.get(resource.resourceId)?.dispatchEventWith(MapVo.MAP_VO_UPDATE);
    this.placeSpecialResource();
    return resource;
  }

  removeSpecialResourceData(resourceId: number): void {
    this.finishAnswer();
    this.specialResources.delete(resourceId);
    const tile = this.placed.get(resourceId);
    if (tile) this.emptyTile(tile);
  }

  /**
   * Call this when the player's city has moved. Search results are sorted by their distance from it, and special
   * resources lie around it.
   */
  followCity(): void {
    this.finishAnswer();
    this.clearPointResPositionArray();
    for (const tile of [...this.placed.values()]) this.emptyTile(tile);
    this.placeSpecialResource();
  }

  /** Removes the special resource from the tile. It gets another tile with the next answer. */
  recycleSpecialResourceVo(tile: MapVo): void {
    this.placed.delete(tile.specialResourceId);
    tile.specialResourceVo = null;
  }

  getUnplacedSpecialResource(): SpecialResourceVo | null {
    return [...this.specialResources.values()].find(({ resourceId }) => !this.placed.has(resourceId)) ?? null;
  }

  isSpecialResourceCollectingFull(): boolean {
    const collecting = [...this.specialResources.values()].filter(({ isCollectingState }) => isCollectingState);
    return collecting.length >= param(PARAM_SPECIAL_COLLECTS);
  }

  /**
   * Gives each special resource an empty tile near the city. The server doesn't list these tiles, so they are added to
   * the window after each answer.
   */
  placeSpecialResource(deleted: Tiles = new Map()): void {
    const free = this.getUnplacedSpecialResource() ? this.freeTilesNearHome() : [];
    while (free.length && this.getUnplacedSpecialResource()) {
      const [{ x, y }] = free.splice(Math.floor(Math.random() * free.length), 1);
      const tile = MapVo.getSpaceVo(x, y);
      tile.checkWhetherCanPlaceSpecialResource();
      this.tiles.set(idOf(tile), tile);
      this.placed.set(tile.specialResourceId, tile);
    }
    const change = new MapChange();
    for (const tile of this.placed.values()) {
      const id = idOf(tile);
      if (!this.checkIsInServerDataScope(tile.posX, tile.posY) || this.window.has(id)) continue;
      this.window.set(id, tile);
      if (!deleted.delete(id)) change.newMapVoDic.set(id, tile);
    }
    if (change.newMapVoDic.size) this.announce(change);
  }

  private emptyTile(tile: MapVo): void {
    this.recycleSpecialResourceVo(tile);
    tile.setType(MapType.SPACE);
    tile.dispatchEventWith(MapVo.MAP_VO_UPDATE);
    // The record is removed, since only a tile without one can take the next special resource.
    this.tiles.delete(idOf(tile));
    this.window.delete(idOf(tile));
    this.announce(new MapChange(new Map([[idOf(tile), tile]])));
  }

  /**
   * Empty tiles near the city. Only tiles that the server reports are considered: there, a tile without a record is
   * empty.
   */
  private freeTilesNearHome(): MapPoint[] {
    const home = player().mapCenterPt;
    const reach = Math.floor((param(PARAM_SPECIAL_SIDE) - 1) / 2);
    const free: MapPoint[] = [];
    for (let x = home.x - reach; x <= home.x + reach; x++) {
      for (let y = home.y - reach; y <= home.y + reach; y++) {
        const isEmpty = this.checkIsInServerDataScope(x, y) && !this.getMapVo(x, y) && !this.land.getItemResName(x, y);
        if (isEmpty && this.checkIsInMyAreaScope(x, y)) free.push({ x, y });
      }
    }
    return free;
  }

  /**
   * Forgets tiles outside the window. The server no longer reports them, so they would stay on the map after they are
   * gone.
   */
  private filterDeletedMapVo(deleted: Tiles): void {
    for (const [id, tile] of deleted) if (!tile.isSpecialResourceType) this.tiles.delete(id);
  }

  private readonly takeSome = (): void => {
    this.takeUpTo(this.incoming?.share ?? 0);
    if (this.incoming) betweenFrames(this.takeSome);
  };

  /** Takes in the rest of a waiting answer at once. Otherwise it could overwrite newer data later. */
  private finishAnswer(): void {
    this.takeUpTo(Number.POSITIVE_INFINITY);
  }

  private takeUpTo(count: number): void {
    const { incoming } = this;
    if (!incoming) return;
    const { answer, tiles, change } = incoming;
    const { mapList } = answer;
    const end = Math.min(mapList.length, incoming.taken + count);
    // The work after the last tile is left for the next frame.
    const isTaken = incoming.taken === mapList.length || count === Number.POSITIVE_INFINITY;
    for (; incoming.taken < end; incoming.taken++) {
      const tile = this.take(mapList[incoming.taken], tiles, change);
      const id = idOf(tile);
      if (!change.deleteMapVoDic.delete(id)) change.newMapVoDic.set(id, tile);
    }
    if (!isTaken) return;
    this.incoming = null;
    this.moveWindow(answer, tiles, change);
  }

  private moveWindow({ posX, posY, mapList, mapSeizeList }: M_MAP_LIST, tiles: Tiles, change: MapChange): void {
    this.currentPosition = { x: posX.value, y: posY.value };
    if (mapList.length) {
      this.window = tiles;
      this.placeSpecialResource(change.deleteMapVoDic);
      this.filterDeletedMapVo(change.deleteMapVoDic);
      this.announce(change);
    }
    // This also runs for an answer without marks, since the last window's marks must be removed.
    const left = this.seizes;
    this.seizes = new Map();
    this.takeSeizes(mapSeizeList, left);
  }

  private take(message: MapMsgVo, window: Tiles, change: MapChange): MapVo {
    const id = tileIdOf(message.posX.value, message.posY.value);
    const known = this.tiles.get(id);
    const tile = known ?? new MapVo();
    if (!known) this.tiles.set(id, tile);
    window.set(id, tile);
    tile.setData(message);
    if (tile.isCountryWarType) change.cities.push(tile);
    if (tile.hasAttack) change.attackDic.set(id, tile);
    return tile;
  }

  private announce(change: MapChange): void {
    this.dispatchEventWith(EventName.WARFARE_MAP_UPDATE, false, change);
    if (change.cities.length)
      GameDispatcher.send(
        EventName.MAP_PART_LEVY_LIST_SEND,
        change.cities.map(({ posX: x, posY: y }) => ({ x, y })),
      );
  }

  /** Takes in the marks of seized land. Marks that the list contains are removed from `deleted`. */
  private takeSeizes(list: readonly MapSeizeMsgVo[], deleted: Map<string, MapSeizeVo>): void {
    const added = new Map<string, MapSeizeVo>();
    for (const { posX, posY, seizeCamp } of list) {
      const key = keyOf(posX.value, posY.value);
      const mark = { posX: posX.value, posY: posY.value, seizeCamp: seizeCamp.value };
      if (deleted.get(key)?.seizeCamp !== mark.seizeCamp) added.set(key, mark);
      deleted.delete(key);
      this.seizes.set(key, mark);
    }
    if (!added.size && !deleted.size) return;
    this.dispatchEventWith(EventName.WARFARE_MAP_SEIZE_UPDATE, false, {
      deleteMapSeizeVoDic: deleted,
      newMapSeizeVoDic: added,
    });
  }

  // Many features ask the manager for these values, so it passes them on from its parts.

  get mapAreaConfig(): readonly MapAreaRow[] {
    return this.land.mapAreaConfig;
  }

  get pointResArray(): PointResVo[] {
    return this.land.pointResArray;
  }

  readonly checkIsInScreenScope = (x: number, y: number) => this.land.checkIsInScreenScope(x, y);
  readonly checkIsNothingArea = (x: number, y: number) => this.land.checkIsNothingArea(x, y);
  readonly getMapAreaConfByGridPos = (x: number, y: number) => this.land.getMapAreaConfByGridPos(x, y);
  readonly getMapAreaIdByGridPos = (x: number, y: number) => this.land.getMapAreaIdByGridPos(x, y);
  readonly getMapAreaConfById = (id: number) => this.land.getMapAreaConfById(id);
  readonly getMapAreaNameById = (id: number) => this.land.getMapAreaNameById(id);
  readonly getMapAreaNameByPos = (x: number, y: number) => this.land.getMapAreaNameByPos(x, y);
  readonly getTownConfigById = (id: number) => this.land.getTownConfigById(id);
  readonly getCityPosByOutConf = (x: number, y: number) => this.land.getCityPosByOutConf(x, y);
  readonly getCitySuburbsList = (x: number, y: number) => this.land.getCitySuburbsList(x, y);
  readonly getItemResName = (x: number, y: number) => this.land.getItemResName(x, y);
  readonly getWarfareMapAsyncRes = () => this.land.getWarfareMapAsyncRes();
  readonly getManorVoByLvl = (level: number, mapType: number) => this.land.getManorVoByLvl(level, mapType);
  readonly getManorMaxLvl = () => this.land.getManorMaxLvl();
  readonly realManorMaxLvl = (tileLevel: number) => this.land.realManorMaxLvl(tileLevel);
  readonly falseManorLvl = (realLevel: number) => this.land.falseManorLvl(realLevel);
  readonly getMingZhenRealLvl = (tileLevel: number) => this.land.getMingZhenRealLvl(tileLevel);
  readonly getMonsterNeedLvByLv = (level: number) => this.land.getMonsterNeedLvByLv(level);
  readonly getSpecialResourceConfig = (resourceTId: number) => this.land.getSpecialResourceConfig(resourceTId);
  readonly getSearchPointResIndex = (mapType?: number) => this.land.getSearchPointResIndex(mapType);
}
