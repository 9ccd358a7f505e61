import { FilterDirtyUtil } from './FilterDirtyUtil';

/** What a keyboard writes without signs, so that nobody has to guess how to write to a friend. */
const NAME = /^[\p{Script=Han}A-Za-z0-9]+$/u;

/** Decides which names players may give to themselves, their teams and their camps. */
export class StringRegFilterUtil {
  /** 0 accepts the name, 1 finds signs in it or nothing at all, 2 a forbidden word. How long it may be, its field says. */
  static checkName(name: string): number {
    if (!NAME.test(name)) return 1;
    return FilterDirtyUtil.filterDirty(name) === name ? 0 : 2;
  }
}
