import { type MapPoint, tileIdOf } from '../tile/MapConst';

/** The answer for a search that found nothing. */
export const NOTHING_FOUND = -1;

/** What searches have found, to be shown one after another. */
export class PointSearch {
  private readonly found = new Map<string, readonly MapPoint[]>();
  /** By `tileIdOf`. */
  private readonly shown = new Set<number>();

  /** Whoever searches again may get the same points, and wants to see the next. */
  store(type: number, level: number, points: readonly MapPoint[], home: MapPoint): void {
    const distance = ({ x, y }: MapPoint) => (x - home.x) ** 2 + (y - home.y) ** 2;
    if (!points.some(this.isNew)) for (const { x, y } of points) this.shown.delete(tileIdOf(x, y));
    this.found.set(
      `${type}_${level}`,
      [...points].sort((a, b) => distance(a) - distance(b)),
    );
  }

  /** Null: the server has to be asked, also after the last point, since the player may have beaten what stood there. */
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
