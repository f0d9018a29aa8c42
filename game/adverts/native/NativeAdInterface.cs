namespace Velvet.Adverts;

/// <summary>A network whose adverts are drawn by the game.</summary>
public interface NativeAdInterface
{
    /// <summary>Comes before each show, with a fresh card.</summary>
    void SetNativeAdUI(NativeAdUI nativeAdUI);
}
