/*
 * Shows which building or science a queue is working on, the help that its country has given, and
 * the rows that shorten the job. Opening starts with a check that the queue exists; the base class
 * then fills the head, makes the rows and opens the window, and `active` subscribes to help and
 * tutorial events. The building or science is looked up anew at each use, so a help update finds
 * it by the job's queue id.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { CountryManager } from '#country/nation/CountryManager';
import { HelpType } from '#country/nation/constants';
import { arrangeAll } from '#engine/display/layoutPass';
import { tutorial } from '#guide/tutorial/tutorial';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { ScienceManager } from '../science/ScienceManager';
import { QueueCountdownPanel } from './QueueCountdownPanel';
import { QueueManager } from './QueueManager';
import { QueueSpeedUpItemViewNew } from './QueueSpeedUpItemViewNew';

const TEXT_NO_QUEUE = 1000554;
const TEXT_HELPED = 1000463;
const TEXT_CAN_BE_HELPED = 1000464;
const TITLE_BUILDING = 183;
const TITLE_RESEARCH = 184;
/** Pictures of buildings are wider than those of sciences. */
const ICON_WIDTH = { building: 200, science: 160 };
/** In the tutorial the player uses the first item. The rows for gold and for the free finish are above it. */
const LESSON = { stage: 'MAIN_CITY_SPEED_UP', step: 3, row: 2 };

/** The window that speeds up an upgrade or a research. */
export class QueueSpeedUpPanelNew extends QueueCountdownPanel<QueueSpeedUpItemViewNew> {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtHelp: Label;

  constructor() {
    super('skins.QueueSpeedUpPanelNew');
  }

  override showPanel(queueId: number, kind?: number): void {
    // Without a record there is nothing to count down, so the player gets a message with the id
    // instead of a window.
    if (QueueManager.getInstance().getQueueVo(queueId)) super.showPanel(queueId, kind);
    else Message.say(TEXT_NO_QUEUE, queueId);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_COUNTRY_HELP_LIST, this.showHelp);
    this.listen(EventName.UPDATE_COUNTRY_HELP_ITEM, this.showHelp);
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
    // The first rows are made before the window opens, when `onRowsChanged` skips the lesson, so
    // the lesson has to start here.
    this.guide();
  }

  protected fillHead(): void {
    const { subject } = this;
    this.setSubImgTitle(this.job.isBuilding ? TITLE_BUILDING : TITLE_RESEARCH);
    // A building at level 5 shows "Lv.5 → Lv.6". Without a subject the line stays blank.
    this.gTxtName.text = subject ? `${subject.name} Lv.${subject.level} → Lv.${subject.level + 1}` : '';
    this.gImgIcon.source = subject?.iconUrl ?? null;
    this.gImgIcon.width = this.job.isBuilding ? ICON_WIDTH.building : ICON_WIDTH.science;
    this.showHelp();
  }

  protected makeRow(tid: number): QueueSpeedUpItemViewNew {
    const row = new QueueSpeedUpItemViewNew(this.job);
    row.updateView(tid);
    return row;
  }

  protected override onRowsChanged(): void {
    if (this.isPop) this.guide();
  }

  /** The building that is upgraded, or the science that is researched. */
  private get subject(): { id: number; name: string; level: number; iconUrl: string } | null {
    const { queueId, isBuilding } = this.job;
    if (!isBuilding) return ScienceManager.getInstance().getScienceInfoVoQueueID(queueId);
    const city = MainCityManager.getInstance();
    const building = city.getBuildLvVoByQueueID(queueId);
    // A missing building ends the lookup here and a missing config row ends it at the return, so
    // callers have to cope with an empty subject.
    const row = building && city.getMainCityMapConfigVoById(building.buildID);
    return (
      row && {
        id: building.buildID,
        name: row.name,
        level: building.level,
        iconUrl: UrlManager.getBuildUpIcon(row.upLvPic),
      }
    );
  }

  private showHelp(): void {
    const { gTxtHelp, subject } = this;
    const country = CountryManager.getInstance();
    // Without a subject or a help record, the label falls back to the number of helps that the
    // main city's level allows.
    const help =
      subject &&
      country.getCountryHelpByIdAndType(subject.id, this.job.isBuilding ? HelpType.BUILD : HelpType.RESEARCH);
    const allowed = country.getCountryHelpTimesByLv(MainCityManager.getInstance().getMainCityLv());
    gTxtHelp.htmlText = help
      ? LanguageUtil.getLanguage(TEXT_HELPED, help.helpTimes, help.maxHelpTimes)
      : LanguageUtil.getLanguage(TEXT_CAN_BE_HELPED, allowed);
  }

  private guide(): void {
    const { stage, step } = LESSON;
    if (!tutorial.checkIsInGuide(stage, step)) return;
    const row = this.rows[LESSON.row];
    // With fewer than three rows, as when the free finish alone is left, there is nothing to point
    // at, so an arrow from before is taken away.
    if (!row) {
      tutorial.removeGuideArrow();
      return;
    }
    // New rows only get their places in the next frame, so they are arranged now.
    arrangeAll();
    const view = row.gBtnUse;
    // The arrow and the action share one row, so both have to be set again when the rows are
    // replaced.
    tutorial.pointAt({ stage, step, view, tap: () => row.act() });
  }
}
