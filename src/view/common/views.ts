import '#engine/controls'; // scenes name them by type
import type { FeatureViews } from '#frame/Feature';
import { AdjustWxScript } from './AdjustWxScript';
import { AgreementDialog } from './AgreementDialog';
import { ArrowList } from './ArrowList';
import { ClickEffectScript } from './ClickEffectScript';
import { EmptyListScript } from './EmptyListScript';
import { ExtList } from './ExtList';
import { FreeRoomScript } from './FreeRoomScript';
import { GameTipCom } from './GameTipCom';
import { GameTipHtml } from './GameTipHtml';
import { GameTipRule } from './GameTipRule';
import { HTMLDivScript } from './HTMLDivScript';
import { MapLoadingScript } from './MapLoadingScript';
import { RuleTipsScript } from './RuleTipsScript';
import { SelectList } from './SelectList';
import { ShakeAniScript } from './ShakeAniScript';
import { TallScript } from './TallScript';
import { TextJumpScript } from './TextJumpScript';
import { TweenEffectScript } from './TweenEffectScript';
import { ViewTweenScript } from './ViewTweenScript';

export default {
  windows: [GameTipCom, GameTipHtml, GameTipRule, AgreementDialog],
  classes: {
    'view/common/ExtList': ExtList,
    'view/common/ArrowList': ArrowList,
    'view/common/SelectList': SelectList,
    'view/common/EmptyListScript': EmptyListScript,
    'view/common/FreeRoomScript': FreeRoomScript,
    'view/common/ClickEffectScript': ClickEffectScript,
    'view/common/HTMLDivScript': HTMLDivScript,
    'view/common/TweenEffectScript': TweenEffectScript,
    'view/common/TallScript': TallScript,
    'view/common/TextJumpScript': TextJumpScript,
    'view/common/ShakeAniScript': ShakeAniScript,
    'view/common/RuleTipsScript': RuleTipsScript,
    'view/common/ViewTweenScript': ViewTweenScript,
    'view/common/AdjustWxScript': AdjustWxScript,
    'view/common/MapLoadingScript': MapLoadingScript,
  },
} satisfies FeatureViews;
