namespace Velvet.HomeMap;

/// <summary>Does something on the spot for some seconds.</summary>
public sealed class ActBehaviour(Action act, float seconds) : IBehaviour
{
    private float end = float.PositiveInfinity;

    public void Execute()
    {
        act();
        end = Clock.Now + seconds;
    }

    public void Interrupt() => end = 0;
    public bool IsDone() => Clock.Now >= end;
}
