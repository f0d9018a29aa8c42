namespace Velvet.Developer;

/// <summary>Stands still while a social network covers the game. Nobody can sign in to one here.</summary>
public sealed class FaceBook_Manager : Component
{
    public static FaceBook_Manager Instance { get; private set; } = null!;

    public static bool isLoggedIn => false;

    public void InitCallback() => Log.Warning("Failed to Initialize the Facebook SDK");

    public void OnHideVantor(bool isGameShown) => Clock.TimeScale = isGameShown ? 1 : 0;

    protected override void OnCreate() => Instance = this;
}
