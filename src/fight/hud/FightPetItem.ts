import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { ease } from '#engine/time/ease';
import { stopTweens } from '#engine/time/tween';
import { PetFightItem } from '#hero/pet/cells/PetFightItem';
import { PetManager } from '#hero/pet/PetManager';
import type { FightPetVo } from '../data/companions';
import { FightTween } from '../time/FightClock';

const SIZE = 54;
/** The cell's original size, which is that of an item, and the scale at which it is shown here. */
const CELL = { size: 112, scale: 0.54 };
export const LEAP = { out: 220, stay: 380, back: 200, down: 200, scale: 2.4 };

/** A place for a pet beside the field, which may be empty. The origin is its middle. */
export class FightPetItem extends Container {
  private readonly halo = this.addCentred(SIZE * 2, 'fightHud_json.pet_halo_png');
  private readonly cell = this.addChild(new PetFightItem());
  private homeX = 0;

  constructor() {
    super();
    this.cell.scale.set(CELL.scale);
    this.cell.position.set((-CELL.size * CELL.scale) / 2);
  }

  show(pet: FightPetVo | undefined, homeX: number): void {
    this.homeX = homeX;
    this.position.set(homeX, 0);
    this.scale.set(1);
    this.halo.alpha = 0;
    const quality = PetManager.getInstance().getPetBaseConfig(pet?.petId ?? 0)?.quality ?? 1;
    this.cell.setData(pet?.pos ?? 0, pet ? { ...pet, quality, countDownNum: 0 } : null);
  }

  /** Makes the pet leap into the field and back. `strike` is called when it turns back. */
  leap(x: number, strike: () => void): void {
    const { out, stay, back, down, scale } = LEAP;
    this.stop();
    FightTween.get(this.halo).to({ alpha: 1 }, out).wait(stay).to({ alpha: 0 }, back);
    FightTween.get(this.scale).to({ x: scale, y: scale }, out).wait(stay).to({ x: 1, y: 1 }, back);
    FightTween.get<Container>(this)
      .to({ x, y: down }, out, ease.quad.out)
      .wait(stay)
      .call(strike)
      .to({ x: this.homeX, y: 0 }, back);
  }

  reset(): void {
    this.stop();
    this.removeFromParent();
  }

  private stop(): void {
    for (const target of [this, this.scale, this.halo]) stopTweens(target);
  }

  private addCentred(size: number, source: string): Image {
    const picture = this.addChild(new Image(source));
    picture.width = size;
    picture.height = size;
    picture.position.set(-size / 2, -size / 2);
    return picture;
  }
}
