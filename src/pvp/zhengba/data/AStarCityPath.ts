class Node {
  constructor(
    readonly cityId = 0,
    readonly posId = 0,
    readonly name = '',
    readonly x = 0,
    readonly y = 0,
  ) {}
}

/** The state of one city during a search. */
class NodeInfo {
  /** The number of steps from the start, which itself has 1. 0 if the search hasn't reached the city. */
  index = 0;
  blocked = false;
  readonly childrens: NodeInfo[] = [];

  constructor(readonly node: Node) {}

  reset(): void {
    this.index = 0;
    this.blocked = false;
  }
}

interface CityGraph {
  readonly cityCfgList: readonly { cityId: number; cityPos: number; name: string; neighborCitys: readonly number[] }[];
  getBuildingPos(posId: number): { posX: number; posY: number } | null;
}

/** Finds the route between two cities with the fewest steps. */
export class AStarCityPath {
  private readonly nodes = new Map<number, NodeInfo>();
  private readonly queue: NodeInfo[] = [];
  private readonly route: NodeInfo[] = [];

  /** Builds the graph on the first call. */
  init(graph: CityGraph): this {
    if (this.nodes.size) return this;
    const cities = graph.cityCfgList.filter(({ neighborCitys }) => neighborCitys.length);
    for (const { cityId, cityPos, name } of cities) {
      const point = graph.getBuildingPos(cityPos);
      this.nodes.set(cityId, new NodeInfo(new Node(cityId, cityPos, name, point?.posX, point?.posY)));
    }
    for (const { cityId, neighborCitys } of cities) {
      this.nodes.get(cityId)?.childrens.push(...neighborCitys.flatMap((id) => this.nodes.get(id) ?? []));
    }
    return this;
  }

  reset(): void {
    for (const node of this.nodes.values()) node.reset();
  }

  setBlackedIds(cityIds?: readonly number[] | null): void {
    for (const id of cityIds ?? []) {
      const node = this.nodes.get(id);
      if (node) node.blocked = true;
    }
  }

  /** The route from the start on; empty if there is none. The next search reuses the returned list. */
  findPath(from: number, to: number, blocked: readonly number[] = []): readonly NodeInfo[] {
    const { route } = this;
    route.length = 0;
    if (blocked.includes(from) || blocked.includes(to)) return route;
    let step = this.spread(from, blocked, ({ node }) => node.cityId === to);
    while (step) {
      route.unshift(step);
      const { index } = step;
      if (index === 1) return route;
      step = step.childrens.find((neighbour) => neighbour.index === index - 1) ?? null;
    }
    route.length = 0;
    return route;
  }

  findNearBlacked(cityId: number, blocked?: readonly number[] | null): NodeInfo | null {
    return blocked?.length ? this.spread(cityId, blocked, (node) => node.blocked) : null;
  }

  /**
   * Numbers the cities by their distance from the start until one matches `isSought`. The search doesn't pass through
   * blocked cities.
   */
  private spread(from: number, blocked: readonly number[], isSought: (node: NodeInfo) => boolean): NodeInfo | null {
    const start = this.nodes.get(from);
    if (!start) return null;
    const { queue } = this;
    this.reset();
    this.setBlackedIds(blocked);
    start.index = 1;
    queue.length = 0;
    queue.push(start);
    for (const city of queue) {
      if (isSought(city)) return city;
      for (const neighbour of city.childrens) {
        if (neighbour.index || (neighbour.blocked && !isSought(neighbour))) continue;
        neighbour.index = city.index + 1;
        queue.push(neighbour);
      }
    }
    return null;
  }
}

export const cityAStar = new AStarCityPath();
