/*
 * Gives the camera's drag events their data type on the bus.
 */
import type { CameraDragData } from './CameraDragComponent';

declare module '#core/bus/EventName' {
  interface BusData {
    CAMERA_DRAG_BEGIN: CameraDragData;
    CAMERA_DRAG_END: CameraDragData;
    CAMERA_DRAG_MOVE: CameraDragData;
  }
}
