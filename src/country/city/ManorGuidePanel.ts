/*
 * Shows the guide topics held by `WarfareManager` as a scrolling list of pictures. The panel
 * builds its list in `configUI` and fills it in `active`. A tap on a row sends the topic's
 * `explainId` in an event, so the rows need no reference to the panel.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareManager } from '#warmap/army/WarfareManager';
import type { ManorGuideCfgVo } from './configs';

const TITLE = 406;

class ManorGuideItem extends BaseItemRenderer<ManorGuideCfgVo> {
  gImgTopic: Image;

  constructor() {
    super('skins.manorGuideItem');
  }

  /**
   * Reads `this.data` when the tap happens, so a row that has since been given another topic still
   * sends the right `explainId`.
   */
  protected override configUI(): void {
    this.onTap(this, () => this.appDispatcher(EventName.OPEN_COM_FUNINTRODUCT_PANEL, this.data.explainId));
  }

  protected override drawRow(topic: ManorGuideCfgVo): void {
    this.gImgTopic.loadByURL(UrlManager.getManorGuidePicUrl(topic.pic));
  }
}

/** The window that explains what to do on the world map, with a picture for each topic. */
export class ManorGuidePanel extends PopPanel {
  private gList: LumScroller;

  constructor() {
    super('', Frame.DIALOG);
    this.setSize(588, 740);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(ManorGuideItem, 552, 650, 8, 8));
    this.gList.setOrientation('rows', 2);
    this.gList.scrollPolicyH = 'off';
    this.gList.position.set(18, 66);
  }

  /**
   * Filled on activation, not in `configUI`, so the list shows what the manager holds at that
   * moment.
   */
  override active(): void {
    super.active();
    this.gList.updateData(WarfareManager.getInstance().getManorGuideCfgList(), true);
  }
}
