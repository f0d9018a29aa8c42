namespace Velvet.Home;

/// <summary>A greeting without a popup: it stands beside the heroine and goes by itself. The next greeting waits until it has gone.</summary>
public interface IPassingGreeting;

/// <summary>What comes by itself when the player comes home, one thing at a time.</summary>
/// <param name="Rank">The lowest comes first: what is owed from 10 on, a welcome from 20, the show of the last win from 30, offers from 40.</param>
/// <param name="IsDue">It wants to come now.</param>
public sealed record Greeting(int Rank, Func<PlayerData, bool> IsDue)
{
    private const int FirstShow = 30, FirstOffer = 40;

    /// <summary>It can wait: between two of these the player has a rest.</summary>
    public bool IsOffer => Rank >= FirstOffer;

    /// <summary>Called when it comes. It has to see to it that the greeting is due no more, or that no offer follows.</summary>
    public Action<PlayerData>? Come { get; init; }

    /// <summary>What happens in place of opening its popup.</summary>
    public Action? Show { get; init; }

    /// <summary>Something comes before the show of the last win.</summary>
    public static bool IsGiftDue(PlayerData player) => HomeEvent.All.Any(row => row.Greeting is { Rank: < FirstShow } greeting && greeting.IsDue(player));

    /// <summary>Shows the first event that is due, if any; true when there was one.</summary>
    public static bool ShowNext(PlayerData player, bool isOffer)
    {
        var next = HomeEvent.All.Where(one => one.Greeting is { } greeting && greeting.IsOffer == isOffer && greeting.IsDue(player))
            .MinBy(static one => one.Greeting!.Rank);
        if (next?.Greeting is not { } chosen) return false;
        chosen.Come?.Invoke(player);
        if (chosen.Show is { } show) show();
        else next.Open(Popup.CurrentPopupBehaviour.HideTemporary);
        return true;
    }
}
