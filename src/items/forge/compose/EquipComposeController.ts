/*
 * Connects equipment composing with the game's events and the server. An event opens the window,
 * the send methods turn the player's choice into requests, and both replies end in one shared
 * method that shows the gains. That method then announces the success, which makes the compose
 * page refresh itself.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PropType } from '#core/const/PropType';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import type { Cost } from '#ui/cost/price';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { GetRewardTipsPanel2 } from '#ui/reward/GetRewardTipsPanel2';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { PropManager } from '../../prop/PropManager';
import { CompoundManager } from '../CompoundManager';
import { C_EQUIP_COMPOSE, C_EQUIP_COMPOSE_ALL, M_EQUIP_COMPOSE, M_EQUIP_COMPOSE_ALL } from '../messages';

const MOST_IN_SMALL_PANEL = 4;

export class EquipComposeController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_EQUIP_COMPOSE_PANEL, ({ data }) => this.openPanel(data));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_EQUIP_COMPOSE, this.onComposed, this);
    this.socket.addMsgListener(M_EQUIP_COMPOSE_ALL, this.onComposedAll, this);
  }

  override gameStartCallBack(): void {
    CompoundManager.getInstance().updateCompoundBubbleState();
  }

  sendEquipCompose(tid: number, count: number): void {
    attempt(C_EQUIP_COMPOSE, { tid, count }).until(M_EQUIP_COMPOSE);
  }

  sendEquipComposeAll(type: number): void {
    attempt(C_EQUIP_COMPOSE_ALL, { type }).until(M_EQUIP_COMPOSE_ALL);
  }

  /**
   * An event without data opens the first tab. If mayUse refuses, neither the panel nor the note
   * of its opening happens.
   */
  private openPanel(tab = 0): void {
    if (!mayUse(SystemIconID.EQUIP_COMPOSE)) return;
    PopPanelManager.creatPanel('equipCompose.EquipComposePanel')?.showPanel(tab);
    CompoundManager.getInstance().noteOpened();
  }

  private onComposed({ list }: M_EQUIP_COMPOSE): void {
    // Here the count is an object that holds its number in value, whereas the other reply already
    // fits showGains as it is.
    this.showGains(list.map(({ tid, count }) => ({ tid, count: count.value })));
  }

  private onComposedAll({ list }: M_EQUIP_COMPOSE_ALL): void {
    this.showGains(list);
  }

  private showGains(gains: readonly Cost[]): void {
    const entries = gains.flatMap(({ tid, count }) => {
      const isPiece = PropManager.getInstance().getPropConfigData(tid)?.type === PropType.EQUIP;
      // Equipment is split into single pieces: a gain of 3 equal pieces fills three entries, while
      // 3 of another item stay one entry.
      return isPiece ? Array.from({ length: count }, () => ({ tid, count: 1 })) : { tid, count };
    });
    // Four entries still go to the small panel, five to the other one, and an empty list opens
    // neither.
    if (entries.length > MOST_IN_SMALL_PANEL) GetRewardTipsPanel2.getInstance().show(entries);
    else if (entries.length) GetRewardTipsPanel.show(entries);
    this.dispatcherEvent(EventName.EQUIP_COMPOSE_SUCCESS);
  }
}
