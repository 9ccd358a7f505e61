/*
 * Carries a star step from its preview to its result. `show` checks the record and fills the
 * window, a tap on the button sends the request, and the window then waits for the upgrade event
 * instead of assuming success. That event starts a light effect, and when it ends the result panel
 * opens and this window closes. `gRecord` stays at the values from before the step, since the
 * result is computed from them. Subclasses say which statuses they handle, what to show as the
 * skill and which result panel to use.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ROOT } from '#core/url/builders';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { HeroStarConfigVo } from '../../config/growth';
import { HeroHeadStarView } from '../../head/HeroHeadStarView';
import type { HeroUpgradeVo } from '../../own/HeroUpgradeVo';
import { emptySlots } from '../material/MaterialSlot';
import { StepCosts } from '../material/StepCosts';
import { STEP_TAP_PAUSE, sendStep } from '../sendStep';
import { stepOf } from '../starRules';
import { TEXT_STEP_LEVEL } from '../texts';
import type { StarResultPanel } from './StarResultPanel';

const TEXT_NO_DATA = 1000162;
const TEXT_BONUS = 994206;
const TEXT_LEVEL_CAP = 994180;
const STEP_LIGHT = 5020;

/**
 * Taken off its class, so it is called without `LanguageUtil` as `this`.
 */
const { getLanguage } = LanguageUtil;
const green = (text: string) => HtmlUtil.color(text, ColorUtil.GREEN_STR);

/** A window for one kind of star step. It shows what the step gives and costs, and then opens the result. */
export abstract class StarStepPanel extends PopPanel {
  gImgTop: Image;
  gGroupSkill: Group;
  gTxtBonus: Label;
  gTxtLevelCap: Label;
  gGroupCost: Group;
  gBtnStep: SimpleButton;
  /** The hero's values before the step. */
  protected gRecord: HeroUpgradeVo;
  /** The kinds of steps (`StarStatus`) that this window handles. */
  protected abstract readonly statuses: readonly number[];
  private gHeads: HeroHeadStarView[];
  private gCosts: StepCosts;
  /**
   * Doubles as the state of the window: while it is set, the step is being celebrated.
   */
  private gLight: Effect | null = null;
  private readonly gGuard = new TapGuard(STEP_TAP_PAUSE);

  constructor(skinName: string) {
    super(skinName, Frame.DIALOG_NO_STRIP);
    this.setSize(588, 793);
  }

  protected override configUI(): void {
    this.gImgTop.loadByURL(`${ROOT}image/hero/heroUpgradeStageBg.jpg`);
    this.gHeads = [80, 350].map((x) => {
      const head = this.addChild(new HeroHeadStarView());
      head.position.set(x, 92);
      // The heads are only a display, so they take no touches themselves.
      head.touchEnabled = false;
      head.touchChildren = false;
      return head;
    });
    this.gCosts = this.gGroupCost.addChild(new StepCosts());
    this.onTap(this.gBtnStep, this.askForStep);
  }

  show(record: HeroUpgradeVo | null): void {
    const step = record && stepOf(record);
    // A hero at the last star has no `to`. The window then says so and keeps what it had before.
    if (!record || !step?.to) {
      Message.say(TEXT_NO_DATA);
      return;
    }
    const { to } = step;
    // Must be set before `showSkill` at the end, because the subclasses read it there.
    this.gRecord = record;
    // The result opens only after the effect, so the effect is loaded in advance.
    Effect.preLoadEffect(STEP_LIGHT);
    emptySlots();
    this.open();
    // The first head shows the present star and the second one the next: a value of 6 gives 6 and
    // 7.
    this.gHeads.forEach((head, at) => {
      head.heroId = record.heroId;
      head.isShowLv = true;
      head.isShowEmbattle = false;
      head.showStar = record.value + at;
    });
    // The property is stored in hundredths of a percent, so 1500 reads as +15%.
    this.gTxtBonus.htmlText = getLanguage(TEXT_BONUS) + green(`+${to.specialProperty / 100}%`);
    this.gTxtLevelCap.htmlText = getLanguage(TEXT_LEVEL_CAP) + green(getLanguage(TEXT_STEP_LEVEL, to.upgradeMaxLv));
    this.gCosts.show(record.heroId, to);
    this.showSkill(to);
  }

  override close(): void {
    // Closing is refused during the effect, because its end callback still has to bring up the
    // result.
    if (!this.isCelebrating) super.close();
  }

  override deActive(): void {
    super.deActive();
    // If the window goes away during the effect, the light is reset and the state cleared;
    // otherwise `close` would keep refusing after the next opening.
    this.gLight?.reset();
    this.gLight = null;
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.HERO_UPGRADE_UPDATE, this.onUpgrade);
  }

  /** Shows what the step gives besides attributes. */
  protected abstract showSkill(to: HeroStarConfigVo): void;

  protected abstract get result(): StarResultPanel;

  protected get choice(): { talentId?: number } {
    return {};
  }

  protected get isCelebrating(): boolean {
    return this.gLight !== null;
  }

  private askForStep(): void {
    // If the step can't be found, `hero` is undefined, the comparison below fails and nothing is
    // sent.
    const { hero } = stepOf(this.gRecord) ?? {};
    // If the hero has another star by now, the request would pay for a step that the window doesn't show.
    if (this.gGuard.pass() && hero?.star === this.gRecord.value) sendStep(hero, this.choice);
  }

  private onUpgrade({ data }: LumEvent<HeroUpgradeVo>): void {
    const { gRecord: before } = this;
    // Events arrive for other heroes too. A second one during the effect must not start another
    // celebration.
    if (data.heroId !== before.heroId || this.isCelebrating) return;
    // When the window opened, the hero's attributes may have been missing. This is the complete record.
    if (data.value === before.value) this.gRecord = data;
    // Only a higher star counts as a finished step, and only if the step from the old record is of
    // a kind this window handles. A missing step becomes -1.
    if (data.value <= before.value || !this.statuses.includes(stepOf(before)?.from.status ?? -1)) return;
    // The callback holds on to `before`, so the result compares against the old star even though
    // the hero has moved on.
    this.holdNews(() => this.result.showPanel(before));
    this.gLight = Effect.createEffect(STEP_LIGHT);
    this.gLight.needPlay = true;
    this.gLight.showEffect(294, 180, this, -1, () => {
      // Cleared first, since `close` does nothing while the light is set.
      this.gLight = null;
      this.tellNews();
      this.close();
    });
  }
}
