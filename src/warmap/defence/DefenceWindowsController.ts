import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { checkCityWallDefengHasOpen } from '#maincity/city/checkCityWallDefengHasOpen';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MapBattleTeamItemType } from '../army/armyRules';

/** Opens the windows about who defends a place. `DefenceController` sends their requests. */
export class DefenceWindowsController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_CITY_WALL_DEFENSE_PANEL, () => {
      if (checkCityWallDefengHasOpen()) PopPanelManager.creatPanel('warMap.MapCityWallPanel')?.open();
    });
    this.addEventListener(EventName.OPEN_MAP_DEFENDING_TEAM_PANEL, ({ data }) => {
      PopPanelManager.creatPanel('warMap.MapDefendingTeamPanel')?.showPanel(data);
    });
    // The window opens only after the answer, since until then the manager holds the army that was shown before. It
    // doesn't open if the player has closed the list of armies meanwhile.
    this.addEventListener(EventName.DEPLOY_DETAIL_UPDATE, () => {
      if (PopPanelManager.getPanel('warMap.CoDefenseArmyPanel')?.isPop)
        PopPanelManager.creatPanel('warMap.DeployDetailPanel')?.showPanel();
    });
    this.addEventListener(EventName.OPEN_MAP_ATTACKED_COMPENSATE_VIEW, ({ data }) => {
      PopPanelManager.creatPanel('warMap.MapAttackedCompensateView')?.show(data);
    });
    this.addEventListener(EventName.OPEN_SELECT_BATTLE_TEAM_PANEL, ({ data }) => {
      const panel = PopPanelManager.creatPanel('warMap.SelectBattleTeamNewPanel');
      const { type = MapBattleTeamItemType.FIGHT, posX = 0, posY = 0, playerId = '' } = data ?? {};
      if (type === MapBattleTeamItemType.CO_DEFENSE) panel?.setCoDefenseTarget({ playerId });
      else if (data && type === MapBattleTeamItemType.FIGHT) panel?.setAttackTarget({ posX, posY });
      else panel?.setDefault();
      panel?.open();
    });
  }
}
