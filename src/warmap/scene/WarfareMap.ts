import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Subscriptions } from '#engine/events/Subscriptions';
import { Clock } from '#engine/time/Clock';
import { tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst, type MapPoint } from '../tile/MapConst';
import { AreaFrame } from './AreaFrame';
import { type MapRect, type MapScene, POS_CHANGE, sceneParts } from './sceneParts';
import { TileRequests } from './TileRequests';
import { isAt, TileSelection } from './TileSelection';
import { isCity, TileWindow } from './TileWindow';
import { WarfareMapNewBg } from './WarfareMapNewBg';
import type { ZoomGroup } from './ZoomGroup';

/**
 * The visible tiles are worked out again after the view has moved by a step, or after `STEP_TIME`. They reach one step
 * beyond the screen.
 */
const STEP_X = 200;
const STEP_Y = 156;
const STEP_TIME = 300;

export interface MoveOptions {
  readonly animate?: boolean;
  readonly showMenu?: boolean;
  /** Whether the tile is selected; true by default. */
  readonly select?: boolean;
  /** Asks the server for the tile's latest state on arrival. */
  readonly lookOver?: boolean;
  readonly arrived?: () => void;
}

const glideTime = (pixels: number) => Math.min(700 + 50 * Math.ceil(pixels / 200), 1000);

/** Everything that the camera moves. Its coordinates are the map's pixels. */
export class WarfareMap extends Container implements MapScene {
  static readonly POS_CHANGE = POS_CHANGE;

  readonly sight: MapRect = { left: 0, top: 0, right: 0, bottom: 0 };
  centre: MapPoint = { x: -1, y: -1 };
  readonly gMapGridEffectLayer = new Container();
  readonly gMapEffLayer = new Container();
  readonly gMenuLayer = new Container();
  readonly tiles = new TileWindow(this);
  readonly selection = new TileSelection(this);

  private readonly store = WarfareMapManager.getInstance();
  private readonly gGridBg = new WarfareMapNewBg();
  private readonly gMapEffectLayer = new Container();
  private readonly areaFrame = new AreaFrame();
  private readonly requests = new TileRequests(this);
  private readonly heard = new Subscriptions(this);
  /** The visible area for which the tiles were last worked out, and the time of that. */
  private readonly built: MapRect & { time: number } = { ...this.sight, time: Number.NEGATIVE_INFINITY };
  private askedAgainFor: MapPoint | null = null;
  /** True while the player has just entered the map and the view has no place yet. */
  private gFirstMoveTo = true;

  constructor(private readonly gScroller: ZoomGroup) {
    super();
    this.width = MapConst.TOTAL_ROW * MapConst.GRID_WIDTH;
    this.height = MapConst.TOTAL_COL * MapConst.GRID_HEIGHT;
    this.touchEnabled = true;
    this.isRenderGroup = this.gMapEffectLayer.isRenderGroup = this.gMenuLayer.isRenderGroup = true;
    const { gGroundBlockLayer, gMapGridLayer, gMapUIGridLayer } = this.tiles;
    const ground = [this.gGridBg, this.areaFrame, gGroundBlockLayer, this.gMapGridEffectLayer, gMapGridLayer];
    for (const layer of [...ground, gMapUIGridLayer, this.gMapEffLayer, this.gMapEffectLayer, this.gMenuLayer]) {
      this.addChild(layer);
    }
    const marches = sceneParts.makeMarches?.(this);
    if (marches) this.gMapEffectLayer.addChild(marches).y = MapConst.GRID_HEIGHT / 2;
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, () => this.selection.forgetAwaited());
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onTap, this);
  }

  /**
   * The map's pixel at the upper left corner of the camera. Only at the smallest zoom is that the corner of the screen.
   */
  get scrollH(): number {
    return -this.x;
  }

  get scrollV(): number {
    return -this.y;
  }

  get zoom(): number {
    return this.gScroller.scaleX;
  }

  get selected(): MapPoint | null {
    return this.selection.selected;
  }

  /** The ground covers the whole screen everywhere. */
  override covers(): boolean {
    return true;
  }

  active(): void {
    const { heard, store, selection } = this;
    heard.add(this.gScroller, EngineEvent.CHANGE, () => this.updateScorllerPosition(!this.gScroller.hasMoved));
    heard.add(GameDispatcher.getInstance(), EventName.MAP_CITY_LEVY, () => this.tiles.refresh(isCity));
    heard.add(store, EventName.MONSTER_MAX_LV_UPDATE, () => this.tiles.refresh(({ isMonsterType }) => isMonsterType));
    heard.add(store, EventName.WARFARE_MAP_SEIZE_UPDATE, () => {
      this.tiles.outdate();
      this.update();
    });
    heard.add(store, EventName.WARFARE_MAP_UPDATE, ({ data }) => {
      this.tiles.outdateTiles(data.newMapVoDic.values());
      this.tiles.outdateTiles(data.deleteMapVoDic.values());
      this.update();
      this.askAgain();
      selection.selectSearchGrid();
    });
    heard.add(store, EventName.WARFARE_MAP_DATA_UPDATE, ({ data }) => {
      this.tiles.outdateTiles([data]);
      this.update();
      selection.onTile(data);
    });
    if (!this.gFirstMoveTo) this.updateScorllerPosition();
  }

  deActive(): void {
    this.heard.end();
    this.requests.reset();
    this.selection.clear();
    this.tiles.clear();
    this.built.time = Number.NEGATIVE_INFINITY;
  }

  /** Makes the next `moveTo` count as an arrival, even if the view is at that tile already. */
  forgetPlace(): void {
    this.gFirstMoveTo = true;
    this.areaFrame.forget();
  }

  unselect(): void {
    this.selection.clear();
  }

  isCentredOn(x: number, y: number): boolean {
    const place = this.placeFor(x, y);
    return this.x === place.x && this.y === place.y;
  }

  /** Moves the view to a tile. Returns false if it is there already. */
  moveTo(x: number, y: number, { animate, showMenu = false, select = true, lookOver, arrived }: MoveOptions): boolean {
    const { selection } = this;
    const isThere = !this.gFirstMoveTo && this.isCentredOn(x, y);
    const keepsMenu = !select && isAt(selection.selected, x, y);
    const arrive = () => {
      if (select && (showMenu || !isThere)) selection.selectGrid(x, y, showMenu);
      arrived?.();
      if (lookOver) GameDispatcher.send(EventName.REQUEST_LOOK_OVER_MAP_DATA, { x, y });
    };
    if (isThere) {
      arrive();
      return false;
    }
    const place = this.placeFor(x, y);
    this.gFirstMoveTo = false;
    this.gScroller.halt();
    selection.forgetAwaited();
    if (animate) {
      tween<DisplayObject>(this, { onStep: () => this.updateScorllerPosition(keepsMenu) })
        .to(place, glideTime(Math.max(Math.abs(place.x - this.x), Math.abs(place.y - this.y))))
        .call(arrive);
    } else {
      this.position.set(place.x, place.y);
      this.updateScorllerPosition(keepsMenu);
      arrive();
    }
    return true;
  }

  /** Follows a step of the camera. */
  updateScorllerPosition(keepMenu = false): void {
    if (!this.stage) return;
    const { sight, built } = this;
    this.look();
    this.gGridBg.update(sight);
    this.dispatchEventWith(POS_CHANGE, false, { point: this.centre });
    if (!keepMenu) this.selection.hideMenu();
    const across = Math.max(Math.abs(sight.left - built.left), Math.abs(sight.right - built.right));
    const down = Math.max(Math.abs(sight.top - built.top), Math.abs(sight.bottom - built.bottom));
    if (across >= STEP_X || down >= STEP_Y || Clock.getInstance().ran - built.time > STEP_TIME) this.update();
    // This runs after every move, however small, since the end of a glide may uncover a corner with unknown tiles.
    this.requests.follow(this.scrollH, this.scrollV);
  }

  isKnown(): boolean {
    const { store, centre, sight } = this;
    const { left, top, right, bottom } = sight;
    const isKnownAt = (px: number, py: number) => {
      const { x, y } = MapConst.getGridPosByPixel(px, py);
      return store.checkIsInServerDataScope(x, y);
    };
    const areCornersKnown =
      isKnownAt(left, top) && isKnownAt(right, top) && isKnownAt(left, bottom) && isKnownAt(right, bottom);
    return (
      areCornersKnown ||
      (store.currentPosition !== null && isAt(centre, store.currentPosition.x, store.currentPosition.y))
    );
  }

  /**
   * The view may have moved on since the last answer was asked for, so the tiles around its new place are asked for.
   * This happens only once for a place: the server may send the tiles around another centre, such as at the map's edge.
   */
  private askAgain(): void {
    if (this.gFirstMoveTo || this.askedAgainFor === this.centre || this.isKnown()) return;
    this.askedAgainFor = this.centre;
    this.requests.follow(this.scrollH, this.scrollV);
  }

  private update(): void {
    if (this.gFirstMoveTo) return;
    const { left, top, right, bottom } = Object.assign(this.built, this.sight, { time: Clock.getInstance().ran });
    this.tiles.update({ left: left - STEP_X, top: top - STEP_Y, right: right + STEP_X, bottom: bottom + STEP_Y });
  }

  /** Works out which part of the map the camera shows. */
  private look(): void {
    const { sight, zoom, gScroller: camera } = this;
    const midX = this.scrollH + camera.width / 2;
    const midY = this.scrollV + camera.height / 2;
    sight.left = midX - camera.x / zoom;
    sight.top = midY - camera.y / zoom;
    sight.right = sight.left + GameUtil.stageWidth / zoom;
    sight.bottom = sight.top + GameUtil.stageHeight / zoom;
    const { x, y } = MapConst.getGridPosByPixel(midX, midY);
    if (!isAt(this.centre, x, y)) this.centre = { x, y };
    this.areaFrame.drawAreaFrameByAreaId(this.store.getMapAreaIdByGridPos(x, y), x, y);
  }

  /** The position that this container needs for the tile to be in the middle of the camera. */
  private placeFor(x: number, y: number): MapPoint {
    const middle = MapConst.getCentreByGridPos(x, y);
    return { x: this.gScroller.width / 2 - middle.x, y: this.gScroller.height / 2 - middle.y };
  }

  private onTap({ target, stageX, stageY }: EngineTouchEvent): void {
    // A tap on a menu's button isn't meant for the map. The menu may have left the stage by now, so the tap's target is
    // checked.
    const isOnLand = target === this || this.tiles.gMapUIGridLayer.contains(target);
    if (!isOnLand || this.gScroller.hasMoved) return;
    const pixel = this.toLocal({ x: stageX, y: stageY });
    const { x, y } = MapConst.getGridPosByPixel(pixel.x, pixel.y);
    this.selection.tap(x, y);
  }
}
