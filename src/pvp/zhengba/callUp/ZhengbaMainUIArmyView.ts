/*
 * Stacks one row for each entry of CONTEST_ARMIES and disposes of the rows together with itself.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import { CONTEST_ARMIES } from '../data/constants';
import { ZhengbaArmyOpItem } from '../troop/ZhengbaArmyOpItem';

const TOP = 6;
const PITCH = 99;

/** The player's four armies at the left edge of the contest's map. */
export class ZhengbaMainUIArmyView extends BaseContainer {
  /**
   * Field initializers run after super() has returned, so the container is ready to take children.
   * The first rows lie at y 6, 105 and 204.
   */
  private readonly rows = CONTEST_ARMIES.map((armyNumber, at) => {
    const row = this.addChild(new ZhengbaArmyOpItem());
    row.position.set(0, TOP + PITCH * at);
    row.setArmyNumber(armyNumber);
    return row;
  });

  constructor() {
    super('skins.zhengbaMainUIArmyView');
  }

  override dispose(): void {
    for (const row of this.rows) row.dispose();
    super.dispose();
  }
}
