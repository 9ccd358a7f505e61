import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BagManager } from '#items/bag/BagManager';
import type { PropVo } from '#items/prop/PropVo';
import type { SimpleButton } from '../button/SimpleButton';
import { GetWayDrawer } from '../getWay/GetWayDrawer';
import { waysOf } from '../getWay/waysOf';
import { UIManager } from '../widget/UIManager';
import { BaseTips } from '../window/BaseTips';
import { CountPicker } from './CountPicker';
import { TipsHeader } from './TipsHeader';
import { tipQuestions } from './tipQuestions';

const TEXT_GET = 1000267;
const TEXT_SELL = 30011;
const LINE_ROOM = 18;
const UNDER_BUTTONS = 20;

/** The base of tips with buttons to use, put together or sell an item, or to get more of it. */
export abstract class ItemTips extends BaseTips {
  protected static readonly WIDTH = 465;
  protected gVo: PropVo;
  protected gHeader: TipsHeader;
  protected gImgLine: Image;
  protected gPicker: CountPicker;
  protected gBtnUse: SimpleButton;
  private gBtnGet: SimpleButton;
  private gBtnSell: SimpleButton;
  private gWays: GetWayDrawer;

  constructor() {
    super(ItemTips.WIDTH);
  }

  protected override configUI(): void {
    this.gHeader = this.addChild(new TipsHeader(ItemTips.WIDTH));
    this.gImgLine = this.addChild(new Image('skin_line_json.skin_line_13_png'));
    this.gImgLine.anchors = { horizontalCenter: 0 };
    this.gPicker = this.addChild(new CountPicker(ItemTips.WIDTH));
    this.gBtnUse = this.addButton(15, '', this.use);
    this.gBtnGet = this.addButton(14, LanguageUtil.getLanguage(TEXT_GET), this.toggleWays);
    this.gBtnSell = this.addButton(15, LanguageUtil.getLanguage(TEXT_SELL), this.sell);
    this.gWays = this.addChild(new GetWayDrawer(this.tweenClose, this));
  }

  protected override registerWidgetEventsHandler(): void {
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.onBagUpdate);
  }

  override deActive(): void {
    super.deActive();
    this.gWays.close();
  }

  /** Opens the tip for an item, and hides what it showed before. */
  protected begin(item: PropVo): void {
    this.open();
    this.gVo = item;
    this.gWays.close();
    this.gImgLine.visible = false;
    this.gPicker.visible = false;
    for (const button of [this.gBtnUse, this.gBtnGet, this.gBtnSell]) button.visible = false;
  }

  /** How many the player can use or make. */
  protected abstract get total(): number;

  /** Runs when the button to use or make the item is tapped. */
  protected abstract use(): void;

  /** How many of the shown item are in the bag. */
  protected get held(): number {
    return BagManager.getInstance().getPropById(this.gVo.id)?.count ?? 0;
  }

  protected get getButton(): SimpleButton | null {
    return waysOf(this.gVo).length ? this.gBtnGet : null;
  }

  /** The button to sell the item. It is shown only if the tip was opened from the bag. */
  protected get sellButton(): SimpleButton | null {
    const { id, canSell } = this.gVo;
    return id && canSell && BagManager.getInstance().isEnterBagView ? this.gBtnSell : null;
  }

  /** This and the next methods add a part to the tip at `y`, and return the y for the next part. */
  protected addLine(y: number): number {
    this.gImgLine.y = y;
    this.gImgLine.visible = true;
    return y + LINE_ROOM;
  }

  protected addPicker(y: number): number {
    this.gPicker.y = y;
    this.gPicker.visible = true;
    return y + CountPicker.HEIGHT;
  }

  protected addButtons(y: number, ...wanted: (SimpleButton | null)[]): number {
    const buttons = wanted.filter((button) => button !== null);
    if (!buttons.length) return y;
    const taken = buttons.reduce((sum, { width }) => sum + width, 0);
    const gap = (ItemTips.WIDTH - taken) / (buttons.length + 1);
    let x = gap;
    for (const button of buttons) {
      button.position.set(x, y);
      button.visible = true;
      x += button.width + gap;
    }
    return y + Math.max(...buttons.map(({ height }) => height)) + UNDER_BUTTONS;
  }

  protected onBagUpdate(): void {
    const { held } = this;
    if (held) this.gHeader.gPropGrid.setCount(held);
    this.gPicker.offer(this.total, this.gPicker.count);
  }

  private addButton(skin: number, label: string, tap: () => void): SimpleButton {
    const button = this.addChild(UIManager.createButton(skin));
    button.label = label;
    button.addEventListener(EngineTouchEvent.TOUCH_TAP, tap, this);
    return button;
  }

  private toggleWays(): void {
    this.gWays.toggle(this.gVo, this.gBtnGet);
  }

  private sell(): void {
    this.close();
    tipQuestions.sell(this.gVo);
  }
}
