import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { FINGERTIP } from '#engine/touch/underFinger';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { MiniMapAreaView } from './MiniMapAreaView';
import { MiniMapChart } from './MiniMapChart';
import { type MiniMapHost, VIEWTYPE_FULL } from './MiniMapHost';
import { SlideTab } from './SlideTab';

/** The minimap in the corner of the world map. */
export class MiniMapSmallView extends MiniMapAreaView {
  gGroupMap: Group;
  gMapBg: Image;
  gBtnScale: SimpleButton;
  gBtnShow: SlideTab;

  constructor(private readonly host: MiniMapHost) {
    super('skins.miniMapSmallViewSkin');
  }

  protected override configUI(): void {
    this.gMapBg.loadByURL(UrlManager.getMiniMapUrl('_2'));
    this.chart = new MiniMapChart({ markScale: 0.5, bakesRadar: true }, (tile) => this.travelTo(tile));
    this.gGroupMap.addChild(this.chart);
    this.gBtnShow = this.addChild(new SlideTab(this));
    // A tap beside the small button would hit the minimap and move the view, so the button's area is enlarged.
    this.gBtnScale.setTouchAreaSize(FINGERTIP, FINGERTIP);
    this.onTap(this.gGroupMap, this.onMapTap);
    this.onTap(this.gBtnScale, this.enlarge);
  }

  protected override showArea(): void {
    super.showArea();
    this.gBtnShow.dock();
  }

  private onMapTap(event: EngineTouchEvent): void {
    const { geometry } = this.chart;
    const tile = geometry.tileAt(this.pointOfTap(event));
    if (geometry.has(tile.x, tile.y)) this.travelTo(tile);
    else this.enlarge();
  }

  private enlarge(): void {
    if (this.alpha >= 1) this.host.changView(VIEWTYPE_FULL);
  }
}
