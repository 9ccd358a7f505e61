import type { PropBaseMsgVo } from './messages';

/** So many items of a template, in the lists of what awards hold. */
export class AwardPropVo {
  propid = 0;
  propnum = 0;

  setData({ tid, count }: Pick<PropBaseMsgVo, 'tid' | 'count'>): void {
    this.propid = tid;
    this.propnum = count;
  }
}
