/*
 * Shows how many cities are passed and the list of awards for them. While the panel is active, it
 * draws once on opening and again at each update event; a row without a claimable award closes it
 * through the close event. Each draw also gives the tutorial the place of the first claimable
 * award, with a tap that can claim it.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { tutorial } from '#guide/tutorial/tutorial';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { type CityPassAwardConfigVo, PassAwardState } from '../campaign/data/awards';
import { MapManager } from '../campaign/data/MapManager';
import { CityPassAwardItemView } from './CityPassAwardItemView';

const STAGE = 'BATTLE_BOX';
const ROW_PITCH = 144;
/** The middle of a row's button. */
const BUTTON = { x: 470, y: 86 };

/** The awards for the number of passed cities. */
export class CityPassAwardView extends PopPanel {
  gImgBanner: Image;
  gTxtPassed: Label;
  private gScroller: LumScroller;

  constructor() {
    super('skins.cityPassAwardView', { ...Frame.DIALOG_NO_STRIP, showOpenAnimation: true });
    this.setSubImgTitle(264);
    this.gBgMask.touchEnabled = true;
    this.onTap(this.gBgMask, this.onMaskTouchHandlder);
  }

  protected override configUI(): void {
    this.gScroller = this.addChild(new LumScroller(CityPassAwardItemView, 552, 540, 0, 5));
    this.gScroller.position.set(18, 208);
  }

  override active(): void {
    super.active();
    // An update passes false, since just the opening sends the list to its start.
    this.listen(EventName.UPDATE_CITY_PASS_AWARD_PANEL, () => this.refresh(false));
    this.listen(EventName.CLOSE_CITY_PASS_AWARD_PANEL, this.close);
    this.gImgBanner.loadByURL(UrlManager.getCityPassAwardBg());
    this.refresh(true);
  }

  override deActive(): void {
    super.deActive();
    this.gScroller.updateData([], true);
  }

  private refresh(toStart: boolean): void {
    const map = MapManager.getInstance();
    const awards = map.currentAwardList();
    this.gTxtPassed.text = `${map.getAllPassCityCount()}`;
    this.gScroller.updateData(awards, toStart);
    this.guide(awards);
  }

  /**
   * Does nothing when no award is claimable. Otherwise the point and the tap both rest on the
   * award's position in the list of this draw.
   */
  private guide(awards: readonly CityPassAwardConfigVo[]): void {
    const at = awards.findIndex(({ state }) => state === PassAwardState.CLAIMABLE);
    if (at < 0) return;
    const tap = () => {
      // The point belongs to step 3, but the claim is sent only if the guide is at step 4 when the
      // tap runs. The panel closes in both cases.
      if (tutorial.checkIsInGuide(STAGE, 4))
        this.appDispatcher(EventName.REQUEST_CITY_PASS_STAGE_AWARD_DRAW, { id: awards[at].index });
      this.close();
    };
    // The place is relative to the list. For the third award `at` is 2, which gives y = 86 + 2 *
    // 144 = 374.
    const place = { view: this.gScroller, x: BUTTON.x, y: BUTTON.y + at * ROW_PITCH };
    tutorial.pointAt({ stage: STAGE, step: 3, ...place, tap });
  }
}
