/*
 * Shows the product of one recipe as a cell and can mark it as chosen. The mark is built once in
 * the constructor and afterwards merely shown or hidden. The page hands over the row first and
 * then sets the selection by comparing rows.
 */
import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { PropGrid } from '#ui/item/PropGrid';
import type { EquipComposeConfigVo } from './EquipComposeManager';

/** A piece to compose. The chosen one is dimmed, with a tick and a frame. */
export class EquipComposeGrid extends PropGrid {
  equipComposeConfig: EquipComposeConfigVo;
  private readonly gMark = new Container();

  constructor() {
    super();
    const part = (source: string, x: number, y: number) => {
      const picture = this.gMark.addChild(new Image(source));
      picture.position.set(x, y);
      return picture;
    };
    const shade = part('skin_bg_json.skin_bg_10_png', 16, 16);
    shade.width = shade.height = 80;
    shade.alpha = 0.5;
    part('skin_icon_json.skin_icon_998_png', 38, 38);
    part('equipCompose_json.equipSelect_png', 13, 13);
    // The three pictures share one container, so a single flag switches them together.
    this.addFrame(this.gMark);
  }

  set select(value: boolean) {
    this.gMark.visible = value;
  }

  setEquipComposeConfig(row: EquipComposeConfigVo): void {
    // Kept by reference, because the page compares row objects, not ids.
    this.equipComposeConfig = row;
    this.setData(row.tid);
  }
}
