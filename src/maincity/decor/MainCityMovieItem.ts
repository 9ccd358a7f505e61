import { Container } from '#engine/display/Container';
import type { MainCityMovieConfigVo, MovieDataVo } from '../city/MainCityMovieConfigVo';
import { MainCityEffect } from './MainCityEffect';

/** The value of `gCurrIndex` while the movie waits for its start. */
const WAITING = -1;

/** A figure or thing that moves through the city along a fixed way, again and again. */
export class MainCityMovieItem extends Container {
  private gCurrIndex = 0;
  private gNextIndex = 0;
  private gDiretion = 1;
  /** Milliseconds until the next point is reached. */
  private gCoolTime = 0;
  private gEffect: MainCityEffect | null = null;

  constructor(readonly movieConfigVo: MainCityMovieConfigVo) {
    super();
    const { moveArr, delay } = movieConfigVo;
    if (moveArr.length) this.stand(moveArr[0]);
    if (moveArr.length < 2) return;
    if (delay > 0) {
      this.gCurrIndex = WAITING;
      this.gCoolTime = delay;
    } else this.advance();
  }

  create(): void {
    const { effectID } = this.movieConfigVo;
    if (!effectID || this.gEffect) return;
    this.gEffect = MainCityEffect.createEffect(effectID);
    this.gEffect.showEffect(0, 0, this);
    this.turn();
  }

  updateTime(elapsed: number): void {
    const { moveArr, totalTime } = this.movieConfigVo;
    // A way that takes no time would make the loop below endless.
    if (moveArr.length < 2 || !(totalTime > 0)) return;
    this.gCoolTime -= elapsed > totalTime ? elapsed % totalTime : elapsed;
    while (this.gCoolTime <= 0) this.advance();
    if (this.gCurrIndex === WAITING) return;
    const from = moveArr[this.gCurrIndex];
    const to = moveArr[this.gNextIndex];
    const done = 1 - this.gCoolTime / to.time;
    this.x = from.targetX + Math.round(done * (to.targetX - from.targetX));
    this.y = from.targetY + Math.round(done * (to.targetY - from.targetY));
    this.alpha = from.targetAlpha + Math.round(done * 100 * (to.targetAlpha - from.targetAlpha)) / 100;
  }

  playEffect(): void {
    this.gEffect?.playEffect();
  }

  stopEffect(): void {
    this.gEffect?.stopEffect();
  }

  reset(): void {
    this.gEffect?.reset();
    this.gEffect = null;
  }

  private stand({ targetX, targetY, targetAlpha }: MovieDataVo): void {
    this.position.set(targetX, targetY);
    this.alpha = targetAlpha;
  }

  /** Goes on to the next point. Time that is left over counts for the next part of the way. */
  private advance(): void {
    const { moveArr, isBack } = this.movieConfigVo;
    const reached = this.gNextIndex;
    if (isBack > 0 && !moveArr[reached + this.gDiretion]) this.gDiretion *= -1;
    this.gCurrIndex = reached;
    this.gNextIndex = (reached + this.gDiretion) % moveArr.length;
    this.gCoolTime += moveArr[this.gNextIndex].time;
    this.turn();
  }

  private turn(): void {
    const { moveArr } = this.movieConfigVo;
    const waits = this.gCurrIndex === WAITING;
    const from = moveArr[waits ? 0 : this.gCurrIndex];
    const to = moveArr[waits ? 1 : this.gNextIndex];
    if (from && to) this.gEffect?.face(to.targetX - from.targetX, to.targetY - from.targetY);
  }
}
