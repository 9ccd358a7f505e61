/*
 * Connects the bus events of soul weapons with their windows and with the server. The three
 * opening events create a window by its registered name and fill it, and the upgrade event sends a
 * request.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroController } from '../own/HeroController';
import { C_HERO_SOUL_WEAPON_UP } from './messages';

const { creatPanel } = PopPanelManager;

export class SoulWeaponsController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_SOUL_WEAPONS_TIP_VIEW, ({ data }) =>
      creatPanel('SoulWeaponTip', true)?.setData(data.vo, data.boolean),
    );
    this.addEventListener(EventName.OPEN_SOUL_WEAPONS_AWAKEN_PANEL, ({ data }) =>
      creatPanel('SoulWeaponsAwakenPanel', true)?.setData(data.vo),
    );
    this.addEventListener(EventName.OPEN_SOUL_WEAPONS_STRENGH_PANEL, ({ data }) =>
      creatPanel('SoulWeaponStrengPanel', true)?.setData(data.id),
    );
    this.addEventListener(EventName.REQUEST_SOUL_WEAPONS_UPGRADE, ({ data }) => this.sendSoulWeaponsCMD(data));
  }

  sendSoulWeaponsCMD(heroId: number): void {
    // The materials are read at the moment of sending, so the picks must still be in place when
    // the upgrade event is dispatched.
    this.socket.request(C_HERO_SOUL_WEAPON_UP, { heroId, ...HeroController.getInstance().pickedMaterials() });
  }
}
