using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;

namespace Velvet.Popups;

/// <summary>
/// What the clock has ended before everything in it was taken. All that was earned is credited in the save in which the thing ends, and noted beside the open deals;
/// the next time the player rests at home one gift tells of it, before all greetings.
/// </summary>
public static class Endings
{
    private const string Kind = "ended";

    [ModuleInitializer]
    internal static void Register()
    {
        // It has been credited: to be told is all that it waits for.
        Deals.Add(new(Kind) { Pay = static (_, end, _) => new(end.what), Waits = true });
        HomeGreeter.TellFirst = Tell;
    }

    /// <summary>Credits what is left of something and notes it; the caller saves.</summary>
    /// <param name="title">The name of what has ended.</param>
    public static void Pay(PlayerData player, [NamesText] string title, Pack left)
    {
        left.Credit(player);
        Note(player, title, 0, Deal.Note(left));
    }

    /// <summary>The same for who has credited it in another way.</summary>
    /// <param name="place">The place that was reached, from 1; 0 for what has none.</param>
    public static void Note(PlayerData player, [NamesText] string title, int place, DealReward[] things)
    {
        if (Array.Exists(things, static thing => thing.count > 0))
            player.deals = [.. player.deals, new() { kind = Kind, what = title, step = place, pays = things, since = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow()) }];
    }

    /// <summary>True when there was something to tell.</summary>
    public static bool Tell()
    {
        if (PlayerData.current is not { } player || Array.FindAll(player.deals, static deal => deal.kind == Kind) is not { Length: > 0 } ends) return false;
        if (PopupSystem.GetOpenBuilder().SetType(PopupType.PopupReward).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).Open<PopupReward>() is not { } gift) return false;
        foreach (var same in ends.SelectMany(static end => end.pays).Where(static thing => thing.count > 0).GroupBy(static thing => (thing.type, thing.thing)))
            gift.Add(same.Key.type, same.Sum(static thing => thing.count)).ShowAs(same.Key.thing);
        gift.Align(10, 14);
        gift.SetWords(string.Join("\n", ends.Select(TextOf).Distinct()));
        foreach (var end in ends) Deals.Pay(end);
        PlayerFiles.Save();
        return true;
    }

    private static string TextOf(Deal end) => end.step == 0 ? Texts.Of(end.what) : $"{Texts.Of(end.what)}: {Texts.Of("race.place", end.step, 5)}";
}
