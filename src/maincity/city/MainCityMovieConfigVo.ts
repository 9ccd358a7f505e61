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

/** A point of a way, and the milliseconds that it takes to get there. */
export interface MovieDataVo {
  readonly targetX: number;
  readonly targetY: number;
  readonly targetAlpha: number;
  readonly time: number;
}

/** Somebody or something that moves through the city. */
export class MainCityMovieConfigVo {
  id = 0;
  pic = 0;
  effectID = 0;
  /** Above 0 it turns at the end of its way; else it begins anew. */
  isBack = 0;
  delay = 0;
  /** 1 is above the buildings. */
  layer = 0;
  /** Not 0 for one who talks: the movie that has the word while this one can't be seen. */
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
