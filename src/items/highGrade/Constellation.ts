/*
 * Draws the progress towards the next star of a piece as a figure of nine nodes and a star, joined
 * by lines. The constructor builds the display objects once, and `show` then only changes their
 * pictures, texts and places. `places` and `taken` hold the result of the last `show`; the effects
 * read them to find their spot, so `show` must run before any effect appears.
 */
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { Rect } from '#engine/ui/Rect';
import { AttConst } from '#hero/att/AttConst';
import { Effect } from '#ui/effect/Effect';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { Label } from '#ui/text/Label';
import type { PropVo } from '../prop/PropVo';
import { GRADE_STEPS_A_STAR } from './configs';
import { HighGradeEquipManager } from './HighGradeEquipManager';

const TEXT_STAR = 994193;
const EFFECT_STEP = 5054;
const EFFECT_ARROW = 7306001;
const EFFECT_STAR = 7306002;
const REACHED = 0xe0e088;
const AHEAD = 0x878e9c;
/**
 * Nine, which is both the number of plain nodes and the index of the star in `nodes` and `places`.
 */
const NODES = GRADE_STEPS_A_STAR - 1;
const NODE_SIZE = 44;
const STAR_SIZE = 84;
const LINE_HEIGHT = 8;
const LABEL_WIDTH = 130;
const PLATE = 0x10162c;

type Place = readonly [x: number, y: number];

/** The places of the nine nodes, and of the star as the tenth. The other figures are mirror images of these. */
// biome-ignore format: figures
const FIGURES: readonly (readonly Place[])[] = [
  [[66, 312], [176, 328], [286, 304], [396, 322], [490, 252], [388, 196], [270, 212], [150, 196], [76, 104], [278, 72]],
  [[120, 48], [62, 146], [96, 256], [206, 322], [340, 322], [456, 266], [494, 160], [444, 58], [326, 44], [268, 172]],
  [[62, 62], [184, 50], [238, 134], [118, 168], [64, 262], [186, 324], [300, 270], [412, 324], [490, 230], [410, 86]],
];

interface Node {
  readonly mark: Image;
  /** The ground of the label, so that no line runs through its words. */
  readonly plate: Rect;
  readonly label: Label;
  /** The line to the next node. */
  readonly line: Image;
}

/** The star for which a piece collects steps at present. Each step lights up a node of the figure. */
export class Constellation {
  private readonly nodes: Node[];
  private readonly arrow: LoopingEffect;
  private readonly turningStar: LoopingEffect;
  private places: readonly Place[] = [];
  /**
   * The number of lit marks, from 0 to 10; it is also the index of the next mark to reach.
   */
  private taken = 0;

  constructor(private readonly sky: Group) {
    // All lines are added before the other parts, so they lie beneath every mark, plate and label.
    const lines = Array.from({ length: GRADE_STEPS_A_STAR }, () => sky.addChild(new Image()));
    this.nodes = lines.map((line, at) => {
      const size = at < NODES ? NODE_SIZE : STAR_SIZE;
      line.height = LINE_HEIGHT;
      // With the pivot at half the height and at the left end, a line turns about the centre of
      // its own node.
      line.pivot.y = LINE_HEIGHT / 2;
      const mark = Object.assign(sky.addChild(new Image()), { width: size, height: size });
      mark.pivot.set(size / 2);
      const plate = sky.addChild(Object.assign(new Rect(PLATE), { alpha: 0.72, height: at < NODES ? 22 : 26 }));
      const label = sky.addChild(new Label());
      Object.assign(label, { width: LABEL_WIDTH, size: at < NODES ? 18 : 22, textAlign: 'center', stroke: 2 });
      // The negative offset hangs the label below the mark: for a node of 44 it starts 18 pixels
      // under the centre, for the star 38.
      label.pivot.set(LABEL_WIDTH / 2, 4 - size / 2);
      return { mark, plate, label, line };
    });
    this.star.touchEnabled = true;
    // Reads the fields when it is called, so one function serves both effects for each later
    // state.
    const overNext = (effect: Effect) => effect.showEffect(...this.places[this.taken], sky);
    this.arrow = new LoopingEffect(EFFECT_ARROW, overNext);
    this.turningStar = new LoopingEffect(EFFECT_STAR, overNext);
    Effect.preLoadEffect(EFFECT_STEP);
  }

  get star(): DisplayObject {
    return this.nodes[NODES].mark;
  }

  /**
   * Example: 23 steps, with more to come, give `whole` 2 and `taken` 3, so the marks stand for
   * steps 21 to 30 and the first three are lit. If step 30 is the last in the table, a piece there
   * keeps `whole` 2 and has all ten lit.
   */
  show({ star, tid }: PropVo): void {
    const manager = HighGradeEquipManager.getInstance();
    const isFull = manager.getIsFullStar(star, tid);
    // With all stars complete, the last figure stays, with all nodes lit.
    const whole = Math.max(0, manager.getStarCount(star) - Number(isFull));
    // The remainder alone would be 0 for a full piece and leave the figure dark.
    this.taken = isFull ? GRADE_STEPS_A_STAR : star % GRADE_STEPS_A_STAR;
    this.arrange(manager.getUpStarConfigVo(star, tid)?.bgPic ?? 0);
    this.nodes.forEach(({ mark, plate, label, line }, at) => {
      const isReached = at < this.taken;
      const gain = manager.getUpStarConfigVo(whole * GRADE_STEPS_A_STAR + at + 1, tid)?.attr;
      mark.source = `highGrade_json.${at < NODES ? 'node' : 'star'}_${Number(isReached)}_png`;
      // A line is lit only if both its ends are reached: with three steps taken, the first two
      // lines are.
      line.source = `highGrade_json.ray_${Number(at < this.taken - 1)}_png`;
      label.textColor = isReached ? REACHED : AHEAD;
      if (at === NODES) label.text = LanguageUtil.getLanguage(TEXT_STAR, whole + 1);
      else label.htmlText = gain ? AttConst.getAttName(gain[0]) + AttConst.getAttValue(...gain, null, 0) : '';
      // The width depends on the text, so the plate is measured after the text is set.
      plate.width = label.textWidth + 12;
      plate.pivot.set(plate.width / 2, label.pivot.y + 2);
    });
    this.stopEffects();
    // With all ten steps taken neither effect is shown, since `places` has no entry for a next
    // mark.
    this.arrow.shown = this.taken < NODES;
    this.turningStar.shown = this.taken === NODES;
  }

  /**
   * Uses the state of the last `show`, which must have left at least one step taken, because the
   * place before the first does not exist.
   */
  flashLastStep(): void {
    Effect.createEffect(EFFECT_STEP).showEffect(...this.places[this.taken - 1], this.sky);
  }

  stopEffects(): void {
    this.arrow.shown = false;
    this.turningStar.shown = false;
  }

  /**
   * Layouts 0 to 2 use a figure as it stands and 3 to 5 mirror it: layout 4 is figure 1 with each
   * x taken from the width of the sky. That width must be set by then.
   */
  private arrange(layout: number): void {
    const figure = FIGURES[layout % FIGURES.length];
    this.places = layout < FIGURES.length ? figure : figure.map(([x, y]) => [this.sky.width - x, y]);
    this.nodes.forEach(({ mark, plate, label, line }, at) => {
      const [x, y] = this.places[at];
      // The star has no successor, so its line ends where it starts and gets the width 0.
      const [nextX, nextY] = this.places[at + 1] ?? [x, y];
      for (const part of [mark, plate, label, line]) part.position.set(x, y);
      // From (66, 312) to (176, 328) the line is about 111 long and tilted by about 8.3 degrees.
      line.width = Math.hypot(nextX - x, nextY - y);
      line.angle = (Math.atan2(nextY - y, nextX - x) * 180) / Math.PI;
    });
  }
}
