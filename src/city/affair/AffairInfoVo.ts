import type { M_AFFAIR_INFO } from './messages';

export class AffairInfoVo {
  /** How many affairs are waiting. */
  num = 0;
  /** While this many are waiting, no more arrive by themselves. */
  maxNum = 0;
  /** The affair that is shown; 0 if none is waiting. */
  affairId = 0;
  /** When the next affair arrives, in the server's seconds; 0 if none will. */
  nextTime = 0;

  setData({ num, maxNum, affairId, nextTime }: M_AFFAIR_INFO): void {
    this.num = num.value;
    this.maxNum = maxNum.value;
    this.affairId = affairId;
    this.nextTime = nextTime;
  }
}
