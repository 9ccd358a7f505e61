/*
 * Shows the current floor of the banquet: the chosen award, the cards, the price of a turn and the
 * way to the next floor. It keeps no state of its own but redraws from `NewYearBanquetManager` and
 * the bag when either reports a change. Taps on cards are handled by `BanquetCardItem`, the choice
 * of an award by the window that two of the buttons open.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { BanquetCardItem } from './BanquetCardItem';
import { INVITATION, M_AA_NEWYEAR_LOTTERY_NEXT } from './messages';
import { NewYearBanquetManager } from './NewYearBanquetManager';
import { TEXT_FLOOR } from './texts';

const TEXT_FREE = 7731435;
const TEXT_COST = 7731436;
const TEXT_CHOOSE = 7731437;
const TEXT_SEEK = 7731438;
const TEXT_LAST = 7731439;

const COLUMNS = 6;
const PITCH = 88;

const text = LanguageUtil.getLanguage;
const banquet = () => NewYearBanquetManager.getInstance();

/** The banquet's page: a floor of covered dishes, one of which hides the chosen award. */
export class NewYearBanquetPanel extends OperateActivityBaseView {
  gTxtFloor: Label;
  gProp: PropGrid;
  /** Takes the place of the award until one is chosen. */
  gBtnChoose: SimpleButton;
  gImgFound: Image;
  gBtnSelect: SimpleButton;
  gGroup: Group;
  gImgCostItem: Image;
  gTxtHeld: Label;
  gTxtCost: Label;
  gTxtHint: Label;
  gBtnNext: SimpleButton;
  readonly gCards: BanquetCardItem[];

  constructor() {
    super('skins.newYearBanquetPanel');
    this.gCards = [];
    this.gImgCostItem.loadByURL(iconUrlOf(INVITATION));
    for (const button of [this.gBtnChoose, this.gBtnSelect])
      this.onTap(button, () => this.appDispatcher(EventName.OPEN_NEW_YEAR_BANQUET_SELECT_PANEL));
    this.onTap(this.gImgCostItem, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: INVITATION, count: 1 }),
    );
    this.onTap(this.gBtnNext, () => attempt(EventName.REQUEST_NEXT_ONE_BANQUET).until(M_AA_NEWYEAR_LOTTERY_NEXT));
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_NEW_YEAR_BANQUET, this.updateView);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.showHeld);
  }

  protected override updateView(): void {
    const info = banquet().getMyInfo();
    // Until the server has sent the info there is no floor to draw. The update event brings the
    // page back here.
    if (!info) return;
    const { floor, id, freeNum } = info;
    // Undefined while nothing is chosen, which the lines below use to swap the award for the
    // button.
    const award = banquet().getVoById(id);
    const isEmpty = banquet().isCurrentFloorFinish();
    // With every card turned, the award must have come up as well. An empty list would also count
    // as finished, but the cards are built together with the info checked above.
    const isFound = banquet().foundOn(floor) > 0 || isEmpty;
    const isLast = floor === banquet().getMaxFloor();
    this.gTxtFloor.text = text(TEXT_FLOOR, floor);
    this.gBtnChoose.visible = !award;
    this.gProp.visible = !!award;
    if (award) this.gProp.setData(award.tid, award.num);
    this.gImgFound.visible = isFound;
    // With three floors, a find on floor 2 offers the next floor, while a find on floor 3 doesn't.
    this.gBtnNext.visible = isFound && !isLast;
    // `TEXT_LAST` is picked after a find on any floor, but the next line hides the hint wherever
    // there is a way on. So it is seen only on the last floor, while covered cards remain.
    this.gTxtHint.text = text(!award ? TEXT_CHOOSE : isFound ? TEXT_LAST : TEXT_SEEK);
    this.gTxtHint.visible = !this.gBtnNext.visible && !isEmpty;
    // Free turns are used before invitations, as in `BanquetCardItem`, so the price appears only
    // when none are left.
    this.gTxtCost.text = freeNum ? text(TEXT_FREE, freeNum) : text(TEXT_COST, banquet().getCostNum());
    this.showHeld();
    this.showCards();
  }

  /**
   * Apart from `updateView`, because a change in the bag affects this number alone.
   */
  private showHeld(): void {
    this.gTxtHeld.text = `${BagManager.getInstance().getPropCountByTid(INVITATION)}`;
  }

  private showCards(): void {
    const cards = banquet().getCardList();
    // Cards are reused between drawings. Only those beyond the new number are removed, and the
    // loop adds what is lacking.
    for (const spare of this.gCards.splice(cards.length)) spare.removeFromParent();
    for (const [at, card] of cards.entries()) {
      this.gCards[at] ??= this.gGroup.addChild(new BanquetCardItem());
      // Fills rows of six from the left: index 7 lands in the second column of the second row, at
      // 88, 88, and the last of 36 cards at 440, 440.
      this.gCards[at].position.set((at % COLUMNS) * PITCH, Math.floor(at / COLUMNS) * PITCH);
      this.gCards[at].data = card;
    }
  }
}
