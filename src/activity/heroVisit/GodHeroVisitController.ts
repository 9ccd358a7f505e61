/*
 * Hands the server's gift list and claim answers to the manager and sends the player's claims. An
 * answer first updates the state of its day, then its awards are shown.
 */
import { Controller } from '#core/bus/Controller';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { GodHeroVisitManager } from './GodHeroVisitManager';
import { C_GOD_HERO_VISIT_TAKE, M_GOD_HERO_VISIT_INFO, M_GOD_HERO_VISIT_TAKE } from './messages';

const visit = () => GodHeroVisitManager.getInstance();

export class GodHeroVisitController extends Controller {
  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_GOD_HERO_VISIT_INFO, (info) => visit().initGodHeroVisitInfo(info));
    this.socket.addMsgListener(M_GOD_HERO_VISIT_TAKE, (answer) => {
      visit().takeGodHeroVisitAward(answer);
      // Entries with a `tid` of 0 are dropped, so the panel gets real items only.
      GetRewardTipsPanel.show(answer.awardList.filter(({ tid }) => tid));
    });
  }

  sendTakeAwardCMD(day: number): void {
    attempt(C_GOD_HERO_VISIT_TAKE, { day }).until(M_GOD_HERO_VISIT_TAKE);
  }
}
