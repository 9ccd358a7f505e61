import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { TotalWarGroupVo } from '../data/records';
import { TotalWarTopPlayerHead } from '../main/TotalWarTopPlayerHead';
import { BattleMark } from './BattleMark';
import { LikeBadge } from './LikeBadge';

type Spot = readonly [x: number, y: number];
type Matches = readonly (TotalWarGroupVo | undefined)[];

const SIZE = { width: 608, height: 622 };
const MIDDLE: Spot = [304, 312];
/** The x of the middle of the left half and of the right half. */
const HALVES = [118, 490];
const PAIR = 56;
/** The places for the upper pair of a half and for the lower one. */
const PAIRS = [
  { head: 6, like: 126, start: 162, mark: 196 },
  { head: 468, like: 588, start: 466, mark: 424 },
];
const HEAD_HALF = 54;
const LIKE_HALF = 42;
const THICK = 4;

/** A line in the bracket. It is lit when the winner has moved on along it. */
class Path extends Container {
  constructor(...corners: readonly Spot[]) {
    super();
    corners.slice(1).forEach(([x, y], at) => {
      const [fromX, fromY] = corners[at];
      const leg = this.addChild(new Image());
      leg.source = 'totalWar_json.path_png';
      leg.position.set(Math.min(x, fromX) - THICK / 2, Math.min(y, fromY) - THICK / 2);
      leg.width = Math.abs(x - fromX) + THICK;
      leg.height = Math.abs(y - fromY) + THICK;
    });
  }

  set isLit(value: boolean) {
    this.alpha = value ? 1 : 0.2;
  }
}

/**
 * Eight players in four pairs. The winners in each half meet each other. Among the last eight, the winners of the two
 * halves then meet in the final.
 */
export class BracketView extends Container {
  readonly heads: TotalWarTopPlayerHead[] = [];
  readonly likes: LikeBadge[] = [];
  readonly marks: BattleMark[] = [];
  readonly winners: TotalWarTopPlayerHead[] = [];
  /** Two lines for each match: from its attacker and its defender, or from the upper and the lower match before it. */
  readonly paths: Path[] = [];
  private readonly onward: Path[] = [];
  private readonly ground = this.addChild(new Container());

  constructor(private readonly hasFinal: boolean) {
    super();
    Object.assign(this, SIZE).anchors = { verticalCenter: 0 };
    for (const axis of HALVES) for (const pair of PAIRS) this.addPair(axis, pair);
    for (const axis of HALVES) {
      for (const { mark } of PAIRS) this.paths.push(this.addPath([axis, mark], [axis, MIDDLE[1]]));
      this.marks.push(this.put(new BattleMark(), axis, MIDDLE[1]));
    }
    if (hasFinal) this.addFinal();
    else for (const axis of HALVES) this.addWinner(axis);
  }

  show(outer: Matches, inner: Matches, final?: TotalWarGroupVo): void {
    const matches = [0, 1, 2, 3].map((at) => outer[at]).concat(inner[0], inner[1], final);
    this.heads.forEach((head, at) => {
      const match = outer[Math.floor(at / 2)];
      head.data = (at % 2 ? match?.defencePlayer : match?.attackPlayer) ?? null;
      this.likes[at].show(head.data);
    });
    this.marks.forEach((mark, at) => {
      const match = matches[at];
      const upper = at < 4 ? undefined : matches[2 * (at - 4)];
      const isFirst = upper ? upper.sideOf(match?.winner) >= 0 : match?.sideOf(match.winner) === 0;
      mark.show(match);
      this.paths[2 * at].isLit = !!match?.winner && isFirst;
      this.paths[2 * at + 1].isLit = !!match?.winner && !isFirst;
    });
    this.winners.forEach((head, at) => {
      head.data = (this.hasFinal ? final : inner[at])?.winner ?? null;
      this.onward[at].isLit = !!head.data;
    });
  }

  private addPair(axis: number, { head, like, start, mark }: (typeof PAIRS)[number]): void {
    for (const x of [axis - PAIR, axis + PAIR]) {
      this.heads.push(this.put(new TotalWarTopPlayerHead(), x - HEAD_HALF, head));
      this.likes.push(this.put(new LikeBadge(), x - LIKE_HALF, like));
      this.paths.push(this.addPath([x, start], [x, mark], [axis, mark]));
    }
    this.marks.push(this.put(new BattleMark(), axis, mark));
  }

  private addWinner(axis: number): void {
    const [middle, y] = MIDDLE;
    const x = middle + Math.sign(axis - middle) * PAIR;
    this.onward.push(this.addPath([axis, y], [x, y]));
    this.winners.push(this.put(new TotalWarTopPlayerHead(), x - HEAD_HALF, y - HEAD_HALF));
  }

  private addFinal(): void {
    const [x, y] = MIDDLE;
    for (const axis of HALVES) this.paths.push(this.addPath([axis, y], MIDDLE));
    this.onward.push(this.addPath(MIDDLE, [x, y - 52]));
    this.marks.push(this.put(new BattleMark(), x, y));
    this.put(new Image(), x - 40, y - 246).source = 'totalWar_json.crown_png';
    this.winners.push(this.put(new TotalWarTopPlayerHead(), x - HEAD_HALF, y - 176));
  }

  private addPath(...corners: readonly Spot[]): Path {
    return this.ground.addChild(new Path(...corners));
  }

  private put<Part extends DisplayObject>(part: Part, x: number, y: number): Part {
    part.position.set(x, y);
    return this.addChild(part);
  }
}
