namespace Velvet.Activities;

/// <summary>What the carriage above the start box does when the box has come: it takes the present of the latest win, or rolls away empty.</summary>
public sealed class StreakArrival : Component
{
    private const float FirstLook = 0.7f, FallTime = 0.3f, GoTime = 1.6f;
    private const float Away = 1200;

    public required StreakTeam Team { get; init; }

    /// <summary>Its latest present falls at the same time.</summary>
    public StreakStrip? Strip { get; init; }

    /// <summary>The wins in a row that the latest one has made; 0 when that has been seen.</summary>
    public int Wins { get; init; }
    public bool IsLost { get; init; }

    protected override void OnFirstFrame()
    {
        if (IsLost) CallLater(() => Team.Drive(new(Away, Team.Rect.AnchoredPosition.Y), GoTime, Ease.InSine), FirstLook);
        if (Wins == 0) return;
        Strip?.HideLatest();
        CallLater(() => Strip?.DropLatest(), FirstLook);
        CallLater(() => Team.Load(Wins), FirstLook + FallTime);
    }
}
