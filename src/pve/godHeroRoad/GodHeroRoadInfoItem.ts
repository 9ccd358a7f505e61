/*
 * Draws one stage of the map from its row and the stars held by the manager, and lends its star
 * drawing to the road's other windows.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { GodHeroRoadManager } from './GodHeroRoadManager';
import type { GodHeroRoadInfoVo } from './records';

/** Lights the stars in a group for which `isLit` returns true. They are numbered from 1. */
export function lightStars(stars: Group, isLit: (star: number) => boolean): void {
  // Children count from 0 and stars from 1, hence the added 1. The cast needs a group that holds
  // nothing but images.
  stars.children.forEach((image, at) => {
    (image as Image).source = isLit(at + 1)
      ? 'god_hero_road_json.road_star_png'
      : 'god_hero_road_json.road_star_dark_png';
  });
}

/** A stage on the chapter's map. */
export class GodHeroRoadInfoItem extends BaseContainer {
  gImgNode: Image;
  gImgBoss: Image;
  gTxtName: Label;
  gGroupStars: Group;
  vo: GodHeroRoadInfoVo;

  constructor() {
    super('skins.godHeroRoadInfoItem');
  }

  setData(stage: GodHeroRoadInfoVo): void {
    const starCount = GodHeroRoadManager.getInstance().starsOf(stage.id).length;
    this.vo = stage;
    this.gImgNode.source = `god_hero_road_json.${stage.image}_png`;
    this.gImgBoss.visible = stage.isBoss;
    this.gTxtName.text = stage.isBoss ? '' : stage.name;
    // The map shows how many stars were won, not which: stars 1 and 3 light the first two here,
    // but the first and third in the main panel.
    lightStars(this.gGroupStars, (star) => star <= starCount);
  }
}
