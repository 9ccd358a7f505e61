/*
 * Carries dragon soul actions between the event bus, the server and DragonSoulManager. Open events
 * create panels, and send events become requests; all but the quench preview go through attempt,
 * which is told what ends its wait. Socket listeners pass answers to the manager, or turn the raw
 * prop message into a PropVo with propOf and put it back on the bus for the panels. Composing is
 * handled where its request is made, because the ids that were sent are needed again when the
 * answer comes.
 */
import { Controller } from '#core/bus/Controller';
import { type BusData, EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { HeroManager } from '#hero/own/HeroManager';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { PropMsgVo } from '../prop/messages';
import { propOf } from '../prop/propOf';
import { DragonSoulManager } from './DragonSoulManager';
import {
  C_DRAGON_SOUL_COMPOSE,
  C_DRAGON_SOUL_COMPOSE_AWARD_GET,
  C_DRAGON_SOUL_QUENCH,
  C_DRAGON_SOUL_QUENCH_VIEW,
  C_DRAGON_SOUL_REBUILD,
  C_DRAGON_SOUL_REBUILD_SAVE,
  C_DRAGON_SOUL_WEAR,
  M_DRAGON_SOUL_COMPOSE,
  M_DRAGON_SOUL_COMPOSE_AWARD_GET,
  M_DRAGON_SOUL_INFO,
  M_DRAGON_SOUL_QUENCH,
  M_DRAGON_SOUL_QUENCH_VIEW,
  M_DRAGON_SOUL_REBUILD,
  M_DRAGON_SOUL_REBUILD_SAVE,
} from './messages';

const TEXT_COMPOSED = 14564;
const TEXT_FAILED = 14606;

/**
 * Both functions are taken off the manager object, so they run without it as their this.
 */
const { creatPanel, closePanel } = PopPanelManager;
const manager = () => DragonSoulManager.getInstance();

/**
 * An empty list opens no panel, so callers can pass on whatever the server sent.
 */
function showAwards(awards: readonly PropMsgVo[]): void {
  if (awards.length) GetRewardTipsPanel.show(awards.map(propOf));
}

export class DragonSoulController extends Controller {
  override listNotification(): void {
    // If creatPanel gives back nothing, the optional call skips the showing and the event has no
    // further effect.
    this.addEventListener(EventName.OPEN_DRAGON_SOUL_WEAR_PANEL, ({ data: { pos, heroId, propVo } }) =>
      creatPanel('dragonSoul.DragonSoulWearPanel')?.show(pos, heroId, propVo),
    );
    this.addEventListener(EventName.OPEN_DRAGON_SOUL_SKILL_VIEW_PANEL, () =>
      creatPanel('dragonSoul.DragonSoulSkillViewPanel')?.showPanel(0),
    );
    this.addEventListener(EventName.OPEN_DRAGON_SOUL_COMPOSE_AWARD_PANEL, () =>
      creatPanel('dragonSoul.DragonSoulComposeAwardPanel', true),
    );
    this.addEventListener(EventName.OPEN_DRAGON_SOUL_QUENCH_PANEL, ({ data }) =>
      creatPanel('dragonSoul.DragonSoulQuenchPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.OPEN_DRAGON_SOUL_QUENCH_VIEW_PANEL, ({ data }) =>
      creatPanel('dragonSoul.DragonSoulQuenchViewPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.OPEN_DRAGON_SOUL_REBUILD_PANEL, ({ data }) =>
      creatPanel('dragonSoul.DragonSoulRebuildPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.SEND_DRAGON_SOUL_WEAR, ({ data }) => this.wear(data));
    this.addEventListener(EventName.SEND_DRAGON_SOUL_COMPOSE, () => {
      // Read once here, so that the answer is settled against the souls that were sent and not
      // against the choice at that later moment.
      const itemIds = manager().selectDragonSoulList;
      attempt(C_DRAGON_SOUL_COMPOSE, { itemIds })
        .until(M_DRAGON_SOUL_COMPOSE)
        .done((result) => this.onComposed(itemIds, result));
    });
    this.addEventListener(EventName.SEND_DRAGON_SOUL_COMPOSE_AWARD_GET, () =>
      attempt(C_DRAGON_SOUL_COMPOSE_AWARD_GET).until(M_DRAGON_SOUL_COMPOSE_AWARD_GET),
    );
    // The request carries the luck flag as a number: true becomes 1 and false becomes 0.
    this.addEventListener(EventName.SEND_DRAGON_SOUL_REBUILD, ({ data }) =>
      attempt(C_DRAGON_SOUL_REBUILD, { ...data, isLucky: Number(data.isLucky) }).until(M_DRAGON_SOUL_REBUILD),
    );
    this.addEventListener(EventName.SEND_DRAGON_SOUL_REBUILD_SAVE, ({ data }) =>
      attempt(C_DRAGON_SOUL_REBUILD_SAVE, data).until(M_DRAGON_SOUL_REBUILD_SAVE),
    );
    // This request goes straight to the socket. The quench panel does its own waiting, for the bus
    // event that the answer is turned into.
    this.addEventListener(EventName.SEND_DRAGON_SOUL_QUENCH_VIEW, ({ data }) =>
      this.socket.request(C_DRAGON_SOUL_QUENCH_VIEW, data),
    );
    this.addEventListener(EventName.SEND_DRAGON_SOUL_QUENCH, ({ data }) =>
      attempt(C_DRAGON_SOUL_QUENCH, data).until(M_DRAGON_SOUL_QUENCH),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(M_DRAGON_SOUL_INFO, (info) => manager().updateInfo(info));
    // Passed as a method and not as an arrow function, so its this has to be given along.
    socket.addMsgListener(M_DRAGON_SOUL_COMPOSE_AWARD_GET, this.onAward, this);
    socket.addMsgListener(M_DRAGON_SOUL_QUENCH, (result) => manager().updateQuench(result));
    // This soul and the two below are not stored in the manager. Listeners get them only as the
    // data of the event.
    socket.addMsgListener(M_DRAGON_SOUL_QUENCH_VIEW, ({ soul }) =>
      this.dispatcherEvent(EventName.DRAGON_SOUL_QUENCH_VIEW, propOf(soul)),
    );
    socket.addMsgListener(M_DRAGON_SOUL_REBUILD, ({ soul }) =>
      this.dispatcherEvent(EventName.DRAGON_SOUL_REBUILD, propOf(soul)),
    );
    socket.addMsgListener(M_DRAGON_SOUL_REBUILD_SAVE, ({ soul }) =>
      this.dispatcherEvent(EventName.DRAGON_SOUL_REBUILD_SAVE, propOf(soul)),
    );
  }

  /**
   * The wait ends on the state of the hero and not on an answer message: each hero update is
   * checked until the slot holds the wanted soul. An itemId of 0 means an empty slot, so taking a
   * soul off is done once the slot has none. With itemId 52 it is done once the soul there has id
   * 52.
   */
  private wear({ itemId = 0, oldHeroId = 0, ...place }: BusData['SEND_DRAGON_SOUL_WEAR']): void {
    const heroes = HeroManager.getInstance();
    attempt(C_DRAGON_SOUL_WEAR, { ...place, itemId, oldHeroId }).until(
      heroes,
      EventName.HERO_MSG_VO_UPDATE,
      () => (heroes.getHeroDragonSoul(place.heroId, place.pos)?.id ?? 0) === itemId,
    );
  }

  /**
   * Settles one compose. Awards are shown whether it succeeded or not, as far as the list has any.
   * If souls 4 and 7 were used and the choice is now 7 and 9, only 9 stays chosen.
   */
  private onComposed(used: readonly number[], result: M_DRAGON_SOUL_COMPOSE): void {
    const success = result.success.value === 1;
    Message.say(success ? TEXT_COMPOSED : TEXT_FAILED);
    showAwards(result.awardList);
    // The player may have chosen other souls meanwhile, so only the used ones leave the choice.
    manager().selectDragonSoulList = manager().selectDragonSoulList.filter((id) => !used.includes(id));
    // Sent after the choice has been cut down, so that listeners who read the list no longer find
    // the used souls in it.
    this.dispatcherEvent(EventName.DRAGON_SOUL_COMPOSE_COMPLETE, { success });
  }

  /**
   * Runs for each award answer from the socket. The award window is closed before the event goes
   * out.
   */
  private onAward({ awardList }: M_DRAGON_SOUL_COMPOSE_AWARD_GET): void {
    showAwards(awardList);
    closePanel('dragonSoul.DragonSoulComposeAwardPanel');
    this.dispatcherEvent(EventName.DRAGON_SOUL_COMPOSE_AWARD_GET);
  }
}
