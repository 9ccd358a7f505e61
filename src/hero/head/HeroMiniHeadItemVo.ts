/** A hero of a scouted team. */
export class HeroMiniHeadItemVo {
  heroId = 0;
  name = '';
  lv = 0;
  soldiers = 0;
  maxSoldiers = 0;
  quality = 0;
  headpic = 0;
  /** His arm. */
  heroType = 0;
}
