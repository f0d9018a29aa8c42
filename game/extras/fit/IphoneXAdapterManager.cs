namespace Velvet.Extras;

/// <summary>Whether a notch takes a part of the screen, and what it leaves. Monitors have none, so nothing here sets it.</summary>
public sealed class IphoneXAdapterManager : Component
{
    /// <summary>In pixels of a screen with a notch that lies on its side, which has <see cref="ScreenSize"/>.</summary>
    public static readonly Rect LANDSCAPE_SAFE_AREA = new(132, 63, 2172, 1062);

    public static readonly Vector2 ScreenSize = new(2436, 1125);

    static IphoneXAdapterManager() => World.OnReset(static () => isIphoneX = false);

    public static bool isIphoneX { get; set; }

    protected override void OnCreate()
    {
        if (isIphoneX) Scenes.Keep(Owner);
    }
}
