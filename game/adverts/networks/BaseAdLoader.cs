using System.Threading.Tasks;
using Velvet.Measuring;

namespace Velvet.Adverts;

/// <summary>Asks for one ad unit id after the other until one has an advert.</summary>
public abstract class BaseAdLoader<T>
{
    private Func<Task<AdResponse<T>?>>[] adProviders = [];

    public void Init(IEnumerable<string> adConfigs) => adProviders = [.. adConfigs.Select<string, Func<Task<AdResponse<T>?>>>(id => () => LoadAd(id))];

    /// <summary>The first advert that is there for an ad unit id; none when no id has one.</summary>
    public async Task<AdResponse<T>?> RequestAd()
    {
        foreach (var provider in adProviders)
        {
            try
            {
                if (await provider() is { } response) return response;
            }
            catch (Exception error)
            {
                Logger.Error($"Error requesting ad: {error.Message}");
            }
        }
        return null;
    }

    protected abstract Task<AdResponse<T>?> LoadAd(string adUnitId);
}
