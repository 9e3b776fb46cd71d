/** The pages of the friends' window, by their tab. */
export enum EFriendPage {
  List = 0,
  Friend = 1,
  Apply = 2,
  Black = 3,
}
