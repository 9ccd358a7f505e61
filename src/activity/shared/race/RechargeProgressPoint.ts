import { ProgressBox } from '#ui/reward/ProgressBox';

/** A box on a `StageBar`, and the amount that opens it. */
export class RechargeProgressPoint extends ProgressBox {}
