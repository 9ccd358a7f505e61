/** A way to get a resource. */
export class ResourceGetCfgVo {
  /** The place of this way among all ways to get the resource. */
  id = 0;
  /** The resource and the kind of way, both numbered as in `ResourceGetConst`. */
  type = 0;
  getType = 0;
  /** The item that the player uses or buys. */
  param = 0;
  /** 1 if the row is marked as recommended. */
  isRecommend = 0;
  /** The picture and the texts of a way that has no item. The title may have markup. */
  icon = '';
  title = '';
  des = '';
}
