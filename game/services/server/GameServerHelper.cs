using JxCore;

namespace Velvet.Services;

/// <summary>
/// Speaks with the game's server. Questions are asked at once, and a failure leaves everything as it is; what must not get lost
/// waits in a file until the server has it.
/// </summary>
public sealed partial class GameServerHelper : Singleton_N<GameServerHelper>
{
    /// <summary>The other results are failures. Two of them tell that asking again is of no use.</summary>
    private const int Success = 0, NoAnswer = 1;

    private const float AnswerTime = 10;

    private readonly List<GameServerRequestItem> asked = [];
    private OfflineQueue<GameServerRequestBaseItem>? offlineQueue;

    static GameServerHelper() => World.OnReset(static () => Server = new GameServerStandIn());

    /// <summary>A stand-in on this machine, until a program puts a real one in its place after the world has begun.</summary>
    public static IGameServer Server { get; set; } = new GameServerStandIn();

    private static UserModel? User => UserModel.Current;

    private OfflineQueue<GameServerRequestBaseItem> Queue => offlineQueue ??= new(Folders.PlayerData + "/jxgs.bin");

    protected override void OnFrame()
    {
        SyncChanges();
        for (var i = asked.Count - 1; i >= 0; i--)
            if ((asked[i].TimeLeft -= Clock.UnscaledDelta) <= 0) End(asked[i], NoAnswer, null);
        if (Queue.TakeNext() is { } next) Send(next, (ret, _, _) => Queue.Answered(next, ret));
        if (Users.TakeNext() is { } record) Reconcile(record);
    }

    /// <summary>What each message begins with: who asks.</summary>
    private static JxJSONObject CreateUserBaseMessage(UserModel? user)
    {
        var json = JxJSONObject.CreateDict();
        json["devId"] = user?.devId ?? "";
        json["fbId"] = user?.fbId ?? "";
        return json;
    }

    private static JxJSONObject CreateCurrUserBaseMessage() => CreateUserBaseMessage(User);

    private static JxJSONObject Message(string key, JxJSONObject value)
    {
        var json = CreateCurrUserBaseMessage();
        json[key] = value;
        return json;
    }

    /// <summary>The answer is for who plays, and not for somebody who played before.</summary>
    private static bool IsCurrUserRequest(JxJSONObject? json) =>
        User is { } user && json is { isDict: true } && json.GetString("devId", "") == user.devId && json.GetString("fbId", "") == user.fbId;

    private void Ask(GameServerRequestCmd cmd, JxJSONObject message, ItemRequestResult? answered = null) =>
        Send(new() { cmd = cmd, message = message.ToString() }, answered);

    private void AddOfflineRequest(GameServerRequestCmd cmd, JxJSONObject message) => Queue.Add(new() { cmd = cmd, message = message.ToString() });

    private void Send(GameServerRequestBaseItem item, ItemRequestResult? answered, float answerTime = AnswerTime)
    {
        var request = new GameServerRequestItem(item, answered) { TimeLeft = answerTime };
        asked.Add(request);
        Guarded.Ask(() => Server.Ask(request.GetMessage(), (ret, answer) => Hear(request, ret, answer)), _ => request.TimeLeft = 0);
    }

    /// <summary>A success may come without words. Who needs some looks at the answer.</summary>
    private void Hear(GameServerRequestItem request, int ret, string? answer) =>
        End(request, ret, ret == Success && StringUtil.DeserializeFromStringToJxJson(answer) is { isDict: true } json ? json : null);

    private void End(GameServerRequestItem request, int ret, JxJSONObject? json)
    {
        asked.Remove(request);
        request.End(ret, json);
    }
}
