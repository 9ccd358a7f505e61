/*
 * Turns two bus events into windows: each handler has the panel created by its name and, if there
 * is one, shows it for the team in the event's data, with the city or the present hero.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/** Opens the team window of the campaign and its choice of heroes. */
export class HeroTeamController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_HERO_BATTLE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('hero.HeroBattleListPanel')?.showPanel(data.embattleId, data.cityId),
    );
    this.addEventListener(EventName.OPEN_SELECT_HERO_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('hero.HeroSelectPanel')?.showPanel(data.embattleId, data.heroId),
    );
  }
}
