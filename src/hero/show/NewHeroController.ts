import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorType } from '#core/color/ColorType';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { whenCalm } from '#guide/tutorial/popUps';
import { isFighting } from '#guide/tutorial/screen';
import type { PropVo } from '#items/prop/PropVo';
import { RandEventManager } from '#pve/randEvent/RandEventManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroManager } from '../own/HeroManager';
import { HeroSource, UNSHOWN_SOURCES } from '../own/HeroSource';
import { HeroTransformSoul } from '../own/HeroTransformSoul';
import { HeroVo } from '../own/HeroVo';
import { M_HERO_ADD } from '../own/messages';
import type { ShowRequest } from './events';

const [PLAIN, GRAND] = ['HeroNewTipsPanel', 'HeroNewTipsPanel_2'] as const;

interface Waiting {
  readonly heroVo: HeroVo;
  readonly fight: number;
  readonly propVoArr: readonly PropVo[] | null;
  readonly isDefaultQuality: boolean;
}

/** Presents the heroes whom the player wins, one after the other. */
export class NewHeroController extends Controller {
  private gWaitShowGetNewHeroList: Waiting[] = [];

  override listNotification(): void {
    this.addEventListener(EventName.SHOW_GET_NEW_HERO_TIPS, this.onRequest, this);
    this.addEventListener(EventName.SHOW_GET_FAMOUS_HERO_GET_NEW_HERO_TIPS, this.onRequest, this);
    this.addEventListener(EventName.HIDE_NEW_HERO_TIPS, this.onShowOver, this);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_HERO_ADD, this.onHeroTranformSoulHandler, this);
  }

  override clear(): void {
    this.gWaitShowGetNewHeroList = [];
  }

  showGetNewHeroEffect(
    heroVo: HeroVo | null,
    fight = -1,
    propVoArr: readonly PropVo[] | null = null,
    isDefaultQuality = false,
  ): void {
    if (!RandEventManager.getInstance().showGetHero || !heroVo?.heroConfigVo) return;
    this.gWaitShowGetNewHeroList.push({ heroVo, fight, propVoArr, isDefaultQuality });
    this.showNext();
  }

  onHeroTranformSoulHandler(message: M_HERO_ADD): void {
    const { virtualHero, source, transformArr } = new HeroTransformSoul().parseMsg(message);
    if (UNSHOWN_SOURCES.includes(source) || (source === HeroSource.SHOWN_IF_NEW && transformArr.length)) return;
    this.showGetNewHeroEffect(virtualHero, virtualHero.fight, transformArr);
  }

  private onRequest({ data: { id, fight, propArr, isDefaultQuality } }: LumEvent<ShowRequest>): void {
    const hero = HeroManager.getInstance().getOneHeroInfoMsg(id) ?? Object.assign(new HeroVo(), { heroId: id });
    this.showGetNewHeroEffect(hero, fight, propArr, isDefaultQuality);
  }

  /** The next hero waits a frame: the window that sends this event is still open, and he may need the same one. */
  private onShowOver(): void {
    // All windows are being closed, for example after a lost connection. The other heroes are shown when the player is
    // back in the game.
    if (PopPanelManager.getInstance().isClosingAll) whenCalm(this.showAgain);
    else oncePerFrame(this.showNext, this);
  }

  private readonly showAgain = (): void => this.showNext();

  private showNext(): void {
    if ([PLAIN, GRAND].some((name) => PopPanelManager.getPanel(name)?.isPop)) return;
    const [next] = this.gWaitShowGetNewHeroList;
    if (!next) return;
    // He would cover a battle, and one that is just beginning would close his presentation.
    if (isFighting()) {
      whenCalm(this.showAgain);
      return;
    }
    this.gWaitShowGetNewHeroList.shift();
    const { heroVo, fight, propVoArr, isDefaultQuality } = next;
    const { quality } = (isDefaultQuality && heroVo.heroConfigVo) || heroVo;
    const panel = PopPanelManager.creatPanel(quality < ColorType.PURPLE ? PLAIN : GRAND);
    panel?.show(heroVo, fight, propVoArr, isDefaultQuality);
  }
}
