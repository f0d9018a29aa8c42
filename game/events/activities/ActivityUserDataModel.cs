using System.Globalization;

namespace Velvet.Activities;

/// <summary>The player's progress in all activities by their id, also in those that no longer run.</summary>
public sealed class ActivityUserDataModel : IDataModel
{
    /// <summary>So many runs of each kind can go on when a wrong clock is right again.</summary>
    private const int Most = 4;

    /// <summary>What is kept of an older run: only that it has been, so that it does not begin again when the clock is turned back.</summary>
    private const string HasBeen = """{"isClosed":true,"isCloseCutsceneFinished":true,"isWithdrawn":true}""";

    private UserModel? user;

    public JxJSONObject Data { get; private set; } = JxJSONObject.CreateDict();

    public string GetMainKey() => "activityData";
    public DataModelPriority GetPriority() => DataModelPriority.Low;
    public void SetUserModel(UserModel user) => this.user = user;
    public void ChangeUID() { }

    public JxJSONObject? GetActivityData(string activityId) => Data[activityId];

    /// <summary>Forgets what the older ones of each kind have held.</summary>
    public void KeepLatest()
    {
        var ids = Data.Members().Select(static run => int.TryParse(run.Key, CultureInfo.InvariantCulture, out var id) ? id : 0)
            .Where(static id => id > 0).GroupBy(static id => id / ActivityCalendar.IdsOfKind);
        foreach (var id in ids.SelectMany(static kind => kind.OrderDescending().Skip(Most)).ToList()) Data[id.ToString(CultureInfo.InvariantCulture)] = JxJSON.Deserialize(HasBeen);
    }

    public JxJSONObject? SerializeToJson(UserDataSerializeType type)
    {
        if (type != UserDataSerializeType.Local) return JxJSONObject.CreateDict();
        if (user is not { CurrUser: true } || !ActivityManager.IsInstantiated) return Data;
        foreach (var controller in ActivityManager.Instance!.Controllers.Values)
        {
            Data[controller.GetConfig().Id.ToString(CultureInfo.InvariantCulture)] = controller.GetUserModel().SerializeToJson();
        }
        return Data;
    }

    public void DeserializeFromJson(JxJSONObject? jsonData, UserDataDeserializeType type)
    {
        if (type == UserDataDeserializeType.Local && jsonData is { isDict: true }) Data = jsonData;
    }

    public void Reset()
    {
        if (user is { CurrUser: true }) Data = JxJSONObject.CreateDict();
    }
}
