/*
 * Adds two things to the common upgrade window: hints of the tutorial, and a detour after an
 * upgrade has been sent. The hints are set when the window has opened and again at each
 * `DO_NEXT_GUIDE`, since the step may have changed meanwhile.
 */
import { EventName } from '#core/bus/EventName';
import { tutorial } from '#guide/tutorial/tutorial';
import type { MainCityMapConfigVo } from '../city/MainCityMapConfigVo';
import { UpgradeWindow } from './UpgradeWindow';

/** The upgrade window for buildings that have a place of their own. */
export class BuildDetailsView extends UpgradeWindow {
  /** Sets the building. Call this before `open`. */
  setMapItemVo(row: MainCityMapConfigVo): void {
    this.buildId = row.id;
  }

  protected override registerGlobalEventHandler(): void {
    super.registerGlobalEventHandler();
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
  }

  protected override onOpened(): void {
    super.onOpened();
    this.guide();
  }

  protected override onFinishSent(): void {
    // The flag works once. It is cleared here, so the next upgrade ends in the usual way.
    if (this.city.miilitaryRankGoTo) {
      this.appDispatcher(EventName.OPEN_MILITARYRANKSYSTEM_VIEW);
      this.city.miilitaryRankGoTo = false;
    } else super.onFinishSent();
  }

  private guide(): void {
    // Shared by the hints below. The last one overrides `view` and `tap`, which works only because
    // they come after the spread.
    const upgrade = { view: this.gBtnStudy, tap: () => this.upgrade() };
    tutorial.pointAt({ ...upgrade, stage: 'MAINCITY_UPGRADE_1', step: 4 });
    tutorial.pointAt({ ...upgrade, stage: 'TRAINING_UPGRADE', step: 3 });
    tutorial.pointAt({
      ...upgrade,
      view: this.gBtnComplete,
      stage: 'MAINCITY_UPGRADE_2',
      step: 4,
      tap: () => this.finishNow(),
    });
  }
}
