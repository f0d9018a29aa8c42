namespace JxCore;

/// <summary>The names of these values are the standard keys of <see cref="ModelBinder"/>.</summary>
public enum ModelPropKey
{
    UserMusic,
    UserSound,
    UserCash,
    UserEnergy,
    UserStar,
    UserLevel,
    UserProps,
    UserStartProps,
    UserLevelInfo,
    UserTask,
    UserUnlimitedEnergy,
    LevelMoves,
    LevelStars,
    LevelScore,
    LevelTargets,
    LevelTargetsInstantly,
    FacebookLoginLogout,
    UserFriends,
    FriendMaxLevel,
    FriendsAction,
    FriendsLevelInfo,
    Picture,
    SuccessfulSwitch,
    LevelTargetSatisfied,
    OnExitElement,
    CurrentMap,
}
