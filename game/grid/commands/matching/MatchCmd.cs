namespace Velvet.GridCore;

/// <summary>Clears a match and forms the special piece that it earns.</summary>
public sealed class MatchCmd : BaseCommand
{
    public MatchCmd(MatchInfo info, int score)
    {
    }

    public override void Start() => Done();
}
