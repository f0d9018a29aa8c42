using System.Threading.Tasks;

namespace Velvet.Adverts;

/// <summary>One format at one network, as its manager sees it. Callbacks hear the ad unit id that the advert came from.</summary>
public interface AdAdapterInterface
{
    /// <summary>A loaded advert can be shown now.</summary>
    bool Available();

    /// <param name="adManager">The manager, on which all routines of the adapter run.</param>
    /// <param name="extraParameters">Where a banner lies (<see cref="BannerPlace"/>).</param>
    void Init(Component adManager, AdNetworkItem adConfig, Dictionary<string, object>? extraParameters);
    void SetExtraParameters(Dictionary<string, object>? extraParameters);

    /// <summary>Nobody has to wait for it: what came of it is told through the callbacks.</summary>
    Task LoadAd();
    bool IsLoading();

    /// <summary>The callback gets the adapter itself.</summary>
    void SetOnAdLoaded(Action<object>? onAdLoaded);
    void SetOnAdFailToLoad(Action<string?>? onAdFailToLoad);
    void SetOnAdShowed(Action<string?>? onAdShowed);
    void SetOnAdFailToDisplay(Action<string?>? onAdFailToShow);
    void SetOnAdClicked(Action<string?>? onAdClicked);
    void SetOnAdClose(Action<string?>? onAdClose);
    void SetOnRewardToUser(Action<string?>? rewardToUser);

    /// <summary>The placement that it serves.</summary>
    AdNetworkItem GetAdConfig();
    bool IsShowing();
    void Destroy();
    void Hide();
    void Show();
}
