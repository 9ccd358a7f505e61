import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import type { RankPlace } from '#social/chart/RankPlace';
import { BaseContainer } from '#ui/base/BaseContainer';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { fillWithList } from '../main/fillWith';

const MEDALS = 3;
/** The player's rank stands above what keeping it wins, or alone in the middle. */
const MY_RANK_Y = { withAward: 26, alone: 46 };

/** What a range of ranks wins. */
export interface RankAward {
  /** Names the rank, or the range. */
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
    this.gAwards.swap(row.props);
  }
}

/** The awards of a ranking, and below them those that the player's present rank would win. Give it its height, and on a page of a main window its width. */
export class RankAwardList extends BaseContainer {
  gListPlace: Group;
  gTxtMyRank: Label;
  gTxtKeepRank: Label;
  gScrollMyAward: Scroller;
  gGroupMyAward: PropRow;
  private gList?: LumScroller;

  constructor() {
    super('skins.RankAwardList');
  }

  protected get Row(): new () => RankAwardRow {
    return RankAwardRow;
  }

  /** Rows of a kind of their own are named at the first call. */
  showRows(rows: readonly RankAward[], Row = this.Row): void {
    const { width } = this;
    this.gListPlace.width = width;
    this.gList ??= fillWithList(this.gListPlace, () => Object.assign(new Row(), { width }), 4);
    this.gList.updateData([...rows], true);
  }

  /** The caption is markup; `rank` is 0 without one. */
  showOwn(caption: string, rank: number, rows: readonly RankAward[]): void {
    const props = rows.find(({ startRank, endRank }) => startRank <= rank && rank <= endRank)?.props ?? [];
    this.gTxtMyRank.htmlText = caption;
    this.gTxtMyRank.y = props.length ? MY_RANK_Y.withAward : MY_RANK_Y.alone;
    this.gTxtKeepRank.visible = props.length > 0;
    this.gScrollMyAward.scrollH = 0;
    this.gGroupMyAward.swap(props);
  }
}
