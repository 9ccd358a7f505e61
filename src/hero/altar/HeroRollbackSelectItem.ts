/*
 * Draws one row of the altar's lists, which can show a hero or a card. Rows may be given another
 * candidate later, so each drawing switches between the two groups and sets the lock again.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { addHead, showHero } from '../artery/heads';
import type { HeroHeadStarView } from '../head/HeroHeadStarView';
import type { HeroRollbackVo } from './HeroRollbackVo';

/** A hero or a card in the altar's lists. */
export class HeroRollbackSelectItem extends BaseItemRenderer<HeroRollbackVo> {
  gGroupHead: Group;
  gGroupCard: Group;
  gCard: PropGrid;
  gTxtCard: Label;
  gImgLock: Image;
  /** Missing for a card. */
  private gHead?: HeroHeadStarView;

  constructor() {
    super('skins.heroRollbackSelectItem');
  }

  protected override configUI(): void {
    this.touchEnabled = true;
    // Taps land on the row as a whole and not on the head or the card inside it.
    this.touchChildren = false;
  }

  protected override drawRow(candidate: HeroRollbackVo): void {
    if (!candidate) return;
    // A hero's itemId is 0, so finding a prop in the bag is what marks the candidate as a card.
    const card = BagManager.getInstance().getPropById(candidate.itemId);
    this.gGroupHead.visible = !card;
    this.gGroupCard.visible = !!card;
    if (card) {
      this.gCard.setDataByPropVo(card);
      this.gTxtCard.text = card.name;
      paintName(this.gTxtCard, candidate.quality);
    } else {
      // The head is created for the first hero that the row shows and is then reused.
      this.gHead ??= addHead(this.gGroupHead);
      showHero(this.gHead, candidate.heroId);
      this.gHead.isShowEmbattle = true;
    }
    // A head left over from an earlier hero may still hold a locked one, so a card has to be ruled
    // out first.
    this.gImgLock.visible = !card && !!this.gHead?.heroVo?.isLock;
  }
}
