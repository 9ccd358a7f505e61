/*
 * Draws a look from up to three layers: the player's portrait, a picture and a title. `show` fills
 * the layers that the kind needs and empties the others, so one object can show looks of different
 * kinds in turn. Titles are drawn by `TitleView`, while the other kinds take their address and
 * scale from `PICTURES`.
 */
import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RoleManager } from '../role/RoleManager';
import type { LookVo } from './LookVo';
import type { LookKind } from './messages';
import { PLAIN_LOOK } from './RoleMsgManager';
import { TitleView } from './TitleView';

/** From this level of the main building on, the city without a skin has a larger picture. */
const GRAND_FROM_LEVEL = 25;
const HEAD_SIZE = 90;

/**
 * Only the plain look depends on the main building: level 24 gives `1_1` and level 25 gives `1_2`.
 * Any other skin uses its own image.
 */
function cityUrl({ id, imgId }: LookVo): string {
  const level = MainCityManager.getInstance().getMainCityLv();
  const plain = level < GRAND_FROM_LEVEL ? '1_1' : '1_2';
  return UrlManager.getMainCitySkinUrl(id === PLAIN_LOOK ? plain : imgId);
}

/**
 * `title` is excluded, so `show` must have dealt with it before it looks up a kind here.
 */
const PICTURES: Record<Exclude<LookKind, 'title'>, { url: (look: LookVo) => string; scale: number }> = {
  headFrame: { url: ({ id }) => UrlManager.getHeadFrameUrl(id), scale: 1 },
  talkFrame: { url: ({ id }) => UrlManager.getTalkFrameUrl(id), scale: 1 },
  mainCitySkin: { url: cityUrl, scale: 0.72 },
  mainCityPlate: { url: ({ imgId }) => UrlManager.getMainCityPlateUrl(imgId), scale: 1 },
};

/** Shows a look of any kind, centred in the group to which it is added. */
export class LookPicture extends BaseContainer {
  private gHead: Image;
  private gPicture: Image;
  private gTitle: TitleView;

  protected override configUI(): void {
    // Fills the parent, so that the centred layers below lie in the parent's middle.
    this.anchors = { left: 0, right: 0, top: 0, bottom: 0 };
    // Added before the picture, so that a portrait frame lies over the head.
    this.gHead = this.addChild(new Image());
    this.gHead.width = this.gHead.height = HEAD_SIZE;
    this.gPicture = this.addChild(new Image());
    this.gTitle = this.addChild(new TitleView());
    // Without a size, centring puts the title's origin in the middle.
    this.gTitle.width = this.gTitle.height = 0;
    this.gTitle.scale.set(0.9);
    // Comes after the layers are added, as it only reaches children that already exist.
    for (const part of this.children) part.anchors = { horizontalCenter: 0, verticalCenter: 0 };
  }

  show(kind: LookKind, look: LookVo): void {
    // For other kinds the id 0 removes a title shown before.
    this.gTitle.titleId = kind === 'title' ? look.id : 0;
    this.gHead.source = kind === 'headFrame' ? UrlManager.getRoleRectHeadUrl(RoleManager.selfPlayerVo.sexResId) : null;
    if (kind === 'title') {
      // `isEmpty` is asked after `titleId` has been set, so it speaks of this title. The picture
      // then says that there is no title.
      this.gPicture.source = this.gTitle.isEmpty ? 'mainRole_json.no_title_png' : null;
      return;
    }
    this.gPicture.source = PICTURES[kind].url(look);
    this.gPicture.scale.set(PICTURES[kind].scale);
  }
}
