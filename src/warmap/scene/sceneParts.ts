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

/** Sent by `MapScene` at each step of the camera. The data's `point` is the tile in the middle. */
export const POS_CHANGE = 'POS_CHANGE';

/** The members of the scene that its parts can use. */
export interface MapScene extends IEventDispatcher {
  /**
   * The part of the map that the screen shows. The object is always the same, so reading it in every frame allocates
   * nothing.
   */
  readonly sight: Readonly<MapRect>;
  readonly zoom: number;
  readonly centre: MapPoint;
  readonly selected: MapPoint | null;
  /** The coordinates in both layers are the map's pixels. */
  readonly gMapEffLayer: Container;
  readonly gMenuLayer: Container;
  /** Removes the mark and the menu of the selected tile. */
  unselect(): void;
}

/** A label over a tile. The scene keeps labels in a pool, and places each at the corner of its tile's box. */
export interface TileLabel extends DisplayObject {
  /** Shows the tile. The label is on the stage already, and has to listen to the tile's record itself. */
  setTile(tile: MapVo): void;
  /** The label goes back to the pool, and must forget its tile. */
  clearGrid(): void;
}

export interface TileMenu {
  readonly isShow: boolean;
  /** False until the server has sent what the menu shows. */
  readonly visible: boolean;
  show(tile: MapVo, parent: Container, x: number, y: number): void;
  hide(): void;
}

export type HudPartName = 'lands' | 'teams' | 'worldGoal' | 'minimap';

/**
 * The parts that other features add to the scene from their `register.ts`. The scene works without those that are
 * missing.
 */
export const sceneParts = {
  makeLabel: null as ((scene: MapScene) => TileLabel) | null,
  makeMarches: null as ((scene: MapScene) => DisplayObject) | null,
  tileMenu: null as (() => TileMenu) | null,
  makeHud: {} as Partial<Record<HudPartName, (scene: MapScene) => DisplayObject>>,
};
