/*
 * Offers a treasure's recipes on tabs and sends the wish to make one. `show` fills the tabs and
 * calls `select`, which stores the chosen recipe and draws the product; `showCosts` adds what it
 * takes. Changes of the bag or the money run `showCosts` alone. Both buttons end in `request`, one
 * after the check for a free forge and enough materials, the other after the check of the gold.
 */
import { ProduceManager } from '#city/produce/ProduceManager';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { attempt } from '#core/wire/Attempt';
import { RechargeTipView } from '#pay/recharge/RechargeTipView';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { shortFor } from '#ui/cost/price';
import { itemQuestions } from '#ui/item/itemQuestions';
import type { PropGrid } from '#ui/item/PropGrid';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { BagManager } from '../../bag/BagManager';
import { amountsOf } from '../../prop/amounts';
import { PropConst } from '../../prop/PropConst';
import { TreasureTips } from '../../treasure/TreasureTips';
import { treasureAttributes, treasureLevel, typeLine } from '../../treasure/treasureTexts';
import { CompoundManager } from '../CompoundManager';
import { M_TREASURE_COMPOUND } from '../messages';
import type { ForgeMaterial } from '../recipes';
import { held } from '../TreasureForge';
import { TEXT_SHORT } from '../texts';
import type { TreasureCompoundVo } from '../treasureRecords';
import { TreasureCompoundTabItem } from './TreasureCompoundTabItem';

const TEXT_BUSY = 33167;
const TEXT_COLLECT_FIRST = 33166;
const TITLE = 211;
/**
 * The tabs are built once and hidden when there are fewer recipes. A recipe beyond the fifth would
 * get no tab.
 */
const TABS = 5;
const LINES_IN_FIRST_BOX = 3;

const forge = () => CompoundManager.getInstance();

/** Shows the recipes of a treasure and its better versions. The player begins one, or gets it at once for gold. */
export class TreasureCompoundPanel extends PopPanel {
  gProduct: PropGrid;
  gTxtName: Label;
  gTxtType: Label;
  gTxtLevel: Label;
  gTxtHeroAtts: Label;
  gTxtOtherAtts: Label;
  gMaterials: PropRow;
  gImgGold: Image;
  gTxtGold: Label;
  gTxtTime: Label;
  gBtnComplete: SimpleButton;
  gBtnStart: SimpleButton;
  private readonly tabs: readonly TreasureCompoundTabItem[];
  private gVoList: readonly TreasureCompoundVo[] = [];
  /**
   * Set by `select`. The costs, the price and both buttons read it, so `show` has to select a
   * recipe before the window opens.
   */
  private recipe: TreasureCompoundVo;

  constructor() {
    super('skins.treasureCompoundPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
    this.gImgGold.source = MoneyUtil.getMoneyIconUrlByTid(MoneyId.GOLD_COIN);
    this.tabs = Array.from({ length: TABS }, (_, i) => {
      const tab = this.addChild(new TreasureCompoundTabItem());
      // The tabs stand 112 pixels apart: the third one, with i = 2, is at 14 + 224 = 238.
      tab.position.set(14 + 112 * i, 58);
      tab.gVLine.visible = i > 0;
      this.onTap(tab, () => this.select(i));
      return tab;
    });
    this.onTap(this.gBtnStart, this.start);
    this.onTap(this.gBtnComplete, this.complete);
  }

  show(recipes: readonly TreasureCompoundVo[]): void {
    // `select(0)` needs a first recipe, so an empty list leaves the window as it is.
    if (!recipes.length) return;
    this.gVoList = recipes;
    this.tabs.forEach((tab, i) => {
      tab.visible = i < recipes.length;
      if (tab.visible) tab.data = recipes[i];
    });
    this.select(0);
    this.open();
  }

  protected override registerGlobalEventHandler(): void {
    // The product and its attributes don't depend on the stock, so only the costs are drawn again.
    // The chosen tab stays.
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.showCosts);
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.showCosts);
  }

  /**
   * The gold for skipping the whole time of the recipe. A negative time is counted as 0.
   */
  private get price(): { tid: number; count: number } {
    return {
      tid: MoneyId.GOLD_COIN,
      count: ProduceManager.getInstance().getSpeedGoldCountByTime(Math.max(this.recipe.needTime, 0)),
    };
  }

  private select(index: number): void {
    this.recipe = this.gVoList[index];
    for (const [i, tab] of this.tabs.entries()) tab.selected = i === index;
    this.gProduct.setData(this.recipe.tid);
    const item = this.gProduct.propVo;
    if (!item) return;
    const { hero, other } = treasureAttributes(item.tid);
    this.gTxtName.htmlText = item.colorName;
    this.gTxtType.text = typeLine(item);
    this.gTxtLevel.htmlText = treasureLevel(item);
    // The first box has room for three lines. With five hero attributes, the last two head the
    // second box, before the other attributes.
    this.gTxtHeroAtts.htmlText = hero.slice(0, LINES_IN_FIRST_BOX).join('\n');
    this.gTxtOtherAtts.htmlText = [...hero.slice(LINES_IN_FIRST_BOX), ...other].join('\n');
    this.showCosts();
  }

  private showCosts(): void {
    const { price } = this;
    const { materialList, needTime } = this.recipe;
    // The row wants `count` where recipes have `num`. The order has to stay the same, as each cell
    // finds its material by its index in `materialList`.
    const costs = amountsOf(materialList);
    this.gMaterials.show(costs, (cell, i) => this.dressMaterial(cell, materialList[i]));
    this.gTxtGold.text = `${price.count}`;
    this.gTxtGold.textColor = shortFor([price]) ? ColorUtil.RED_NUM : ColorUtil.GREEN_NUM;
    this.gTxtTime.text = TimeUtil.getTimeStrBySeconds7(needTime);
  }

  private dressMaterial(cell: PropGrid, { tid, num }: ForgeMaterial): void {
    const item = cell.propVo;
    cell.showCost = true;
    cell.setNameLabelSize(18);
    // A treasure among the materials can't be exchanged here and shows its own tip. Other
    // materials open the exchange with the amount that the recipe needs.
    cell.setCallBack(() => {
      if (item && PropConst.isTreasure(item)) TreasureTips.showTips(item, false);
      else this.appDispatcher(EventName.OPEN_TREASURE_COMPOUMD_MATERIAL_EXCHANGE_PANEL, { tid, num });
    });
    if (held(tid) < num && canExchangeFor(tid)) cell.addBubble();
  }

  private start(): void {
    const refusal = this.refusal();
    if (refusal) Message.say(refusal);
    else this.request(0);
  }

  /**
   * Gives the id of the text that says why the forge can't begin, or 0 if it can. A treasure still
   * in the making is named before one that waits to be collected, and both before a lack of
   * materials.
   */
  private refusal(): number {
    if (forge().isTreasureCompoundingNotFinished()) return TEXT_BUSY;
    if (forge().hasTreasurCompoundFinished()) return TEXT_COLLECT_FIRST;
    return this.recipe.materialList.every(({ tid, num }) => forge().treasures.hasMaterial(tid, num)) ? 0 : TEXT_SHORT;
  }

  private complete(): void {
    const { price } = this;
    // A lack of gold leads to the recharge view instead of a message.
    if (!shortFor([price])) this.request(1);
    else RechargeTipView.getInstance().show();
  }

  /**
   * `isFinish` is 0 to begin the work and 1 to pay gold and have the treasure at once.
   */
  private request(isFinish: number): void {
    const { tid, materialList } = this.recipe;
    // One worn treasure among the materials is enough to set the flag, which tells the server that
    // the recipe takes it from the player's equipment.
    const isEquip = materialList.some((material) => itemQuestions.wearsTreasure(material.tid)) ? 1 : 0;
    // The attempt runs until M_TREASURE_COMPOUND answers it, and the closing of the window is tied
    // to that attempt.
    this.closeAfter(
      attempt(EventName.REQUEST_TREASURE_COMPOUNDING, { tid, isEquip, isFinish }).until(M_TREASURE_COMPOUND),
    );
  }
}

/** Whether merging or breaking others would bring at least one of this material. */
function canExchangeFor(tid: number): boolean {
  const lower = forge().recipes.getMergeSource(tid);
  const higher = forge().recipes.getTreasureCompoundMaterialBreakFrom(tid);
  // The two ways differ in what they need: if 3 lower ones make one, 2 are not enough, while a
  // single higher one can be broken. It doesn't tell whether the whole lack would be covered.
  return (!!lower && held(lower.tid) >= lower.num) || (!!higher && held(higher.tid) > 0);
}
