using System.Globalization;

namespace Velvet.Services;

/// <summary>What is asked for, as the queue file keeps it.</summary>
public sealed record GameServerRequestBaseItem
{
    public GameServerRequestCmd cmd;

    /// <summary>JSON, without what only the moment of sending knows.</summary>
    public string message = "";
}

/// <summary>A request on its way.</summary>
public sealed class GameServerRequestItem(GameServerRequestBaseItem baseItem, ItemRequestResult? callBack)
{
    private const string Store = "GooglePlay";

    private bool isOver;

    public GameServerRequestBaseItem baseItem { get; } = baseItem;

    /// <summary>Seconds until nobody waits for an answer any more.</summary>
    public float TimeLeft { get; set; }

    /// <summary>The text to send.</summary>
    public string GetMessage()
    {
        var json = JxJSON.Deserialize(baseItem.message, omitError: true) ?? JxJSONObject.CreateDict();
        json["cmd"] = $"{baseItem.cmd}";
        json["time"] = TimeUtil.GetUTCTimestamp(second: true).ToString(CultureInfo.InvariantCulture);
        json["buildVersion"] = CommonConfig.GameVersion;
        json["store"] = Store;
        return json.ToString();
    }

    /// <summary>Only the first result counts; an answer may come when everybody has given it up.</summary>
    public void End(int ret, JxJSONObject? res)
    {
        if (isOver) return;
        isOver = true;
        callBack?.Invoke(ret, this, res);
    }
}

/// <param name="ret">0 for success.</param>
public delegate void ItemRequestResult(int ret, GameServerRequestItem requstItem, JxJSONObject? res);
