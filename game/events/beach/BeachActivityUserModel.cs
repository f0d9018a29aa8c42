using JxCore;

namespace Velvet.Activities;

/// <summary>How far the player has come at one beach party.</summary>
public sealed class BeachActivityUserModel : ActivityUserModel
{
    /// <summary>The stage, from 0 on.</summary>
    public int period;

    /// <summary>Levels of the stage that are won; also the place of the next one.</summary>
    public int winCount;

    /// <summary>As it stood when the last level began.</summary>
    public int lastWinCount;

    /// <summary>When the last shovel was spent, in seconds of universal time; 0 while none has to come back.</summary>
    public long energyRecoverStartTime;

    /// <summary>Keeps the rest of the shovels as long as it should be, also when the clock is changed.</summary>
    public OwnTime restTime = new();

    /// <summary>The level that has last shown a film of something new.</summary>
    public int lastLevelShowVideoTutorial = -1;
    public long lastAutoShowMainUITime;
    public int lastLevelWinCutsceneIndex = -1;

    public bool isBeachSceneOpenCutsceneTriggered;
    public bool isBeachSceneOpenCutsceneFinished;

    /// <summary>By stage: its end was shown, and how the beach gets ready for the next one.</summary>
    public readonly bool[] isCompleteCutsceneFinished = new bool[BeachActivityController.PERIOD_AMOUNT];
    public readonly bool[] isCompleteCutscene2Finished = new bool[BeachActivityController.PERIOD_AMOUNT];

    private readonly bool[] isGotPeriodAwards = new bool[BeachActivityController.PERIOD_AMOUNT];
    private int energy;

    /// <summary>Shovels.</summary>
    public int energyLeft
    {
        get => energy;
        set
        {
            energy = Math.Clamp(value, 0, BeachActivityController.MAX_ENERGY_COUNT);
            ModelBinder.OnPropChanged(BeachActivityController.ENERGY_COUNT_PROP_KEY, energy);
        }
    }

    public bool GetIsGotPeriodAwards(int period) => isGotPeriodAwards[period];
    public void SetGotPeriodAwards(int period) => SetIsGotPeriodAwards(period, true);
    public void SetIsGotPeriodAwards(int period, bool value) => isGotPeriodAwards[period] = value;

    public override void Reset()
    {
        base.Reset();
        Read(_data);
        energyLeft = BeachActivityController.MAX_ENERGY_COUNT;
        lastLevelShowVideoTutorial = lastLevelWinCutsceneIndex = -1;
    }

    public override JxJSONObject SerializeToJson()
    {
        var data = base.SerializeToJson();
        data["period"] = period;
        data["winCount"] = winCount;
        data["lastWinCount"] = lastWinCount;
        data["energyLeft"] = energyLeft;
        data["energyRecoverStartTime"] = energyRecoverStartTime;
        data["restTime"] = PlainJson.Write(restTime);
        data["lastLevelShowVideoTutorial"] = lastLevelShowVideoTutorial;
        data["isBeachSceneOpenCutsceneTriggered"] = isBeachSceneOpenCutsceneTriggered;
        data["isBeachSceneOpenCutsceneFinished"] = isBeachSceneOpenCutsceneFinished;
        Write("isP{0}CompleteCutsceneFinished", isCompleteCutsceneFinished);
        Write("isP{0}CompleteCutscene2Finished", isCompleteCutscene2Finished);
        data["lastAutoShowMainUITime"] = lastAutoShowMainUITime;
        data["lastLevelWinCutsceneIndex"] = lastLevelWinCutsceneIndex;
        Write("isGotPeriodAwards{0}", isGotPeriodAwards);
        return data;

        void Write(string key, bool[] stages)
        {
            for (var i = 0; i < stages.Length; i++) data[Key(key, i)] = stages[i];
        }
    }

    public override void DeserializeFromJson(JxJSONObject? data)
    {
        base.DeserializeFromJson(data);
        if (data is not null) Read(data);
    }

    private void Read(JxJSONObject data)
    {
        // A record that was damaged must not lead beyond the last stage.
        period = Math.Clamp(data.GetInt("period"), 0, BeachActivityController.PERIOD_AMOUNT - 1);
        winCount = Math.Max(data.GetInt("winCount"), 0);
        lastWinCount = data.GetInt("lastWinCount");
        energyLeft = data.GetInt("energyLeft");
        energyRecoverStartTime = data.GetLong("energyRecoverStartTime");
        restTime = OwnTime.Read(data, "restTime");
        lastLevelShowVideoTutorial = data.GetInt("lastLevelShowVideoTutorial");
        isBeachSceneOpenCutsceneTriggered = data.GetBool("isBeachSceneOpenCutsceneTriggered");
        isBeachSceneOpenCutsceneFinished = data.GetBool("isBeachSceneOpenCutsceneFinished");
        ReadStages("isP{0}CompleteCutsceneFinished", isCompleteCutsceneFinished);
        ReadStages("isP{0}CompleteCutscene2Finished", isCompleteCutscene2Finished);
        lastAutoShowMainUITime = data.GetLong("lastAutoShowMainUITime");
        lastLevelWinCutsceneIndex = data.GetInt("lastLevelWinCutsceneIndex");
        ReadStages("isGotPeriodAwards{0}", isGotPeriodAwards);

        void ReadStages(string key, bool[] stages)
        {
            for (var i = 0; i < stages.Length; i++) stages[i] = data.GetBool(Key(key, i));
        }
    }

    private static string Key(string key, int stage) => key.Replace("{0}", $"{stage}", StringComparison.Ordinal);
}
