/*
 * Shows a city from two sources: the details passed to `showPanel`, and the map's own record of
 * the tile at the same position. The record is preferred for the name and the camp, and the
 * details fill in when the store has no such tile.
 */
import { EventName } from '#core/bus/EventName';
import { MapType } from '#core/const/MapType';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { levelLine } from '../point/tileLines';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapCheckVo } from '../tile/MapCheckVo';
import { MapConst } from '../tile/MapConst';
import { showStores } from './MapPlayerResItemView';

/** Another player's city, as anybody can see it. */
export class MapPlayerInfoPanel extends PopPanel {
  gPicture: Image;
  gTxtName: Label;
  gCampIcon: Image;
  gTxtLevel: Label;
  gFight: ImageFront;
  gStores: Group;
  gBtnAddFriend: SimpleButton;
  private userName: string;

  constructor() {
    super('skins.mapPlayerInfoPanel', Frame.DIALOG);
    this.setSubImgTitle(51);
  }

  protected override configUI(): void {
    // The name is read at the tap, so one listener serves whichever player is shown.
    this.onTap(this.gBtnAddFriend, () => this.appDispatcher(EventName.SEND_FRIEND_ADD, this.userName));
  }

  /**
   * The items of the stores are dropped on closing, and `showPanel` builds them again.
   */
  override deActive(): void {
    super.deActive();
    this.gStores.removeChildren();
  }

  showPanel(detail: MapCheckVo): void {
    const tile = WarfareMapManager.getInstance().getMapVo(detail.posX, detail.posY);
    // Kept in a field, since the friend button needs it later.
    this.userName = tile?.userName ?? detail.userName;
    this.open();
    this.gPicture.source =
      MapConst.getTilePicture(MapType.PLAYER, detail.level, 0, detail.mainCitySkin)?.source ?? null;
    this.gTxtName.text = this.userName;
    // `??` falls back only on null or undefined, so a camp of 0 in the record is kept.
    this.gCampIcon.source = HeroManager.getInstance().getRoleCampIcon(tile?.camp ?? detail.campId);
    this.gTxtLevel.text = `${levelLine(detail.level)}  ${detail.posStr}`;
    this.gFight.setText(detail.totalFight, 'font_fightHero', -5);
    showStores(this.gStores, detail.firstAwards);
  }
}
