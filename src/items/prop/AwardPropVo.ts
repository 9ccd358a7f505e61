import type { PropBaseMsgVo } from './messages';

/** An item of an award: a template and a count. */
export class AwardPropVo {
  propid = 0;
  propnum = 0;

  setData({ tid, count }: Pick<PropBaseMsgVo, 'tid' | 'count'>): void {
    this.propid = tid;
    this.propnum = count;
  }
}
