import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import type { Pack } from '../pack/packs';
import type {
  CustomAwardMsg,
  CustomConfigMsg,
  CustomInfoMsg,
  CustomItemVo,
  CustomPayInfoVo,
  CustomPayVo,
  CustomSelectMsg,
} from './messages';

const GRIDS = [1, 2, 3];

/** A choice as it is sent to the server. */
export interface CustomSelectVo {
  readonly gridId: number;
  readonly id: number;
}

/** The chosen award of each slot; null if there is none. */
type Picks = readonly (CustomItemVo | null)[];

/** A pack and the awards that the player has chosen for it. */
export interface CustomPack extends Pack {
  readonly innerId: number;
  readonly picks: Picks;
}

export const isFilled = (picks: Picks): boolean => picks.every((pick) => pick);

/** The packs of an event in which the player chooses what a pack contains. */
export abstract class CustomPackManager extends Manager {
  private packs: readonly CustomPayVo[] = [];
  private candidates: readonly CustomItemVo[] = [];
  private infos: readonly CustomPayInfoVo[] = [];

  /** The purchases and the chosen awards follow in a message of their own, which redraws the page. */
  onCustomConfigHandler({ payList, customList }: CustomConfigMsg): void {
    this.packs = [...payList].reverse();
    this.candidates = customList;
  }

  onCustomInfoHandler({ infoList }: CustomInfoMsg): void {
    this.infos = infoList;
    GameDispatcher.send(EventName.UPDATE_NEWYEAR_CUSTOM_PANEL);
  }

  onCustomSelectHandler({ succ }: CustomSelectMsg): void {
    if (succ === 0) GameDispatcher.send(EventName.UPDATE_NEWYEAR_CUSTOM_PANEL);
  }

  onCustomAwardHandler({ awardList }: CustomAwardMsg): void {
    rewardQuestions.show(awardList);
  }

  /** Sorted as the page shows them. */
  getItemLimitInfo(): CustomPack[] {
    return this.packs.map(({ innerId, buyLimit }, index) => ({
      index,
      innerId,
      itemId: `${innerId}`,
      buyLimit,
      buyTimes: this.getCustomPayInfoByInnerId(innerId)?.buyTimes ?? 0,
      rewardList: [],
      picks: this.picksOf(innerId),
    }));
  }

  getCustomItemListByInnerId(innerId: number): CustomItemVo[] {
    return this.candidates.filter((candidate) => candidate.innerId === innerId);
  }

  getAwardListByGridId(innerId: number, grid: number): CustomItemVo[] {
    return this.getCustomItemListByInnerId(innerId).filter(({ gridId }) => gridId === grid);
  }

  getCustomPayInfoByInnerId(innerId: number): CustomPayInfoVo | null {
    return this.infos.find((info) => info.innerId === innerId) ?? null;
  }

  /** The choice that is saved on the server. The server names item and count, not the id of the choice. */
  picksOf(innerId: number): Picks {
    const saved = this.getCustomPayInfoByInnerId(innerId)?.gridInfoList ?? [];
    return GRIDS.map((grid) => {
      const award = saved.find(({ gridId }) => gridId === grid)?.awardList[0];
      const isSaved = ({ tid, count }: CustomItemVo) => tid === award?.tid && count === award.count;
      return this.getAwardListByGridId(innerId, grid).find(isSaved) ?? null;
    });
  }
}

export class GodHeroBigGiftManager extends CustomPackManager {}

export class SpecialNewYearManager extends CustomPackManager {}
