/*
 * Lists the armies that hold a tile, one row for each, or shows a text when there are none.
 * showPanel is the way in: it takes the tile's data, fills the rows, scrolls back to the top and
 * then opens the window.
 */
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { MapCheckVo } from '../../tile/MapCheckVo';
import { rewind } from '../rewind';
import { MapDefendingItemView } from './MapDefendingItemView';

const TITLE = 49;

/** All armies that hold a tile. */
export class MapDefendingTeamPanel extends PopPanel {
  gScroller: Scroller;
  gRows: Group;
  gTxtEmpty: Label;
  /**
   * Rows are kept between openings and made only when a tile has more armies than any before it.
   */
  private readonly rows: MapDefendingItemView[] = [];

  constructor() {
    super('skins.mapDefendingTeamPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
    this.fitTo(this.gScroller);
  }

  showPanel({ defendingTeam }: MapCheckVo): void {
    this.gRows.removeChildren();
    [...defendingTeam.values()].forEach((team, at) => {
      this.rows[at] ??= new MapDefendingItemView();
      this.gRows.addChild(this.rows[at]).setData(at + 1, team);
    });
    this.gTxtEmpty.visible = !defendingTeam.size;
    rewind(this.gScroller, this.gRows);
    this.open();
  }
}
