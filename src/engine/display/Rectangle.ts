/** A rectangle. It is also used for nine-slice grids, clips and the frames of sheets. */
export interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}
