/*
 * Shows the hunt's bosses under one tab for each type of area, with the chosen boss pictured above
 * and a countdown. Everything about the list goes through refreshBossItemList, which filters and
 * sorts the bosses, settles the choice, draws the rows and then the picture. Tabs, taps on a row
 * and new data from the server all end there. The countdown runs apart from this and depends only
 * on the activity.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import { HeroUtil } from '#hero/own/HeroUtil';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { FunIntroductionType } from '#ui/intro/FunIntroductionType';
import type { PropRow } from '#ui/item/PropRow';
import type { LumScroller } from '#ui/list/LumScroller';
import { countDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { fillWithList, showRows } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { TabBar, WIDE_TABS } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { greenTime } from '../activity/timeTexts';
import { TalkType } from './FamousBossConst';
import { FamousBossItem } from './FamousBossItem';
import { FamousBossManager } from './FamousBossManager';
import type { FamousBossVo } from './records';

const { getLanguage } = LanguageUtil;
const TITLE = 7622101;
const HELP = 1020;
const TAB_TEXTS = [994434, 994435, 994436];
const TEXT_STORY = 994437;
const TEXT_BEGINS_IN = 994438;
const TEXT_ENDS_IN = 994439;
const TEXT_NO_BOSS = 7622106;

/**
 * Tabs count from 0 and area types from 1, so the first tab shows type 1.
 */
const tabIndexChangeToAreaType = (index: number) => index + 1;

export class FamousBossMainPanel extends PopPanel {
  gImgBg: Image;
  gGroupBoss: Group;
  gImgFigure: Image;
  gImgName: Image;
  gImgGrade: Image;
  gTxtStory: Label;
  gLastAward: PropRow;
  gTxtTime: Label;
  gTabPlace: Group;
  gListPlace: Group;
  gBtnRule: SimpleButton;
  gBtnIntroduce: SimpleButton;
  gBtnAward: SimpleButton;
  private readonly manager = FamousBossManager.getInstance();
  private readonly gTabs = new TabBar(WIDE_TABS.gap, 'page');
  private readonly gList: LumScroller;
  /**
   * The boss shown above the list; undefined when the current tab has none.
   */
  private chosen?: FamousBossVo;

  constructor() {
    super('skins.famousBossMainPanel', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
    this.gImgBg.loadByURL(UrlManager.getFamousBossBg());
    this.gTabPlace.addChild(this.gTabs).setScrollerSize(TAB_TEXTS.length * WIDE_TABS.width, WIDE_TABS.height);
    this.gTabs.setTabs(TAB_TEXTS.map((id) => new TabData(WIDE_TABS.width, getLanguage(id))));
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, this.onTabChangeHandler, this);
    // Both functions read the panel's fields when called, so the rows see the current choice
    // although this object is made only once.
    const choice = {
      isChosen: (boss: FamousBossVo) => boss === this.chosen,
      // A boss is chosen through his area, because the refresh looks for the area again in its new
      // list.
      choose: (boss: FamousBossVo) => this.refreshBossItemList(boss.areaId),
    };
    this.gList = fillWithList(this.gListPlace, () => new FamousBossItem(choice), 4);
    this.onTap(this.gBtnRule, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
    this.onTap(this.gBtnIntroduce, () =>
      this.appDispatcher(EventName.OPEN_COM_FUNINTRODUCT_PANEL, FunIntroductionType.FAMOUS_BOSS),
    );
    this.onTap(
      this.gBtnAward,
      () => this.chosen && this.appDispatcher(EventName.OPEN_FAMOUS_BOSS_AWARD_PANEL, this.chosen),
    );
  }

  override active(): void {
    super.active();
    // Passing the present area keeps the player's choice when the bosses are loaded anew.
    this.listen(EventName.FAMOUS_BOSS_INIT, () => this.refreshBossItemList(this.chosen?.areaId));
    this.listen(EventName.WAR_ACTIVITY_UPDATE, this.addActivityTimer);
    // The window opens on the tab of the player's home area. Type 3 gives index 2; a type of 0
    // would give -1, which is raised to the first tab.
    this.gTabs.changeIndexOnly(Math.max(0, this.manager.areaTypeOf(RoleManager.selfPlayerVo.cityAreaId) - 1));
    this.onTabChangeHandler();
    this.addActivityTimer();
  }

  private onTabChangeHandler(): void {
    this.gList.updateData([], true);
    // Without an area to look for, the first boss of the new tab is chosen.
    this.refreshBossItemList();
  }

  private refreshBossItemList(chosenArea?: number): void {
    const type = tabIndexChangeToAreaType(this.gTabs.index);
    // Home counts as 1 and any other area as 0, so in the sort below the difference puts home
    // bosses first. Equal ones follow by area id.
    const isHome = ({ areaId }: FamousBossVo) => Number(areaId === RoleManager.selfPlayerVo.cityAreaId);
    // The filter returns a new array, so the sort does not disturb the manager's order.
    const bosses = this.manager.bosses
      .filter(({ areaId }) => this.manager.areaTypeOf(areaId) === type)
      .sort((a, b) => isHome(b) - isHome(a) || a.areaId - b.areaId);
    // The choice must be settled before the rows are drawn, as each one asks whether it is the
    // chosen one. An area that is not under this tab falls back to the first boss.
    this.chosen = bosses.find(({ areaId }) => areaId === chosenArea) ?? bosses[0];
    showRows(this.gList, bosses, TEXT_NO_BOSS);
    this.updateBossInfo();
  }

  private updateBossInfo(): void {
    const { chosen } = this;
    const hero = chosen && HeroManager.getInstance().getHeroConfigData(chosen.bossId);
    // With no boss, or one without a hero config, the picture and the award button are both
    // hidden, and the old contents stay unseen.
    this.gGroupBoss.visible = this.gBtnAward.visible = !!hero;
    if (!chosen || !hero) return;
    const story = this.manager.getBossTalkConfig(chosen.bossId, TalkType.DESCRIPTION)?.talkStrArray[0];
    this.gImgGrade.source = HeroUtil.getHeroTotalAptitudeGradeUrlByQuality(hero.quality);
    this.gImgName.loadByURL(UrlManager.getHeroNameImgUrl(hero.headpic, hero.quality));
    this.gImgFigure.loadByURL(UrlManager.getHeroTransParentImageUrl(hero.headpic));
    // The caption belongs to the story, so without a story the whole text is empty.
    this.gTxtStory.htmlText = story ? HtmlUtil.color(getLanguage(TEXT_STORY), '#d6cead') + story : '';
    this.gLastAward.show(chosen.lastAward);
  }

  private addActivityTimer(): void {
    const { activityVo, nextStartTime } = this.manager;
    // An activity whose icon is not shown counts as no hunt, and the time then runs to the next
    // start.
    const hunt = activityVo?.isShowIcon ? activityVo : null;
    const caption = getLanguage(hunt?.isStart ? TEXT_ENDS_IN : TEXT_BEGINS_IN);
    const write = (left: number) => caption + greenTime(left);
    // At zero the method calls itself again, so caption and target follow the activity's new
    // state.
    countDown(this.gTxtTime, hunt?.endTime ?? nextStartTime, write, () => this.addActivityTimer());
  }
}
