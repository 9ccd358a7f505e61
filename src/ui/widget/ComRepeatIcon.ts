import { Image } from '#core/picture/Image';
import { BaseContainer } from '../base/BaseContainer';

/** A row of equal icons, of which the first ones are lit. Most of them show stars. */
export class ComRepeatIcon extends BaseContainer {
  private icons: Image[];
  private spacing: number;
  private lit: string;
  private unlit: string;

  protected override configUI(): void {
    this.icons = [];
    this.spacing = 0;
    this.lit = 'skin_icon_json.skin_icon_star1_png';
    this.unlit = 'skin_icon_json.skin_icon_star2_png';
  }

  /** Sets the distance between the icons, and their pictures. A picture that isn't given stays the same. */
  setStyle(spacing = 5, lit = this.lit, unlit = this.unlit): void {
    this.spacing = spacing;
    this.lit = lit;
    this.unlit = unlit;
  }

  setData(lit: number, total: number): void {
    const { icons, spacing } = this;
    for (let i = 0; i < total; i++) {
      icons[i] ??= new Image();
      icons[i].source = i < lit ? this.lit : this.unlit;
      icons[i].x = spacing * i;
      this.addChild(icons[i]);
    }
    for (const spare of icons.slice(Math.max(0, total))) spare.removeFromParent();
  }

  override deActive(): void {
    for (const icon of this.icons) icon.removeFromParent();
    this.icons = [];
  }
}
