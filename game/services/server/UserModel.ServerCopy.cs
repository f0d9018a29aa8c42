using System.Globalization;
using Velvet.HomeMap;
using Velvet.Sessions;

namespace Velvet.Players;

/// <summary>What only the server's copy of a player holds.</summary>
public sealed partial class UserModel
{
    /// <summary>It comes before all others: what it takes out of a copy is not read by them.</summary>
    internal static readonly RecordPart ServerPart = new()
    {
        Begin = static user => user.ClearDirtyPayload(),
        Write = static (user, json, type) => { if (type == UserDataSerializeType.ServerFull) user.WriteServerValues(json); },
        Read = [static (user, json, type) => { if (type == UserDataDeserializeType.ServerOverride) user.UpdateServerDirtyPayload(json); }],
    };

    /// <summary>Parts of the server's copy that this version of the game doesn't know; they go back with the next upload.</summary>
    private readonly JxJSONObject dirtyPayload = JxJSONObject.CreateDict();

    private void WriteServerValues(JxJSONObject json)
    {
        json["got1stFbConnGift"] = IsConnectGiftGot;
        json["maxRoom"] = AreaConfig.Current.items.TakeWhile(area => area.IsActive(this)).LastOrDefault()?.id ?? "";
        json["dirtyPayload"] = dirtyPayload.Clone();
    }

    /// <summary>Takes items under their old keys and tasks that the table lacks out of the server's copy.</summary>
    private void UpdateServerDirtyPayload(JxJSONObject copy)
    {
        ClearDirtyPayload();
        SetAside(copy, "props", static key => int.TryParse(key, CultureInfo.InvariantCulture, out _));
        SetAside(copy, "tasks", static key => !TaskConfig.Current.items.ContainsKey(key));
        if (CurrUser) GameManager_N.Instance?.MarkUserDataSyncIsDirty();
    }

    private void SetAside(JxJSONObject copy, string name, Func<string, bool> isUnknown)
    {
        var unknown = copy[name].Members().Where(member => isUnknown(member.Key)).ToArray();
        if (unknown.Length == 0) return;
        dirtyPayload[name] = JsonParts.Map(unknown.Select(static member => KeyValuePair.Create(member.Key, (JxJSONObject?)member.Value)));
        foreach (var (key, _) in unknown) copy[name]!.Remove(key);
    }

    private void ClearDirtyPayload()
    {
        dirtyPayload.Remove("props");
        dirtyPayload.Remove("tasks");
    }
}
