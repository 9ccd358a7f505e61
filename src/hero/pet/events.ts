import type { StarObstacle } from './PetManager';
import type { PetQueuePosVo } from './PetQueuePosVo';
import type { PetQueueVo } from './PetQueueVo';
import type { PetVo } from './PetVo';
import type { PetSelVo } from './queue/PetSelVo';

declare module '#core/bus/EventName' {
  interface BusData {
    PET_LIST_UPDATE: undefined;
    PET_ADD: undefined;
    PET_DEL: undefined;
    PET_UPDATE_RED_TIPS: undefined;
    PET_QUEUE_UPDATE: undefined;
    /** Sent when the player must read why a pet can't get its next star. */
    PET_UP_STAR_HINDERED: StarObstacle;
    SEND_PET_UP_STAR: number;
    /** `list` has the pets to which the arrows turn. */
    OPEN_PET_DETAIL_VIEW: { vo: PetVo; list: readonly PetVo[] };
    OPEN_PET_SHOWALL_VIEW: undefined;
    HIDE_PET_NEW_TIP: undefined;
    PetHeadItemClickEvent: PetVo;
    PET_SHOWALL_HEAD_CLICK_EVENT: PetVo;
    pet_Em_ITEM_CLICK_EVENT: PetSelVo;
    pet_Em_UPDATE_ITEM_SELECT_EVENT: undefined;
    SHOW_PET_EMBATTLE_QUEUE: {
      type: number;
      list: readonly PetQueuePosVo[];
      embattleId: number;
      embattleType: number;
      embattleIdList: readonly number[];
    };
    /** `queueId` 0 is the team that the player is arranging. */
    PET_SAVE_EMBATTLE_ADJUST: { queueId: number; list: PetQueuePosVo[] };
    PET_SELECT_SAVE_QUEUE: PetQueueVo;
    /** Saves the present arrangement in the queue with this id. */
    PET_OVERWRITE_QUEUE: number;
    OPEN_PET_QUEUE_RENAME: number;
  }
}
