/** Tells whether the game has a picture or a skeleton of that path, from the sources of both. */
export async function gameFiles(): Promise<(path: string) => boolean> {
  const [{ pictures }, { singles }, { figures }, { portraitPaths }, { miniMapPaths }] = await Promise.all([
    import('../art/pictures'),
    import('../art/singles'),
    import('../figures/figures'),
    import('../portraits/sitters'),
    import('../maps/archipelagos'),
  ]);
  const files = new Set([
    ...Object.keys(pictures).map(path => `${path}.png`),
    ...Object.keys(singles),
    ...Object.keys(figures).map(path => `spine/${path}.sk`),
    ...portraitPaths(),
    ...miniMapPaths(),
  ]);
  return path => files.has(path);
}
