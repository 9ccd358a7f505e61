/*
 * Supplies the shared stage panel with the pet recruit's stages and sends the player's claims. The
 * two update events and the activation itself lead to the same redraw from the manager.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { SummonStagePanel } from '../../party/SummonStagePanel';
import { M_PET_RECRUIT_GET_STAGE_REWARD } from '../messages';
import { PetRecruitManager } from './PetRecruitManager';

const TEXT_TODAY = 14388;

/** Lists the rewards for the number of today's recruits. */
export class PetRecruitStageRewardPanel extends SummonStagePanel {
  constructor() {
    super('skins.petRecruitStageRewardPanel');
  }

  override active(): void {
    super.active();
    for (const news of [EventName.PET_RECRUIT_GET_STAGE_REWARD_UPDATE, EventName.PET_RECRUIT_INFO_UPDATE])
      this.listen(news, this.updateView);
    this.updateView();
  }

  protected claim(id: number): void {
    // Changes no status locally. A claimed stage looks different once the manager has new stages
    // and an update event arrives.
    attempt(EventName.SEND_PET_RECRUIT_GET_STAGE_REWARD, id).until(M_PET_RECRUIT_GET_STAGE_REWARD);
  }

  private updateView(): void {
    // Read afresh each time, since `setStages` replaces the list instead of altering it.
    const { stageVoList, todayTimes } = PetRecruitManager.getInstance();
    this.showStages(stageVoList, todayTimes, LanguageUtil.getLanguage(TEXT_TODAY, todayTimes));
  }
}
