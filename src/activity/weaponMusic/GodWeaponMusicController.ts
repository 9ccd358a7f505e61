/*
 * Links the weapon music events and messages to the manager and the box window. A claim goes out
 * as a request, and its answer first updates the manager and then shows the awards.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GodWeaponMusicManager } from './GodWeaponMusicManager';
import {
  C_GODWEAPON_MUSIC_GET_AWARD,
  M_GODWEAPON_MUSIC_CFG,
  M_GODWEAPON_MUSIC_GET_AWARD,
  M_GODWEAPON_MUSIC_INFO,
  M_GODWEAPON_MUSIC_TOTAL_SCORE,
} from './messages';

export class GodWeaponMusicController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_GOD_WEAPON_MUSIC_BOX_PANEL, ({ data: id }) =>
      PopPanelManager.creatPanel('GodWeaponMusicBoxPanel')?.setData(id),
    );
    // The attempt lasts until the answer for this very box, so one for another box doesn't end it.
    // The id in the answer is an Int16 object, so its value is compared.
    this.addEventListener(EventName.REQUEST_GET_GOD_WEAPON_MUSIC_STAGE_AWARD, ({ data }) =>
      attempt(C_GODWEAPON_MUSIC_GET_AWARD, data).until(M_GODWEAPON_MUSIC_GET_AWARD, ({ id }) => id.value === data.id),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const manager = GodWeaponMusicManager.getInstance();
    socket.addMsgListener(M_GODWEAPON_MUSIC_CFG, manager.onGodWeaponMusicCfgHandler, manager);
    socket.addMsgListener(M_GODWEAPON_MUSIC_INFO, manager.onGodWeaponMusicInfoHandler, manager);
    socket.addMsgListener(M_GODWEAPON_MUSIC_TOTAL_SCORE, manager.onGodWeaponMusicTotalScoreHandler, manager);
    socket.addMsgListener(M_GODWEAPON_MUSIC_GET_AWARD, (message) => {
      // A refused claim shows its reason and must stop here, or the manager would count the box as
      // claimed.
      if (message.errorCode) {
        Message.say(message.errorCode);
        return;
      }
      manager.onGodWeaponMusicGetAwardHandler(message);
      GetRewardTipsPanel.show(message.awards);
    });
  }
}
