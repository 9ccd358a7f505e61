/*
 * Draws one floor of the tower as a list row. drawRow() compares the row's floor with the
 * manager's passFloor and from that decides which marks show: next to fight, open to a sweep,
 * passed or locked. It ends in pulse(), which active() calls as well, so the enter group blinks
 * whichever of the two comes last.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import { ThousandFloorsTowerManager } from './ThousandFloorsTowerManager';
import { TEXT_FLOOR } from './texts';

/**
 * The panel multiplies this to find a floor's y, so it has to equal the height at which the list
 * lays out a row.
 */
export const FLOOR_HEIGHT = 170;
const PULSE_TIME = 1000;

/** The row of one floor. Its data is the floor's number. */
export class ThousandFloorsTowerItem extends BaseItemRenderer<number> {
  gImgFloor: Image;
  gImgRoof: Image;
  gTxtFloor: Label;
  gImgLock: Image;
  gGroupEnter: Group;
  gGroupSweep: Group;
  gImgPassed: Image;
  gGroupFirst: Group;
  gFirstAward: PropGrid;
  gTxtAward: Label;

  constructor() {
    super('skins.thousandFloorsTowerItem');
  }

  /**
   * With passFloor 4, floor 5 can be entered, floors from 6 up are locked and floors up to 3 are
   * marked as passed. Floor 4 offers a sweep while attempts are left or can still be bought;
   * otherwise it is marked as passed too.
   */
  protected override drawRow(floor: number): void {
    const tower = ThousandFloorsTowerManager.getInstance();
    const { passFloor } = tower;
    const isNext = floor === passFloor + 1;
    const canSweep = floor === passFloor && tower.remainTimes + tower.remainBuyTimes > 0;
    // A passed floor, or one without a configuration row, falls back to the empty array, which
    // leaves `first` undefined and hides the award group.
    const [first] = (floor > passFloor && tower.getFloorCfg(floor)?.firstAward) || [];
    const middle = isNext ? 'middle_floor_2' : 'middle_floor';
    this.gImgFloor.loadByURL(UrlManager.getThousandFloorsTowerImageUrl(floor === 1 ? 'bottom_floor' : middle));
    this.gImgRoof.visible = floor === tower.maxFloor;
    if (this.gImgRoof.visible) this.gImgRoof.loadByURL(UrlManager.getThousandFloorsTowerImageUrl('top_floor'));
    this.gTxtFloor.text = LanguageUtil.getLanguage(TEXT_FLOOR, floor);
    this.gImgLock.visible = floor > passFloor + 1;
    this.gGroupEnter.visible = isNext;
    this.gGroupSweep.visible = canSweep;
    this.gImgPassed.visible = floor <= passFloor && !canSweep;
    this.gGroupFirst.visible = !!first;
    if (first) this.gFirstAward.setData(first.tid, first.count);
    this.gTxtAward.text = this.gFirstAward.propVo?.name ?? '';
    this.pulse();
  }

  override active(): void {
    super.active();
    this.pulse();
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gGroupEnter);
  }

  private pulse(): void {
    const { gGroupEnter } = this;
    // drawRow() can run again on the same row, so the old loop is stopped before a new one starts.
    // Stopping may leave the group half faded, hence the reset of alpha.
    stopTweens(gGroupEnter);
    gGroupEnter.alpha = 1;
    if (!gGroupEnter.visible || !this.gAlreadyShowed) return;
    tween(gGroupEnter, { loop: true }).to({ alpha: 0.5 }, PULSE_TIME).to({ alpha: 1 }, PULSE_TIME);
  }
}
