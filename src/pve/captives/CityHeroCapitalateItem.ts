/*
 * Lets the player choose how much wine goes with an attempt at persuasion, and shows the chance
 * that results. Assigning a wine starts the count at zero; the add and reduce buttons then change
 * it through pour, which redraws the texts, the bar and its marker together. The window reads the
 * wine, the count and the bonus from here when the player makes the attempt.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { obtainItem } from '#ui/speedUp/itemButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { CapitalateItemCfgVo } from './rows';

const TEXT_TOO_FEW = 43018;
const TEXT_AT_MOST = 43019;

/** The wine that is given to a captive, and the chance of success with it. */
export class CityHeroCapitalateItem extends BaseContainer {
  gProp: PropGrid;
  gTxtDes: Label;
  gTxtSuccess: Label;
  gTxtCount: Label;
  gBar: ProgressBar;
  gImgMarker: Image;
  gBtnAdd: SimpleButton;
  gBtnReduce: SimpleButton;
  gBtnBuy: SimpleButton;
  /**
   * The captive's chance without wine, in hundredths of a percent. Set this before `capitalateItemVo`, which shows it.
   */
  heroSuccess = 0;
  private wine: CapitalateItemCfgVo | null = null;
  private count = 0;

  constructor() {
    super('skins.cityHeroCapitalateItem');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnAdd, this.add);
    this.onTap(this.gBtnReduce, () => this.pour(Math.max(0, this.count - 1)));
    this.onTap(this.gBtnBuy, this.buy);
  }

  override active(): void {
    super.active();
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.showOwned);
  }

  get selectCount(): number {
    return this.count;
  }

  get capitalateItemVo(): CapitalateItemCfgVo | null {
    return this.wine;
  }

  set capitalateItemVo(wine: CapitalateItemCfgVo | null) {
    this.wine = wine;
    this.visible = !!wine;
    // Runs before the null check, so the count for the previous wine is dropped even if the new
    // captive takes none.
    this.pour(0);
    if (!wine) return;
    this.gProp.setData(wine.tID);
    this.gTxtDes.htmlText = PropManager.getInstance().getPropConfigData(wine.tID)?.des ?? '';
    this.showOwned();
  }

  /** What the chosen wine adds to the chance. */
  get bonus(): number {
    // In hundredths of a percent, like heroSuccess: five cups with an addValue of 500 give 2500,
    // shown as +25%.
    return (this.wine?.addValue ?? 0) * this.count;
  }

  private get owned(): number {
    return BagManager.getInstance().getPropCountByTid(this.wine?.tID ?? 0);
  }

  private showOwned(): void {
    if (this.wine) this.gProp.updateTxtCount(`${this.owned}`);
  }

  private add(): void {
    const most = this.wine?.useMaxCount ?? 0;
    // The stock is checked before the limit: with 3 owned, 3 chosen and a limit of 3, the message
    // is about the stock.
    if (this.owned <= this.count) Message.say(TEXT_TOO_FEW);
    else if (this.count >= most) Message.say(TEXT_AT_MOST, most);
    else this.pour(this.count + 1);
  }

  private pour(count: number): void {
    const { gBar } = this;
    const most = this.wine?.useMaxCount || 1;
    this.count = count;
    this.gTxtSuccess.htmlText =
      HtmlUtil.color(`${this.heroSuccess / 100}%`, '#E1C143') +
      HtmlUtil.color(` +${this.bonus / 100}%`, ColorUtil.GREEN_STR);
    this.gTxtCount.text = `${count}/${most}`;
    gBar.maximum = most;
    gBar.value = count;
    // Centres the marker on the end of the filled part: 2 of 5 on a bar 200 wide, with a marker 20
    // wide, gives 80 - 10 = 70. At zero it stands at the bar's left edge.
    this.gImgMarker.x = gBar.x + (count && Math.floor((count / most) * gBar.width - this.gImgMarker.width / 2));
  }

  private buy(): void {
    if (this.wine) obtainItem(this.wine.tID);
  }
}
