/*
 * Builds two popups on one skin and one base class. The first claims the award for a step of
 * honour, the second only shows rewards and closes. Both wire the button in `configUI`, and their
 * opener then passes the content through `setData`. A claim sends the command, dispatches an event
 * with the step's id and closes the window without waiting for an answer.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CLAIM, TEXT_CLAIMED } from '#core/text/words';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryController } from '../nation/CountryController';
import { CountryManager } from '../nation/CountryManager';
import type { HonourReachGloryAwardCfgVo } from '../nation/configs';
import { CountryAwardState } from '../nation/constants';

const TITLE = 65;
const TEXT_NEEDS = 7604068;
const TEXT_CLOSE = 50108;
const TEXT_NOT_REACHED = 65852;
const TEXT_TAKEN = 65853;
const TEXT_HOLDS = 7604069;

class BoxPanel extends PopPanel {
  gTxtNeeds: Label;
  gRewards: PropRow;
  gBtnGet: SimpleButton;

  constructor() {
    super('skins.DailyTaskGetRewardView', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }
}

/** The window with the award for a step of honour, where the player claims it. */
export class HonourAwardBox extends BoxPanel {
  private stepId: number;

  /**
   * Asks the manager at each use, so a tap is judged by the state at that moment and not by the
   * one that was drawn.
   */
  private get stepState(): number {
    return CountryManager.getInstance().getHonorAwardStatesById(this.stepId);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGet, this.claim);
  }

  setData({ id, need, awardList }: HonourReachGloryAwardCfgVo): void {
    // Has to be set before the state is read below, because `stepState` looks it up by this id.
    this.stepId = id;
    this.gTxtNeeds.htmlText = LanguageUtil.getLanguage(TEXT_NEEDS, need);
    this.gRewards.show(awardList);
    // A step that isn't reached yet also gets the claim text, but the next line disables its
    // button.
    this.gBtnGet.textId = this.stepState === CountryAwardState.CLAIMED ? TEXT_CLAIMED : TEXT_CLAIM;
    this.gBtnGet.enabled = this.stepState === CountryAwardState.CLAIMABLE;
  }

  private claim(): void {
    if (this.stepState !== CountryAwardState.CLAIMABLE) {
      Message.say(this.stepState === CountryAwardState.CLAIMED ? TEXT_TAKEN : TEXT_NOT_REACHED);
      return;
    }
    CountryController.getInstance().sendGetHonorStepAwardCmd(this.stepId);
    // `HonourPanel` listens for this event and bursts the box whose step has this id.
    this.appDispatcher(EventName.GET_COUNTRY_RANK_RAWARD, this.stepId);
    this.close();
  }
}

/** The window with the contents of a box in a ranking. */
export class HonourBox extends BoxPanel {
  protected override configUI(): void {
    this.gTxtNeeds.textId = TEXT_HOLDS;
    this.gBtnGet.textId = TEXT_CLOSE;
    this.onTap(this.gBtnGet, this.close);
  }

  setData(rewards: readonly ComPropNumVo[]): void {
    this.gRewards.show(rewards);
  }
}
