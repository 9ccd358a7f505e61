/*
 * Shows the season's battle reports, with both fighters, the city, the losses and the outcome from
 * the player's side. ZhengbaSeasonController opens the panel and then requests the list. When the
 * answer arrives, it stores the reports in ZhengbaSeasonManager and sends
 * ZHENGBA_SEASON_REPORT_LIST_UPDATE. updateUI then hands the list to gList, whose rows draw one
 * report each.
 */
import { pageList } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HeadGrid } from '#ui/head/HeadGrid';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { nameWithServer } from '../../shared/Combatant';
import { ZhengbaCampType } from '../data/constants';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { TEXT_BATTLE, TEXT_NO_REPORTS } from '../texts';
import { CAMP_STYLE, SEASON_HELP } from './seasonViews';
import { ZhengbaSeasonManager, type ZhengbaSeasonReportVo } from './ZhengbaSeasonManager';

const TEXT_TROOPS = 1020060;
const TEXT_KILLED = 1020061;
const TEXT_LOST = 1020062;
const TEXT_SCORE = 7617406;

/**
 * Taken off its class, the function is called without LanguageUtil as its this, so it must not
 * depend on one.
 */
const { getLanguage } = LanguageUtil;

class ZhengbaFightLogItem extends BaseItemRenderer<ZhengbaSeasonReportVo> {
  gTxtName: Label;
  gTxtTime: Label;
  gGroupAtkHead: Group;
  gGroupDefHead: Group;
  gTxtAtkName: Label;
  gTxtDefName: Label;
  gTxtSoldierNum: Label;
  gTxtKillNum: Label;
  gTxtLostNum: Label;
  gTxtScoreNum: Label;
  gImgResult: Image;
  private gAtkHead: HeadGrid;
  private gDefHead: HeadGrid;

  constructor() {
    super('skins.zhengbaFightLogItem');
  }

  /**
   * The heads are added once here and drawRow only gives them new data, so drawing a row again
   * doesn't pile up heads.
   */
  protected override configUI(): void {
    this.gAtkHead = this.gGroupAtkHead.addChild(new HeadGrid());
    this.gDefHead = this.gGroupDefHead.addChild(new HeadGrid());
  }

  protected override drawRow(report: ZhengbaSeasonReportVo): void {
    // A camp of 0 counts as missing for the || operator and is replaced by QUN, so the head is
    // given a camp in any case.
    const showHead = (head: HeadGrid, headId: number, camp: number, frame: number) =>
      head.setData(headId, 0, camp || ZhengbaCampType.QUN, frame, 0, false, CAMP_STYLE);
    showHead(this.gAtkHead, report.atkHeadId, report.atkCamp.value, report.atkHeadFrame.value);
    showHead(this.gDefHead, report.defHeadId, report.defCamp.value, report.defHeadFrame.value);
    // If the city isn't in the configuration, its name stays empty and the rest of the line is
    // still shown.
    this.gTxtName.text = getLanguage(
      TEXT_BATTLE,
      ZhengbaManager.getInstance().getCityCfgById(report.city_id)?.name ?? '',
    );
    this.gTxtTime.text = TimeUtil.getTimeStr(report.time, '/');
    this.gTxtAtkName.text = nameWithServer(report.atkPlayerId.toString(), report.atkName);
    this.gTxtDefName.text = nameWithServer(report.defPlayerId.toString(), report.defName);
    // The first three texts are prefixes with the number appended, so 1200 troops appear as the
    // text followed by 1200. TEXT_SCORE gets its number as an argument instead and can place it
    // anywhere in the sentence.
    this.gTxtSoldierNum.text = getLanguage(TEXT_TROOPS) + report.hp;
    this.gTxtKillNum.text = getLanguage(TEXT_KILLED) + report.killNum;
    this.gTxtLostNum.text = getLanguage(TEXT_LOST) + report.lostNum;
    this.gTxtScoreNum.text = getLanguage(TEXT_SCORE, report.zbScore);
    // The camps are wrapped, so their values are compared and not the wrapper objects. Anything
    // but a win of the player's own camp gives the lose picture.
    this.gImgResult.source =
      report.winCamp.value === report.myCamp.value ? 'zhengba_json.win_png' : 'zhengba_json.lose_png';
  }
}

/** The player's fights of this season. */
export class ZhengbaFightLogPanel extends PopPanel {
  gBtnDesc: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skins.zhengbaFightLogPanel', Frame.MAIN);
    this.setImgTitle(451);
  }

  protected override configUI(): void {
    this.gList = this.addChild(pageList(ZhengbaFightLogItem, 80, 1054));
    this.onTap(this.gBtnDesc, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, SEASON_HELP));
  }

  /**
   * Nothing is drawn yet at this point. The controller requests the list on each opening, and the
   * event of its arrival draws the rows.
   */
  override active(): void {
    super.active();
    this.listen(EventName.ZHENGBA_SEASON_REPORT_LIST_UPDATE, this.updateUI);
  }

  private updateUI(): void {
    const { reportList } = ZhengbaSeasonManager.getInstance();
    this.gList.dataProvider = reportList;
    // A list that is still null counts as length 0, which is also the case for the hint that there
    // are no reports.
    BeautyTipsManager.showIfNone(this, reportList?.length ?? 0, TEXT_NO_REPORTS, 150, 350);
  }
}
