/*
 * Tells the player about a new city level and leads to the claim of its awards. `show` fills in
 * the texts, the building's picture and the awards, then opens the window and starts the entry
 * animation. `active` raises the manager's flag and starts the endless effects, and `deActive`
 * undoes both. Between the two, `deActive` sends a single event: the claim, or, if `tellLater` was
 * called, the news that the rise went unseen.
 */
import { EventName } from '#core/bus/EventName';
import { MainCityMapId } from '#core/const/MainCityMapId';
import type { Image } from '#core/picture/Image';
import { SoundUtil } from '#core/sound/SoundUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { Component } from '#engine/ui/Component';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MainCityManager } from '../city/MainCityManager';
import type { MainCityInfoVo } from './MainCityInfoVo';
import { MainCityPanelManager } from './MainCityPanelManager';

const SOUND = 3007;
const SPARKLE = 5011;
/** Milliseconds for one turn of the light, for a part to appear, and between two lines. */
const TURN = 24_000;
const ENTER = 320;
const STAGGER = 110;
/**
 * A distance for the pivot, not a time like the values above.
 */
const SLIDE = 60;

type Line = Component & { readonly gTxtOld: Label; readonly gTxtNew: Label; readonly gImgUp: Image };

/** The window for a new level of the main city. Closing it in any way claims the award. */
export class MainCityUpgradePanel extends PopPanel {
  static readonly GET_UPGRADE_AWARD = 'GET_UPGRADE_AWARD';

  gImgRays: Image;
  gImgCity: Image;
  gTitle: Group;
  gMedal: Group;
  gTxtLevel: Label;
  gLines: Group;
  gAwardGroup: Group;
  gAwards: PropRow;
  gBtnGet: SimpleButton;
  private sparkle?: Effect | null;
  private isToldLater: boolean;

  constructor() {
    super('skins.MainCityUpgradePanel', Frame.BARE);
    this.gBgMask.touchEnabled = true;
    // The button and the mask both use `close`, so neither needs its own claim.
    this.onTap(this.gBgMask, this.close);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGet, this.close);
  }

  override get isNews(): boolean {
    return true;
  }

  /** The award also waits until the window is shown again, since the player claims it here. */
  override tellLater(): void {
    // Only sets a mark, which `deActive` reads, so this must run before the window goes.
    this.isToldLater = true;
  }

  /**
   * Shows the city's values before and after the level-up. This is called again if the city rises further while the
   * window is open.
   */
  show(old: MainCityInfoVo): void {
    const manager = MainCityPanelManager.getInstance();
    // This is the live record, so `old` must be a separate copy. With the same object on both
    // sides no arrow would show, and `getAward(11, 11)` would find nothing.
    const now = manager.mainCityInfoVo;
    const [oldTexts, newTexts] = [old.getLevelUpOldStr(), now.getLevelUpAddStr()];
    const [oldValues, newValues] = [old.getLevelUpAddStrValue(), now.getLevelUpAddStrValue()];
    // Lines, texts and values are matched by position, so the skin must keep its lines in the same
    // order as the arrays.
    (this.gLines.children as Line[]).forEach((line, i) => {
      line.gTxtOld.text = oldTexts[i];
      line.gTxtNew.text = newTexts[i];
      line.gImgUp.visible = newValues[i] > oldValues[i];
    });
    this.gTxtLevel.text = `${now.mainCityLevel}`;
    const building = MainCityManager.getInstance().getMainCityMapConfigVoById(MainCityMapId.MAINCITY);
    if (building) {
      // Keeps the picture's proportions at a fixed height: 300 by 200 at a height of 400 becomes
      // 600 wide.
      this.gImgCity.width = (this.gImgCity.height * building.picW) / building.picH;
      this.gImgCity.loadByURL(UrlManager.getMapBuild(building.pic));
    }
    // The old level itself is left out: from 10 to 12 this adds up the awards of 11 and 12.
    const awards = manager.getAward(old.mainCityLevel, now.mainCityLevel);
    this.gAwards.show(awards);
    this.gAwardGroup.visible = awards.length > 0;
    this.open();
    this.celebrate();
  }

  override active(): void {
    super.active();
    // Without this, a window that was once put off would never claim its award.
    this.isToldLater = false;
    MainCityPanelManager.getInstance().mainCityUpgradeIsShow = true;
    tween(this.gImgRays, { loop: true }).set({ angle: 0 }).to({ angle: 360 }, TURN);
    this.sparkle = Effect.createEffect(SPARKLE);
    this.sparkle.showEffect(this.gTitle.width / 2, this.gTitle.height / 2, this.gTitle);
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gImgRays);
    this.sparkle?.reset();
    this.sparkle = null;
    // This goes out before the flag is lowered, so the flag is still true at this point.
    this.appDispatcher(this.isToldLater ? EventName.MAIN_CITY_RISE_UNSEEN : MainCityUpgradePanel.GET_UPGRADE_AWARD);
    MainCityPanelManager.getInstance().mainCityUpgradeIsShow = false;
  }

  private celebrate(): void {
    SoundUtil.playEffectSound(SOUND);
    [this.gTitle, this.gMedal].forEach((part, i) => {
      part.scale.set(2);
      fadeIn(part, i * STAGGER);
      tween(part.scale, { replace: true })
        .wait(i * STAGGER)
        .to({ x: 1, y: 1 }, ENTER, ease.back.out);
    });
    // The lines follow the title and the medal, hence the 2: the first line starts after 220 ms,
    // the next after 330, and the awards come last.
    [...this.gLines.children, this.gAwardGroup].forEach((part, i) => {
      const delay = (i + 2) * STAGGER;
      part.pivot.x = SLIDE;
      fadeIn(part, delay);
      tween(part.pivot, { replace: true }).wait(delay).to({ x: 0 }, ENTER, ease.cubic.out);
    });
  }
}

function fadeIn(part: DisplayObject, delay: number): void {
  // Set at once, so that the part stays hidden during its delay.
  part.alpha = 0;
  tween(part, { replace: true })
    .wait(delay)
    .to({ alpha: 1 }, ENTER / 2);
}
