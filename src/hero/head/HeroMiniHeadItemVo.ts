/** A hero in a team that the player has scouted. */
export class HeroMiniHeadItemVo {
  heroId = 0;
  name = '';
  lv = 0;
  soldiers = 0;
  maxSoldiers = 0;
  quality = 0;
  headpic = 0;
  /** The hero's arm type. */
  heroType = 0;
}
