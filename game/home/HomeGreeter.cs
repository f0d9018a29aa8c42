namespace Velvet.Home;

/// <summary>Waits on a face of the home until the player rests, however long that takes: whatever comes by itself comes then.</summary>
public abstract class HomeGreeter : Component
{
    /// <summary>Seconds of rest before something comes.</summary>
    private const float Pause = 1;

    private float rested;

    /// <summary>
    /// Messages that are no greetings and come before all of them, such as that an event has ended. Each answers whether it had something to tell. Added from a
    /// <c>[ModuleInitializer]</c>.
    /// </summary>
    internal static List<Func<bool>> ToldFirst { get; } = [];

    /// <summary>Nothing of the player's own is under way.</summary>
    protected abstract bool IsAtRest { get; }

    /// <summary>Comes every second while the player rests.</summary>
    protected abstract void OnRest();

    /// <summary>Something is being told before all greetings.</summary>
    protected virtual void OnTold() { }

    protected override void OnFrame()
    {
        rested = IsAtRest && Pointer.Touches.Count == 0 ? rested + Clock.Delta : 0;
        if (rested < Pause) return;
        rested = 0;
        if (ToldFirst.Exists(static tell => tell())) OnTold();
        else OnRest();
    }
}
