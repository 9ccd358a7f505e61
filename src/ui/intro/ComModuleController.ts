/*
 * Turns four bus events into windows, which `PopPanelManager` creates by name. The handlers pass
 * the data of the event on to the window and do nothing more if none is returned. For an
 * introduction, `ComModuleManager` is asked first, because the number of tabs decides which window
 * is used.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { GameManager } from '#core/state/GameManager';
import { PopPanelManager } from '../window/PopPanelManager';
import { ComModuleManager } from './ComModuleManager';
import type { FunIntroductionType } from './FunIntroductionType';

/** Opens windows that several features use. */
export class ComModuleController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_COM_FUNINTRODUCT_PANEL, this.onIntroduce, this);
    this.addEventListener(EventName.OPEN_COM_BATTLE_BOSS_DETAIL, ({ data }) => {
      // On a slow line a battle may have begun since the player asked for the details.
      if (!GameManager.getInstance().isFight) PopPanelManager.creatPanel('BattleBossDetailsView')?.open(data);
    });
    this.addEventListener(EventName.OPEN_COM_SELECT_HERO, ({ data }) =>
      PopPanelManager.creatPanel('ComSelectHeroPanel')?.showPanel(data.embattleId, data.heroId),
    );
    this.addEventListener(EventName.OPEN_COM_EMBATTLE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('ComEmbattlePanel')?.showPanel(data.EmbattleId, data.data),
    );
  }

  private onIntroduce({ data: type }: LumEvent<FunIntroductionType>): void {
    // A type without an introduction counts as 0 tabs, just like an introduction without entries,
    // and opens nothing.
    const tabs = ComModuleManager.getInstance().getFunIntroducePanelVoByType(type)?.tabDataList.length ?? 0;
    if (!tabs) return;
    // One tab gets the plain panel, which has no tab bar; two or more get the one with tabs.
    const name = tabs > 1 ? 'FunIntroductionTabPanel' : 'FunIntroductionPanel';
    PopPanelManager.creatPanel(name)?.showPanel(type);
  }
}
