import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { whenFree } from '#guide/tutorial/popUps';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/** Opens the windows about what stands on a tile. */
export class MapPointController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_MAP_MONSTER_PANEL, ({ data }) => {
      PopPanelManager.creatPanel('warMap.MapMonsterPanel')?.showPanel(data);
    });
    this.addEventListener(EventName.OPEN_MAP_OUTPUT_PANEL, ({ data }) => {
      PopPanelManager.creatPanel('warMap.MapOutputPanel')?.showPanel(data);
    });
    this.addEventListener(EventName.OPEN_MAP_VILLAGE_DETAIL_PANEL, ({ data }) => {
      PopPanelManager.creatPanel('warMap.MapVillageDetailView')?.showPanel(data);
    });
    this.addEventListener(EventName.OPEN_MAP_SPECIAL_RESOURCE_PANEL, ({ data }) => {
      PopPanelManager.creatPanel('warMap.MapSpecialResourcePanel')?.showPanel(data);
    });
    this.addEventListener(EventName.OPEN_TREASURE_BOX_AWARD_PANEL, ({ data }) => {
      // The box opens when the army arrives. If the player is in a battle then, the window waits until it is over.
      whenFree(() => PopPanelManager.creatPanel('warMap.MapTreasureBoxAwardPanel')?.showPanel(data.level, data.awards));
    });
  }
}
