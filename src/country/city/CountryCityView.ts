import { EventName } from '#core/bus/EventName';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { PopTabView } from '#ui/base/PopTabView';
import type { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { fillWithList, showRows } from '#ui/window/fillWith';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { MapState } from '#warmap/tile/MapConst';
import { CountryManager } from '../nation/CountryManager';
import { CountryCityType } from '../nation/constants';
import { CountryCityItem, type ListedCity } from './CountryCityItem';

const TITLE = 7609001;
const TEXT_NONE = 7609004;
const TAB_TEXTS = [7609001, 7609002, 7609003];
/** The list that each tab shows. */
const LISTS = [CountryCityType.SELF_AREA_CITY, CountryCityType.SELF_CITY, CountryCityType.OTHER_AREA_CITY];

class CountryCityTabView extends PopTabView {
  gListPlace: Group;
  private gList: LumScroller;

  constructor() {
    super('skins.countryCityTabView');
    this.touchArea = false;
  }

  protected override configUI(): void {
    this.gList = fillWithList(this.gListPlace, CountryCityItem, 6);
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATA_COUNTRY_VIEW, this.refresh);
    // `HAS_RED_ICON` also comes when a levy can be collected, or when the player has more or less of the money that a
    // levy costs.
    this.listenPerFrame(CountryManager.getInstance(), CountryManager.HAS_RED_ICON, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { campid } = RoleManager.selfPlayerVo;
    const { cities } = CountryManager.getInstance();
    const rows = cities.listOf(LISTS[this.tabIndex]).map((city) => ({ city, isOwn: city.campId === campid }));
    // Cities for which the player can apply, or which he governs, come first.
    showRows(
      this.gList,
      rows.sort((a, b) => Number(concernsPlayer(b)) - Number(concernsPlayer(a))),
      TEXT_NONE,
    );
  }
}

const concernsPlayer = ({ city, isOwn }: ListedCity) =>
  isOwn && (city.cityState === MapState.RUN_FOR || city.masterId === RoleManager.selfPlayerVo.userId);

/** The window with the cities of the player's area, of his nation, and of the rest of the world. */
export class CountryCityView extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override initClasss(): void {
    this.gClass = LISTS.map(() => CountryCityTabView);
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  override active(): void {
    super.active();
    this.appDispatcher(EventName.GET_DATA);
    this.appDispatcher(EventName.MAP_LEVY_LIST_SEND);
  }
}
