namespace Velvet.App;

/// <summary>How the player has signed in.</summary>
public enum PlatformType
{
    None,
    Facebook,
}
