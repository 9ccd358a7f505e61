/*
 * Draws one row of the treasure page: the product, its name and kind, its state, its attributes
 * and a button. What the row says depends on two lookups by suit and sub-type, the treasure that
 * the player owns and the recipes still ahead of it. The button hands these recipes to the window
 * that makes treasures.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import { PropConst } from '../../prop/PropConst';
import { TreasureTips } from '../../treasure/TreasureTips';
import { treasureAttributes } from '../../treasure/treasureTexts';
import { CompoundManager } from '../CompoundManager';
import type { TreasureCompoundVo } from '../treasureRecords';

const TEXT_MAKING = 7303010;
const TEXT_OWNED = 7303011;
const TEXT_PREVIEW = 7303012;
const TEXT_FORGE = 7303013;
const TEXT_IMPROVE = 7303014;
const TEXT_VIEW = 7303015;
/** The space between two attributes. More than three have none. */
const LINE_GAP = 10;

/** A sub-type of treasures in the chosen suit, with the treasure that the player has or can make. */
export class TreasureCompoundItem extends BaseItemRenderer<TreasureCompoundVo> {
  gProduct: PropGrid;
  gTxtName: Label;
  gTxtState: Label;
  gTxtAtts: Label;
  gBtnMake: SimpleButton;

  constructor() {
    super('skins.treasureCompoundItem');
    this.onTap(this.gBtnMake, this.openRecipes);
  }

  protected override drawRow(recipe: TreasureCompoundVo): void {
    this.gProduct.setData(recipe.tid);
    const item = this.gProduct.propVo;
    // Without an item there is no sub-type to look up, so the rest of the row is left as it was.
    if (!item) return;
    const { getLanguage: text } = LanguageUtil;
    const forge = CompoundManager.getInstance();
    const owned = forge.treasures.getOwnedTreasure(recipe.suit, item.subtype);
    // The making comes first: a treasure that is being forged shows as such even if the player
    // owns one of the same sub-type.
    const state =
      forge.treasures.getMakingTreasureId() === recipe.tid ? TEXT_MAKING : owned ? TEXT_OWNED : TEXT_PREVIEW;
    const { hero, other } = treasureAttributes(recipe.tid, 0);
    this.gProduct.setCallBack(() => TreasureTips.showTips(item, false));
    this.gTxtName.htmlText = `${item.colorName} [${PropConst.getPropTypeName(item.type, item.subtype)}]`;
    this.gTxtState.htmlText = text(state);
    const lines = [...hero, ...other];
    this.gTxtAtts.htmlText = lines.join('\n');
    this.gTxtAtts.lineSpacing = lines.length > 3 ? 0 : LINE_GAP;
    // Nothing owned offers forging, an owned one with recipes ahead offers improving, and one with
    // none ahead can only be viewed.
    this.gBtnMake.label = text(!owned ? TEXT_FORGE : this.ahead.length ? TEXT_IMPROVE : TEXT_VIEW);
    // A row may be drawn again with other data, so the bubble is also taken away explicitly.
    if (forge.treasures.checkSubTreasureCanMake(recipe.suit, item.subtype)) this.gBtnMake.addBubble();
    else this.gBtnMake.removeBubble();
  }

  /**
   * Reads the sub-type from the product cell, so it is of use only after `drawRow` has filled that
   * cell.
   */
  private get ahead(): TreasureCompoundVo[] {
    return CompoundManager.getInstance().treasures.getRecipesAhead(this.data.suit, this.gProduct.propVo?.subtype ?? 0);
  }

  private openRecipes(): void {
    const { ahead } = this;
    // The window ignores an empty list. With nothing ahead, the row's own recipe is passed so that
    // it still opens.
    this.appDispatcher(EventName.OPEN_TREASURE_COMPOUND_PANEL, ahead.length ? ahead : [this.data]);
  }
}
