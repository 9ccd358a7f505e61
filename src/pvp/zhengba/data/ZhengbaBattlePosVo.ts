type Pair = readonly number[] | null | undefined;

function place(point: { x: number; y: number }, pair: Pair): void {
  if (pair && pair.length >= 2) [point.x, point.y] = pair;
}

/** The places of one side of a fight. */
export class ZhengbaBattlePosVo {
  readonly from = { x: 0, y: 0 };
  readonly to = { x: 0, y: 0 };
  readonly end = { x: 0, y: 0 };
  readonly effect = { x: 0, y: 0 };
  readonly ready = { x: 0, y: 0 };
  scale = 1;

  constructor(
    from?: Pair,
    to?: Pair,
    end?: Pair,
    public readyIndex = 0,
  ) {
    this.setPos(from, to, end);
    this.setEffectPos(to);
    this.setReadyPos(from);
  }

  setPos(from: Pair, to: Pair, end: Pair): void {
    place(this.from, from);
    place(this.to, to);
    place(this.end, end);
  }

  /** Sets the effect's place. If there is a third number, it is the effect's scale. */
  setEffectPos(pair: Pair): void {
    place(this.effect, pair);
    this.scale = pair?.[2] ?? this.scale;
  }

  setReadyPos(pair: Pair): void {
    place(this.ready, pair);
  }
}
