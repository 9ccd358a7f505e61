/*
 * Shows the state of the lottery and sends its draws and resets. The manager holds the data:
 * `updateView` reads it afresh at an info event, and the buttons only send requests, so nothing is
 * counted up here when one is tapped. Draws and resets are checked first, and a failed check ends
 * in a notice or in nothing instead of a request.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { GodWeaponManager } from '#hero/godWeapon/GodWeaponManager';
import type { SummonButton } from '#hero/party/SummonButton';
import { iconUrlOf } from '#items/prop/propOf';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import type { ModelStage } from '#ui/effect/ModelStage';
import type { PropGrid } from '#ui/item/PropGrid';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { GodWeaponTreasureAwardItem } from './GodWeaponTreasureAwardItem';
import { GodWeaponTreasureManager, isUsedUp } from './GodWeaponTreasureManager';
import { M_GODWEAPON_TREASURE_LOTTERY, M_GODWEAPON_TREASURE_RESET } from './messages';
import { TEXT_CHOOSE_FIRST, TEXT_NO_DRAWS, TEXT_NO_RESETS, TEXT_UNTOUCHED } from './texts';

const TEXT_RESETS_LEFT = 1020359;
const TEXT_DRAWN = 1020360;
const STRIP = { width: 566, height: 122 };

const text = LanguageUtil.getLanguage;
const treasure = () => GodWeaponTreasureManager.getInstance();

/** The page of the sword tomb, a lottery with one award that the player has chosen. */
export class GodWeaponTreasureView extends OperateActivityBaseView {
  gModel: ModelStage;
  gStripHolder: Group;
  /** The button for the choice, while no award is chosen. */
  gGroupChoose: Group;
  gChosen: PropGrid;
  gBtnSwitch: SimpleButton;
  gTxtDrawn: Label;
  gTxtResets: Label;
  gImgCostItem: Image;
  gTxtHeld: Label;
  gBtnAdd: SimpleButton;
  gBtnReset: SummonButton;
  gBtnDraw: SummonButton;
  private readonly gStrip: LumScroller;

  constructor() {
    super('skins.godWeaponTreasureView');
    this.gModel.mirrored = true;
    this.gStrip = this.gStripHolder.addChild(new LumScroller(GodWeaponTreasureAwardItem, STRIP.width, STRIP.height));
    this.gStrip.setOrientation('columns');
    // One of the two parts is visible at a time, and both open the panel. While an award is held
    // the panel's cells turn down a new tick, so from `gBtnSwitch` it serves for looking.
    for (const part of [this.gGroupChoose, this.gBtnSwitch])
      this.onTap(part, () => this.appDispatcher(EventName.OPEN_GOD_WEAPON_TREASURE_SELECT_AWARD_PANEL));
    this.onTap(this.gImgCostItem, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: treasure().costTid, count: 1 }),
    );
    this.onTap(this.gBtnAdd, () =>
      this.appDispatcher(EventName.SELECT_DEFAULT_OR_NEWYEAR_PANEL, OPERATE_ACTIVITY_TYPE.GOD_WEAPON_MALL),
    );
    this.onTap(this.gBtnDraw, this.draw);
    this.onTap(this.gBtnReset, this.reset);
  }

  /** `GOD_WEAPON_TREASURE_INFO_UPDATE` is also sent when the player gets or uses items for a draw. */
  override active(): void {
    super.active();
    this.listenPerFrame(EventName.GOD_WEAPON_TREASURE_INFO_UPDATE, this.updateView);
  }

  protected override updateView(): void {
    const { costTid, godWeaponChangeId, resetCost, remainResetNum, lotteryNum, maxLottery } = treasure();
    const form = GodWeaponManager.getInstance().getChangeVo(godWeaponChangeId);
    // Model 0 is shown when the form isn't found, so a missing form doesn't stop the rest of the
    // page from being filled.
    this.gModel.show(form?.modelId ?? 0, form?.offsetX, form?.offsetY);
    this.showChoice();
    this.gBtnReset.showCost({ tid: MoneyId.GOLD_COIN, count: resetCost });
    this.gTxtResets.htmlText = text(TEXT_RESETS_LEFT, remainResetNum);
    // The same price that `draw` checks; the two have to change together.
    this.gBtnDraw.showCost({ tid: costTid, count: 1 });
    this.gImgCostItem.loadByURL(iconUrlOf(costTid));
    this.gTxtHeld.text = `${treasure().drawItems}`;
    this.gTxtDrawn.htmlText = text(TEXT_DRAWN, lotteryNum, maxLottery);
  }

  /** The chosen award; null if there is none, or it can't be drawn any more. */
  private get chosen() {
    const award = treasure().getSelectAwardVoById(treasure().selectId);
    return award && !isUsedUp(award) ? award : null;
  }

  /**
   * `held` and `chosen` differ for an award at its limit: it still comes first in the strip, but
   * the button for a choice is back. With a limit of 1 and 1 drawn, `held` is the award and
   * `chosen` is null.
   */
  private showChoice(): void {
    const { chosen } = this;
    const { selectId, solidAwardList } = treasure();
    const held = treasure().getSelectAwardVoById(selectId);
    this.gGroupChoose.visible = !chosen;
    this.gChosen.visible = this.gBtnSwitch.visible = !!chosen;
    // Without a choice the grid keeps its old award, which doesn't show as the grid is hidden.
    if (chosen) this.gChosen.setData(chosen.tid, chosen.num);
    this.gStrip.updateData(held ? [held, ...solidAwardList] : solidAwardList);
  }

  /**
   * Checks for a choice, then for one cost item, then for a draw left in the round. Without the
   * item it ends with no notice from here, even if the round is over as well. Once a request is
   * sent, a refusal ends the attempt as a success does, since `until` has no condition here,
   * unlike in the choice panel.
   */
  private draw(): void {
    const { costTid, lotteryNum, maxLottery } = treasure();
    if (!this.chosen) Message.say(TEXT_CHOOSE_FIRST);
    else if (!canPay([{ tid: costTid, count: 1 }])) return;
    else if (lotteryNum >= maxLottery) Message.say(TEXT_NO_DRAWS);
    else attempt(EventName.REQUEST_GOD_WEAPON_TREASURE_LOTTERY).until(M_GODWEAPON_TREASURE_LOTTERY);
  }

  /**
   * Needs a reset that is left, something to undo and the price. A choice alone is enough to undo:
   * with no draws made but award 101 held the reset goes on to the price, while with both at 0 the
   * player gets TEXT_UNTOUCHED.
   */
  private reset(): void {
    const { remainResetNum, resetCost, lotteryNum, selectId } = treasure();
    if (remainResetNum <= 0) Message.say(TEXT_NO_RESETS);
    else if (!lotteryNum && !selectId) Message.say(TEXT_UNTOUCHED);
    else if (canPay([{ tid: MoneyId.GOLD_COIN, count: resetCost }]))
      attempt(EventName.REQUEST_GOD_WEAPON_TREASURE_RESET).until(M_GODWEAPON_TREASURE_RESET);
  }
}
