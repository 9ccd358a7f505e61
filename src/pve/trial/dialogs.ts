/*
 * Holds the trial's smaller windows: the floor awards, the sweep and the choice of a buff. They
 * read their state from HeroTrialManager and change nothing in it themselves; a tap sends a bus
 * event instead. The sweep window stays open after its request and closes on TRIAL_SWEEP_UPDATE.
 */
import type { Claim } from '#activity/shared/ClaimRow';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_FIGHTERS } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { AttConst } from '#hero/att/AttConst';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { StageAwardItem, StageAwardWindow } from '../stage/StageAwardWindow';
import { TrialMode } from './constants';
import { HeroTrialManager } from './HeroTrialManager';
import type { HeroTrialBuffMsgVo } from './messages';

const TEXT_SWEEP_TO = 64115;
const TEXT_GOAL = 64205;
const TEXT_BEST = 64206;

const manager = () => HeroTrialManager.getInstance();

/**
 * Adds nothing to StageAwardItem; it gives the rows of this window a class of their own.
 */
class TrialFloorAwardItemView extends StageAwardItem {}

export class HeroTrialFloorAwardPanel extends StageAwardWindow {
  private gLblTips: Label;

  constructor() {
    super(102, UrlManager.getTrialAwardBanner(), EventName.TRIAL_FLOOR_AWARD_UPDATE, TrialFloorAwardItemView);
  }

  protected override configUI(): void {
    super.configUI();
    this.gLblTips = this.addChild(new Label());
    Object.assign(this.gLblTips, { x: 42, y: 160, size: 24, textColor: 0xdfd9c2, stroke: 2 });
  }

  override active(): void {
    super.active();
    const { trialVo } = manager();
    // The line is blank as long as there is no trialVo.
    this.gLblTips.text = trialVo ? LanguageUtil.getLanguage(TEXT_BEST, trialVo.maxPassFloorId) : '';
  }

  protected claims(): Claim[] {
    const { floorAwardDataList, floorAwards, trialVo } = manager();
    // The rows keep the order of floorAwardDataList. An award whose id isn't in the floorAwards
    // table is left out.
    return (floorAwardDataList ?? []).flatMap(({ awardId, state }): Claim | [] => {
      const row = floorAwards.get(awardId);
      if (!row) return [];
      return {
        title: LanguageUtil.getLanguage(TEXT_GOAL, row.floor),
        awards: row.awardList,
        state,
        progress: [trialVo?.maxPassFloorId ?? 0, row.floor],
        // Only asks for the award. The row's state comes from the manager's list, so it doesn't
        // change by the tap itself.
        claim: () => this.appDispatcher(EventName.HERO_TRIAL_RECEIVE_FLOOR_AWARD, awardId),
      };
    });
  }
}

export class HeroTrialSweepPanel extends PopPanel {
  gLblFloor: Label;
  gBtnEmbattle: SimpleButton;
  gBtnSweep: SimpleButton;

  constructor() {
    super('skins.heroTrialSweepPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(115);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnEmbattle, this.toTeam);
    this.onTap(this.gBtnSweep, this.sweep);
  }

  override active(): void {
    super.active();
    // The listener is added before anything can be tapped, so the answer to a sweep finds it in
    // place.
    this.listen(EventName.TRIAL_SWEEP_UPDATE, () => this.close());
    this.gLblFloor.htmlText = LanguageUtil.getLanguage(TEXT_SWEEP_TO, manager().trialVo?.maxPassFloorId ?? 0);
  }

  private toTeam(): void {
    // The mode tells the team window that it was opened for a sweep rather than for a fight.
    this.appDispatcher(EventName.OPEN_TRIAL_BATTLE_PANEL, TrialMode.SWEEP);
  }

  private sweep(): void {
    // Without anyone able to fight no request goes out; the player reads why and lands in the team
    // window, where he can change that.
    if (manager().canFight) {
      this.appDispatcher(EventName.REQUEST_TRIAL_SWEEP);
      return;
    }
    Message.say(TEXT_NO_FIGHTERS);
    this.toTeam();
  }
}

class TrialBuffCard extends BaseItemRenderer<HeroTrialBuffMsgVo> {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtValue: Label;

  constructor() {
    super('skins.TrialBuffCard');
  }

  protected override drawRow(buff: HeroTrialBuffMsgVo): void {
    // buffId and type are wire numbers and need .value, while value is a plain number.
    this.gImgIcon.loadByURL(UrlManager.getBuffIconUrl(buff.buffId.value));
    this.gTxtName.text = AttConst.getAttName(buff.type.value);
    this.gTxtValue.htmlText = AttConst.getAttValue(buff.type.value, buff.value, ColorUtil.GREEN_STR, 30);
  }
}

/** The choice of a buff. The window can be closed only by choosing, since the floors take no taps until then. */
export class TrialBuffSelectPanel extends PopPanel {
  private gList: LumScroller;

  constructor() {
    // The spread makes a copy, so closeType changes for this window and not for the shared frame.
    // It works together with the empty onMaskTouchHandlder below.
    super('skins.TrialBuffSelectPanel', { ...Frame.DIALOG_NO_STRIP, closeType: -1 });
    this.setSubImgTitle(7623001);
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(TrialBuffCard, 548, 300, 10, 0));
    this.gList.setOrientation('columns');
    this.gList.position.set(20, 116);
    // The event carries the index of the tapped card, not the buff, so the buff is looked up in
    // the list's data.
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, ({ data }: LumEvent<number>) => {
      const { buffId } = this.gList.dataProvider[data] as HeroTrialBuffMsgVo;
      this.closeIfSent(() => this.appDispatcher(EventName.HERO_TRIAL_SELECT_BUFF, buffId.value));
    });
  }

  showPanel(buffs: readonly HeroTrialBuffMsgVo[]): void {
    // configUI must have run by now, since it makes gList. The cards are filled before the window
    // opens.
    this.gList.dataProvider = buffs;
    this.open();
  }

  /**
   * Left empty on purpose: a tap beside the window must not close it while a choice is due.
   */
  protected override onMaskTouchHandlder(): void {}
}
