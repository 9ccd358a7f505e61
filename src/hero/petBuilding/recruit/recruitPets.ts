/*
 * Sends recruit orders and explains reward items. An order goes out at once if the tickets suffice
 * or a single recruit is free; otherwise `offerGold` receives a callback that checks the gold
 * limit before it sends the same order.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { NoAlertType } from '#core/const/NoAlertType';
import { attempt } from '#core/wire/Attempt';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { offerGold } from '../../party/paying';
import { PetManager } from '../../pet/PetManager';
import { M_PET_RECRUIT } from '../messages';
import { PetRecruitManager } from './PetRecruitManager';

const TEXT_BUY_TICKETS = 50120;
const TEXT_LIMIT_REACHED = 14381;
const TEXT_LIMIT_TOO_NEAR = 14382;

/** Recruits one pet or ten. If tickets are missing, the player is asked whether he wants to pay gold instead. */
export function recruitPets(times: number): void {
  const recruit = PetRecruitManager.getInstance();
  const { costItemId, costPrice1, costPrice2, maxGoldTimes } = recruit.config;
  const isSingle = times === 1;
  // For 10 recruits with 7 tickets this is 3; with 12 tickets it is -2, and nothing needs to be
  // bought.
  const missing = times - recruit.tickets;
  const send = () => attempt(EventName.SEND_PET_RECRUIT, times).until(M_PET_RECRUIT);
  if (missing <= 0 || (isSingle && recruit.isFree)) {
    send();
    return;
  }
  const pay = () => {
    // Computed when the player agrees, as `goldTimes` may have changed since the offer. With a
    // limit of 50 and 48 used, 2 are left: 3 missing tickets are too many, and the message says
    // the limit is too near. With 0 left it says the limit is reached.
    const left = maxGoldTimes - recruit.goldTimes;
    if (missing <= left) send();
    else Message.say(left > 0 ? TEXT_LIMIT_TOO_NEAR : TEXT_LIMIT_REACHED);
  };
  const kind = isSingle ? NoAlertType.PET_RECRUIT_1_TIMES : NoAlertType.PET_RECRUIT_10_TIMES;
  offerGold({ tid: costItemId, missing, each: isSingle ? costPrice1 : costPrice2 }, kind, TEXT_BUY_TICKETS, pay);
}

/** Opens the details of a pet for its card, and the tips for any other item. */
export function explainReward({ propVo: vo }: PropGrid): void {
  // An empty grid has nothing to explain.
  if (!vo) return;
  const pets = PetManager.getInstance();
  const kind = pets.kindOfCard(vo.tid);
  if (kind) GameDispatcher.send(EventName.OPEN_PET_DETAIL_VIEW, { vo: pets.getShowPetVo(kind), list: [] });
  else
    GameDispatcher.send(EventName.TIPS_SHOW_PROP_TIPS_BY_VO, {
      vo,
      showCost: false,
      showEquipBtn: false,
      isHeroCardTips: true,
      isShowGodEquipBtn: true,
    });
}
