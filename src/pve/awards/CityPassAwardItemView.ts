/*
 * Draws one row of the pass-count awards: the goal with its progress, the items, and either a
 * button or the image for a taken award. A draw derives all of this from the award's state and the
 * count in `MapManager`. A tap reads the state again from the row's data and sends an event, so
 * the row itself neither talks to the server nor closes a window. The effect on the button belongs
 * to the row, which drops it at each draw and when it is deactivated.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CLAIM } from '#core/text/words';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { type CityPassAwardConfigVo, PassAwardState } from '../campaign/data/awards';
import { MapManager } from '../campaign/data/MapManager';

const TEXT_GOAL = 1020000;
const TEXT_GO = 66045;
const GLEAM = 4115;

export class CityPassAwardItemView extends BaseItemRenderer<CityPassAwardConfigVo> {
  gTxtGoal: Label;
  gAwards: PropRow;
  gBtnGet: SimpleButton;
  gImgTaken: Image;
  private gGleam: Effect | null;

  constructor() {
    super('skins.cityPassAwardItemSkin');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGet, this.act);
  }

  protected override drawRow(award: CityPassAwardConfigVo): void {
    // Comes before the check for a missing award, so that a row drawn without data does not keep
    // the effect of the award it showed before.
    this.dropGleam();
    if (!award) return;
    const { state, passNum, awardList } = award;
    const isClaimable = state === PassAwardState.CLAIMABLE;
    const passed = MapManager.getInstance().getAllPassCityCount();
    // The count is not capped at the goal: 4 passed cities with a goal of 3 end in (4/3).
    this.gTxtGoal.text = `${LanguageUtil.getLanguage(TEXT_GOAL, passNum)}(${passed}/${passNum})`;
    this.gAwards.show(awardList);
    this.gImgTaken.visible = state === PassAwardState.TAKEN;
    this.gBtnGet.visible = !this.gImgTaken.visible;
    this.gBtnGet.source = isClaimable ? 'skin_button_json.skin_button_5_png' : 'skin_button_json.skin_button_4_png';
    this.gBtnGet.textId = isClaimable ? TEXT_CLAIM : TEXT_GO;
    if (isClaimable) this.gleam();
  }

  override deActive(): void {
    super.deActive();
    this.dropGleam();
  }

  private gleam(): void {
    this.gGleam = Effect.createEffect(GLEAM);
    this.gGleam.setScaleX(0.7);
    this.gGleam.setScaleY(0.75);
    this.gGleam.showEffect(60, 25, this.gBtnGet);
  }

  private dropGleam(): void {
    // Clearing the reference after the reset makes a second call harmless, as when `deActive`
    // follows a draw that made no effect.
    this.gGleam?.reset();
    this.gGleam = null;
  }

  /** Claims the award. If it is still locked, the button leads back to the map. */
  private act(): void {
    const { state, index } = this.data;
    if (state === PassAwardState.CLAIMABLE)
      this.appDispatcher(EventName.REQUEST_CITY_PASS_STAGE_AWARD_DRAW, { id: index });
    else this.appDispatcher(EventName.CLOSE_CITY_PASS_AWARD_PANEL);
  }
}
