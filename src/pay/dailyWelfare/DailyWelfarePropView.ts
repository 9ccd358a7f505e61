/*
 * Opens the shared reward window with a pack's items under a fixed title.
 */
import { RewardBoxView } from '#activity/shared/RewardBoxView';
import type { PropVo } from '#items/prop/PropVo';

const TITLE = 7729700;

/** The window with a pack's contents. */
export class DailyWelfarePropView extends RewardBoxView {
  showProps(items: readonly PropVo[]): void {
    this.open({ awards: items, title: TITLE });
  }
}
