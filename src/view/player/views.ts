import type { FeatureViews } from '#frame/Feature';
import { RPMiniGameCtrl } from '#player/player/RPMiniGameCtrl';
import { RPPersonalityCtrl } from '#player/player/RPPersonalityCtrl';
import { PlayerHead } from '../common/PlayerHead';
import { PlayerTitle } from '../common/PlayerTitle';
import { AppDownView } from './AppDownView';
import { PlayerBtns } from './PlayerBtns';
import { PlayerChangeName } from './PlayerChangeName';
import { PlayerExitDialog } from './PlayerExitDialog';
import { PlayerLevelDialog } from './PlayerLevelDialog';
import { PlayerMain } from './PlayerMain';
import { PlayerOtherInfoDialog } from './PlayerOtherInfoDialog';
import { PlayerPersonality } from './PlayerPersonality';
import { Wx2AppView } from './Wx2AppView';

export default {
  windows: [
    PlayerMain,
    PlayerOtherInfoDialog,
    PlayerPersonality,
    PlayerChangeName,
    PlayerExitDialog,
    PlayerLevelDialog,
    Wx2AppView,
    AppDownView,
  ],
  classes: {
    'view/common/PlayerHead': PlayerHead,
    'view/common/PlayerTitle': PlayerTitle,
    'view/player/PlayerBtns': PlayerBtns,
  },
  redPoints: [RPMiniGameCtrl, RPPersonalityCtrl],
} satisfies FeatureViews;
