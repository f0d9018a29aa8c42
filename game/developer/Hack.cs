using Velvet.Sessions;

namespace Velvet.Developer;

/// <summary>A million of whatever developers lack. It does nothing unless the game was started for them.</summary>
public sealed class Hack : Component
{
    private const int Million = 1000000;
    private const string Item = "hack";

    private static Hack? instance;

    static Hack() => World.OnReset(static () => instance = null);

    private static PlayerData? Player => GameManager_N.IsCheat ? PlayerData.current : null;

    public static Hack? Get() => instance;

    public void hack1000000gem() => Player?.AddGem(Million, Item);
    public void hack1000000coin() => Player?.AddCoin(Million, Item);

    /// <summary>Lives stay at their most.</summary>
    public void hack1000000energy() => Player?.AddStamina(Million);

    protected override void OnCreate() => instance = this;
}
