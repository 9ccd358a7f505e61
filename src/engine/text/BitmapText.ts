import { Texture } from 'pixi.js';
import { sizeSet } from '../display/asDisplay';
import { Container } from '../display/Container';
import { Sprite } from '../display/Sprite';
import { SHARE_AHEAD, type TextAlign } from './TextRun';

/** A font with a picture for each character. `Sheet` is one. */
interface BitmapFont {
  getTexture(character: string): Texture | null;
}

/**
 * A text whose characters are pictures. It is mostly used for numbers. Characters that the font doesn't have are left
 * out.
 */
export class BitmapText extends Container {
  /** The text, or null if `pictures` was set instead. */
  private written: string | null = '';
  private face: BitmapFont | null = null;
  private spacing = 0;
  private side: TextAlign = 'left';
  private shown: readonly Texture[] = [];

  get text(): string {
    return this.written ?? '';
  }

  set text(value: string) {
    if (value === this.written) return;
    this.written = value;
    this.write();
  }

  get font(): BitmapFont | null {
    return this.face;
  }

  set font(value: BitmapFont | null) {
    if (value === this.face) return;
    this.face = value;
    this.write();
  }

  /** The space between two characters. If it is negative, they overlap. */
  get letterSpacing(): number {
    return this.spacing;
  }

  set letterSpacing(value: number) {
    if (value === this.spacing) return;
    this.spacing = value;
    this.arrange();
  }

  /** The alignment of the text, if a width was set. */
  get textAlign(): TextAlign {
    return this.side;
  }

  set textAlign(value: TextAlign) {
    if (value === this.side) return;
    this.side = value;
    this.arrange();
  }

  /** The pictures of the line. Set them directly if there is no font for them. */
  get pictures(): readonly Texture[] {
    return this.shown;
  }

  set pictures(value: readonly Texture[]) {
    this.written = null;
    this.show(value);
  }

  /** Runs when the size was set. */
  sizeChanged(): void {
    this.arrange();
    this.parent?.childSizeChanged();
  }

  private write(): void {
    const textures = [...this.text].map((character) => this.face?.getTexture(character));
    this.show(textures.filter((texture) => !!texture));
  }

  /**
   * Shows these pictures. Sprites that aren't needed are only hidden and used again later, since numbers change very
   * often in a battle.
   */
  private show(textures: readonly Texture[]): void {
    this.shown = textures;
    for (let i = this.numChildren; i < textures.length; i++) this.addChild(new Sprite());
    this.children.forEach((child, i) => {
      const sprite = child as Sprite;
      sprite.visible = i < textures.length;
      sprite.texture = textures[i] ?? Texture.EMPTY;
      if (!sprite.visible) sprite.position.set(0);
    });
    this.arrange();
  }

  private arrange(): void {
    const textures = this.shown;
    const width = textures.reduce((sum, { orig }) => sum + orig.width + this.spacing, -this.spacing);
    const height = Math.max(...textures.map(({ orig }) => orig.height));
    const { width: set } = sizeSet(this);
    const room = Number.isNaN(set) ? width : set;
    let x = (room - width) * SHARE_AHEAD[this.side];
    textures.forEach(({ orig }, i) => {
      this.children[i].position.set(x, (height - orig.height) / 2);
      x += orig.width + this.spacing;
    });
  }
}
