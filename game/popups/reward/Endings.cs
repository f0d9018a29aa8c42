using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;

namespace Velvet.Popups;

/// <summary>
/// What the clock has ended before everything in it was taken. All that was earned is credited in the save in which the thing ends, and noted;
/// the next time the player rests at home one gift tells of it, before all greetings. Only times without limits wait for that gift.
/// </summary>
public static class Endings
{
    private const string Source = "ending";

    private static readonly List<Action> Looks = [];

    [ModuleInitializer]
    internal static void Register() => HomeGreeter.ToldFirst.Add(Tell);

    /// <summary>Lets something look at the clock before the player is told what has ended. Call it from a <c>[ModuleInitializer]</c>.</summary>
    internal static void Watch(Action look) => Looks.Add(look);

    /// <summary>Credits what is left of something and notes it; the caller saves.</summary>
    /// <param name="title">What the player calls it.</param>
    public static void Pay(PlayerData player, [NamesText] string title, Pack left) => Note(player, new() { title = title }, left);

    /// <summary>The same for an event of the home map.</summary>
    public static void Pay(PlayerData player, [NamesText] string title, TrackGotSource source, IReadOnlyCollection<SystemAwardItem> left)
    {
        // Both sides of the game have the same coins and lives.
        var shared = left.Where(static award => award.Reward is not null).ToList();
        var things = left.Except(shared).ToList();
        foreach (var thing in things) UserModel.Current?.GetAward(thing, source);
        Note(player, new() { title = title, things = [.. things.Select(static thing => thing.Code)] },
            new($"{source}", [.. shared.Select(static award => (award.Reward!.Value, award.num))]));
    }

    /// <summary>Who has not seen how an event ended is told the place that was reached, with what it has left; the caller saves.</summary>
    /// <param name="place">From 1.</param>
    /// <param name="places">How many there were.</param>
    public static void TellPlace(PlayerData player, [NamesText] string title, int place, int places)
    {
        var note = Array.FindLast(player.endings, note => note.title == title) ?? new() { title = title };
        (note.place, note.places) = (place, places);
        player.endings = [.. player.endings.Except([note]), note];
    }

    /// <summary>Shows the gift; true when there was something to tell.</summary>
    public static bool Tell()
    {
        foreach (var look in Looks) look();
        if (PlayerData.current is not { endings: { Length: > 0 } notes } player) return false;
        // A place alone is no gift.
        if (Array.TrueForAll(notes, static note => note.rewards.Length + note.things.Length == 0))
            return PopupMessage.Say(string.Join('\n', notes.Select(EndingSlip.WordsOf)), () => Take(player, notes));
        var opening = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupReward).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary);
        if (opening.Open<PopupReward>() is not { } gift) return false;
        // Chests are drawn by chance: what has been shown stays so.
        PlayerFiles.Save();
        gift.Title.Key = "reward.won";
        gift.Thanks.Key = "reward.endedThanks";
        foreach (var (slip, place) in EndingSlip.Stack(notes)) gift.Add(slip, place);
        gift.Collected = () => Take(player, notes);
        TellCounters(player);
        return true;
    }

    /// <summary>The player knows of it: in one save the notes go, and times without limits begin.</summary>
    public static void Take(PlayerData player, EndingNote[] told)
    {
        player.endings = [.. player.endings.Except(told)];
        var endless = told.SelectMany(static note => note.rewards).Where(static reward => reward.type.IsEndless());
        new Pack(Source, [.. endless.Select(static reward => (reward.type, reward.count))]).Credit(player);
        PlayerFiles.Save();
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.StaminaChange);
    }

    private static void Note(PlayerData player, EndingNote note, Pack left)
    {
        (left with { Rewards = [.. left.Rewards.Where(static reward => !reward.Type.IsEndless())] }).Credit(player);
        note.rewards = [.. Deal.Note(left).Where(static reward => reward.count > 0)];
        if (note.rewards.Length + note.things.Length > 0) player.endings = [.. player.endings, note];
    }

    /// <summary>The counters may have stood there since before the end: they show now what was credited.</summary>
    private static void TellCounters(PlayerData player)
    {
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.CoinChange, player.cointCount);
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.GemChange, player.gemCount);
    }
}
