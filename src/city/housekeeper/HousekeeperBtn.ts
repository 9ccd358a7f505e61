/*
 * Draws a button from the state of `SystemOpenManager` and `HousekeeperManager`, and keeps no copy
 * of it. Becoming active subscribes to the events that can change this state, and each event
 * redraws the whole button. A tap opens the housekeeper's main window.
 */
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { mayUse } from '#guide/functionOpen/mayUse';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { tutorial } from '#guide/tutorial/tutorial';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { Label } from '#ui/text/Label';
import { HousekeeperController } from './HousekeeperController';
import { HousekeeperManager } from './HousekeeperManager';

const EFFECT_RUNNING = 5048;

/** The housekeeper's button on the HUD. It shows how many actions are left. */
export class HousekeeperBtn extends BaseContainer {
  gImgMask: Image;
  gImgLock: Image;
  gGroupEffect: Group;
  gGroupCount: Group;
  gTxtCount: Label;
  private light: LoopingEffect;

  constructor() {
    super('skins.housekeeperBtnSkin');
  }

  protected override configUI(): void {
    this.light = new LoopingEffect(EFFECT_RUNNING, (effect) => {
      effect.scale.set(0.6, 0.6);
      effect.showEffect(0, 0, this.gGroupEffect);
    });
    this.onTap(this, this.visit);
  }

  override active(): void {
    super.active();
    this.listen(EventName.HOUSEKEEPER_TYPE_LIST_UPDATE, this.show);
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.show);
    this.listen(MainCityManager.getInstance(), MainCityManager.MAINCITY_LEVEL_DATA, this.show);
    // The listeners only report later changes, so the present state is drawn at once.
    this.show();
  }

  override deActive(): void {
    super.deActive();
    // The effect loops until it is switched off. The next `active` decides through `show` whether
    // it runs again.
    this.light.shown = false;
  }

  private show(): void {
    const isOpen = SystemOpenManager.getInstance().isSystempOpen(SystemIconID.HOUSEKEEPER_AUTO);
    const { isPause, times } = HousekeeperManager.getInstance().getAutoPauseInfoAndTimes();
    this.gImgMask.visible = !isOpen;
    this.gImgLock.visible = !isOpen;
    this.gGroupCount.visible = isOpen;
    this.gTxtCount.text = `${times}`;
    // The effect needs an open function and at least one kind of work that is running. Before the
    // manager has any records, `isPause` is true, so the effect stays off.
    this.light.shown = isOpen && !isPause;
  }

  private visit(): void {
    // Both checks must pass. If the tutorial blocks the tap, `mayUse` isn't called at all.
    if (!tutorial.checkGameClickEnable() || !mayUse(SystemIconID.HOUSEKEEPER_AUTO)) return;
    HousekeeperController.getInstance().showHousekeeperMainPanel();
  }
}
