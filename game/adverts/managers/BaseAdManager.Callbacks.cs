/*
 * Holds one handler for each event, where a new one replaces the last, and hands them to an
 * adapter before it loads or shows.
 */
namespace Velvet.Adverts;

/// <summary>Who wants to hear what becomes of the adverts.</summary>
public abstract partial class BaseAdManager<T>
{
    protected Action<object>? onAdLoaded { get; private set; }
    protected Action<string?>? onAdShowed { get; private set; }
    protected Action<string?>? onAdClose { get; private set; }
    protected Action<string?>? onAdFailToLoad { get; private set; }
    protected Action<string?>? onAdFailToDisplay { get; private set; }
    protected Action<string?>? onAdClicked { get; private set; }
    protected Action<string?>? rewardToUser { get; private set; }

    public void SetOnAdLoaded(Action<object>? onAdLoaded) => this.onAdLoaded = onAdLoaded;
    public void SetOnAdShowed(Action<string?>? onAdShowed) => this.onAdShowed = onAdShowed;
    public void SetOnAdClose(Action<string?>? onAdClose) => this.onAdClose = onAdClose;
    public void SetOnAdFailToLoad(Action<string?>? onAdFailToLoad) => this.onAdFailToLoad = onAdFailToLoad;
    public void SetOnAdFailToDisplay(Action<string?>? onAdFailToDisplay) => this.onAdFailToDisplay = onAdFailToDisplay;
    public void SetOnAdClicked(Action<string?>? onAdClicked) => this.onAdClicked = onAdClicked;
    public void SetOnRewardToUser(Action<string?>? rewardToUser) => this.rewardToUser = rewardToUser;

    /// <summary>
    /// Passes the handlers as they stand now, so one set later may not reach the adapter until its
    /// next load or show. Callers lay their own wrappers over some of them afterwards, so this must
    /// run first.
    /// </summary>
    private void Wire(AdAdapterInterface adapter)
    {
        // Goes through the manager, which first hides or shows the new advert as last wished, then
        // reads the handler afresh.
        adapter.SetOnAdLoaded(OnAdLoaded);
        adapter.SetOnAdShowed(onAdShowed);
        adapter.SetOnAdClose(onAdClose);
        adapter.SetOnAdFailToLoad(onAdFailToLoad);
        adapter.SetOnAdFailToDisplay(onAdFailToDisplay);
        adapter.SetOnAdClicked(onAdClicked);
        adapter.SetOnRewardToUser(rewardToUser);
    }
}
