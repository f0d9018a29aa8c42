namespace Velvet.Players;

/// <summary>
/// The open deals of who plays. A deal is noted in the save that takes its price, and leaves the list in the save that brings what it gives:
/// wherever the game ends, each is carried out once.
/// </summary>
public static class Deals
{
    private static readonly Dictionary<string, DealKind> Kinds = [];

    /// <summary>Call it from a <c>[ModuleInitializer]</c>.</summary>
    internal static void Add(DealKind kind) => Kinds.Add(kind.Name, kind);

    /// <summary>Notes what begins now, in one save with whatever the caller has changed for it.</summary>
    public static Deal Open(Deal deal)
    {
        deal.since = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow());
        if (PlayerData.current is { } player) player.deals = [.. player.deals, deal];
        PlayerFiles.Save();
        return deal;
    }

    /// <summary>The latest open deal of a kind, or of a kind about one thing; none when there is none.</summary>
    public static Deal? Find(string kind, string? what = null) =>
        PlayerData.current is { } player ? Array.FindLast(player.deals, deal => deal.kind == kind && (what is null || deal.what == what)) : null;

    /// <summary>The answer has come: gives what was noted, so many times, in one save. The receipt is what popups show; none when the deal is over already.</summary>
    public static Pack? CarryOut(Deal deal, int times = 1)
    {
        var receipt = Pay(deal, times);
        if (receipt is not null) PlayerFiles.Save();
        return receipt;
    }

    /// <summary>The same without the save, for who has more to put into it.</summary>
    internal static Pack? Pay(Deal deal, int times = 1) =>
        PlayerData.current is { } player && Remove(player, deal) ? Kinds[deal.kind].Pay(player, deal, times) : null;

    /// <summary>The player has done all that the deal asks for. Should the game end before it is carried out, the next start pays it.</summary>
    public static void Earn(Deal deal)
    {
        if (PlayerData.current is not { } player || !player.deals.Contains(deal)) return;
        deal.isEarned = true;
        PlayerFiles.Save();
    }

    /// <summary>Closes a deal that has come to nothing.</summary>
    public static void Drop(Deal deal)
    {
        if (PlayerData.current is { } player && Remove(player, deal)) PlayerFiles.Save();
    }

    /// <summary>Closes what the end of the game has cut off. Called when either record has been read: the later one finds both.</summary>
    internal static void Settle()
    {
        if (UserModel.Current is null || PlayerData.current is not { deals.Length: > 0 } player) return;
        // What this version does not know waits for the one that does.
        var cut = player.deals.Where(static deal => Kinds.TryGetValue(deal.kind, out var kind) && !kind.Waits).ToList();
        if (cut.Count == 0) return;
        player.deals = [.. player.deals.Except(cut)];
        foreach (var deal in cut) Guarded.Call(() =>
        {
            if (deal.isEarned) Kinds[deal.kind].Pay(player, deal, 1);
            else Kinds[deal.kind].CutOff(player, deal);
        });
        PlayerFiles.Save();
    }

    private static bool Remove(PlayerData player, Deal deal)
    {
        var isOpen = player.deals.Contains(deal);
        player.deals = [.. player.deals.Where(other => other != deal)];
        return isOpen;
    }
}
