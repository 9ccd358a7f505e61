import type { Camera2D } from './Camera2D';

/** The part of a scene that is on the screen, in the scene's coordinates. */
export class ScreenRect2D {
  x = 0;
  y = 0;

  constructor(
    public width = 0,
    public height = 0,
  ) {}

  updateByCamera2D(camera: Camera2D): void {
    const fov = camera.getFov();
    this.width = fov * camera.viewportWidth;
    this.height = fov * camera.viewportHeight;
    this.x = fov * camera.x - this.width / 2;
    this.y = fov * camera.y - this.height / 2;
  }

  /** Whether a point is on the screen. Points on the edges count too. */
  isIn(x: number, y: number, margin = 0): boolean {
    const { x: left, y: top } = this;
    return (
      x >= left - margin && x <= left + this.width + margin && y >= top - margin && y <= top + this.height + margin
    );
  }
}
