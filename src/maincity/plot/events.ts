/*
 * Declares that RESBUILD_ITEM_CLICK carries the tapped entry.
 */
import type { ResBuildSelectViewItem } from './ResBuildSelectViewItem';

declare module '#core/bus/EventName' {
  interface BusData {
    RESBUILD_ITEM_CLICK: ResBuildSelectViewItem;
  }
}
