/*
 * Shows the nation's log as a scrolling list. The entries stay in the country manager; each update
 * event makes the window read them all again.
 */
import { EventName } from '#core/bus/EventName';
import type { Group } from '#engine/layout/Group';
import type { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { fillWithList, showRows } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryManager } from '../nation/CountryManager';
import { CountryLogItem } from './CountryLogItem';

const TITLE = 217;
const TEXT_EMPTY = 994262;

/** The window with the nation's log. New entries are at the top. */
export class CountryLogPanel extends PopPanel {
  gListPlace: Group;
  private gList: LumScroller;

  constructor() {
    super('skins.countryLogPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gList = fillWithList(this.gListPlace, CountryLogItem, 6);
    // The list must exist before the window can be fitted to it.
    this.fitTo(this.gList);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_COUNTRY_LOG, this.refresh);
    // Shows what the manager already holds, without waiting for the next event.
    this.refresh();
  }

  private refresh(): void {
    // The old rows are dropped first, so the entries go in as a new list and not as a change to
    // the old one.
    this.gList.updateData([], true);
    showRows(this.gList, CountryManager.getInstance().getCountryLogDataArray(), TEXT_EMPTY);
  }
}
