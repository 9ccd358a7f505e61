/*
 * Shows a hero's picture, quality border and a mark for heroes that the player lacks, all set
 * through `heroId`. The setter keeps the hero's configuration, and a tap sends it with
 * `groupHeroIDs` to open the details. Ownership changes the look but not the tap, so heroes that
 * the player lacks can be opened too.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { HeroConfigVo } from '../config/configs';
import { HeroManager } from '../own/HeroManager';
import { addImage, NOT_OWNED_MARK } from './heroLooks';

const SIZE = 90;
const DIMMED = 0x808080;

/** The small head of a hero in a group. It is dimmed if the player doesn't have him. A tap opens his details. */
export class HeroHeadViewII extends BaseContainer {
  /** The heroes to whom the arrows of the details turn. */
  groupHeroIDs: readonly number[];
  private gHeadImg: Image;
  private gFrame: Image;
  private gNotOwned: Image;
  private gConfig: HeroConfigVo | null;

  protected override configUI(): void {
    this.width = SIZE;
    this.height = SIZE;
    this.touchEnabled = true;
    this.groupHeroIDs = [];
    // The order of adding is the order of drawing: border over head, mark over both. The head is
    // inset by 2 on each side, so it measures 90 - 4 = 86.
    this.gHeadImg = addImage(this, [2, 2, SIZE - 4, SIZE - 4]);
    this.gFrame = addImage(this, [0, 0, SIZE, SIZE]);
    this.gNotOwned = addImage(this, [5, 61, 72, 24], NOT_OWNED_MARK);
    this.gNotOwned.visible = false;
    this.onTap(this, this.showDetails);
  }

  set heroId(id: number) {
    const heroes = HeroManager.getInstance();
    const isOwned = heroes.checkHasHeroId(id);
    this.gConfig = heroes.getHeroConfigData(id);
    // Without a configuration there is no quality to choose a border by. `gConfig` is then null,
    // and a tap sends nothing.
    if (!this.gConfig) return;
    this.gHeadImg.loadByURL(UrlManager.getHeroHeadIconUrl(id));
    this.gHeadImg.tint = isOwned ? 0xffffff : DIMMED;
    this.gFrame.loadByURL(UrlManager.getHeroHeadQualityBorderUrl(this.gConfig.quality));
    this.gNotOwned.visible = !isOwned;
  }

  override dispose(): void {
    this.gConfig = null;
    this.gHeadImg.reset();
    this.gFrame.reset();
    super.dispose();
  }

  private showDetails(): void {
    const { gConfig: currentHeroVo, groupHeroIDs: heroArr } = this;
    if (currentHeroVo) this.appDispatcher(EventName.SHOW_HERODETAILS_PANEL, { currentHeroVo, heroArr });
  }
}
