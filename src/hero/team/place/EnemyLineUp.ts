import { LanguageUtil } from '#core/text/LanguageUtil';
import { Group } from '#engine/layout/Group';
import { BattleBossDetailsViewItem, type EnemyHero } from './BattleBossDetailsViewItem';
import { EmbattleGroundItemView } from './EmbattleGroundItemView';
import { ENEMY_HOMES, ENEMY_PLACE_TEXTS } from './field';

/** An enemy's line-up with its six places. It must have the same position as the corner of a main window. */
export class EnemyLineUp extends Group {
  private readonly grounds = ENEMY_HOMES.map(({ x, y }, index) => {
    const ground = this.addChild(new EmbattleGroundItemView(index + 1));
    ground.setText(LanguageUtil.getLanguage(ENEMY_PLACE_TEXTS[index]));
    ground.position.set(x, y);
    return ground;
  });

  /** The class of the cells. A mode can set its own before the first `show`. */
  Cell = BattleBossDetailsViewItem;
  private cells?: BattleBossDetailsViewItem[];

  constructor() {
    super();
    this.isRenderGroup = true;
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  /** Shows the heroes by place. Call this whenever the window opens. */
  show(heroes: readonly (EnemyHero | null | undefined)[]): void {
    this.cells ??= ENEMY_HOMES.map(({ x, y }) => {
      const cell = this.addChild(new this.Cell());
      cell.position.set(x, y);
      return cell;
    });
    this.cells.forEach((cell, index) => {
      cell.setData(heroes[index]);
      this.grounds[index].visible = !heroes[index];
    });
  }
}
