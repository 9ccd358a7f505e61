/*
 * Lists the nation's tasks and redraws the whole list from the manager when the window becomes
 * active and at each of two manager events. The list is built in `configUI`, and `refresh` only
 * gives it rows.
 */
import type { Group } from '#engine/layout/Group';
import type { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { fillWithList, showRows } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryManager } from '../nation/CountryManager';
import { CountryTaskItem } from './CountryTaskItem';

const TITLE = 7604006;
const TEXT_NONE = 7604061;

/** The window with today's tasks for the nation. */
export class CountryTaskPanel extends PopPanel {
  gListPlace: Group;
  private gList: LumScroller;

  constructor() {
    super('skins.countryTaskPanel', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gList = fillWithList(this.gListPlace, CountryTaskItem, 6);
  }

  override active(): void {
    super.active();
    this.listenPerFrame(CountryManager.getInstance(), CountryManager.UPDATA_AWARD_STATE, this.refresh);
    // The awards depend on the player's office.
    this.listenPerFrame(CountryManager.getInstance(), CountryManager.UPDATE_OFFINFO, this.refresh);
    // The listeners report later changes only, so the first filling happens here.
    this.refresh();
  }

  private refresh(): void {
    showRows(this.gList, CountryManager.getInstance().taskList, TEXT_NONE);
  }
}
