import type { DisplayObject, Point } from '#engine/display/DisplayObject';

const between = (a: Point, b: Point, share: number): Point => ({
  x: a.x + (b.x - a.x) * share,
  y: a.y + (b.y - a.y) * share,
});

/** Moves an object along a Bezier curve, while `share` is tweened from 0 to 1. */
export class Curve {
  private way = 0;

  /** The curve begins at the first point and ends at the last. The points between them only bend it. */
  constructor(
    private readonly object: DisplayObject,
    private readonly points: readonly Point[],
  ) {}

  get share(): number {
    return this.way;
  }

  set share(value: number) {
    this.way = value;
    let points = this.points;
    while (points.length > 1) points = points.slice(1).map((point, i) => between(points[i], point, value));
    this.object.position.set(points[0].x, points[0].y);
  }
}
