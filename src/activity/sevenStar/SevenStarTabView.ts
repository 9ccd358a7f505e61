/*
 * Shows seven lamps that the player lights for gold, and lets him claim a rebate once its day has
 * come. The state is read from SevenStarManager; an update event makes updateData redraw the
 * lamps, work out the phase and turn it into a caption and tips. The same phase decides whether a
 * tap on the button sends a command or shows a message. Opening the page draws the data first and
 * then starts the animation, which closing it stops and undoes.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import { BaseHallTabView } from '../hall/BaseHallTabView';
import { ArrowArray } from './ArrowArray';
import type { SevenStarVo } from './records';
import { SEVENSTARSTATE, SevenStarManager } from './SevenStarManager';

const { getLanguage } = LanguageUtil;
const LAMPS = 7;
const TEXT_LIGHT = 1000047;
const TEXT_CLAIM = 1000041;
const TEXT_ALL_LIT = 1000051;
const TEXT_ALL_CLAIMED = 66207;
const TEXT_SPENT_AND_REBATE = 65102;
const TEXT_SPENT = 1000373;
const TEXT_DAYS_LEFT = 1000372;
const TEXT_CLAIM_NOW = 1000048;
const TEXT_NOTHING_SPENT = 1000049;
const TEXT_NO_REBATE = 1000050;
const TEXT_LAST_REBATE = 1000374;
const TEXT_FINISHED = 1000052;
const TEXT_NO_DATA = 66017;
const TEXT_NONE_LEFT = 65106;
const TEXT_TAP_EMPTY = 1000053;
const TEXT_TAP_FINISHED = 1000054;
const TEXT_LIGHTED = 65107;
const TEXT_CLAIMED = 65002;

/** What the player can do now, or what he waits for. */
enum Phase {
  LIGHT,
  CLAIM,
  /** No lamp can be lit until later. */
  WAIT,
  /**
   * The day of the rebate has come, but its amount is 0.
   */
  EMPTY,
  /**
   * The seven lamps are lit, and the day of the rebate is still to come.
   */
  ALL_LIT,
  /**
   * The manager has no current rebate record.
   */
  FINISHED,
}

/**
 * What a phase puts on the page. With canTap false the button is disabled but still delivers taps,
 * so that onClickHandler can tell the player why he has to wait.
 */
interface Look {
  readonly caption: number;
  readonly canTap: boolean;
  readonly showsPrice: boolean;
  readonly tips: readonly [string, string];
}

export class SevenStarTabView extends BaseHallTabView {
  static readonly REDICON = EventName.SEVEN_STAR_REDICON;
  static readonly PAYTYPE = MoneyType.GOLD_COIN_CONFIG;

  gBg: Image;
  gStars: Group;
  gLabText: Label;
  gBtn: SimpleButton;
  gLabMoneyNum: Label;
  gImgMoney: Image;
  gLabTip_1: Label;
  gLabTip_2: Label;
  private gArrow?: ArrowArray;
  /**
   * Resting places of the lamps in the coordinates of gStars, by index from 0.
   */
  private gHomes: readonly Point[];
  private gPhase: Phase;
  /**
   * The day of the current rebate. phaseOf stores it; the countdown and the claim command read it.
   */
  private gRebateDay: number;
  /** A fast double tap would pay for two lamps, as the server may answer between the taps. */
  private readonly gTaps: TapGuard;

  constructor() {
    super('skins.sevenStarTab', true);
    this.gTaps = new TapGuard();
  }

  protected override configUI(): void {
    this.gBg.loadByURL(UrlManager.getSevenStarBg());
    this.gLabText.text = getLanguage(TEXT_LIGHT);
    // The coordinates are copied before any animation, because addTween moves the groups away from
    // them.
    this.gHomes = this.lampGroups.map(({ x, y }) => ({ x, y }));
    this.gPhase = Phase.WAIT;
    this.gRebateDay = 0;
    this.onTap(this.gBtn, this.onClickHandler);
  }

  override active(): void {
    super.active();
    // Has to come before addTween: it creates the arrow and shows the lit lines that the animation
    // then fades in.
    this.updateData();
    this.addTween();
    this.listen(EventName.UPDATE_SEVENSTAR_VIEW, this.onUpdateDataHandler);
    this.appDispatcher(SevenStarTabView.REDICON);
  }

  override deActive(): void {
    super.deActive();
    this.removeTween();
  }

  private get info(): SevenStarVo | null {
    return SevenStarManager.getInstance().sevenStarInfo;
  }

  /**
   * The groups are numbered from 0 to 6, while the lamps and lines inside the skin count from 1 to
   * 7.
   */
  private get lampGroups(): DisplayObject[] {
    return Array.from({ length: LAMPS }, (_, at) => this.part(`gGroup_${at}`) as DisplayObject);
  }

  /** Finds a part of the skin by its name. The lamps and the lines between them are numbered there. */
  private part(name: string): DisplayObject | undefined {
    return (this as unknown as Record<string, DisplayObject | undefined>)[name];
  }

  private onUpdateDataHandler({ data: change }: LumEvent<SEVENSTARSTATE>): void {
    if (change === SEVENSTARSTATE.LIGHTED) Message.say(TEXT_LIGHTED);
    if (change === SEVENSTARSTATE.RECEIVED) Message.say(TEXT_CLAIMED);
    this.updateData();
  }

  private updateData(): void {
    const { info } = this;
    // Without data the page keeps what it shows, and a tap gets the message that there is none.
    if (!info) return;
    this.gLabMoneyNum.text = `${info.price}`;
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByType(SevenStarTabView.PAYTYPE);
    this.updateLampState(info.lightedCount);
    // Has to run before lookOf, which reads both gPhase and the gRebateDay that phaseOf stores.
    this.gPhase = this.phaseOf(info);
    this.updateView(this.lookOf(info));
  }

  /**
   * The day is checked before the lamps, so a due rebate wins even if lamps could still be lit.
   * With days 7, day 7 gives CLAIM or EMPTY; day 5 gives LIGHT, or without remaining lamps ALL_LIT
   * at 7 lit and WAIT at 3.
   */
  private phaseOf({ curDayId, remainLightCount, lightedCount }: SevenStarVo): Phase {
    const rebate = SevenStarManager.getInstance().curRebateRecordVo;
    if (!rebate) return Phase.FINISHED;
    this.gRebateDay = rebate.days;
    if (curDayId >= rebate.days) return rebate.RecMoneyCount > 0 ? Phase.CLAIM : Phase.EMPTY;
    if (remainLightCount > 0) return Phase.LIGHT;
    return lightedCount >= LAMPS ? Phase.ALL_LIT : Phase.WAIT;
  }

  private lookOf({ costMoney, curDayId }: SevenStarVo): Look {
    const { curRebateRecordVo: rebate, finalReceiveMoney } = SevenStarManager.getInstance();
    // Built for every phase, also for FINISHED, where there is no rebate and the amount falls back
    // to 0.
    const spent = getLanguage(TEXT_SPENT_AND_REBATE, costMoney, rebate?.RecMoneyCount ?? 0);
    // On day 5 with a rebate for day 7 this says 2.
    const daysLeft = getLanguage(TEXT_DAYS_LEFT, this.gRebateDay - curDayId);
    switch (this.gPhase) {
      case Phase.LIGHT:
        return { caption: TEXT_LIGHT, canTap: true, showsPrice: true, tips: [spent, daysLeft] };
      case Phase.CLAIM:
        return { caption: TEXT_CLAIM, canTap: true, showsPrice: false, tips: [spent, getLanguage(TEXT_CLAIM_NOW)] };
      case Phase.WAIT:
        return { caption: TEXT_LIGHT, canTap: false, showsPrice: true, tips: [spent, daysLeft] };
      case Phase.EMPTY: {
        const tips = [getLanguage(TEXT_NOTHING_SPENT), getLanguage(TEXT_NO_REBATE)] as const;
        return { caption: TEXT_CLAIM, canTap: false, showsPrice: true, tips };
      }
      case Phase.ALL_LIT: {
        const tips = [getLanguage(TEXT_SPENT, costMoney), daysLeft] as const;
        return { caption: TEXT_ALL_LIT, canTap: true, showsPrice: false, tips };
      }
      case Phase.FINISHED: {
        const tips = [getLanguage(TEXT_LAST_REBATE, finalReceiveMoney), getLanguage(TEXT_FINISHED)] as const;
        return { caption: TEXT_ALL_CLAIMED, canTap: false, showsPrice: false, tips };
      }
    }
  }

  private updateView({ caption, canTap, showsPrice, tips }: Look): void {
    this.gLabText.text = getLanguage(caption);
    this.gBtn.enabled = canTap;
    this.gLabMoneyNum.visible = showsPrice;
    this.gImgMoney.visible = showsPrice;
    [this.gLabTip_1.htmlText, this.gLabTip_2.htmlText] = tips;
  }

  private onClickHandler(): void {
    const { info } = this;
    if (!info) {
      Message.show(`${getLanguage(TEXT_NO_DATA)}！`);
      return;
    }
    switch (this.gPhase) {
      case Phase.LIGHT:
        // The guard is asked first, so a tap that it refuses never gets as far as the price.
        if (this.gTaps.pass() && canPay([{ tid: MoneyId.GOLD_COIN, count: info.price }]))
          this.appDispatcher(EventName.SEND_SEVENSTAR_LIGHT);
        break;
      case Phase.CLAIM:
        // The server is told which rebate is meant by its day.
        this.appDispatcher(EventName.SEND_SEVENSTAR_RECEIVE, this.gRebateDay);
        break;
      case Phase.WAIT:
        Message.say(TEXT_NONE_LEFT, info.lightedCount);
        break;
      case Phase.EMPTY:
        Message.say(TEXT_TAP_EMPTY);
        break;
      case Phase.ALL_LIT:
        Message.say(TEXT_ALL_LIT);
        break;
      case Phase.FINISHED:
        Message.say(TEXT_TAP_FINISHED);
    }
  }

  private updateLampState(lit: number): void {
    // Lamps count from 1 and places from 0, so the number of lit lamps is also the index of the
    // next one: with 3 lit, the arrow goes to index 3, the fourth lamp. With 7 there is no such
    // place, and the arrow goes away.
    const next = this.gHomes[lit];
    if (next) {
      this.gArrow ??= new ArrowArray();
      // Closing the page or lighting the last lamp takes the arrow off, so it is added again here.
      this.addChild(this.gArrow);
      // The arrow is a child of the page and the lamps are in gStars, hence the added offset.
      this.gArrow.position.set(this.gStars.x + next.x, this.gStars.y + next.y);
    } else this.gArrow?.removeFromParent();
    for (let at = 1; at <= LAMPS; at++)
      for (const part of [this.part(`gLamp${at}`), this.part(`gLineBar_${at}`)]) if (part) part.visible = lit >= at;
  }

  /** Animates the lamps: each one comes out of the one before it. */
  private addTween(): void {
    const { gArrow: arrow, gHomes: homes } = this;
    // Stays hidden until the last lamp has arrived.
    if (arrow) arrow.alpha = 0;
    const groups = this.lampGroups;
    groups.forEach((group, at) => {
      group.alpha = 0;
      if (!at) {
        group.scale.set(0.2, 0.2);
        // The first lamp has none before it, so it pops up in place: it grows past its size to 1.2
        // and settles at 1, done after 600 ms.
        tween(group)
          .wait(300)
          .to({ scaleX: 1.2, scaleY: 1.2, alpha: 1 }, 200, ease.back.out)
          .to({ scaleX: 1, scaleY: 1 }, 100);
        return;
      }
      // Uses the stored place, as the group before has itself been moved back by now.
      group.position.set(homes[at - 1].x, homes[at - 1].y);
      // The starts are 100 ms apart: the second lamp leaves after 500 ms, the seventh after 1000
      // ms, arriving at 1300 ms.
      const flight = tween(group)
        .wait(400 + 100 * at)
        .to({ ...homes[at], alpha: 1 }, 300);
      if (at === LAMPS - 1 && arrow) flight.call(() => void tween(arrow).to({ alpha: 1 }, 300));
    });
    this.litLines().forEach(([line, at]) => {
      line.alpha = 0;
      tween(line)
        .wait(500 + 100 * at)
        .to({ alpha: 1 }, 400);
    });
  }

  /**
   * Puts everything back at once, since the page may be closed in mid-flight and would otherwise
   * keep lamps that are displaced, small or transparent.
   */
  private removeTween(): void {
    const { gArrow: arrow } = this;
    if (arrow) stopTweens(arrow);
    arrow?.removeFromParent();
    this.lampGroups.forEach((group, at) => {
      // Stopping the last lamp's tween also drops the call at its end, which would fade in the
      // arrow.
      stopTweens(group);
      group.position.set(this.gHomes[at].x, this.gHomes[at].y);
      group.scale.set(1, 1);
      group.alpha = 1;
    });
    for (const [line] of this.litLines()) {
      stopTweens(line);
      line.alpha = 1;
    }
  }

  /**
   * Pairs each line with its number, which sets its delay in addTween. Numbers without a line in
   * the skin are skipped, and without data the count is taken as 7.
   */
  private litLines(): [line: DisplayObject, at: number][] {
    const lit = this.info?.lightedCount ?? LAMPS;
    const lines: [DisplayObject, number][] = [];
    for (let at = 1; at <= lit; at++) {
      const line = this.part(`gLineBar_${at}`);
      if (line) lines.push([line, at]);
    }
    return lines;
  }
}
