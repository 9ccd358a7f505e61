/*
 * Keeps the area last given to `setData` and passes it to `offerArea` when the banner is tapped.
 * `setData` therefore has to run before the banner is shown.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MapAreaType } from '../tile/MapConst';
import { offerArea } from './areaOffer';
import { FINAL_BANNER } from './WorldGoalMiniView';

/** The banner that invites the player into the next area. */
export class WorldGoalGoMiniView extends BaseContainer {
  gImgBg: Image;
  gImgTitle: Image;
  private areaId = 0;
  private kind = 0;

  constructor() {
    super('skins.worldGoalGoMiniViewSkin');
    this.gImgBg.source = UrlManager.getWorldGoalMiniImageUrl(FINAL_BANNER);
    this.onTap(this, () => offerArea(this.areaId, this.kind));
  }

  setData(areaId: number, kind = 0): void {
    this.areaId = areaId;
    this.kind = kind;
    // Picks the title picture by its number: 2 for `CITY_HUANG`, 1 for any other kind, including
    // an omitted one.
    const title = kind === MapAreaType.CITY_HUANG ? 2 : 1;
    this.gImgTitle.source = `${UrlManager.ROOT}image/worldGoal/worldGoalGo/worldGoal_tip_qwzc${title}.png`;
  }
}
