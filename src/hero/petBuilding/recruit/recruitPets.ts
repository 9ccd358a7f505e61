import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { AlertII } from '#ui/alert/AlertII';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { itemOf } from '../../party/paying';
import { PetManager } from '../../pet/PetManager';
import { M_PET_RECRUIT } from '../messages';
import { PetRecruitManager } from './PetRecruitManager';

const TEXT_BUY_TICKETS = 50120;
const TEXT_NO_GOLD = 58042;
const TEXT_LIMIT_REACHED = 14381;
const TEXT_LIMIT_TOO_NEAR = 14382;

const green = (text: string | number) => HtmlUtil.color(text, ColorUtil.GREEN_STR);

/** Recruits once or ten times, and asks first where gold has to stand in for tickets. */
export function recruitPets(times: number): void {
  const recruit = PetRecruitManager.getInstance();
  const { costItemId, costPrice1, costPrice2, maxGoldTimes } = recruit.config;
  const isSingle = times === 1;
  const missing = times - recruit.tickets;
  const send = () => attempt(() => GameDispatcher.send(EventName.SEND_PET_RECRUIT, times)).until(M_PET_RECRUIT);
  if (missing <= 0 || (isSingle && recruit.isFree)) {
    send();
    return;
  }
  const price = missing * (isSingle ? costPrice1 : costPrice2);
  const pay = () => {
    const left = maxGoldTimes - recruit.goldTimes;
    if (!MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, price, false, false))
      Message.show(LanguageUtil.getLanguage(TEXT_NO_GOLD));
    else if (missing > left)
      Message.show(LanguageUtil.getLanguage(left > 0 ? TEXT_LIMIT_TOO_NEAR : TEXT_LIMIT_REACHED));
    else send();
  };
  const { name } = itemOf(costItemId);
  const question = LanguageUtil.getLanguage(TEXT_BUY_TICKETS, ...[name, price, missing, name].map(green));
  AlertII.ask(question, pay, null, isSingle ? NoAlertType.PET_RECRUIT_1_TIMES : NoAlertType.PET_RECRUIT_10_TIMES);
}

/** A pet's card shows the pet, anything else its tips. */
export function explainReward({ propVo: vo }: PropGrid): void {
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
