/** A way to get a resource. */
export class ResourceGetCfgVo {
  /** Its place among those of the resource. */
  id = 0;
  /** The resource and the kind of way, as `ResourceGetConst` numbers them. */
  type = 0;
  getType = 0;
  /** The item that is used or bought. */
  param = 0;
  /** 1: the row has the mark of a recommendation. */
  isRecommend = 0;
  /** Picture and texts of a way that has no item; the title may have markup. */
  icon = '';
  title = '';
  des = '';
}
