namespace Velvet.BoardCore;

/// <summary>A step of the turn. It is entered once, runs with every frame while it is the current one, and hands over to the next itself.</summary>
public abstract class BaseStep
{
    static BaseStep() => World.OnReset(static () => isItemStep = false);

    /// <summary>The player has moved: obstacles act once until the goals are looked at.</summary>
    public static bool isItemStep { get; set; }

    protected static MatchManager MatchMgr => MatchManager.Instance;
    protected static MissionManager MissionMgr => MissionManager.Instance;

    /// <summary>Begins a game.</summary>
    public virtual void Step_Init() { }
    public virtual void Step_Play() { }
    public virtual void Step_Process() { }
}
