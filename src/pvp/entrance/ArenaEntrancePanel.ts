/*
 * Shows the available entrances as a list and keeps it current while the window is active.
 * Activation fills the list and points the tutorial at the first button. Later mode updates refill
 * the list through the same manager query.
 */
import { pageList } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { offerHelp } from '#guide/help/offerHelp';
import { tutorial } from '#guide/tutorial/tutorial';
import type { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ArenaEntranceItem } from './ArenaEntranceItem';
import { ArenaEntranceManager } from './ArenaEntranceManager';
import { ArenaEntranceId, pvpModeOf } from './pvpModes';

const TITLE = 1;
const HELP = 1025;
const FIRST_BUTTON = { x: 536, y: 278 };

export class ArenaEntrancePanel extends PopPanel {
  gImgBg: Image;
  private gList: LumScroller;

  constructor() {
    super('skins.arenaEntrancePanel', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
    offerHelp(this, HELP);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getArenaEntranceBg());
    this.gList = this.addChild(pageList(ArenaEntranceItem, 84, 1056));
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.PVP_MODES_UPDATE, this.updateView);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    // The `true` scrolls the list to its start. `updateView` leaves it out, so a mode update
    // doesn't move the list under the player.
    this.gList.updateData(ArenaEntranceManager.getInstance().getConfigList(), true);
    this.addGuide();
  }

  private updateView(): void {
    this.gList.updateData(ArenaEntranceManager.getInstance().getConfigList());
  }

  private addGuide(): void {
    // The mode is looked up at the tap, and the tap does nothing if no mode is registered under id
    // 1.
    const tap = () => pvpModeOf(ArenaEntranceId.ARENA)?.open();
    tutorial.pointAt({ stage: 'ARENA', step: 3, view: this, ...FIRST_BUTTON, tap });
  }
}
