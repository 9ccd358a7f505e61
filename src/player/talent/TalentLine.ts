import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { TalentManager } from './TalentManager';

const THICK = 10;
/** The x positions of the talents in a layer with one, two or three of them. */
const COLUMNS = [[], [308], [108, 508], [108, 308, 508]];

export const columnsOf = (width: number): readonly number[] => COLUMNS[width] ?? [];

interface Stroke {
  readonly image: Image;
  readonly course: 'vertical' | 'horizontal';
  /** The upper talent that lights up this line when it is complete. Null if any complete upper talent does. */
  readonly from: number | null;
}

/** The lines between two layers of a tree. */
export class TalentLine extends Container {
  private readonly strokes: Stroke[] = [];

  constructor(above: number, below: number, height: number) {
    super();
    this.height = height;
    const tops = columnsOf(above);
    if (above === below) {
      for (const [from, x] of tops.entries()) this.down(x, 0, height, from);
      return;
    }
    const half = Math.round(height / 2);
    for (const [from, x] of tops.entries()) {
      this.down(x, 0, half, from);
      this.toMiddle(x, half, from);
    }
    for (const x of columnsOf(below)) {
      this.down(x, half, height - half, null);
      this.toMiddle(x, half, null);
    }
  }

  /** `ids` are the talents of the upper layer. */
  setData(groupId: number, ids: readonly number[]): void {
    const complete = ids.map((id) => TalentManager.getInstance().isComplete(groupId, id));
    for (const { image, course, from } of this.strokes) {
      const isLit = from === null ? complete.includes(true) : complete[from];
      image.source = `talent_json.${course}_line_${isLit ? 2 : 1}_png`;
    }
  }

  private down(x: number, y: number, height: number, from: number | null): void {
    const image = Object.assign(new Image(), { x: x - THICK / 2, y, width: THICK, height });
    this.strokes.push({ image: this.addChild(image), course: 'vertical', from });
  }

  private toMiddle(x: number, y: number, from: number | null): void {
    const [middle] = columnsOf(1);
    if (x === middle) return;
    const place = {
      x: Math.min(x, middle) - THICK / 4,
      y: y - THICK / 2,
      width: Math.abs(x - middle) + THICK / 2,
      height: THICK,
    };
    this.strokes.push({ image: this.addChild(Object.assign(new Image(), place)), course: 'horizontal', from });
  }
}

/** One straight line for each talent. */
class TalentLine1_1 extends TalentLine {}
/** Lines from one talent to several. */
class TalentLine1_2 extends TalentLine {}
class TalentLine1_3 extends TalentLine {}
/** Lines from several talents to one. */
class TalentLine2_1 extends TalentLine {}
class TalentLine3_1 extends TalentLine {}

const BENT: Readonly<Record<string, typeof TalentLine>> = {
  '1_2': TalentLine1_2,
  '1_3': TalentLine1_3,
  '2_1': TalentLine2_1,
  '3_1': TalentLine3_1,
};

/** The lines between a layer with `above` talents and one with `below` talents. */
export function lineBetween(above: number, below: number, height: number): TalentLine {
  const Line = above === below ? TalentLine1_1 : (BENT[`${above}_${below}`] ?? TalentLine);
  return new Line(above, below, height);
}
