import { type MapPoint, tileIdOf } from '../tile/MapConst';

/** The answer for a search that found nothing. */
export const NOTHING_FOUND = -1;

/** What searches have found, to be shown one after another. */
export class PointSearch {
  private readonly found = new Map<string, MapPoint[]>();
  private last: MapPoint | null = null;
  /** By `tileIdOf`. */
  private readonly shown = new Set<number>();

  /** Whoever searches again gets the same points, and wants to see the next: those that he has seen come last. */
  store(type: number, level: number, points: readonly MapPoint[], home: MapPoint): void {
    const distance = ({ x, y }: MapPoint) => (x - home.x) ** 2 + (y - home.y) ** 2;
    const isShown = ({ x, y }: MapPoint) => this.shown.has(tileIdOf(x, y));
    if (points.every(isShown)) this.shown.clear();
    this.found.set(
      `${type}_${level}`,
      [...points].sort((a, b) => Number(isShown(a)) - Number(isShown(b)) || distance(a) - distance(b)),
    );
  }

  /** Null: the server has to be asked. */
  next(type: number, levels: readonly number[]): MapPoint | typeof NOTHING_FOUND | null {
    let points: MapPoint[] | undefined;
    for (const level of levels) {
      points = this.found.get(`${type}_${level}`);
      if (points?.length) return this.pick(points);
      if (points) this.last = null;
    }
    return points ? NOTHING_FOUND : null;
  }

  clear(): void {
    this.found.clear();
    this.shown.clear();
    this.last = null;
  }

  private pick(points: MapPoint[]): MapPoint {
    const { last } = this;
    this.last = (last && points.find(({ x, y }) => x !== last.x || y !== last.y)) || points[0];
    if (!last) points.push(...points.splice(0, 1));
    this.shown.add(tileIdOf(this.last.x, this.last.y));
    return this.last;
  }
}
