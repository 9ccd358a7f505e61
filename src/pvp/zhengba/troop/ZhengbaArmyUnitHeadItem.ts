/*
 * Builds the plate and keeps it together with a name that is no longer its child. Use `create` and
 * not the constructor, since it moves the name to its own layer and notes the offset. After that,
 * `setX`, `setY`, `setVisible` and `dispose` have to be used, because a change to the plate alone
 * would leave the name behind.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { TitleView } from '#player/looks/TitleView';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { ZhengbaUtil } from '../data/ZhengbaUtil';
import { mapLayers } from '../map/mapLayers';

const TITLE_SCALE = 0.8;
const TITLE_Y = -90;

/**
 * The plate over a marching army. The name lies on another layer, so that all plates are drawn in one batch and all
 * names in another.
 */
export class ZhengbaArmyUnitHeadItem extends BaseContainer {
  gGroupName: Group;
  gTxtName: Label;
  gImgCamp: Image;
  private nameX: number;
  private nameY: number;
  private title?: TitleView;

  static create(
    layer = mapLayers().sceneTroopUILayer,
    nameLayer = mapLayers().troopNameLblLayer,
  ): ZhengbaArmyUnitHeadItem {
    const plate = layer.addChild(new ZhengbaArmyUnitHeadItem('skins.zhengbaArmyUnitHeadItem'));
    // Read the offsets before the name changes its parent, while its position still counts from
    // the group. With the group at 10 and the name at 5, `nameX` is 15, and a plate at 300 puts
    // its name at 315. This needs both layers to have the same origin and scale.
    plate.nameX = plate.gGroupName.x + plate.gTxtName.x;
    plate.nameY = plate.gGroupName.y + plate.gTxtName.y;
    nameLayer.addChild(plate.gTxtName);
    return plate;
  }

  setArmyInfo(camp: number, name: string, titleId: number): void {
    this.gTxtName.text = name;
    this.gImgCamp.source = ZhengbaUtil.getFlagImg(camp);
    // The view is made for the first title and then kept. A later id of 0 is passed on to it too,
    // so that it doesn't go on with the former title.
    if (titleId > 0 && !this.title) {
      this.title = this.addChild(new TitleView());
      this.title.position.set(this.width / 2, TITLE_Y);
      this.title.scale.set(TITLE_SCALE);
    }
    if (this.title) this.title.titleId = titleId;
  }

  setX(x: number): void {
    this.x = x;
    this.gTxtName.x = x + this.nameX;
  }

  setY(y: number): void {
    this.y = y;
    this.gTxtName.y = y + this.nameY;
  }

  setVisible(isVisible: boolean): void {
    this.visible = isVisible;
    this.gTxtName.visible = isVisible;
  }

  override dispose(): void {
    this.gTxtName.removeFromParent();
    this.removeFromParent();
    super.dispose();
  }
}
