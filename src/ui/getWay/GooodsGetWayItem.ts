/*
 * A button with a fixed look that takes its label from the way it was last given and keeps that
 * way readable in `way`.
 */
import type { PropLinkFunConfigVo } from '#items/prop/configs';
import { SimpleButton } from '../button/SimpleButton';

/** The button for one way to get an item. */
export class GooodsGetWayItem extends SimpleButton {
  way: PropLinkFunConfigVo;

  protected override configUI(): void {
    super.configUI();
    this.source = 'skin_button_json.skin_button_25_png';
    this.width = 200;
    this.labelSize = 24;
    this.labelColor = 0xfffffe;
  }

  setData(way: PropLinkFunConfigVo): void {
    this.way = way;
    this.label = way.name;
  }
}
