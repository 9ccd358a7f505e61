/*
 * Recruits pets' rewards one or ten at a time, with a wished item that has its own odds and with
 * stages that reward the day's number of recruits. A recruit is paid for by the free turn, by
 * tickets or by gold, then drawn, counted and handed out. Stage states are not stored: they are
 * worked out from `todayTimes` and the claimed ids whenever they are sent or checked.
 */
import { RECRUIT_STAGES, WHOLE } from '#content/features/pet/kinds';
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import type { OddsRow } from '#hero/party/odds';
import type { PetGardenCfgVo } from '#hero/petBuilding/configs';
import {
  C_PET_RECRUIT,
  C_PET_RECRUIT_CHOOSE_ITEM,
  C_PET_RECRUIT_GET_STAGE_REWARD,
  M_PET_RECRUIT,
  M_PET_RECRUIT_CHOOSE_ITEM,
  M_PET_RECRUIT_GET_STAGE_REWARD,
  M_PET_RECRUIT_INFO,
  RecruitStageStatus,
} from '#hero/petBuilding/messages';
import { addItems, charge, giveItems, owned } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { needRoom } from '../pet/Pets';
import { need, Refused } from '../refusal';
import { DAY } from '../time';

declare module '../deeds' {
  interface DeedKinds {
    recruitPet: 'recruits';
  }
}

const GARDEN = rowsOf<PetGardenCfgVo>('petGarden')[1]!;
/**
 * The order of these rows matters, because the draw walks through them and falls back on the last
 * one.
 */
const REWARDS = Object.values(rowsOf<OddsRow & { count: number }>('petRecruit')).flatMap((row) => row ?? []);

class Recruiting {
  wishItemId = GARDEN.wishItemIdList[0];
  todayTimes = 0;
  goldTimes = 0;
  /**
   * The moment from which a single recruit is free again. At 0 the first one is free at once.
   */
  freeTime = 0;
  /**
   * Holds stage ids, which start at 1 and are one more than the index in `RECRUIT_STAGES`.
   */
  readonly claimed = new Set<number>();
}

export default function recruit(game: Game): void {
  const state = () => game.state(Recruiting);
  const stages = () =>
    RECRUIT_STAGES.map(({ condition, reward }, at) => {
      const reached = state().todayTimes >= condition ? RecruitStageStatus.CLAIMABLE : RecruitStageStatus.AHEAD;
      return {
        id: at + 1,
        condition,
        rewardList: [reward],
        status: state().claimed.has(at + 1) ? RecruitStageStatus.CLAIMED : reached,
      };
    });
  const counters = () => {
    const { todayTimes, goldTimes, freeTime } = state();
    return { todayTimes, goldTimes, freeTime, stageInfoList: stages() };
  };
  const tell = () => game.send(M_PET_RECRUIT_INFO, { ...counters(), wishItemId: state().wishItemId });

  /** What a wish adds to one reward's odds is taken from the last reward, which is the most frequent one. */
  const draw = () => {
    let left = game.chance.next() * WHOLE;
    // Changes `left` at each call, so it has to see the rewards in order and with a fresh `left`
    // for each draw. With rates of 10 and 20 and a start of 15, the first leaves 5 and the second
    // makes it -5, so the second is drawn.
    const isDrawn = ({ tid, rate, wish_rate }: OddsRow) => {
      left -= tid === state().wishItemId ? wish_rate : rate;
      return left < 0;
    };
    // If the rates add up to less than the number drawn, nothing falls below zero and the last
    // reward is given.
    const { tid, count } = REWARDS.find(isDrawn) ?? REWARDS[REWARDS.length - 1];
    return { tid, count };
  };

  game.onEnter(tell);
  game.onNewDay(() => {
    // `Object.assign` returns the state itself, which is why `claimed` can be cleared in the same
    // statement. The wish and the free turn's time carry over to the new day.
    Object.assign(state(), { todayTimes: 0, goldTimes: 0 }).claimed.clear();
    tell();
  });

  game.on(C_PET_RECRUIT, ({ times: { value: times } }) => {
    need(times === 1 || times === 10);
    needRoom(game, times);
    // Ten at once never use the free turn. A free recruit leaves `goldTimes` alone but still
    // counts towards the stages.
    if (times === 1 && state().freeTime <= game.now()) state().freeTime = Math.floor(game.now()) + DAY;
    else {
      // Tickets go first and gold covers the rest. For ten recruits with 4 tickets, 6 are bought
      // at `costPrice2` apiece, and `goldTimes` grows by 6.
      const tickets = Math.min(times, owned(game, GARDEN.costItemId));
      const bought = times - tickets;
      need(state().goldTimes + bought <= GARDEN.maxGoldTimes, Refused.NO_MORE_TODAY);
      charge(game, [
        { tid: GARDEN.costItemId, count: tickets },
        { tid: MoneyId.GOLD_COIN, count: bought * (times === 1 ? GARDEN.costPrice1 : GARDEN.costPrice2) },
      ]);
      state().goldTimes += bought;
    }
    const rewardList = Array.from({ length: times }, draw);
    // Counted before the reply is built, so that its stages already include these recruits.
    state().todayTimes += times;
    addItems(game, rewardList);
    game.send(M_PET_RECRUIT, { ...counters(), times, rewardList });
    reportDeed(game, 'recruitPet', { count: times });
  });

  game.on(C_PET_RECRUIT_CHOOSE_ITEM, ({ tid }) => {
    need(GARDEN.wishItemIdList.includes(tid));
    state().wishItemId = tid;
    game.send(M_PET_RECRUIT_CHOOSE_ITEM, { tid });
  });

  game.on(C_PET_RECRUIT_GET_STAGE_REWARD, ({ id: { value: id } }) => {
    // An id outside the list, such as 0 or one past the end, finds no stage and is refused.
    const { status, rewardList } = need(stages()[id - 1]);
    // The refusal follows from whether the status is zero: a status of 0 gives `NOT_MET`, another
    // one `CLAIMED`.
    need(status === RecruitStageStatus.CLAIMABLE, status ? Refused.CLAIMED : Refused.NOT_MET);
    state().claimed.add(id);
    giveItems(game, rewardList);
    game.send(M_PET_RECRUIT_GET_STAGE_REWARD, { stageInfoList: stages() });
  });
}
