namespace Velvet.Activities;

/// <summary>The settings of the race of toy cars.</summary>
public sealed class ToyCarActivityConfig : Singleton<ToyCarActivityConfig>
{
    public static ToyCarActivityConfig Current => Instance;

    /// <summary>What each red jelly of a level is worth to the player's car.</summary>
    public int scoreMagnification { get; private set; } = 1;
}
