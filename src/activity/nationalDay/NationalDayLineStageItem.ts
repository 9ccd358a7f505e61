/*
 * Shows one reward on the bar of finished lines and starts its claim. A fixed reward is claimed by
 * tapping its item directly, while a box opens the window for choosing. `show` stores the stage
 * that both taps read later, so it has to run before either of them.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import { ClaimState } from '../shared/ClaimState';
import { M_AA_NATIONAL_DAY_LINE_STAGE_DRAW, StageType } from './messages';
import type { NationalDayLineStageVo } from './NationalDayManager';
import { wobble } from './wobble';

const TEXT_LINES = 996439;
const BOXES = { closed: 'dailytaskview_json.box_closed_png', open: 'dailytaskview_json.box_open_png' };

/** The reward for a number of finished lines: one award, or a box with several to choose from. */
export class NationalDayLineStageItem extends BaseContainer {
  /** The part that swings while the reward can be claimed. */
  gGroup: Group;
  gProp: PropGrid;
  gBtnBox: SimpleButton;
  gImgTick: Image;
  gTxtNum: Label;
  private itemVo: NationalDayLineStageVo;

  constructor() {
    super('skins.nationalDayStageItemSkin');
    this.gProp.showEffect = false;
    // Opens in any state, so the awards in the box can be looked at before it is ready.
    this.onTap(this.gBtnBox, () => this.appDispatcher(EventName.OPEN_NATIONAL_DAY_SELECT_AWARD_PANEL, this.itemVo));
  }

  show(stage: NationalDayLineStageVo): void {
    const { need, type, awards, state } = stage;
    const isFixed = type === StageType.FIXED;
    const isReady = state === ClaimState.READY;
    const isTaken = state === ClaimState.TAKEN;
    const { gProp, gBtnBox } = this;
    this.itemVo = stage;
    this.gTxtNum.text = LanguageUtil.getLanguage(TEXT_LINES, need);
    gProp.visible = isFixed;
    gBtnBox.visible = !isFixed;
    gBtnBox.source = isTaken ? BOXES.open : BOXES.closed;
    gBtnBox.marked = isReady;
    // The tick is for the box only; a fixed award that is taken gets its mark on the item itself.
    this.gImgTick.visible = isTaken && !isFixed;
    wobble(this.gGroup, isReady);
    if (!isFixed) return;
    // The mark, the bubble and the callback are only added below. An item that goes from ready to
    // taken depends on this reset to lose what the former state added.
    gProp.reset();
    // A fixed stage needs at least one award here.
    gProp.setData(awards[0].tid, awards[0].count);
    if (isTaken) gProp.showGouMark2();
    if (!isReady) return;
    gProp.addBubble();
    // Set only when ready, so the claim isn't offered for a stage that is out of reach or already
    // taken.
    gProp.setCallBack(this.claim, this);
  }

  private claim(): void {
    const { id } = this.itemVo;
    // Awards count from 1 and a fixed stage offers just its first, so the id is 1. The manager
    // reads it back as index 0 when the answer arrives.
    attempt(EventName.REQUEST_NATIONAL_DAY_LINE_STAGE_DRAW, { id, awardId: 1 }).until(
      M_AA_NATIONAL_DAY_LINE_STAGE_DRAW,
    );
  }
}
