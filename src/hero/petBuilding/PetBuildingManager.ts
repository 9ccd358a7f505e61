/*
 * Combines the states of the base, recruiting and hatching into one red dot on the city map and
 * one time to wait for. It stores nothing itself, so each call reads the managers afresh.
 */
import { MainCityMapId } from '#core/const/MainCityMapId';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { PetBaseManager } from './base/PetBaseManager';
import { PetHatchManager } from './hatch/PetHatchManager';
import { PetRecruitManager } from './recruit/PetRecruitManager';

export class PetBuildingManager extends Manager {
  checkBubble(): boolean {
    return (
      PetBaseManager.getInstance().checkPetBaseBubble() ||
      PetRecruitManager.getInstance().checkPetRecruitBubble() ||
      PetHatchManager.getInstance().checkPetHatchBubble()
    );
  }

  checkMainCityItemTip(): void {
    // A missing config counts as closed. While the building is closed the bubble is 0 and
    // checkBubble isn't run.
    const isOpen = SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.PET_BUILDING)?.isOpened;
    MainCityManager.getInstance().setMapRedBubble(MainCityMapId.PET_BUILDING, Number(!!isOpen && this.checkBubble()));
  }

  /** The seconds until an egg hatches or a free recruit is ready; infinite if nothing is awaited. */
  get secondsToNews(): number {
    const { clientTime } = GameManager.getInstance();
    const times = [
      PetRecruitManager.getInstance().freeTime,
      ...PetHatchManager.getInstance().nestVoList.map(({ endTime }) => endTime),
    ];
    // Times that have passed are dropped. At 100, the times 90, 160 and 130 give 130 - 100 = 30.
    // With none left, Math.min() gives infinity, and so does the difference.
    return Math.min(...times.filter((time) => time > clientTime)) - clientTime;
  }
}
