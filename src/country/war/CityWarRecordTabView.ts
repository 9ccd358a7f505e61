/*
 * Shows the nation's wars and the players' city wars in one list, with the nation's rows first.
 * The list draws each record through WarCell, which looks at the class of the record and passes it
 * to one of two child views. Each child view is made on first use and then kept by its cell. The
 * page stores no rows of its own: it reads them from the two managers and names the two bus events
 * that count as changes.
 */
import { type BusEvent, EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { CellSource } from '#engine/list/List';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LiveListPage } from '#ui/window/LivePage';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { CityWarDataVo } from '#warmap/cityWar/CityWarDataVo';
import { CityWarManager } from '#warmap/cityWar/CityWarManager';
import { CityWarRecordItem } from '#warmap/cityWar/CityWarRecordItem';
import { CountryCityVo } from '../nation/CountryCityVo';
import { CountryManager } from '../nation/CountryManager';
import type { NationWarView } from './NationWarView';

const TEXT_NONE = 7609113;
const MARGIN = 31;

type War = CountryCityVo | CityWarDataVo;

class NationWarItem extends BaseContainer {
  gWar: NationWarView;
  gBtnJoin: SimpleButton;
  private gCity: CountryCityVo;

  constructor() {
    super('skins.NationWarItem');
    this.onTap(this.gBtnJoin, () => {
      const pos = { x: this.gCity.cityX, y: this.gCity.cityY };
      PopPanelManager.closeAll();
      GameDispatcher.send(EventName.ENTER_WARFARE_MAP, { pos, showMenu: true });
    });
  }

  setData(city: CountryCityVo): void {
    this.gCity = city;
    // An attackerVo that is set wins. Otherwise the first attacker of the player's own camp is
    // taken, and null makes the view hide its attacking side.
    const attacker =
      city.attackerVo ?? city.attackerVoArray.find(({ campId }) => campId === RoleManager.selfPlayerVo.campid) ?? null;
    const { cityName: name, cityType: type, cityLV: level, campId: camp, cityX: posX, cityY: posY } = city;
    this.gWar.show({ city: { name, type, level, camp, posX, posY }, defendHp: city.defenseSoldierNum, attacker });
  }
}

/** The row of a war, either for a nation's city or for a player's. */
class WarCell extends BaseItemRenderer<War> {
  private gNation?: NationWarItem;
  private gPlayers?: CityWarRecordItem;

  constructor() {
    super('skins.WarCell');
  }

  protected override drawRow(war: War): void {
    // A cell can be drawn again with a record of the other class, so the former child has to go
    // first. Otherwise both views would lie on top of each other.
    this.removeChildren();
    if (war instanceof CountryCityVo) {
      this.gNation ??= new NationWarItem();
      this.addChild(this.gNation).x = MARGIN;
      this.gNation.setData(war);
    } else {
      this.gPlayers ??= new CityWarRecordItem();
      this.addChild(this.gPlayers).x = MARGIN;
      this.gPlayers.setData(war);
    }
  }
}

/** The page with the wars in which the player's nation takes part. */
export class CityWarRecordTabView extends LiveListPage<War> {
  protected get changes(): readonly BusEvent[] {
    return [EventName.UPDATA_COUNTRY_VIEW, EventName.UPDATE_CITYWAR_LIST];
  }

  protected get cell(): CellSource {
    return WarCell;
  }

  protected get rows(): War[] {
    return [...CountryManager.getInstance().countryWarCityList, ...CityWarManager.getInstance().getAllCityWarList()];
  }

  protected get emptyTextId(): number {
    return TEXT_NONE;
  }
}
