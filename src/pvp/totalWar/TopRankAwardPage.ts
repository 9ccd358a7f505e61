import type { Group } from '#engine/layout/Group';
import type { RankAward } from '#social/chart/RankAwardList';
import { PopTabView } from '#ui/base/PopTabView';
import type { LumScroller } from '#ui/list/LumScroller';
import { fillWithList } from '#ui/window/fillWith';
import { TotalWarTopRankAwardItem } from './TotalWarTopRankAwardItem';

/** The page of a dialog that lists the awards for each range of ranks. */
export abstract class TopRankAwardPage extends PopTabView {
  gGroup: Group;
  private gList?: LumScroller;

  constructor() {
    super('skins.totalWarTopRankAwardTabView');
    // The page covers the window's close button, so it mustn't take touches itself.
    this.touchArea = false;
  }

  protected abstract get rows(): readonly RankAward[];

  override active(): void {
    super.active();
    this.gList ??= fillWithList(this.gGroup, TotalWarTopRankAwardItem, 4);
    this.gList.updateData([...this.rows], true);
  }
}
