using System.Collections;
using System.Threading.Tasks;
using Velvet.Measuring;
using Remote = Velvet.Adverts.AdvertisementRemoteConfigHandler;

namespace Velvet.Adverts;

/// <summary>A load asks for all ad unit ids, and again after a while when none had an advert.</summary>
public abstract partial class BaseAdAdapter<T, U>
{
    private readonly Loader loader;

    /// <summary>The ad unit id that the network is asked for, and its answer.</summary>
    private (string Id, TaskCompletionSource<AdResponse<T>?> Source)? completionSource;
    private int retryCount;
    private bool isLoading;

    protected BaseAdAdapter() => loader = new(this);

    public bool IsLoading() => isLoading;

    public async Task LoadAd()
    {
        Tell("Load ad ==> call load ad");
        if (isLoading)
        {
            Tell("Load ad ==> ad loading!!! => do no thing!");
            return;
        }
        if (Available())
        {
            Tell("Load ad ==> ad available!!! => do no thing!");
            return;
        }
        Tell("Load ad ==> start load ad");
        isLoading = true;
        if (await loader.RequestAd() is { } response) Take(response);
        else if (++retryCount < Remote.retryMax) Runner.StartRoutine(RetryLoadAd());
        else GiveUp();
    }

    /// <summary>Asks the network, which answers through <see cref="Resolve"/>.</summary>
    protected abstract void LoadAdInternal(string adId);

    /// <summary>The network has an advert, or has none. Only the first answer to the latest question counts.</summary>
    protected void Resolve(string adId, T? found)
    {
        if (completionSource is { } asked && asked.Id == adId) asked.Source.TrySetResult(found is null ? null : new(adId, found));
    }

    private Task<AdResponse<T>?> LoadAdAsync(string adId)
    {
        var source = new TaskCompletionSource<AdResponse<T>?>(TaskCreationOptions.RunContinuationsAsynchronously);
        completionSource = (adId, source);
        LoadAdInternal(adId);
        return source.Task;
    }

    private void Take(AdResponse<T> response)
    {
        Tell("Load ad ==> ad loaded");
        (isLoading, ad, adUnitId, loadTime) = (false, response.ad, response.id, WallClock.UtcNow);
        Guarded.Call(onAdLoaded, this);
    }

    private void GiveUp()
    {
        isLoading = false;
        Tell("reach max retry count!!! => stop request");
        Tell("Load ad ==> ad failed to load");
        Guarded.Call(onAdFailToLoad, adUnitId);
    }

    private IEnumerator RetryLoadAd()
    {
        Tell($"No ad available!!! => retry request after {Remote.retryDelay}s");
        yield return Wait.RealSeconds(Remote.retryDelay);
        Tell("=> retry request");
        isLoading = false;
        _ = LoadAd();
    }

    private sealed class Loader(BaseAdAdapter<T, U> adapter) : BaseAdLoader<T>
    {
        protected override Task<AdResponse<T>?> LoadAd(string adUnitId)
        {
            Logger.Note($"{adapter.GetType().Name} load ad id {adUnitId}");
            return adapter.LoadAdAsync(adUnitId.Trim());
        }
    }
}
