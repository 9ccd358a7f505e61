/*
 * Builds the window that holds the nation's wars on one page and the strongest kingdom on the
 * other. The first page has a card for each group of cities and four tabs. The chosen group lives
 * in CountryWarManager: a tap on a card sets it there, and the manager's event makes the page
 * refresh its cards and marks. Callers use showPanel, which picks the page and the tab before it
 * opens the window.
 */
import { EventName } from '#core/bus/EventName';
import { MapType } from '#core/const/MapType';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Frame } from '#ui/window/Frame';
import type { PageTabs } from '#ui/window/PageTabs';
import { PopPanel } from '#ui/window/PopPanel';
import { showCityPicture } from '../city/cityLooks';
import { StrongestKingdomTabView } from '../kingdom/StrongestKingdomTabView';
import { CountryManager } from '../nation/CountryManager';
import { CityWarRecordTabView } from './CityWarRecordTabView';
import { CountryWarManager } from './CountryWarManager';
import { WarTargetKind } from './records';
import { CountryWarMyTargetTab, CountryWarRankTab, CountryWarTargetTab } from './warTabs';

/** The title of each page. */
const TITLES = [7609101, 7609201];
const TAB_TEXTS = { own: 994420, nation: 994421, rank: 7609115, wars: 7609116 };
/**
 * The text for each group of cities, from group 1 on. `GROUP_LEVELS` are the levels of the cities that are shown for
 * them.
 */
const GROUP_TEXTS = [7609117, 7609118, 7609119];
/**
 * Group 1 gets the picture for level 55, group 2 that for 68 and group 3 that for 81.
 */
const GROUP_LEVELS = [55, 68, 81];
const PAGE = [608, 604] as const;
const CARD_PITCH = 194;

export const WarPage = { NATION_WAR: 0, STRONGEST_KINGDOM: 1 } as const;
/**
 * These numbers are the positions of the tabs in the list given to setPages, so the two must
 * change together.
 */
export const WarTab = { OWN: 0, NATION: 1, RANK: 2, WARS: 3 } as const;

/**
 * The manager is fetched on each use, not while the module loads.
 */
const wars = () => CountryWarManager.getInstance();

class CityGroupCard extends BaseContainer {
  gImgCity: Image;
  gImgSelect: Image;
  gBtnName: SimpleButton;

  constructor(private readonly group: number) {
    super('skins.CityGroupCard');
    this.gBtnName.textId = GROUP_TEXTS[group - 1];
    this.onTap(this, () => {
      // The group is set before its ranking is requested, so the views switch at once and the new
      // ranks follow with the answer.
      wars().select = group;
      this.appDispatcher(EventName.REQ_NATION_QUN_RANK, group);
    });
  }

  refresh(): void {
    const { group } = this;
    showCityPicture(this.gImgCity, MapType.CITY_RES, GROUP_LEVELS[group - 1], RoleManager.selfPlayerVo.campid);
    this.gImgSelect.visible = wars().select === group;
    // A card is marked if any kind of goal in its group has an award to claim, even while another
    // group is chosen.
    this.gBtnName.marked = Object.values(WarTargetKind).some((kind) => wars().hasAward(group, kind));
  }
}

class NationWarPage extends BaseContainer {
  gGroupCards: Group;
  gTabs: PageTabs;
  private gCards: CityGroupCard[];

  constructor() {
    super('skins.nationWarPage');
    this.anchors = { top: 0, bottom: 35 };
    this.touchArea = false;
    // The groups come from the goal table, so the table must be parsed before this page is made.
    // There are texts for three groups, and further ones get no card.
    this.gCards = wars()
      .groups.slice(0, GROUP_TEXTS.length)
      .map((group, i) => {
        const card = this.gGroupCards.addChild(new CityGroupCard(group));
        // Three cards stand at 0, 194 and 388.
        card.x = i * CARD_PITCH;
        return card;
      });
    // Each tab is given as a function, which leaves it to PageTabs when the view is built.
    this.gTabs.setPages([
      { textId: TAB_TEXTS.own, make: () => new CountryWarMyTargetTab(...PAGE) },
      { textId: TAB_TEXTS.nation, make: () => new CountryWarTargetTab(...PAGE) },
      { textId: TAB_TEXTS.rank, make: () => new CountryWarRankTab(...PAGE) },
      { textId: TAB_TEXTS.wars, make: () => new CityWarRecordTabView(...PAGE) },
    ]);
  }

  override active(): void {
    super.active();
    const { UPDATE_SELECT_TYPE, UPDATE_TASK } = CountryWarManager;
    for (const type of [
      UPDATE_SELECT_TYPE,
      UPDATE_TASK,
      EventName.UPDATA_COUNTRY_VIEW,
      EventName.UPDATE_CITYWAR_LIST,
    ] as const) {
      this.listenPerFrame(type, this.refresh);
    }
    // Changes from before this moment bring no event any more, so the page catches up with them
    // here.
    this.refresh();
  }

  private refresh(): void {
    for (const card of this.gCards) card.refresh();
    // The marks for goals follow the chosen group. The mark for the wars depends only on their
    // number.
    this.gTabs.mark(WarTab.OWN, wars().hasAward(wars().select, WarTargetKind.OWN));
    this.gTabs.mark(WarTab.NATION, wars().hasAward(wars().select, WarTargetKind.NATION));
    this.gTabs.mark(WarTab.WARS, CountryManager.getInstance().totalWarCount > 0);
  }
}

/** The window with two pages, one for the nation's wars and one for the strongest kingdom. */
export class CountryWarPanel extends PopPanel {
  gPagePlace: Group;
  private gWarPage?: NationWarPage;
  private gKingdomPage?: StrongestKingdomTabView;

  constructor() {
    super('skins.countryWarPanel', Frame.MAIN);
  }

  showPanel(page: number, tab: number = WarTab.OWN): void {
    this.setImgTitle(TITLES[page]);
    // The window keeps both pages once they are made, so the one from the last call has to be
    // taken off first.
    this.gPagePlace.removeChildren();
    if (page === WarPage.STRONGEST_KINGDOM) {
      this.gKingdomPage ??= new StrongestKingdomTabView();
      this.gPagePlace.addChild(this.gKingdomPage).anchors = { top: 0, bottom: 0 };
    } else {
      this.gWarPage ??= new NationWarPage();
      // Only this page has tabs to set, so `tab` has no effect on the kingdom page.
      this.gPagePlace.addChild(this.gWarPage).gTabs.setIndex(tab);
    }
    this.open();
  }
}
