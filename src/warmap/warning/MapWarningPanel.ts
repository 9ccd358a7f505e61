/*
 * Lists the expected attacks in a scroller and follows their changes. `active` fills the list and
 * listens for updates, and each update runs `refresh`, which shows the new list or closes the
 * panel if it is empty. `open` runs it as well, so a panel opened without any attack closes at
 * once.
 */
import { EventName } from '#core/bus/EventName';
import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { allWarnings } from './allWarnings';
import { MapWarningItem } from './MapWarningItem';

const TITLE = 93;

/** The list of attacks that the player must expect. It closes when none is left. */
export class MapWarningPanel extends PopPanel {
  private readonly gList: LumScroller;

  constructor() {
    super(undefined, Frame.DIALOG);
    this.setSize(594, 557);
    this.setSubImgTitle(TITLE);
    this.gList = this.addChild(new LumScroller(MapWarningItem, 568, 474, 0, 3, 6));
    this.gList.position.set(13, 64);
    this.fitTo(this.gList);
  }

  override open(): void {
    super.open();
    // Comes after `super.open`, so that `close` meets a panel that is already open.
    this.refresh();
  }

  override active(): void {
    super.active();
    this.listen(EventName.MAP_WARNING_UPDATE, this.refresh);
    this.gList.updateData(allWarnings(), true);
  }

  private refresh(): void {
    const warnings = allWarnings();
    if (warnings.length) this.gList.updateData(warnings);
    else this.close();
  }
}
