/*
 * Shows and takes away banner and mrec adverts through their managers. Every request to show
 * passes MayShow, which checks the remote switch, whether unasked adverts are allowed, and the
 * player's level; one that is turned down ends silently. Taking away goes through Remove without
 * these checks, so an advert can go even after the right to show it has ended.
 */
using System.Runtime.CompilerServices;
using Velvet.Measuring;
using Yq.Tracker;
using Remote = Velvet.Adverts.AdvertisementRemoteConfigHandler;

namespace Velvet.Adverts;

/// <summary>Adverts that are laid over the game.</summary>
public sealed partial class AdvertisementManager
{
    /// <summary>A banner along the lower edge lifts everything that stands there.</summary>
    public const float BannerHeight = 132;

    private static readonly Vector2 AboveBanner = new(0, 80);

    /// <summary>Screens with a place for a banner get one now.</summary>
    public static bool HasBanners => MayShow(Remote.bannerAd);

    public void ShowBannerAd()
    {
        if (MayShow(Remote.bannerAd, "Banner Ad")) BannerAdManager.Instance?.Show(AdPosition.Bottom);
    }

    /// <summary>
    /// Runs when the module loads, before there need be a manager; Instance is looked up at each
    /// closing, so a missing one is skipped.
    /// </summary>
    [ModuleInitializer]
    internal static void HideBehindCurtain() => LoadingScreenController.Closing += static () => Instance?.HideBannerAd();

    public void HideBannerAd() => Remove(BannerAdManager.Instance, "Banner Ad");
    public bool IsBannerAdShowing() => BannerAdManager.Instance?.IsShowing() is true;

    /// <summary>It is there, or comes as soon as it has loaded.</summary>
    public bool IsBannerAdWanted() => BannerAdManager.Instance is { IsWanted: true };

    public void ShowMrecAd(AdPosition adPosition, Vector2 marginEdge)
    {
        if (MayShow(Remote.mrecAd, "mrec Ad")) MrecAdManager.Instance?.Show(adPosition, marginEdge);
    }

    public void ShowMrecAd(Vector2 position)
    {
        if (MayShow(Remote.mrecAd, "mrec Ad")) MrecAdManager.Instance?.Show(position);
    }

    public void ShowMrecAdOverBanner() => ShowMrecAd(AdPosition.Bottom, AboveBanner);
    public void HideMrecAd() => Remove(MrecAdManager.Instance, "mrec Ad");

    /// <summary>
    /// Level is 0 without player data, so any start level above 0 keeps these adverts back until a
    /// player is loaded.
    /// </summary>
    private static bool MayShow(bool isOn) => isOn && AreUnaskedAllowed && Level >= Remote.levelStartAds;

    private static bool MayShow(bool isOn, string name)
    {
        // Checked first so that the notes tell only of requests that go on.
        if (!MayShow(isOn)) return false;
        YqTracker.CrashlyticsLog("Show " + name);
        Logger.Info("Load " + name.ToLowerInvariant());
        return true;
    }

    private static void Remove<T>(T? manager, string name) where T : BaseBannerAdManager<T>, new()
    {
        var doing = Remote.bannerHideInsteadOfDestroy ? "Hide " : "Destroy ";
        YqTracker.CrashlyticsLog(doing + name);
        Logger.Info(doing + name.ToLowerInvariant());
        if (Remote.bannerHideInsteadOfDestroy) manager?.Hide();
        else manager?.Destroy();
    }
}
