/** Frame animations, music and sounds by the names of their files. */
export enum EAni {
  /** A function that has just opened. */
  FnOpen = 'ui/ani3',
  welfare_tab = 'ui/welfare_tab',
}

export enum EMusic {
  /** The game's background. */
  BGM001 = 'dh',
  Login = 'denglu',
}

export enum ESound {
  Click = 'Click',
}
