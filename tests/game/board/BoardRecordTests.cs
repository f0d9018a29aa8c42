/*
 * Checks the data around the board without playing a level: tables loaded once, answers of a time
 * server, clock texts, themes, the saved record and a growing list. What is stored is read back
 * through a second object, so a value that was only held in memory would not pass.
 */
using System.Buffers.Binary;
using gemRound;
using Velvet.BoardCore;
using Velvet.Developer;
using Velvet.Extras;

namespace Velvet.Tests.Board;

/// <summary>What the board keeps beside its stages: tables, times and the player's record.</summary>
public sealed class BoardRecordTests : GameTest
{
    /// <summary>
    /// Builds a 48-byte NTP answer with the time sent at byte 40, first the whole seconds and then
    /// the fraction, both big-endian.
    /// </summary>
    private static byte[] Answer(uint seconds, uint fraction)
    {
        var answer = new byte[48];
        answer[0] = 0x1C;
        BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(40), seconds);
        BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(44), fraction);
        return answer;
    }

    [Fact]
    public void TablesAreReadWholeAndNeverTwice()
    {
        var tables = TableDataManager.Instance;
        tables.Load_ADPresent();
        var rows = tables.m_ADPresents.Count;
        tables.Load_ADPresent();
        Assert.Equal(rows, tables.m_ADPresents.Count);
        // The first row owns the rolls from 0 to prob - 1, so a roll equal to its prob already
        // falls to the second. The highest roll, total_prob - 1, belongs to the last row.
        Assert.Equal(tables.m_ADPresents[1], tables.GetADPresent(tables.m_ADPresents[0].prob));
        Assert.Equal(tables.m_ADPresents[^1], tables.GetADPresent(tables.total_prob - 1));

        tables.Load_Achivement();
        Assert.Equal(30, GameManager.GPGS_AchievemenetNextValue(AchievementType.Star, 0));
        // -1 says that there is no further value to reach.
        Assert.Equal(-1, GameManager.GPGS_AchievemenetNextValue(AchievementType.Star, 5));
    }

    [Fact]
    public void OnlyAWholeAndPossibleTimeIsBelieved()
    {
        // NTP counts from 1900, and 3,913,056,000 seconds later 2024 begins. The fraction counts
        // in parts of 2^32, so 2^31 is half a second.
        Assert.Equal(new DateTime(2024, 1, 1, 0, 0, 0, 500, DateTimeKind.Utc), NetworkTime.Read(Answer(3_913_056_000, 1u << 31)));
        Assert.Null(NetworkTime.Read(Answer(0, 0)));
        // Cut to 44 bytes, the answer has its seconds but lacks the fraction.
        Assert.Null(NetworkTime.Read(Answer(3_913_056_000, 0)[..44]));
        Assert.Null(NetworkTime.Read(new byte[48]));
    }

    /// <summary>
    /// Hours appear only from 3600 seconds on and are not turned into days: 90061 is 25 hours, one
    /// minute and one second.
    /// </summary>
    [Theory]
    [InlineData(59, "00:59")]
    [InlineData(3599, "59:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(90061, "25:01:01")]
    public void TimesAreWrittenAsClocks(int seconds, string text) => Assert.Equal(text, TimeManager.MakeTimeFromSecond(seconds));

    [Fact]
    public void AThemeRemembersUnderItsOwnKey()
    {
        var theme = new Theme { sd_Key = "theme-1" };
        theme.m_SD.imsi = 7;
        theme.SaveData();
        Assert.Equal(7, new Theme { sd_Key = "theme-1" }.m_SD.imsi);
        Assert.Equal(0, new Theme { sd_Key = "theme-2" }.m_SD.imsi);
    }

    [Fact]
    public void ARecordComesBackAsItWasLeft()
    {
        var data = new GameData();
        // One digit for each level: 3 stars for the first, 1 for the second, 2 for the third.
        SecurityPlayerPrefs.SetString("BestStartData", "312");
        data.LoadData_PlayerPrefs();
        Assert.True(data is { GamePlayFirst: true, Bg_Snd: true, Notification: 1, RatePopupStage: 24, MyGold: 0 });
        (data.CurrentStage, data.MyGold, data.Bg_Snd) = (170, 12, false);
        data.SSD_TotalPlayCnt_Plus(3);
        data.SetBestStarCount(3, 3);
        data.SaveData_PlayerPrefs();

        var again = new GameData();
        again.LoadData_PlayerPrefs();
        // Stage 170 is split on loading: part 2 and stage 70, a hundred stages to a part.
        Assert.True(again is { CurrentPart: 2, CurrentStage: 70, MyGold: 12, Bg_Snd: false });
        Assert.Equal((1, 3, 1), (again.GetBestStarCount(2), again.GetBestStarCount(3), again.SSD_GetData(3).TotalPlayCnt));
    }

    [Fact]
    public void ALentListGrowsSortsAndShrinks()
    {
        var list = new BetterList<int>();
        // The 33rd entry no longer fits into 32 places, so the buffer doubles to 64.
        for (var i = 33; i > 0; i--) list.Add(i);
        Assert.Equal(64, list.buffer!.Length);
        // An index past the end appends. The sort then brings the 0 to the front.
        list.Insert(99, 0);
        list.Sort(static (left, right) => left.CompareTo(right));
        Assert.True(list.Remove(5));
        Assert.Equal((0, 33), (list[0], list.Pop()));
        // Of 34 entries the 5 and the popped 33 are gone; the array has just the 32 left, without
        // the spare places of the buffer.
        Assert.Equal(32, list.ToArray()!.Length);
        Assert.Equal((AchievementType.Stage, AchievementType.Score), (AchievementType.Score.Next(), AchievementType.Stage.Before()));
    }
}
