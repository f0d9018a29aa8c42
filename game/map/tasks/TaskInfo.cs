using JxCore;
using Velvet.Services;

namespace Velvet.HomeMap;

/// <summary>A player's record of one decoration task.</summary>
public sealed class TaskInfo(UserModel user, string id)
{
    public const string NewTaskEvent = "TaskInfoNewTask";
    public const string FinishTaskEvent = "TaskInfoFinishTask";

    public string Id => id;
    public TaskStatus Status { get; private set; }

    /// <summary>When the build started, in seconds of universal time; -1 before.</summary>
    public long SBuildTime { get; set; } = -1;

    /// <summary>Keeps the work as long as it should be, also when the clock is changed.</summary>
    public OwnTime Time { get; private set; } = new();

    /// <summary>The stars paid, or to be paid.</summary>
    public int starNum { get; set; } = TaskConfig.Current.GetItem(id)?.starCost ?? 0;

    /// <summary>Starts or finishes the task; a build that takes no time is finished at once.</summary>
    public void SetStatus(TaskStatus value, bool triggerEvent)
    {
        var item = TaskConfig.Current.GetItem(id);
        Status = value == TaskStatus.Build && item is { buildTime: <= 0 } ? TaskStatus.Finish : value;
        if (Status == TaskStatus.Finish)
        {
            foreach (var next in TaskConfig.Current.GetEffectItems(id) ?? []) user.GetTaskInfo(next).AmendmentActiveStatus(triggerEvent);
        }
        if (triggerEvent && user.CurrUser) Announce(item);
    }

    /// <summary>Offers the task once everything before it is finished, and takes the offer back when that is no longer so.</summary>
    public void AmendmentActiveStatus(bool triggerEvent)
    {
        if (Status is TaskStatus.Build or TaskStatus.Finish || TaskConfig.Current.GetItem(id) is not { } item) return;
        var wanted = item.activeTaskArr.TrueForAll(before => user.GetTaskInfo(before).Status == TaskStatus.Finish) ? TaskStatus.Active : TaskStatus.Unactive;
        if (wanted != Status) SetStatus(wanted, triggerEvent);
    }

    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["status"] = (int)Status;
        json["starNum"] = starNum;
        if (SBuildTime > 0) json["sBuildTime"] = SBuildTime;
        if (Status == TaskStatus.Build) json["time"] = PlainJson.Write(Time);
        return json;
    }

    public void DeserializeFromJson(JxJSONObject json)
    {
        SetStatus((TaskStatus)Math.Max(json.GetInt("status"), (int)Status), triggerEvent: false);
        if (json.GetInt("starNum", -1) is >= 0 and var stars) starNum = stars;
        SBuildTime = json.GetLong("sBuildTime", SBuildTime);
        Time = OwnTime.Read(json, "time");
    }

    public override string ToString() => $"[TaskInfo: Id={id}, TaskStatus={Status}, sBuildTime={SBuildTime}]";

    private void Announce(TaskItem? item)
    {
        if (Status == TaskStatus.Finish)
        {
            AchievementConfig.Current.TryGotAchievementIds();
            if (item is null) JxDebug.LogError("The TaskConfig is not exist! id : " + id);
            else Unlock(item);
            EventManager.ExecuteEvent(FinishTaskEvent, id);
        }
        if (Status == TaskStatus.Active)
        {
            user.NewTaskAvailable = true;
            EventManager.ExecuteEvent(NewTaskEvent, id);
        }
        ModelBinder.OnPropChanged(nameof(ModelPropKey.UserTask), id);
    }

    private void Unlock(TaskItem item)
    {
        if (user.GetDataModel<CharacterInfoUserModel>() is not { } characters) return;
        characters.UnlockCharactors(item.UnLockCharactors);
        characters.UnlockFunFacts(item.UnlockFunFacts);
    }
}
