import { LanguageUtil } from '#core/text/LanguageUtil';
import { Group } from '#engine/layout/Group';
import { BattleBossDetailsViewItem, type EnemyHero } from './BattleBossDetailsViewItem';
import { EmbattleGroundItemView } from './EmbattleGroundItemView';
import { ENEMY_HOMES, ENEMY_PLACE_TEXTS } from './field';

/** The six places of an enemy, to be laid at the corner of a main window. */
export class EnemyLineUp extends Group {
  private readonly grounds = ENEMY_HOMES.map(({ x, y }, index) => {
    const ground = this.addChild(new EmbattleGroundItemView(index + 1));
    ground.setText(LanguageUtil.getLanguage(ENEMY_PLACE_TEXTS[index]));
    ground.position.set(x, y);
    return ground;
  });

  /** A mode's own, set before the first `show`. */
  Cell = BattleBossDetailsViewItem;
  private cells?: BattleBossDetailsViewItem[];

  constructor() {
    super();
    this.isRenderGroup = true;
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  /** By place. To be said again whenever its window opens. */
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
