/*
 * Draws the head of a pass and holds the tabs with its pages. The constructor sets what stays the
 * same, taken from the pass's TaskLadder; `updateView` redraws what depends on the player, when
 * the board becomes active and after each change that the pass reports. The taps go to the
 * controller, and the board itself only reads the manager.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { PageTabs } from '#ui/window/PageTabs';
import type { BoardParts } from './boardPages';
import type { TaskLadderController } from './TaskLadderController';

const TEXT_LEVEL = 7731101;
const TABS_TOP = 94;
const PAGE_TOP = 62;

/**
 * The main part of a pass with tasks: the player's level, the button that buys the advanced pass, and tabs for levels
 * and tasks.
 */
export class LadderBoard extends BaseContainer {
  gImgPlaque: Image;
  gTxtLevel: Label;
  gTxtPoints: Label;
  gTxtRate: Label;
  gBar: ProgressBar;
  gBtnBuyLevel: SimpleButton;
  gBtnAdvance: SimpleButton;
  gBtnAdvanced: SimpleButton;
  readonly gTabs: PageTabs;

  constructor(
    private readonly controller: TaskLadderController,
    parts: BoardParts,
    height: number,
  ) {
    super('skins.LadderBoard');
    const { plaque, sale, texts } = controller.manager.ladder;
    // The pages get what the tabs and the margin leave: a board of 780 has pages of 780 − 94 − 62
    // = 624.
    const board = { ...parts, controller, height: height - TABS_TOP - PAGE_TOP };
    this.gTabs = this.addChild(new PageTabs());
    this.height = height;
    this.gTabs.width = this.width;
    this.gTabs.height = height - TABS_TOP;
    this.gTabs.anchors = { top: TABS_TOP, bottom: 0 };
    // The position of a page is its tab number, so `parts.pages`, `texts.tabs` and the manager's
    // `dots` must keep the same order.
    this.gTabs.setPages(
      parts.pages.map((Page, tab) => ({ textId: texts.tabs[tab], make: () => new Page(board, tab) })),
    );
    this.gImgPlaque.source = plaque;
    this.gTxtPoints.text = LanguageUtil.getLanguage(texts.points);
    this.gBtnAdvance.label = LanguageUtil.getLanguage(texts.advance);
    this.gBtnBuyLevel.visible = !!sale;
    this.onTap(this.gBtnBuyLevel, () => controller.offerLevels());
    this.onTap(this.gBtnAdvance, () => controller.showAdvanceView());
    this.onTap(this.gBtnAdvanced, () => Message.say(texts.advanced));
  }

  override active(): void {
    super.active();
    const { manager } = this.controller;
    this.listenPerFrame(manager.ladder.changed, this.updateView);
    this.updateView();
    // Opens the first tab with something to claim, or the levels if `indexOf` gives −1. This is
    // done only on activation, so that a later update doesn't take the player off the chosen tab.
    this.gTabs.setIndex(Math.max(0, manager.dots.indexOf(true)));
  }

  private updateView(): void {
    const { levels, level, points, isAdvanced, dots } = this.controller.manager;
    // `level` counts the reached levels, so as an index it points to the next one. At the top
    // there is no next level and the last one is used.
    const next = levels[level] ?? levels[levels.length - 1];
    this.gTxtLevel.text = LanguageUtil.getLanguage(TEXT_LEVEL, level);
    this.gTxtRate.text = `${points}/${next?.need ?? 0}`;
    // The bar spans only the current step. With levels at 100, 250 and 450 and 300 points, `level`
    // is 2 and the bar runs from 250 to 450, a quarter full. After the last level it runs from 0
    // to 450 and is full.
    this.gBar.minimum = levels[level] ? (levels[level - 1]?.need ?? 0) : 0;
    // 1 keeps the range from being empty while no levels have been loaded.
    this.gBar.maximum = next?.need ?? 1;
    this.gBar.value = points;
    this.gBtnAdvance.visible = !isAdvanced;
    this.gBtnAdvanced.visible = isAdvanced;
    dots.forEach((isLit, tab) => {
      this.gTabs.mark(tab, isLit);
    });
  }
}
