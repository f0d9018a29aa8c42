namespace Velvet.Activities;

/// <summary>The rivals, who go on by the clock whether anybody looks or not.</summary>
public sealed partial class ToyCarRacingActivityUserModel
{
    public readonly List<NPCModel> npcs = [];
    public readonly ToyCarActivityConfig.NPCGroupConf?[] npcGroupConfs = new ToyCarActivityConfig.NPCGroupConf?[ToyCarRacingActivityController.NPC_GROUP_COUNT];

    /// <summary>The last second of the race. Nobody drives on after it, however late its end is noticed.</summary>
    public long endTime { get; set; } = long.MaxValue;

    public void InitNPCList()
    {
        npcs.Clear();
        for (var i = 0; i < ToyCarRacingActivityController.NPC_COUNT; i++) npcs.Add(new(this));
    }

    /// <summary>A longer time since the last look may be a clock that is ahead.</summary>
    private const int LongTime = 6 * 3600, MostOthers = 6;

    /// <summary>The rivals as they stood before each leap of the clock, by the last look before it. They go on from there once it is right again.</summary>
    private readonly SortedList<long, string> otherRivals = [];

    /// <summary>The last look at the rivals.</summary>
    private long drivenTo;

    /// <summary>Brings the rivals up to the time of the race. Each day has rivals of its own, by the levels of the day before, also when nobody has looked since.</summary>
    public void RefreshNPCs()
    {
        var now = Math.Min(lastRefreshTime, endTime);
        FindRivalsOf(now);
        for (var next = NPCModel.BeginOfDay(lastPassTime == 0 ? startTime : lastPassTime) + Day; next <= now; next += Day) DriveTo(next - 1);
        DriveTo(now);
    }

    private void FindRivalsOf(long now)
    {
        if (now < drivenTo || now - drivenTo > LongTime)
        {
            otherRivals[drivenTo] = WriteNPCs().ToString();
            if (otherRivals.Count > MostOthers) otherRivals.RemoveAt(0);
            ReadNPCs(JxJSON.Deserialize(otherRivals[otherRivals.Keys.LastOrDefault(at => at <= now, drivenTo)]));
        }
        drivenTo = now;
    }

    private void DriveTo(long now)
    {
        FollowDay(now);
        if (ToyCarActivityConfig.Current.GetPlayerGroupConf(lastDayPassedLevelCount) is not { } group) return;
        playerGroupId = group.groupId;
        for (var i = 0; i < npcGroupConfs.Length; i++)
        {
            npcGroupConfs[i] = ToyCarActivityConfig.Current.GetNPCGroupConf(group.npcGroups[i]);
            if (i == npcs.Count) npcs.Add(new(this));
            if (npcGroupConfs[i] is not { } rival) continue;
            npcs[i].SetConf(group.npcGroups[i], rival);
            npcs[i].RefreshPillowCount(now);
        }
    }

    private JxJSONObject WriteNPCs() => JsonParts.List(npcs.Select(static rival => rival.SerializeToJson()));

    private void ReadNPCs(JxJSONObject? rivals)
    {
        for (var i = 0; i < rivals?.count; i++)
        {
            if (i == npcs.Count) npcs.Add(new(this));
            npcs[i].DeserializeFromJson(rivals[i]);
        }
    }
}
