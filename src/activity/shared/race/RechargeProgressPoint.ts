import { ProgressBox } from '#ui/reward/ProgressBox';

/** A box on a `StageBar`, with the amount that opens it. */
export class RechargeProgressPoint extends ProgressBox {}
