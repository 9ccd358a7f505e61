/*
 * Fills a scrolling grid with the pets that the manager lists for display, highest petId first. A
 * tapped cell sends its pet through the dispatcher, and the active window turns that into a
 * request for the detail view, handing over the whole sorted list together with the pet.
 */
import { EventName } from '#core/bus/EventName';
import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PetHeadItem } from '../cells/PetHeadItem';
import { PetManager } from '../PetManager';
import type { PetVo } from '../PetVo';

const TITLE = 344;

class PetHeadShowItem extends PetHeadItem {
  protected override get mayHaveDot(): boolean {
    return false;
  }

  protected override onClick(): void {
    if (this.data) this.appDispatcher(EventName.PET_SHOWALL_HEAD_CLICK_EVENT, this.data);
  }
}

/** Lists all kinds of pets. */
export class PetShowAllView extends PopPanel {
  private readonly gList = this.addChild(new LumScroller(PetHeadShowItem, 560, 720, 0, 16));
  private pets: readonly PetVo[] = [];

  constructor() {
    super('skins.petShowAllViewSkin', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.gList.setOrientation('rows', 4);
    this.gList.position.set(16, 116);
    this.fitTo(this.gList);
  }

  override active(): void {
    super.active();
    // The sorted array is kept in a field, so the detail view gets the pets in the same order as
    // the grid.
    this.pets = PetManager.getInstance()
      .getShowAllPetVoList()
      .sort((a, b) => b.petId - a.petId);
    this.gList.dataProvider = this.pets;
    this.listen(EventName.PET_SHOWALL_HEAD_CLICK_EVENT, ({ data: vo }) =>
      this.appDispatcher(EventName.OPEN_PET_DETAIL_VIEW, { vo, list: this.pets }),
    );
  }
}
