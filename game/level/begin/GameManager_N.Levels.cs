namespace Velvet.Sessions;

/// <summary>The way into levels of the third board.</summary>
public sealed partial class GameManager_N
{
    /// <summary>The level that is entered begins with more moves.</summary>
    public bool ExtraMoves { get; private set; }

    /// <summary>The one way into levels of the third board: it sees to their record, their boards and what has to lie ready for them.</summary>
    public void GotoLevelScene(int level, bool extraMoves)
    {
        HomeScene.Leave();
        ExtraMoves = extraMoves;
        CurrLevelStatus = GetLevelStatus(level);
        LevelOrder.Ask(level);
        LevelsOfEvents.Between?.Invoke();
        LevelsOfEvents.Begin?.Invoke();
        ChangeScene(SceneType.LevelScene, LoadSceneUtility.LoadingScene);
    }

    /// <summary>The player's record of a main or bonus level, or of one of an activity; any other level gets a new one.</summary>
    public LevelStatus? GetLevelStatus(int level)
    {
        if (User is not { } user) return null;
        user.LevelStatus.Follow();
        if (user.LevelStatus.Level == level) return user.LevelStatus;
        return LevelsOfEvents.StatusOf?.Invoke(level) ?? new(user, level, LevelGroupType.Other);
    }

    /// <summary>Whether the level begins with more moves; they are given once.</summary>
    public bool TakeExtraMoves()
    {
        var given = ExtraMoves;
        ExtraMoves = false;
        return given;
    }
}
