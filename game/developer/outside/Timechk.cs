namespace Velvet.Developer;

/// <summary>Remembers when the game began, in all scenes.</summary>
public sealed class Timechk : Component
{
    static Timechk() => World.OnReset(static () => instance = null);

    public static Timechk? instance { get; private set; }

    /// <summary>The game has not been left since.</summary>
    public bool isLoadingChek { get; private set; } = true;

    /// <summary>Seconds from the start of the program, whatever the speed of the game.</summary>
    public float LogoTime { get; private set; }

    public void Destroy() => World.Destroy(Owner);

    protected override void OnCreate()
    {
        instance = this;
        Scenes.Keep(Owner);
    }

    protected override void OnFirstFrame() => LogoTime = Clock.RealNow;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    protected override void OnPause(bool paused)
    {
        if (!paused) return;
        isLoadingChek = false;
        JxDebug.Log("TimeChk_Pause");
    }
}
