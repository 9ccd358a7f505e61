import { single } from '#engine/base/single';
import { AgingPool } from './AgingPool';
import { HeroHead } from './HeroHead';
import { heroQuestions } from './heroQuestions';

/** A hero that the player has won, with his quality. */
export interface HeroSimpleVo {
  readonly heroId: number;
  readonly quality: number;
}

class Idle {
  readonly pool = new AgingPool(() => new GetHeroHeadItem());
}

/** The head of a hero that the player has won. Its frame and size are those of an item cell. */
export class GetHeroHeadItem extends HeroHead {
  private gData: HeroSimpleVo | null;

  /** Takes a head from the pool, or creates one. */
  static getItem(): GetHeroHeadItem {
    return single(Idle).pool.take();
  }

  protected override configUI(): void {
    super.configUI();
    this.width = 112;
    this.height = 112;
    this.setChildIndex(this.gFrame, 0);
    this.gHead.position.set(16, 16);
    this.gHead.width = 80;
    this.gHead.height = 80;
    this.gTxtName.width = 160;
    this.gTxtName.pivot.x = 80;
    this.gTxtName.position.set(55, 105);
    this.gCampIcon.position.set(15, 15);
    this.gData = null;
  }

  get data(): HeroSimpleVo | null {
    return this.gData;
  }

  set data(value: HeroSimpleVo | null) {
    this.gData = value;
    if (!value) return;
    const looks = heroQuestions.looksOf(value.heroId);
    if (!looks) {
      console.log(`HEAD ID ERROR ${value.heroId}`);
      return;
    }
    this.showLooks(looks);
    this.gFrame.load('skin_equip_frame_json', `skin_equip_frame_${value.quality}_png`);
  }

  /** Empties the head and returns it to the pool. The caller has to remove it from its parent. */
  reset(): void {
    this.clear();
    this.gData = null;
    single(Idle).pool.giveBack(this);
  }

  override dispose(): void {
    this.reset();
  }
}
