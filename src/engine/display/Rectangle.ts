/** A plain rectangle; nine-slice grids, clips and sheet frames are given as one. */
export interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}
