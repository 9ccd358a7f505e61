import { Controller } from '#core/bus/Controller';
import { type BusData, EventName } from '#core/bus/EventName';
import { filled } from '#core/wire/values';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MapEmbattleCmdVo } from '#warmap/army/messages';
import { CONTEST_ARMIES } from '../data/constants';
import {
  C_ZHENGBA_ARMY_DEPLOY,
  C_ZHENGBA_HP_AUTO_RECOVER,
  M_ZHENGBA_ARMY_DEPLOY,
  M_ZHENGBA_HP_AUTO_RECOVER,
} from '../data/messages';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { AutoRecover } from './AutoRecover';

export class ZhengbaEmbattleController extends Controller {
  /** One switch for all four armies. The server keeps it, and tells it at the login. */
  mapEmbattleAutoAddSoldier = false;

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_ZHENGBA_EMBATTLE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('ZhengbaEmbattlePanel')?.showPanel(data.embattleId),
    );
    this.addEventListener(EventName.SEND_ZHENGBA_EMBATTLE, ({ data }) => this.onSendArmyDeployHandler(data));
    this.addEventListener(EventName.SEND_ZHENGBA_HP_AUTO_RECOVER, ({ data: state }) =>
      this.socket.request(C_ZHENGBA_HP_AUTO_RECOVER, { state }),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_ZHENGBA_ARMY_DEPLOY, ({ embattleId }) => {
      const map = ZhengbaManager.getInstance();
      const army = map.getArmyInfo(embattleId.value);
      if (army) map.checkEmbattleListPetVo(army, CONTEST_ARMIES);
    });
    this.socket.addMsgListener(M_ZHENGBA_HP_AUTO_RECOVER, ({ state }) => {
      this.mapEmbattleAutoAddSoldier = state.value === AutoRecover.ON;
    });
  }

  override clear(): void {
    this.mapEmbattleAutoAddSoldier = false;
  }

  private onSendArmyDeployHandler(army: BusData['SEND_ZHENGBA_EMBATTLE']): void {
    this.socket.request(C_ZHENGBA_ARMY_DEPLOY, {
      embattleId: army.embattleId,
      godWeaponId: army.godWeaponId ?? 0,
      heroList: army.heroIds.map((heroId, at) => filled(MapEmbattleCmdVo, { place: at + 1, heroId })),
      petPosList: army.petlist.map((pet) => pet.toCommand()),
    });
  }
}
