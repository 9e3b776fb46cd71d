import { EInsType } from '#combat/enums';
import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { NotifyName } from '#frame/names/NotifyName';
import { openWindow } from '#frame/window/openWindow';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { CmdCode } from '#net/CmdCode';
import { FnMgr } from '#player/fn/FnMgr';
import { GuildChallengeProxy } from '#pvp/guildChallenge/GuildChallengeProxy';
import { BattleRank } from './BattleRank';
import { ChallengeRank } from './ChallengeRank';
import { GuildChallengeBuff } from './GuildChallengeBuff';
import { GuildChallengeEnd } from './GuildChallengeEnd';
import { GuildChallengeInsCtrl } from './GuildChallengeInsCtrl';
import { GuildChallengeSub } from './GuildChallengeSub';
import { MainGuildChallengeTips } from './MainGuildChallengeTips';

const canFight = () =>
  GuildProxy.re.isHaveGuild() &&
  !!GuildChallengeProxy.re.getVO()?.canBattleStatus() &&
  FnMgr.it.isOpen(EFnId.GuildChallenge);

export default {
  windows: [BattleRank, ChallengeRank, GuildChallengeBuff, GuildChallengeEnd],
  pages: { [EFnId.GuildChallenge]: GuildChallengeSub },
  mainWidgets: { MainGuildChallengeTips },
  mainHints: main => ({
    [CmdCode.GuildChallengeStatusBc]: () => canFight() && main.view.createMainGuildChallengeTips(),
  }),
  fights: {
    [EInsType.GuildChallenge]: {
      controller: GuildChallengeInsCtrl,
      hasHeads: true,
      hasChat: true,
      isJudgedByMode: true,
      settles: screen => ({
        [CmdCode.GuildChallengeLeave]: () => screen.settle(false, { dialog: false, tip: false }),
        [NotifyName.GuildChallengeEnd]: () => screen.settle(false),
      }),
      showResult: result => openWindow('GuildChallengeEnd', result),
    },
  },
} satisfies FeatureViews;
