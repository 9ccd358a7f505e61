import { FilterDirtyUtil } from './FilterDirtyUtil';

/**
 * The characters that a name can have: Chinese characters, letters and digits. Without special characters, everybody
 * can type a friend's name.
 */
const NAME = /^[\p{Script=Han}A-Za-z0-9]+$/u;

/** Checks the names that players choose for themselves, their teams and their camps. */
export class StringRegFilterUtil {
  /**
   * Checks a name. 0: it is allowed, 1: it is empty or has special characters, 2: it contains a forbidden word. The
   * length is limited by the input field.
   */
  static checkName(name: string): number {
    if (!NAME.test(name)) return 1;
    return FilterDirtyUtil.filterDirty(name) === name ? 0 : 2;
  }
}
