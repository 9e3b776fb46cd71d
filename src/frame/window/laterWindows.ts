/** Windows that are asked for already, and come with their features. */
declare module './WindowArgs' {
  interface WindowArgs {
    /** With what the instance begins. */
    InsMainView: object;
    /** The scene whose tasks it lists. */
    MapTask: number;
  }
}

export {};
