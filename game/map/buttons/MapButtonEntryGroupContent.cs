namespace Velvet.HomeMap;

/// <summary>The height that the cards along an edge take. It folds to the first cards, and unfolds to all of them.</summary>
public sealed class MapButtonEntryGroupContent : Component
{
    /// <summary>Seconds that it takes to fold.</summary>
    public const float CHANGE_TIME = 0.6f;

    private const float Same = 0.001f;

    private static readonly Curve Unfolding = Curve.Through((0, 0), (0.6f, 0.96f), (1, 1)), Folding = Curve.Through((0, 1), (0.6f, 0.04f), (1, 0));

    private float targetHeight, heightBeforeChange, stateTime;

    public enum State
    {
        None,
        Collapsed,
        Collapsing,
        Expanding,
        Expanded,
    }

    /// <summary>What a card takes with the room below it.</summary>
    public required float ItemHeight { get; init; }

    /// <summary>It never grows higher: more cards stand closer together.</summary>
    public float Most { get; init; } = float.PositiveInfinity;

    /// <summary>So many cards stay when it is folded.</summary>
    public int Least { get; init; } = 1;

    public State state { get; private set; }
    public float Height { get; private set; }

    public bool TestState(State wanted) => state == wanted;

    public void SetState(State next)
    {
        if (next == state) return;
        (state, stateTime) = (next, 0);
    }

    public void Expand(int childCount)
    {
        if (state is State.Expanding or State.Expanded) return;
        Change(childCount, State.Expanding);
    }

    public void Collapse()
    {
        if (state is State.Collapsed or State.Collapsing) return;
        Change(Least, State.Collapsing);
    }

    /// <summary>A card has come or gone.</summary>
    public void RefreshAfterActiveEntriesChanged(int childCount)
    {
        if (state is State.Collapsed or State.Collapsing) return;
        stateTime = 0;
        Change(childCount, State.Expanding);
    }

    protected override void OnFrame()
    {
        if (state is not (State.Expanding or State.Collapsing)) return;
        stateTime += Clock.Delta;
        var (share, opens) = (stateTime / CHANGE_TIME, state == State.Expanding);
        if (share < 1 && MathF.Abs(targetHeight - heightBeforeChange) >= Same)
        {
            Height = heightBeforeChange + (targetHeight - heightBeforeChange) * (opens ? Unfolding.At(share) : 1 - Folding.At(share));
            return;
        }
        Height = targetHeight;
        SetState(opens ? State.Expanded : State.Collapsed);
    }

    private void Change(int count, State next)
    {
        (targetHeight, heightBeforeChange) = (MathF.Min(ItemHeight * count, Most), Height);
        SetState(next);
    }
}
