import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import { countDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { Page, PageTabs } from '#ui/window/PageTabs';
import type { StagedContestManager } from './StagedContestManager';
import type { StageIcon, StageStrip } from './StageStrip';

const TEXT_SPAN = 33436;
const TEXT_OVER = 994488;
const TEXT_STAGE_LEFT = 33437;
const SPAN_COLOURS = { running: ColorUtil.GREEN_NUM, over: ColorUtil.RED_NUM };

const { getLanguage } = LanguageUtil;

interface StageBoardKind {
  readonly contest: () => StagedContestManager;
  readonly Icon: new () => StageIcon;
  readonly pages: readonly Page[];
  /** Whether something waits to be claimed on a page of the chosen stage. */
  readonly isMarked: (page: number) => boolean;
}

/** The stages of a contest, with the pages of the chosen stage below them. */
export class StageBoard extends BaseContainer {
  /** The size that a page may take. */
  static readonly PAGE = [608, 510] as const;

  gStrip: StageStrip;
  gTabs: PageTabs;
  gTxtHow: Label;
  gTxtCountdown: Label;
  private gKind: StageBoardKind;
  /** Whether the player has chosen a stage here. A late answer must not take him to another one. */
  private isChosen: boolean;
  /** The stage that is shown; 0 while the board is closed. */
  private shownStage: number;

  constructor() {
    super('skins.StageBoard');
    this.touchArea = false;
    this.isChosen = false;
    this.shownStage = 0;
  }

  build(kind: StageBoardKind): void {
    this.gKind = kind;
    this.gTabs.setPages(kind.pages);
    this.gStrip.onSelect = (stageId) => {
      this.isChosen = true;
      this.shownStage = stageId;
      kind.contest().selectStage = stageId;
    };
  }

  override deActive(): void {
    super.deActive();
    this.isChosen = false;
    this.shownStage = 0;
  }

  /**
   * Call this when the whole contest has changed. It chooses a stage and starts the countdown; `span` shows the
   * contest's dates.
   */
  redraw(span: Label): void {
    const contest = this.gKind.contest();
    const { stage, startTime, lastStageEndTime } = contest;
    const times = [startTime, lastStageEndTime].map((time) => TimeUtil.getTimeStrBySeconds9(time)).join('-');
    span.text = getLanguage(TEXT_SPAN, stage ? times : getLanguage(TEXT_OVER));
    span.textColor = stage ? SPAN_COLOURS.running : SPAN_COLOURS.over;
    countDown(this.gTxtCountdown, contest.getStageInfoVo(stage)?.endTime ?? 0, (left) =>
      left
        ? getLanguage(TEXT_STAGE_LEFT, HtmlUtil.color(TimeUtil.getTimeStrBySeconds11(left), ColorUtil.GREEN_STR))
        : '',
    );
    const shown = (this.isChosen && contest.getStageInfoVo(this.shownStage)) || contest.stageToShow;
    if (!shown) return;
    const isOther = shown.stageId !== this.shownStage;
    this.shownStage = shown.stageId;
    // While the same stage is shown, its lists and the strip stay where the player has scrolled them.
    if (isOther) contest.selectStage = shown.stageId;
    this.showStages();
    if (isOther) this.gStrip.scrollTo(shown.stageId);
  }

  /** Call this when another stage is chosen, or a stage has changed. */
  showStages(): void {
    const { contest, Icon, pages, isMarked } = this.gKind;
    const { stageList, selectStage, stage } = contest();
    const wordsOf = (stageId: number) => contest().wordsOf(stageId);
    this.gStrip.show(stageList, selectStage, wordsOf, Icon);
    this.gTxtHow.text = wordsOf(selectStage)?.how ?? '';
    this.gTxtCountdown.visible = selectStage === stage;
    for (const page of pages.keys()) this.gTabs.mark(page, isMarked(page));
  }
}
