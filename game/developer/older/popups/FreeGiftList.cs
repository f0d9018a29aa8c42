/*
 * Lists the free presents and lets the player get the current one for an advert. The nested Clock
 * builds the rows in the first frame and then refreshes them each second. A touch leads through
 * Ask to the advert, whose reward callback credits the present through FreeGifts and tells the
 * listeners of Taken.
 */
using Velvet.Adverts;
using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>All free presents, a row each. The one whose turn it is can be had here.</summary>
public sealed class FreeGiftList : Part
{
    private const float RowStep = 170, RowHeight = 150;

    private readonly List<FreeRewarditem> rows = [];

    public FreeGiftList(RectTransform place) : base("Gifts", place) => Add(new Clock { List = this });

    /// <summary>Called with each present that was got.</summary>
    public Handlers<FreeReward> Taken { get; } = [];

    private void Build()
    {
        // Refresh below asks for the waiting time, which needs the clock that this loads.
        FreeGifts.Load();
        foreach (var (i, row) in FreeGifts.All.Index())
        {
            // Rows go downwards from the top: row 2 lies at -340, and 20 units stay free between
            // two rows.
            rows.Add(new(i, row, Pinned(Alignment.UpperCenter, 0, -i * RowStep, Rect.Size.X, RowHeight)) { Get = { Clicked = { Ask } } });
            Add(rows[i]);
        }
        Refresh();
    }

    private void Refresh()
    {
        var wait = FreeGifts.Wait();
        foreach (var (i, row) in rows.Index()) row.Show(isNow: i == FreeGifts.Now, wait);
    }

    private void Ask()
    {
        // The wait is checked again at the touch. Without an advert manager nothing happens.
        if (FreeGifts.Wait() is null) AdvertisementManager.Instance?.ShowRewardedAd(VantorAdsRewardResult, null);
    }

    private void VantorAdsRewardResult()
    {
        // Take comes first, as it credits the present and starts the wait that Refresh then shows.
        // Listeners are called last and find the data up to date.
        var row = FreeGifts.Take();
        Sounds.Play("coins");
        Refresh();
        Taken.Call(row);
    }

    private sealed class Clock : Component
    {
        public required FreeGiftList List { get; init; }

        protected override void OnFirstFrame()
        {
            List.Build();
            CallRepeatedly(List.Refresh, 1);
        }
    }
}
