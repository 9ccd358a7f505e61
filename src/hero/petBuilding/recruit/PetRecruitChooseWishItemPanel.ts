/*
 * Lets the player pick one reward from a grid of cells and sends the pick to the server. A tapped
 * cell doesn't touch the panel: it dispatches an event with its tid, and the panel hears it, moves
 * the tick and remembers the tid. The sure button then compares that tid with the manager's
 * current wish item and either sends an order or just says that nothing has changed.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PetRecruitManager } from './PetRecruitManager';
import { explainReward } from './recruitPets';

const TITLE = 355;
const TEXT_UNCHANGED = 14384;

class PetRecruitChooseWishItemGrid extends BaseContainer {
  gItem: PropGrid;
  gGroupBox: Group;
  gImgTick: Image;

  constructor(readonly tid: number) {
    super('skins.petRecruitWishGrid');
    this.gItem.setData(tid);
    this.gItem.setCallBack(explainReward);
    this.onTap(this.gGroupBox, () => this.appDispatcher(EventName.PET_RECRUIT_CHOOSE_WISH_ITEM, tid));
  }
}

/** Lets the player choose the reward whose odds are raised. */
export class PetRecruitChooseWishItemPanel extends PopPanel {
  gGroupCells: Group;
  gBtnSure: SimpleButton;
  gBtnCancel: SimpleButton;
  private readonly recruit = PetRecruitManager.getInstance();
  /**
   * This initializer reads `recruit`, so it must stay below that field. The cells are built once
   * and reused each time the panel is activated.
   */
  private readonly cells = this.recruit.config.wishItemIdList.map((tid) => new PetRecruitChooseWishItemGrid(tid));
  private chosen = 0;

  constructor() {
    super('skins.petRecruitChooseWishItemPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    for (const cell of this.cells) this.gGroupCells.addChild(cell);
    this.onTap(this.gBtnSure, this.confirm);
    this.onTap(this.gBtnCancel, () => this.close());
  }

  override active(): void {
    super.active();
    this.listen(EventName.PET_RECRUIT_CHOOSE_WISH_ITEM, ({ data }) => this.choose(data));
    this.gGroupCells.scrollV = 0;
    // Starts again from the wish item that is in force, so a pick left unconfirmed last time is
    // dropped.
    this.choose(this.recruit.wishItemId);
  }

  private choose(tid: number): void {
    this.chosen = tid;
    for (const cell of this.cells) cell.gImgTick.visible = cell.tid === tid;
  }

  private confirm(): void {
    if (this.chosen !== this.recruit.wishItemId) {
      const order = attempt(EventName.SEND_PET_RECRUIT_CHOOSE_ITEM, this.chosen);
      // The wait ends with the event that reports the new wish item, not with the tap.
      this.closeAfter(order.until(EventName.PET_RECRUIT_WISH_ITEM_ID_CHANGE));
      return;
    }
    Message.say(TEXT_UNCHANGED);
    this.close();
  }
}
