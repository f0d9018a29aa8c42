namespace Velvet.Players;

/// <summary>How the player has signed in.</summary>
public enum PlatformType
{
    None,
    Facebook,
}
