/*
 * Fills a pop-up with the name, target and remaining time of a march, and leaves placing and the
 * opening animation to the base class. One shared instance is reused, so showing it for another
 * march replaces the earlier content.
 */
import { TimeUtil } from '#core/date/TimeUtil';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import type { MapAttackVo } from '../tile/MapAttackVo';
import type { MapPoint } from '../tile/MapConst';
import { MarchPopUp } from './MarchPopUp';
import { marchKeyOf } from './marchRules';

/** Shows another player's march: his name, the target and the time of arrival. */
export class MapOtherMarchInfoView extends MarchPopUp {
  gLblName: Label;
  gLblTime: Label;
  private march: MapAttackVo;

  constructor() {
    super('skins.mapOtherMarchInfoView');
  }

  static getInstance(): MapOtherMarchInfoView {
    return single(MapOtherMarchInfoView);
  }

  /**
   * The march is unset until the first show, so the isShow test has to come before the key is
   * built.
   */
  get key(): string {
    return this.isShow ? marchKeyOf(this.march) : '';
  }

  protected get destination(): MapPoint {
    return { x: this.march.posX, y: this.march.posY };
  }

  show(march: MapAttackVo, parent: DisplayObject, x: number, y: number): void {
    this.march = march;
    this.gLblName.text = march.playerName;
    this.showOn(parent, x, y, { x: march.endX, y: march.endY });
    this.popUp(this.gGroupInfo, 0);
    // At zero seconds the label goes empty instead of showing a zero time.
    countDown(this.gLblTime, march.endTime, (seconds) => (seconds ? TimeUtil.getTimeStrBySeconds(seconds) : ''));
  }
}
