/*
 * Draws one slot of the artery from its record and chooses which of the head, seat, lock, add and
 * rest parts are visible. drawRow starts updateView when there is a record, and the countdown of a
 * resting slot calls it again at its end, so the choice follows the time as well.
 */
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import type { HeroHeadStarView } from '../head/HeroHeadStarView';
import { addHead, showHero } from './heads';
import type { DragonArterySlotVo } from './records';

/** A slot for a hero, which can also be empty, locked or resting. */
export class DragonArteryHeroHead extends BaseItemRenderer<DragonArterySlotVo> {
  gGroupHead: Group;
  gImgSeat: Image;
  gImgLock: Image;
  gImgAdd: Image;
  gGroupRest: Group;
  gTxtRest?: Label;
  private gHead?: HeroHeadStarView;

  constructor() {
    super('skins.dragonArteryHeroHead');
  }

  protected override configUI(): void {
    this.touchEnabled = true;
    this.touchChildren = false;
  }

  protected override drawRow(slot: DragonArterySlotVo): void {
    if (slot) this.updateView();
  }

  private updateView(): void {
    const { heroId, unlock, cd } = this.gItemData;
    const isResting = !heroId && cd > GameManager.getInstance().clientTime;
    this.gGroupHead.visible = heroId > 0;
    // The head is made when a hero first appears and is kept from then on.
    if (heroId) this.gHead ??= addHead(this.gGroupHead);
    if (this.gHead) showHero(this.gHead, heroId);
    this.gImgSeat.visible = !heroId;
    this.gImgSeat.alpha = unlock ? 1 : 0.5;
    this.gImgLock.visible = !unlock;
    this.gImgAdd.visible = unlock && !heroId && !isResting;
    this.gGroupRest.visible = isResting;
    // A new draw may find the last rest still counting on this label, which would otherwise go on
    // for a slot that is now taken or free.
    if (this.gTxtRest) stopCountDown(this.gTxtRest);
    if (this.gTxtRest && isResting) countDown(this.gTxtRest, cd, undefined, () => this.updateView());
  }
}
