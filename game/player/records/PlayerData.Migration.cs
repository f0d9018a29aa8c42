using System.Runtime.CompilerServices;
using Match3;

namespace Velvet.Players;

/// <summary>Brings records of older games up to date.</summary>
public sealed partial class PlayerData
{
    /// <summary>The kind of deals that hold the note of an older game. The room that the note is about carries them out.</summary>
    internal const string OldDue = "old-due";

    private const string OldWins = "game-win";
    private const int BoostersForOldPlayers = 5;

    /// <summary>What became of the things in the first chapter when it was told anew; all others are gone.</summary>
    private static readonly Dictionary<string, string[]> FirstChapterItems = new()
    {
        ["khuyentai"] = ["khuyentai"],
        ["ao"] = ["ao"],
        ["mu"] = ["mu"],
        ["tatchan"] = ["tatchan"],
        ["quan"] = ["quan"],
        ["coido"] = ["coido"],
        ["giay"] = ["giay"],
        ["toc"] = ["toc"],
        ["tuixach"] = ["tuixach"],
        ["config_coido"] = ["config_coido"],
        ["ruamat"] = ["tam"],
        ["tam"] = ["tam"],
        ["config_tam"] = ["config_tam"],
        ["caolong"] = ["caolongnanmun", "theduc", "config_caolongnanmun", "config_theduc"],
        ["nanmun"] = ["caolongnanmun", "theduc", "config_caolongnanmun", "config_theduc"],
        ["phanmat"] = ["trangdiem"],
        ["phanma"] = ["trangdiem"],
        ["sonmoi"] = ["trangdiem"],
        ["longmay"] = ["trangdiem"],
    };

    /// <summary>A newer game has written this record.</summary>
    internal bool IsOfNewerGame => Version.TryParse(userDataVersion, out var version) && version > Version.Parse(dataVersion);

    /// <summary>
    /// What this game does not know: a newer one has written it, or a wrong byte has hit a name. Of two records the one with less of it is read.
    /// </summary>
    internal int StrangeParts =>
        (more?.Count ?? 0) + (match3Data.more?.Count ?? 0) + dressupData.StrangeParts;

    public void UpdateUserData()
    {
        if (userDataVersion.Length == 0) RenewFirstChapter();
        else if (userDataVersion == "1.0") mainLevel = match3Data.level;
        NoteOldDebts();
        userDataVersion = dataVersion;
    }

    /// <summary>Players from before the levels were made anew get boosters, once.</summary>
    public void MigrateNewM3Core()
    {
        if (isMigrateToNewM3Core) return;
        isMigrateToNewM3Core = true;
        if (enterGameTimeCount == 1) return;
        Array.Fill(match3Data.headStartBoosterCounts, BoostersForOldPlayers, 0, Enum.GetValues<HeadStartBoosterType>().Length);
        match3Data.ingameBooster[(int)BoosterType.Hammer] = match3Data.ingameBooster[(int)BoosterType.Bomb] = BoostersForOldPlayers;
        Model.Instance.Save();
    }

    [ModuleInitializer]
    internal static void Register() => Deals.Add(new(OldWins) { CutOff = PayOldWins });

    /// <summary>Older games could not save purse and house together, and noted in fields of their own what one still owed the other.</summary>
    private void NoteOldDebts()
    {
        deals = [.. deals, .. mapDues.Select(static due => new Deal { kind = OldDue, what = due })];
        if (owedCoins + owedGems + owedStars + starsWon > 0)
        {
            var owed = Deal.Note(new(OldWins, (RewardType.CurrencyCoin, owedCoins), (RewardType.CurrencyGem, owedGems)));
            deals = [.. deals, new() { kind = OldWins, step = starsWon + owedStars, pays = owed }];
        }
        (mapDues, owedCoins, owedGems, owedStars, starsWon) = ([], 0, 0, 0, 0);
    }

    private static void PayOldWins(PlayerData player, Deal wins)
    {
        wins.Credit(player);
        UserModel.Current?.StarInfo.TakeWins(wins.step);
    }

    private void RenewFirstChapter()
    {
        if (dressupData.GetChapterData("0", "first-glow") is not { } chapter) return;
        chapter.items =
        [
            .. chapter.items
                .SelectMany(static old => FirstChapterItems.GetValueOrDefault(old.id, []).Select(id =>
                    new UnlockedItemData { id = id, variantIndex = old.variantIndex, variantUnlockedBits = old.variantUnlockedBits }))
                .DistinctBy(static item => item.id),
        ];
    }
}
