/*
 * Shows the attack records as a short scrolling list on a dark shade. Each activation reads the
 * records from the manager, sizes itself to them and starts to listen for what closes it: a hide
 * event, or a tap outside its rows.
 */
import { EventName } from '#core/bus/EventName';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { Rect } from '#engine/ui/Rect';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LumScroller } from '#ui/list/LumScroller';
import { BossRow } from './FamousBossItem';
import { FamousBossManager } from './FamousBossManager';

const WIDTH = 313;
const ROW_HEIGHT = 201;
const MOST_HEIGHT = 494;

class FamousBossAttackRecordItem extends BossRow {
  constructor() {
    super('skins.famousBossAttackRecordItem');
  }
}

/** The bosses that the player has attacked in this hunt, beside the HUD's button. */
export class FamousBossAttackRecordView extends BaseContainer {
  private readonly gShade = this.addChild(Object.assign(new Rect(), { color: 0, alpha: 0.5, width: WIDTH }));
  private readonly gList = this.addChild(new LumScroller(FamousBossAttackRecordItem, WIDTH, MOST_HEIGHT, 0, 0));

  override active(): void {
    super.active();
    const records = FamousBossManager.getInstance().attackBossRecordList;
    this.width = WIDTH;
    // One height serves the view, the shade and the list. Two records give 402; three would need
    // 603 and are cut to 494, so the list scrolls.
    this.height = this.gShade.height = this.gList.height = Math.min(ROW_HEIGHT * records.length, MOST_HEIGHT);
    this.gList.scrollPolicyH = 'off';
    this.gList.updateData(records, true);
    // A row sends this event just before it leads the player to its boss.
    this.listen(EventName.HIDE_FAMOUS_BOSS_ATTACK_RECORD, this.hide);
    if (this.stage) this.listen(this.stage, EngineTouchEvent.TOUCH_TAP, this.onStageTap);
  }

  hide(): void {
    this.removeFromParent();
  }

  private onStageTap({ target }: EngineTouchEvent): void {
    // A tap on a child, such as a row, leaves the view open.
    if (target === this || !this.contains(target as DisplayObject)) this.hide();
  }
}
