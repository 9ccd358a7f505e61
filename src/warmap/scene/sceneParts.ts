import type { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { IEventDispatcher } from '#engine/events/IEventDispatcher';
import type { MapPoint } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';

/** A rectangle in the map's pixels. */
export interface MapRect {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Heard on `MapScene` at each step of the camera; the data's `point` is the tile in the middle. */
export const POS_CHANGE = 'POS_CHANGE';

/** What the parts of the scene may ask of it. */
export interface MapScene extends IEventDispatcher {
  /** What the screen shows now. It is always the same object, so it may be read in every frame. */
  readonly sight: Readonly<MapRect>;
  readonly zoom: number;
  readonly centre: MapPoint;
  readonly selected: MapPoint | null;
  /** Both count in the map's pixels. */
  readonly gMapEffLayer: Container;
  readonly gMenuLayer: Container;
  /** Takes the mark and the tile's menu away. */
  unselect(): void;
}

/** The scene pools it, and puts it at the corner of its tile's box. */
export interface TileLabel extends DisplayObject {
  /** It is on the stage by now, and follows the record's changes by itself. */
  setTile(tile: MapVo): void;
  /** It waits for its next tile. */
  clearGrid(): void;
}

export interface TileMenu {
  readonly isShow: boolean;
  show(tile: MapVo, parent: Container, x: number, y: number): void;
  hide(): void;
}

export type HudPartName = 'lands' | 'teams' | 'worldGoal' | 'minimap';

/** What other packages hang into the scene, from their `register.ts`. The scene does without what is missing. */
export const sceneParts = {
  makeLabel: null as ((scene: MapScene) => TileLabel) | null,
  makeMarches: null as ((scene: MapScene) => DisplayObject) | null,
  tileMenu: null as (() => TileMenu) | null,
  makeHud: {} as Partial<Record<HudPartName, (scene: MapScene) => DisplayObject>>,
};
