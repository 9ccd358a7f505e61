import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { PlaceAwards } from './RaceManager';
import { RankAwardItemView } from './RankAwardItemView';

const TITLE = 374;
const LIST = { x: 20, y: 70, width: 548, gap: 6 };
const SIZE = { width: 588, height: 794 };
const FOOT = 40;

/** The window with the awards for all places of a ranking. */
export class RankAwardsView extends PopPanel {
  readonly gList: LumScroller;

  constructor(Row: typeof RankAwardItemView = RankAwardItemView) {
    super(undefined, Frame.DIALOG);
    this.setSize(SIZE.width, SIZE.height);
    this.setSubImgTitle(TITLE);
    this.gList = this.addChild(new LumScroller(() => new Row(), LIST.width, SIZE.height - LIST.y - FOOT, 0, LIST.gap));
    this.gList.position.set(LIST.x, LIST.y);
  }

  /** Shows the tiers in the given order, and marks the one with the player's own place. */
  showAwards(tiers: readonly PlaceAwards[], ownPlace = 0): void {
    this.gList.updateData(
      tiers.map((tier) => ({ ...tier, isOwn: tier.min <= ownPlace && ownPlace <= tier.max })),
      true,
    );
    this.open();
  }
}
