import type { M_AFFAIR_INFO } from './messages';

export class AffairInfoVo {
  /** How many affairs wait. */
  num = 0;
  /** No more come by themselves while so many wait. */
  maxNum = 0;
  /** The one that is up, if any waits. */
  affairId = 0;
  /** When the next one comes, in the server's seconds; 0 while none is on its way. */
  nextTime = 0;

  setData({ num, maxNum, affairId, nextTime }: M_AFFAIR_INFO): void {
    this.num = num.value;
    this.maxNum = maxNum.value;
    this.affairId = affairId;
    this.nextTime = nextTime;
  }
}
