/** A kind of tile that can be searched for. */
export class PointResVo {
  /** One of `MapType`. */
  type = 0;
  name = '';
  desc = '';
  minlvl = 1;
  maxlvl = 1;
}
