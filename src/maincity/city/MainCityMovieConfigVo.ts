export interface MovieRow {
  pic: number;
  effect: number;
  isBack: number;
  delay: number;
  layer: number;
  isTalk: number;
  /** Points as "x,y,alpha,milliseconds", with "|" between them. */
  chang: string;
}

/** A point on the way, and the milliseconds to get there. */
export interface MovieDataVo {
  readonly targetX: number;
  readonly targetY: number;
  readonly targetAlpha: number;
  readonly time: number;
}

/** A figure or thing that moves through the city (a "movie"). */
export class MainCityMovieConfigVo {
  id = 0;
  pic = 0;
  effectID = 0;
  /** Above 0, the movie walks back at the end of its way. Otherwise it starts again at the beginning. */
  isBack = 0;
  delay = 0;
  /** 1 if the movie is drawn above the buildings. */
  layer = 0;
  /**
   * 0 if the figure never talks. Otherwise the id of another movie, which shows the speech bubble while this one is
   * invisible.
   */
  isShowChat = 0;
  moveArr: readonly MovieDataVo[] = [];
  totalTime = 0;

  parseConfig(id: number, row: Partial<MovieRow>): this {
    this.id = id;
    this.pic = row.pic ?? 0;
    this.effectID = row.effect ?? 0;
    this.isBack = row.isBack ?? 0;
    this.delay = row.delay ?? 0;
    this.layer = row.layer ?? 0;
    this.isShowChat = row.isTalk ?? 0;
    this.moveArr = (row.chang ? row.chang.split('|') : []).map((point) => {
      const [targetX, targetY, targetAlpha, time] = point.split(',').map(Number);
      return { targetX, targetY, targetAlpha, time };
    });
    this.totalTime = this.moveArr.reduce((sum, { time }) => sum + time, 0);
    return this;
  }
}
