import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { guarded } from '#engine/time/guarded';
import { GROUND_HEIGHT, GROUND_TILE, GROUND_WIDTH } from './mapSize';
import { columnOf, rowOf, tileName, tilesInSight } from './tiles';

const WHOLE_MAP = 'mainCityMiniMap_jpg';
/**
 * The visible tiles are worked out again after the map has moved by this many pixels of the stage, or after this many
 * milliseconds.
 */
const REFRESH_DISTANCE = 60;
const REFRESH_TIME = 1500;
/** Milliseconds for which a tile outside the screen is kept, since players often drag back. */
const KEEP_TIME = 40_000;
const SWEEP_TIME = 30_000;

/** A tile that has a picture. */
interface MainCityBgVo {
  readonly img: Image;
  /** The time from which the tile may be released; 0 while it is visible. */
  gcTime: number;
}

/** The city's ground. The visible part has detailed tiles. Below them lies a small picture of the whole ground. */
export class MainCityMapBg extends Container {
  private readonly clock = Clock.getInstance();
  private readonly gSmallMapImg = this.addChild(new Image());
  private readonly tiles = new Map<number, MainCityBgVo>();
  private readonly gShowIdDic = new Set<number>();
  private readonly gImgCache: Image[] = [];
  private gListenerObj: DisplayObject | null = null;
  private gInitBackFun: (() => void) | null = null;
  private gParentX = Number.POSITIVE_INFINITY;
  private gParentY = Number.POSITIVE_INFINITY;
  private gUpdateTime = 0;
  private gGCTime = 0;

  /** `map` is the object that the camera moves. `ready` is called once, when the small picture is there. */
  init(ready: () => void, map: DisplayObject): void {
    this.gInitBackFun = ready;
    this.gListenerObj = map;
    this.gGCTime = this.clock.now + KEEP_TIME;
    this.gSmallMapImg.width = GROUND_WIDTH;
    this.gSmallMapImg.height = GROUND_HEIGHT;
    this.gSmallMapImg.load(WHOLE_MAP);
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, this.awaitWholeMap, this);
    if (this.stage) this.awaitWholeMap();
  }

  /** Updates the tiles. This is cheap enough to be called every few frames. */
  updatePos(): void {
    const map = this.gListenerObj;
    if (!map) return;
    const { now } = this.clock;
    const moved = Math.hypot(map.x - this.gParentX, map.y - this.gParentY);
    if (moved >= REFRESH_DISTANCE || now - this.gUpdateTime >= REFRESH_TIME) this.refresh(map, now);
    else if (now > this.gGCTime + SWEEP_TIME) this.sweep(now);
  }

  /**
   * Waits for the small picture. `ready` is never called during `init`, since the camera hasn't placed the map then.
   */
  private async awaitWholeMap(): Promise<void> {
    // If the picture fails to load, the city is shown all the same, and its ground appears tile by tile.
    await ResourceManager.getInstance().loadScene([WHOLE_MAP]);
    const ready = this.gInitBackFun;
    if (!ready || !this.stage) return;
    this.gInitBackFun = null;
    this.removeEventListener(EngineEvent.ADDED_TO_STAGE, this.awaitWholeMap, this);
    guarded(ready, this.gListenerObj, [], 'set-up of the city');
  }

  private refresh(map: DisplayObject, now: number): void {
    this.gParentX = map.x;
    this.gParentY = map.y;
    this.gUpdateTime = now;
    const shown = tilesInSight(map.x, map.y, map.scaleX, this.gShowIdDic);
    const resources = ResourceManager.getInstance();
    for (const id of shown) {
      if (this.tiles.has(id)) continue;
      if (resources.get(tileName(id))) this.creatMapImage(id);
      else this.clock.addFrame(this.loadNext, this);
    }
    this.tiles.forEach((tile, id) => {
      tile.img.visible = shown.has(id);
      tile.gcTime = tile.img.visible ? 0 : tile.gcTime || now + KEEP_TIME;
    });
  }

  /**
   * Loads one tile per frame. A drag brings a whole row of tiles at once, which would take too long in a single frame.
   */
  private loadNext(): void {
    for (const id of this.gShowIdDic) {
      if (this.tiles.has(id)) continue;
      this.creatMapImage(id);
      return;
    }
    this.clock.removeFrame(this.loadNext, this);
  }

  private creatMapImage(id: number): void {
    const img = this.gImgCache.pop() ?? new Image();
    img.position.set(columnOf(id) * GROUND_TILE, rowOf(id) * GROUND_TILE);
    img.visible = true;
    img.load(tileName(id));
    this.tiles.set(id, { img: this.addChild(img), gcTime: 0 });
  }

  private sweep(now: number): void {
    this.gGCTime = now;
    for (const [id, { img, gcTime }] of this.tiles) {
      if (!gcTime || now <= gcTime) continue;
      this.tiles.delete(id);
      img.reset();
      this.gImgCache.push(this.removeChild(img));
    }
  }
}
