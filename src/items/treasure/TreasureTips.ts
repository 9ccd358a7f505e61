/*
 * Shows one treasure in a card whose height follows its text, with an optional button below.
 * `showTips` puts the button flag on the shared instance and then calls `setTips`, which opens the
 * window and fills it. A tap on the button runs `leadOn`, the step that a subclass overrides to
 * lead elsewhere, and then closes the tips.
 */
import { EventName } from '#core/bus/EventName';
import { single } from '#engine/base/single';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { BaseTips } from '#ui/window/BaseTips';
import type { PropVo } from '../prop/PropVo';
import { TreasureGrid } from './TreasureGrid';
import { treasureAttributes, treasureLevel, typeLine } from './treasureTexts';

const WIDTH = 444;
const ABOVE_BUTTON = 30;
const MARGIN = 25;

class TreasureCard extends BaseContainer {
  gTxtName: Label;
  gTxtType: Label;
  gTxtLevel: Label;
  gTxtAtts: Label;
  gBtnEquip: SimpleButton;

  constructor() {
    super('skins.treasureTips');
  }
}

/** The tips of a treasure, with a button that leads to the treasure cells. */
export class TreasureTips extends BaseTips {
  private readonly gCard = this.addChild(new TreasureCard());
  private readonly gGrid = this.addChild(new TreasureGrid(null, false));
  /**
   * `setTips` reads this flag, so it has to be set before. A caller that goes straight to
   * `setTips` gets whatever was set last, or true.
   */
  private gShowBtnEquip = true;
  private item: PropVo;

  constructor() {
    super();
    this.gGrid.position.set(12);
    this.onTap(this.gCard.gBtnEquip, this.onTouchBtnEquipHandler);
  }

  static getInstance(): TreasureTips {
    return single(TreasureTips);
  }

  static showTips(item: PropVo, showBtnEquip = true): void {
    const tips = TreasureTips.getInstance();
    tips.gShowBtnEquip = showBtnEquip;
    tips.setTips(item);
  }

  setTips(item: PropVo): void {
    this.item = item;
    this.open();
    const { gTxtName, gTxtType, gTxtLevel, gTxtAtts, gBtnEquip } = this.gCard;
    const { hero, other } = treasureAttributes(item.tid);
    this.gGrid.setDataByPropVo(item);
    gTxtName.htmlText = item.colorName;
    gTxtType.text = typeLine(item);
    gTxtLevel.htmlText = treasureLevel(item);
    // A treasure without any attributes joins to an empty string, and its description is shown
    // instead.
    gTxtAtts.htmlText = [...hero, ...other].join('\n') || item.des;
    // The height can be measured only now that the text is set, since the button and the window
    // size depend on it.
    const textEnd = gTxtAtts.y + gTxtAtts.textHeight;
    gBtnEquip.visible = this.gShowBtnEquip;
    gBtnEquip.y = textEnd + ABOVE_BUTTON;
    // If the text ends at 200 and the button is 50 high, the window is 230 + 50 + 25 = 305 high,
    // or 225 without the button.
    this.setSize(WIDTH, (this.gShowBtnEquip ? gBtnEquip.y + gBtnEquip.height : textEnd) + MARGIN);
  }

  override deActive(): void {
    super.deActive();
    this.gGrid.reset();
  }

  protected leadOn(_item: PropVo): void {
    this.appDispatcher(EventName.SHOW_ROLE_MESSAGE);
  }

  private onTouchBtnEquipHandler(): void {
    this.leadOn(this.item);
    this.tweenClose();
  }
}
