import { EngineEvent } from '#engine/events/EngineEvent';
import { EngineImage } from '#engine/ui/EngineImage';
import { MapConst, type MapPoint } from '../tile/MapConst';
import type { TilePicture } from './tilePicture';

/** A picture without an offset ends this far below the tile's middle. */
const FOOT = 34;

/** The picture of a tile. Its position is the tile's middle. */
export class MapGridView extends EngineImage {
  private offset: MapPoint | null = null;

  constructor() {
    super();
    this.addEventListener(EngineEvent.COMPLETE, this.align, this);
  }

  showTile(x: number, y: number, { source, offset }: TilePicture): void {
    const middle = MapConst.getCentreByGridPos(x, y);
    this.position.set(middle.x, middle.y);
    this.offset = offset;
    this.source = source;
    this.align();
  }

  private align(): void {
    this.pivot.set(this.offset?.x ?? this.width / 2, this.offset?.y ?? this.height - FOOT);
  }
}
