/*
 * Ties each event in `WINDOWS` to a window: the listener creates the window by its name and hands
 * it the report that came as the event's data.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/**
 * Two events may lead to the same window. `as const` keeps the literal strings, so that
 * `EventName[event]` is checked by the compiler.
 */
const WINDOWS = [
  ['OPEN_FIGHT_DETAILS_PANEL', 'warMap.MapFightDetailsPanel'],
  ['OPEN_FIGHT_COUNTRY_DETAILS_PANEL', 'warMap.FightCountryDetailsPanel'],
  ['OPEN_ROYAL_BATTLE_REPORT_PANEL', 'warMap.FightCountryDetailsPanel'],
  ['OPEN_FIELD_BOSS_REPORT_PANEL', 'warMap.MapFieldBossReportPanel'],
  ['OPEN_FIGHT_COLLECT_DETAIL_PANEL', 'warMap.FightCollectDetailView'],
  ['OPEN_FIGHT_MONSTER_DETAIL_PANEL', 'warMap.FightMonsterDetailView'],
  ['OPEN_MAP_FAMOUS_BOSS_REPORT_PANEL', 'warMap.FightMonsterDetailView'],
] as const;

/** Opens a report's details, from its row in the mail or from a shared link. */
export class ReportController extends Controller {
  override listNotification(): void {
    for (const [event, name] of WINDOWS) {
      this.addEventListener(EventName[event], ({ data }) => PopPanelManager.creatPanel(name)?.showPanel(data));
    }
  }
}
