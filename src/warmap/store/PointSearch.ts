import { type MapPoint, tileIdOf } from '../tile/MapConst';

/** The answer for a search that found nothing. */
export const NOTHING_FOUND = -1;

/** The tiles that searches have found. Each call shows the player the next one. */
export class PointSearch {
  private readonly found = new Map<string, readonly MapPoint[]>();
  /** The tiles that the player has been led to already, by their `tileIdOf`. */
  private readonly shown = new Set<number>();

  /**
   * Stores an answer, the nearest point first. Points that the player has seen are skipped, unless the answer has no
   * others.
   */
  store(type: number, level: number, points: readonly MapPoint[], home: MapPoint): void {
    const distance = ({ x, y }: MapPoint) => (x - home.x) ** 2 + (y - home.y) ** 2;
    if (!points.some(this.isNew)) for (const { x, y } of points) this.shown.delete(tileIdOf(x, y));
    this.found.set(
      `${type}_${level}`,
      [...points].sort((a, b) => distance(a) - distance(b)),
    );
  }

  /**
   * The next point to show. Null if the server has to be asked. That is so after the last point too, since the player
   * may have beaten what stood there.
   */
  next(type: number, levels: readonly number[]): MapPoint | typeof NOTHING_FOUND | null {
    let points: readonly MapPoint[] | undefined;
    for (const level of levels) {
      points = this.found.get(`${type}_${level}`);
      const next = points?.find(this.isNew);
      if (!next) continue;
      this.shown.add(tileIdOf(next.x, next.y));
      return next;
    }
    return points?.length === 0 ? NOTHING_FOUND : null;
  }

  clear(): void {
    this.found.clear();
    this.shown.clear();
  }

  private readonly isNew = ({ x, y }: MapPoint): boolean => !this.shown.has(tileIdOf(x, y));
}
