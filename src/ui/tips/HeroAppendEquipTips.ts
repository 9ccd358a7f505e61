/*
 * Lists a hero's bonus equipment, one row per piece, each filled by `setData` with the state that
 * `tipQuestions` reports. Rows are kept in `gItems` and used again, so their number grows only
 * when a hero has more pieces than any before.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import { PropManager } from '#items/prop/PropManager';
import { Message } from '../message/Message';
import { Label } from '../text/Label';
import { BaseTips } from '../window/BaseTips';
import { HeroAppendEquipTipsItem } from './HeroAppendEquipTipsItem';
import { tipQuestions } from './tipQuestions';

const TEXT_NONE = 1000089;
const TEXT_TITLE = 1000090;
const WIDTH = 465;
const TOP = 45;
const ITEM_HEIGHT = 125;
const GAP = 12;

/** Lists the equipment that gives a hero an additional bonus, and shows which of it he wears. */
export class HeroAppendEquipTips extends BaseTips {
  private gItems: HeroAppendEquipTipsItem[];

  static getInstance(): HeroAppendEquipTips {
    return single(HeroAppendEquipTips);
  }

  protected override configUI(): void {
    this.gItems = [];
    const title = this.addChild(new Label());
    title.size = 22;
    title.htmlText = LanguageUtil.getLanguage(TEXT_TITLE);
    title.position.set(87, 15);
  }

  showTips(heroId: number): void {
    const pieces = PropManager.getInstance().getHeroAppendEquipList(heroId);
    // This check comes before `open`, so an empty list gives a message and no empty window.
    if (!pieces.length) {
      Message.say(TEXT_NONE);
      return;
    }
    this.open();
    pieces.forEach((piece, i) => {
      this.gItems[i] ??= new HeroAppendEquipTipsItem();
      const item = this.addChild(this.gItems[i]);
      // Rows are 137 apart: three pieces lie at 45, 182 and 319, and the tip is 456 high.
      item.y = (ITEM_HEIGHT + GAP) * i + TOP;
      item.setData(heroId, tipQuestions.equipStateOf(heroId, piece.tid), piece);
    });
    // Rows left over from a longer list leave the view but stay in `gItems`.
    for (const spare of this.gItems.slice(pieces.length)) spare.removeFromParent();
    this.setSize(WIDTH, (ITEM_HEIGHT + GAP) * pieces.length + TOP);
  }
}
