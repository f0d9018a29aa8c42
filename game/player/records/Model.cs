using System.Text.Json;
using Velvet.Assets;

namespace Velvet.Players;

/// <summary>Keeps the player's record of the dress-up side, and is the only one who writes it.</summary>
public sealed class Model : Singleton<Model>
{
    public PlayerData? playerData { get; private set; }
    public bool isLoaded { get; private set; }

    /// <summary>The chapter in play.</summary>
    public PlayCharacterData playCharacterData { get; } = new();

    internal static IReadOnlyList<LivingPart> LivingParts { get; set; } = [];

    /// <summary>Reads the record, or begins a new one. The file stays as it is until something is saved.</summary>
    public void Load()
    {
        playerData = Read() ?? PlayerData.ForNewPlayer();
        playerData.match3Data.Repair();
        playerData.collectorData.Repair();
        foreach (var part in LivingParts) part.Read(playerData);
        playerData.startSessionTime = DateTimeUtility.ToText(DateTimeUtility.GetNow());
        playerData.sessionDurationPlay = 0;
        PlayerData.current = playerData;
        isLoaded = true;
        Deals.Settle();
    }

    /// <summary>Puts the record in the place of the old one in one step; false when that failed, which the log tells.</summary>
    public bool Save() => PlayerFiles.AreApart ? PlayerFiles.Save() : GetContent() is { } content && SavedFiles.Write(PlayerData.GetFilePath(), content);

    /// <summary>False before the record is loaded, and while somebody else plays.</summary>
    internal bool IsKept => isLoaded && playerData is not null && playerData == PlayerData.current;

    /// <summary>The player's level, also for who comes before the record is loaded.</summary>
    internal int LookAtLevel() =>
        playerData?.match3Data.level ?? PlayerFiles.LookAtPurse()?.Select(static text => LevelOf(text.Record)).FirstOrDefault(static level => level is not null) ?? 1;

    /// <summary>None when it is no record.</summary>
    internal static int? LevelOf(string record) => Parse(record)?.match3Data.level;

    /// <summary>When a player was begun, in local time.</summary>
    internal static DateTime? BeginOf(string record) =>
        DateTimeUtility.Get(Parse(record)?.localFirstActiveTime) is var time && time > DateTime.MinValue ? time : null;

    /// <summary>All of a record makes sense.</summary>
    internal static bool IsWhole(string record) => Parse(record) is { StrangeParts: 0 };

    /// <summary>What the file will hold, if it is kept.</summary>
    internal byte[]? GetContent()
    {
        if (!IsKept || playerData is null) return null;
        playerData.localLastActiveTime = DateTimeUtility.ToText(DateTimeUtility.GetNow());
        if (DateTimeUtility.CompareUtcNow(playerData.latestSaveTime) > 0) playerData.latestSaveTime = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow());
        foreach (var part in LivingParts) part.Write(playerData);
        return FileUtil.StringToByteArr(Checksum.Add(PlainJson.Write(playerData), PlayerFiles.LastSave));
    }

    /// <summary>Brings what the player has bought into a chapter that comes into play.</summary>
    public void UpdateCurrentCharacterData(ChapterView chapterView)
    {
        if (PlayerData.current?.dressupData.GetChapterData() is not { } chapter) return;
        playCharacterData.unlockedItemCount = chapter.items.Length;
        FollowRecord(chapter);
        playCharacterData.UpdateData(chapterView.taskView);
        chapter.defaultSkin = chapterView.defaultSkin;
        chapterView.TakeFrom(chapter);
    }

    /// <summary>Writes down what was bought in the chapter in play; the caller saves.</summary>
    public bool UpdatePlayerDressupData()
    {
        if (playerData?.dressupData.GetChapterData() is not { } chapter) return false;
        FollowRecord(chapter);
        // Before a chapter comes into play there is nothing to write down, and the record keeps what it has.
        if (playCharacterData.chapterData.boughtItemDict.Count == 0) return true;
        chapter.items =
        [
            // What another version of the game has sold, and this one does not know, stays in the record.
            .. chapter.items.Where(item => !playCharacterData.chapterData.boughtItemDict.ContainsKey(item.id)),
            .. playCharacterData.chapterData.boughtItemDict.Values.Select(static view => view.primary).Where(static item => item.unlocked)
                .Select(item => Noted(chapter, item.id, item.variantIndex, item.variantUnlockedBits)),
        ];
        return true;
    }

    /// <summary>The note of a piece, with what another version has written in it. A new piece gets a new one.</summary>
    private static UnlockedItemData Noted(UnlockedChapterData chapter, string id, int variantIndex, int variantUnlockedBits)
    {
        var note = Array.Find(chapter.items, item => item.id == id) ?? new() { id = id };
        (note.variantIndex, note.variantUnlockedBits) = (variantIndex, variantUnlockedBits);
        return note;
    }

    /// <summary>
    /// None for a new player. When all files of the record are damaged, everything is kept that can still be read in one of them, or in the house; when all of
    /// them are lost, the player goes on with what the house knows.
    /// </summary>
    private static PlayerData? Read()
    {
        var path = PlayerData.GetFilePath();
        var texts = PlayerFiles.Purse;
        if (texts.Select(static text => Parse(text.Record)).OfType<PlayerData>().MinBy(static found => found.StrangeParts) is { } player)
        {
            if (player.IsOfNewerGame) SavedFiles.KeepCopy(path);
            return Continue(player);
        }
        var rest = PlayerData.ForNewPlayer();
        var isKnown = UserFile.Recall(rest);
        if (texts.Length == 0 && !isKnown) return null;
        if (texts.Length > 0) SavedFiles.SetAside(path);
        else SavedFiles.HasLost = true;
        return texts.Count(text => PlainJson.Salvage(rest, text.Record)) > 0 || isKnown ? Continue(rest) : null;
    }

    private static PlayerData? Parse(string record)
    {
        try
        {
            return PlainJson.Read<PlayerData>(record) is { StrangeParts: >= 0 } player ? player : null;
        }
        // What has the form of a record can still lack what makes a player.
        catch (Exception error) when (error is JsonException or NullReferenceException)
        {
            return null;
        }
    }

    private static PlayerData Continue(PlayerData player)
    {
        // A record that was begun while the table of characters could not be read has none.
        if (player.dressupData.characters.Length == 0) player.dressupData.Initialize();
        else if (player.dressupData.GetChapterData() is { } chapter) chapter.enterTimeCount++;
        player.dressupData.LeaveUnknownChapter();
        player.enterGameTimeCount++;
        if (player.localFirstActiveTime.Length == 0)
        {
            player.localFirstActiveTime = player.localLastActiveTime = DateTimeUtility.ToText(DateTimeUtility.GetNow());
        }
        player.UpdateUserData();
        return player;
    }

    private void FollowRecord(UnlockedChapterData chapter)
    {
        playCharacterData.SetCharacterId(PlayerData.current!.dressupData.currentId);
        playCharacterData.chapterData.SetChapterId(chapter.id);
    }
}
