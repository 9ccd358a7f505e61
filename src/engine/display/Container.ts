import { Container as PixiContainer } from 'pixi.js';
import { asDisplay } from './asDisplay';

/** Holds other display objects; draws nothing itself. */
export class Container extends asDisplay<unknown, []>(PixiContainer) {}
