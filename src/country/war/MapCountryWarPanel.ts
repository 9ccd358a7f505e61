/*
 * Shows the war for one city of the map and offers the action that suits the player's side.
 * showPanel sets the city, and the answer to the controller's request fills the shared
 * countryWarVo, whose event runs refresh. The text, the button and the tap all use `standing`,
 * which is worked out anew on each read, so a tap follows the latest data.
 */
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { GameSocket } from '#core/wire/GameSocket';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareManager } from '#warmap/army/WarfareManager';
import type { MapVo } from '#warmap/tile/MapVo';
import { isOwnedCapital } from '../city/cityLooks';
import { CountryManager } from '../nation/CountryManager';
import { C_MAP_DECLARE_WAR, C_MAP_NATION_DATA, M_MAP_MSG } from './messages';
import type { NationWarView } from './NationWarView';
import { tellWarLimit, WarLimit } from './tellWarLimit';

const TITLE = 7609101;
const TEXT_DECLARE = 7609105;
const TEXT_ATTACK = 7609106;
const TEXT_DEFEND = 7609107;
const TIP_TEXTS = {
  declare: 7609108,
  attack: 7609109,
  defend: 7609110,
  safe: 7609111,
  foreign: 7609112,
  capital: 32462,
};

/** The window for the war for a nation's city. The player declares the war, or sends an army. */
export class MapCountryWarPanel extends PopPanel {
  gWar: NationWarView;
  gTxtTip: Label;
  gBtnAct: SimpleButton;
  private gCity: MapVo;

  constructor() {
    super('skins.mapCountryWarPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  private get standing(): keyof typeof TIP_TEXTS {
    const { posX, posY, camp } = this.gCity;
    const { campid } = RoleManager.selfPlayerVo;
    const attackers = WarfareManager.getInstance().countryWarVo.attackerVoArray;
    // The order of these checks matters. The player's own city is settled first, and an attack by
    // the player's nation comes before the test for a capital. For a city of camp 2 that only camp
    // 3 attacks, a player of camp 1 gets 'capital' if it is an owned capital, and else 'foreign'.
    if (camp === campid) return attackers.length ? 'defend' : 'safe';
    if (attackers.some(({ campId }) => campId === campid)) return 'attack';
    if (isOwnedCapital(posX, posY, camp)) return 'capital';
    return attackers.length ? 'foreign' : 'declare';
  }

  protected override configUI(): void {
    this.onTap(this.gBtnAct, this.act);
  }

  showPanel(city: MapVo): void {
    // The manager may still have another city's data, so these parts stay hidden until the answer arrives.
    if (!this.isPop || city !== this.gCity) this.gWar.visible = this.gTxtTip.visible = this.gBtnAct.visible = false;
    // The comparison above needs the former city, so this comes after it. The same object in an
    // open window keeps its parts visible.
    this.gCity = city;
    if (!this.isPop) this.open();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.MAP_COUNTRY_WAR_UPDATE, this.refresh);
    // The event doesn't redraw anything itself. It asks for fresh data, and the answer leads to
    // refresh.
    this.listen(EventName.UPDATA_COUNTRY_VIEW, () =>
      GameSocket.getInstance().request(C_MAP_NATION_DATA, { posX: this.gCity.posX, posY: this.gCity.posY }),
    );
  }

  private refresh(): void {
    const { standing } = this;
    const { mapName: name, type, level, camp, posX, posY } = this.gCity;
    const { attackerVoArray, attackerVo, defendHp } = WarfareManager.getInstance().countryWarVo;
    this.gWar.visible = this.gTxtTip.visible = true;
    // countryWarVo holds an attacker object even when nobody attacks, so the length of the array
    // decides whether the view gets null.
    this.gWar.show({
      city: { name, type, level, camp, posX, posY },
      defendHp,
      attacker: attackerVoArray.length ? attackerVo : null,
    });
    this.gTxtTip.textId = TIP_TEXTS[standing];
    const labels: Partial<Record<typeof standing, number>> = {
      declare: TEXT_DECLARE,
      attack: TEXT_ATTACK,
      defend: TEXT_DEFEND,
    };
    // The standings without an action have no entry, so the label is undefined and the button
    // disappears.
    const label = labels[standing];
    this.gBtnAct.visible = label !== undefined;
    if (label) this.gBtnAct.textId = label;
  }

  private act(): void {
    const { posX, posY, camp } = this.gCity;
    if (this.standing === 'declare') {
      // If the player's nation already has a war that rules this one out, the player is told the
      // limit instead: ON_NEUTRALS for camp 0 and ON_NATIONS for the others.
      if (CountryManager.getInstance().getMyCountryWarVo(this.gCity))
        tellWarLimit(camp ? WarLimit.ON_NATIONS : WarLimit.ON_NEUTRALS);
      else attempt(C_MAP_DECLARE_WAR, { posX, posY }).until(M_MAP_MSG);
      return;
    }
    // The event below carries no city, so the target has to be set before it is sent.
    WarfareManager.getInstance().targetMapVo = this.gCity;
    this.close();
    this.appDispatcher(EventName.OPEN_MAP_EMBATTLE_PANEL);
  }
}
