namespace Velvet.Activities;

/// <summary>Which activity runs when. One runs at a time: the first that is open to the player. Days begin at three in the night.</summary>
public static class ActivityCalendar
{
    /// <summary>An id is its kind times this, plus the day on which the run begins.</summary>
    public const int IdsOfKind = 100_000_000;

    private static readonly Row[] Rows =
    [
        new(ActivityType.Summer_Event_A, 100, "T_KitchenLayTable", 7, static day => FirstOfMonth(day, 7)),
        new(ActivityType.ToyCarEvent, 70, "T_KitchenLightStove", 3, static day => FirstOfWeek(day, DayOfWeek.Friday, 3)),
        new(ActivityType.DailyEvent_LuckyStreak, 45, "T_EntrancePlantFlowers", 4, static day => FirstOfWeek(day, DayOfWeek.Monday, 4)),
    ];

    /// <summary>The run of a local time. It ends early when one that goes before it begins.</summary>
    public static ActivityConfig? RunAt(DateTime now, Predicate<ActivityConfig> isOpen)
    {
        var day = DateOnly.FromDateTime(now.AddHours(-TimeManager_N.HourOfCossDay));
        var end = long.MaxValue;
        foreach (var row in Rows)
        {
            var first = row.FirstDay(day);
            var run = row.NewRun(first);
            if (!isOpen(run)) continue;
            if (first > day)
            {
                end = Math.Min(end, run.OpenTime);
                continue;
            }
            run.CloseTime = Math.Min(run.CloseTime, end);
            return run;
        }
        return null;
    }

    private static DateOnly FirstOfMonth(DateOnly day, int days)
    {
        var first = day.AddDays(1 - day.Day);
        return day.Day <= days ? first : first.AddMonths(1);
    }

    private static DateOnly FirstOfWeek(DateOnly day, DayOfWeek begins, int days)
    {
        var passed = (day.DayOfWeek - begins + 7) % 7;
        return day.AddDays(passed < days ? -passed : 7 - passed);
    }

    private static long Begin(DateOnly day) =>
        (long)TimeUtil.GetUTCTimestamp(day.ToDateTime(new(TimeManager_N.HourOfCossDay, 0), DateTimeKind.Local));

    /// <summary>When a kind of activity runs, and for whom.</summary>
    /// <param name="FirstDay">Finds the first day of the run in which a given day lies, or else of the next run.</param>
    private sealed record Row(ActivityType Type, int Level, string Task, int Days, Func<DateOnly, DateOnly> FirstDay)
    {
        public ActivityConfig NewRun(DateOnly first) => new()
        {
            Id = (int)Type * IdsOfKind + first.Year * 10000 + first.Month * 100 + first.Day,
            Type = Type.ToString(),
            Level = Level,
            Tasks = [Task],
            OpenTime = Begin(first),
            CloseTime = Begin(first.AddDays(Days)),
        };
    }
}
