/*
 * Draws a pass's state and leads from there to its other windows. The constructor sets up what
 * stays the same, such as pictures and buttons. `active` then subscribes to the pass's events and
 * draws each part once; later events redraw only the part they concern. Each redraw asks the
 * manager afresh, so the window keeps no copy of the state.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_EVENT_OVER } from '#core/text/words';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { iconUrlOf } from '#items/prop/propOf';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { LumScroller } from '#ui/list/LumScroller';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { ImageFront } from '#ui/text/ImageFront';
import { ImageFrontHorizontalAlign } from '#ui/text/ImageFrontAlign';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { PassController } from './PassController';
import type { PassPayItem, PassTaskItem } from './passItems';

const BOX = 110021;
const LEVEL_FONT = 'overlordLevel';
const TASK_GAP = 6;

/** The main window of a pass: the next level, the next payment reward and the day's tasks. */
export abstract class PassPanel extends PopPanel {
  /**
   * These parts have no initial values because the constructor uses them right after `super`,
   * which must have filled them from the skin by then. An initializer here would run after `super`
   * and overwrite the part.
   */
  gImgPainting: Image;
  gImgCoin: Image;
  gFontLevel: ImageFront;
  gLevelAwards: PropRow;
  gBar: ProgressBar;
  gTxtRate: Label;
  gTxtTime: Label;
  gTxtMore: Label;
  gBtnMore: SimpleButton;
  gBtnBox: SimpleButton;
  gBtnRule: SimpleButton;
  /** Has the size of a row. */
  gPayHolder: Group;
  /** Has the size of the list. */
  gTaskHolder: Group;
  private readonly gTasks: LumScroller;

  constructor(
    private readonly controller: PassController,
    skinName: string,
    private readonly gPay: PassPayItem,
    TaskItem: new () => PassTaskItem,
  ) {
    super(skinName, { ...Frame.MAIN, bgType: -1, closeType: -1 });
    const { pass } = controller.manager;
    this.gPayHolder.addChild(gPay);
    this.gTasks = this.gTaskHolder.addChild(
      new LumScroller(TaskItem, this.gTaskHolder.width, this.gTaskHolder.height, 0, TASK_GAP),
    );
    // Ties the list to both edges of its holder, so that it isn't bound to the height measured
    // above.
    this.gTasks.anchors = { top: 0, bottom: 0 };
    this.gImgPainting.loadByURL(pass.painting());
    this.gImgCoin.source = MoneyUtil.getMoneyIconUrlByType(pass.coin);
    this.gFontLevel.horizontalAlign = ImageFrontHorizontalAlign.CENTER;
    this.gBtnBox.setBtnAssetByUrl(iconUrlOf(BOX));
    // Lets the mask receive the taps that close the window.
    this.gBgMask.touchEnabled = true;
    this.onTap(this.gBgMask, this.close);
    this.onTap(this.gBtnBox, () => controller.openLevelPanel());
    for (const part of [this.gBtnMore, this.gTxtMore]) this.onTap(part, () => controller.openPayPanel());
    this.onTap(this.gBtnRule, () => this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: pass.texts.rules }));
  }

  override active(): void {
    super.active();
    const { events, coinChange } = this.controller.manager.pass;
    this.listen(events.tasks, this.updateTasks);
    this.listen(events.pay, this.updatePayItem);
    this.listen(events.levels, this.updateLevel);
    // Coins can change without a level message, and they decide which level is next and how full
    // the bar is.
    this.listen(...coinChange(), this.updateLevel);
    // Events sent before the listeners were added went unheard, so each part is drawn once now.
    this.updateLevel();
    this.updatePayItem();
    this.updateTasks();
    this.updateTimeTxt();
  }

  private updateLevel(): void {
    const { manager } = this.controller;
    // Null as long as no levels are configured. The number is then blank, the awards are empty and
    // the target is 0.
    const level = manager.getDisplayLevelCfgVo();
    const target = manager.getDisplayProgressTarget();
    this.gFontLevel.setText(level?.id ?? '', LEVEL_FONT);
    this.gLevelAwards.swap(level?.awardList ?? []);
    this.gBar.maximum = target;
    // Capped for a player who has passed the highest level: with 700 coins and a target of 600 the
    // bar stands at 600, while the text reads 700/600.
    this.gBar.value = Math.min(manager.coins, target);
    this.gTxtRate.text = `${manager.coins}/${target}`;
    // Looks at all levels, because the one displayed is normally still out of reach while an
    // earlier one waits to be claimed.
    this.gBtnBox.marked = manager.hasLevelRewardGet();
  }

  private updatePayItem(): void {
    const tier = this.controller.manager.getDisplayPayItemCfg();
    // Without a payment goal whose state is known there is nothing to draw, so the row is hidden
    // and keeps its old data.
    this.gPay.visible = !!tier;
    if (tier) this.gPay.data = tier;
  }

  private updateTasks(): void {
    this.gTasks.updateData(this.controller.manager.getTaskCfgToday());
  }

  /** The pass stays visible after its end, so that rewards can be claimed. */
  private updateTimeTxt(): void {
    const { endTime, pass } = this.controller.manager;
    const over = LanguageUtil.getLanguage(TEXT_EVENT_OVER);
    const write = (left: number) => {
      const time = HtmlUtil.color(TimeUtil.getTimeStrBySeconds4(left), ColorUtil.GREEN_STR);
      return left > 0 ? LanguageUtil.getLanguage(pass.texts.timeLeft, time) : over;
    };
    // Ends a countdown from an earlier opening, so that two don't write to the same label.
    stopCountDown(this.gTxtTime);
    // After the end no countdown is started, so its callback can't close the window, and the label
    // is written directly.
    if (endTime > GameManager.getInstance().clientTime)
      countDown(this.gTxtTime, endTime, write, () => this.controller.closeAllPanel());
    else this.gTxtTime.text = over;
  }
}
