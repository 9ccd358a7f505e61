// Animations of skills that are written in code. The `skill_type` in a skill's row chooses one of them. Of the rest of
// the row, only the effect and the sound are used.
import type { Point } from '#engine/display/DisplayObject';
import { NORMAL_SKILL_DELAY, XP_SKILL_DELAY } from '../data/enums';
import { FightConst } from '../data/FightConst';
import { WIND_UP_EFFECT } from './effects';
import { type Approach, type FightSkillAction, placesOf } from './FightSkillAction';

export interface Presentation {
  readonly approach: Approach;
  /** A plain attack, which has no banner. */
  readonly isPlain?: boolean;
  /** Shows the wind-up effect on the caster's soldiers. */
  readonly windsUp?: boolean;
  /** If a helper steps in, the whole skill hits only him, whatever other targets it has. */
  readonly followsHelp?: boolean;
  /** Plays everything that comes after the walk and the banner. */
  readonly perform: (action: FightSkillAction) => void;
}

type Offset = readonly [x: number, y: number];
type Showing = readonly [moment: number, point: Point];

const PAUSE = 300;
const SHORT = 700 + XP_SKILL_DELAY;
const LONG = 1000 + XP_SKILL_DELAY;

const sized = (factor: number) => ({ scaleX: factor, scaleY: factor });
const facing = (action: FightSkillAction) => (action.isAttacking ? 1 : -1);
const targetsOf = (action: FightSkillAction) => action.struck.flatMap((unit) => unit ?? []);
const between = (a: Point, b: Point): Point => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });

const closeAttack: Presentation = {
  approach: 'target',
  isPlain: true,
  perform: (action) =>
    action.playAttack(() => {
      const { gAttacker: caster } = action;
      action.playSound();
      if (caster) action.showEffect({ x: caster.x, y: caster.y - 50 * caster.scaleY }, sized(0.8 * facing(action)));
      action.after(500, () => {
        action.moveBack();
        action.endIn(NORMAL_SKILL_DELAY);
      });
      action.blow();
    }),
};

interface Cast {
  /** The height of the wind-up effect above the soldiers' feet. */
  readonly lift: number;
  readonly show: (action: FightSkillAction) => void;
  /** Milliseconds from the attack to the blow. */
  readonly blowAt: number;
  /** Milliseconds from the blow to the end. */
  readonly endIn: number;
}

/** A skill for which the caster stays in his place. */
const fromAfar = ({ lift, show, blowAt, endIn }: Cast): Presentation => ({
  approach: 'stays',
  windsUp: true,
  perform: (action) =>
    action.after(PAUSE, () => {
      action.changeLayer();
      action.playAttack(() => {
        action.playSound();
        action.playAttackEffect(WIND_UP_EFFECT, lift);
        action.after(PAUSE, () => show(action));
        action.after(blowAt, () => {
          action.endIn(endIn);
          action.blow();
        });
      });
    }),
});

function onEachTarget(action: FightSkillAction): void {
  for (const unit of targetsOf(action)) action.showEffect(unit);
}

const spell = (show: Cast['show'], blowAt: number) => fromAfar({ lift: 40, show, blowAt, endIn: 500 + XP_SKILL_DELAY });

/** One effect for the whole enemy side, shown `height` pixels above the middle of its front row. */
const storm = (height: number, blowAt: number) =>
  spell((action) => {
    const { x, y } = placesOf(!action.isAttacking)[1];
    const scale = FightConst.getPosScale(y);
    const [left, up] = action.isAttacking ? [45, height] : [115, height - 50];
    action.showEffect({ x: x - left * scale, y: y - up * scale });
    action.quake();
  }, blowAt);

/**
 * A strike whose effect begins at the caster's weapon. He stays for `stays` milliseconds after the blow, and the action
 * ends when he is back.
 */
const lunge = (attacking: Offset, defending: Offset, stays: number): Presentation => ({
  approach: 'target',
  perform: (action) => {
    action.after(PAUSE, () => {
      const { gAttacker: caster } = action;
      const [x, y] = action.isAttacking ? attacking : defending;
      if (!caster) return;
      action.playSound();
      action.showEffect({ x: caster.x + x * caster.scaleX, y: caster.y + y * caster.scaleY }, sized(facing(action)));
      action.quake();
    });
    action.playAttack(() => {
      action.after(stays + XP_SKILL_DELAY, () => action.moveBack(() => action.playEnd()));
      action.blow();
    });
  },
});

interface Volley {
  readonly approach: Approach;
  readonly showings: (action: FightSkillAction) => readonly Showing[];
  readonly factor?: (action: FightSkillAction) => number;
  /** Milliseconds from the blow to the end, or from the caster's return if `endsAtHome` is set. */
  readonly end: number;
  readonly endsAtHome?: boolean;
  readonly quakes?: boolean;
  readonly sparesFlinch?: boolean;
}

/** Several effects in a row. The blow lands with the first one, and the caster turns back at once. */
const volley = ({ approach, showings, factor, end, endsAtHome, quakes, sparesFlinch }: Volley): Presentation => ({
  approach,
  perform: (action) =>
    action.playAttack(() => {
      const look = sized(factor?.(action) ?? 1);
      for (const [moment, point] of showings(action)) {
        action.after(moment, () => {
          action.playSound();
          action.showEffect(point, look);
        });
      }
      // The squad turns back before the next record starts, since that may send the same squad out again.
      action.moveBack(endsAtHome ? () => action.endIn(end) : undefined);
      if (!endsAtHome) action.endIn(end);
      if (sparesFlinch) action.playNextFightAction();
      else action.blow();
      if (quakes) action.quake();
    }),
});

/** Assigns the moments to the points in turn. With twice as many moments as points, each point gets two effects. */
const inTurn = (points: readonly Point[], moments: readonly number[]): Showing[] =>
  points.length ? moments.map((moment, index) => [moment, points[index % points.length]]) : [];

const overSide = (moments: readonly number[], end: number): Volley => ({
  approach: 'side',
  showings: (action) => inTurn(placesOf(!action.isAttacking), moments),
  end,
  quakes: true,
});

/** Effects along a row: on its three places and in the two gaps between them. */
const alongRow = (moments: readonly number[]): Volley => ({
  approach: 'side',
  showings: (action) => {
    const [a, b, c] = action.lineOf(FightConst.Row_Pos_Index);
    return inTurn(a ? [a, between(a, b), b, between(b, c), c] : [], moments);
  },
  end: LONG,
});

const intoColumn = (showings: Volley['showings'], factor?: Volley['factor']) =>
  volley({ approach: 'column', showings, factor, end: SHORT });

/** One effect in the middle between the two places of the first target's column. */
function amidColumn({ target }: FightSkillAction): Showing[] {
  if (!target?.vo) return [];
  const scale = FightConst.getPosScale(target.y);
  const isBehind = target.posIndex > 3;
  return [[0, { x: target.x + (isBehind === target.vo.isAttacker ? 60 : -60) * scale, y: target.y - 40 * scale }]];
}

const overTargets = (height: number) => (action: FightSkillAction) =>
  targetsOf(action).map(({ x, y, scaleY }): Showing => [50, { x, y: y - height * scaleY }]);

const RIPPLE = [50, 90, 120, 150, 190, 230];

export const PRESENTATIONS: Readonly<Record<string, Presentation | undefined>> = {
  SkillAction_101: closeAttack,
  SkillAction_103: {
    ...fromAfar({ lift: 0, show: onEachTarget, blowAt: PAUSE, endIn: NORMAL_SKILL_DELAY }),
    isPlain: true,
    followsHelp: true,
  },
  SkillAction_1001: volley(overSide([50, 100, 150, 200, 250, 300, 500, 550, 600, 650, 700, 750], LONG)),
  SkillAction_1002: volley(overSide(RIPPLE, SHORT)),
  SkillAction_1003: volley({ ...overSide(RIPPLE, XP_SKILL_DELAY), endsAtHome: true }),
  SkillAction_1004: volley(overSide([50, 100, 150, 200, 360, 430], SHORT)),
  SkillAction_2001: volley(alongRow([50, 70, 90, 110, 130])),
  SkillAction_2002: volley({
    approach: 'side',
    showings: (action) => inTurn(action.lineOf(FightConst.Row_Pos_Index), [0]),
    end: SHORT,
    sparesFlinch: true,
  }),
  SkillAction_2003: volley(alongRow([50, 100, 100, 150, 200, 400, 450, 450, 500, 550])),
  SkillAction_3001: intoColumn(
    (action) => inTurn(action.lineOf(FightConst.Column_Pos_Index), [50, 120]),
    () => 0.8,
  ),
  SkillAction_3002: intoColumn(amidColumn),
  SkillAction_3003: intoColumn(overTargets(60), facing),
  SkillAction_3004: intoColumn(overTargets(0)),
  SkillAction_3005: intoColumn(overTargets(0)),
  SkillAction_4001: lunge([50, -100], [-50, 0], 300),
  SkillAction_4002: spell(onEachTarget, 700),
  SkillAction_4003: storm(265, 1000),
  SkillAction_4006: storm(65, 800),
  SkillAction_4007: storm(365, 800),
  SkillAction_4009: storm(165, 800),
  SkillAction_4011: lunge([50, -70], [-90, -25], 1000),
  SkillAction_4012: lunge([50, -100], [-90, -5], 1000),
};
