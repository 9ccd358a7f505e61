import { HeroUtil } from '../own/HeroUtil';
import { HeroHeadBaseView } from './HeroHeadBaseView';

/** A head that shows the hero's stage beside his name. */
export class HeroUpgradeStageHeadView extends HeroHeadBaseView {
  private gShowStage: number;

  protected override configUI(): void {
    super.configUI();
    this.gShowStage = -1;
    this.isShowEmBattleId = false;
    // The name with the stage needs the whole width.
    this.gNameTxt.x = 0;
    this.gNameTxt.width = this.width;
    this.gHeroTypeIcon.position.set(22, 102);
  }

  /** The stage to show. Without one, it is the hero's own. */
  get showStage(): number {
    return this.gShowStage >= 0 ? this.gShowStage : (this.gHeroVo?.stage ?? 0);
  }

  set showStage(stage: number) {
    this.gShowStage = stage;
    this.updateName();
  }

  protected override get caption(): string {
    const stage = this.showStage;
    return stage > 0 ? `${HeroUtil.getHeroStageName2(stage)}·${super.caption}+${stage}` : super.caption;
  }
}
