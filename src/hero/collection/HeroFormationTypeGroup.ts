/*
 * Keeps up to four group tiles, which are made when the first group list arrives and reused for
 * later ones. A new tile starts at its corner and is tweened to its place in a grid of two by two.
 * Closing disposes of the tiles, and that is why the next opening plays the flight again.
 */
import { EventName } from '#core/bus/EventName';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HeroForMationTypeItem } from './HeroForMationTypeItem';
import { HeroFormationManager } from './HeroFormationManager';

const FLY_TIME = 400;
const DESIGN_HEIGHT = 806;
// biome-ignore format: the four corners
const STARTS = [[-92, -100], [424, -100], [-92, 491], [424, 491]] as const;

/** The tiles of the four groups. They fly in from the corners whenever the window opens. */
export class HeroFormationTypeGroup extends BaseContainer {
  private gTiles: HeroForMationTypeItem[];

  protected override configUI(): void {
    this.width = 640;
    this.gTiles = [];
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.UPDATE_FORMATION_TYPE_LIST, this.updateTiles);
  }

  override deActive(): void {
    super.deActive();
    // The splice empties the array while it hands out the tiles, so updateTiles() finds no old
    // tile at the next opening.
    for (const tile of this.gTiles.splice(0)) {
      // A flight may still be running, and it would go on moving a tile that is disposed of.
      stopTweens(tile);
      tile.removeFromParent();
      tile.dispose();
    }
  }

  updateDots(): void {
    for (const tile of this.gTiles) tile.updateDot();
  }

  private updateTiles(): void {
    const groups = HeroFormationManager.getInstance().getFormationGroupList();
    groups.slice(0, STARTS.length).forEach((group, at) => {
      // Only a missing tile is made and flown in. A later update just gives the present tile its
      // new data.
      this.gTiles[at] ??= this.flyIn(at);
      this.gTiles[at].setData(group);
    });
  }

  private flyIn(at: number): HeroForMationTypeItem {
    const tile = this.addChild(new HeroForMationTypeItem());
    tile.position.set(STARTS[at][0], STARTS[at][1]);
    const row = Math.floor(at / 2);
    // On a tall screen, the additional height is spread around the two rows.
    const y = 391 * row + ((this.height - DESIGN_HEIGHT) * (row + 1)) / 3;
    // With a height of 866, 60 more than the design, the rows end at 20 and 431, which is 391 +
    // 40. The columns are at 8 and 324.
    tween(tile).to({ x: (at % 2) * 316 + 8, y }, FLY_TIME, ease.quint.out);
    return tile;
  }
}
