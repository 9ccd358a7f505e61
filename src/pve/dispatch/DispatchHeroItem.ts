import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import type { HeroVo } from '#hero/own/HeroVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HeroCommonHeadGrid } from '#ui/item/HeroCommonHeadGrid';

export interface DispatchHero {
  /** Null for a place that is still empty. */
  readonly vo: HeroVo | null;
  readonly isSelected?: boolean;
  /** The hero has been sent away already. */
  readonly isAway?: boolean;
}

const SHADED = 0x707070;

/** The cell of a hero, or of a hero's card, that can be sent away. */
export class DispatchHeroItem extends BaseItemRenderer<DispatchHero> {
  gGroupHead: Group;
  gImgCard: Image;
  gImgSelected: Image;
  gImgAway: Image;
  private gHead: HeroCommonHeadGrid;

  constructor() {
    super('skins.expeditionHeroItem');
  }

  protected override configUI(): void {
    this.gHead = this.gGroupHead.addChild(new HeroCommonHeadGrid());
  }

  protected override drawRow(row: DispatchHero): void {
    const { vo, isSelected = false, isAway = false } = row;
    this.gHead.data = vo;
    this.gHead.headTint = isSelected || isAway ? SHADED : 0xffffff;
    this.gImgCard.visible = !!vo?.isHeroCard;
    this.gImgSelected.visible = isSelected;
    this.gImgAway.visible = isAway;
  }
}
