/*
 * Lets the player choose a hero for one slot of the artery. showPanel stores the slot's id and
 * fills the list; a change of tab or an update of the slots fills it again through showCamp. The
 * button then sends the chosen hero with the stored slot id. The list shows gHeroIds itself, so
 * its selected index also finds the id in that array.
 */
import { EventName } from '#core/bus/EventName';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TabBar } from '#ui/window/TabBar';
import { CampTabs } from '../head/CampTabs';
import { DragonArteryManager } from './DragonArteryManager';
import { DragonArterySelectHeadItem } from './DragonArterySelectHeadItem';
import { SlotOp } from './messages';

const TEXT_CHOOSE = 30420;
const TITLE = 285;

export class DragonArterySelectHeroPanel extends PopPanel {
  gBtnSelect: SimpleButton;
  gTxtEmpty: Label;
  private gTabs: CampTabs;
  private gList: LumScroller;
  private gSlotId: number;
  private gHeroIds: number[];

  constructor() {
    super('skins.dragonArterySelectHeroPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gTabs = this.addChild(new CampTabs(560));
    this.gTabs.position.set(14, 56);
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, this.showCamp, this);
    this.gList = this.addChild(new LumScroller(DragonArterySelectHeadItem, 560, 470, -4, 7));
    this.gList.position.set(12, 121);
    this.gList.setOrientation('rows', 4);
    this.onTap(this.gBtnSelect, this.select);
  }

  showPanel(slotId: number): void {
    this.gSlotId = slotId;
    this.open();
    // This has to come before showCamp, which reads the tab's index.
    this.gTabs.changeIndexOnly(0);
    this.showCamp();
  }

  override deActive(): void {
    super.deActive();
    this.gList.dataProvider = [];
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.DRAGON_ARTERY_SLOT_LIST_UPDATE, () => {
      // The hero is remembered by id, because showCamp clears the selection and his place can
      // change: if 9 is chosen in [7, 9] and the new list is [9], the index goes from 1 to 0.
      const chosen = this.gHeroIds[this.gList.selectedIndex];
      this.showCamp();
      this.gList.selectedIndex = this.gHeroIds.indexOf(chosen);
    });
  }

  private showCamp(): void {
    this.gHeroIds = DragonArteryManager.getInstance().getSelectableHeroList(this.gTabs.index);
    this.gList.dataProvider = this.gHeroIds;
    this.gList.selectedIndex = LumScroller.NO_SELECTION;
    this.gTxtEmpty.visible = !this.gHeroIds.length;
  }

  private select(): void {
    const heroId = this.gHeroIds[this.gList.selectedIndex];
    // Without a selection no id is found, so nothing is sent and the panel stays open.
    if (!heroId) {
      Message.say(TEXT_CHOOSE);
      return;
    }
    const change = { id: this.gSlotId, heroId, op: SlotOp.PUT_IN };
    this.closeIfSent(() => this.appDispatcher(EventName.SEND_DRAGON_ARTERY_SLOT_HERO_OP, change));
  }
}
