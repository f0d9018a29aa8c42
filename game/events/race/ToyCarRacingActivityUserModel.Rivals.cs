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

    /// <summary>Brings the rivals up to the time of the race. Each day has rivals of its own, by the levels of the day before, also when nobody has looked since.</summary>
    public void RefreshNPCs()
    {
        var now = Math.Min(lastRefreshTime, endTime);
        for (var next = NPCModel.BeginOfDay(lastPassTime == 0 ? startTime : lastPassTime) + Day; next <= now; next += Day) DriveTo(next - 1);
        DriveTo(now);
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

    private void ReadNPCs(JxJSONObject? rivals)
    {
        for (var i = 0; i < rivals?.count; i++)
        {
            if (i == npcs.Count) npcs.Add(new(this));
            npcs[i].DeserializeFromJson(rivals[i]);
        }
    }
}
