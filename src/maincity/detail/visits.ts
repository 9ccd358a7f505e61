import type { Visit } from '#test/tour/Visit';

const KINDS = { Main: 1, Forge: 2, Science: 3, Alter: 4, Wall: 5, Storehouse: 6, Camp: 7, Res: 1001 };

export default [
  ...Object.entries(KINDS).map(([kind, id]) => ({
    name: `levels of ${kind}`,
    steps: [{ open: `mainCity.${kind}BuildDetailView`, with: id }],
  })),
] satisfies Visit[];
