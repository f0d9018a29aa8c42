namespace Velvet.Extras;

/// <summary>Marks the scene that the game starts with.</summary>
public sealed class SplashScene : Component;
