import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroVo } from '../own/HeroVo';
import { M_HERO_DETAIL, M_VIEW_OTHER_HERO } from '../own/messages';
import { PanelTabType } from './PanelTabType';

/** Opens the windows that show a single hero. */
export class HeroInfoController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.SHOW_HERO_PANEL, ({ data }) => {
      const [tab, heroId] = data ?? [PanelTabType.HERO_INFO_TAB];
      PopPanelManager.creatPanel('hero.HeroInfoPanel')?.showPanel(tab, [heroId]);
    });
    this.addEventListener(EventName.OPEN_HERO_SELECT_EQUIP, ({ data }) =>
      PopPanelManager.creatPanel('hero.HeroEquipSelectPanel')?.show(data),
    );
    this.addEventListener(EventName.OPEN_HERO_PROPERTY_VIEW, ({ data }) =>
      PopPanelManager.creatPanel('hero.HeroPropertyView')?.show(data),
    );
    this.addEventListener(EventName.OPEN_HERO_ATTR_DETAIL_PANEL, ({ data }) => this.showDetail(data));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_VIEW_OTHER_HERO, ({ hero }) =>
      PopPanelManager.creatPanel('hero.OtherHeroInfoPanel')?.show(new HeroVo().setData(hero)),
    );
  }

  /**
   * Waits for the answer, since the stored details may be another hero's. By then, the player may have turned to the
   * next hero or closed the window.
   */
  private showDetail(heroId: number): void {
    attempt(EventName.SEND_HERO_DETAIL, heroId)
      .until(M_HERO_DETAIL, (detail) => detail.heroId === heroId)
      .done(() => {
        const window = PopPanelManager.getPanel('hero.HeroInfoPanel');
        if (window?.isOnTop && window.heroId === heroId) PopPanelManager.creatPanel('hero.HeroAttrDetailPanel', true);
      });
  }
}
