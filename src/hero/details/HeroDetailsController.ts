/*
 * Answers the two events that ask for a hero's details. The first leads to the hero's info tab if
 * the player owns him, and otherwise does the same as the second, which opens the details window
 * with his config row. Events without data are ignored.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { PanelTabType } from '../info/PanelTabType';
import { HeroManager } from '../own/HeroManager';
import type { DetailsRequest } from './events';

const DETAILS = 'heroPub.HeroDetailsView';

export class HeroDetailsController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.SHOW_HERODETAILS_PANEL, ({ data }) => data && this.showOwnOrDetails(data));
    this.addEventListener(EventName.SHOW_HERODETAILS_PANEL2, ({ data }) => data && this.showDetails(data));
  }

  private showOwnOrDetails(request: DetailsRequest): void {
    const { id } = request.currentHeroVo;
    if (!HeroManager.getInstance().checkHasHeroId(id)) {
      this.showDetails(request);
      return;
    }
    // The request may come while the details window is open, and the info tab takes its place.
    PopPanelManager.closePanel(DETAILS);
    this.dispatcherEvent(EventName.SHOW_HERO_PANEL, [PanelTabType.HERO_INFO_TAB, id]);
  }

  private showDetails({ currentHeroVo, heroArr }: DetailsRequest): void {
    const hero = HeroManager.getInstance().getHeroConfigData(currentHeroVo.id);
    // An id without a config row opens nothing.
    if (hero) PopPanelManager.creatPanel(DETAILS)?.showPanel(hero, heroArr);
  }
}
