/*
 * Checks that a rewarded advert which the manager has given up on cannot disturb the next one. The
 * network here hands over adverts on request, but they open, pay and close only when the test says
 * so. Both requests write their outcome to one list, so its final order shows which callback each
 * of them got.
 */
using Velvet.Adverts;

namespace Velvet.Tests.Adverts;

public sealed class LateAdvertTests : GameTest
{
    private readonly List<string> heard = [];
    private readonly Slow network = new();

    /// <summary>An advert that was given up opens while the next one still loads.</summary>
    [Fact]
    public void AnAdvertThatOpensLateTakesNothingFromTheNextOne()
    {
        (Platform.Adverts, Platform.Mediation) = (network, new MediationStandIn { Mood = StandInMood.NoFill });
        PlayerData.current = new() { match3Data = { level = 15 } };
        _ = AdvertisementManager.Instance;
        Steps(30);
        Watch();
        Steps(300);
        // Nothing has called Open yet, so the manager itself has ended the wait within these 300
        // steps and run the failure callback.
        Assert.Equal("failed", string.Join(", ", heard));
        var late = network.Shown!;
        late.Open();
        late.Close();
        Steps(70);
        Watch();
        // Shown changes only when the manager shows another advert; if that did not happen in
        // these steps, Open below would reach the late one again.
        Steps(5);
        network.Shown!.Open();
        late.Close();
        // Twice the wait that ended the first advert: the late one closing again must not take the
        // opened one from the front.
        Steps(600);
        Assert.True(AdvertisementManager.IsInFront);
        network.Shown.Pay();
        network.Shown.Close();
        Steps(5);
        Assert.Equal("failed, paid", string.Join(", ", heard));
    }

    private void Watch() => AdvertisementManager.Instance!.ShowRewardedAd(() => heard.Add("paid"), () => heard.Add("failed"));

    private sealed class Slow : IAdverts
    {
        public Advert? Shown { get; set; }
        public bool IsMuted { get; set; }
        public float Volume { get; set; }
        public event Action<bool>? ProgramStateChanged { add { } remove { } }
        public void Start(Action started) => started();
        public void Load(AdvertFormat format, string unitId, Action<IAdvert?, string?> loaded) => MainThread.Post(() => loaded(new Advert(this), null));
        public void LoadNative(string unitId, Action<INativeAdvert?, string?> loaded) => loaded(null, "none");
        public IAdvertView NewView(AdvertFormat format, string unitId, Vector2 size, AdvertPlace place) => throw new InvalidOperationException();
    }

    private sealed class Advert(Slow network) : IAdvert
    {
        private Action<AdvertReward>? rewarded;

        public event Action? Opened, Closed, Impression;
        public event Action? Clicked { add { } remove { } }
        public event Action<string>? FailedToOpen { add { } remove { } }
        public event Action<AdvertRevenue>? Paid { add { } remove { } }

        public bool CanShow { get; private set; } = true;
        public string Response => "";
        public void Destroy() { }

        /// <summary>
        /// Showing only stores the reward callback and makes this the network's current advert. No
        /// event is raised, so to the manager it seems not to open.
        /// </summary>
        public void Show(Action<AdvertReward>? rewarded = null) => (this.rewarded, CanShow, network.Shown) = (rewarded, false, this);
        public void Open()
        {
            Opened?.Invoke();
            Impression?.Invoke();
        }

        public void Pay() => rewarded?.Invoke(new("", 1));
        public void Close() => Closed?.Invoke();
    }
}
