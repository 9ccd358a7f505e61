import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { BaseContainer } from '#ui/base/BaseContainer';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { fillWithList } from '#ui/window/fillWith';
import type { RankPlace } from './RankPlace';

const MEDALS = 3;
/**
 * The height of the strip with the player's own rank, and the place of its text. It is higher if the rank has an award.
 */
const OWN = { withAward: { height: 116, textY: 26 }, alone: { height: 64, textY: 20 } };
const GAP = 8;
/** The space to the right of the awards. */
const MARGIN = 16;

/** The awards for a range of ranks. */
export interface RankAward {
  /** The text for the rank or the range. */
  readonly rank: string;
  readonly startRank: number;
  readonly endRank: number;
  readonly props: readonly PropLike[];
}

export class RankAwardRow extends BaseItemRenderer<RankAward> {
  gPlace: RankPlace;
  gTxtRank: Label;
  gAwards: PropRow;

  constructor() {
    super('skins.hegemonyRankRewardItem');
  }

  protected override drawRow(row: RankAward): void {
    const place = Number(row.rank);
    this.gPlace.visible = place >= 1 && place <= MEDALS;
    if (this.gPlace.visible) this.gPlace.place = place;
    this.gTxtRank.text = this.gPlace.visible ? '' : row.rank;
    this.gAwards.fit(row.props, this.width - this.gAwards.x - MARGIN, 'small');
  }
}

/**
 * The awards of a ranking. Below them are the awards that the player would get for his current rank. The parent has to
 * set the height, and on a page of a main window the width too.
 */
export class RankAwardList extends BaseContainer {
  gListPlace: Group;
  gOwn: Group;
  gTxtMyRank: Label;
  gTxtKeepRank: Label;
  gScrollMyAward: Scroller;
  gGroupMyAward: PropRow;
  private gList?: LumScroller;

  constructor() {
    super('skins.RankAwardList');
  }

  /** `Row` only counts at the first call, which creates the list. */
  showRows(rows: readonly RankAward[], Row: new () => RankAwardRow = RankAwardRow): void {
    const { width } = this;
    this.gListPlace.width = width;
    this.gList ??= fillWithList(this.gListPlace, () => Object.assign(new Row(), { width }), 4);
    this.gList.updateData([...rows], true);
  }

  /** `caption` is markup. `rank` is 0 if the player isn't ranked. */
  showOwn(caption: string, rank: number, rows: readonly RankAward[]): void {
    const props = rows.find(({ startRank, endRank }) => startRank <= rank && rank <= endRank)?.props ?? [];
    this.gTxtMyRank.htmlText = caption;
    const { height, textY } = props.length ? OWN.withAward : OWN.alone;
    this.gTxtMyRank.y = textY;
    this.gOwn.height = height;
    this.gListPlace.anchors = { top: 0, bottom: height + GAP };
    this.gTxtKeepRank.visible = props.length > 0;
    this.gScrollMyAward.scrollH = 0;
    this.gGroupMyAward.swap(props);
  }
}
