/** Windows that are asked for already, and come with their features. */
declare module './WindowArgs' {
  interface WindowArgs {
    /** The scene whose tasks it lists. */
    MapTask: number;
  }
}

export {};
