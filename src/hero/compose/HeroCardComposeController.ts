/*
 * Links the compose page with the server. Requests from the bus become commands, and score
 * messages go straight to HeroCardComposeManager. The answer to a compose is held back for a
 * moment before the reward and HERO_CARD_COMPOSE_RESULT are given out, and that event ends the
 * attempts waiting for it.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { filled } from '#core/wire/values';
import { stopTweens, tween } from '#engine/time/tween';
import { BagManager } from '#items/bag/BagManager';
import { PropBaseCmdVo } from '#items/prop/messages';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroCardComposeManager } from './HeroCardComposeManager';
import {
  C_HERO_SOUL_COMPOSE,
  C_HERO_SOUL_COMPOSE_DRAW,
  M_HERO_SOUL_COMPOSE,
  M_HERO_SOUL_COMPOSE_SCORE_DRAW,
  M_HERO_SOUL_COMPOSE_SCORE_INFO,
  M_HERO_SOUL_COMPOSE_SCORE_UPDATE,
} from './messages';

const PREVIEW = 'heroCardCompose.HeroCardAwardPreView';
/** Milliseconds before the result is shown, so that the page's flash can be seen. */
const RESULT_DELAY = 400;

export class HeroCardComposeController extends Controller {
  /**
   * Serves only as the target of the delay's tween, so that clear() can stop it.
   */
  private readonly pending = {};

  override listNotification(): void {
    this.addEventListener(EventName.REQ_SOUL_COMPOSE, ({ data: { id, list } }) => {
      // Each chosen card is its own entry with a count of 1, so two copies of a card make two
      // entries.
      const cards = list.map(({ propVo: { tid } }) => filled(PropBaseCmdVo, { tid, count: 1 }));
      // The attempt waits for the event and not for the server's message, so it also covers the
      // delay before the result is shown.
      attempt(C_HERO_SOUL_COMPOSE, { id, item_list: cards }).until(EventName.HERO_CARD_COMPOSE_RESULT);
    });
    this.addEventListener(EventName.REQ_SOUL_COMPOSE_SCORE_AWARD, ({ data }) =>
      attempt(C_HERO_SOUL_COMPOSE_DRAW, data).until(M_HERO_SOUL_COMPOSE_SCORE_DRAW),
    );
    this.addEventListener(EventName.OPEN_HERO_CARD_COMPOSE_PRE, ({ data }) => {
      const preview = PopPanelManager.creatPanel(PREVIEW);
      // The same request closes the preview if it is already open.
      if (preview?.isPop) preview.close();
      else preview?.showPanel(data.country, data.color);
    });
    // A change in the bag can make a recipe ready or take its cards away, so the flags are
    // announced as possibly changed.
    BagManager.getInstance().addEventListener(BagManager.UPDATE, () =>
      HeroCardComposeManager.getInstance().checkFlag(),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const manager = HeroCardComposeManager.getInstance();
    socket.addMsgListener(M_HERO_SOUL_COMPOSE_SCORE_INFO, manager.updateScore, manager);
    socket.addMsgListener(M_HERO_SOUL_COMPOSE_SCORE_UPDATE, manager.updateScoreInfo, manager);
    socket.addMsgListener(M_HERO_SOUL_COMPOSE_SCORE_DRAW, ({ award_list }) => GetRewardTipsPanel.show(award_list));
    socket.addMsgListener(M_HERO_SOUL_COMPOSE, ({ award_list }) => {
      tween(this.pending)
        .wait(RESULT_DELAY)
        .call(() => {
          GetRewardTipsPanel.show(award_list);
          // Sent after the reward is shown. The page waits for it before it empties the used
          // slots.
          this.dispatcherEvent(EventName.HERO_CARD_COMPOSE_RESULT);
        });
    });
  }

  override clear(): void {
    // A result still waiting is dropped, so neither its reward panel nor its event comes after the
    // clearing.
    stopTweens(this.pending);
  }
}
