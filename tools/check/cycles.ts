/** What leads to what, by name. */
export type Graph = Map<string, string[]>;

/** The shortest way from a file back to itself, both ends named, or null. */
export function cycleThrough(graph: Graph, start: string, first?: string): string[] | null {
  const cameFrom = new Map<string, string>();
  const queue = first ? [first] : (graph.get(start) ?? []).slice();
  for (const next of queue) cameFrom.set(next, start);
  for (const file of queue) {
    if (file === start) return wayTo(start, cameFrom);
    for (const next of graph.get(file) ?? []) {
      if (cameFrom.has(next)) continue;
      cameFrom.set(next, file);
      queue.push(next);
    }
  }
  return null;
}

function wayTo(start: string, cameFrom: Map<string, string>): string[] {
  const way = [start];
  let file = cameFrom.get(start)!;
  for (; file !== start; file = cameFrom.get(file)!) way.unshift(file);
  return [start, ...way];
}

/** One shortest cycle for each knot of files that lead to each other. */
export function findCycles(graph: Graph): string[][] {
  const cycles: string[][] = [];
  const seen = new Set<string>();
  for (const file of graph.keys()) {
    if (seen.has(file)) continue;
    const cycle = cycleThrough(graph, file);
    if (!cycle) continue;
    cycles.push(cycle);
    for (const each of cycle) seen.add(each);
  }
  return cycles;
}
