import { CAMP_BUILDING_ID_ARRAY } from '#core/const/MainCityMapId';
import type { Start } from '../../Account';
import type { Job } from '../queue/jobs';

interface Order {
  readonly queueId: number;
  readonly count: number;
  readonly placed: number;
  /** What the player gets back if he cancels the order. */
  readonly paid: readonly { readonly tid: number; readonly count: number }[];
  /** Missing while the order waits. */
  job?: Job;
}

export interface Camp {
  readonly buildId: number;
  stock: number;
  readonly unlocked: Set<number>;
  /** The first order runs, and the others wait. */
  orders: Order[];
}

const STOCK = { new: 0, middle: 1200, late: 8000 };

export class Camps {
  readonly byId = new Map<number, Camp>();
  /** The terms of the barracks as the client was last told; empty until it has asked. */
  toldTerms = '';

  constructor(start: Start) {
    for (const buildId of CAMP_BUILDING_ID_ARRAY) {
      const unlocked = new Set(start === 'late' ? [1, 2, 3] : [1]);
      this.byId.set(buildId, { buildId, stock: STOCK[start], unlocked, orders: [] });
    }
  }
}
