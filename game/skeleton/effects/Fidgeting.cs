namespace Velvet.Skeletons;

/// <summary>Lets a skeleton that has come to rest move again now and then, each in its own time: a full board lives, and most of it may sleep.</summary>
public sealed class Fidgeting : Component
{
    private const float ShortestRest = 0.5f;
    private const float LongestRest = 5;

    /// <summary>Random numbers of its own, so that fidgeting changes nothing of what the board deals.</summary>
    private static Random chance = new(2);

    static Fidgeting() => World.OnReset(static () => chance = new(2));

    /// <summary>When it may move again.</summary>
    private double due;

    /// <summary>Pools end delayed calls and pieces come and go all the time, so it looks at the clock instead.</summary>
    protected override void OnFrame()
    {
        if (Clock.ExactNow < due) return;
        Fidget();
        Rest();
    }

    protected override void OnEnabled() => Rest();

    private void Rest() => due = Clock.ExactNow + ShortestRest + chance.NextSingle() * (LongestRest - ShortestRest);

    private void Fidget()
    {
        if (Owner.Get<MeshRenderer>() is not { IsVisible: true } || Owner.Get<MySkeletonAnimation>()?.state is not { } state) return;
        if (state.GetCurrent(0) is { IsComplete: true, Loop: false } played && played.Animation.Name.Contains("still", StringComparison.Ordinal))
            state.SetAnimation(0, played.Animation, false);
    }
}
