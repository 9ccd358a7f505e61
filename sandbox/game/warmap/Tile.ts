import { MapType } from '#core/const/MapType';
import type { MapAttackMsgVo } from '#warmap/tile/records';
import type { Values } from '../records';

export interface Spot {
  readonly x: number;
  readonly y: number;
}

/** A player; a `Rival` fits too. */
export interface Owner {
  readonly id: string;
  readonly name: string;
  readonly camp: number;
}

export interface Tile extends Spot {
  /** One of `MapType`. */
  type: number;
  level: number;
  /** The player to whom the city belongs, or whose army holds the tile. */
  owner: Owner | null;
  /** The nation that holds a nation's city. */
  camp: number;
  /** What a resource point has in store, or the tributes that a village still pays. */
  left: number;
  /** When the tile is made anew, unless somebody holds it; 0 for never. */
  liveTime: number;
}

/** A march as the map shows it. The tile at its end lists it. */
export type March = Values<MapAttackMsgVo> & { readonly queueId: number; readonly endX: number; readonly endY: number };

export const emptyTile = ({ x, y }: Spot): Tile => ({
  x,
  y,
  type: MapType.SPACE,
  level: 0,
  owner: null,
  camp: 0,
  left: 0,
  liveTime: 0,
});

/** In tiles. */
export const distanceOf = (a: Spot, b: Spot): number => Math.hypot(a.x - b.x, a.y - b.y);
