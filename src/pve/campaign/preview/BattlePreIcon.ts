/*
 * Keeps a button up to date with the campaign's next milestone and opens the preview when it is
 * tapped. `active` draws it once and then again at each `UPDATE_BATTELE_PRE_VIEW`.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MapManager } from '../data/MapManager';

/** The button at the map's edge that shows the next milestone's hero. */
export class BattlePreIcon extends BaseContainer {
  gImgQuality: Image;
  gImgHead: Image;
  gImgKind: Image;

  constructor() {
    super('skins.battlePreIcon');
  }

  protected override configUI(): void {
    this.touchChildren = false;
    this.touchArea = true;
    this.onTap(this, () => this.appDispatcher(EventName.OPEN_BATTELE_PRE_PANEL));
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_BATTELE_PRE_VIEW, this.updateView);
    // Needed besides the listener, since the milestone may have changed while the button wasn't
    // active.
    this.updateView();
  }

  updateView(): void {
    const next = MapManager.getInstance().nextMilestone;
    const hero = next && HeroManager.getInstance().getHeroConfigData(next.heroId);
    // After the last milestone, or for a hero without configuration, the pictures stay as they
    // are.
    if (!next || !hero) return;
    this.gImgKind.source = `city_json.img_${next.icon}_png`;
    this.gImgHead.loadByURL(UrlManager.getHeroHeadIconUrl(hero.headpic));
    this.gImgQuality.source = UrlManager.geHeroHeadQualityBgUrl(hero.quality);
  }
}
