import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';

const PATCH_SIDE = 600;
/** More than the map is patches wide. */
const PATCHES_A_ROW = 1000;

/**
 * A layer made of square render groups. The renderer builds a group anew when a member comes or goes, which at the
 * edge of a dragged map is in nearly every frame: so it is spared all those in the middle.
 */
export class PatchedLayer extends Container {
  private readonly patches = new Map<number, Container>();
  private readonly idle: Container[] = [];

  /** By the position that it has now. It leaves by `removeFromParent`. */
  put<View extends DisplayObject>(view: View): View {
    const id = Math.floor(view.y / PATCH_SIDE) * PATCHES_A_ROW + Math.floor(view.x / PATCH_SIDE);
    let patch = this.patches.get(id);
    if (!patch) {
      patch = this.addChild(this.idle.pop() ?? Object.assign(new Container(), { isRenderGroup: true }));
      this.patches.set(id, patch);
    }
    return patch.addChild(view);
  }

  dropEmptyPatches(): void {
    for (const [id, patch] of this.patches) {
      if (patch.numChildren) continue;
      patch.removeFromParent();
      this.patches.delete(id);
      this.idle.push(patch);
    }
  }
}
