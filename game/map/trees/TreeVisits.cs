using System.Globalization;
using Velvet.App;
using static Velvet.HomeMap.WishingTreeModel;

namespace Velvet.HomeMap;

/// <summary>The neighbours come by once to three times a day. Whoever was away for long finds the visits of a few days.</summary>
public static class TreeVisits
{
    private const string LastDayKey = "WishingTree.LastDay.";
    private const int MostADay = 3, MostDays = 3;

    /// <summary>Takes in the visits since the tree was last looked at.</summary>
    public static void Receive(WishTreeType type)
    {
        if (GameManager_N.Instance?.User is not { } user || !IsUnlock(user, type) || user.GetDataModel<WishingTreeModel>() is not { } model) return;
        var (key, today) = (LastDayKey + type, DateOnly.FromDateTime(TimeUtil.GetNow()).DayNumber);
        var days = Math.Clamp(today - Preferences.GetInt(key, today - 1), 0, MostDays);
        if (days == 0) return;
        var visits = Enumerable.Range(0, days).Sum(static _ => RandomSource.RangeWithEnd(1, MostADay));
        var message = string.Format(
            CultureInfo.InvariantCulture, """{{"visitsInfo":[{{"type":{0},"visits":{1},"visitsAdd":{2}}}]}}""", (int)type, model.GetVisitsNum(type) + visits, visits);
        model.GetVisitsInfoResult(JxJSON.Deserialize(message)!);
        UserFile.Write(user);
        Preferences.SetInt(key, today);
    }
}
