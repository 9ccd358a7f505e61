/*
 * Builds the heroes' window from four tabs, of which two share one list page and two take their
 * pages from a registry. News from the game leads either to a redraw of the shown list together
 * with the red dots, or to the dots alone. A tab that belongs to a function stays shut until that
 * function opens, and can tell the player why. While the tutorial is at a step about a hero, the
 * window also points at his head in the owned list.
 */
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { tutorial } from '#guide/tutorial/tutorial';
import { BagManager } from '#items/bag/BagManager';
import { PopTabView } from '#ui/base/PopTabView';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { PanelTabType } from '../info/PanelTabType';
import { HeroManager } from '../own/HeroManager';
import { HeroEnterTab, heroEnterPages } from './enterPages';
import { HeroEnterListView } from './HeroEnterListView';

/**
 * The position of a text is the number of its tab.
 */
const TAB_TEXTS = [7102010, 7102011, 7102012, 7102013];

/**
 * A tab that is not listed here has no condition and is open from the start.
 */
const FUNCTION_OF_TAB: Readonly<Record<number, number | undefined>> = {
  [HeroEnterTab.GOD_WEAPON]: SystemIconID.GOD_WEAPON,
  [HeroEnterTab.PET]: SystemIconID.PET,
};
/** Events after which the tabs' red dots may change, besides changes of the bag and of heroes. */
const DOT_NEWS = [
  EventName.PET_UPDATE_RED_TIPS,
  EventName.UPDATE_GOD_WEAPON_INFO,
  EventName.GODWEAPON_CHANGE_ACTIVE_SUCCESS,
  EventName.GODWEAPON_CHANGE_TASK_AWARD_GOT,
];
/**
 * The order has to follow the tab numbers 2 and 3, because `initClasss` appends these pages after
 * the two lists.
 */
const JOINED_TABS = [HeroEnterTab.GOD_WEAPON, HeroEnterTab.PET];

/** The steps of the tutorial that point at a hero. Without `heroId`, it is the first one in the list. */
const LESSONS: readonly { stage: string; step: number; heroId?: number }[] = [
  { stage: 'EQUIP_STRENGTHEN', step: 2, heroId: 3010 },
  { stage: 'HERO_UPGRADE', step: 3, heroId: 4006 },
  { stage: 'HERO_UP_STAR', step: 2 },
];

/** The heroes' window, with pages for the player's heroes, the others, god weapons and pets. */
export class HeroEnterPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN_RISING);
    this.setImgTitle(52);
  }

  protected override initClasss(): void {
    // An unregistered page is replaced by a bare one. Leaving it out would move the pet page to
    // the place of the god weapons.
    const joined = JOINED_TABS.map((tab) => heroEnterPages[tab]?.page ?? PopTabView);
    this.gClass = [HeroEnterListView, HeroEnterListView, ...joined];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  override getTabIsOpen(index: number, showMessage = false): boolean {
    const refusal = this.refusalOf(index);
    if (refusal && showMessage) Message.show(refusal);
    // Compared with null instead of tested for truth, so a refusal with an empty text still keeps
    // the tab shut.
    return refusal === null;
  }

  override showPanel(index: number, data?: unknown, force?: boolean): void {
    super.showPanel(index, data, force);
    // Comes after the switch of pages, since the guide depends on which page is shown.
    this.addGuide();
  }

  override checkTipsIcon(): void {
    const heroes = HeroManager.getInstance();
    this.markTab(
      HeroEnterTab.OWNED,
      heroes.heroAllIds.some((id) => heroes.checkHeroIsShowTipsIcon(id)),
    );
    this.markTab(
      HeroEnterTab.MISSING,
      heroes.heroWholeConfigList.some(({ id }) => heroes.upgrades.checkHeroCanRecruit(id)),
    );
    // A closed tab gets no dot, and its page is not even asked. A page without `hasDot` counts as
    // having none.
    for (const tab of JOINED_TABS) this.markTab(tab, this.getTabIsOpen(tab) && !!heroEnterPages[tab]?.hasDot?.());
  }

  protected override registerGlobalEventHandler(): void {
    const heroes = HeroManager.getInstance();
    const changes = [
      [WarfareManager.getInstance(), EventName.MAP_EMBATTLE_UPDATE],
      [BagManager.getInstance(), BagManager.UPDATE],
      [heroes, EventName.HERO_LIST_UPDATE],
      [heroes, EventName.HERO_MSG_VO_UPDATE],
      [heroes, EventName.HERO_BATTLE_UPDATE],
      [heroes, EventName.DELETE_HERO],
    ] as const;
    for (const [source, type] of changes) this.listenPerFrame(source, type, this.refresh);
    this.listenPerFrame(EventName.HERO_RECRUIT_SUCCESS, this.refresh);
    this.listenPerFrame(EventName.MAIN_CITY_UPGRADE_LEVEL, this.refresh);
    // This news concerns only the dots, so the list of heads is not redrawn.
    for (const news of DOT_NEWS) this.listenPerFrame(news, this.checkTipsIcon);
    this.listen(EventName.SHOW_CITY_MAP, this.close);
    // The tutorial can move on while the window is open, so the place to point at is looked up
    // again.
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
  }

  private refusalOf(tab: number): string | null {
    const functionId = FUNCTION_OF_TAB[tab];
    if (!functionId) return null;
    const rule = SystemOpenManager.getInstance().getSystempOpenConfigVo(functionId);
    // A function without a rule counts as open, and null stands for "no refusal".
    return rule && !rule.isOpened ? rule.conditionDes : null;
  }

  private refresh(): void {
    const page = this.getShowTabView();
    if (page instanceof HeroEnterListView) page.refresh();
    this.checkTipsIcon();
  }

  private addGuide(): void {
    const lesson = LESSONS.find(({ stage, step }) => tutorial.checkIsInGuide(stage, step));
    const page = this.getShowTabView();
    // The heads to point at exist only on the owned page, so on any other tab nothing happens
    // until `showPanel` calls this again.
    if (!lesson || !(page instanceof HeroEnterListView) || page.tabIndex !== HeroEnterTab.OWNED) return;
    // A lesson without a hero takes the first in the list. If the list is empty, the id is
    // undefined, no index is found and the method returns.
    const { stage, step, heroId = page.gHeads.heroIds[0] } = lesson;
    const index = page.getItemIndex(heroId);
    if (index === undefined) return;
    // `reveal` scrolls the head into view and returns its x and y, which become the place of the
    // point.
    tutorial.pointAt({
      stage,
      step,
      view: page.gHeads,
      ...page.gHeads.reveal(index),
      tap: () => this.appDispatcher(EventName.SHOW_HERO_PANEL, [PanelTabType.HERO_INFO_TAB, heroId]),
    });
  }
}
