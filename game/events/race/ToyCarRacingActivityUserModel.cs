using System.Globalization;

namespace Velvet.Activities;

/// <summary>How far the player and the four rivals have come in one race of toy cars.</summary>
public sealed partial class ToyCarRacingActivityUserModel : ActivityUserModel
{
    /// <summary>The values of <see cref="awardsGotLog"/>.</summary>
    public const int Open = 0, Reached = 1, Claimed = 2;

    /// <summary>The presents at the roadside; the award for the race comes after them.</summary>
    public const int PersonalAwards = 3, TeamAward = 3;

    private const int Cars = 5;
    private const int Day = 86400;
    private const string NoGroup = "0";

    /// <summary>Whom the player drives against, by the last look at the rivals.</summary>
    public string playerGroupId = NoGroup;

    /// <summary>0 before the player has joined, 1 from then on.</summary>
    public int period;

    /// <summary>The chosen car, from 1 to 5; 0 before the choice.</summary>
    public int carId;

    /// <summary>Hearts.</summary>
    public int score;

    /// <summary>The levels won on the day before decide how fast the rivals are.</summary>
    public int lastDayPassedLevelCount;

    /// <summary>The cars have left the start line.</summary>
    public bool isMainUIRaceStarted;
    public int lastMainUIShowScore;
    public int teamSelectCount;

    public readonly int[] awardsGotLog = new int[PersonalAwards + 1];

    /// <summary>Where each car stood when the race was last looked at.</summary>
    public readonly float[] carPoses = new float[Cars];

    /// <summary>The levels won on the day of the last one.</summary>
    private int passedLevelCount;
    private long lastPassTime;

    public ToyCarRacingActivityUserModel()
    {
        personalAwardConfs = [.. Enumerable.Range(1, PersonalAwards).Select(ToyCarActivityConfig.Current.GetPersonalAwards)];
        InitNPCList();
    }

    /// <summary>The presents at the roadside; none for one that the table lacks.</summary>
    public IReadOnlyList<ToyCarActivityConfig.PersonalAwardsConf?> personalAwardConfs { get; }

    public bool HasJoined => period == 1 && carId > 0;

    /// <summary>Presents wait that the player has reached.</summary>
    public bool HasPendingAwards => Array.IndexOf(awardsGotLog, Reached, 0, PersonalAwards) >= 0;

    /// <summary>From 1, among all cars. Those with as many hearts share a place.</summary>
    public int Place => 1 + npcs.Count(rival => rival.score > score);

    /// <summary>Marks the presents that the player has reached.</summary>
    public void UpdatePersonalAwardsLog()
    {
        for (var i = 0; i < PersonalAwards; i++)
            if (awardsGotLog[i] == Open && personalAwardConfs[i] is { } award && score >= award.score) awardsGotLog[i] = Reached;
    }

    /// <summary>Whoever is as fast as the fastest rival has won the race.</summary>
    public void UpdateTeamAwardLog()
    {
        if (score <= 0 || timeLeft > 0 || awardsGotLog[TeamAward] != Open) return;
        if (Place == 1) awardsGotLog[TeamAward] = Reached;
    }

    /// <summary>A level was won; the rivals of tomorrow hear of it.</summary>
    public void CountPassedLevel(long now)
    {
        // The rivals drive up to this moment first, since the level counts only for those of tomorrow.
        RefreshNPCs();
        FollowDay(now);
        passedLevelCount++;
    }

    public override void Reset()
    {
        base.Reset();
        Read(_data);
        playerGroupId = NoGroup;
        InitNPCList();
    }

    public override JxJSONObject SerializeToJson()
    {
        var data = base.SerializeToJson();
        data["playerGroupId"] = playerGroupId;
        data["period"] = period;
        data["carId"] = carId;
        data["score"] = score;
        for (var i = 0; i < awardsGotLog.Length; i++) data[$"awards{i + 1}GotLog"] = awardsGotLog[i];
        data["lastDayPassedLevelCount"] = lastDayPassedLevelCount;
        data["passedLevelCount"] = passedLevelCount;
        data["lastPassTime"] = lastPassTime;
        data["isMainUIRaceStarted"] = isMainUIRaceStarted;
        data["lastMainUIShowScore"] = lastMainUIShowScore;
        for (var i = 0; i < carPoses.Length; i++) data[$"carPos{i}"] = carPoses[i];
        data["teamSelectCount"] = teamSelectCount;
        data["npcData"] = WriteNPCs();
        data["drivenTo"] = drivenTo;
        data["otherRivals"] = JsonParts.Map(otherRivals.Select(static other => KeyValuePair.Create($"{other.Key}", (JxJSONObject?)other.Value)));
        return data;
    }

    public override void DeserializeFromJson(JxJSONObject? data)
    {
        base.DeserializeFromJson(data);
        if (data is not null) Read(data);
    }

    private void Read(JxJSONObject data)
    {
        playerGroupId = data.GetString("playerGroupId", "");
        period = data.GetInt("period");
        // A record that was damaged must not ask for a sixth car.
        carId = Math.Clamp(data.GetInt("carId"), 0, Cars);
        score = data.GetInt("score");
        for (var i = 0; i < awardsGotLog.Length; i++) awardsGotLog[i] = data.GetInt($"awards{i + 1}GotLog");
        lastDayPassedLevelCount = data.GetInt("lastDayPassedLevelCount");
        passedLevelCount = data.GetInt("passedLevelCount");
        lastPassTime = data.GetLong("lastPassTime");
        isMainUIRaceStarted = data.GetBool("isMainUIRaceStarted");
        lastMainUIShowScore = data.GetInt("lastMainUIShowScore");
        for (var i = 0; i < carPoses.Length; i++) carPoses[i] = data.GetFloat($"carPos{i}");
        teamSelectCount = data.GetInt("teamSelectCount");
        ReadNPCs(data["npcData"]);
        drivenTo = data.GetLong("drivenTo");
        otherRivals.Clear();
        foreach (var (at, rivals) in data["otherRivals"].Members()) otherRivals[long.Parse(at, CultureInfo.InvariantCulture)] = rivals.s;
    }

    /// <summary>Begins another day. The one before counts with the levels that were won on it, or with none.</summary>
    private void FollowDay(long now)
    {
        if (lastPassTime == 0) lastPassTime = startTime;
        if (!TimeManager_N.IsCrossDay(now, lastPassTime, couldBackCross: false)) return;
        lastDayPassedLevelCount = TimeManager_N.IsCrossDay(now, lastPassTime + Day, couldBackCross: false) ? 0 : passedLevelCount;
        (passedLevelCount, lastPassTime) = (0, now);
    }
}
